/*
 * Draws a thing of a collection for the dialogs: large over the card's edge, and below it a line
 * on what it is good for. Tile sets are the special case, spelled out as a word in their own tiles
 * and shown again on a strip of board, while other things use the store's preview. The words and
 * their letter values come from the translations. Dialogs need ItemStage and stageHeightOf
 * together, since the height must fit what is drawn.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { BonusTileType, bonusTileLabel } from '@/features/board/later';
import { CoinProductType } from '@/features/economy';
import { TileLetter } from '@/features/tile-sets';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, FontNames, semantic } from '@/ui/theme/tokens';
import { CollectionColors } from '../featureColours';
import type { CollectionItemModel } from '../models/CollectionItemModel';
import '../texts/collectionTexts';

/** The height of a thing over the card's upper edge, in points. */
export const stageHeightOf = ({ product_type }: CollectionItemModel): number =>
  product_type === CoinProductType.Tileset ? 64 : 124;

/**
 * Has to fit the 64 points that stageHeightOf reserves for tile sets.
 */
const kTile = 58;
/**
 * As wide as a square of the board strip below, so change both together.
 */
const kSmallTile = 37;

/** "GLOW/2114": letters and their points. */
const tilesOf = (text: string) => {
  // The letter at an index takes the digit at the same index: "GLOW/2114" gives G 2, L 1, O 1, W
  // 4. A value is therefore a single digit, and a translation needs as many digits as letters; a
  // missing one turns into NaN.
  const [letters = '', points = ''] = text.split('/');
  return Array.from(letters, (letter, index) => ({ letter, value: Number(points[index]) }));
};

/** A thing as large as it gets: of tiles a word. */
export const ItemStage = observer(function ItemStage({ item }: { item: CollectionItemModel }) {
  // Used without the store in front, so it must be a bound function there.
  const { collectionItemPreview } = DependencyContainer.get(ScreenStoreTypes.Collections);
  // 120 is the size asked of the preview, which leaves 4 of the 124 points that stageHeightOf
  // gives these kinds.
  if (item.product_type !== CoinProductType.Tileset) return collectionItemPreview(item, 120);
  // The product id of a tile set is also the id by which the tiles find their look. The index
  // serves as key because letters can repeat within a word.
  return (
    <View style={styles.word}>
      {tilesOf(loc('collection_tiles_word')).map(({ letter, value }, index) => (
        <TileLetter
          key={index}
          tileSize={kTile}
          customTilesetId={item.product_identifier}
          letter={letter}
          value={value}
        />
      ))}
    </View>
  );
});

/**
 * Only kinds listed here get a sentence; a new kind needs an entry to have one.
 */
const useTexts = {
  [CoinProductType.ProfileFrame]: 'collection_dialog_frame_use',
  [CoinProductType.Sticker]: 'collection_dialog_sticker_use',
  [CoinProductType.Tileset]: 'collection_dialog_tileset_use',
} as const;

/** What a thing is good for: tiles lie on a board. */
export const ItemPurpose = observer(function ItemPurpose({ item }: { item: CollectionItemModel }) {
  const { product_identifier: id, product_type } = item;
  // The cast only satisfies the compiler. The product type can be one that is not in the table,
  // and text is then undefined, which is why it is checked before rendering.
  const text = useTexts[product_type as keyof typeof useTexts];
  // The strip starts with a double letter square and an empty one, followed by one square per
  // letter of the word. It is left out for things that are not tiles.
  return (
    <View style={styles.purpose}>
      {product_type === CoinProductType.Tileset && (
        <Gradient colors={CollectionColors.board} style={styles.board}>
          <View style={[styles.square, styles.doubleLetter]}>
            <FittingText allowFontScaling={false} style={styles.bonus}>
              {bonusTileLabel(BonusTileType.DoubleLetter)}
            </FittingText>
          </View>
          <View style={styles.square} />
          {tilesOf(loc('collection_tiles_word_on_board')).map(({ letter, value }, index) => (
            <View key={index} style={styles.square}>
              <TileLetter tileSize={kSmallTile} customTilesetId={id} letter={letter} value={value} />
            </View>
          ))}
        </Gradient>
      )}
      {text && <FittingText style={styles.text}>{loc(text)}</FittingText>}
    </View>
  );
});

/**
 * The order in the style array matters for the bonus square: doubleLetter comes after square and
 * so replaces its colour.
 */
const styles = StyleSheet.create({
  word: { flexDirection: 'row', gap: 3 },
  purpose: { alignItems: 'center', gap: 9 },
  board: {
    flexDirection: 'row',
    gap: 3,
    padding: 6,
    borderRadius: 14,
    boxShadow: `0 3px 0 ${CollectionColors.boardBack}`,
  },
  square: {
    width: 37,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: CollectionColors.square,
  },
  doubleLetter: { backgroundColor: CollectionColors.doubleLetter },
  bonus: { fontFamily: FontNames.museo700, fontSize: 13, color: CollectionColors.doubleLetterText },
  text: { ...Fonts.label2, color: semantic.quietText, textAlign: 'center' },
});
