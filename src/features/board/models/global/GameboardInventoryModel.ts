import { computedStruct } from 'mobx';
import {
  kStoreHeatMapProductId,
  kStoreHindsightProductId,
  kStoreSwapPlusProductId,
  kStoreTileBoostPowerupProductId,
  kStoreWordFinderProductId,
} from '@/core/catalogue/productIds';
import { DomainStoreTypes, inject, InjectableBase, UtilTypes } from '@/core/container';

const powerUps = {
  heatMapUses: kStoreHeatMapProductId,
  hindsightUses: kStoreHindsightProductId,
  swapPlusUses: kStoreSwapPlusProductId,
  tileBoostPowerupUses: kStoreTileBoostPowerupProductId,
  wordClueUses: kStoreWordFinderProductId,
};

/** The player's coins and power-ups. */
export class GameboardInventoryModel extends InjectableBase {
  constructor(private readonly economyStore = inject(DomainStoreTypes.Economy)) {
    super(UtilTypes.GameboardInventoryModel);
    this.awaitDependenciesAndInit();
  }

  @computedStruct get serializedModel(): object {
    const { coinBalance, inventoryItemMap } = this.economyStore;
    const uses = Object.entries(powerUps).map(([field, id]) => [field, inventoryItemMap.get(id)?.uses ?? 0]);
    return { coinBalance, ...Object.fromEntries(uses) };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardInventoryModel: GameboardInventoryModel;
  }
}
