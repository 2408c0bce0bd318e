/** What other features bring to the app's place on the device's home screen. */
import { registry } from '@/core/slots/registry';
import type { IOSWidgetCellType } from './IOSWidgetCellType';
import type { WidgetCell } from './widgetData';

/** How much of something waits for the player, for the number on the app's icon. Nothing until that is known. Observable. */
export const appBadgeAddends = registry<() => number | undefined>('appBadgeAddends');

export interface WidgetWay {
  /** It decides which ways come first: there is room for two of each kind. */
  readonly type: IOSWidgetCellType;
  /** Observable: the link that leads there, made with `getBaseDeeplink`; nothing while the way is closed. */
  readonly offer: () => Omit<WidgetCell, 'type' | 'description'> | undefined;
}

export const widgetWays = registry<WidgetWay>('widgetWays');
