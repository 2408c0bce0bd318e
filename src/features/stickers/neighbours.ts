/** What stickers ask of stores that other features bring. Each may be missing. */

export interface ClubGoods {
  /** The stickers that the club store sells. */
  readonly guildsStickers: readonly { readonly product_identifier: string }[];
}

declare module '@/core/container/Token' {
  interface Expected {
    stickers: {
      GuildsStoreStore: ClubGoods;
    };
  }
}
