import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { SeasonPassTaxonomy } from '../../taxonomy/SeasonPassTaxonomy';
import type { PassOrigin } from '../../taxonomy/words';

/** What a press on a banner of the VIP side does. */
export function openOffer(origin: PassOrigin): void {
  SeasonPassTaxonomy.trackUpgradeBannerClicked(origin);
  void DependencyContainer.get(ScreenStoreTypes.SeasonPass).startUnlockVIPFlow(origin);
}
