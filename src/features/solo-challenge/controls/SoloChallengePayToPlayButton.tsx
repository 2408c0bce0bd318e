/*
 * Draws a coin and a formatted amount in an outlined pill. It has no press handler of its own, and
 * the amount is shown as it comes, 0 included.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { numberText } from '@/core/text/numberText';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, PrimaryColors } from '@/ui/theme/tokens';

/** For how many coins a bot plays at once. The row around it is to be pressed. */
export const SoloChallengePayToPlayButton = ({ coinCost }: { coinCost: number }) => (
  <View style={styles.pill}>
    <Image source={Images.icon_coin_small} resizeMode="contain" style={styles.coin} />
    <FittingText numberOfLines={1} style={styles.price}>
      {numberText(coinCost)}
    </FittingText>
  </View>
);

/**
 * The radius is half the height of 30, which makes the ends fully round. A change to one needs a
 * change to the other.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: 30,
    paddingHorizontal: 11,
    borderWidth: 1.5,
    borderColor: PrimaryColors.denim,
    borderRadius: 15,
  },
  coin: { width: 18, height: 18 },
  price: { fontFamily: FontNames.museo700, fontSize: 15, color: PrimaryColors.denim },
});
