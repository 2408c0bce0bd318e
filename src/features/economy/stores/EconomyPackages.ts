import { action, computed, observable, when } from 'mobx';
import { kStoreCoinProductId, kStoreHiderProductId } from '@/core/catalogue/productIds';
import type { ClaimableItemModel } from '../models/ClaimableItemModel';
import { ClaimType } from '../models/ClaimType';
import type { CoinProductType } from '../models/CoinProductType';
import {
  PackageModel,
  type PackageMarks,
  type PackageProductInstanceModel,
  type PackageRecord,
} from '../models/PackageModel';
import { EconomyRewards } from './EconomyRewards';

export const kNoAdsBundlePackageId = 'lrm3_bundle_ads_free';
export const kPowerupBundlePackageId = 'lrm3_bundle_powerup';
const bundles = [kNoAdsBundlePackageId, kPowerupBundlePackageId];

/** Bundles stand here, whatever the server says. */
const bundlePlace = { store_tab: 'tab_2', store_subtab: 'tab_2_tab_sub_0' };

/** The fourth chapter of the economy store: the packages there are. */
export abstract class EconomyPackages extends EconomyRewards {
  readonly packageMap = observable.map<string, PackageModel>([], { deep: false });

  /** True once the server has told its packages in this launch. */
  @observable accessor packagesValidated = false;
  get whenPackagesValidated(): Promise<void> {
    return when(() => this.packagesValidated, { name: 'EconomyStore.whenPackagesValidated' });
  }

  override forgetPlayer(): void {
    super.forgetPlayer();
    this.packageMap.clear();
    this.productMap.clear();
    this.packagesValidated = false;
  }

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

  static filterForProductTypeFromPackage(
    { package_products }: PackageModel,
    type: CoinProductType,
  ): PackageProductInstanceModel[] {
    return package_products.filter(({ product }) => product.product_type === type);
  }

  /** Whether there are coin packs to offer. */
  @computed get isReadyForIAP(): boolean {
    return [...this.packageMap.values()].some(({ package_products }) =>
      package_products.some(({ product }) => product.product_identifier === kStoreCoinProductId),
    );
  }

  /** Rewards of videos whose package is known. */
  @computed get unclaimedW2ERewards(): readonly ClaimableItemModel[] {
    return this.allOf(ClaimType.WatchToEarn).filter(({ data }) => this.getPackageModel(data.package_identifier));
  }

  /**
   * A package rests while the player holds a cooldown that it contains. A package that is not in the catalogue rests,
   * too.
   */
  isPackageOnCooldown(packageId: string): boolean {
    const found = this.getPackageModel(packageId);
    if (!this.initialized || !found) return true;
    return found.package_products.some(({ product: { product_identifier } }) => {
      const item = this.inventoryItemMap.get(product_identifier);
      return item !== undefined && this.isProductCooldown(product_identifier) && this.isRunning(item);
    });
  }

  /** Takes over a record of the server; its products are shared with all other packages. */
  @action updatePackage(record: PackageRecord): PackageModel | undefined {
    if (!record.package_identifier) {
      this.loggingService.error('EconomyStore', 'updatePackage - invalid package identifier');
      return undefined;
    }
    const updated = this.getOrAddPackage(record.package_identifier);
    updated.update(bundles.includes(updated.package_identifier) ? { ...record, ...bundlePlace } : record);
    const products = (record.package_products ?? [])
      .filter(({ product_identifier }) => product_identifier !== kStoreHiderProductId)
      .map(each => ({ product: this.updateCoinProduct(each), quantity: each.quantity }));
    if (!isSame(products, updated.package_products)) updated.package_products = products;
    return updated;
  }
}

type Contents = readonly PackageProductInstanceModel[];
const isSame = (a: Contents, b: Contents): boolean =>
  a.length === b.length &&
  a.every(({ product, quantity }, index) => product === b[index]?.product && quantity === b[index].quantity);
