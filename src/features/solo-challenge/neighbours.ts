/** The inbox looks it up whenever it shows it. `args` fill its gaps. */
export interface KeyedText {
  readonly locStringKey: string;
  readonly args?: readonly (KeyedText | Readonly<Record<string, string>>)[];
}

/** What ladders ask of stores that are still to come. Each may be missing. */
declare module '@/core/container/Token' {
  interface Expected {
    soloChallenge: {
      SeasonPassStore: { readonly canSpendSoloChallengeTokens: boolean };
    };
  }
}
