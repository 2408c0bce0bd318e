import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { debugStores, type StoresOf } from '@/debug/DebugMenuStores';

export { DebugMenuSectionHubixLeaderboard } from './DebugMenuSectionHubixLeaderboard';
export { DebugMenuSectionRewardedLeaderboards } from './DebugMenuSectionRewardedLeaderboards';

const tokens = {
  hubixLeaderboardUIStore: ScreenStoreTypes.HubixLeaderboard,
  rewardedLeaderboardsStore: DomainStoreTypes.RewardedLeaderboards,
  rewardedLeaderboardsUIStore: ScreenStoreTypes.RewardedLeaderboards,
};
debugStores.register(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}
