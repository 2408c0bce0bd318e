import {
  kCooldownSuffix,
  kGuildsCoin,
  kGuildsDailyPuzzlePowerupProductIds,
  kMysteryBoxCoinProductId,
  kMysteryBoxDooberProductId,
  kPGLDooberProductId,
  kPowerupProductIdentifiers,
  kProductIdTilesetCompleted,
  kQuickPlayEventsEnergyProductId,
  kSeasonPassPremiumPrefix,
  kSoloSeriesEnergyProductId,
  kStoreCoinProductId,
  kStoreNoAdsProductId,
  kStoreTempNoAdsProductId,
  kWordCoins,
} from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { CoinProductType } from '../models/CoinProductType';
import type { EconomyStore } from './EconomyStore';

const coinIds = [kStoreCoinProductId, kMysteryBoxCoinProductId, kWordCoins];
const noAdsIds = [kStoreTempNoAdsProductId, kStoreNoAdsProductId];
export const powerupIds: readonly string[] = [...new Set(Object.values(kPowerupProductIdentifiers))];

/** Says of what kind a product is. */
export class ProductKinds {
  readonly coinProductTypeValues: readonly string[] = Object.values(CoinProductType);

  constructor(private readonly store: EconomyStore) {}

  readonly isProductCoinType = (productId: string): boolean =>
    coinIds.includes(productId) || this.isOfType(productId, CoinProductType.Coin);
  readonly isProductCustomTile = (productId: string): boolean => {
    if (productId === kProductIdTilesetCompleted) return false;
    const tileSets = DependencyContainer.find(DomainStoreTypes.CustomTiles);
    return (
      this.isOfType(productId, CoinProductType.Tileset, 'tileset_') || Boolean(tileSets?.staticData.has(productId))
    );
  };
  readonly isProductCustomProfileFrame = (productId: string): boolean =>
    this.isOfType(productId, CoinProductType.ProfileFrame, 'profile_frame_');
  readonly isProductSticker = (productId: string): boolean =>
    this.isOfType(productId, CoinProductType.Sticker, 'sticker_');

  /** By the catalogue; the name decides for a product that it does not hold. */
  private isOfType(productId: string, type: CoinProductType, prefix?: string): boolean {
    const known = this.store.productMap.get(productId)?.product_type;
    return known ? known === type : prefix !== undefined && productId.startsWith(prefix);
  }

  readonly isProductPowerup = (productId: string): boolean => powerupIds.includes(productId);
  readonly isProductGuildsDailyPuzzlePowerup = (productId: string): boolean =>
    kGuildsDailyPuzzlePowerupProductIds.includes(productId);
  readonly isProductGuildsCoin = (productId: string): boolean => productId === kGuildsCoin;
  readonly isProductQuickPlayEventsEnergy = (productId: string): boolean =>
    productId === kQuickPlayEventsEnergyProductId;
  readonly isProductSoloChallengeTicket = (productId: string): boolean => productId === kSoloSeriesEnergyProductId;
  /** Tickets have a balance of their own, which the energy store keeps. */
  readonly isProductEnergy = (productId: string): boolean =>
    this.isProductQuickPlayEventsEnergy(productId) || this.isProductSoloChallengeTicket(productId);
  readonly isProductMysteryBoxDoober = (productId: string): boolean => productId === kMysteryBoxDooberProductId;
  readonly isProductPersonalPointsDoober = (productId: string): boolean => productId === kPGLDooberProductId;
  readonly isProductCollectionCoin = (productId: string): boolean => this.store.collectionCoinIds.has(productId);
  readonly isProductSeasonPassPremium = (productId: string): boolean => productId.startsWith(kSeasonPassPremiumPrefix);
  readonly isProductNoAds = (productId: string): boolean => noAdsIds.includes(productId);
  readonly isProductCooldown = (productId: string): boolean => productId.endsWith(kCooldownSuffix);

  private readonly consumables = [
    this.isProductPowerup,
    this.isProductGuildsDailyPuzzlePowerup,
    this.isProductGuildsCoin,
    this.isProductQuickPlayEventsEnergy,
    this.isProductSoloChallengeTicket,
    this.isProductMysteryBoxDoober,
    this.isProductPersonalPointsDoober,
    this.isProductCollectionCoin,
    this.isProductSeasonPassPremium,
    this.isProductNoAds,
    this.isProductCooldown,
  ];

  /** Whether this version of the app can show and deliver a product: it draws consumables that it knows by name. */
  readonly isProductSupported = (productId: string): boolean => {
    const type = this.store.productMap.get(productId)?.product_type;
    if (type && type !== CoinProductType.Consumable) return this.coinProductTypeValues.includes(type);
    return this.isProductCoinType(productId) || this.consumables.some(isKind => isKind(productId));
  };

  /** The power-up that a subtype of the game data stands for. */
  readonly getPowerupProductIdentifier = (subtype: string): string | undefined =>
    Object.hasOwn(kPowerupProductIdentifiers, subtype) ? kPowerupProductIdentifiers[subtype] : undefined;
}
