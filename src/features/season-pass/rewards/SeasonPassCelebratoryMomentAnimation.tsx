/*
 * Plays the scene of a claim as a chain of timers that move one phase forward: a pause, the
 * falling box, the rise of Otto, and then the rays while the gem counts up. The timers are all set
 * at once in an effect, each with its time from the start, and are cleared together. Turning
 * isShort on jumps to the end state at any moment. The parent hears of the flight and of the end
 * through two callbacks, which belong to the long form alone.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { Sound, type SoundName } from '@/core/sound/Sound';
import { easings } from '@/ui/animation/easings';
import { FadeInView } from '@/ui/animation/fadeViews';
import { useTransition } from '@/ui/animation/useTransition';
import { Rays } from '@/ui/layout/Rays';
import { semantic } from '@/ui/theme/tokens';
import { kGemHeight, kRise, Otto } from './Otto';
import { kSceneHeight, StandingScene } from './StandingScene';

/**
 * The numbers must stay in playing order, because phases are compared with < and >=.
 */
export const AnimationState = { Entrance: 0, FallingDown: 1, FlyingUp: 2, Burst: 3 } as const;
export type AnimationState = (typeof AnimationState)[keyof typeof AnimationState];

interface SeasonPassCelebratoryMomentAnimationProps {
  /** The claimed levels, from 1. */
  from: number;
  /**
   * Equal to from for a single level; the gem then has nothing to count.
   */
  to: number;
  /** Leaves out the box: Otto comes at once. */
  isShort?: boolean;
  /**
   * Called when the box is gone and Otto starts to rise, not when he arrives.
   */
  onFlyingUp?: () => unknown;
  /**
   * Called kFade after the last level is counted, so that the rays have had time to fade in.
   */
  onAnimationFinished?: () => unknown;
}

/** In milliseconds. The stage fades in first. */
const [kEntrance, kFall, kFade] = [300, 1750, 500];
/** The gem counts the levels up, but not for ever. */
const [kStep, kMostCounting] = [200, 1200];

/** A box falls into the water, and Otto comes up with the gem of the last level. */
export const SeasonPassCelebratoryMomentAnimation = observer(function SeasonPassCelebratoryMomentAnimation(
  props: SeasonPassCelebratoryMomentAnimationProps,
) {
  const { from, isShort = false, to } = props;
  const [phase, setPhase] = useState<AnimationState>(AnimationState.Entrance);
  const [countedLevel, setCountedLevel] = useState(from);
  // Effect events see the props of the latest render, so a timer set long ago still calls the
  // current callback.
  const flyUp = useEffectEvent(() => props.onFlyingUp?.());
  const finish = useEffectEvent(() => props.onAnimationFinished?.());
  const isUp = isShort || phase >= AnimationState.FlyingUp;
  const season = DependencyContainer.get(DomainStoreTypes.SeasonPass).currentSeasonPassChallenge;

  // Reads phase and the levels without making them dependencies: a new phase must not start the
  // scene again.
  const playScene = useEffectEvent(() => {
    if (isShort) {
      // The long form plays this sound when Otto takes off. It is played here only if that has not
      // happened yet, so a skip after the take-off does not repeat it.
      if (phase < AnimationState.FlyingUp) play(Sound.TierUpBurst);
      return undefined;
    }
    const timers: ReturnType<typeof setTimeout>[] = [];
    const later = (time: number, act: () => void) => void timers.push(setTimeout(act, time));
    const isDown = kEntrance + kFall;
    const isThere = isDown + kRise;
    // Levels 4 to 20 make 16 steps of 1200 / 16 = 75 ms; 11 to 13 make two of 200 ms. The max
    // keeps a single level from dividing by zero.
    const step = Math.min(kStep, kMostCounting / Math.max(to - from, 1));
    play(Sound.CelebratoryMoment);
    later(kEntrance, () => setPhase(AnimationState.FallingDown));
    later(isDown, () => {
      setPhase(AnimationState.FlyingUp);
      play(Sound.TierUpBurst);
      flyUp();
    });
    later(isThere, () => setPhase(AnimationState.Burst));
    for (let level = from + 1; level <= to; level += 1) {
      later(isThere + (level - from) * step, () => setCountedLevel(level));
    }
    later(isThere + (to - from) * step + kFade, () => finish());
    return () => timers.forEach(clearTimeout);
  });
  // When isShort changes, React runs the cleanup first, so the timers of the long scene are gone
  // before the short form begins. The same happens on unmount.
  useEffect(() => playScene(), [isShort]);

  return (
    <StandingScene>
      <FadeInView
        isActive={isShort || phase === AnimationState.Burst}
        animationConfig={{ duration: kFade }}
        style={styles.rays}
      >
        <Rays radius={kRays} count={20} colour={semantic.reward} opacity={0.2} />
      </FadeInView>
      {phase === AnimationState.FallingDown && !isShort && <FallingBox />}
      <Otto isUp={isUp} level={isShort ? to : countedLevel} season={season} />
    </StandingScene>
  );
});

/**
 * Mounted for the falling phase alone: mounting starts the fall, and it lasts exactly as long as
 * the phase.
 */
const FallingBox = () => {
  const fall = useTransition({}, { duration: kFall, easing: easings.linear });
  // Shares of the fall, which is linear in time: the box lands at 0.42 (735 ms), bobs until 0.7,
  // and then sinks by 1.4 times its own height.
  const inputRange = [0, 0.42, 0.56, 0.7, 1];
  const transform = [
    { translateY: fall.interpolate({ inputRange, outputRange: [-kSceneHeight * 1.6, 0, 14, 2, kBox * 1.4] }) },
    { rotate: fall.interpolate({ inputRange, outputRange: ['-24deg', '6deg', '-5deg', '3deg', '-8deg'] }) },
  ];
  return (
    <Animated.View style={[styles.box, { transform }]}>
      <Image source={Images.mystery_box_gold_06} resizeMode="contain" style={styles.whole} />
    </Animated.View>
  );
};

const play = (sound: SoundName) => void DependencyContainer.get(ServiceTypes.Sound).playSound(sound);

/**
 * The radius. The style moves the rays back by it both ways, which puts their centre on the middle
 * line, half a gem's height below the scene's top.
 */
const kRays = 560;
const kBox = 130;

const styles = StyleSheet.create({
  whole: { width: '100%', height: '100%' },
  rays: { position: 'absolute', top: kGemHeight / 2 - kRays, left: '50%', marginLeft: -kRays },
  box: { position: 'absolute', bottom: -10, left: '50%', width: kBox, height: kBox, marginLeft: -kBox / 2 },
});
