/*
 * Lists the four kinds of bonus square with a sample tile, a name and an explanation, in a drawer
 * at the bottom of the board. The rows come from one table, and the highlight around the drawer is
 * told that the board is covered.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { BottomGameboardDrawer } from '@/ui/dialog/gameboard/BottomGameboardDrawer';
import { FontNames, Fonts, NeutralColors } from '@/ui/theme/tokens';
import { BonusTile } from './BonusTile';
import { BonusTileType } from './bonusTileLabels';
import { GameboardHighlightBonusTiles } from './GameboardHighlightBonusTiles';
import './texts/tourTexts';

/**
 * The order here is the order on the screen. The type also serves as the React key, so it may
 * occur only once. The const assertion keeps the text keys literal, so the compiler can check them
 * where loc is called.
 */
const rows = [
  [BonusTileType.DoubleLetter, 'bonus_tiles_double_letter', 'bonus_tiles_double_letter_description'],
  [BonusTileType.TripleLetter, 'bonus_tiles_triple_letter', 'bonus_tiles_triple_letter_description'],
  [BonusTileType.DoubleWord, 'bonus_tiles_double_word', 'bonus_tiles_double_word_description'],
  [BonusTileType.TripleWord, 'bonus_tiles_triple_word', 'bonus_tiles_triple_word_description'],
] as const;

/** What each bonus square does, in a drawer under the lit squares. */
export const BonusTilesLearnMoreDialog = observer(() => (
  <GameboardHighlightBonusTiles isBoardCovered>
    <BottomGameboardDrawer>
      <View style={styles.list}>
        {rows.map(([type, title, description]) => (
          <View key={type} style={styles.row}>
            <BonusTile tileType={type} fontSize={20} style={styles.tile} />
            <View style={styles.texts}>
              <Text style={styles.title}>{loc(title)}</Text>
              <Text style={styles.description}>{loc(description)}</Text>
            </View>
          </View>
        ))}
      </View>
    </BottomGameboardDrawer>
  </GameboardHighlightBonusTiles>
));

/**
 * The tile's 40 points and the font size of 20 given above belong together: change both or the
 * label no longer fits its square. The texts take the remaining width and wrap there.
 */
const styles = StyleSheet.create({
  list: { gap: 18, paddingTop: 50, paddingBottom: 24, paddingHorizontal: 24, backgroundColor: NeutralColors.white },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  tile: { width: 40, height: 40 },
  texts: { flex: 1 },
  title: { ...Fonts.body, fontFamily: FontNames.museo500, color: NeutralColors.quillInk },
  description: { ...Fonts.label2, color: NeutralColors.slate },
});
