/*
 * Puts the next bot of the flash ladder on home, in the shared cell.
 */
import { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import { SoloChallengeCreateYourTurnCell } from './SoloChallengeCreateYourTurnCell';

const FlashLadderCard = () => <SoloChallengeCreateYourTurnCell soloChallengeMultiType={SoloChallengeMultiType.FLASH} />;
export default FlashLadderCard;
