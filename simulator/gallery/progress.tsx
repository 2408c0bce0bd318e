/*
 * Shows bars, segments, counts and clocks at chosen values, including empty, full and overshooting
 * ones. The bars receive their filling and their label as render functions, so the small helpers
 * at the top are shared by many cases. Stepping is the one part with state of its own here; the
 * other examples get fixed numbers, and those that move are told their start and end values.
 */
import { useState, type ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { AnimatedProgressBar } from '@/ui/progress/AnimatedProgressBar';
import { CountdownClock } from '@/ui/progress/CountdownClock';
import { CountingText } from '@/ui/progress/CountingText';
import { GoalFill } from '@/ui/progress/GoalFill';
import { ProgressBar, type ProgressBarProps } from '@/ui/progress/ProgressBar';
import { ProgressBarRollUpText } from '@/ui/progress/ProgressBarRollUpText';
import { ProgressBarWithReward } from '@/ui/progress/ProgressBarWithReward';
import { ProgressText } from '@/ui/progress/ProgressText';
import { RewardCount } from '@/ui/progress/RewardCount';
import { SegmentedProgressBar } from '@/ui/progress/SegmentedProgressBar';
import { findSectionGradientHexColors } from '@/ui/theme/colourHelpers';
import { AccentColors, Fonts, NeutralColors, semantic } from '@/ui/theme/tokens';
import { State, States } from './frame/States';

/**
 * Passed as a function, so the bar itself decides when and where to draw its filling.
 */
const honey = () => <GoalFill />;
/**
 * The view has no size of its own: flex makes it fill whatever box the bar gives it, and only the
 * colour is set here.
 */
const leaf = () => <View style={[styles.fill, { backgroundColor: AccentColors.leaf }]} />;
/**
 * The numbers are printed as they come, without clamping: 31 and 50 give "31 / 50", and 60 of 50
 * would read "60 / 50".
 */
const numbers = (value: number, goal: number) => <ProgressText>{`${value} / ${goal}`}</ProgressText>;

/**
 * Gives a bar the full width to stretch into. Without hasReward the second style is false, which
 * React Native ignores.
 */
const Wide = ({ children, hasReward = false }: { children: ReactNode; hasReward?: boolean }) => (
  <View style={[styles.wide, hasReward && styles.withReward]}>{children}</View>
);

/** Each press goes on by a step, and begins anew beyond the goal. */
function Stepping(props: Partial<ProgressBarProps>) {
  // Starting at 3, presses give 6, 9, 12 and then 15 % 13 = 2, followed by 5, 8, 11 and 1. As 3
  // and 13 share no factor, thirteen presses pass through every value from 0 to 12, among them the
  // exact goal of 10 and the overshooting 11 and 12.
  const [progress, setProgress] = useState(3);
  // The caller's props are spread after the defaults, so they can replace the goal or the filling,
  // but before onPressed, so the stepping can't be replaced. With uxcEnabled the extra button is
  // left out, and pressing the bar is the only way to step.
  return (
    <Wide>
      <ProgressBar
        enableAnimation
        progress={progress}
        goal={10}
        renderBar={honey}
        renderText={numbers}
        {...props}
        onPressed={() => setProgress((progress + 3) % 13)}
      />
      {!props.uxcEnabled && (
        <StandardSecondaryButton
          buttonSize="small"
          onPress={() => setProgress((progress + 3) % 13)}
          style={styles.button}
        >
          Weiter
        </StandardSecondaryButton>
      )}
    </Wide>
  );
}

/**
 * The 7 has to keep up with the goal of the segmented bar below, which looks up a colour by
 * segment. A segment without an entry would get an undefined background and look empty although it
 * is complete.
 */
const segmentColours = findSectionGradientHexColors('#FFA400', '#7DBE00', 7);

/**
 * The fixed values cover the edges: 0 of 0 is the case where a plain division would give NaN, 60
 * of 50 goes past the goal with canOverflow, and 20 of 20 is exactly full with a square right end.
 * The bars that move by themselves go from 4 to 11 of 20, that is from 20 to 55 percent.
 */
const Bars = () => (
  <>
    <States title="Heads-up bars">
      <Stepping uxcEnabled />
      <Wide>
        <ProgressBar uxcEnabled progress={31} goal={50} renderBar={honey} renderText={numbers} />
      </Wide>
      <Wide>
        <ProgressBar uxcEnabled progress={60} goal={50} canOverflow renderBar={leaf} renderText={numbers} />
      </Wide>
      <Wide>
        <ProgressBar uxcEnabled roundedRight={false} progress={0} goal={0} renderBar={honey} />
      </Wide>
    </States>
    <States title="Plain bars">
      <Stepping />
      <Wide>
        <ProgressBar progress={7} goal={20} renderBar={leaf} />
      </Wide>
      <Wide>
        <ProgressBar progress={20} goal={20} roundedRight={false} renderBar={leaf} style={styles.thin} />
      </Wide>
    </States>
    <States title="Moves by itself">
      <Wide>
        <AnimatedProgressBar
          progress={4}
          animateToValue={11}
          goal={20}
          thumbnailSource={Images.mystery_box_gold_06}
          style={styles.withThumbnail}
        />
      </Wide>
      <Wide>
        <AnimatedProgressBar progress={4} animateToValue={11} goal={20} disableText />
      </Wide>
    </States>
    <States title="With a reward">
      <Wide hasReward>
        <ProgressBarWithReward progress={2} goal={5} rewardImageSource={Images.mystery_box_gold_06} />
      </Wide>
      <Wide hasReward>
        <ProgressBarWithReward
          progress={5}
          goal={5}
          progressNoun="Sterne"
          completedTextOverride="Geschafft"
          progressBarFillColor={AccentColors.leaf}
          progressBarImage={Images.icon_coin_small}
          rewardImageSource={Images.mystery_box_bronze_01}
          secondaryRewardImageSource={Images.icon_sc_token}
        />
      </Wide>
      <Wide hasReward>
        <ProgressBarWithReward progress={7} goal={9} progressNoun="Sterne" />
      </Wide>
    </States>
  </>
);

/**
 * The bar tells renderSegment whether a segment is complete; the callbacks only choose the look, a
 * colour from the table or the tray in one, full or reduced opacity in the other. Among the
 * clocks, a remaining time of 0 appears with and without expiredString, so that both endings can
 * be compared. In stringFormat, %1$s marks the place where the time goes.
 */
export default function Progress() {
  return (
    <>
      <Bars />
      <States title="Segments">
        <SegmentedProgressBar
          goal={7}
          progress={4}
          style={styles.segments}
          renderSegment={({ segment, isSegmentComplete }) => (
            <View
              style={[
                styles.segment,
                { backgroundColor: isSegmentComplete ? segmentColours[segment]?.startColor : semantic.tray },
              ]}
            />
          )}
        />
        <SegmentedProgressBar
          goal={3}
          progress={2}
          renderSegment={({ isSegmentComplete }) => (
            <Image source={Images.icon_medal_gold} style={[styles.star, !isSegmentComplete && styles.pale]} />
          )}
        />
      </States>
      <States title="Counts">
        <RewardCount number={250} image={Images.icon_coin_small} />
        <RewardCount number={5} image={Images.icon_sc_token} capsuleStyle={styles.capsule} textStyle={styles.white} />
        <State name="counts up">
          <CountingText from={0} to={1250} duration={1200} delay={400} textStyle={styles.number} />
        </State>
      </States>
      <States title="Clocks">
        <CountdownClock timeRemaining={8_040_000} />
        <CountdownClock timeRemaining={3_600_000} />
        <CountdownClock timeRemaining={200_000_000} stringFormat="Noch %1$s" title="Saison:" />
        <CountdownClock timeRemaining={90_000} hideClock />
        <CountdownClock timeRemaining={0} expiredString="Vorbei" />
        <CountdownClock timeRemaining={0} />
      </States>
      <States title="On velvet" background={semantic.velvet[0]}>
        <ProgressBarRollUpText progress={3} rollUpCount={15} goal={30} />
        <CountdownClock timeRemaining={8_040_000} textStyle={styles.white} imageStyle={styles.whiteIcon} />
        <Wide>
          <ProgressBar uxcEnabled progress={340} goal={500} renderBar={honey} renderText={numbers} />
        </Wide>
      </States>
    </>
  );
}

/**
 * The segments themselves have square corners. The row clips them with overflow hidden, and its
 * radius of 7 is half their height of 14, so only the outer ends look round. Removing the clipping
 * would bring the square ends back.
 */
const styles = StyleSheet.create({
  /** Its picture is higher than the bar. */
  withReward: { paddingVertical: 10 },
  wide: { width: '100%' },
  fill: { flex: 1 },
  thin: { height: 8 },
  button: { alignSelf: 'flex-start', marginTop: 12 },
  withThumbnail: { marginLeft: 20, marginTop: 10 },
  segments: { width: '100%', gap: 3, borderRadius: 7, overflow: 'hidden' },
  segment: { flex: 1, height: 14 },
  star: { width: 34, height: 34, margin: 2 },
  pale: { opacity: 0.3 },
  capsule: { backgroundColor: semantic.velvet[0] },
  white: { color: NeutralColors.white },
  whiteIcon: { tintColor: NeutralColors.white },
  number: { ...Fonts.label5, color: NeutralColors.quillInk },
});
