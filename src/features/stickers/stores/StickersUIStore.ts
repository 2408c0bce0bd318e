import { action, computed, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { type CoinProductModel, CoinProductType, CustomizationSection } from '@/features/economy';
import { EarnableCategory, findEarnable, isNewInInventory } from '@/features/inventory';
import type { StickerModel } from '../models/StickerModel';
import { StickersUtils } from '../models/StickersUtils';

/** What screens say of stickers. */
export class StickersUIStore extends InjectableBase {
  constructor(
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly stickersStore = inject(DomainStoreTypes.Stickers),
  ) {
    super(ScreenStoreTypes.Stickers);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    const player = DependencyContainer.get(DomainStoreTypes.User);
    const thereBefore = () => (player.loggedInUser?.isOnFirstDay ? this.earnableLimitedStickers : []);
    // What was there before the player is no news to them.
    this.follow('thereBefore', thereBefore, products =>
      runInAction(() => {
        for (const product of products) product.acknowledgedInInventory = true;
      }),
    );
  }

  get shouldShowInInventory(): boolean {
    const optimization = this.optimizationStore.getOptimization(ColdLaunchOptimizations.Stickers);
    return this.stickersStore.enabled && Boolean(optimization.getVariable('should_show_in_inventory'));
  }

  /** What the player has, the newest first. Each once, however many sets it is in. */
  @computed get newestStickers(): readonly StickerModel[] {
    const { inventoryItemMap } = this.economyStore;
    const time = ({ stickerId }: StickerModel) =>
      Date.parse(inventoryItemMap.get(stickerId)?.created_at ?? '') || Number.POSITIVE_INFINITY;
    const times = new Map([...new Set(this.stickersStore.ownedStickers)].map(sticker => [sticker, time(sticker)]));
    return [...times.keys()].sort((a, b) => (times.get(a) === times.get(b) ? 0 : times.get(b)! - times.get(a)!));
  }

  /** Stickers that features give only for a time. */
  @computed private get earnableLimitedStickers(): readonly CoinProductModel[] {
    const items = findEarnable(CoinProductType.Sticker, EarnableCategory.LimitedTime, this.isOwned);
    return items.map(({ goods }) => goods.product);
  }

  readonly isOwned = (stickerId: string): boolean => this.economyStore.hasProduct(stickerId);

  /** Whether the inventory marks a sticker of the player's. */
  readonly isMarkedNew = (sticker: StickerModel): boolean =>
    isNewInInventory(this.economyStore.inventoryItemMap.get(sticker.stickerId)) &&
    !sticker.hasBeenViewed(CustomizationSection.Owned);

  /** Counts the marked ones among the player's stickers and among those to earn. */
  @computed get newStickersCount(): number {
    const owned = this.newestStickers.filter(this.isMarkedNew);
    return owned.length + this.earnableLimitedStickers.filter(each => !each.acknowledgedInInventory).length;
  }

  /** The player has seen them all; false counts them anew. */
  readonly updateInventoryStickersStatus = action((isAcknowledged: boolean): void => {
    for (const sticker of this.newestStickers) {
      sticker.acknowledgedInInventory(isAcknowledged);
      if (isAcknowledged) sticker.markViewed(CustomizationSection.Owned);
      else sticker.coinProduct.clearViewedCustomizationSections();
    }
    for (const product of this.earnableLimitedStickers) product.acknowledgedInInventory = isAcknowledged;
  });

  /** The name of the first set that holds the sticker; empty for one of no set. */
  getSetName(stickerId: string): string {
    return this.setNames.get(stickerId) ?? '';
  }

  @computed private get setNames(): ReadonlyMap<string, string> {
    const names = this.stickersStore.setOrdering.toReversed().flatMap(setId => {
      const found = this.economyStore.getPackageModel(setId);
      if (!StickersUtils.isStickerSet(found)) return [];
      const ids = found.package_products.map(({ product }) => product.product_identifier);
      return ids.map(id => [id, found.localizedPackageName] as const);
    });
    return new Map(names);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    StickersUIStore: StickersUIStore;
  }
}
