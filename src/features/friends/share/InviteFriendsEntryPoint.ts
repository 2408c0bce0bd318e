/** Where the player has asked to invite somebody. */
export const InviteFriendsEntryPoint = {
  Deeplink: 'deeplink',
  ReferralCell: 'referral_cell',
  SocialScreen: 'social_screen',
} as const;
export type InviteFriendsEntryPoint = (typeof InviteFriendsEntryPoint)[keyof typeof InviteFriendsEntryPoint];
