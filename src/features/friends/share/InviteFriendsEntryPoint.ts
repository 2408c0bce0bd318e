/** Where the player has asked to invite somebody. */
export enum InviteFriendsEntryPoint {
  Deeplink = 'deeplink',
  ReferralCell = 'referral_cell',
  SocialScreen = 'social_screen',
}
