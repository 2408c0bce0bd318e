import { type ImageSourcePropType, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { kGuildsCoin, kStoreCoinProductId } from '@/core/catalogue/productIds';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { loadedWithTexts } from '@/core/text/translations';
import { ClubSurfaceColors } from '@/features/clubs/later';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, PrimaryColors, spacing } from '@/ui/theme/tokens';
import { GuildsLeaderboardFeatureTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardFeatureTaxonomy';
import { GuildsLeaderboardTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardTaxonomy';
import { StoreColors } from '../storeColours';

const loadDialogs = () => loadedWithTexts(import('../dialogs/explanations'));

async function explain(): Promise<void> {
  GuildsLeaderboardTaxonomy.trackStoreInfoButtonClick();
  (await loadDialogs()).showHowItWorks();
}

async function showMoreCoins(): Promise<void> {
  GuildsLeaderboardTaxonomy.trackStoreCoinCapsuleClick();
  (await loadDialogs()).showHowToEarnCoins(GuildsLeaderboardFeatureTaxonomy.coinWallet);
}

interface CapsuleProps {
  icon: ImageSourcePropType;
  balance: number;
  name: string;
  onPress?: () => unknown;
}

const Capsule = ({ balance, icon, name, onPress }: CapsuleProps) => (
  <BetterTouchableOpacity
    accessibilityRole={onPress ? 'button' : 'text'}
    accessibilityLabel={`${name}: ${numberText(balance)}`}
    disabled={!onPress}
    onPress={onPress}
    style={[styles.capsule, onPress && styles.withPlus]}
  >
    <Image source={icon} resizeMode="contain" style={styles.coin} />
    <FittingText numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.balance}>
      {numberText(balance)}
    </FittingText>
    {onPress && <Image source={Images.button_coin_add_off} resizeMode="contain" style={styles.plus} />}
  </BetterTouchableOpacity>
);

interface StoreWalletProps {
  coinBalance: number;
  guildCoinBalance: number;
}

/** What the player has to spend in the club's store. */
export const GuildsStoreWallet = ({ coinBalance, guildCoinBalance }: StoreWalletProps) => (
  <View style={styles.bar}>
    <BetterTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={loc('guilds_store_info')}
      onPress={() => void explain()}
      style={styles.info}
    >
      <View style={styles.letter} />
      <Image source={Images.icon_info_badge_on} resizeMode="contain" style={styles.sign} />
    </BetterTouchableOpacity>
    <View style={styles.gap} />
    <Capsule icon={Images.icon_coin_small} balance={coinBalance} name={loc(kStoreCoinProductId, { count: 2 })} />
    <Capsule
      icon={Images.icon_clubcoin_large}
      balance={guildCoinBalance}
      name={loc(kGuildsCoin, { count: 2 })}
      onPress={() => void showMoreCoins()}
    />
  </View>
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 50,
    paddingLeft: 2,
    paddingRight: 12,
    backgroundColor: ClubSurfaceColors.wallet,
  },
  info: { width: spacing.touchTarget, height: spacing.touchTarget, alignItems: 'center', justifyContent: 'center' },
  sign: { width: 24, height: 24, tintColor: PrimaryColors.denim },
  /** Shows through the sign. */
  letter: { position: 'absolute', width: 16, height: 16, borderRadius: 8, backgroundColor: NeutralColors.white },
  gap: { flex: 1 },
  capsule: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 7,
    height: 32,
    paddingLeft: 3,
    paddingRight: 13,
    borderRadius: 16,
    backgroundColor: StoreColors.capsule,
  },
  withPlus: { paddingRight: 4 },
  coin: { width: 28, height: 28 },
  balance: {
    flexShrink: 1,
    fontFamily: FontNames.museo700,
    fontSize: 16,
    lineHeight: 21,
    color: NeutralColors.white,
  },
  plus: { width: 24, height: 24 },
});
