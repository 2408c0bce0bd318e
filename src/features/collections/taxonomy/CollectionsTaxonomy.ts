import { count } from '@/core/analytics/count';
import type { CountRecord } from '@/core/analytics/CountRecord';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { CoinProductType } from '@/features/economy';
import type { CollectionItemModel } from '../models/CollectionItemModel';
import { type CollectionsUnlockAvailableOverlayActionSource, FeatureTaxonomy as words } from './words';

const store = () => DependencyContainer.find(DomainStoreTypes.Collections);

/** The player's coins of a collection. */
export const collectionTokenAmount = (collectionId: string): number =>
  store()?.collectionCoinBalance(store()?.getCollectionById(collectionId)?.collection_coins[0]) ?? 0;

/** How many things these coins suffice for, each for itself. */
export function collectionUnlockableAmount(collectionId: string): string {
  const balance = collectionTokenAmount(collectionId);
  const items = store()?.getCollectionById(collectionId)?.items ?? [];
  return String(items.filter(({ cost, unlocked }) => !unlocked && cost !== undefined && cost.cost <= balance).length);
}

/** Whether the player has the paid side of the season. */
export function seasonPassStatus(): string {
  const season = DependencyContainer.find(DomainStoreTypes.SeasonPass);
  if (!season?.hasActiveChallenge) return Taxonomy.none;
  return season.hasVIPForCurrentSeason ? 'vip' : 'free';
}

const countPass = (record: Omit<CountRecord, 'counter'>) => count({ counter: words.collectionsRewardsPass, ...record });
const countExcess = (record: Omit<CountRecord, 'counter'>) =>
  count({ counter: words.collectionsExcessTokens, ...record });

type Dialog = (attribute: string, dialogClass: string, family: string, value: number, genus?: string) => void;

/** What players do with collections. */
export class CollectionsTaxonomy {
  static trackSessionStat = (balance: number, expired: number, expiredComplete: number) =>
    count({
      counter: words.collectionsCurrency,
      kingdom: words.collectionsRewardsPass,
      phylum: String(expired),
      class: String(expiredComplete),
      genus: seasonPassStatus(),
      value: balance,
    });

  static trackCollectionLobbyView = (family: string, value: number, attribute: string) =>
    countPass({
      kingdom: Taxonomy.view,
      phylum: words.collectionPage,
      family,
      genus: seasonPassStatus(),
      value,
      attribute,
    });

  static trackCollectionCoinWalletToolTipClick = (family: string) =>
    countPass({ kingdom: Taxonomy.view, phylum: words.collectionPage, class: Taxonomy.tooltip, family });

  static trackItemCardClick = (family: string, state: string, genus: CoinProductType | undefined, attribute: string) =>
    countPass({ kingdom: Taxonomy.click, phylum: words.collectionPage, class: state, family, genus, attribute });

  static trackItemOverlayCTAClick = (
    family: string,
    genus: CoinProductType | undefined,
    attribute: string,
    isUnlockable: boolean,
  ) =>
    countPass({
      kingdom: Taxonomy.click,
      phylum: words.cosmeticOverlay,
      class: isUnlockable ? words.unlockable : words.locked,
      family,
      genus,
      attribute,
    });

  static trackEquipItem = (
    family: string,
    genus: CoinProductType | undefined,
    attribute: string,
    phylum: string,
    isCapstone: boolean,
  ) =>
    countPass({
      kingdom: words.click_cta,
      phylum,
      class: isCapstone ? words.capstone : words.unlocked,
      family,
      genus,
      attribute,
    });

  static trackUnlockSuccessOverlayCTAClick = (family: string, genus: string | undefined, equip: boolean) =>
    countPass({
      kingdom: equip ? Taxonomy.equip : Taxonomy.notNow,
      phylum: words.collectionsEquipScreen,
      class: words.collectionsEquipScreen,
      family,
      genus,
      value: collectionTokenAmount(family),
      attribute: collectionUnlockableAmount(family),
    });

