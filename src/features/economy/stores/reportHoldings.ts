import { runInAction } from 'mobx';
import { follow } from '@/core/container';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { EconomyTaxonomy } from '../EconomyTaxonomy';
import type { EconomyStore } from './EconomyStore';

/** Counts what the player holds once the server has told it. */
export function reportHoldings(store: EconomyStore): void {
  const isKnown = () => store.initialized && store.hasFetchedInventorySinceColdLaunch;
  follow('EconomyStore.reportHoldings', isKnown, isNow => isNow && fireStartupTaxonomyCalls(store));
}

function fireStartupTaxonomyCalls(store: EconomyStore): void {
  const items = [...store.inventoryItemMap.values()].filter(({ uses }) => uses > 0);
  const frames = items.filter(item => store.isProductCustomProfileFrame(item.product_identifier));
  EconomyTaxonomy.trackProfileFrameSession(frames.length);
  // Once a day is enough.
  if (TimeUtils.serverTime - (store.lastTallyoCallDate?.getTime() ?? 0) < kDayInMillis) return;
  EconomyTaxonomy.trackStateSessionInventory(store.coinBalance, items);
  runInAction(() => (store.lastTallyoCallDate = TimeUtils.serverDate));
}
