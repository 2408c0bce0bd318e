/*
 * Draws the background of a reward as three layers on top of each other, none of which takes
 * touches. The lowest switches at once between the look ahead of the climb and the print of a
 * claimed reward. Above it, the lit card and the card that calls for a claim fade in and out, each
 * driven by its own toggle. Free rewards take their colours from the season's theme, VIP ones from
 * fixed values.
 */
import { observer } from 'mobx-react-lite';
import { Animated, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { useAnimatedToggle } from '@/ui/animation/useAnimatedToggle';
import { Gradient } from '@/ui/layout/Gradient';
import { radii } from '@/ui/theme/tokens';
import { SeasonPassColor, SeasonPathColors } from '../../featureColours';
import type { SeasonThemeConfig } from '../../models/SeasonTheme';
import { RewardRays } from './RewardRays';

interface RewardCardProps {
  isVip: boolean;
  /** The climb has come to its level. */
  isReached: boolean;
  isClaimed: boolean;
  canClaim: boolean;
}

/** What a reward lies on: as if under water, then a lit card, with rays while it can be claimed, and in the end its print in the sand. */
export const RewardCard = observer(function RewardCard({ canClaim, isClaimed, isReached, isVip }: RewardCardProps) {
  const theme = DependencyContainer.get(ScreenStoreTypes.SeasonPass).currentSeasonThemeConfig;
  // Claiming turns this off again, so the lit card fades out and uncovers the print below it.
  const light = useAnimatedToggle(isReached && !isClaimed);
  const call = useAnimatedToggle(canClaim);
  const { frame, panel } = isVip ? vipColours : freeColours(theme);
  const toClaim = isVip ? vipToClaim : freeToClaim(theme);
  // A reward that is claimed but not yet reached by the climb keeps the look of those ahead; the
  // print needs both. The rays are mounted just while a claim is possible, so they go at once,
  // while their layer still fades.
  return (
    <View style={styles.whole}>
      <View style={isClaimed && isReached ? styles.claimed : [styles.ahead, isVip && styles.vipAhead]} />
      <Animated.View style={[styles.whole, { opacity: light }]}>
        <Gradient colors={frame} style={styles.frame} />
        <Gradient colors={panel} style={styles.panel} />
      </Animated.View>
      <Animated.View style={[styles.whole, { opacity: call }]}>
        <View style={[styles.glow, { backgroundColor: toClaim.back }]} />
        <Gradient colors={toClaim.panel} style={styles.panel}>
          {canClaim && <RewardRays isFaint={isVip} />}
        </Gradient>
      </Animated.View>
    </View>
  );
});

/**
 * Repeats the first colour at the end, so that the gradient is symmetrical: A and B become A, B,
 * A.
 */
const mirrored = (start: string, end: string) => [start, end, start];

const vipColours = {
  frame: mirrored(SeasonPassColor.gradientVipStart, SeasonPassColor.gradientVipEnd),
  panel: SeasonPathColors.vipPanel,
};
const vipToClaim = { panel: SeasonPathColors.vipToClaim, back: SeasonPathColors.vipToClaimBack };

/**
 * A function, unlike the VIP colours, because the theme can change or be missing. Each colour
 * falls back by itself, and without a theme both ends of the panel are the same, which makes it
 * flat.
 */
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

/**
 * The theme's gradient is turned round here, from end to start, against the order in the frame.
 * Without it the fixed panel is used whole.
 */
const freeToClaim = (theme: SeasonThemeConfig | undefined) => ({
  panel: theme?.freeGradientColor
    ? [theme.freeGradientColor.end, theme.freeGradientColor.start]
    : SeasonPathColors.freeToClaim,
  back: theme?.progressGradientColor?.end ?? SeasonPathColors.freeToClaimBack,
});

/** The frame shows below its panel, as the back of a card. */
const kBack = 3;
/**
 * How far the back shows below the panel while a claim is possible, 2 more than for a lit card.
 * The glow's shadow is moved up by the same 5, which puts it level with the panel again; its
 * spread of 6 then makes an even ring, reaching 1 beyond the back at the lower edge.
 */
const kClaimBack = 5;

const styles = StyleSheet.create({
  whole: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  frame: { position: 'absolute', top: kBack, right: 0, bottom: -kBack, left: 0, borderRadius: radii.card },
  panel: { ...StyleSheet.absoluteFill, overflow: 'hidden', borderRadius: radii.card },
  glow: {
    position: 'absolute',
    top: kClaimBack,
    right: 0,
    bottom: -kClaimBack,
    left: 0,
    borderRadius: radii.card,
    boxShadow: `0 ${-kClaimBack}px 0 6px ${SeasonPathColors.toClaimGlow}`,
  },
  ahead: {
    ...StyleSheet.absoluteFill,
    borderWidth: 1.5,
    borderColor: SeasonPathColors.inSeaRing,
    borderRadius: radii.card,
    backgroundColor: SeasonPathColors.inSea,
  },
  vipAhead: { borderWidth: 2, borderColor: SeasonPassColor.gradientVipStart },
  claimed: { ...StyleSheet.absoluteFill, borderRadius: radii.card, backgroundColor: SeasonPathColors.claimed },
});
