import { Image, type ImageSourcePropType, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { numberText } from '@/core/text/numberText';

interface PriceLabelProps {
  /** What the button does. */
  text?: string | undefined;
  price: number;
  /** Coins unless given. */
  currency?: ImageSourcePropType;
  isSmall?: boolean;
}

/** What stands on a button that costs something, or brings it: "Buy", a coin, "200". */
export const PriceLabel = ({ currency = Images.icon_coin_small, isSmall = false, price, text }: PriceLabelProps) => (
  <>
    {text && `${text} `}
    <Image source={currency} resizeMode="contain" style={isSmall ? styles.small : styles.currency} />{' '}
    {numberText(price)}
  </>
);

/** Pictures stand on the line of the text. */
const styles = StyleSheet.create({
  currency: { width: 24, height: 24, transform: [{ translateY: 6 }] },
  small: { width: 18, height: 18, transform: [{ translateY: 3 }] },
});
