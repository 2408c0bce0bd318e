import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { debugStores, type StoresOf } from '@/debug/DebugMenuStores';

const tokens = {
  achievementsStore: DomainStoreTypes.Achievements,
  achievementScreenStore: ScreenStoreTypes.Achievement,
  levelMapScreenStore: ScreenStoreTypes.LevelMap,
};
debugStores.register(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}

export { DebugMenuSectionAchievementNotices } from './DebugMenuSectionAchievementNotices';
export { DebugMenuSectionAchievements } from './DebugMenuSectionAchievements';
