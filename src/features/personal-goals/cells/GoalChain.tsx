/*
 * Draws a chained challenge as a bar with one segment for each goal. The goal passed in decides
 * which segment is partly filled, while the challenge supplies the points of the others and the
 * package at the end. A press on that package opens its preview.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import type { PersonalChallengeModel, PersonalGoalModel } from '@/features/challenges';
import { showBoxPreview } from '@/features/rewards';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { SegmentedProgressBar } from '@/ui/progress/SegmentedProgressBar';
import { DynamicThumbnail } from '@/ui/tooltip/anchors/DynamicWrappedThumbnail';
import { kSegmentedProgressHeight } from './goalCellHeights';
import type { GoalRowColours } from './goalRowColours';
import { PersonalGoalsGoalCellSegment } from './PersonalGoalsGoalCellSegment';

interface GoalChainProps {
  challenge: PersonalChallengeModel;
  /** The one that is next. */
  goal: PersonalGoalModel;
  /** Where it begins to count. */
  start: number;
  colours: GoalRowColours;
}

/** The steps of a chain with what each of them pays, and at the end what the whole of it brings. */
export const GoalChain = observer(({ challenge, goal, start, colours }: GoalChainProps) => {
  // Just the first package is shown. With an empty list this is undefined, and the last segment
  // shows points like the rest.
  const [packageId] = challenge.rewards.packages;
  // Progress runs on through the chain, so the part before this goal is taken off. With start 10,
  // target 30 and progress 15 the share is 5 / 20 = 0.25.
  const share = goal.completed ? 1 : (goal.progress - start) / (goal.goal_value - start);
  return (
    <SegmentedProgressBar
      goal={challenge.numGoals}
      progress={goal.index}
      style={styles.chain}
      renderSegment={({ segment, isSegmentComplete }) => {
        // Segments count from 0: in a chain of five the box stands at segment 4.
        const isBox = packageId !== undefined && segment === challenge.numGoals - 1;
        return (
          <>
            <PersonalGoalsGoalCellSegment
              colours={colours}
              segment={segment}
              isSegmentComplete={isSegmentComplete}
              share={segment === goal.index ? share : 0}
              points={isBox ? undefined : (challenge.progress[segment]?.rewards.personal_points ?? 0)}
            />
            {isBox && (
              <BetterTouchableOpacity onPress={() => showBoxPreview(packageId)}>
                <DynamicThumbnail assetUrl={packageId} resizeMode="contain" style={styles.box} />
              </BetterTouchableOpacity>
            )}
          </>
        );
      }}
    />
  );
});

const styles = StyleSheet.create({
  chain: {
    alignItems: 'center',
    gap: 4,
    height: kSegmentedProgressHeight,
    paddingHorizontal: 14,
  },
  box: { width: 32, height: 28 },
});
