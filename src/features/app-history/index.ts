import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { debugSections } from '@/debug/debugSections';
import { AppHistoryStore } from './stores/AppHistoryStore';

/** The way of sampled players through the app, for those who look for leaks and dead ends. */
export function registerAppHistory(): void {
  DependencyContainer.bind(ScreenStoreTypes.AppHistory, AppHistoryStore);
  debugSections.register(() => import('./debug'));
}
