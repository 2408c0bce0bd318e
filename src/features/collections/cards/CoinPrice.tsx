/*
 * Draws a price as one row, the coin's picture before the number, which `numberText` formats. The
 * colour is white unless the caller gives one for its own ground.
 */
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { numberText } from '@/core/text/numberText';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';

interface CoinPriceProps {
  /** The picture of the collection's coin. */
  source: ImageSourcePropType;
  price: number;
  color?: string;
}

/** What a thing costs, in the coins of its collection. */
export const CoinPrice = ({ color = NeutralColors.white, price, source }: CoinPriceProps) => (
  <View style={styles.row}>
    <Image source={source} resizeMode="contain" style={styles.coin} />
    <FittingText numberOfLines={1} style={[styles.price, { color }]}>
      {numberText(price)}
    </FittingText>
  </View>
);

/**
 * Coin and line of text are both 22 high, so the row keeps its height whichever of them is changed
 * for another of that size.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  coin: { width: 22, height: 22 },
  price: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 22 },
});
