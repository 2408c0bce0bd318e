/** Whether the player is promised coins for allowing notifications. */
export enum IncentivizedNotificationType {
  WithReward,
  WithoutReward,
}
