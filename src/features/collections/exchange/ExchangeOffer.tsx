/*
 * Draws a reward as a tile with picture, quantity and name, and sets such tiles in a row. Whether
 * onPress is given decides what a tile is: a radio button that can be pressed, or a disabled
 * picture. Tiles keep no state, so the parent has to say which one is chosen. The name comes from
 * nameOfOffer, which the dialog's message uses too, so both call a reward the same.
 */
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { FittingText } from '@/ui/platform/FittingText';
import { DynamicThumbnail } from '@/ui/tooltip/anchors/DynamicWrappedThumbnail';
import { FontNames, PrimaryColors, semantic } from '@/ui/theme/tokens';
import { type CollectionExcessTokensRewardModel, productIdOf } from '../models/excessTokens';

/** "Word finder", whatever its number. */
export const nameOfOffer = ({ rewardType }: CollectionExcessTokensRewardModel): string =>
  loc(`collection_excess_tokens_dialog_reward_${rewardType}`);

interface ExchangeOfferProps {
  offer: CollectionExcessTokensRewardModel;
  isChosen: boolean;
  /** Nothing while it is only to look at. */
  onPress: (() => void) | undefined;
}

/** One of the things that coins left over can become. */
export function ExchangeOffer({ isChosen, offer, onPress }: ExchangeOfferProps) {
  // Used for the visible text and for the spoken label, which joins it with the quantity, as in
  // "Word finder: 3". A missing quantity reads as 0 in both places.
  const name = nameOfOffer(offer);
  return (
    <BetterTouchableOpacity
      accessibilityRole={onPress ? 'radio' : 'image'}
      accessibilityState={{ checked: isChosen }}
      accessibilityLabel={`${name}: ${offer.quantity ?? 0}`}
      activeOpacity={0.8}
      disabled={!onPress}
      onPress={onPress}
      style={[styles.offer, isChosen && styles.chosen]}
    >
      <DynamicThumbnail assetUrl={productIdOf(offer.rewardType)} style={styles.picture} />
      <FittingText numberOfLines={1} style={styles.count}>
        {offer.quantity ?? 0}
      </FittingText>
      <FittingText numberOfLines={1} style={styles.name}>
        {name}
      </FittingText>
    </BetterTouchableOpacity>
  );
}

/** Side by side. */
export const OfferRow = ({ children }: { children: React.ReactNode }) => <View style={styles.row}>{children}</View>;

/**
 * The border is there in either state, in the colour of the tile itself until it is chosen.
 * Choosing changes only the colour; a border that came and went would alter the layout by 5 points
 * in each direction.
 */
const kLine = 2.5;

/**
 * Two tiles share the width equally through flex, and maxWidth keeps a single one from filling the
 * row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 12, width: '100%', paddingHorizontal: 20 },
  offer: {
    flex: 1,
    maxWidth: 150,
    alignItems: 'center',
    paddingVertical: 12,
    paddingHorizontal: 6,
    borderWidth: kLine,
    borderColor: semantic.tray,
    borderRadius: 16,
    backgroundColor: semantic.tray,
  },
  chosen: { borderColor: PrimaryColors.denim },
  picture: { width: 58, height: 58 },
  count: { marginTop: 4, fontFamily: FontNames.museo700, fontSize: 20, lineHeight: 24, color: semantic.text },
  name: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 20, color: semantic.quietText },
});
