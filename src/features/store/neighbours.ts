export {};

/** What the store asks of features that are not there yet. Each may be missing. */
declare module '@/core/container/Token' {
  interface Expected {
    store: {
      CustomTilesStore: { readonly isFeatureEnabled?: boolean };
      InventoryUIStore: { readonly isV2Enabled?: boolean };
      RateMeUIStore: { handleStorePurchaseSuccess?(): unknown };
      TileBoostStore: {
        readonly showInMainStore?: boolean;
        readonly pointsPerTile?: number;
        readonly numTiles?: number;
      };
    };
  }
}
