import { computedStruct } from 'mobx';
import * as ids from '@/core/catalogue/productIds';
import { inject, InjectableBase, ScreenStoreTypes, UtilTypes } from '@/core/container';

const powerUps = {
  heatMapPrice: ids.kStoreHeatMapProductId,
  hindsightPrice: ids.kStoreHindsightProductId,
  swapPlusPrice: ids.kStoreSwapPlusProductId,
  tileBoostPrice: ids.kStoreTileBoostPowerupProductId,
  wordCluePrice: ids.kStoreWordFinderProductId,
};

/** What the board writes beside a power-up that the player has run out of. */
export class GameboardStoreConfig extends InjectableBase {
  constructor(private readonly storeScreenStore = inject(ScreenStoreTypes.Store)) {
    super(UtilTypes.GameboardStoreConfig);
    this.awaitDependenciesAndInit();
  }

  @computedStruct get serializedModel(): object {
    const { storeScreenStore } = this;
    const prices = Object.entries(powerUps).map(([field, id]) => [
      field,
      storeScreenStore.getSingleMinistoreProductPackage(id)?.coin_cost ?? -1,
    ]);
    const { isMiniStorePremiumOffersEnabled: isNewMinistoreEnabled } = storeScreenStore;
    return { ...Object.fromEntries(prices), isNewMinistoreEnabled, shouldBadgeCoinsButton: false };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardStoreConfig: GameboardStoreConfig;
  }
}
