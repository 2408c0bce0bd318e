/*
 * Draws a card that says what the leftover coins of a collection are worth: the wallet, a line
 * about the time, and up to two offers with their quantities. A press on the card opens the
 * exchange dialog through the screen store. The wallet has a press of its own, which leads to ways
 * of getting coins, but only while the collection is active. Without offers the card is disabled
 * and loses its chevron; the wallet and the text stay.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { durationText } from '@/core/text/durationText';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { loadedWithTexts } from '@/core/text/translations';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { FittingText } from '@/ui/platform/FittingText';
import { DynamicThumbnail } from '@/ui/tooltip/anchors/DynamicWrappedThumbnail';
import { FontNames } from '@/ui/theme/tokens';
import { CollectionCoinWallet } from '../cards/CollectionCoinWallet';
import { inkOn } from '../featureColours';
import type { CollectionModel } from '../models/CollectionModel';
import { productIdOf } from '../models/excessTokens';
import { CollectionExcessTokensDialogTrigger } from '../taxonomy/words';

/**
 * Loads the dialog only when it is asked for, together with its texts, and shows it once both are
 * there.
 */
async function showSources(collection: CollectionModel): Promise<void> {
  const { showNeedMoreCoins } = await loadedWithTexts(import('../dialogs/CollectionsNeedMoreCoinsDialog'));
  showNeedMoreCoins({ collection, generic: true });
}

/**
 * An inactive collection gets the text for its end, whatever time it reports. For an active one
 * the time is held at 0 or above, because it may run out while isActive is still true: -300 ms
 * counts as 0.
 */
function whenText({ isActive, timeRemainingInMillis }: CollectionModel): string {
  if (!isActive) return loc('collection_excess_ended');
  const time = durationText(Math.max(timeRemainingInMillis, 0), { units: 1, long: true });
  return sprintf(loc('collection_excess_running'), time);
}

/** What the coins of a complete collection will be worth, and when. A press leads to the exchange. */
export const ExcessTokensSection = observer(function ExcessTokensSection({
  collection,
}: {
  collection: CollectionModel;
}) {
  const { getExcessTokenRewards } = DependencyContainer.get(DomainStoreTypes.Collections);
  const {
    coinWalletBackground,
    itemCardBorder,
    itemCardLockedBackground: ground,
    theme,
  } = collection.collectionThemeConfig;
  // Kept as a style for the texts; the chevron takes just its colour, as a tint.
  const ink = { color: inkOn(theme) };
  // The same limit as kMostOffers in the dialog, but written separately. If only one of them
  // changes, card and dialog show different numbers of offers.
  const offers = getExcessTokenRewards(collection).slice(0, 2);
  // The trigger travels with the dialog, whose tracking uses it to tell from where it was opened.
  const open = () =>
    DependencyContainer.get(ScreenStoreTypes.Collections).showCollectionExchangeTokensDialog(
      collection,
      CollectionExcessTokensDialogTrigger.collectionPage,
    );
  // The word between offers stands before each one but the first: with two offers, index 0 has
  // none and index 1 has it. A missing quantity is shown as 0. The reward type serves as key, so
  // it may occur only once among a collection's offers.
  return (
    <BetterTouchableOpacity
      accessibilityRole="button"
      disabled={offers.length === 0}
      onPress={open}
      style={[styles.card, { backgroundColor: ground.start, borderColor: itemCardBorder.start }]}
    >
      <CollectionCoinWallet
        collectionCoin={collection.collection_coins[0]}
        backgroundColor={coinWalletBackground}
        onPress={collection.isActive ? () => showSources(collection) : undefined}
        showPlusButton={collection.isActive}
        textStyle={ink}
      />
      <View style={styles.worth}>
        <FittingText numberOfLines={3} style={[styles.text, ink]}>
          {whenText(collection)}
        </FittingText>
        <View style={styles.offers}>
          {offers.map(({ quantity = 0, rewardType }, index) => (
            <View key={rewardType} style={styles.offer}>
              {index > 0 && <FittingText style={[styles.or, ink]}>{loc('collection_excess_or')}</FittingText>}
              <DynamicThumbnail assetUrl={productIdOf(rewardType)} style={styles.picture} />
              <FittingText numberOfLines={1} style={[styles.count, ink]}>
                {quantity}
              </FittingText>
            </View>
          ))}
        </View>
      </View>
      {offers.length > 0 && (
        <Image source={Images.icon_chevron_right} style={[styles.chevron, { tintColor: ink.color }]} />
      )}
    </BetterTouchableOpacity>
  );
});

/**
 * `worth` takes the width that the wallet and the chevron leave, which is where its text wraps, up
 * to three lines.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 84,
    marginHorizontal: 12,
    paddingVertical: 10,
    paddingHorizontal: 14,
    borderWidth: 1.5,
    borderRadius: 16,
  },
  worth: { flex: 1, gap: 4 },
  text: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 19 },
  offers: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  offer: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  picture: { width: 30, height: 30 },
  count: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 22 },
  or: { marginRight: 5, fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 19 },
  chevron: { width: 10, height: 15 },
});
