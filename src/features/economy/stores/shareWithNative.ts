import { compareStructural } from 'mobx';
import { BridgeObservable } from '@/core/bridge/BridgeObservable';
import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import { DependencyContainer, DomainStoreTypes, follow } from '@/core/container';
import { crashReporter } from '@/core/logging/CrashReporter';
import { mayTellOthers } from '@/features/compliance';
import type { EconomyStore } from './EconomyStore';

const { AdsHasNoAds, AdsHasNoBannerAds, AdsHasPermanentNoAds, InventoryCoinBalance } = BridgeObservableNames;

/** Tells the native part, and reports of crashes, what they have to know of the player's purse. */
export function shareWithNative(store: EconomyStore): void {
  const share = (name: BridgeObservable<unknown>['name'], read: () => number | boolean, isKept?: boolean) => {
    const shared = new BridgeObservable(name, read(), isKept);
    follow(`EconomyStore.${name}`, read, value => shared.set(value));
  };
  share(InventoryCoinBalance, () => store.coinBalance);
  // The native part asks other companies for ads by itself.
  share(AdsHasNoAds, () => store.hasNoAds || !mayTellOthers(), false);
  // The first day and the first games belong to the game.
  const isBeginner = () => DependencyContainer.find(DomainStoreTypes.Game)?.isBeginner === true;
  share(AdsHasNoBannerAds, () => store.hasNoBannerAds || !mayTellOthers() || isBeginner(), false);
  share(AdsHasPermanentNoAds, () => store.hasPermanentNoAds, false);
  const flags = () => {
    const { hasNoAds, hasNoBannerAds, hasPermanentNoAds } = store;
    return { hasNoAds, hasNoBannerAds, hasPermanentNoAds };
  };
  const tellCrashes = (entries: ReturnType<typeof flags>) => crashReporter.addMetadata('metadata', entries);
  follow('EconomyStore.flags', flags, tellCrashes, { equals: compareStructural });
}
