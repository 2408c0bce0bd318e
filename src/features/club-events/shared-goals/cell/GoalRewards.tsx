/*
 * Lays out the first rewards of a milestone as picture and amount, and hands their native views to
 * the RewardViews it is given. The caller owns that object, so the places of the pictures are
 * known outside this component too.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames } from '@/ui/theme/tokens';
import type { MilestoneRewards } from '../models/sharedGoal';
import { rewardPicture } from './rewardPicture';
import type { RewardViews } from './RewardViews';

interface GoalRewardsProps {
  rewards: MilestoneRewards;
  color: string;
  /**
   * Must be the same object that the claim receives, or the claim would look at views that were
   * never filled in.
   */
  views: RewardViews;
}

/** The number for which there is room. */
const kMost = 2;

/** What a milestone pays. */
export const GoalRewards = observer(function GoalRewards({ color, rewards, views }: GoalRewardsProps) {
  // Of three rewards only the first two entries get a picture and a ref. The empty view after them
  // marks the end of the row; collapsable is off because a native view with nothing to draw could
  // otherwise be removed on Android and leave nothing to measure.
  return (
    <View style={styles.rewards}>
      {Object.entries(rewards)
        .slice(0, kMost)
        .map(([productId, { quantity }]) => (
          <View
            key={productId}
            accessible
            role="img"
            accessibilityLabel={`${quantity} ${loc(productId, { count: quantity })}`}
            style={styles.reward}
          >
            <Image
              ref={views.setDooberRewardImageRef(productId)}
              source={rewardPicture(productId) ?? {}}
              style={styles.picture}
            />
            <FittingText numberOfLines={1} style={[styles.count, { color }]}>
              {numberText(quantity)}
            </FittingText>
          </View>
        ))}
      <View ref={views.takeEnd} collapsable={false} style={styles.end} />
    </View>
  );
});

/**
 * The end has the size of a picture, so it can stand in for one as a place.
 */
const styles = StyleSheet.create({
  rewards: { flexDirection: 'row', alignItems: 'center', gap: 16, flex: 1 },
  reward: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  picture: { width: 28, height: 28, resizeMode: 'contain' },
  count: { fontFamily: FontNames.museo700, fontSize: 16, lineHeight: 20 },
  end: { width: 28, height: 28 },
});
