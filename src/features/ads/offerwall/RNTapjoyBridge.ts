/** The offerwall. What becomes of it arrives as an event. */
export interface RNTapjoyBridge {
  displayOfferwallWithPlacement(placementId: string): void;
  /** Gets the service ready for the player. Whether it is there. */
  connect(sdkKey: string, userId: string): Promise<boolean>;
}
