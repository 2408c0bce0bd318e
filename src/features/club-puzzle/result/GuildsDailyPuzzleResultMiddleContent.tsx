/*
 * Shows the outcome of a puzzle as a row of cells with the guesses below, either on the result
 * sheet or, smaller, as a chat message. The props pass unchanged through nearly every component,
 * and `lookOf` derives the colours from them wherever they are needed. A win shows rewards and
 * guesses, with stars added in chat; a loss shows the answer instead. On the sheet, timing hangs
 * together: the streak waits for the overlay's entry, and the guesses wait for the streak.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useContext, useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { kGuildsTrophy } from '@/core/catalogue/productIds';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { Sound } from '@/core/sound/Sound';
import { countedText } from '@/core/text/countedText';
import { loc } from '@/core/text/loc';
import { spokenLabel } from '@/core/text/spokenLabel';
import { getProductImage } from '@/features/economy';
import { easings } from '@/ui/animation/easings';
import { FadeInView } from '@/ui/animation/fadeViews';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Gradient } from '@/ui/layout/Gradient';
import { OverlayContext } from '@/ui/overlay/standard/OverlayContext';
import { OverlayElement } from '@/ui/overlay/standard/OverlayElement';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames } from '@/ui/theme/tokens';
import { GuildsDailyPuzzleColors as colours, PuzzleSurfaceColors, ResultCellColors } from '../featureColours';
import type { PuzzleResult } from '../models/sharedResult';
import { kMaxStreakDisplayed } from '../stores/GuildsDailyPuzzleUIStore';
import { Guesses, Word } from './Guesses';

// In milliseconds.
export const kStreakAnimationDuration = 600;
/**
 * Growing and shrinking take 300 + 200 = 500 ms, which fits into the 600 ms that the guesses wait
 * for the streak. Lengthening either one may need a longer `kStreakAnimationDuration`, or the
 * guesses come in while the flame still moves.
 */
export const kStreakScaleInAnimationDuration = 300;
export const kStreakScaleOutAnimationDuration = 200;
export const kBottomContentFadeInDuration = 300;
export const kBottomContentNoAnim = 0;
/** How far the flame grows. */
export const kStreakScaleAnimation = 1.3;

interface MiddleContentProps extends PuzzleResult {
  /** It stands in the club's chat. */
  readonly isSharedMessage?: boolean;
  /** Written by the player. */
  readonly isCurrentUser?: boolean;
}

/**
 * The sheet is decided first, so `isCurrentUser` matters only for a chat message. An absent
 * `isCurrentUser` gives the look of another player's message.
 */
const lookOf = ({ isCurrentUser, isSharedMessage }: MiddleContentProps) => {
  if (!isSharedMessage) return { ground: colours.resultOverlayGradient, ...ResultCellColors.overlay };
  return isCurrentUser
    ? { ground: colours.resultOverlayGradientMessageCurrentUser, ...ResultCellColors.own }
    : { ground: colours.resultOverlayGradientMessageOtherUser, ...ResultCellColors.others };
};

/** How a puzzle has gone: what it has brought, and each guess. */
export const GuildsDailyPuzzleResultMiddleContent = observer(function GuildsDailyPuzzleResultMiddleContent(
  props: MiddleContentProps,
) {
  const { isCurrentUser, isSharedMessage, isWin, word } = props;
  const { ground } = lookOf(props);
  const corner = isCurrentUser ? styles.ownCorner : styles.othersCorner;
  return (
    <Gradient colors={ground} style={isSharedMessage ? [styles.message, corner] : styles.sheet}>
      <View style={[styles.cells, isSharedMessage && styles.smallCells]}>
        {isWin && isSharedMessage && <Stars {...props} />}
        {isWin && <Rewards {...props} />}
        <Streak {...props} />
        {!isWin && (
          <Cell {...props} caption={loc('guilds_daily_puzzle_result_word')} value={word}>
            <View style={styles.answer}>
              <Word word={word} guess={word} size={kAnswerTile} />
            </View>
          </Cell>
        )}
      </View>
      {isWin && (isSharedMessage ? <Guesses {...props} /> : <LateGuesses {...props} />)}
    </Gradient>
  );
});

interface CellProps extends MiddleContentProps {
  /** The chat has no room for it. */
  readonly caption: string;
  /** What it shows, in words. */
  readonly value: string | number;
  readonly children: ReactNode;
}

/**
 * The whole cell is one accessible element, read as caption and value. The label therefore still
 * carries the caption in chat, where its text isn't drawn, and `value` has to say in words what
 * the children show as pictures.
 */
