import { StyleSheet, View } from 'react-native';
import type { SeasonReward } from '@/features/challenges';
import type { Spot } from '@/ui/tour/useSpots';
import { SeasonPassRewardCell } from '../path/SeasonPassRewardCell';

interface SeasonPassHighlightedRewardProps {
  reward: SeasonReward;
  isReached: boolean;
  /** Where the path has it. */
  spot: Spot;
}

/** A copy of a reward, to look at while the path is dark. */
export const SeasonPassHighlightedReward = ({ isReached, reward, spot }: SeasonPassHighlightedRewardProps) => (
  <View style={[styles.reward, { top: spot.y, left: spot.x, width: spot.width, height: spot.height }]}>
    <SeasonPassRewardCell reward={reward} isReached={isReached} />
  </View>
);

const styles = StyleSheet.create({ reward: { position: 'absolute', pointerEvents: 'none' } });
