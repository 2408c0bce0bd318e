import { registerConfigDefaults } from '@/core/config/ConfigDefaults';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { PracticeModeCell } from '@/features/games-list';
import { configDefaults } from './configDefaults';
import { PracticeModeUIStore } from './practice/PracticeModeUIStore';
import { registerWaysToPractise } from './waysToPractise';

export { PracticeModeAvatar } from './practice/PracticeModeAvatar';
export type { PracticeModeUIStore } from './practice/PracticeModeUIStore';

/** Games against bots: those of this device and those of the server. */
export function registerBots(): void {
  registerConfigDefaults(configDefaults);
  DependencyContainer.bind(ScreenStoreTypes.PracticeMode, PracticeModeUIStore);
  PracticeModeCell.register(() => import('./practice/PracticeModeCell'));
  registerWaysToPractise();
}
