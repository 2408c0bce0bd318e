/*
 * Draws the player's level, a bar of points and the gem of the next level, and plays out the step
 * to a new level. `LevelProgress` holds what is shown and calls back when a level is reached. The
 * callback offers the reward's starting place, makes the sound and then waits for `GemRise`, and
 * only after that may the dialog for the last level open. Once the season is complete, the prize
 * of the next bonus level stands where the gem was.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, type Ref, type RefObject, useEffect, useRef, useState } from 'react';
import { Animated, type HostInstance, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { Sound } from '@/core/sound/Sound';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { particlesAnimation } from '@/ui/overlay/lottie/particlesAnimation';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { DynamicThumbnail } from '@/ui/tooltip/anchors/DynamicWrappedThumbnail';
import { SeasonPassLevelState } from '../models/SeasonPassLevelState';
import { SeasonPassLevelCell } from '../path/SeasonPassLevelCell';
import { useIsInFront } from '../path/useIsInFront';
import { GemRise } from './GemRise';
import { type LevelUp, LevelProgress } from './LevelProgress';
import { PointsBar } from './PointsBar';

interface SeasonPassPlayerLevelProgressBarProps {
  /** Receives the key beside the numbers, to which others fly. */
  setDooberImageRef?: ((view: HostInstance | null) => void) | undefined;
  /** A new level makes a sound and sparks. */
  shouldShowLevelUpCelebration?: boolean | undefined;
  /** A new level tells where its reward can fly from. */
  shouldShowLevelUpRewardIconAnimation?: boolean | undefined;
  innerRef?: Ref<HostInstance> | undefined;
  /** In points. */
  gemSize?: number | undefined;
  /** What stands above the bar. */
  children?: ReactNode;
}

/** How far the player is in the season: their level, the way to the next one, and that one. */
export const SeasonPassPlayerLevelProgressBar = observer(function SeasonPassPlayerLevelProgressBar(
  props: SeasonPassPlayerLevelProgressBarProps,
) {
  const seasonId = DependencyContainer.get(ScreenStoreTypes.SeasonPass).currentSeasonPassChallengeId;
  // Another season has another key, so React builds a new bar with its own `LevelProgress` and
  // `GemRise`. Without it, levels kept from the old season would be carried into the new one.
  return seasonId === undefined ? null : <LevelBar key={seasonId} {...props} />;
});

const LevelBar = observer(function LevelBar({
  children,
  gemSize = 54,
  innerRef,
  setDooberImageRef,
  shouldShowLevelUpCelebration = false,
  shouldShowLevelUpRewardIconAnimation = false,
}: SeasonPassPlayerLevelProgressBarProps) {
  // A ref, because a new width alone needs no redraw: it is read only when a gem rises. It is 0
  // until the first layout.
  const width = useRef(0);
  const nextGem = useRef<HostInstance>(null);
  const [rise] = useState(() => new GemRise());
  // Made once for each mount, so the callback keeps the props of the first render. The two flags
  // and `gemSize` are read from there, while `width` and `nextGem` are refs and give their present
  // values.
  const [progress] = useState(
    () =>
      new LevelProgress(async levelUp => {
        // Not awaited, so that measuring the gem does not hold back the sound and the rise.
        if (shouldShowLevelUpRewardIconAnimation) void offerReward(levelUp, nextGem.current);
        if (shouldShowLevelUpCelebration && !season().isSeasonComplete) celebrate();
        // The distance between the left edges of the first and the last gem: a row of 354 points
        // with gems of 54 gives 300. The last level is told of only if `play` resolves to
        // something truthy.
        if (await rise.play(width.current - gemSize)) tellOfLastLevel(levelUp);
      }),
  );
  const isInFront = useIsInFront();
  useEffect(() => progress.setInFront(isInFront), [isInFront, progress]);
  useMountEffect(progress.follow);
  // Returns `rise.stop` as the cleanup instead of calling it, so a rise still under way ends when
  // the bar goes.
  useMountEffect(() => rise.stop);
  useEventListener(AppEvents.PglStartClaimKeyEvent, progress.awaitKeys);
  useEventListener(AppEvents.PglDooberFinishedEvent, progress.welcomeKeys);

  const { isSeasonComplete } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  // Levels count from 0 here and are drawn from 1. On the way from 3 to 4, `NextGem` gets 4 + 1 =
  // 5: it lets a 5 rise and shows a 6 behind it. With no level-up running, `levelUp` is undefined
  // and the shown level is used instead.
  const { levelUp, shown } = progress;
  const gem = gemOf(gemSize);
  // `PointsBar` has the shown level as its key, so a new level starts with a new bar instead of
  // one that keeps the state of the level before.
  return (
    <View
      ref={innerRef}
      collapsable={false}
      onLayout={({ nativeEvent }) => (width.current = nativeEvent.layout.width)}
      style={styles.row}
    >
      <View>
        <SeasonPassLevelCell level={shown.level + 1} state={SeasonPassLevelState.Complete} {...gem} />
        {isSeasonComplete && <Image source={Images.icon_vip_crown} style={styles.crown} />}
      </View>
      <View style={styles.middle}>
        {children}
        <PointsBar key={shown.level} {...shown} setDooberImageRef={setDooberImageRef} />
      </View>
      {isSeasonComplete ? (
        <BonusPrize size={gemSize} />
      ) : (
        <NextGem
          gem={gem}
          gemRef={nextGem}
          level={(levelUp?.to ?? shown.level) + 1}
          rise={levelUp && rise}
          hasSparks={shouldShowLevelUpCelebration}
        />
      )}
    </View>
  );
});

