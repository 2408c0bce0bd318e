/*
 * Draws the way to the last milestone as a row of equal pieces, one for each milestone, whatever
 * their thresholds. The share of the current piece comes from useShare, which reads the live row
 * in the screen store; the ring beside the texts uses the same hook, so bar and ring agree.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { Gradient } from '@/ui/layout/Gradient';
import { type Segment, SegmentedProgressBar } from '@/ui/progress/SegmentedProgressBar';
import { kStepsHeight } from '../sharedGoalHeights';
import type { ShownMilestone } from '../stores/SharedGoalRow';
import type { SharedGoalColours } from './sharedGoalColours';

interface MilestoneStepsProps {
  shown: ShownMilestone;
  colours: SharedGoalColours;
}

/** How much of the way to the next milestone lies behind the club. Observable. */
export const useShare = ({ milestone: { threshold }, start }: ShownMilestone): number => {
  const { row } = DependencyContainer.get(ScreenStoreTypes.GuildsSharedGoals);
  // Counts from the milestone's own start, not from zero: with start 100, threshold 300 and
  // progress 150 it is 50 / 200 = 0.25. Progress 350 would give 1.25 and is held at 1; progress 80
  // would give less than nothing and is held at 0.
  return Math.max(0, Math.min((row.progress - start) / (threshold - start), 1));
};

/** A piece of the bar for each milestone. */
export const MilestoneSteps = observer(function MilestoneSteps({ colours, shown }: MilestoneStepsProps) {
  const share = useShare(shown);
  const { length } = shown.config.milestones;
  const renderSegment = ({ isSegmentComplete, segment }: Segment) => {
    // With index 2 and a share of 0.25, the pieces that the bar counts as complete are full, piece
    // 2 is a quarter full, and later ones show the bare track.
    const filled = isSegmentComplete ? 1 : segment === shown.index ? share : 0;
    return (
      <View
        style={[
          styles.step,
          segment === 0 && styles.first,
          segment === length - 1 && styles.last,
          { backgroundColor: colours.track },
        ]}
      >
        {filled > 0 && (
          <Gradient colors={colours.fill} end={kRight} style={[styles.fill, { width: `${filled * 100}%` }]} />
        )}
      </View>
    );
  };
  return (
    <SegmentedProgressBar goal={length} progress={shown.index} renderSegment={renderSegment} style={styles.steps} />
  );
});

const kRight = { x: 1, y: 0 };

const styles = StyleSheet.create({
  /** The box has the right end. */
  steps: { gap: 4, height: kStepsHeight, paddingTop: 15, paddingLeft: 14, paddingRight: 66 },
  step: { flex: 1, height: 14, borderRadius: 4, overflow: 'hidden' },
  first: { borderTopLeftRadius: 7, borderBottomLeftRadius: 7 },
  last: { borderTopRightRadius: 7, borderBottomRightRadius: 7 },
  fill: { height: '100%' },
});
