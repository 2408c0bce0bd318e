import { Image, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { SocialColors } from '../featureColours';

interface ConnectPillProps {
  readonly title: string;
  readonly style?: StyleProp<ViewStyle>;
  readonly titleStyle?: StyleProp<TextStyle>;
}

/** What to press, with the coin that it brings. Around it stands what can be pressed. */
export const ConnectPill = ({ title, style, titleStyle }: ConnectPillProps) => (
  <View style={[styles.pill, style]}>
    <FittingText numberOfLines={1} style={[styles.title, titleStyle]}>
      {title}
    </FittingText>
    <View style={styles.coinPlace}>
      <Image source={Images.icon_coin_small} style={styles.coin} />
    </View>
  </View>
);

const kHeight = 32;
const kCoin = 30;

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    minWidth: 112,
    height: kHeight,
    marginLeft: kCoin / 2,
    paddingLeft: kCoin / 2 + 6,
    paddingRight: 14,
    borderRadius: kHeight / 2,
    backgroundColor: NeutralColors.white,
  },
  title: {
    fontFamily: FontNames.museo700,
    fontSize: 16,
    lineHeight: 20,
    textAlign: 'center',
    color: SocialColors.network,
  },
  coinPlace: { position: 'absolute', left: -kCoin / 2, top: 0, bottom: 0, justifyContent: 'center' },
  coin: { width: kCoin, height: kCoin },
});
