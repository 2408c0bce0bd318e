import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { knownWays } from './knownWays';
import { AppBadgeUIStore } from './stores/AppBadgeUIStore';
import { WidgetUIStore } from './stores/WidgetUIStore';
import { appBadgeAddends, widgetWays } from './slots';

export { IOSWidgetCellType } from './IOSWidgetCellType';
export type { IconBadge } from './stores/AppBadgeUIStore';
export type { RNWidgetBridge } from './RNWidgetBridge';
export type { WidgetCell, WidgetData, WidgetGame } from './widgetData';
export { getBaseDeeplink, getDeeplinkForGame } from './widgetLinks';
export * from './slots';

/** The app on the device's home screen: the number on its icon, and its widget. */
export function registerWidget(): void {
  DependencyContainer.bind(ScreenStoreTypes.AppBadge, AppBadgeUIStore).bind(ScreenStoreTypes.Widget, WidgetUIStore);
  appBadgeAddends.register(() => DependencyContainer.find(ScreenStoreTypes.Guilds)?.knownAppBadgeCount);
  widgetWays.register(...knownWays);
}
