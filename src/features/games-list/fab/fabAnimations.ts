import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { FabTaxonomy } from '@/features/games';
import { AnimationValues } from './fabConstants';

const { delayUntilGrow, delayUntilPosition, delayUntilShrink, opacity, width } = AnimationValues;

/** What moves of one button. Each value goes from 0 to 1. */
export class FabMotion {
  readonly labelOpacity: Animated.Value;
  readonly iconOpacity: Animated.Value;
  /** From the round button to the whole width. */
  readonly extent: Animated.Value;
  private running: Animated.CompositeAnimation | undefined;

  constructor(isGrown: boolean) {
    this.labelOpacity = new Animated.Value(isGrown ? 1 : 0);
    this.iconOpacity = new Animated.Value(isGrown ? 0 : 1);
    this.extent = new Animated.Value(isGrown ? 1 : 0);
  }

  /** Takes the place of what is under way. */
  play(steps: Animated.CompositeAnimation[], onEnd?: () => unknown): () => void {
    this.stop();
    const animation = Animated.sequence(steps);
    this.running = animation;
    animation.start(({ finished }) => finished && onEnd?.());
    return () => animation.stop();
  }

  stop(): void {
    this.running?.stop();
    this.running = undefined;
  }
}

export function useFabMotion(isGrown: boolean): FabMotion {
  const [motion] = useState(() => new FabMotion(isGrown));
  useEffect(() => () => motion.stop(), [motion]);
  return motion;
}

const fade = (value: Animated.Value, toValue: number) =>
  Animated.timing(value, { toValue, duration: opacity, isInteraction: false, useNativeDriver: true });

/** The native driver cannot animate a width: the script does. */
const stretch = ({ extent }: FabMotion, toValue: number) =>
  Animated.timing(extent, { toValue, duration: width, isInteraction: false, useNativeDriver: false });

const late = (animation: Animated.CompositeAnimation) => Animated.sequence([Animated.delay(opacity), animation]);

/** The icon gives way to the label. */
export const growAnimation = (motion: FabMotion) =>
  Animated.parallel([fade(motion.iconOpacity, 0), stretch(motion, 1), fade(motion.labelOpacity, 1)]);

/** The label goes first. */
export const shrinkAnimation = (motion: FabMotion) =>
  Animated.parallel([fade(motion.labelOpacity, 0), late(stretch(motion, 0)), late(fade(motion.iconOpacity, 1))]);

/** Each answers a function that starts the movement; what that answers stops it. */
export const useGrowAnimation =
  (motion: FabMotion, isDelayed = false) =>
  (onEnd?: () => unknown) =>
    motion.play([Animated.delay(isDelayed ? delayUntilGrow : 0), growAnimation(motion)], onEnd);

export const useShrinkAnimation =
  (motion: FabMotion, isDelayed = false) =>
  (onEnd?: () => unknown) =>
    motion.play([Animated.delay(isDelayed ? delayUntilPosition : 0), shrinkAnimation(motion)], onEnd);

/** Calls for attention: it grows for a moment. Not to players who may begin no other game. */
export const useReplayAnimation = (motion: FabMotion) => (): (() => void) => {
  if (DependencyContainer.get(DomainStoreTypes.Game).isAtMaxGames) return () => {};
  FabTaxonomy.trackFabAnimationPop();
  return motion.play([
    Animated.delay(delayUntilPosition),
    Animated.parallel([fade(motion.iconOpacity, 0), stretch(motion, 1), late(fade(motion.labelOpacity, 1))]),
    Animated.delay(delayUntilShrink),
    Animated.parallel([fade(motion.iconOpacity, 1), stretch(motion, 0), late(fade(motion.labelOpacity, 0))]),
  ]);
};
