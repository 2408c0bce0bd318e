/*
 * Shows an amount beside the icon of its currency in a small pill that shrinks under the finger.
 * With `onPress` a plus sign closes the pill; without it an empty view of the same basic size
 * does, so the amount stays in the same place. A plain pill has neither and leaves that width to
 * the amount.
 */
import { observer } from 'mobx-react-lite';
import {
  Image,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Images } from '@/assets/images';
import { FittingText } from '../platform/FittingText';
import { FontNames, NeutralColors } from '../theme/tokens';
import { HexOpacity } from '../theme/colourHelpers';
import { TouchableScale } from './TouchableScale';
import type { PressHandler } from './TouchableHandle';

export interface WalletProps {
  iconSource: ImageSourcePropType;
  /**
   * Shown and spoken as given, so separators are up to the caller: a `name` of Coins and a `text`
   * of 1200 are read as "Coins: 1200".
   */
  text: string | number;
  /** The name of the currency: screen readers say it before the amount. */
  name: string;
  /** A plus sign shows that there is more to be had. */
  onPress?: PressHandler | undefined;
  disabled?: boolean | undefined;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
  textStyle?: StyleProp<TextStyle>;
  /**
   * Applies to the plus sign but not to the empty view in its place; a new width given here shifts
   * the amount between the two cases.
   */
  ctaStyle?: StyleProp<ImageStyle>;
  /** Not even room for a plus sign. */
  isPlain?: boolean | undefined;
}

/** What the player has of a currency. */
export const Wallet = observer(function Wallet({
  iconSource,
  text,
  name,
  onPress,
  disabled,
  style,
  iconStyle,
  textStyle,
  ctaStyle,
  isPlain = false,
}: WalletProps) {
  return (
    <TouchableScale
      accessibilityLabel={`${name}: ${text}`}
      timeout={50}
      hitSlop={10}
      onPress={onPress}
      disabled={disabled}
      style={[styles.pill, style]}
    >
      <Image source={iconSource} resizeMode="contain" style={[styles.icon, iconStyle]} />
      <FittingText numberOfLines={1} style={[styles.amount, textStyle]}>
        {text}
      </FittingText>
      {!isPlain &&
        (onPress ? (
          <Image source={Images.icon_add_pgl} style={[styles.plus, ctaStyle]} />
        ) : (
          <View style={styles.plus} />
        ))}
    </TouchableScale>
  );
});

/**
 * The amount gets 80 + 2 - 24 - 18 = 40 of the width, or 58 in a plain pill. The icon is higher
 * than the pill and stands out by 2 above and below.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    width: 80,
    height: 20,
    borderRadius: 12,
    backgroundColor: NeutralColors.black + HexOpacity(0.35),
  },
  icon: { width: 24, height: 24, marginLeft: -2 },
  amount: {
    flex: 1,
    fontFamily: FontNames.museo500,
    fontSize: 13,
    color: NeutralColors.white,
    textAlign: 'center',
  },
  plus: { width: 18, height: 18 },
});
