/*
 * Lays a banner with the result over the board, plays a sound and dismisses the dialog after a set
 * time. One set of animated values, made on the first render, drives the edges, the white bars and
 * the body, so `useSequence` can move them all without a new render. With reduced motion the same
 * values are made in their final place and are never animated; a fading frame takes the place of
 * the movement.
 */
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { Sound } from '@/core/sound/Sound';
import { loc } from '@/core/text/loc';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { DialogFadingAnimation } from '@/ui/dialog/animations/dialogAnimations';
import { DialogGameboardContainer } from '@/ui/dialog/blockers/DialogGameboardContainer';
import { GameboardPositionableContent } from '@/ui/dialog/blockers/GameboardPositionableContent';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { DialogTapToClose } from '@/ui/dialog/standard/DialogTapToClose';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Gradient, type GradientProps } from '@/ui/layout/Gradient';
import { useAnnouncement } from '@/ui/platform/announce';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { rightwards } from '@/ui/theme/linearGradient';
import { WordRivalColors, WordRivalsColorGradientPoints } from '../featureColours';
import '../texts/rivalsTexts';
import { type BannerValues, bannerValues, playEntry, playExit } from './bannerMotion';
import { BannerStars } from './BannerStars';

/** For the player of this device. */
export const GameEndType = { Lose: 'Lose', Tie: 'Tie', Win: 'Win' } as const;
/**
 * The union of the three values, under the same name as the constant. The values are also the keys
 * of `looks`, so a new outcome needs an entry there too.
 */
export type GameEndType = (typeof GameEndType)[keyof typeof GameEndType];

export interface WordRivalsEndOfGameDialogProps {
  endOfGameType: GameEndType;
  /** In milliseconds. */
  autoDismissDelay?: number;
}

/**
 * Used when no delay is given, and also for 0 or anything that is not a number, because the
 * caller's value goes through `Number(...) ||`.
 */
const kUsualTime = 2000;
/** How long before the dialog closes the banner begins to go. */
const kExit = 400;

const { endOfGameDialogColours: colours } = WordRivalColors;
/**
 * Each list of points must be as long as its list of colours: 3 for a win, 6 for a tie, 2 for a
 * loss.
 */
const { endOfGame: points } = WordRivalsColorGradientPoints;

const looks = {
  Win: {
    colors: colours.winGradientColors,
    locations: points.winGradientPoints,
    text: 'lrm3_word_rivals_game_end_win',
  },
  Tie: {
    colors: colours.tieGradientColors,
    locations: points.tieGradientPoints,
    text: 'lrm3_word_rivals_game_end_tie',
  },
  Lose: {
    colors: colours.loseGradientColors,
    locations: points.loseGradientPoints,
    text: 'lrm3_word_rivals_game_end_lose',
  },
} as const;

/** The banner comes with its sound, and closes the dialog as it goes. Without `values` it does not move. */
function useSequence(outcome: GameEndType, time: number, values: BannerValues | undefined): void {
  const dialogController = useDialogController();
  useMountEffect(() => {
    // `values` is undefined when motion is reduced. The sound and the dismissal below do not
    // depend on it.
    if (values) playEntry(values);
    // A tie shares the sound of a win; only a loss has its own.
    const sound = outcome === GameEndType.Lose ? Sound.LoseGame : Sound.WinGame;
    void DependencyContainer.get(ServiceTypes.Sound).playSound(sound);
    const dismissTimeout = setTimeout(() => void dialogController?.dismiss(), time);
    // With the usual 2000 ms the exit starts at 1600. Its longest movement takes 110 + 150 = 260
    // ms, so the banner is gone at 1860, before the dialog closes. A time under 400 gives a
    // negative delay, and the exit starts right away.
    const endSequenceTimeout = setTimeout(() => values && playExit(values), time - kExit);
    // After a tap the dialog may go early. Without this the timers would still fire, and dismiss
    // or animate what is no longer there.
    return () => {
      clearTimeout(dismissTimeout);
      clearTimeout(endSequenceTimeout);
    };
  });
}

