/*
 * Labels goods with their quantity, preferring the product's own localised name to the app's
 * texts.
 */
import { loc } from '@/core/text/loc';
import type { PackageProductInstanceModel } from '@/features/economy';

/** "3 hindsights". Nothing for goods without a name. */
export function countedName({ product, quantity }: PackageProductInstanceModel): string | undefined {
  const { client_configs, localizedProductName, product_identifier, product_name = '' } = product;
  const name =
    client_configs && localizedProductName
      ? localizedProductName
      : loc(product_identifier, { count: quantity, defaultValue: product_name });
  // An empty name is returned as it is, without the number.
  return name && `${quantity} ${name}`;
}
