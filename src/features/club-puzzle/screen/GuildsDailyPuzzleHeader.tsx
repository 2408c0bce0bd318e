/*
 * Builds the top of the puzzle screen: a bar with the way back, the title and the info button,
 * then the countdown, then the star goal beside the foresight button. The parts take no props and
 * read the stores themselves, each as its own observer. A change of the remaining time can
 * therefore redraw the countdown without the rest.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { LocUtils } from '@/core/text/LocUtils';
import { sprintf } from '@/core/text/sprintf';
import { kHourInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { HeaderLeftButton } from '@/ui/controls/HeaderLeftButton';
import { HighlightText } from '@/ui/controls/HighlightText';
import { HeaderInfoButton } from '@/ui/headers/HeaderInfoButton';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { PuzzleSurfaceColors as colours } from '../featureColours';
import { GuildsDailyPuzzleTaxonomy as taxonomy } from '../taxonomy/GuildsDailyPuzzleTaxonomy';
import { ForesightButton } from './ForesightButton';

/** It ticks by itself. */
const Countdown = observer(function Countdown() {
  const { isEndingSoon, timeLeftSeconds } = DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle);
  // The store counts in seconds, while the formatting below takes milliseconds: 90 becomes 90000.
  const left = timeLeftSeconds * kSecondInMillis;
  // Zero and anything below it show the closing text, so a negative time is never formatted.
  if (left <= 0) {
    return <Text style={[styles.ends, styles.urgent]}>{loc('guilds_daily_puzzle_header_countdown_ended')}</Text>;
  }
  // The last argument drops from 2 to 1 at an hour or less; exactly 3600 seconds already count as
  // the shorter case.
  const time = LocUtils.getStringFromTimeInterval(left, undefined, left <= kHourInMillis ? 1 : 2);
  // Comes last in the style list, so its colour wins over the white of the time. When false it is
  // simply ignored.
  const urgent = isEndingSoon && styles.urgent;
  return (
    <View style={styles.countdown}>
      <Text style={styles.ends}>{loc('guilds_daily_puzzle_header_countdown_ends_in')}</Text>
      <Image source={Images.icon_clock_ss_normal} style={[styles.clock, isEndingSoon && styles.urgentClock]} />
      <Text style={[styles.ends, styles.time, urgent]}>{time}</Text>
    </View>
  );
});

/** What the word has to be worth for all stars. */
const StarGoal = observer(function StarGoal() {
  // The function is taken off the store and called by itself, so it must not rely on being called
  // as a method.
  const { board, getScoreForWordOnRow } = DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle);
  const isNarrow = useIsNarrow();
  // The first threshold is the row that is used for the full number of stars.
  const [threshold] = board?.star_guess_thresholds ?? [];
  // Compared with undefined because 0 is a valid row. The empty view still takes up the free
  // width, so the foresight button stays at the right.
  if (!board || threshold === undefined) return <View style={styles.goal} />;
  // There is one star more than there are thresholds: two thresholds make three stars.
  const count = board.star_guess_thresholds.length + 1;
  // The goal is what the winning word itself would score in that row.
  const score = getScoreForWordOnRow(board.winningWord, threshold);
  const label = sprintf(loc('guilds_daily_puzzle_win_moment_score_to_earn'), score);
  // Heard as one label, with the same score as the visible text. A narrow screen shows a single
  // star followed by the count, such as x3, in place of three stars.
  return (
    <View accessible role="img" aria-label={label} style={styles.goal}>
      <HighlightText adjustsFontSizeToFit numberOfLines={1} minimumFontScale={0.6} style={styles.goalText}>
        {sprintf(loc('guilds_daily_puzzle_mastery_score_description'), score)}
      </HighlightText>
      {Array.from({ length: isNarrow ? 1 : count }, (_, place) => (
        <Image key={place} source={Images.icon_star_clubsdailypuzzle_small} style={styles.star} />
      ))}
      {isNarrow && <Text style={[styles.goalText, styles.count]}>x{count}</Text>}
    </View>
  );
});

/**
 * Made once, outside the components, so that the button keeps its identity from one render to the
 * next.
 */
const HeaderInfoButtonWithTooltip = withTooltip(HeaderInfoButton);

/** How the puzzle goes. */
const InfoButton = observer(function InfoButton() {
  // Also called apart from its store, when the button is pressed; whatever it returns is not
  // awaited.
  const { showMainIntroFTUE } = DependencyContainer.get(ScreenStoreTypes.GuildsDailyPuzzle);
  return (
    <HeaderInfoButtonWithTooltip
      event={AppEvents.GuildsDailyPuzzleHeaderInfoButtonTooltip}
      useStandardTooltip
      tooltipPosition="below"
      arrowAlignment="right"
      verticalDistanceBetweenTooltipAndComponent={5}
      tooltipText={loc('guilds_daily_puzzle_header_tooltip')}
      onTooltipShown={taxonomy.trackTooltipFTUEView}
      onTooltipDismiss={taxonomy.trackTooltipFTUEClick}
      accessibilityLabel={loc('guilds_daily_puzzle_header_info')}
      onPress={() => void showMainIntroFTUE()}
    />
  );
});

/** The way back, how much time is left, and what brings stars. */
export const GuildsDailyPuzzleHeader = observer(function GuildsDailyPuzzleHeader() {
  // Debug mode adds a line above the bar and makes the header that much taller.
  const { isDebugMode } = DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle);
  return (
    <View>
      {isDebugMode && <Text style={styles.ends}>Debug</Text>}
      <View style={styles.bar}>
        <HeaderLeftButton color={NeutralColors.white} containerStyle={styles.back} />
        <View style={styles.name}>
          <Image source={Images.logo_clubsdailypuzzle_horizontal_small} resizeMode="contain" style={styles.logo} />
          <FittingText accessibilityRole="header" numberOfLines={1} maxFontSizeMultiplier={1.2} style={styles.title}>
            {loc('guilds_daily_puzzle_header_title')}
          </FittingText>
        </View>
        <InfoButton />
      </View>
      <Countdown />
      <View style={styles.bottom}>
        <StarGoal />
        <ForesightButton />
      </View>
    </View>
  );
});

const kSide = 44;

/**
 * The stars pull in their right neighbour by 3 points, which leaves 2 of the row's gap of 5
 * between them. The goal takes the free width of the bottom row, and its text shrinks before the
 * stars do.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', height: 44, paddingHorizontal: 4 },
  back: { width: kSide },
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 9 },
  logo: { width: 59, height: 36 },
  title: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 23, lineHeight: 29, color: NeutralColors.white },
  countdown: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  ends: {
    fontFamily: FontNames.museo300,
    fontSize: 15,
    lineHeight: 20,
    textAlign: 'center',
    color: colours.time,
  },
  time: { fontFamily: FontNames.museo700, color: NeutralColors.white },
  clock: { width: 14, height: 14, tintColor: NeutralColors.white },
  urgent: { fontFamily: FontNames.museo700, color: colours.urgent },
  urgentClock: { tintColor: colours.urgent },
  bottom: { flexDirection: 'row', alignItems: 'center', gap: 10, height: 50, paddingHorizontal: 16 },
  goal: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 5 },
  goalText: { flexShrink: 1, fontFamily: FontNames.museo300, fontSize: 16, lineHeight: 21, color: NeutralColors.white },
  count: { flexShrink: 0, fontFamily: FontNames.museo700 },
  star: { width: 23, height: 24, marginTop: -3, marginRight: -3 },
});
