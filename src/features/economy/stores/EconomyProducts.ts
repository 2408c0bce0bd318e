import { action, observable } from 'mobx';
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
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { serialisable, set } from '@/core/model';
import { CoinProductModel, type CoinProductRecord } from '../models/CoinProductModel';
import { CoinProductType } from '../models/CoinProductType';

const coinIds = [kStoreCoinProductId, kMysteryBoxCoinProductId, kWordCoins];
const noAdsIds = [kStoreTempNoAdsProductId, kStoreNoAdsProductId];
export const powerupIds: readonly string[] = [...new Set(Object.values(kPowerupProductIdentifiers))];

/** The first chapter of the economy store: the products there are, and their kinds. */
export abstract class EconomyProducts extends InjectableBase {
  readonly productMap = observable.map<string, CoinProductModel>([], { deep: false });
  /** Coins of the collections that the server has told. */
  @serialisable(set()) readonly collectionCoinIds = observable.set<string>();

  readonly coinProductTypeValues: readonly string[] = Object.values(CoinProductType);

  constructor(
    protected readonly loggingService = inject(ServiceTypes.Logging),
    protected readonly localStorageService = inject(ServiceTypes.LocalStorage),
    protected readonly economyService = inject(ServiceTypes.Economy),
    protected readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    protected readonly whirraService = inject(ServiceTypes.Whirra),
    protected readonly rulesService = inject(ServiceTypes.Rules),
    protected readonly userStore = inject(DomainStoreTypes.User),
    protected readonly configStore = inject(DomainStoreTypes.Config),
    protected readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    protected readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
  ) {
    super(DomainStoreTypes.Economy);
  }

  @action getOrAddCoinProduct(productId: string): CoinProductModel {
    const known = this.productMap.get(productId);
    if (known) return known;
    const added = new CoinProductModel({ product_identifier: productId });
    this.productMap.set(productId, added);
    return added;
  }

  @action updateCoinProduct(record: CoinProductRecord): CoinProductModel {
    if (!record.product_identifier) throw new TypeError('A product lacks its identifier');
    const product = this.getOrAddCoinProduct(record.product_identifier);
    product.update(record);
    return product;
  }

  /** The power-up that a subtype of the game data stands for. */
  getPowerupProductIdentifier(subtype: string): string | undefined {
    return Object.hasOwn(kPowerupProductIdentifiers, subtype) ? kPowerupProductIdentifiers[subtype] : undefined;
  }

  isProductCoinType(productId: string): boolean {
    return coinIds.includes(productId) || this.isOfType(productId, CoinProductType.Coin);
  }

  isProductCustomTile(productId: string): boolean {
    if (productId === kProductIdTilesetCompleted) return false;
    const tileSets = DependencyContainer.find(DomainStoreTypes.CustomTiles);
    return (
      this.isOfType(productId, CoinProductType.Tileset, 'tileset_') || Boolean(tileSets?.staticData.has(productId))
    );
  }

  isProductCustomProfileFrame(productId: string): boolean {
    return this.isOfType(productId, CoinProductType.ProfileFrame, 'profile_frame_');
  }

  isProductSticker(productId: string): boolean {
    return this.isOfType(productId, CoinProductType.Sticker, 'sticker_');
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
  readonly isProductCollectionCoin = (productId: string): boolean => this.collectionCoinIds.has(productId);
  readonly isProductSeasonPassPremium = (productId: string): boolean => productId.startsWith(kSeasonPassPremiumPrefix);
  readonly isProductNoAds = (productId: string): boolean => noAdsIds.includes(productId);
  readonly isProductCooldown = (productId: string): boolean => productId.endsWith(kCooldownSuffix);

  /** Whether this version of the app can show and deliver a product: it draws consumables that it knows by name. */
  isProductSupported(productId: string): boolean {
    const type = this.productMap.get(productId)?.product_type;
    if (type && type !== CoinProductType.Consumable) return this.coinProductTypeValues.includes(type);
    return this.isProductCoinType(productId) || this.consumables.some(isKind => isKind(productId));
  }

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

  /** By the catalogue; the name decides for a product that it does not hold. */
  private isOfType(productId: string, type: CoinProductType, prefix?: string): boolean {
    const known = this.productMap.get(productId)?.product_type;
    return known ? known === type : prefix !== undefined && productId.startsWith(prefix);
  }
}
