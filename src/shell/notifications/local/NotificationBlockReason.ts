/** Why nothing is scheduled at present. */
export const NotificationBlockReason = {
  /** The edition is being retired. */
  Lrm2Sunset: 'Lrm2Sunset',
} as const;

export type NotificationBlockReason = (typeof NotificationBlockReason)[keyof typeof NotificationBlockReason];