/** How the game has ended, on a banner across the board. The board waits until it has gone by itself, or after a tap. */
export default function WordRivalsEndOfGameDialog({ endOfGameType, autoDismissDelay }: WordRivalsEndOfGameDialogProps) {
  // Asked once, on the first render, so that a change of the setting cannot switch between the
  // still and the moving banner halfway.
  const [isStill] = useState(isMotionReduced);
  const [values] = useState(() => bannerValues(isStill));
  // A type that `looks` does not know at run time is shown as a tie instead of breaking the lookup
  // below.
  const outcome = looks[endOfGameType] ? endOfGameType : GameEndType.Tie;
  useSequence(outcome, Number(autoDismissDelay) || kUsualTime, isStill ? undefined : values);
  // Before the board has told its layout, the banner is centred in top 0 and height 1, the same
  // span that `left` and `width` give it sideways.
  const { board } = DependencyContainer.get(ScreenStoreTypes.Gameboard).gameboardLayoutInfo ?? {};
  const { colors, locations, text } = looks[outcome];
  useAnnouncement(loc(text));
  // The body and both edges get this same gradient, so their colours line up from left to right.
  const gradient = { colors, locations, ...rightwards };
  const Frame = isStill ? DialogFadingAnimation : View;
  return (
    <DialogGameboardContainer>
      <DialogBackButtonHandler />
      <DialogTapToClose>
        <GameboardPositionableContent
          top={board?.top ?? 0}
          height={board?.height ?? 1}
          left={0}
          width={1}
          style={styles.place}
        >
          <Frame>
            <Edge gradient={gradient} values={values} />
            <WhiteBar values={values} />
            <Animated.View
              style={{
                opacity: values.bannerBodyOpacity,
                transform: [
                  { translateY: values.bannerBodyY },
                  { scaleX: values.bannerBodyScaleX },
                  { scaleY: values.bannerBodyScaleY },
                ],
              }}
            >
              <Gradient {...gradient} style={styles.body}>
                <FittingText numberOfLines={1} style={styles.text}>
                  {loc(text)}
                </FittingText>
              </Gradient>
            </Animated.View>
            {outcome === GameEndType.Win && !isStill && <BannerStars />}
            <WhiteBar values={values} />
            <Edge gradient={gradient} values={values} />
          </Frame>
        </GameboardPositionableContent>
      </DialogTapToClose>
    </DialogGameboardContainer>
  );
}

interface EdgeProps {
  gradient: Pick<GradientProps, 'colors' | 'end' | 'locations' | 'start'>;
  values: BannerValues;
}

/**
 * The animated opacity multiplies with the 0.5 of `styles.edge`, so an edge at rest is seen at
 * half strength.
 */
const Edge = ({ gradient, values }: EdgeProps) => (
  <Animated.View
    style={{
      opacity: values.bannerEdgeOpacity,
      transform: [{ scaleX: values.bannerEdgeScaleX }, { scaleY: values.bannerEdgeScaleY }],
    }}
  >
    <Gradient {...gradient} style={styles.edge} />
  </Animated.View>
);

/**
 * The bar is 2 high and starts at a vertical scale of 6, so it comes in 12 high and settles to 2.
 * The shift stands before the scales in `transform`; after them it would be scaled as well. It is
 * the shift of the body, which keeps bar and body together.
 */
const WhiteBar = ({ values }: { values: BannerValues }) => (
  <Animated.View
    style={[
      styles.bar,
      {
        opacity: values.whiteBarOpacity,
        transform: [
          { translateY: values.bannerBodyY },
          { scaleX: values.whiteBarScaleX },
          { scaleY: values.whiteBarScaleY },
        ],
      },
    ]}
  />
);

/**
 * The layers add up to 13 + 2 + 90 + 2 + 13 = 120 in height. Transforms do not change the layout,
 * so each layer keeps its place however it is scaled.
 */
const styles = StyleSheet.create({
  place: { justifyContent: 'center' },
  edge: { height: 13, opacity: 0.5 },
  bar: { height: 2, backgroundColor: NeutralColors.white },
  body: { alignItems: 'center', justifyContent: 'center', height: 90, paddingHorizontal: 16 },
  text: { fontFamily: FontNames.museo700, fontSize: 44, color: NeutralColors.white },
});
