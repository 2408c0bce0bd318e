import type { RefLookupFunction } from 'serializr';
import type { EconomyStore } from '../stores/EconomyStore';
import type { PackageModel } from './PackageModel';

export class PackageUtils {
  /** How much of each product a package holds. */
  static createProductMap(packageModel: PackageModel | null | undefined): Record<string, number> | null {
    if (!packageModel) return null;
    return Object.fromEntries(
      packageModel.packageProductsJSON.map(({ product_identifier, quantity }) => [product_identifier, quantity]),
    );
  }

  /** For records that refer to a package: `reference(PackageModel, PackageUtils.findReference)`, restored with the economy store. */
  static findReference: RefLookupFunction = (identifier, callback, { args }) => {
    const { economyStore } = args as { economyStore: EconomyStore };
    callback(null, economyStore.getPackageModel(identifier as string));
  };
}
