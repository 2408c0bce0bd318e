/*
 * Draws the panel with the player's win streak and the stars collected towards the next reward.
 * Both halves read from the flow's scene and are observers of their own, so a change in one need
 * not redraw the other. The streak half pulses when the flow's counter changes and opens the
 * streak dialog when pressed. The star half works out which reward to show, fills the bar towards
 * it, and opens the list of star rewards.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { easings } from '@/ui/animation/easings';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { GoalFill } from '@/ui/progress/GoalFill';
import { PackageThumbnail } from '@/ui/progress/PackageThumbnail';
import { ProgressBar } from '@/ui/progress/ProgressBar';
import { ProgressText } from '@/ui/progress/ProgressText';
import { FontNames, NeutralColors, velvetShadows } from '@/ui/theme/tokens';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { SoloLadderColors } from '../featureColours';
import { placeOfNextReward } from '../models/intervalRewards';
import { SoloChallengeStreakState } from '../models/winStreak';
import { showStarRewards } from '../progress/ladderDialogs';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import { SoloChallengeStreakProgress } from '../streaks/SoloChallengeStreakProgress';
import type { LadderFlow } from './LadderFlow';
import './texts/ladderTexts';

/** Wins in a row, and the stars on the way to the next box. */
export const StarPanel = observer(function StarPanel({ flow }: { flow: LadderFlow }) {
  // Without streaks the star half has the panel to itself.
  const { isStreaksEnabled } = flow.scene.series.soloChallengeStore;
  return (
    <Gradient colors={SoloLadderColors.boxGround} style={styles.panel}>
      {isStreaksEnabled && <Streak flow={flow} />}
      <Stars flow={flow} />
    </Gradient>
  );
});

const Streak = observer(function Streak({ flow }: { flow: LadderFlow }) {
  const streaks = DependencyContainer.get(ScreenStoreTypes.SoloChallengeStreak);
  const { multiSoloChallengeType: multiType, streakState } = flow.scene.series.soloChallengeStore;
  // The initializer runs on the first render alone, so the same animated value lasts as long as
  // the component does.
  const [scale] = useState(() => new Animated.Value(1));
  const { streakPulses } = flow;
  // An effect event sees the streak state of the latest render without making it a dependency. A
  // change of state alone therefore starts no pulse; the counter has to move.
  const pulse = useEffectEvent(() => {
    // A counter at 0 means that nothing has asked for a pulse yet, which keeps the first mount
    // still. If the panel mounts with the counter already above 0, it does pulse.
    if (streakPulses === 0 || streakState !== SoloChallengeStreakState.Active || isMotionReduced()) return undefined;
    const to = (toValue: number) =>
      Animated.timing(scale, { toValue, duration: 250, easing: easings.inOutQuad, useNativeDriver: true });
    // Grows to 1.15 and back to 1, 250 milliseconds each way.
    const pulse = Animated.sequence([to(1.15), to(1)]);
    pulse.start();
    // The effect hands this on as its cleanup, so a running pulse stops before the next one starts
    // and when the panel goes away.
    return () => pulse.stop();
  });
  // Must go on returning what pulse returns, or the cleanup is lost.
  useEffect(() => pulse(), [streakPulses]);
  return (
    <Animated.View style={{ transform: [{ scale }] }}>
      <SoloChallengeStreakProgress
        multiType={multiType}
        size={54}
        progressBarWidth={6}
        segmentWidth={2.5}
        progressBackgroundColor={SoloLadderColors.starsTrack}
        showStreakValue
        textStyle={styles.streak}
        style={styles.ring}
        onPress={() => {
          SoloChallengeTaxonomy.trackStreaksLadderIconClicked(multiType);
          return streaks.showStreakInfoDialog(multiType);
        }}
      />
    </Animated.View>
  );
});

const Stars = observer(function Stars({ flow }: { flow: LadderFlow }) {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const isNarrow = useIsNarrow();
  const { sequence, series, starCount } = flow.scene;
  const { intervalRewards, masteryStarTotal } = sequence;
  // Undefined once no reward lies ahead, or when the sequence has none. The text and the goal
  // below both depend on this.
  const next = intervalRewards[placeOfNextReward(intervalRewards, starCount)];
  // With all boxes reached, the last one stays on show beside a full bar.
  const reward = next ?? intervalRewards.at(-1);
  // A sequence without interval rewards measures the stars against the mastery total, and the text
  // about boxes is left out.
  const goal = reward?.starGoal ?? masteryStarTotal;
  // With 7 stars and the next goal at 10, 3 are missing and the bar stands at 7 of 10. With 12
  // stars and a last goal of 10, the difference of -2 becomes 0 and the bar is held at 10 of 10.
  const missing = Math.max(goal - starCount, 0);
  // The thumbnail is drawn only if the store has a package for the reward.
  const box = economyStore.getPackageModel(reward?.id ?? '');
  return (
    <BetterTouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.9}
      onPress={() => {
        // Counted before the dialog opens, so the press is on record whatever comes of
        // showStarRewards.
        SoloChallengeTaxonomy.trackMasteryRewardsMiniDialogClicked(sequence.challengeModel.id);
        return showStarRewards(series);
      }}
      style={styles.stars}
    >
      <View style={styles.progress}>
        <View style={styles.texts}>
          <FittingText numberOfLines={1} style={styles.count}>
            {sprintf(loc('solo_series_star_count', { count: starCount }), starCount)}
          </FittingText>
          {!isNarrow && reward && (
            <FittingText numberOfLines={1} style={styles.missing}>
              {next ? sprintf(loc('solo_series_stars_to_box'), missing) : loc('solo_series_all_star_boxes')}
            </FittingText>
          )}
        </View>
        <View>
          <ProgressBar
            enableAnimation
            progress={Math.min(starCount, goal)}
            goal={goal}
            renderBar={() => <GoalFill />}
            renderText={shown => <ProgressText>{sprintf(loc('progress_of_goal'), shown, goal)}</ProgressText>}
            style={[
              styles.bar,
              { backgroundColor: sequence.progressBarBackgroundColor ?? SoloLadderColors.starsTrack },
            ]}
          />
          <Image source={Images.icon_star_mastery_small_on} style={styles.star} />
        </View>
      </View>
      {box && <PackageThumbnail packageModel={box} style={styles.box} />}
    </BetterTouchableOpacity>
  );
});

/**
 * The ring's radius of 27 is half of the size of 54 given to the streak's progress, which makes it
 * a circle. The star hangs over the left end of the bar by its negative offsets.
 */
const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 66,
    marginHorizontal: 12,
    paddingHorizontal: 8,
    borderRadius: 18,
    boxShadow: velvetShadows.pill(SoloLadderColors.starsBack),
  },
  ring: { borderRadius: 27 },
  streak: { fontSize: 13, lineHeight: 14 },
  stars: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingLeft: 12 },
  progress: { flex: 1, marginRight: 8, gap: 6 },
  texts: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  count: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 19, color: NeutralColors.white },
  missing: { flexShrink: 1, fontFamily: FontNames.museo500, fontSize: 13, color: SoloLadderColors.starsText },
  bar: { height: 18 },
  star: { position: 'absolute', left: -7, top: -6, width: 29, height: 30 },
  box: { width: 54, height: 48 },
});
