/** Emitted without arguments; the reward drawer of the home screen listens. */
export const HudWithRewardDrawerEvent = {
  OpenDrawer: 'HudWithRewardDrawerEvent.OpenDrawer',
  CloseDrawer: 'HudWithRewardDrawerEvent.CloseDrawer',
} as const;