interface NextGemProps {
  readonly gem: ReturnType<typeof gemOf>;
  readonly gemRef: RefObject<HostInstance | null>;
  /** From 1. */
  readonly level: number;
  /** There while the player reaches the level. */
  readonly rise: GemRise | undefined;
  /**
   * Sparks need a `rise` as well, and neither of them appears where motion is reduced.
   */
  readonly hasSparks: boolean;
}

/** The level ahead. Above it the one that the player has just reached rises. */
const NextGem = ({ gem, gemRef, hasSparks, level, rise }: NextGemProps) => (
  <View>
    <SeasonPassLevelCell
      level={level + 1}
      state={SeasonPassLevelState.Incomplete}
      {...gem}
      setLevelIconImageRef={view => void (gemRef.current = view)}
    />
    {rise && !isMotionReduced() && hasSparks && (
      <OverlayLottie source={particlesAnimation} resizeMode="contain" style={styles.sparks} />
    )}
    {rise && !isMotionReduced() && (
      <Animated.View style={[styles.rising, rise.style]}>
        <SeasonPassLevelCell level={level} state={SeasonPassLevelState.Current} {...gem} />
      </Animated.View>
    )}
  </View>
);

/** What the next bonus level gives. */
const BonusPrize = observer(function BonusPrize({ size }: { size: number }) {
  const { currentUnlockLevel } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  // Asks for the level after the unlocked one: with `currentUnlockLevel` at 30 it is the reward of
  // 31. As both stores are read inside this observer, a further bonus level changes the picture
  // without the parent's help.
  const assetUrl = DependencyContainer.get(ScreenStoreTypes.SeasonPass).getBonusRewardAssetUrl(currentUnlockLevel + 1);
  return <DynamicThumbnail assetUrl={assetUrl} forceUsePackageThumbnail style={{ width: size, height: size }} />;
});

/**
 * Looks the store up at each call, so callbacks that run long after a render still read present
 * values.
 */
const season = () => DependencyContainer.get(DomainStoreTypes.SeasonPass);

const celebrate = () => void DependencyContainer.get(ServiceTypes.Sound).playSound(Sound.TierUpBurst);

/** Tells the screen where a reward of the new levels begins its flight, if there is one. */
async function offerReward({ from, to }: LevelUp, gem: HostInstance | null): Promise<void> {
  const { hasVIPForCurrentSeason, isSeasonComplete, rewards } = season();
  // `rewards` is indexed by level, and the level the player leaves is not counted: from 2 to 4
  // looks at entries 3 and 4. With VIP the free rewards need not be searched.
  const hasReward = hasVIPForCurrentSeason || rewards.slice(from + 1, to + 1).some(({ rewardFree }) => rewardFree);
  if (isSeasonComplete || !hasReward || !gem) return;
  // It may have gone by now.
  const place = await measureInWindowAsync(gem).catch(() => undefined);
  // A failed measurement has become `undefined` above and ends here without an event. Nobody
  // awaits this function, so a rejection would otherwise go unhandled.
  if (!place) return;
  const { height, width, x, y } = place;
  DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(AppEvents.ShowSeasonPassLevelUp, {
    height,
    width,
    x,
    y,
  });
}

/**
 * Opens the dialog only on the step that reaches or passes the last regular level. With 30 regular
 * rewards `last` is 29: from 28 to 29 or to 31 opens it for 30, while from 29 to 30, a bonus
 * level, does not.
 */
export function tellOfLastLevel({ from, to }: LevelUp): void {
  const last = season().rewardsWithoutBonus.length - 1;
  if (from < last && to >= last) {
    void DependencyContainer.get(ScreenStoreTypes.SeasonPass).showLevelUpDialog(last + 1);
  }
}

/** Height by width. */
const kGemShape = 58 / 54;

/**
 * A size of 54 gives a cell of 54 by 58 with text of 24.3 points on lines of 28.08, so the number
 * keeps its proportion to the gem.
 */
const gemOf = (size: number) => ({
  container: { width: size, height: size * kGemShape },
  textStyle: { fontSize: size * 0.45, lineHeight: size * 0.52 },
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 7, pointerEvents: 'none' },
  middle: { flex: 1, gap: 5 },
  crown: { position: 'absolute', top: -9, alignSelf: 'center', width: 24, height: 24 },
  rising: { position: 'absolute', top: 0, left: 0 },
  sparks: { position: 'absolute', top: -40, right: -80, bottom: -40, left: -80 },
});
