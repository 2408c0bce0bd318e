/*
 * Draws one reward of the row: its box, a badge if it has one, and the stars it takes. The state
 * comes from comparing the player's total with this reward's goal and the one before, so a cell
 * needs to know nothing of its other neighbours.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { getTierBoxImage } from '@/features/rewards';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import { FittingText } from '@/ui/platform/FittingText';
import { AccentColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { SoloLadderColors } from '../featureColours';
import { badgeIn, type IntervalReward } from '../models/intervalRewards';

/**
 * Shared with the list, which multiplies it by the index to find a cell. The cell's style uses it
 * too, so both change together; a margin around the cell would break the sum.
 */
export const kRewardCellWidth = 84;

/**
 * Both star counts are totals from the start of the ladder, not stars gained since the last
 * reward.
 */
interface SoloChallengeMasteryInfoDialogItemCellProps {
  reward: IntervalReward;
  /** The stars for the reward before it; 0 for the first. */
  previousStarGoal: number;
  /** All stars that the player has. */
  progress: number;
}

/** A box for a number of stars: it is earned already, the next one, or still to come. */
export const SoloChallengeMasteryInfoDialogItemCell = observer(function SoloChallengeMasteryInfoDialogItemCell({
  previousStarGoal,
  progress,
  reward,
}: SoloChallengeMasteryInfoDialogItemCellProps) {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  // Chosen on the first render and then kept: another reward given to the same mounted cell would
  // not change the badge.
  const [badge] = useState(() => badgeIn(reward)?.imageUrl);
  const { starGoal } = reward;
  // With goals of 10, 25 and 40 and 12 stars, the first is earned. Reaching a goal exactly is
  // enough: at 25 stars the second is earned as well.
  const isEarned = progress >= starGoal;
  // In the same example 25 is current, since 10 <= 12, and shows '12/25'. The cell for 40 is not,
  // since 25 is more than 12, and shows 'x40'. At 25 stars the mark passes to 40, so no gap is
  // left between two cells.
  const isCurrent = !isEarned && previousStarGoal <= progress;
  const box = getTierBoxImage(economyStore.getPackageModel(reward.id ?? '')?.thumbnail_image, false);
  return (
    <View style={[styles.cell, isCurrent && styles.current]}>
      <View style={styles.prize}>
        <Image
          source={box}
          style={[styles.box, badge !== undefined && styles.besideBadge, isEarned && styles.earned]}
        />
        {badge && <RemoteImage uri={badge} style={styles.badge} />}
        {isEarned && (
          <View style={styles.check}>
            <Image source={Images.icon_checkmark_without_container} style={styles.tick} />
          </View>
        )}
      </View>
      <View style={styles.stars}>
        <Image source={Images.icon_star_mastery_small_on} style={styles.star} />
        <FittingText numberOfLines={1} style={styles.count}>
          {isCurrent ? `${progress}/${starGoal}` : `x${starGoal}`}
        </FittingText>
      </View>
    </View>
  );
});

/**
 * The prize has a fixed size, and badge and check mark are positioned absolutely inside it. They
 * lie over the box without moving the row of stars below, so cells in different states line up.
 * Only the box fades when earned, not the check mark on it.
 */
const styles = StyleSheet.create({
  cell: { alignItems: 'center', width: kRewardCellWidth, paddingVertical: 10, borderRadius: 14 },
  current: { backgroundColor: SoloLadderColors.nextGround[0] },
  prize: { alignItems: 'center', justifyContent: 'center', width: 70, height: 60 },
  box: { width: 66, height: 58, resizeMode: 'contain' },
  earned: { opacity: 0.55 },
  besideBadge: { marginLeft: 14 },
  badge: { position: 'absolute', left: 0, bottom: 0, width: 34, height: 34 },
  check: {
    position: 'absolute',
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: AccentColors.leaf,
  },
  tick: { width: 16, height: 16 },
  stars: { flexDirection: 'row', alignItems: 'center', gap: 3, marginTop: 6 },
  star: { width: 17, height: 17, resizeMode: 'contain' },
  count: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 15, color: NeutralColors.quillInk },
});
