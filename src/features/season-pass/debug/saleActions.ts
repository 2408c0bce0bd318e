/*
 * Opens the season's sale dialogs on demand. Actions that need a package or a level read it from
 * the season's store when pressed, and do nothing if it is absent. Some dialogs come from a module
 * that is loaded only on the first use, others through the screen store. The preview actions at
 * the end step through alternatives by counting presses.
 */
import { kMysteryBoxCoinProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { SeasonPassPurchaseDialogTaxonomy } from '../taxonomy/words';
import type { SeasonDebugAction } from './SeasonDebugAction';

const season = () => DependencyContainer.get(DomainStoreTypes.SeasonPass);
const screens = () => DependencyContainer.get(ScreenStoreTypes.SeasonPass);
/**
 * A dynamic import keeps the sale dialogs out of this module's own loading; callers must await it
 * before they offer anything.
 */
const loadDialogs = () => loadedWithTexts(import('../sale/saleDialogs'));

/**
 * Held to the last reward: with 30 rewards, an unlock level of 30 gives index 29. An empty list
 * gives index -1 and so undefined, which is why callers check the result.
 */
const currentLevel = () => season().rewards[Math.min(season().currentUnlockLevel, season().rewards.length - 1)];
const cancel = () => {};

/** Offers of the VIP side and what follows them. Nothing is bought. */
export const saleActions: readonly SeasonDebugAction[] = [
  {
    title: 'VIP Purchase Dialog',
    run: async () => {
      // Read once, so the dialog and its confirm handler speak of the same package even if the
      // store changes while the dialog is open.
      const { vipPackage } = season();
      const origin = SeasonPassPurchaseDialogTaxonomy.Other;
      const buy = () => vipPackage && screens().purchasePassBundle(vipPackage.package_identifier, origin, true);
      if (vipPackage) (await loadDialogs()).offerPass({ origin, package: vipPackage, onPurchaseConfirm: buy }, cancel);
    },
  },
  {
    title: 'Season Start Bundle Dialog',
    run: async () => {
      const origin = SeasonPassPurchaseDialogTaxonomy.StartOfSeasonPurchase;
      // Here the dialog hands over the identifier, since the player picks the pass inside it.
      const buy = (id: string) => screens().purchasePassBundle(id, origin, true);
      (await loadDialogs()).offerPassesAtStart({ origin, onPurchaseConfirm: buy });
    },
  },
  {
    title: 'Bundle Upsell Dialog',
    run: async () => {
      const level = currentLevel();
      // Only the loading is awaited. `void` drops what the offer returns, so the action does not
      // wait for the dialog's outcome.
      if (level) void (await loadDialogs()).offerPassesOfLevel(level);
    },
  },
  {
    title: 'VIP Upsell Dialog',
    run: () => {
      const level = currentLevel();
      return level && screens().showVIPUpsellDialog(level, { [kMysteryBoxCoinProductId]: 5 });
    },
  },
  {
    title: 'VIP Empty Free Upsell Dialog',
    run: () => {
      const level = currentLevel();
      return level && screens().showVIPEmptyFreeUpsellDialog(level);
    },
  },
  {
    title: 'VIP Purchase Success',
    run: () => {
      const { vipPackage } = season();
      return vipPackage && screens().celebratePass(vipPackage);
    },
  },
  { title: 'Ads Free Upsell', run: () => screens().unaskedOffers.showAdsFreePostMoveUpsell() },
  { title: 'Level for Coins', run: () => screens().levelPurchase.showCoinCatchUpDialog() },
];

/** Each press hands over the next number. */
const counted = (use: (index: number) => unknown) => {
  // Held by the closure, so each action counts for itself. The first press passes 1, the second 2;
  // nothing here sets the count back.
  let index = 0;
  return () => use((index += 1));
};

/** What offers of the VIP side show of it: three choices, and after them the season's own. */
export const previewActions: readonly SeasonDebugAction[] = [
  {
    title: 'Offers: other goods first',
    run: counted(index => screens().passPreviews.debugOverrideVIPTopPreview(index)),
  },
  {
    title: 'Offers: other goods below',
    run: counted(index => screens().passPreviews.debugOverrideVIPBottomPreview(index)),
  },
];
