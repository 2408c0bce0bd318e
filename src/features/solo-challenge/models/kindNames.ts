import { SoloChallengeMultiType } from './SoloChallengeMultiType';

const { FLASH, MAIN } = SoloChallengeMultiType;

/** How home, the Events tab and the cards after a move name what belongs to a kind of ladders: `SoloChallengePayCoin`. */
export const kindNames = { [MAIN]: 'SoloChallenge', [FLASH]: 'FlashSoloChallenge' } as const;

export const kindNamed = (name: string): SoloChallengeMultiType => (name.startsWith(kindNames[FLASH]) ? FLASH : MAIN);
