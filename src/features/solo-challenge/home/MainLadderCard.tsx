/*
 * Puts the next bot of the main ladder on home, in the shared cell.
 */
import { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import { SoloChallengeCreateYourTurnCell } from './SoloChallengeCreateYourTurnCell';

const MainLadderCard = () => <SoloChallengeCreateYourTurnCell soloChallengeMultiType={SoloChallengeMultiType.MAIN} />;
export default MainLadderCard;
