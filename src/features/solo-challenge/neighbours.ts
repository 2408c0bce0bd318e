/** The inbox looks it up whenever it shows it. `args` fill its gaps. */
export interface KeyedText {
  readonly locStringKey: string;
  readonly args?: readonly string[];
}

/** By language. */
type InboxPicture = { readonly en: string };

interface Inbox {
  readonly enabled: boolean;
  /** Takes the place of the message with the same id. */
  pushToInbox(message: {
    readonly id: string;
    readonly title: KeyedText;
    readonly message: KeyedText;
    readonly ctaText: KeyedText;
    readonly ctaDeeplink: string;
    readonly backgroundImageUrl: InboxPicture;
    readonly localImageKey?: InboxPicture;
    /** On the server's clock, in milliseconds, as the end is. */
    readonly startTimestamp: number;
    readonly endTimestamp: number;
    readonly showExpiry: boolean;
  }): void;
}

/** What ladders ask of stores that are still to come. Each may be missing. */
declare module '@/core/container/Token' {
  interface Expected {
    soloChallenge: {
      InboxStore: Inbox;
      SeasonPassStore: { readonly canSpendSoloChallengeTokens: boolean };
    };
  }
}
