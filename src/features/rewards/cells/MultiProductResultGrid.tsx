/*
 * Sorts the products of a package into two groups and draws each with the same kind of cell.
 * Ordinary products go into the grid by their id and quantity, while tile styles pass through a
 * tile reward first, so that cellPropsOf can give them the reward's own picture.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { PackageModel } from '@/features/economy';
import { kProductRewardCellContainerSize, ProductRewardCell } from '@/ui/rewards/ProductRewardCell';
import { MysteryBoxTileReward } from '../models/MysteryBoxTileReward';
import { cellPropsOf } from './RewardsConclusionGrid';

interface PackageResultProps {
  readonly packageModel: PackageModel;
}

/** What a package has brought, two in a row, and below it the paint for tile styles. */
export const MultiProductResultGrid = observer(({ packageModel }: PackageResultProps) => {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  // Products without a quantity and cooldowns are left out here, before the split, so neither
  // group has to check again.
  const shown = packageModel.package_products.filter(
    ({ product: { product_identifier: id }, quantity }) => quantity && !economyStore.isProductCooldown(id),
  );
  // Both groups are filtered by this one test, so a product lands in exactly one of them.
  const isPaint = ({ product }: (typeof shown)[number]) => economyStore.isProductCustomTile(product.product_identifier);
  return (
    <>
      <View style={styles.grid}>
        {shown
          .filter(each => !isPaint(each))
          .map(({ product: { product_identifier: id }, quantity }) => (
            <ProductRewardCell key={id} productIdentifier={id} count={quantity} />
          ))}
      </View>
      <View style={styles.paint}>
        {shown.filter(isPaint).map(({ product: { product_identifier: id }, quantity }) => (
          <ProductRewardCell key={id} {...cellPropsOf(new MysteryBoxTileReward(id, quantity))} />
        ))}
      </View>
    </>
  );
});
export default MultiProductResultGrid;

/**
 * The width of two cells is what makes the third wrap to the next row. An odd last cell stands in
 * the middle.
 */
const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignSelf: 'center',
    justifyContent: 'center',
    width: 2 * kProductRewardCellContainerSize,
  },
  paint: { flexDirection: 'row', justifyContent: 'center' },
});
