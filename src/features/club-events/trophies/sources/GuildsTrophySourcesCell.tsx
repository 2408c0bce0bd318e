/*
 * Draws a single step as a tile: a picture or words for what it takes, above or beside the
 * trophies it brings. Tiles grow with their index, so a row of them rises like stairs.
 */
import { Image, StyleSheet, View } from 'react-native';
import { FittingText } from '@/ui/platform/FittingText';
import { ClubNeutralColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { TrophyRow } from './cardData';
import { TrophyGain } from './TrophyGain';

/**
 * The index sets the height alone; the content comes from the row.
 */
interface SourcesCellProps extends TrophyRow {
  /** Its place in the row. */
  readonly index: number;
}

/**
 * Height of the first tile, in points. It is a minimum, so larger content can still stretch a
 * tile.
 */
const kLowest = 46;
/**
 * Added for each place: indexes 0, 1 and 2 give 46, 51 and 56.
 */
const kRise = 5;

/** One step of a source: what it takes, in words or as the face of a bot, and what it brings. */
export const GuildsTrophySourcesCell = ({ index, criteria, picture, trophies }: SourcesCellProps) => {
  // Read out as one element. The label names the criteria even where a picture replaces the words,
  // so the step stays understandable without seeing it.
  return (
    <View
      accessible
      role="img"
      accessibilityLabel={`${criteria}: ${trophies}`}
      style={[
        styles.step,
        picture !== undefined && picture !== null && styles.inLine,
        { minHeight: kLowest + kRise * index },
      ]}
    >
      {picture ? (
        <Image source={picture} style={styles.face} />
      ) : (
        <FittingText numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.criteria}>
          {criteria}
        </FittingText>
      )}
      <TrophyGain trophies={trophies} />
    </View>
  );
};

/**
 * Tiles share the row's width equally, and minWidth 0 lets them shrink below their content.
 * Children stack in a column unless inLine puts the picture beside the gain.
 */
const styles = StyleSheet.create({
  step: {
    flex: 1,
    minWidth: 0,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    paddingVertical: 3,
    borderRadius: 10,
    backgroundColor: ClubNeutralColors.bg,
  },
  inLine: { flexDirection: 'row', gap: 5 },
  face: { width: 30, height: 30, borderRadius: 15 },
  criteria: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 18, color: NeutralColors.darkerGray },
});
