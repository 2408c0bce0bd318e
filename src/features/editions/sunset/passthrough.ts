import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

/** Where players are when they can go on in the current edition. */
export const Lrm2SunsetPassthroughContext = {
  PvpGameboard: 'pvp_gameboard',
  SoloChallengeGameboard: 'solo_challenge_gameboard',
  DailyChallengeGameboard: 'daily_challenge_gameboard',
  QuickPlayEvents: 'quick_play_events',
  RewardPass: 'reward_pass',
} as const;
export type Lrm2SunsetPassthroughContext =
  (typeof Lrm2SunsetPassthroughContext)[keyof typeof Lrm2SunsetPassthroughContext];

/** What led to the current edition. */
export const Lrm2SunsetInstallActionSource = {
  BlockedAccess: 'blocked_access',
  GamesList: 'games_list',
  Iad: 'iad',
} as const;
export type Lrm2SunsetInstallActionSource =
  (typeof Lrm2SunsetInstallActionSource)[keyof typeof Lrm2SunsetInstallActionSource];

const { QuickPlayEvents, RewardPass } = Lrm2SunsetPassthroughContext;

/** Screens from which the player can go on there, and the way to the same place. */
export const screensWithPassthrough: ReadonlyMap<
  NavigationRouteName | undefined,
  readonly [context: Lrm2SunsetPassthroughContext, query: string]
> = new Map<NavigationRouteName | undefined, readonly [Lrm2SunsetPassthroughContext, string]>([
  [NavigationRouteName.QuickPlayEvents, [QuickPlayEvents, '?qv_action=navigate&qv_screen=quick_play_events']],
  [
    NavigationRouteName.TabbedPersonalGoalsSeasonPassScreen,
    [RewardPass, '?qv_action=navigate&qv_screen=personal_goals_screen'],
  ],
]);
