/** The kinds of ladders. Links name them: `qv_solo_challenge_type`. */
export const SoloChallengeMultiType = { MAIN: 'main', FLASH: 'flash' } as const;
export type SoloChallengeMultiType = (typeof SoloChallengeMultiType)[keyof typeof SoloChallengeMultiType];
