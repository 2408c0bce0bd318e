/*
 * Writes a short label over a row's word bonus picture and renders nothing where the row has no
 * bonus. A missing tile counts as None, so a caller can pass what it has before the board is
 * known. Position and letter size are worked out from the picture's width, and the colour is
 * looked up by the tile.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { bonusTileLabel } from '@/features/board/later';
import { StyleCache } from '@/ui/theme/StyleCache';
import { FontNames } from '@/ui/theme/tokens';
import { PuzzleSurfaceColors } from '../featureColours';
import { GuildsDailyPuzzleBonusWordTile } from '../models/puzzleNames';

interface LabelProps {
  readonly tile: GuildsDailyPuzzleBonusWordTile | undefined;
  /** That of the picture below it. */
  readonly width: number;
}

/** What a word counts in its row, written on the bonus's picture. */
export const RowBonusLabel = observer(function RowBonusLabel({ tile = 'None', width }: LabelProps) {
  if (tile === GuildsDailyPuzzleBonusWordTile.None) return null;
  const styles = styleCache.getOrCreateStyle(width);
  return (
    <View style={styles.place}>
      <Text allowFontScaling={false} style={[styles.label, { color: PuzzleSurfaceColors.rowBonusText[tile] }]}>
        {bonusTileLabel(tile)}
      </Text>
    </View>
  );
});

/** The tip takes it at the end. */
const kTipShare = 0.22;

/**
 * At a width of 100 the padding is 22, so the text is centred in the left 78 and its middle lies
 * at 39, not 50. The font size is then 31.
 */
const styleCache = new StyleCache((width: number) =>
  StyleSheet.create({
    place: {
      ...StyleSheet.absoluteFill,
      alignItems: 'center',
      justifyContent: 'center',
      paddingRight: width * kTipShare,
    },
    label: { fontFamily: FontNames.tile, fontSize: width * 0.31 },
  }),
);
