import { action, computed, when } from 'mobx';
import { kStoreCoinProductId, kStoreHiderProductId } from '@/core/catalogue/productIds';
import { inject, ServiceTypes } from '@/core/container';
import { recordsOf } from '@/core/utils/isObject';
import { CoinProductModel, type CoinProductRecord } from '../models/CoinProductModel';
import type { CoinProductType } from '../models/CoinProductType';
import {
  PackageModel,
  type PackageMarks,
  type PackageProductInstanceModel,
  type PackageRecord,
} from '../models/PackageModel';
import type { EconomyStore } from './EconomyStore';
import { isRunning } from './isRunning';

export const kNoAdsBundlePackageId = 'lrm3_bundle_ads_free';
export const kPowerupBundlePackageId = 'lrm3_bundle_powerup';
const bundles = [kNoAdsBundlePackageId, kPowerupBundlePackageId];

/** Bundles stand here, whatever the server says. */
const bundlePlace = { store_tab: 'tab_2', store_subtab: 'tab_2_tab_sub_0' };

/** Finds packages and their products, and takes over what the server says of them. */
export class Catalogue {
  constructor(
    private readonly store: EconomyStore,
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  // Products

  @action readonly getOrAddCoinProduct = (productId: string): CoinProductModel => {
    const { productMap } = this.store;
    const known = productMap.get(productId);
    if (known) return known;
    const added = new CoinProductModel({ product_identifier: productId });
    productMap.set(productId, added);
    return added;
  };

  @action readonly updateCoinProduct = (record: CoinProductRecord): CoinProductModel => {
    if (!record.product_identifier) throw new TypeError('A product lacks its identifier');
    const product = this.getOrAddCoinProduct(record.product_identifier);
    product.update(record);
    return product;
  };

  // Packages

  readonly getPackageModel = (packageId: string | null | undefined): PackageModel | undefined =>
    packageId == null ? undefined : this.store.packageMap.get(packageId);

  get whenPackagesValidated(): Promise<void> {
    return when(() => this.store.packagesValidated, { name: 'EconomyStore.whenPackagesValidated' });
  }

  /** Whether there are coin packs to offer. */
  @computed get isReadyForIAP(): boolean {
    return [...this.store.packageMap.values()].some(({ package_products }) =>
      package_products.some(({ product }) => product.product_identifier === kStoreCoinProductId),
    );
  }

  /** A package rests while the player holds a cooldown that it contains. One that is not in the catalogue rests, too. */
  readonly isPackageOnCooldown = (packageId: string): boolean => {
    const { initialized, inventoryItemMap, isProductCooldown } = this.store;
    const found = this.getPackageModel(packageId);
    if (!initialized || !found) return true;
    return found.package_products.some(({ product: { product_identifier } }) => {
      const item = inventoryItemMap.get(product_identifier);
      return item !== undefined && isProductCooldown(product_identifier) && isRunning(item);
    });
  };

  @action getOrAddPackage(packageId: string): PackageModel {
    const known = this.getPackageModel(packageId);
    if (known) return known;
    const added = new PackageModel();
    added.package_identifier = packageId;
    this.store.packageMap.set(packageId, added);
    return added;
  }

  /** Takes over a record of the server; its products are shared with all other packages. */
  @action readonly updatePackage = (record: PackageRecord): PackageModel | undefined => {
    if (!record.package_identifier) {
      this.loggingService.error('EconomyStore', 'updatePackage - invalid package identifier');
      return undefined;
    }
    const contents = recordsOf(record.package_products).filter(
      ({ product_identifier }) => product_identifier !== kStoreHiderProductId,
    );
    // Left out as a whole, it is asked for again.
    if (!contents.every(({ quantity }) => Number.isFinite(quantity))) throw new TypeError('A package lacks a quantity');
    const updated = this.getOrAddPackage(record.package_identifier);
    updated.update(bundles.includes(updated.package_identifier) ? { ...record, ...bundlePlace } : record);
    const products = contents.map(each => ({ product: this.updateCoinProduct(each), quantity: each.quantity }));
    if (!isSame(products, updated.package_products)) updated.package_products = products;
    return updated;
  };

  readonly updatePackageProperties = (packageId: string, properties: PackageMarks): void =>
    this.getPackageModel(packageId)?.updatePartial(properties);

  @action readonly markPackagesAsSeen = (packageIds: readonly string[]): void => {
    for (const id of packageIds) this.updatePackageProperties(id, { is_seen: true });
  };

  @action readonly unmarkPackagesAsSeen = (packageIds: readonly string[]): void => {
    for (const id of packageIds) this.updatePackageProperties(id, { is_seen: false });
  };
}

type Contents = readonly PackageProductInstanceModel[];
const isSame = (a: Contents, b: Contents): boolean =>
  a.length === b.length &&
  a.every(({ product, quantity }, index) => product === b[index]?.product && quantity === b[index].quantity);

export const filterForProductTypeFromPackage = (
  { package_products }: PackageModel,
  type: CoinProductType,
): PackageProductInstanceModel[] => package_products.filter(({ product }) => product.product_type === type);
