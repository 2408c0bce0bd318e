/*
 * Draws one empty square of the board at the size it is given. The kind of bonus picks the
 * colours, and a square with a bonus also gets its label; guessed letters are laid over it
 * elsewhere.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { bonusTileLabel } from '@/features/board/later';
import { StyleCache } from '@/ui/theme/StyleCache';
import { FontNames, tileProportions } from '@/ui/theme/tokens';
import { PuzzleSurfaceColors as colours } from '../featureColours';
import { GuildsDailyPuzzleBonusTile } from '../models/puzzleNames';

const { DL, TL } = GuildsDailyPuzzleBonusTile;
/**
 * Each kind that can be passed needs an entry, since the colours are read from it without a
 * fallback. None has a text colour too, although no label is drawn for it.
 */
const looks = {
  [DL]: { backgroundColor: colours.doubleLetter, color: colours.doubleLetterText },
  [TL]: { backgroundColor: colours.tripleLetter, color: colours.tripleLetterText },
  None: { backgroundColor: colours.hole, color: colours.frameText },
};

interface BonusSpaceProps {
  readonly bonusTile: GuildsDailyPuzzleBonusTile;
  readonly size: number;
}

/** A place for a letter, and what it multiplies. */
export const GuildsDailyPuzzleBonusSpace = observer(function GuildsDailyPuzzleBonusSpace({
  bonusTile,
  size,
}: BonusSpaceProps) {
  const { backgroundColor, color } = looks[bonusTile];
  const styles = styleCache.getOrCreateStyle(size);
  return (
    <View style={[styles.space, { backgroundColor }]}>
      {bonusTile !== GuildsDailyPuzzleBonusTile.None && (
        <Text allowFontScaling={false} style={[styles.label, { color }]}>
          {bonusTileLabel(bonusTile)}
        </Text>
      )}
    </View>
  );
});

/**
 * Corners and label grow with the square: a size of 40 gives a font size of 14. Font scaling is
 * off, so the label keeps that proportion.
 */
const styleCache = new StyleCache((size: number) =>
  StyleSheet.create({
    space: {
      width: size,
      height: size,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: size * tileProportions.radius,
      boxShadow: `inset 0 2px 0 ${colours.holeShade}`,
    },
    label: { fontFamily: FontNames.tile, fontSize: size * 0.35 },
  }),
);
