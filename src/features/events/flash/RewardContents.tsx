/*
 * Draws a reward's products in a row under a title, each as an icon with its amount. The list is
 * shown as given, so leaving out empty quantities and limiting the length are up to the caller.
 * The cell gets a count of 0 and the amount is written beside it, as in x3, with a spoken label
 * for screen readers. The product identifier serves as key, so each product should appear once.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { type PackageProductInstanceModel, spokenGoods } from '@/features/economy';
import { FittingText } from '@/ui/platform/FittingText';
import { ProductRewardCell } from '@/ui/rewards/ProductRewardCell';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import '../texts/eventTexts';

/** What is in an event's reward, piece by piece. */
export const RewardContents = observer(function RewardContents({
  products,
}: {
  products: readonly PackageProductInstanceModel[];
}) {
  // Returns before the title, so no heading is left standing without products.
  if (products.length === 0) return null;
  return (
    <View style={styles.place}>
      <FittingText numberOfLines={1} style={styles.title}>
        {loc('flash_event_feature_carousel_reward_title')}
      </FittingText>
      <View style={styles.row}>
        {products.map(({ product, quantity }) => (
          <View key={product.product_identifier} style={styles.row}>
            <ProductRewardCell
              shouldDisableAnimation
              productIdentifier={product.product_identifier}
              count={0}
              wrapperStyle={styles.product}
              iconStyle={styles.icon}
            />
            <FittingText
              aria-label={spokenGoods(product.product_identifier, quantity)}
              numberOfLines={1}
              style={styles.count}
            >
              {`x${numberText(quantity)}`}
            </FittingText>
          </View>
        ))}
      </View>
    </View>
  );
});

/**
 * The block is placed absolutely, so it takes no room in its parent's layout and lies 16 from the
 * left and 12 from the bottom. The row style serves both the whole list and each icon with its
 * amount.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', left: 16, bottom: 12 },
  title: { fontFamily: FontNames.museo500, fontSize: 14, lineHeight: 18, color: NeutralColors.white },
  row: { flexDirection: 'row', alignItems: 'center' },
  product: { width: 30, height: 34 },
  icon: { width: 28, height: 28 },
  count: { marginLeft: 2, marginRight: 6, fontFamily: FontNames.museo700, fontSize: 14, color: NeutralColors.white },
});
