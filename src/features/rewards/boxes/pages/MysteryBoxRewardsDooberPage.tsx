/*
 * Shows a single special reward zooming in above its progress bar, with a footer from the caller.
 * The page does not listen for the animation's end: a timer that starts on mounting reports it
 * after a fixed time, and unmounting cancels it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { kRewardsFlowBarAnimationDelay } from '@/ui/animation/rewardTimings';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ProductRewardCell } from '@/ui/rewards/ProductRewardCell';
import { cellPropsOf } from '../../cells/RewardsConclusionGrid';
import type { MysteryBoxSpecialReward } from '../../models/MysteryBoxRewardsData';

interface MysteryBoxRewardsDooberPageProps {
  /**
   * Brings its own progress bar; this page only gives it a place.
   */
  reward: MysteryBoxSpecialReward;
  onAnimationFinished: () => unknown;
  renderFooter: () => ReactNode;
}

/** Milliseconds: the bar has filled by then, and the player has seen it. */
const kShown = kRewardsFlowBarAnimationDelay + 2800;

/** One reward and what it fills up. */
export const MysteryBoxRewardsDooberPage = (props: MysteryBoxRewardsDooberPageProps) => {
  const { reward, onAnimationFinished, renderFooter } = props;
  useMountEffect(() => {
    // The callback is the one from the first render, so it must not rely on values that change
    // later.
    const timer = setTimeout(onAnimationFinished, kShown);
    return () => clearTimeout(timer);
  });
  return (
    <View pointerEvents="box-none" style={styles.page}>
      <View style={styles.reward}>
        <ZoomInView spring>
          <ProductRewardCell
            {...cellPropsOf(reward)}
            wrapperStyle={styles.cell}
            iconStyle={styles.icon}
            lottieStyle={styles.icon}
            badgeStyle={styles.badge}
          />
        </ZoomInView>
        <View style={styles.progress}>{reward.renderProgressBar()}</View>
      </View>
      {renderFooter()}
    </View>
  );
};

/**
 * The other measures follow from it: the cell is 150 + 30 = 180 wide, and the badge starts at 150
 * / 2 + 20 = 95 from the left.
 */
const kSize = 150;

const styles = StyleSheet.create({
  page: { flex: 1 },
  reward: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  cell: { width: kSize + 30, height: kSize + 30 },
  icon: { width: kSize, height: kSize },
  badge: { left: kSize / 2 + 20, bottom: 18 },
  progress: { width: '100%', marginTop: 16 },
});
