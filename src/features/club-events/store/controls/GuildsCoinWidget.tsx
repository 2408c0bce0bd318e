import { type HostInstance, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { numberText } from '@/core/text/numberText';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { StoreColors } from '../storeColours';

/** The size of the coin, in points. */
export const kGuildsCoinWidgetSize = 26;

interface CoinWidgetProps {
  balance: number;
  /** Receives the coin, where others can land. */
  setRef?: (view: HostInstance | null) => void;
}

/** How many club coins the player has, at the top right of what is around it. */
export const GuildsCoinWidget = ({ balance, setRef }: CoinWidgetProps) => (
  <View style={styles.capsule}>
    <View ref={setRef} collapsable={false} style={styles.coin}>
      <Image source={Images.icon_clubcoin_large} resizeMode="contain" style={styles.picture} />
    </View>
    <FittingText numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.balance}>
      {numberText(balance)}
    </FittingText>
  </View>
);

const styles = StyleSheet.create({
  capsule: {
    alignSelf: 'flex-end',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 24,
    marginRight: 16,
    paddingRight: 12,
    borderRadius: 12,
    backgroundColor: StoreColors.capsule,
  },
  coin: { width: kGuildsCoinWidgetSize, height: kGuildsCoinWidgetSize, marginLeft: -4 },
  picture: { width: '100%', height: '100%' },
  balance: { fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 20, color: NeutralColors.white },
});
