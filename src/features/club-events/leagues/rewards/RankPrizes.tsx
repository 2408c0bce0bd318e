/*
 * Lays out the prizes of one rank as a row of pictures, and lets a press open a tooltip about the
 * pressed prize. Button and tooltip are linked by an event name alone, which the press sends
 * through the shared event emitter. The tier cells of a league open their tooltips through the
 * same `openTooltip`.
 */
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { kAtOnce } from '@/ui/tooltip/kAtOnce';
import type { RankRewards } from '../models/GuildsLeaderboardRewardConfigModel';
import { GuildsLeagueTierRewardTooltip } from './GuildsLeagueTierRewardTooltip';
import { PrizePicture } from './PrizePicture';
import { nameOfPrize, type Prize, prizesIn } from './prizes';

interface PrizeButtonProps {
  prize: Prize;
  height: number;
  onPress: () => unknown;
}

const PrizeButton = ({ height, onPress, prize }: PrizeButtonProps) => (
  <BetterTouchableOpacity accessibilityRole="button" accessibilityLabel={nameOfPrize(prize)} onPress={onPress}>
    <PrizePicture prize={prize} height={height} />
  </BetterTouchableOpacity>
);
/**
 * Stands at module level so that its type stays the same between renders.
 */
const PrizeButtonWithTooltip = withTooltip(PrizeButton);

export const openTooltip = (event: string): unknown =>
  DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(event, kAtOnce);

interface RankPrizesProps {
  rewards: RankRewards | undefined;
  rank: number;
  height: number;
}

/** What a rank brings to every member of the club. A press says more. */
export const RankPrizes = ({ height, rank, rewards }: RankPrizesProps) => (
  <View style={styles.prizes}>
    {prizesIn(rewards).map((prize, index) => {
      // The rank is part of the name because the same product can stand in several rows at once;
      // without it, their events would share a name. For the second prize of rank 3 the name ends
      // in `_3_1`.
      const event = `${prize.productId}_${rank}_${index}`;
      // The tooltip takes a record of rewards by product id, so the one prize is wrapped in such a
      // record. Product ids are unique within a rank, being the keys of its rewards, and can serve
      // as React keys.
      return (
        <PrizeButtonWithTooltip
          key={prize.productId}
          event={event}
          tooltipContent={() => <GuildsLeagueTierRewardTooltip rewards={{ [prize.productId]: prize }} />}
          tooltipMinScreenMargin={16}
          useStandardTooltip
          useDynamicPositioning
          prize={prize}
          height={height}
          onPress={() => openTooltip(event)}
        />
      );
    })}
  </View>
);

const styles = StyleSheet.create({ prizes: { flexDirection: 'row', alignItems: 'center', gap: 7, paddingRight: 4 } });
