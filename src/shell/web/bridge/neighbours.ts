/** What web pages ask of stores that features bring. Each may be missing: its commands fail then. */

export interface BridgedMysteryBoxes {
  getMysteryBoxAssetName(packageName: unknown): unknown;
}

export interface BridgedStoreScreen {
  /** Opens a small store with the packages that hold the product. */
  showDefaultMinistore(productId: string): unknown;
}

export interface BridgedCasualChallenge {
  readonly challengeModel: { readonly id: unknown };
}

export interface BridgedCasualGames {
  readonly isEnabled?: boolean;
  readonly currentChallenges: readonly BridgedCasualChallenge[];
  readonly isBonusPuzzleEnabled: boolean;
  recordProgress(
    challengeId: unknown,
    goalNumber: unknown,
    status: unknown,
    score: unknown,
    gameData: unknown,
  ): Promise<unknown>;
  /** Answers the new balance of coins. */
  usePowerup(challengeId: unknown): Promise<unknown>;
}

export interface BridgedCasualGameScreens {
  setWaitingForInterstitial(isWaiting: boolean): void;
  showInterstitialAdCompleted(): void;
  markSeenFTUE(challenge: BridgedCasualChallenge): void;
  /** Answers whether the next puzzle is to be shown. */
  showInfoDialog(challenge: BridgedCasualChallenge, cameFromWebview: boolean): Promise<boolean>;
}

declare module '@/core/container/Token' {
  interface Expected {
    webBridge: {
      CasualGameEventStore: BridgedCasualGames;
      CasualGameEventUIStore: BridgedCasualGameScreens;
    };
  }
}
