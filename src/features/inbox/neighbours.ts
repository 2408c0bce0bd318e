/** What the inbox asks of stores that other features bring. Each may be missing. */

/** One of the makers' promotions. */
export interface Promotion {
  readonly title?: string | undefined;
  readonly subtitle?: string | undefined;
  /** In seconds. */
  readonly endTimeEpoch?: number | undefined;
  /** It stands in place of the word of the day. */
  readonly WOTDTakeover?: boolean | undefined;
}

declare module '@/core/container/Token' {
  interface Expected {
    inbox: {
      /** In the order of their pages in the carousel. */
      CommsChannelStore: { readonly carouselSurfacingEntries: readonly Promotion[] };
    };
  }
}
