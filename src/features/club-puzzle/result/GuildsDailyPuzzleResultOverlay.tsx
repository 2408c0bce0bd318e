/*
 * Shows how a finished puzzle ended and offers what can be done next. The main component reports
 * the view, starts the win sound and builds one frame of shared props, which both outcomes spread
 * into StandardOverlay. A win goes to Won, which adds stars, sharing and confetti. A loss is drawn
 * directly, and its buttons depend on whether the next puzzle is already there. The stars wait as
 * long as the sound does, so the first one pops as it starts.
 */
import { observer } from 'mobx-react-lite';
import type { ComponentProps } from 'react';
import { Animated, Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Images } from '@/assets/images';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { Sound } from '@/core/sound/Sound';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { kOverlayHeight, kOverlayScalingPercentage } from '@/ui/dialog/dialogConstants';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useTransition } from '@/ui/animation/useTransition';
import { easings } from '@/ui/animation/easings';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { screenConfetti } from '@/ui/overlay/lottie/particlesAnimation';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { OverlayElement } from '@/ui/overlay/standard/OverlayElement';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { GuildsDailyPuzzleMoveType } from '../models/puzzleNames';
import type { PuzzleResult } from '../models/sharedResult';
import {
  GuildsDailyPuzzleFeatureTaxonomy,
  GuildsDailyPuzzleTaxonomy as taxonomy,
} from '../taxonomy/GuildsDailyPuzzleTaxonomy';
import '../texts/puzzleTexts';
import { kLowWindow } from './Guesses';
import { GuildsDailyPuzzleResultMiddleContent, kStreakAnimationDuration } from './GuildsDailyPuzzleResultMiddleContent';

/** In milliseconds. */
const kSoundDelay = 300;
/**
 * How long the middle content takes to enter. Time for the streak is handed over separately as
 * extraEntryDuration, not added here.
 */
const kEntry = 500;
/**
 * Each star starts this much after the one to its left: with the sound delay, three stars start at
 * 300, 390 and 480 ms.
 */
const kStarStagger = 90;
const kStarPop = { duration: 300, easing: easings.easeOutBack };

const { GameList, GuildsDailyPuzzle } = NavigationRouteName;
/**
 * Looked up at each call, so the container need not be ready when this module loads.
 */
const navigation = () => DependencyContainer.get(ServiceTypes.Navigation);

function returnToGameList(): void {
  taxonomy.trackEOGClick(GuildsDailyPuzzleFeatureTaxonomy.returnToGameList);
  void navigation().navigate({ routeName: GameList });
}

const playNext = (): void => void DependencyContainer.get(ScreenStoreTypes.GuildsDailyPuzzle).playNext();

function close(): void {
  taxonomy.trackEOGClick(Taxonomy.close);
  // The click is reported in any case, but going back happens only while the puzzle is still the
  // current route; otherwise this would leave some other screen.
  if (navigation().currentRoute === GuildsDailyPuzzle) navigation().navigateBack();
}

interface ResultOverlayProps {
  readonly result: PuzzleResult;
  /** Its time was up when this came: the next one is there. */
  readonly hasExpired: boolean;
}

/** How the puzzle has ended. */
export const GuildsDailyPuzzleResultOverlay = observer(function GuildsDailyPuzzleResultOverlay(
  props: ResultOverlayProps,
) {
  const { result } = props;
  const { isWin, skipStreakAnimation, streak } = result;
  // Either source is enough: the prop tells what was known when the result came, the store what
  // holds at this render. Only a loss makes use of it.
  const isNextHere = props.hasExpired || DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle).hasPuzzleExpired;
  const soundService = DependencyContainer.get(ServiceTypes.Sound);
  // A loss ends after the view is reported, so it has no timer to clean up. For a win, the cleanup
  // stops the sound if the overlay goes away within the first 300 ms.
  useMountEffect(() => {
    taxonomy.trackEOGView();
    if (!isWin) return undefined;
    taxonomy.trackPlayerStreak(String(streak));
    const timer = setTimeout(() => soundService.playSound(Sound.GuildsDailyPuzzleWinResult), kSoundDelay);
    return () => clearTimeout(timer);
  });
  // Without the streak animation the middle content needs no time beyond its normal entry.
  const extraEntryDuration = skipStreakAnimation ? 0 : kStreakAnimationDuration;
  const frame = {
    animationOverrides: [{ element: OverlayElement.MiddleContent, entryDuration: kEntry, extraEntryDuration }],
    middleContent: <GuildsDailyPuzzleResultMiddleContent {...result} />,
    middleContentStyle: styles.middle,
    onClosePress: close,
  };
  // The mount effect has to stay above this return, so that wins and losses call the same hooks
  // and both are tracked.
  if (isWin) return <Won result={result} frame={frame} />;
  // The way back to the games is the main button while there is no new puzzle. Once there is one,
  // "play next" takes that place and this pair moves to the second button.
  const leave = { text: loc('guilds_daily_puzzle_result_go_to_game_message'), onPress: returnToGameList };
  return (
    <StandardOverlay
      {...frame}
      title={loc('guilds_daily_puzzle_result_title_lose')}
      subtext={loc(`guilds_daily_puzzle_result_${isNextHere ? 'expired' : 'lose'}_message`)}
      buttonText={isNextHere ? loc('guilds_daily_puzzle_result_play_next') : leave.text}
      onPress={isNextHere ? playNext : leave.onPress}
      {...(isNextHere && { secondaryButtonText: leave.text, onPressSecondary: leave.onPress })}
    />
  );
});