function Cell({ caption, children, value, ...props }: CellProps) {
  const { fill, text } = lookOf(props);
  const { isSharedMessage } = props;
  return (
    <View
      accessible
      role="img"
      aria-label={`${caption}: ${value}`}
      style={[styles.cell, isSharedMessage && styles.smallCell, { backgroundColor: fill }]}
    >
      <View style={[styles.figures, isSharedMessage && styles.smallFigures]}>{children}</View>
      {!isSharedMessage && (
        <FittingText numberOfLines={2} minimumFontScale={0.8} style={[styles.caption, { color: text }]}>
          {caption}
        </FittingText>
      )}
    </View>
  );
}

const Figure = ({ children, ...props }: MiddleContentProps & { readonly children: ReactNode }) => (
  <FittingText
    numberOfLines={1}
    minimumFontScale={0.6}
    style={[styles.figure, props.isSharedMessage && styles.smallFigure, { color: lookOf(props).text }]}
  >
    {children}
  </FittingText>
);

/**
 * With 2 stars of 3, places 0 and 1 get the bright star and place 2 the grey one. Grey stars are
 * also half transparent in the player's own message.
 */
const Stars = (props: MiddleContentProps) => (
  <Cell {...props} caption={loc('guilds_daily_puzzle_result_stars')} value={props.stars}>
    {Array.from({ length: props.maxStars }, (_, place) => (
      <Image
        key={place}
        source={place < props.stars ? Images.icon_star_clubsdailypuzzle_small : Images.icon_greystar}
        style={[styles.star, place >= props.stars && props.isCurrentUser && styles.missed]}
      />
    ))}
  </Cell>
);

/** The chat shows what everybody in the club gains. */
const Rewards = (props: MiddleContentProps) => {
  // The sheet keeps every reward, while chat keeps only the guild trophy. A shared message without
  // one drops the cell altogether, and the remaining cells share its width.
  const rewards = Object.entries(props.rewards).filter(([id]) => !props.isSharedMessage || id === kGuildsTrophy);
  if (props.isSharedMessage && rewards.length === 0) return null;
  return (
    <Cell
      {...props}
      caption={loc('guilds_daily_puzzle_result_rewards')}
      value={spokenLabel(...rewards.map(([id, { quantity }]) => countedText(id, quantity)))}
    >
      {rewards.map(([id, { quantity }]) => (
        <View key={`dailyRewards:${id}`} style={styles.reward}>
          <Image
            source={getProductImage(id) ?? Images.icon_incentivized_gift}
            resizeMode="contain"
            style={props.isSharedMessage ? styles.smallIcon : styles.icon}
          />
          <Figure {...props}>{quantity}</Figure>
        </View>
      ))}
    </Cell>
  );
};

/** When the sheet has come in, in milliseconds from the overlay's start. */
function useEntryEnd(): number {
  // Outside an overlay there is no context, and both times fall back to 0, so whatever waits for
  // the entry starts at once. An entry delay of 200 and a duration of 300 would give 500.
  const { entryDelay, entryDuration } = useContext(OverlayContext)?.animationSequence.getAnimationParams(
    OverlayElement.MiddleContent,
  ) ?? { entryDelay: 0, entryDuration: 0 };
  return entryDelay + entryDuration;
}

/**
 * On the sheet, a win first shows the previous streak; the flame grows after the entry, the number
 * changes at its peak, and the flame shrinks back. A loss moves the flame too, but without sound
 * or a change of number. Shared messages and `skipStreakAnimation` show the final state straight
 * away.
 */
