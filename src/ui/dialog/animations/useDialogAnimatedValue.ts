import { useState } from 'react';
import { Animated, type EasingFunction } from 'react-native';
import { easings } from '../../animation/easings';
import { isMotionReduced } from '../../animation/reducedMotion';
import { useMountEffect } from '../../hooks/useMountEffect';
import { motion } from '../../theme/tokens';
import { kDefaultDialogAnimationInDuration, kDefaultDialogAnimationOutDuration } from '../dialogConstants';
import { useDialogController } from '../stack/DialogContext';
import { PartAnimation } from './PartAnimation';

/** When and how a part of a dialog comes and goes, in milliseconds. Read once, when the part mounts. */
export interface DialogTimingProps {
  entryDuration?: number;
  entryDelay?: number;
  entryEasing?: EasingFunction;
  exitDuration?: number;
  exitDelay?: number;
  exitEasing?: EasingFunction;
}

const calm = (duration: number) => (isMotionReduced() ? Math.min(duration, motion.reducedMotion.duration) : duration);

/**
 * A value that runs from `from` to `to` as the dialog around the component enters, and back as it leaves.
 * The dialog is up, or gone, only when the last such value has arrived. Outside a dialog it stands at `to`.
 */
export const useDialogAnimatedValue = (
  props: DialogTimingProps,
  from = 0,
  to = 1,
  animateOut = true,
): Animated.Value => {
  const dialogController = useDialogController();
  const [value] = useState(() => new Animated.Value(dialogController ? from : to));
  useMountEffect(() => {
    if (!dialogController) return undefined;
    const { entryDuration = kDefaultDialogAnimationInDuration, entryDelay, entryEasing } = props;
    const { exitDuration = kDefaultDialogAnimationOutDuration, exitDelay, exitEasing } = props;
    const move = (toValue: number, duration: number, delay?: number, easing?: EasingFunction) =>
      new PartAnimation(
        Animated.timing(value, { toValue, duration: calm(duration), delay, easing, useNativeDriver: true }),
      );
    const entry = move(to, entryDuration, entryDelay, entryEasing);
    const exit = move(from, exitDuration, exitDelay, exitEasing);
    dialogController.registerEntryAnimation(entry);
    if (animateOut) dialogController.registerExitAnimation(exit);
    return () => {
      entry.partGone();
      exit.partGone();
    };
  });
  return value;
};

/**
 * The same for a scale, with a spring at the end of its entry. Players who have asked for less motion see no scaling.
 */
export const useDialogScalingAnimatedValue = (
  props: DialogTimingProps,
  from: number = motion.dialogIn.fromScale,
  to = 1,
  animateOut = true,
): Animated.Value =>
  useDialogAnimatedValue({ entryEasing: easings.outBack, ...props }, isMotionReduced() ? to : from, to, animateOut);
