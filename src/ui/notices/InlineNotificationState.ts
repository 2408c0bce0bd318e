/** Where a notice is on its way over the top of the app. */
export enum InlineNotificationState {
  Hidden,
  Revealing,
  Visible,
  Hiding,
}
