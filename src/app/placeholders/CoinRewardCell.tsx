import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import type { ProductRewardCellProps } from '@/shell/notifications/push-opt-in/dialogs/ProductRewardCell';
import { FontNames, MainColors, NeutralColors } from '@/ui/theme/tokens';

/** A reward of coins, with their count. Other rewards have no picture yet. */
const CoinRewardCell = ({ count, wrapperStyle, iconStyle, badgeStyle, badgeTextStyle }: ProductRewardCellProps) => (
  <View style={[styles.cell, wrapperStyle]}>
    <Image source={Images.icon_coin_extra_large} style={[styles.icon, iconStyle]} />
    {count ? (
      <View style={[styles.badge, badgeStyle]}>
        <Text numberOfLines={1} allowFontScaling={false} style={[styles.count, badgeTextStyle]}>
          {`x${count}`}
        </Text>
      </View>
    ) : null}
  </View>
);
export default CoinRewardCell;

const styles = StyleSheet.create({
  cell: { width: 90, height: 90, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 60, height: 60, resizeMode: 'contain' },
  badge: {
    position: 'absolute',
    bottom: 8,
    left: 45,
    alignItems: 'center',
    justifyContent: 'center',
    height: 22,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: NeutralColors.white,
    backgroundColor: MainColors.badge,
  },
  count: { fontFamily: FontNames.museo500, color: NeutralColors.white },
});
