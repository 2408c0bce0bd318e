import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DomainStoreTypes } from '@/core/container';
import type { PackageModel } from '@/features/economy';
import { useDependency } from '@/ui/hooks/useDependency';
import { kProductRewardCellContainerSize, ProductRewardCell } from '@/ui/rewards/ProductRewardCell';

/** What a package has brought, two in a row. */
export const MultiProductResultGrid = observer(({ packageModel }: { packageModel: PackageModel }) => {
  const economyStore = useDependency(DomainStoreTypes.Economy);
  const shown = packageModel.package_products.filter(
    ({ product: { product_identifier: id }, quantity }) =>
      quantity && !economyStore.isProductCooldown(id) && !economyStore.isProductCustomTile(id),
  );
  return (
    <View style={styles.grid}>
      {shown.map(({ product: { product_identifier: id }, quantity }) => (
        <ProductRewardCell key={id} productIdentifier={id} count={quantity} />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignSelf: 'center',
    justifyContent: 'center',
    width: 2 * kProductRewardCellContainerSize,
  },
});
