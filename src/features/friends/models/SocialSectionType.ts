/** What the lists of friends consist of. */
export const SocialSectionType = {
  TieredReferrals: 'TieredReferrals',
  IncentivizedFbConnect: 'IncentivizedFbConnect',
  NewAndReact: 'NewAndReact',
  Discover: 'Discover',
  OnlineFriends: 'OnlineFriends',
  ActiveFriends: 'ActiveFriends',
  Referrals: 'Referrals',
  FacebookConnect: 'FacebookConnect',
  NewGame: 'NewGame',
  /** The friends of one initial. The analytics know it by this word. */
  Friends: 'SocialSectionType',
  SearchResults: 'SearchResults',
} as const;
export type SocialSectionType = (typeof SocialSectionType)[keyof typeof SocialSectionType];
