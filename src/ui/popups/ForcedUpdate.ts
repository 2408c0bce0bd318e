/** What popups ask of the store that makes players update. Both are observable. */
export interface ForcedUpdate {
  readonly hasSeenForcedUpdateForSession: boolean;
  /** Nothing else may show until the player has updated. */
  readonly isBlockedForForceUpdate: boolean;
}

declare module '@/core/container/Token' {
  interface Expected {
    popups: {
      ForceUpdateStore: ForcedUpdate;
    };
  }
}
