/** What the native part is told of the opt-in offer. */
export const IncentivizedNotificationEnabledStatus = {
  awaitingFetch: 'awaitingFetch',
  enabled: 'enabled',
  disabled: 'disabled',
} as const;
