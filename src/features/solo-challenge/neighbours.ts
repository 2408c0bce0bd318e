import type { SoloChallengeUIStore } from './stores/SoloChallengeUIStore';

/** What ladders ask of stores that are still to come. Each may be missing. */
declare module '@/core/container/Token' {
  interface Expected {
    soloChallenge: {
      FlashSoloChallengeUIStore: SoloChallengeUIStore;
      SeasonPassStore: { readonly canSpendSoloChallengeTokens: boolean };
    };
  }
}
