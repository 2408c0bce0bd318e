/*
 * Shows the offerwall, reports the coins of each offer taken, and tells the script by event how it
 * went. The script's call returns at once and does not wait for the page.
 */
import type { RNTapjoyBridge } from '@/features/ads/offerwall/RNTapjoyBridge';
import { simulatedDevice } from '../device/simulatedDevice';
import { adService } from './ads/adService';
import { offerwallPage } from './ads/offerwallPage';
import { raise } from './RNAppBridge';

async function show(placementId: string): Promise<void> {
  const { offerwall, online } = simulatedDevice.settings;
  // Here neither event is raised, so the script hears nothing back.
  if (offerwall === 'silent') return;
  if (!placementId || !online || offerwall === 'fails') {
    raise('TapjoyFailedToDisplayPlacement', 'There are no offers');
    return;
  }
  // Reports go out one after another; a failed one is dropped, so that the others and the closing
  // event still follow.
  for (const coins of await offerwallPage.show()) await adService.report('offers', { coins }).catch(() => {});
  raise('TapjoyOfferwallDismissed', true);
}

const tapjoyBridge: RNTapjoyBridge = {
  connect: async () => simulatedDevice.settings.online,
  displayOfferwallWithPlacement: placementId => void show(placementId),
};

export default tapjoyBridge;
