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
    const entry = new PartAnimation(
      Animated.timing(value, {
        toValue: to,
        duration: calm(props.entryDuration ?? kDefaultDialogAnimationInDuration),
        delay: props.entryDelay,
        easing: props.entryEasing,
        useNativeDriver: true,
      }),
    );
    const exit = new PartAnimation(
      Animated.timing(value, {
        toValue: from,
        duration: calm(props.exitDuration ?? kDefaultDialogAnimationOutDuration),
        delay: props.exitDelay,
        easing: props.exitEasing,
        useNativeDriver: true,
      }),
    );
    dialogController.registerEntryAnimation(entry);
    if (animateOut) dialogController.registerExitAnimation(exit);
    return () => {
      entry.partGone();
      exit.partGone();
    };
  });
  return value;
};

/** The same for a scale, with a spring at the end of its entry. Whoever asked for less motion sees no scaling. */
export const useDialogScalingAnimatedValue = (
  props: DialogTimingProps,
  from: number = motion.dialogIn.fromScale,
  to = 1,
  animateOut = true,
): Animated.Value =>
  useDialogAnimatedValue({ entryEasing: easings.outBack, ...props }, isMotionReduced() ? to : from, to, animateOut);
