import { TimeUtils } from '@/core/time/TimeUtils';
import type { InventoryItemModel } from '../models/InventoryItemModel';

/** What observes it runs again when the item ends. */
export const isItemExpired = ({ expires }: Pick<InventoryItemModel, 'expires'>): boolean =>
  Boolean(expires) && TimeUtils.timeUntil(Date.parse(expires!)) === 0;

/** Whether the player has the item now. */
export const isRunning = (item: InventoryItemModel): boolean => item.uses > 0 && !isItemExpired(item);
