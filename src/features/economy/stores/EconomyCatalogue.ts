import { action, computed, observable } from 'mobx';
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
  kSoloChallengeTokenProductId,
  kStoreCoinProductId,
  kStoreNoAdsProductId,
  kStoreTempNoAdsProductId,
  kWordCoins,
} from '@/core/catalogue/productIds';
import { InjectableBase } from '@/core/container/InjectableBase';
import { serialisable, set } from '@/core/model';
import { CoinProductModel, type CoinProductRecord } from '../models/CoinProductModel';
import { CoinProductType } from '../models/CoinProductType';
import { PackageModel, type PackageMarks, type PackageProductInstanceModel } from '../models/PackageModel';

const coinIds = [kStoreCoinProductId, kMysteryBoxCoinProductId, kWordCoins];
const noAdsIds = [kStoreTempNoAdsProductId, kStoreNoAdsProductId];
const powerupIds: readonly string[] = [...new Set(Object.values(kPowerupProductIdentifiers))];

/** What there is: the packages and products that the server knows. */
export abstract class EconomyCatalogue extends InjectableBase {
  readonly packageMap = observable.map<string, PackageModel>([], { deep: false });
  readonly productMap = observable.map<string, CoinProductModel>([], { deep: false });

  /** True once the server has told its packages in this launch. */
  @observable accessor packagesValidated = false;

  getPackageModel(packageId: string | null | undefined): PackageModel | undefined {
    return packageId == null ? undefined : this.packageMap.get(packageId);
  }

  @action getOrAddPackage(packageId: string): PackageModel {
    const known = this.packageMap.get(packageId);
    if (known) return known;
    const added = new PackageModel();
    added.package_identifier = packageId;
    this.packageMap.set(packageId, added);
    return added;
  }

  updatePackageProperties(packageId: string, properties: PackageMarks): void {
    this.getPackageModel(packageId)?.updatePartial(properties);
  }

  @action markPackagesAsSeen(packageIds: readonly string[]): void {
    for (const id of packageIds) this.updatePackageProperties(id, { is_seen: true });
  }

  @action unmarkPackagesAsSeen(packageIds: readonly string[]): void {
    for (const id of packageIds) this.updatePackageProperties(id, { is_seen: false });
  }

  @action getOrAddCoinProduct(productId: string): CoinProductModel {
    const known = this.productMap.get(productId);
    if (known) return known;
    const added = new CoinProductModel({ product_identifier: productId });
    this.productMap.set(productId, added);
    return added;
  }

  @action updateCoinProduct(record: CoinProductRecord & { readonly product_identifier: string }): CoinProductModel {
    const product = this.getOrAddCoinProduct(record.product_identifier);
    product.update(record);
    return product;
  }

  /** Whether there are coin packs to offer. */
  @computed get isReadyForIAP(): boolean {
    return [...this.packageMap.values()].some(({ package_products }) =>
      package_products.some(({ product }) => product.product_identifier === kStoreCoinProductId),
    );
  }

  readonly coinProductTypeValues: readonly string[] = Object.values(CoinProductType);

  static filterForProductTypeFromPackage(
    { package_products }: PackageModel,
    type: CoinProductType,
  ): PackageProductInstanceModel[] {
    return package_products.filter(({ product }) => product.product_type === type);
  }

  /** The power-up that a subtype of the game data stands for. */
  getPowerupProductIdentifier(subtype: string): string | undefined {
    return Object.hasOwn(kPowerupProductIdentifiers, subtype) ? kPowerupProductIdentifiers[subtype] : undefined;
  }

  isProductCoinType(productId: string): boolean {
    return coinIds.includes(productId) || this.isOfType(productId, CoinProductType.Coin);
  }

  isProductCustomTile(productId: string): boolean {
    return productId !== kProductIdTilesetCompleted && this.isOfType(productId, CoinProductType.Tileset, 'tileset_');
  }

  isProductCustomProfileFrame(productId: string): boolean {
    return this.isOfType(productId, CoinProductType.ProfileFrame, 'profile_frame_');
  }

  isProductSticker(productId: string): boolean {
    return this.isOfType(productId, CoinProductType.Sticker, 'sticker_');
  }

  isProductPowerup = (productId: string): boolean => powerupIds.includes(productId);
  isProductGuildsDailyPuzzlePowerup = (productId: string): boolean =>
    kGuildsDailyPuzzlePowerupProductIds.includes(productId);
  isProductGuildsCoin = (productId: string): boolean => productId === kGuildsCoin;
  isProductQuickPlayEventsEnergy = (productId: string): boolean => productId === kQuickPlayEventsEnergyProductId;
  isProductSoloChallengeTicket = (productId: string): boolean => productId === kSoloChallengeTokenProductId;
  isProductMysteryBoxDoober = (productId: string): boolean => productId === kMysteryBoxDooberProductId;
  isProductPersonalPointsDoober = (productId: string): boolean => productId === kPGLDooberProductId;
  isProductSeasonPassPremium = (productId: string): boolean => productId.startsWith(kSeasonPassPremiumPrefix);
  isProductNoAds = (productId: string): boolean => noAdsIds.includes(productId);
  isProductCooldown = (productId: string): boolean => productId.endsWith(kCooldownSuffix);

  /** Coins of the collections that the server has told. */
  @serialisable(set()) readonly collectionCoinIds = observable.set<string>();
  isProductCollectionCoin = (productId: string): boolean => this.collectionCoinIds.has(productId);

  private readonly countedProducts = [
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

  /** Whether this version of the app can show and deliver a product. */
  isProductSupported(productId: string): boolean {
    const type = this.productMap.get(productId)?.product_type;
    if (type && type !== CoinProductType.Consumable) return this.coinProductTypeValues.includes(type);
    return this.countedProducts.some(isKind => isKind(productId));
  }

  /** By the catalogue; the name decides for a product that it does not hold. */
  private isOfType(productId: string, type: CoinProductType, prefix?: string): boolean {
    const known = this.productMap.get(productId)?.product_type;
    return known ? known === type : prefix !== undefined && productId.startsWith(prefix);
  }
}