interface WonProps {
  readonly result: PuzzleResult;
  /**
   * Partial, because the title, the texts and the buttons are added by Won itself.
   */
  readonly frame: Partial<ComponentProps<typeof StandardOverlay>>;
}

/** The player can tell their club. */
const Won = observer(function Won({ frame, result }: WonProps) {
  const uiStore = DependencyContainer.get(ScreenStoreTypes.GuildsDailyPuzzle);
  const share = () => {
    taxonomy.trackEOGClick(Taxonomy.share);
    // The time is marked before the message goes out, and the sending is not awaited, so the mark
    // does not depend on how it ends.
    uiStore.setSharedTimestamp();
    void DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle).sendShareResultsMessage({ ...result });
  };
  const height = useOverlayHeight();
  // Moves of other types are not guesses: four words and one other move give 4. The number goes to
  // loc as well as to sprintf, which puts it into the text.
  const count = result.moves.filter(({ type }) => type === GuildsDailyPuzzleMoveType.Move).length;
  // Confetti is left out when the streak animation is skipped or motion is reduced. It covers the
  // whole overlay, so its style lets touches through to the buttons below.
  return (
    <StandardOverlay
      {...frame}
      logoContent={<Stars {...result} />}
      title={loc('guilds_daily_puzzle_result_title_won')}
      subtext={sprintf(loc('guilds_daily_puzzle_result_win_message', { count }), count)}
      buttonText={loc('guilds_daily_puzzle_result_share_message')}
      buttonProps={{ disabled: !uiStore.canShareResultWithClub }}
      onPress={share}
      secondaryButtonText={loc('guilds_daily_puzzle_result_go_to_game_message')}
      onPressSecondary={returnToGameList}
      style={{ height }}
      extraAbsoluteContent={
        !result.skipStreakAnimation &&
        !isMotionReduced() && (
          <OverlayLottie
            source={screenConfetti}
            resizeMode="cover"
            style={[StyleSheet.absoluteFill, styles.confetti]}
          />
        )
      }
    />
  );
});

interface StarProps {
  readonly isEarned: boolean;
  /**
   * Counted from 0 at the left; it sets the delay of the pop.
   */
  readonly place: number;
  readonly size: number;
  readonly turn: number;
}

function Star({ isEarned, place, size, turn }: StarProps) {
  // Runs for unearned stars too, since a hook may not depend on isEarned; the scale is then simply
  // not used. The blank star stays at full size beneath.
  const scale = useTransition({}, { ...kStarPop, delay: kSoundDelay + place * kStarStagger });
  const box = { width: size, height: size * 1.04 };
  return (
    <View style={[box, { transform: [{ rotate: `${turn}deg` }] }]}>
      <Image source={Images.icon_blank_star_clubsdailypuzzle_large} style={box} />
      {isEarned && (
        <Animated.Image
          source={Images.icon_star_clubsdailypuzzle_large}
          style={[box, styles.earned, { transform: [{ scale }] }]}
        />
      )}
    </View>
  );
}

/** All that the screen has. */
function useOverlayHeight(): number {
  const { height } = useWindowDimensions();
  const { bottom, top } = DeviceInfoService.safeArea();
  // The height without the safe area is scaled, raised to at least kOverlayHeight and then capped.
  // The cap is applied last, so it wins over the lower bound: a scaled height of 900 becomes 760.
  return Math.min(kMostHeight, Math.max(kOverlayHeight, (height - top - bottom) / kOverlayScalingPercentage));
}
const kMostHeight = 760;

/** Those in the middle stand higher, and are larger. */
function Stars({ maxStars, stars }: PuzzleResult) {
  const { height } = useWindowDimensions();
  const unit = height < kLowWindow ? 46 : 84;
  // The centre as a place: 1 for three stars, 1.5 for four, where no star stands exactly in the
  // middle.
  const middle = (maxStars - 1) / 2;
  return (
    <View
      accessible
      role="img"
      accessibilityLabel={sprintf(loc('guilds_daily_puzzle_result_banner_text'), stars, maxStars)}
      style={styles.stars}
    >
      {Array.from({ length: maxStars }, (_, place) => {
        // Runs from -1 at the left end to 1 at the right. A single star has its middle at 0, and
        // dividing by that would give NaN.
        const distance = middle ? (place - middle) / middle : 0;
        // With three stars and a unit of 84, the middle one is about 107.5 wide and raised by
        // 16.8, while the outer ones are 84 wide, not raised, and turned by -12 and 12 degrees.
        const size = unit * (1.28 - 0.28 * Math.abs(distance));
        return (
          <View key={place} style={{ marginBottom: unit * 0.2 * (1 - Math.abs(distance)) }}>
            <Star place={place} isEarned={place < stars} size={size} turn={12 * distance} />
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { alignSelf: 'center', width: 320 },
  confetti: { pointerEvents: 'none' },
  stars: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'center' },
  earned: { position: 'absolute' },
});
