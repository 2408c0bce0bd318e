/** Why the app holds a player. Stored with each player: never renumber. */
export enum UserGroup {
  CurrentOpponents = 1,
  RecentOpponents = 2,
  /** Looked up once: by name, for a link, for an invitation. */
  Miscellaneous = 3,
  Memories = 4,
  /** Players whom the signed-in player has blocked. */
  BlockedUser = 5,
  /** Members of the player's club. */
  Guilds = 6,
  FacebookFriends = 7,
  DiscoverCandidates = 8,
  RewardedLeaderboards = 9,
  QuickPlayEventsLeaderboards = 10,
  PracticePartners = 11,
  OpenPracticePartners = 12,
  Party = 13,
  MatchOfTheDay = 14,
}

/** A player in one of these is kept on the device. */
export const persistableUserGroupsAlways: readonly UserGroup[] = [
  UserGroup.CurrentOpponents,
  UserGroup.BlockedUser,
  UserGroup.PracticePartners,
  UserGroup.OpenPracticePartners,
  UserGroup.MatchOfTheDay,
];

/** A player in one of these is kept on the device as long as they play. */
export const persistableUserGroupsIfActive: readonly UserGroup[] = [
  UserGroup.RecentOpponents,
  UserGroup.FacebookFriends,
  UserGroup.Guilds,
];
