import { Animated } from 'react-native';
import { motion } from '../../theme/tokens';
import type { DialogAnimationProps } from '../animations/dialogAnimations';
import { useDialogAnimatedValue, useDialogScalingAnimatedValue } from '../animations/useDialogAnimatedValue';

/** How a dialog's card springs in and shrinks away. */
export const StandardDialogAnimation = (props: DialogAnimationProps) => {
  const scale = useDialogScalingAnimatedValue(props);
  const opacity = useDialogAnimatedValue({ entryDuration: motion.dialogIn.fadeDuration, ...props });
  return <Animated.View {...props} style={[props.style, { opacity, transform: [{ scale }] }]} />;
};
