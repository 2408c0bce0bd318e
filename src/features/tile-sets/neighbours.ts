/** What tile sets ask of stores that other features bring. Each may be missing. */

/** A challenge whose reward is a tile set. */
export interface TilesetChallenge {
  readonly localizedConfigData?: { readonly feature_earned_tileset_message?: string } | null;
}

interface TilesetEvents {
  /** Shows the event to which the challenge belongs. */
  showInfoDialog(challenge: TilesetChallenge): Promise<unknown>;
}

declare module '@/core/container/Token' {
  interface Expected {
    tileSets: {
      FlashEventUIStore: TilesetEvents;
    };
  }
}
