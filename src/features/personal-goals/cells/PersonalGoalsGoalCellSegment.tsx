/*
 * Draws one step of a chain's bar: a track with its filled part, then the product and the points
 * it pays, where there are any. The pieces come in a fragment, so they lie directly in the
 * caller's row and the segment takes the width that is left. Reward looks its product up in the
 * economy and ties the picture's press to its tooltip through one event name.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View, type HostInstance } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { PointsPicture } from '@/features/season-pass';
import { DoneMark } from './DoneMark';
import { Gradient } from '@/ui/layout/Gradient';
import { DynamicWrappedThumbnail } from '@/ui/tooltip/anchors/DynamicWrappedThumbnail';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { FontNames } from '@/ui/theme/tokens';
import type { GoalRowColours } from './goalRowColours';

interface PersonalGoalsGoalCellSegmentProps {
  colours: Pick<GoalRowColours, 'fill' | 'points' | 'track'>;
  /** Its place, from 0. */
  segment: number;
  /**
   * Goes before share: a complete segment is full whatever share says, and a mark replaces its
   * points.
   */
  isSegmentComplete: boolean;
  /** How far the player is in the current one, from 0 to 1. */
  share?: number;
  /** What the step pays, after its segment. */
  points?: number | undefined;
  rewardProductId?: string | undefined;
  /**
   * Undefined leaves the number out of the tooltip.
   */
  rewardQuantity?: number | undefined;
  /**
   * Separate from isSegmentComplete, so a step can be complete while its product is still shown as
   * unclaimed.
   */
  isRewardClaimed?: boolean;
  setRewardImageRef?: (view: HostInstance | null) => void;
}

/**
 * Wrapped once for the module. Wrapping during a render would make a new component type each time
 * and mount the thumbnail anew.
 */
const ThumbnailWithTooltip = withTooltip(DynamicWrappedThumbnail);

/** One step of a chain: a piece of the bar, and what it pays. */
export const PersonalGoalsGoalCellSegment = observer((props: PersonalGoalsGoalCellSegmentProps) => {
  const { colours, isSegmentComplete, points, rewardProductId, share = 0 } = props;
  // A share of 0.4 gives a width of 40%, 1.3 is cut to 1 and -0.2 to 0. At 0 no fill is mounted at
  // all.
  const filled = isSegmentComplete ? 1 : Math.max(0, Math.min(share, 1));
  return (
    <>
      <View style={[styles.segment, { backgroundColor: colours.track }]}>
        {filled > 0 && (
          <Gradient colors={colours.fill} end={{ x: 1, y: 0 }} style={[styles.fill, { width: `${filled * 100}%` }]} />
        )}
      </View>
      {rewardProductId !== undefined && <Reward {...props} rewardProductId={rewardProductId} />}
      {points !== undefined &&
        (isSegmentComplete ? (
          <DoneMark />
        ) : (
          <View style={styles.points}>
            <PointsPicture style={styles.key} />
            <Text allowFontScaling={false} style={[styles.count, { color: colours.points }]}>
              {points}
            </Text>
          </View>
        ))}
    </>
  );
});

type RewardProps = PersonalGoalsGoalCellSegmentProps & { rewardProductId: string };

const Reward = observer(({ rewardProductId, rewardQuantity, isRewardClaimed, setRewardImageRef }: RewardProps) => {
  // An unknown product takes no room, and the bar is drawn as if the step paid none.
  if (!DependencyContainer.get(DomainStoreTypes.Economy).productMap.has(rewardProductId)) return null;
  // The product id keeps a press from opening the tooltips of other products.
  const event = `${AppEvents.ShowPGLSegmentRewardTooltip}:${rewardProductId}`;
  // The count lets the text fit the number. With a quantity of 3 the tooltip puts "3" before the
  // name; without one, Infinity is the count and the name stands alone.
  const name = loc(rewardProductId, { count: rewardQuantity ?? Infinity });
  return (
    <View ref={setRewardImageRef} collapsable={false} style={styles.reward}>
      <ThumbnailWithTooltip
        assetUrl={rewardProductId}
        event={event}
        tooltipPosition="above"
        tooltipText={rewardQuantity === undefined ? name : `${rewardQuantity} ${name}`}
        onPressed={() => DependencyContainer.get(ServiceTypes.EventEmitter).emit(event, {})}
        style={[styles.thumbnail, isRewardClaimed && styles.claimed]}
      />
      {isRewardClaimed && <DoneMark style={styles.check} />}
    </View>
  );
});

/**
 * The reward is 22 wide with margins of -10 and -12, so it takes 22 - 10 - 12 = 0 of the row. It
 * overlaps the segments beside it without moving them, and its zIndex keeps it above the next one.
 */
const styles = StyleSheet.create({
  segment: { flex: 1, height: 12, borderRadius: 6, overflow: 'hidden' },
  fill: { height: '100%' },
  points: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  key: { width: 24, height: 19 },
  count: { fontFamily: FontNames.museo700, fontSize: 14 },
  reward: { width: 22, height: 22, marginLeft: -10, marginRight: -12, zIndex: 1 },
  thumbnail: { width: 22, height: 22 },
  claimed: { opacity: 0.9 },
  check: { position: 'absolute' },
});
