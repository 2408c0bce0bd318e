/** The cards after a move. */
export const AfterTurnColors = {
  greyStripe: '#D0D0D0',
  headerColor: '#3C8BDE',
  pushNotificationColor: '#7040C4',
  buttonBottom: '#F2F2FA',
  rematchButtonBack: '#D8B3C6',
} as const;
