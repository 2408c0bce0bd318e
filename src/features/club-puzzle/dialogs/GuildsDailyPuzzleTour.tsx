/*
 * Draws a dialog that explains the puzzle with one row for each letter state and a last row about
 * stars. The state rows come from the legend table, which pairs a sample tile with its text. Tiles
 * are hidden from screen readers, so the text beside each one carries a label that also speaks the
 * state its colour stands for.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { spokenLabel } from '@/core/text/spokenLabel';
import { StandardDialogWithBackgroundImage } from '@/ui/dialog/standard/StandardDialogWithBackgroundImage';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { GuildsDailyPuzzleColors, PuzzleSurfaceColors } from '../featureColours';
import { GuildsDailyPuzzleMoveLetterState } from '../models/puzzleNames';
import { GuildsDailyPuzzleTile } from '../tile/GuildsDailyPuzzleTile';
import { spokenState } from '../tile/spokenGuess';

const { Correct, IncorrectPosition, NotFound } = GuildsDailyPuzzleMoveLetterState;
/**
 * Built once outside the component, so every render passes the same object. Only the gradient's
 * colours are taken over.
 */
const background = { colors: GuildsDailyPuzzleColors.backgroundGradient.colors };

/**
 * The rows appear in this order, and the state serves as the React key, so a state may be listed
 * only once. The texts are keys that loc resolves at render, not when the module loads. Each
 * sample shows the same letter, which leaves the state as the only difference between the tiles.
 */
const legend = [
  { state: Correct, text: 'guilds_daily_puzzle_tour_right' },
  { state: IncorrectPosition, text: 'guilds_daily_puzzle_tour_elsewhere' },
  { state: NotFound, text: 'guilds_daily_puzzle_tour_missing' },
];

/** How the puzzle goes: what its colours say, and what brings stars. */
export const GuildsDailyPuzzleTour = () => (
  <StandardDialogWithBackgroundImage
    debugBreadcrumbName="GuildsDailyPuzzleTour"
    backgroundImage={Images.bg_tiles}
    backgroundGradientProps={background}
    topOverflowContent={<Image source={Images.logo_clubsdailypuzzle_horizontal_large} style={styles.logo} />}
    topOverflowContentHeight={kLogoHeight}
    title={loc('guilds_daily_puzzle_tour_title')}
    message={loc('guilds_daily_puzzle_tour_message')}
    middleContent={
      <View style={styles.legend}>
        {legend.map(({ state, text }) => (
          <View key={state} style={styles.line}>
            <View aria-hidden>
              <GuildsDailyPuzzleTile letter="A" letterState={state} size={42} />
            </View>
            <FittingText aria-label={spokenLabel(spokenState(state), loc(text))} numberOfLines={2} style={styles.text}>
              {loc(text)}
            </FittingText>
          </View>
        ))}
        <View style={styles.line}>
          <Image source={Images.icon_star_clubsdailypuzzle_large} style={styles.star} />
          <FittingText numberOfLines={3} style={styles.text}>
            {loc('guilds_daily_puzzle_tour_stars')}
          </FittingText>
        </View>
      </View>
    }
    buttonText={loc('guilds_daily_puzzle_tour_button')}
  />
);

/**
 * It is both the logo's height and the overflow height given to the dialog, so change it here to
 * keep the two equal. The component above may use it, since its body runs only after the module
 * has loaded.
 */
const kLogoHeight = 98;

/**
 * The star is 42 wide like the tile size in the other rows, so with the shared gap of 12 all texts
 * start at the same edge. flex: 1 gives the text the rest of the row to wrap in.
 */
const styles = StyleSheet.create({
  logo: { width: 160, height: kLogoHeight },
  legend: {
    gap: 14,
    marginHorizontal: 20,
    padding: 14,
    borderRadius: 16,
    backgroundColor: PuzzleSurfaceColors.frame,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  star: { width: 42, height: 43.5 },
  text: { flex: 1, fontFamily: FontNames.museo500, fontSize: 16, lineHeight: 20, color: NeutralColors.white },
});