  static trackCollectionReminderOverlayInteraction = (family: string, kingdom: string, endingSoon: boolean) =>
    countPass({
      kingdom,
      phylum: words.collectionReminder,
      class: endingSoon ? words.collectionEnd : words.collectionStart,
      family,
    });

  static trackUnlockItemError = (family: string, genus: CoinProductType | undefined, attribute: string) =>
    countPass({
      kingdom: Taxonomy.view,
      phylum: words.errorDialog,
      class: words.unlockError,
      family,
      genus,
      attribute,
    });

  static trackCollectionCoinView = (family: string, value: number, challengeId: number, goalIndex: number) =>
    countPass({
      kingdom: Taxonomy.view,
      phylum: words.collectionTokensPGL,
      class: String(challengeId),
      family,
      genus: seasonPassStatus(),
      value,
      attribute: String(goalIndex),
    });

  static trackCollectionExcessTokensDialogView: Dialog = (attribute, dialogClass, family, value, genus) =>
    countExcess({
      kingdom: Taxonomy.view,
      phylum: words.excessTokensDialog,
      class: dialogClass,
      family,
      genus,
      value,
      attribute,
    });

  static trackCollectionExcessTokensDialogClose: Dialog = (attribute, dialogClass, family, value, genus) =>
    countExcess({
      kingdom: Taxonomy.close,
      phylum: words.excessTokensDialog,
      class: dialogClass,
      family,
      genus,
      value,
      attribute,
    });

  static trackCollectionExcessTokensDialogExchange = (
    attribute: string,
    dialogClass: string,
    value: number,
    family: number | string,
  ) =>
    countExcess({
      kingdom: words.exchange,
      phylum: words.excessTokensDialog,
      class: dialogClass,
      family: String(family),
      value,
      attribute,
    });

  static trackCollectionGetMoreTokensDialogView = (value: number, dialogClass: string, genus: string) =>
    countExcess({ kingdom: Taxonomy.view, phylum: words.getMoreTokensDialog, class: dialogClass, genus, value });

  static trackCollectionGetMoreTokensDialogClick = (
    value: number,
    dialogClass: string,
    genus: string,
    family: string,
  ) =>
    countExcess({
      kingdom: Taxonomy.click,
      phylum: words.getMoreTokensDialog,
      class: dialogClass,
      family,
      genus,
      value,
    });

  static trackCollectionUnlockAvailableOverlay = (
    family: string,
    kingdom: string,
    itemCount: number,
    items: readonly CollectionItemModel[] | null | undefined,
    source: CollectionsUnlockAvailableOverlayActionSource,
    productId?: string,
  ) =>
    countPass({
      kingdom,
      phylum: words.collectionsUnlockScreen,
      class: source,
      family,
      genus: productId ? String(productId) : items?.map(({ product_identifier }) => product_identifier).join(':'),
      value: collectionTokenAmount(family),
      attribute: String(itemCount),
    });

  static trackCollectionInventoryCardClicked = (family: string) =>
    countPass({ kingdom: Taxonomy.click, phylum: words.inventory, family });
  static trackCollectionInfoButtonClick = (family: string) =>
    countPass({ kingdom: Taxonomy.click, phylum: words.collectionInfoButton, family });
  static trackCollectionCoinFTUEInteraction = (family: string, kingdom: string) =>
    countPass({ kingdom, phylum: words.collectionCoinFTUE, family });
  static trackCollectionFTUEInteraction = (family: string, kingdom: string) =>
    countPass({ kingdom, phylum: words.collectionFTUE, family });
  static trackCollectionUnlockAvailableOverlayInteraction = (family: string, kingdom: string) =>
    countPass({ kingdom, phylum: words.enoughCollectionCoins, family });
  static trackCollectionToolTipFTUEView = (family: string) =>
    countPass({ kingdom: Taxonomy.view, phylum: words.collectionPageFTUETooltip, family });
}
