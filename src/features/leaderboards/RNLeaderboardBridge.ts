/** The native part's share sheet for ranks. `LeaderboardShareTaxonomy` tells afterwards where the player has sent it. */
export interface RNLeaderboardBridge {
  /** The short text is for places with little room. `view` is the handle of the native view that the sheet points at. */
  shareLeaderboard(text: string, shortText: string, view: unknown): void;
}
