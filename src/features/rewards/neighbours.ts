/** What rewards ask of features that are not there yet. */
export interface RewardTilesets {
  getUserDataForTileset(
    tilesetId: string,
  ): { readonly collection_progress: number; readonly collection_target: number } | null | undefined;
  getTilesetDooberURL(tilesetId: string): string;
}

interface ReferralsOfPlayer {
  readonly referralState?: 'ReferralStateNone' | 'ReferralStateRecipient' | 'ReferralStateSender';
  readonly isSenderFlow?: boolean;
}

declare module '@/core/container/Token' {
  interface Expected {
    rewards: {
      CustomTilesStore: RewardTilesets;
      CustomTilesUIStore: { showQueuedCompletionDialogs(): unknown };
      MatchOfTheDayStore: { updateMOTDToPracticePartner(): unknown };
      ReferralStore: ReferralsOfPlayer;
      TileBoostStore: { readonly pointsPerTile?: number; readonly numTiles?: number };
      RewardDrawerStore: { readonly isDrawerCurrentlyAutoPopped?: boolean };
    };
  }
}
