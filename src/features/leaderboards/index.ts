/*
 * Joins the leaderboards to the rest of the app: it re-exports what other features may use and
 * registers the feature's services, stores, route and debug section. `registerLeaderboards` has to
 * run before anything asks the container for these stores. The rewards dialog, the results, the
 * screen and the debug section are reached through `import()`, and the types of the first two
 * through `import type`, so this module does not pull them in at start. A static import of one of
 * them would undo that.
 */
import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { loadedWithTexts } from '@/core/text/translations';
import { MysteryBoxRewardsDialog, RewardsSummary } from '@/features/rewards';
import { featurePart } from '@/ui/featurePart';
import { debugSections } from '@/debug/debugSections';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { configDefaults } from './configDefaults';
import { experimentDefaults } from './experimentDefaults';
import { HubixLeaderboardStore } from './friends/HubixLeaderboardStore';
import { HubixLeaderboardUIStore } from './friends/HubixLeaderboardUIStore';
import type { LeaderboardsRewardsDialogProps } from './results/LeaderboardsRewardsDialog';
import type { LeaderboardResultsRequest } from './results/showLeaderboardResults';
import { RewardedLeaderboardsStore } from './rewarded/RewardedLeaderboardsStore';
import { RewardedLeaderboardsUIStore } from './rewarded/RewardedLeaderboardsUIStore';
import { HubixLeaderboardService } from './services/HubixLeaderboardService';
import { LeaderboardsService } from './services/LeaderboardsService';

export { HubixLeaderboardModel } from './models/HubixLeaderboardModel';
export {
  errorCodeOf,
  kNoLeaderboard,
  type LeaderboardAnswer,
  type LeaderboardReward,
} from './models/leaderboardAnswers';
export { LeaderboardInfoModel } from './models/LeaderboardInfoModel';
export { LeaderboardMetric } from './models/LeaderboardMetric';
export { LeaderboardModel } from './models/LeaderboardModel';
export { LeaderboardType } from './models/LeaderboardType';
export { LeaderboardUserModel } from './models/LeaderboardUserModel';
export { nearbyRows } from './results/nearbyRows';
export { laterWeek } from './results/laterWeek';
export { type ClaimedWeek, WeekClaim } from './results/WeekClaim';
export { BoardPlayers } from './weeks/BoardPlayers';
export { LeaderboardWeeks } from './weeks/LeaderboardWeeks';
export { rewardsByRank } from './weeks/rewardsByRank';
export { WeekNotices } from './weeks/WeekNotices';

/** What the player has just been given, as the content of a dialog: out of a box, or without one. */
export const LeaderboardsRewardsDialog = featurePart<LeaderboardsRewardsDialogProps>(
  'LeaderboardsRewardsDialog',
  async () => {
    // Both loads begin before the dialog's own import is awaited, so the three run side by side.
    const pages = [MysteryBoxRewardsDialog.load(), RewardsSummary.load()];
    // Waits for the pages too, though only the dialog is used, so that it does not open before its
    // contents can be drawn. If one of the three fails, the whole load fails.
    const [dialog] = await Promise.all([import('./results/LeaderboardsRewardsDialog'), ...pages]);
    return dialog;
  },
);

/** The week's board and those among friends, and what all leaderboards share. */
export function registerLeaderboards(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  // The bindings belong together: `HubixLeaderboardUIStore` injects both domain stores, and
  // `HubixLeaderboardStore` injects the service bound second. Taking one out breaks those that
  // inject it.
  DependencyContainer.bind(ServiceTypes.Leaderboards, LeaderboardsService)
    .bind(ServiceTypes.HubixLeaderboard, HubixLeaderboardService)
    .bind(DomainStoreTypes.RewardedLeaderboards, RewardedLeaderboardsStore)
    .bind(DomainStoreTypes.HubixLeaderboard, HubixLeaderboardStore)
    .bind(ScreenStoreTypes.HubixLeaderboard, HubixLeaderboardUIStore)
    .bind(ScreenStoreTypes.RewardedLeaderboards, RewardedLeaderboardsUIStore);
  // The leaderboard is registered beneath Home, and its screen is imported only when `load` is
  // called.
  routes.register(NavigationRouteName.Home, {
    [NavigationRouteName.Leaderboard]: { load: () => import('./screen/LeaderboardScreen') },
  });
  // A function is handed over, not a promise, so registering alone does not load the debug code.
  debugSections.register(() => import('./debug'));
}

/** Called while something else keeps the player waiting: the results then come at once. */
export async function loadLeaderboardResults(): Promise<void> {
  // Imports the same module as `showLeaderboardResults` below. A module is evaluated once, so the
  // later import finds it ready. The promise ends only when `loadBoxes` has ended.
  await (await import('./results/showLeaderboardResults')).loadBoxes();
}

/** Shows how the player did last week, and then what was won. Ends when all of it has closed. */
export async function showLeaderboardResults(request: LeaderboardResultsRequest): Promise<void> {
  // The import is already under way when it is passed on. The request is handled only after the
  // wrapper has resolved, and a failed import rejects to the caller.
  const results = await loadedWithTexts(import('./results/showLeaderboardResults'));
  await results.showLeaderboardResults(request);
}
