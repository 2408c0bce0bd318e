import { kGuildsCoin, kWordCoins } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import { isRefusal } from '@/net/request/isRefusal';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import { hasGoneOn } from '@/ui/loading/hasLeft';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { isHubInFront } from '../../leagues/isHubInFront';
import { GuildsLeaderboardFeatureTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardFeatureTaxonomy';
import { GuildsLeaderboardTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardTaxonomy';
import { isForClubCoins, isItemOwned, kindOfItem, purseFor, StoreItemKind } from '../models/itemKinds';
import type { StoreItem } from '../models/storeItems';

const { notEnoughClubCurrency, storeFtue } = GuildsLeaderboardFeatureTaxonomy;

/** Tells the store of coins where the player wants them. */
export const kGuildsCoinProductPurchase = 'GuildsStore';

/** How long the player waits until the server has said what they have, in milliseconds. */
const kPurseTime = 12 * kSecondInMillis;
const kTag = 'GuildsStoreScreenUIStore';

/** What the server has sold: it says so once, and the answer may get lost. */
type Sale = NonNullable<Awaited<ReturnType<ReturnType<typeof service>['purchaseCoinProduct']>>>;

/** Why nothing was bought, or why nobody knows. */
export const PurchaseFailure = { Refused: 'refused', Unknown: 'unknown', Unpaid: 'unpaid' } as const;
export type PurchaseFailure = (typeof PurchaseFailure)[keyof typeof PurchaseFailure];

const service = () => DependencyContainer.get(ServiceTypes.Economy);
const economy = () => DependencyContainer.get(DomainStoreTypes.Economy);
const log = (what: string, error: unknown) =>
  DependencyContainer.get(ServiceTypes.Logging).error(`${kTag} ${what}`, error);
/** The dialogs load while the server answers. */
const loadDialogs = () => loadedWithTexts(import('../dialogs/purchaseDialogs'));

/** What the purchase flow asks of the store that it is a part of. */
interface FirstVisit {
  readonly isIntroducing: boolean;
  readonly shouldShowFTUE: boolean;
  markGuildsStoreFTUESeen(): void;
}

/** Whether it is certain what the player has: nobody is to pay again for what an answer has not confirmed yet. */
const isPurseKnown = (): Promise<boolean> =>
  comesTrue(() => economy().hasFetchedInventorySinceColdLaunch && !economy().isRecordDue, kPurseTime);

/** There can be more of it at any time. */
const isSoldAgain = (item: StoreItem['itemData']): boolean =>
  [StoreItemKind.Box, StoreItemKind.Counted].some(kind => kind === kindOfItem(item));

/** Whether the goods have come although nobody has said so. */
async function hasArrived(item: StoreItem['itemData'], purseBefore: number): Promise<boolean> {
  if (isSoldAgain(item)) return purseFor(item) <= purseBefore - item.cost;
  if (kindOfItem(item) === StoreItemKind.Tileset)
    await DependencyContainer.get(DomainStoreTypes.CustomTiles).fetchUserData(true);
  return isItemOwned(item);
}

/** Sells one thing at a time, and says what has become of it. */
export class Purchases {
  private running: object | undefined;

  constructor(private readonly store: FirstVisit) {}

  forgetPlayer(): void {
    this.running = undefined;
  }

  /** Sells the thing, or leads to more of what it costs. */
  readonly press = (item: StoreItem, source: string): void => {
    const { itemData } = item;
    const isTooDear = itemData.cost > purseFor(itemData);
    if (isTooDear && isForClubCoins(itemData)) {
      void loadDialogs().then(({ showHowToEarnCoins }) => showHowToEarnCoins(notEnoughClubCurrency));
    } else if (isTooDear && itemData.currency_product_identifier === kWordCoins) {
      const wanted = { coin_cost: itemData.cost };
      DependencyContainer.get(ScreenStoreTypes.Store).showCoinsFor(wanted, kGuildsCoinProductPurchase);
    } else void this.purchaseCoinProduct(item, source);
  };

  /** Never fails. */
  readonly purchaseCoinProduct = async (item: StoreItem, source: string): Promise<void> => {
    if (this.running) return;
    const running = (this.running = {});
    try {
      await this.sell(item, source);
    } catch (error) {
      log('purchaseCoinProduct', error);
    } finally {
      if (this.running === running) this.running = undefined;
    }
  };

  private async sell(item: StoreItem, source: string): Promise<void> {
    const isSamePlayer = samePlayer();
    const dialogs = await loadDialogs();
    if (!isSamePlayer()) return;
    const loading = dialogs.showLoading();
    try {
      const outcome = await this.order(item, () => isSamePlayer() && !hasGoneOn(loading));
      if (!isSamePlayer()) return;
      const isBought = typeof outcome !== 'string';
      GuildsLeaderboardTaxonomy.trackStoreItemPurchase(source, isBought, item.itemData.product_identifier);
      if (isBought) {
        const isFirst = this.settle(outcome.sale, item);
        this.tell(loading, item, () => this.show(outcome.sale, item, isFirst));
      } else this.tell(loading, item, () => dialogs.showFailure(outcome));
    } finally {
      void loading.dismiss();
    }
  }

  /** A player who has gone on meanwhile hears of it as soon as nothing else is in front. */
  private tell(loading: ContentSurfacingController, { itemKey }: StoreItem, show: () => Promise<unknown>): void {
    if (!hasGoneOn(loading)) return void show().catch((error: unknown) => log('handlePurchaseSuccess', error));
    const isSamePlayer = samePlayer();
    DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
      group: PopupGroup.Answer,
      uniqueKey: `GuildsStorePurchase_${itemKey}`,
      show: async () => isSamePlayer() && show(),
      endsWithShow: true,
    });
  }

  /** Answers the sale, without its record where only the answer got lost, or why there is none. */
  private async order(
    item: StoreItem,
    isWanted: () => boolean,
  ): Promise<{ readonly sale: Sale | undefined } | PurchaseFailure> {
    const { itemData, itemKey } = item;
    const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
    if (!isOnline || !(await isPurseKnown()) || !isWanted()) return PurchaseFailure.Unpaid;
    if (isItemOwned(itemData)) return { sale: undefined };
    const purseBefore = purseFor(itemData);
    const store_config_url = DependencyContainer.get(DomainStoreTypes.GuildsStore).guildsStoreScreenItemsConfigUrl;
    let isRefused = false;
    try {
      const sale = await service().purchaseCoinProduct({ item_identifier: itemKey, store_config_url });
      if (sale) return { sale };
    } catch (error) {
      log('purchaseCoinProduct', error);
      isRefused = isRefusal(error);
    }
    economy().refreshInventory();
    // What is sold once is also refused to a player who has just bought it on another device.
    if (isRefused && isSoldAgain(itemData)) return PurchaseFailure.Refused;
    if (!(await isPurseKnown())) return isRefused ? PurchaseFailure.Refused : PurchaseFailure.Unknown;
    if (await hasArrived(itemData, purseBefore)) return { sale: undefined };
    return isRefused ? PurchaseFailure.Refused : PurchaseFailure.Unpaid;
  }

  /** The price is gone, and the thing is shown. Settles when the player has seen all of it. */
  readonly handlePurchaseSuccess = (sale: Sale | undefined, item: StoreItem): Promise<void> =>
    this.show(sale, item, this.settle(sale, item));

  /** Answers whether the store has led the player to this, and leads on from it. */
  private settle(sale: Sale | undefined, { itemData }: StoreItem): boolean {
    const { isIntroducing, shouldShowFTUE: isFirst } = this.store;
    if (sale) this.takePrice(sale);
    if (kindOfItem(itemData) === StoreItemKind.Tileset) {
      void DependencyContainer.get(DomainStoreTypes.CustomTiles).fetchUserData(true);
      DependencyContainer.get(ScreenStoreTypes.CustomTiles).markCelebrated(itemData.product_identifier);
    }
    if (isFirst) {
      DependencyContainer.get(ServiceTypes.EventEmitter).emit(AppEvents.GuildStoreFtueFlowCompleted);
      this.store.markGuildsStoreFTUESeen();
    }
    return isFirst && isIntroducing;
  }

  private async show(sale: Sale | undefined, { itemData }: StoreItem, isFirst: boolean): Promise<void> {
    const isSamePlayer = samePlayer();
    const { showBox, showHowToEarnCoins, showSuccess } = await loadDialogs();
    const contents = sale?.package_products;
    const hasGoneThrough = await (itemData.roll_definition && contents
      ? showBox(sale.thumbnail ?? itemData.thumbnail, contents)
      : showSuccess(itemData, isFirst));
    if (isFirst && hasGoneThrough && isSamePlayer() && isHubInFront())
      await showHowToEarnCoins(storeFtue).whenDismissed;
  }

  private takePrice({ currency_balance, currency_product_identifier: currency }: Sale): void {
    if (currency === kGuildsCoin) economy().updateBalance(kGuildsCoin, currency_balance);
    else if (currency === kWordCoins) economy().takeCoinsLeft(currency_balance);
    else log('handlePurchaseSuccess', `unknown currency product: ${currency}`);
  }
}
