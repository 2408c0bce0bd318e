/** What the word wheel asks of stores that other features bring. Each may be missing. */

/** By language, or looked up when it is read. */
type InboxText = { readonly en: string } | { readonly locStringKey: string };

export interface EventMessage {
  readonly id: string;
  readonly title: InboxText;
  readonly message: InboxText;
  readonly ctaText: InboxText;
  readonly ctaDeeplink: string;
  /** A picture that the app has, or the addresses of one and of its ground. */
  readonly localImageKey?: { readonly en: string };
  readonly imageUrl?: { readonly en: string };
  readonly backgroundImageUrl?: { readonly en: string };
  readonly imageSize?: number;
  readonly showExpiry: boolean;
  /** In milliseconds, as the end is. */
  readonly startTimestamp: number;
  readonly endTimestamp: number;
}

declare module '@/core/container/Token' {
  interface Expected {
    wordWheel: {
      InboxStore: { readonly enabled: boolean; pushToInbox(message: EventMessage): void };
    };
  }
}
