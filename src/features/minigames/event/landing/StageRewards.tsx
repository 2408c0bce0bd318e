/*
 * Draws the rewards of one stage in a track cell: the first large, up to three more small along
 * the bottom. A reward that stands alone gets more room and a badge with its quantity. The main
 * picture anchors a tooltip that lists the whole stage, including rewards for which the cell has
 * no room.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { AppEvents } from '@/core/events/AppEvents';
import { RewardsCountBadge } from '@/features/economy';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventsLandingScreenRewardTooltip } from './MinigameEventsLandingScreenRewardTooltip';
import { RewardPicture } from './RewardPicture';
import { rewardsOf } from './stageOf';
import { kMinigameRewardCellCurrentSize, kMinigameRewardCellSize, kTooltipEventPrefix } from './trackMeasures';

interface StageRewardsProps {
  event: MinigameEvent;
  stage: number;
  isLarge: boolean;
}

/** More are not shown beside the main one. */
const kSideRewards = 3;
/**
 * The group is laid out at one size and enlarged by a transform, so the positions inside it need
 * no second set of numbers.
 */
const kLargeScale = kMinigameRewardCellCurrentSize / kMinigameRewardCellSize;

/** The place that a stage's tooltip points at. */
const MainReward = ({ productId, isAlone }: { productId: string; isAlone: boolean }) => (
  <View style={isAlone ? styles.alone : styles.main}>
    <RewardPicture productId={productId} />
  </View>
);
/**
 * Wrapped once at module level. Wrapping during a render would make a new component type each
 * time, and React would mount the anchor anew.
 */
const MainRewardWithTooltip = withTooltip(MainReward);

/** What is asked for by a tour. */
interface TooltipData {
  readonly showFTUE?: boolean;
}

/** What a stage brings: one thing large, others small beside it. */
export const StageRewards = observer(function StageRewards({ event, stage, isLarge }: StageRewardsProps) {
  const [main, ...others] = rewardsOf(event, stage);
  // A stage without rewards draws nothing, so it has no anchor for a tooltip either.
  if (!main) return null;
  const sides = others.slice(0, kSideRewards);
  // One side reward takes the larger single place, and three take left, middle and right. With
  // two, `placeOf` sends index 1 to the right and leaves the middle free. Of five rewards, one is
  // main, three stand beside it and the fifth is left out.
  const places = sides.length === 1 ? [styles.only] : [styles.left, styles.middle, styles.right];
  // Two stand at both ends.
  const placeOf = (index: number) => (sides.length === 2 && index === 1 ? styles.right : places[index]);
  // The event name ends in the stage number, so each stage's tooltip is asked for separately. The
  // badge lies outside the scaled group and therefore needs its own large and small styles.
  return (
    <View style={styles.whole}>
      <View style={[styles.group, isLarge && styles.large]}>
        <MainRewardWithTooltip
          productId={main.product.product_identifier}
          isAlone={sides.length === 0}
          event={`${kTooltipEventPrefix}${stage}`}
          hideEvent={AppEvents.HideMinigameEventsStageRewardTooltip}
          tooltipPosition="above"
          verticalDistanceBetweenTooltipAndComponent={2}
          useStandardTooltip
          arrowAlignment="center"
          tooltipContent={(data?: TooltipData) => (
            <MinigameEventsLandingScreenRewardTooltip
              isForcedFTUE={data?.showFTUE ?? false}
              stage={stage}
              minigameEvent={event}
            />
          )}
        />
        {sides.map(({ product }, index) => (
          <View key={product.product_identifier} style={placeOf(index)}>
            <RewardPicture productId={product.product_identifier} />
          </View>
        ))}
      </View>
      {sides.length === 0 && (
        <RewardsCountBadge
          count={main.quantity}
          badgeStyle={[styles.badge, isLarge ? styles.badgeLarge : styles.badgeSmall]}
          badgeTextStyle={isLarge ? styles.countLarge : styles.countSmall}
        />
      )}
    </View>
  );
});

/**
 * In the group's width of 78 the three places cover 3 to 23, 29 to 49 and 55 to 75, with gaps of
 * 6. `only` overrides the size after spreading this, so the order there matters.
 */
const small = { position: 'absolute', width: 20, height: 20, bottom: 4 } as const;

const styles = StyleSheet.create({
  whole: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  group: { width: 78, height: 62, alignItems: 'center', justifyContent: 'center' },
  large: { transform: [{ scale: kLargeScale }] },
  alone: { width: 56, height: 56 },
  main: { width: 45, height: 45, marginBottom: 10 },
  only: { ...small, left: 2, width: 27, height: 27 },
  left: { ...small, left: 3 },
  middle: { ...small, left: 29 },
  right: { ...small, right: 3 },
  badge: { left: 'auto', right: 6, height: 18, minWidth: 26, padding: 0, paddingHorizontal: 5 },
  badgeLarge: { bottom: 7 },
  badgeSmall: { bottom: 3 },
  countLarge: { fontSize: 14 },
  countSmall: { fontSize: 12 },
});
