// The servers' tables know these words: they never change.

/** The clubs' own words for their analytics. */
export const GuildsFeatureTaxonomy = {
  actor: 'actor',
  closed: 'closed',
  clubCard: 'club_card',
  clubs: 'clubs',
  clubsDialog: 'clubs_dialog',
  create: 'create',
  eogScreen: 'eog_screen',
  errorJoin: 'error_join',
  guildFull: 'guild_full',
  iconId: 'icon_id',
  inClub: 'in_club',
  join: 'join',
  leave: 'leave',
  leaveClubs: 'leave_clubs',
  moreClubs: 'more_clubs',
  notInClub: 'not_in_club',
  open: 'open',
  openClub: 'open_club',
  openDiscoverPage: 'open_discover_page',
  profile: 'profile',
  quickJoinCard: 'quick_join_card',
  region: 'region',
  search: 'search',
  type: 'type',
  update: 'update',
  valuePropBanner: 'value_prop_banner',
  withReward: 'with_reward',
  withoutReward: 'without_reward',
} as const;

/** Where a player has found the club that they join. */
export const JoinSource = {
  DailyPuzzle: 'daily_puzzle',
  Recommended: 'recommended',
  Search: 'search',
} as const;
export type JoinSource = (typeof JoinSource)[keyof typeof JoinSource];
