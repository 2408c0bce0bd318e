/** Which side of an invitation the player is on. */
export const ReferralState = {
  ReferralStateNone: 'ReferralStateNone',
  /** The player may invite others. */
  ReferralStateSender: 'ReferralStateSender',
  /** The player has come through a link, and their moves count. */
  ReferralStateRecipient: 'ReferralStateRecipient',
} as const;
export type ReferralState = (typeof ReferralState)[keyof typeof ReferralState];
