/*
 * Shows the season's name in a row and, unless the short form is asked for, the time left at the
 * other end. `SeasonHeading` works out from the window's width and `isShort` how far text may be
 * enlarged, and hands that on to `TimeLeft`. Both are observers of the same store, and only
 * `TimeLeft` reads the remaining time, so a tick redraws that text and leaves the name alone.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { durationText } from '@/core/text/durationText';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, semantic } from '@/ui/theme/tokens';
import '../texts/seasonTexts';

/** What the season is called and how long it still runs, above its bar. Where there is little room they have two lines. */
export const SeasonHeading = observer(function SeasonHeading({ isShort = false }: { isShort?: boolean }) {
  const { currentSeasonPassChallenge } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const isNarrow = useWindowDimensions().width < kNarrow;
  // With 1 the system's font setting cannot enlarge the text at all. Elsewhere the name may grow
  // from 15 to 18 points, which is 15 times 1.2.
  const largest = isShort || isNarrow ? 1 : kLargest;
  return (
    <View style={styles.row}>
      <FittingText
        role="heading"
        numberOfLines={isShort ? 2 : 1}
        maxFontSizeMultiplier={largest}
        style={[styles.name, isShort && styles.short]}
      >
        {currentSeasonPassChallenge?.localizedSeasonName}
      </FittingText>
      {!isShort && <TimeLeft isNarrow={isNarrow} largest={largest} />}
    </View>
  );
});

/** It counts by itself. */
const TimeLeft = observer(({ isNarrow, largest }: { isNarrow: boolean; largest: number }) => {
  const { timeLeftInCurrentSeason: timeLeft } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  // At 0 or below this gives `false`, which React draws as nothing, so a season that has run out
  // leaves the name alone in the row.
  return (
    timeLeft > 0 && (
      <FittingText numberOfLines={1} maxFontSizeMultiplier={largest} style={styles.time}>
        {sprintf(loc('season_pass_time_left'), durationText(timeLeft, { units: 1, long: !isNarrow }))}
      </FittingText>
    )
  );
});

/** Windows in which the season's name needs the room. */
const kNarrow = 350;
/** It must fit above the bar. */
const kLargest = 1.2;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: 8,
  },
  name: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 18, color: NeutralColors.white },
  short: { fontSize: 14, lineHeight: 16 },
  time: { fontFamily: FontNames.museo500, fontSize: 13, lineHeight: 16, color: semantic.quietTextOnVelvet },
});
