import { type EconomyStore, PackageModel, type PackageRecord } from '@/features/economy';

/** All that a hand-in needs of a package. By then the shop may no longer offer it. */
export const recordOf = (sold: PackageModel): PackageRecord => ({
  ...sold.toJSON(),
  package_products: sold.package_products.map(({ product, quantity }) => ({ ...product.toJSON(), quantity })),
});

/** The package again, beside the catalogue: it is not for sale. */
export function packageFrom(record: PackageRecord, { productMap, updateCoinProduct }: EconomyStore): PackageModel {
  const sold = PackageModel.fromJson(record);
  sold.package_products = (record.package_products ?? []).map(({ quantity, ...product }) => ({
    product: productMap.get(product.product_identifier ?? '') ?? updateCoinProduct(product),
    quantity,
  }));
  return sold;
}
