import { action, computed } from 'mobx';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { inject } from '@/core/container/inject';
import { InjectableBase } from '@/core/container/InjectableBase';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { CustomizationSection } from '@/features/economy';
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
    this.awaitDependenciesAndInit([economyStore, optimizationStore, stickersStore]);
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

  /** Those that the player has not seen among their stickers. */
  @computed get newStickersCount(): number {
    return this.newestStickers.filter(({ isAcknowledgedInInventory }) => !isAcknowledgedInInventory).length;
  }

  /** The player has seen them all. */
  readonly acknowledgeStickers = action((): void => {
    for (const sticker of this.newestStickers) {
      sticker.acknowledgedInInventory(true);
      sticker.markViewed(CustomizationSection.Owned);
    }
  });

  /** Of the first set that holds the sticker; empty for one of no set. */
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
