import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import { Animated, type HostInstance, StyleSheet, View } from 'react-native';
import { ScreenStoreTypes } from '@/core/container';
import { type SeasonReward, SeasonRewardType } from '@/features/challenges';
import { useAnimatedToggle } from '@/ui/animation/useAnimatedToggle';
import { useDependency } from '@/ui/hooks/useDependency';
import { Gradient } from '@/ui/layout/Gradient';
import { radii } from '@/ui/theme/tokens';
import { SeasonPassColor, SeasonPathColors } from '../featureColours';
import type { SeasonThemeConfig } from '../models/SeasonTheme';
import SeasonPassRewardThumbnail from './SeasonPassRewardThumbnail';

interface SeasonPassRewardCellProps {
  reward: SeasonReward;
  /** The climb has come to its level. */
  isReached: boolean;
  innerRef?: Ref<HostInstance> | undefined;
}

/** What a level gives on one side of the path: on a lit card once it is reached, as if under water before. */
export const SeasonPassRewardCell = observer(function SeasonPassRewardCell({
  innerRef,
  isReached,
  reward,
}: SeasonPassRewardCellProps) {
  const theme = useDependency(ScreenStoreTypes.SeasonPass).currentSeasonThemeConfig;
  const light = useAnimatedToggle(isReached);
  if (!reward.packageModel?.package_identifier) return null;
  const isVip = reward.type === SeasonRewardType.VIP;
  const { frame, panel } = isVip ? vipColours : freeColours(theme);
  return (
    <View ref={innerRef} collapsable={false} style={styles.cell}>
      <View style={[styles.ahead, isVip && styles.vipAhead]} />
      <Animated.View style={[styles.whole, { opacity: light }]}>
        <Gradient colors={frame} style={styles.frame} />
        <Gradient colors={panel} style={styles.panel} />
      </Animated.View>
      <SeasonPassRewardThumbnail reward={reward} />
    </View>
  );
});

/** A level without a reward on this side. */
export const NoReward = ({ isReached }: { isReached: boolean }) => (
  <View style={[styles.cell, isReached ? styles.noneOnSand : styles.noneInSea]} />
);

const mirrored = (start: string, end: string) => [start, end, start];

const vipColours = {
  frame: mirrored(SeasonPassColor.gradientVipStart, SeasonPassColor.gradientVipEnd),
  panel: SeasonPathColors.vipPanel,
};

const freeColours = (theme: SeasonThemeConfig | undefined) => ({
  frame: mirrored(
    theme?.freeGradientColor?.start ?? SeasonPassColor.gradientFreeStart,
    theme?.freeGradientColor?.end ?? SeasonPassColor.gradientFreeEnd,
  ),
  panel: [
    theme?.rewardPanelColor?.start ?? SeasonPassColor.rewardFramePanel,
    theme?.rewardPanelColor?.end ?? SeasonPassColor.rewardFramePanel,
  ],
});

/** The frame shows below its panel, as the back of a card. */
const kBack = 3;

const styles = StyleSheet.create({
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: radii.card },
  whole: StyleSheet.absoluteFill,
  frame: { position: 'absolute', top: kBack, right: 0, bottom: -kBack, left: 0, borderRadius: radii.card },
  panel: { ...StyleSheet.absoluteFill, borderRadius: radii.card },
  ahead: {
    ...StyleSheet.absoluteFill,
    borderWidth: 1.5,
    borderColor: SeasonPathColors.inSeaRing,
    borderRadius: radii.card,
    backgroundColor: SeasonPathColors.inSea,
  },
  vipAhead: { borderWidth: 2, borderColor: SeasonPassColor.gradientVipStart },
  noneOnSand: { backgroundColor: SeasonPathColors.noReward },
  noneInSea: { borderWidth: 1.5, borderColor: SeasonPathColors.inSeaRing },
});
