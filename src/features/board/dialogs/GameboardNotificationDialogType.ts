/** The dialogs that the script offers to the native board after a move or at rest, as both spell them. */
export enum GameboardNotificationDialogType {
  AfterTurnUX = 'after_turn_ux',
  AfterTurnUXFirstMove = 'after_turn_ux_first_move',
  IncentivizedFbConnnect = 'incentivized_fb_connect',
  IncentivizedPushNotifications = 'incentivized_push_notifications',
  NewUserAdsFree = 'new_user_ads_free',
  OutOfPowerUpsDialog = 'out_of_power_ups',
  PersonalGoalsListGameboardReminderTooltip = 'personal_goals_list_reminder_tooltip',
  ShareableMomentsDailyMoves = 'shareable_moments_daily_moves',
  ShareableMomentsHighScoringWord = 'shareable_moments_high_scoring_word',
  ShareableMomentsLifetimeMoves = 'shareable_moments_lifetime_moves',
  ShareableMomentsStreak = 'shareable_moments_streak',
}
