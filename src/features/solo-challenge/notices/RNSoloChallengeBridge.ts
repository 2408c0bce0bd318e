/** The native part tells players who are away that a bot is ready again. */
export interface RNSoloChallengeBridge {
  /** In place of the notice that was set before. The delay is in milliseconds. A touch on the notice opens the ladder. */
  scheduleBotAvailableNotif(
    goalIndex: number,
    challengeId: number,
    botName: string,
    botImageUrl: string,
    delay: number,
  ): void;
  /** Whether it is still to come or on screen already. */
  cancelBotAvailableNotif(): void;
}

/** The app's own module: whether the system lets the app notify the player. */
export interface NotificationSwitch {
  areNotificationsEnabled(): Promise<boolean>;
}
