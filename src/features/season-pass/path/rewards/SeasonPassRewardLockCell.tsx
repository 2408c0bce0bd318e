import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { Sound } from '@/core/sound/Sound';
import { SeasonRewardType } from '@/features/challenges';
import { between } from '@/ui/animation/between';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useComputed } from '@/ui/hooks/useComputed';
import { NeutralColors } from '@/ui/theme/tokens';
import { SeasonPassColor } from '../../featureColours';
import { SeasonPassRewardStatus } from '../../models/SeasonPassRewardStatus';
import type { SeasonThemeConfig } from '../../models/SeasonTheme';

interface SeasonPassRewardLockCellProps {
  rewardType: SeasonRewardType;
  level: number;
  status: SeasonPassRewardStatus;
  isSmall?: boolean | undefined;
}

/** In milliseconds: the shackle springs open, the player sees it, and the lock falls. */
const kOpening = 250;
const kOpen = 1000;
const kFall = 200;

const step = (value: Animated.Value, duration: number, delay = 0) =>
  Animated.timing(value, {
    toValue: 1,
    duration,
    delay,
    easing: easings.inOutCubic,
    isInteraction: false,
    useNativeDriver: true,
  });

/** The padlock on a reward. It opens with a click as the climb comes to its level, or once the player has the VIP side. */
export const SeasonPassRewardLockCell = observer(function SeasonPassRewardLockCell({
  isSmall = false,
  level,
  rewardType,
  status,
}: SeasonPassRewardLockCellProps) {
  const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const { currentSeasonThemeConfig, seasonPassAnimationHelper } = store;
  const soundService = DependencyContainer.get(ServiceTypes.Sound);
  const isAhead = useComputed(level, each => seasonPassAnimationHelper.currentDisplayUnlockedLevel < each);
  // Those of the VIP side open once the player has seen the celebration.
  const isHeld = rewardType === SeasonRewardType.VIP && store.isShowingVIPPurchaseFlow;
  const isShut = isAhead || isHeld || status === SeasonPassRewardStatus.Locked;
  const [isGone, setGone] = useState(!isShut);
  const wasAhead = useRef(isAhead);
  const [{ fall, opening }] = useState(() => ({ opening: new Animated.Value(0), fall: new Animated.Value(0) }));
  const showLock = useEffectEvent(() => {
    // The player has cut the climb short: everything is as it will be, without a sound.
    const isCutShort = wasAhead.current && !isAhead && !seasonPassAnimationHelper.isAnimationInProgress;
    if (isShut) {
      opening.setValue(0);
      fall.setValue(0);
      setGone(false);
      return undefined;
    }
    if (isGone) return undefined;
    if (isCutShort) {
      setGone(true);
      return undefined;
    }
    void soundService.playSound(Sound.UnlockLockClick);
    const unlock = Animated.sequence([step(opening, kOpening), step(fall, kFall, kOpen)]);
    unlock.start(({ finished }) => finished && setGone(true));
    return () => unlock.stop();
  });
  useEffect(() => showLock(), [isShut]);
  useEffect(() => void (wasAhead.current = isAhead), [isAhead]);
  if (isGone && !isShut) return null;
  const [start, , end] = colours(rewardType, currentSeasonThemeConfig);
  const isStill = isMotionReduced();
  return (
    <Animated.View
      style={[
        styles.cell,
        isSmall && styles.small,
        { opacity: between(fall, 1, 0), transform: [{ translateY: between(fall, 0, isStill ? 0 : 30) }] },
      ]}
    >
      <Animated.View
        style={[
          styles.swell,
          { borderColor: start, opacity: between(opening, 0, 0.8), transform: [{ scale: between(opening, 0.6, 1.2) }] },
        ]}
      />
      <Padlock opening={opening} colour={end} isAhead={isAhead} />
    </Animated.View>
  );
});

interface PadlockProps {
  /** From 0 to 1. */
  opening: Animated.Value;
  colour: string;
  isAhead: boolean;
}

const Padlock = ({ colour, isAhead, opening }: PadlockProps) => (
  <>
    <Animated.View
      style={[styles.whole, { transform: [{ translateY: between(opening, 0, isMotionReduced() ? 0 : -4) }] }]}
    >
      <Svg width={kSize} height={kSize} viewBox="0 0 30 34">
        {!isAhead && <Path d={kShackle} fill="none" stroke={colour} strokeWidth={6} />}
        <Path d={kShackle} fill="none" stroke={NeutralColors.white} strokeWidth={3.6} />
      </Svg>
    </Animated.View>
    <Svg width={kSize} height={kSize} viewBox="0 0 30 34">
      <Path d={kBody} fill={colour} transform="translate(0 3)" />
      <Path d={kBody} fill={NeutralColors.white} {...(!isAhead && { stroke: colour, strokeWidth: 1.2 })} />
      <Circle cx={15} cy={20} r={2.3} fill={colour} />
      <Path d="M15 20V24.5" stroke={colour} strokeWidth={2.2} strokeLinecap="round" />
    </Svg>
  </>
);

const vipLock = [
  SeasonPassColor.gradientVipLockStart,
  SeasonPassColor.gradientVipLockMiddle,
  SeasonPassColor.gradientVipLockEnd,
] as const;

const colours = (type: SeasonRewardType, theme: SeasonThemeConfig | undefined) =>
  type === SeasonRewardType.Free
    ? ([
        theme?.freeGradientLockColor?.start ?? SeasonPassColor.gradientFreeLockStart,
        theme?.freeGradientLockColor?.middle ?? SeasonPassColor.gradientFreeLockMiddle,
        theme?.freeGradientLockColor?.end ?? SeasonPassColor.gradientFreeLockEnd,
      ] as const)
    : vipLock;

const kShackle = 'M9 17V10.5A6 6 0 0 1 21 10.5V17';
const kBody = 'M9 13H21A5 5 0 0 1 26 18V24A5 5 0 0 1 21 29H9A5 5 0 0 1 4 24V18A5 5 0 0 1 9 13Z';
const kSize = 27;

const styles = StyleSheet.create({
  cell: { position: 'absolute', top: 7, left: 7, width: kSize, height: kSize, pointerEvents: 'none' },
  small: { top: 1, left: 2 },
  whole: StyleSheet.absoluteFill,
  swell: { ...StyleSheet.absoluteFill, borderWidth: 3, borderRadius: kSize / 2 },
});