const Streak = observer(function Streak(props: MiddleContentProps) {
  const { isSharedMessage, isWin, skipStreakAnimation, streak } = props;
  const { getImageUriForDailyPuzzleStreakLevel } = DependencyContainer.get(ScreenStoreTypes.Streaks);
  const soundService = DependencyContainer.get(ServiceTypes.Sound);
  const isStill = isSharedMessage || skipStreakAnimation;
  const [hasScaledStreak, setScaledStreak] = useState(false);
  const [streakScaleValue] = useState(() => new Animated.Value(1));
  const delay = useEntryEnd();
  useMountEffect(() => {
    if (isStill) return undefined;
    // Reduced motion swaps the target for 1 but keeps the durations, so the flame stays still
    // while the number and the sound come at their usual time.
    const step = (toValue: number, duration: number, wait = 0) =>
      Animated.timing(streakScaleValue, {
        toValue: isMotionReduced() ? 1 : toValue,
        duration,
        delay: wait,
        easing: easings.inOutCubic,
        useNativeDriver: true,
      });
    const grow = step(kStreakScaleAnimation, kStreakScaleInAnimationDuration, delay);
    // Stopping the value on unmount also calls this, with `finished` false. Returning early then
    // keeps the sound from playing and the state from being set for a cell that has gone.
    grow.start(({ finished }) => {
      if (!finished) return;
      setScaledStreak(true);
      if (isWin) void soundService.playSound(Sound.GuildsDailyPuzzleStreakUpdate);
      step(1, kStreakScaleOutAnimationDuration).start();
    });
    // Both movements drive the same value, so this one call ends whichever is running.
    return () => streakScaleValue.stopAnimation();
  });
  // A streak that has just reached 5 reads 4 until the flame is fully grown, then 5. A loss shows
  // the given streak from the beginning.
  const shown = isWin && !isStill && !hasScaledStreak ? streak - 1 : streak;
  // The maximum itself is shown as a plain number; the plus appears only above it. Spoken label
  // and figure share this text, so they can't differ.
  const displayableStreak = shown > kMaxStreakDisplayed ? `${kMaxStreakDisplayed}+` : String(shown);
  const size = isSharedMessage ? styles.smallFlame : styles.flame;
  // A loss with a streak of 0 had nothing to break and keeps the ordinary caption. The caption's
  // count is the full streak, neither lowered by one nor capped.
  const isBroken = !isWin && streak > 0;
  return (
    <Cell
      {...props}
      caption={loc(isBroken ? 'guilds_daily_puzzle_result_streak_broken' : 'guilds_daily_puzzle_result_streak', {
        count: streak,
      })}
      value={displayableStreak}
    >
      <View style={!isWin && styles.lost}>
        <Animated.Image
          source={getImageUriForDailyPuzzleStreakLevel(streak)}
          resizeMode="contain"
          style={[size, !isWin && styles.out, { transform: [{ scale: streakScaleValue }] }]}
        />
        {!isWin && <Image source={Images.icon_expired_clock} style={styles.clock} />}
      </View>
      <Figure {...props}>{displayableStreak}</Figure>
    </Cell>
  );
});

/**
 * Used for a win on the sheet. If the entry ends at 500 ms, the guesses begin to fade in at 500 +
 * 600 = 1100 and are fully visible at 1400; with `skipStreakAnimation` they begin at 500.
 */
const LateGuesses = (props: MiddleContentProps) => {
  const { skipStreakAnimation } = props;
  const delay = useEntryEnd() + (skipStreakAnimation ? 0 : kStreakAnimationDuration);
  return (
    <FadeInView animationConfig={{ delay, duration: kBottomContentFadeInDuration }}>
      <Guesses {...props} />
    </FadeInView>
  );
};

const kAnswerTile = 24;

const styles = StyleSheet.create({
  sheet: {
    alignSelf: 'stretch',
    padding: 12,
    borderRadius: 20,
    boxShadow: `0 5px 0 ${PuzzleSurfaceColors.sheetBack}, inset 0 0 0 2px ${PuzzleSurfaceColors.sheetEdge}`,
  },
  message: { width: 208, padding: 8, borderRadius: 18 },
  ownCorner: { borderBottomRightRadius: 5 },
  othersCorner: { borderBottomLeftRadius: 5 },
  cells: { flexDirection: 'row', gap: 8 },
  smallCells: { gap: 5 },
  cell: { flex: 1, alignItems: 'center', paddingVertical: 9, paddingHorizontal: 4, borderRadius: 12 },
  smallCell: { paddingVertical: 0, paddingHorizontal: 2, borderRadius: 10 },
  figures: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 5, height: 36 },
  smallFigures: { gap: 1, height: 32 },
  caption: { fontFamily: FontNames.museo300, fontSize: 14, lineHeight: 17, textAlign: 'center' },
  figure: { fontFamily: FontNames.museo700, fontSize: 22, lineHeight: 28 },
  smallFigure: { marginLeft: 2, fontSize: 16, lineHeight: 20 },
  reward: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  icon: { width: 30, height: 30 },
  smallIcon: { width: 19, height: 19 },
  star: { width: 17, height: 17.6 },
  missed: { opacity: 0.5 },
  /** The picture has air around the flame. */
  flame: { width: 33, height: 44, margin: -5 },
  smallFlame: { width: 21, height: 28, margin: -3 },
  out: { opacity: 0.45, filter: 'grayscale(1)' },
  clock: { position: 'absolute', right: -6, bottom: -1, width: 14, height: 14.6 },
  lost: { marginRight: 6 },
  answer: { flexDirection: 'row', gap: 3 },
});
