/*
 * Draws one row for a set in progress, with its picture, progress, favourite switch and, where
 * allowed, a button to buy the rest. The row takes the player's record as a prop and looks up the
 * set's static data by its id. The smaller parts read the stores themselves and are observers in
 * their own right, so a change to what one of them reads can redraw that part alone. Presses are
 * tracked first and then passed on to a store or to showTileset.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { FeatureSource, spokenPrice } from '@/features/economy';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { FittingText } from '@/ui/platform/FittingText';
import { CountdownClock } from '@/ui/progress/CountdownClock';
import { ProgressBar } from '@/ui/progress/ProgressBar';
import { AccentColors, FontNames, semantic } from '@/ui/theme/tokens';
import { TileLetter } from '../controls/TileLetter';
import type { CustomTileUserDataModel } from '../models/CustomTileUserDataModel';
import { TilesTaxonomy } from '../TilesTaxonomy';
import { showTileset } from './showTileset';

/** A set that the player has begun: how much paint there is, whether it is a favourite, and the rest for coins. */
export const InProgressTilesetCell = observer(function InProgressTilesetCell({
  userData,
}: {
  userData: CustomTileUserDataModel;
}) {
  const { collection_progress: progress, collection_target: target, tileset_id: id } = userData;
  const customTilesStore = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  // This can be undefined, hence the optional chaining below; the row is then drawn without the
  // clock.
  const tileset = customTilesStore.getStaticDataForTileset(id);
  const name = customTilesStore.getNameForTileset(tileset);
  const show = () => {
    // Tracking needs some source even when the static data is absent, so None stands in for it.
    TilesTaxonomy.trackTilesetClicked(id, tileset?.featureSource ?? FeatureSource.None);
    void showTileset(userData);
  };
  // The bar is capped at the target but the text is not: with 120 collected of 100, the bar is
  // full at 100 while 120 is still passed to the text. The cell's tile shows the first character
  // of the set's name, and the top-off button appears only if the store permits it for this
  // record.
  return (
    <View style={styles.cell}>
      <BetterTouchableOpacity accessibilityLabel={name} onPress={show}>
        <TileLetter customTilesetId={id} letter={name.charAt(0)} value={1} tileSize={54} />
      </BetterTouchableOpacity>
      <View style={styles.progress}>
        <View style={styles.line}>
          <FittingText numberOfLines={1} style={styles.name}>
            {name}
          </FittingText>
          <FavoriteButton tilesetId={id} name={name} />
          {tileset?.isFeatureEarnedTile && <LastHours timeRemaining={tileset.timeRemaining} />}
        </View>
        <ProgressBar
          progress={Math.min(progress, target)}
          goal={target}
          renderBar={() => <View style={[styles.fill, { backgroundColor: tileset?.theme_color || undefined }]} />}
          style={styles.bar}
        />
        <FittingText numberOfLines={1} style={styles.count}>
          {sprintf(loc('inventory_tileset_progress'), progress, target)}
        </FittingText>
      </View>
      {customTilesStore.canTopOffTileset(userData) && <TopOffButton tilesetId={id} name={name} />}
    </View>
  );
});

/** The set can only be earned for a while. */
const LastHours = observer(({ timeRemaining }: { timeRemaining: number }) => {
  // The threshold is in milliseconds, so the remaining time must be as well.
  const { tileExpiryHighlightThresholdMillis } = DependencyContainer.get(ScreenStoreTypes.FeatureEarnedTiles);
  // The clock is kept for the final stretch. With a threshold of 24 hours, or 86,400,000, a set
  // with 25 hours left shows nothing and one with 23 hours shows the clock. Exactly 24 hours still
  // shows nothing, whereas zero passes on to the clock.
  if (timeRemaining >= tileExpiryHighlightThresholdMillis) return null;
  return (
    <CountdownClock
      timeRemaining={timeRemaining}
      imageStyle={styles.clock}
      textStyle={styles.time}
      style={styles.end}
    />
  );
});

/**
 * To a screen reader this is a switch with a checked state; the set's name is in the label because
 * each row has such a heart.
 */
const FavoriteButton = observer(({ tilesetId, name }: { tilesetId: string; name: string }) => {
  const customTilesStore = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  const isFavorite = customTilesStore.isFavoriteTileset(tilesetId);
  const change = () => {
    // Turning a favourite on is tracked, turning it off is not.
    if (!isFavorite) TilesTaxonomy.trackFavorite(tilesetId);
    // The new value is the opposite of what was last drawn, so a press changes what the player
    // sees.
    void customTilesStore.setFavoriteTileset(tilesetId, !isFavorite);
  };
  return (
    <BetterTouchableOpacity
      accessibilityLabel={`${loc('inventory_favorite')}: ${name}`}
      accessibilityRole="switch"
      accessibilityState={{ checked: isFavorite }}
      hitSlop={10}
      onPress={change}
    >
      <Image source={isFavorite ? Images.icon_favorite_on : Images.icon_favorite_off} style={styles.heart} />
    </BetterTouchableOpacity>
  );
});

/** Buys what is missing; a question with the price comes first. */
const TopOffButton = observer(({ tilesetId, name }: { tilesetId: string; name: string }) => {
  // Read during the render, so the label, the spoken text and the store's price agree.
  const price = DependencyContainer.get(DomainStoreTypes.CustomTiles).getTopOffPriceForTileset(tilesetId);
  const inventory = DependencyContainer.get(ScreenStoreTypes.CustomTilesInventory);
  // The press does not buy anything yet. The inventory store puts the question to the player and
  // takes it from there, so this button needs no state of its own.
  const buy = () => {
    TilesTaxonomy.trackTopOffButtonClicked(tilesetId);
    void inventory.promptDesperateBuyForTileset(tilesetId);
  };
  // The visible label is just a price, so the spoken one also names the action and the set.
  return (
    <StandardSecondaryButton
      accessibilityLabel={spokenPrice(`${loc('inventory_top_off')}: ${name}`, price)}
      buttonSize="small"
      onPress={buy}
    >
      <PriceLabel isSmall price={price} />
    </StandardSecondaryButton>
  );
});

/**
 * The name may shrink and the progress column takes the width left over, so a long name gives way
 * to the heart and the clock. The clock's automatic left margin pushes it to the end of the line.
 */
const styles = StyleSheet.create({
  cell: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 8, paddingVertical: 8 },
  progress: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 19, color: semantic.text },
  heart: { width: 20, height: 20 },
  bar: { height: 12 },
  fill: { flex: 1, backgroundColor: semantic.act },
  count: { fontFamily: FontNames.museo300, fontSize: 14, lineHeight: 18, color: semantic.quietText },
  end: { marginLeft: 'auto' },
  clock: { tintColor: AccentColors.scarlet },
  time: { fontFamily: FontNames.museo700, fontSize: 14, lineHeight: 18, color: AccentColors.scarlet },
});
