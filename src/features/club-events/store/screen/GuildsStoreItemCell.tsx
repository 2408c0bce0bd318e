import { observer } from 'mobx-react-lite';
import { countedText } from '@/core/text/countedText';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { kGuildsCoin, kStoreCoinProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { loadedWithTexts } from '@/core/text/translations';
import { standardButtonColours } from '@/ui/buttons/StandardGradientButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Piece } from '@/ui/controls/Piece';
import { useComputed } from '@/ui/hooks/useComputed';
import { FittingText } from '@/ui/platform/FittingText';
import { backs, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { GuildsLeaderboardFeatureTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardFeatureTaxonomy';
import { GuildsLeaderboardTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardTaxonomy';
import { GuildsStoreItemThumbnail } from '../controls/GuildsStoreItemThumbnail';
import { isForClubCoins, isItemOwned } from '../models/itemKinds';
import { titleOfItem } from '../models/itemTexts';
import type { StoreItem, StoreItemRecord } from '../models/storeItems';
import { StoreColors } from '../storeColours';
import { kRowHeight } from './storeLayout';

interface ItemCellProps {
  item: StoreItem;
  isUnlocked: boolean;
  /** The colour of what lies on the league's own ground. */
  ink: string;
  /** The first visit offers it alone: the price buys it. */
  buysAtOnce: boolean;
}

/** "120 club coins" */
const spokenCost = (item: StoreItemRecord): string => {
  const currency = isForClubCoins(item) ? kGuildsCoin : kStoreCoinProductId;
  return countedText(currency, item.cost);
};

async function showItem(item: StoreItem): Promise<void> {
  const { showStoreItem } = await loadedWithTexts(import('../dialogs/GuildsStoreItemDialog'));
  void showStoreItem(item, 'guilds_store');
}

/** One thing with its price. */
export const GuildsStoreItemCell = observer(function GuildsStoreItemCell({
  buysAtOnce,
  ink,
  isUnlocked,
  item,
}: ItemCellProps) {
  const store = DependencyContainer.get(ScreenStoreTypes.GuildsStoreScreen);
  const { itemData } = item;
  const isOwned = useComputed(itemData, isItemOwned);
  const press = () => {
    GuildsLeaderboardTaxonomy.trackStoreCellCTAClick(itemData.product_identifier);
    if (!buysAtOnce) return void showItem(item);
    GuildsLeaderboardTaxonomy.trackStoreFreePowerUpFTUEClicked();
    return store.onGuildsItemPurchasePress(item, GuildsLeaderboardFeatureTaxonomy.freePowerUp);
  };
  const price = isOwned ? loc('guilds_store_cell_purchased') : spokenCost(itemData);
  return (
    <BetterTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`${titleOfItem(itemData)}, ${price}`}
      activeOpacity={1}
      onPress={press}
      style={styles.cell}
    >
      <View style={styles.place}>
        <View style={!isUnlocked && !isOwned && styles.locked}>
          <GuildsStoreItemThumbnail
            item={itemData}
            unlocked={isUnlocked}
            purchased={isOwned}
            avatarSize={46}
            tileSize={48}
            style={styles.picture}
            showQuantity
          />
        </View>
        {!isUnlocked && !isOwned && (
          <Image source={Images.icon_store_locked} resizeMode="contain" style={styles.padlock} />
        )}
      </View>
      {isOwned ? (
        <Yours />
      ) : isUnlocked ? (
        <Piece face={[face.gradientTopColor, face.gradientBottomColor]} back={face.shadowColor} {...pill}>
          <Price item={itemData} color={NeutralColors.white} />
        </Piece>
      ) : (
        <View style={styles.price}>
          <Price item={itemData} color={ink} />
        </View>
      )}
    </BetterTouchableOpacity>
  );
});

const Yours = () => (
  <View style={styles.price}>
    <Image source={Images.icon_checkmark_without_container} resizeMode="contain" style={styles.check} />
    <FittingText numberOfLines={1} maxFontSizeMultiplier={1.1} style={[styles.amount, { color: StoreColors.yours }]}>
      {loc('guilds_store_cell_purchased')}
    </FittingText>
  </View>
);

const Price = ({ color, item }: { color: string; item: StoreItemRecord }) => (
  <>
    <Image
      source={isForClubCoins(item) ? Images.icon_clubcoin_large : Images.icon_coin_small}
      resizeMode="contain"
      style={styles.coin}
    />
    <FittingText numberOfLines={1} maxFontSizeMultiplier={1.1} style={[styles.amount, { color }]}>
      {numberText(item.cost)}
    </FittingText>
  </>
);

const face = standardButtonColours({});
const kPriceHeight = 30;

const styles = StyleSheet.create({
  cell: { width: 78, maxWidth: '100%', height: kRowHeight, gap: 7 },
  place: {
    width: '100%',
    height: 67,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: StoreColors.place,
  },
  locked: { opacity: 0.7 },
  picture: { width: 54, height: 50 },
  padlock: { position: 'absolute', top: 3, right: 3, width: 22, height: 25 },
  price: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    height: kPriceHeight,
    paddingHorizontal: 4,
  },
  coin: { width: 20, height: 20 },
  amount: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 20 },
  check: { width: 15, height: 15, tintColor: StoreColors.yours },
});

const pill = {
  depth: backs.small,
  radius: kPriceHeight / 2,
  style: { height: kPriceHeight },
  faceStyle: styles.price,
};
