import { kStoreCoinProductId } from '@/core/catalogue/productIds';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';

export class EconomyWebMessageRequestCommand {
  static getUserCoins = (): number => DependencyContainer.get(DomainStoreTypes.Economy).coinBalance;

  static showPurchaseCoinPopup = (): void => {
    DependencyContainer.get(ScreenStoreTypes.Store).showDefaultMinistore?.(kStoreCoinProductId);
  };
}
