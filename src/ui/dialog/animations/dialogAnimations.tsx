import { useState } from 'react';
import { Animated, Easing, View, type ViewProps } from 'react-native';
import { ScreenSize } from '@/core/device/ScreenSize';
import { easings } from '../../animation/easings';
import { isMotionReduced } from '../../animation/reducedMotion';
import {
  type DialogTimingProps,
  useDialogAnimatedValue,
  useDialogScalingAnimatedValue,
} from './useDialogAnimatedValue';

/** Parts of a dialog that come and go with it, each in its own way. They take all view properties. */
export type DialogAnimationProps = ViewProps & DialogTimingProps;

export const DialogFadingAnimation = (props: DialogAnimationProps) => {
  const opacity = useDialogAnimatedValue(props);
  return <Animated.View {...props} style={[props.style, { opacity }]} />;
};

export const DialogScalingAnimation = (props: DialogAnimationProps) => {
  const scale = useDialogScalingAnimatedValue(props);
  return <Animated.View {...props} style={[props.style, { transform: [{ scale }] }]} />;
};

/** Scales and fades in; only fades out. */
export const DialogFadeAndScalingAnimation = (props: DialogAnimationProps) => {
  const opacity = useDialogAnimatedValue(props);
  const scale = useDialogScalingAnimatedValue(props, undefined, undefined, false);
  return <Animated.View {...props} style={[props.style, { opacity, transform: [{ scale }] }]} />;
};

type DialogPartAnimationProps = DialogAnimationProps & { fade: boolean; scale: boolean };

/** A part that fades, scales, does both or stands still. */
export const DialogPartAnimation = ({ fade, scale, ...props }: DialogPartAnimationProps) => {
  if (fade && scale) return <DialogFadeAndScalingAnimation {...props} />;
  if (fade) return <DialogFadingAnimation {...props} />;
  return scale ? <DialogScalingAnimation {...props} /> : <View {...props} />;
};

const verticalEasing = Easing.out(Easing.back(1.5));

type VerticalSlideProps = DialogAnimationProps & {
  /** How far below its place the part begins; negative for above. */
  height?: number;
};

const VerticalSlide = ({ height = ScreenSize.screenHeight(), ...props }: VerticalSlideProps) => {
  const translateY = useDialogAnimatedValue({ entryEasing: verticalEasing, ...props }, height, 0);
  return <Animated.View {...props} style={[props.style, { transform: [{ translateY }] }]} />;
};

/** Slides in from below. */
export const DialogVerticalSlideAnimation = (props: VerticalSlideProps) => {
  const [isStill] = useState(isMotionReduced);
  return isStill ? <DialogFadingAnimation {...props} /> : <VerticalSlide {...props} />;
};

export const DialogSlideFromBottomAnimation = DialogVerticalSlideAnimation;

export const DialogSlideFromTopAnimation = ({ height = ScreenSize.screenHeight(), ...props }: VerticalSlideProps) => (
  <DialogVerticalSlideAnimation {...props} height={-height} />
);

type HorizontalSlideProps = DialogAnimationProps & {
  /** How far to the right of its place the part begins. */
  width?: number;
  fade?: boolean;
};

const HorizontalSlide = ({ width = ScreenSize.screenWidth(), fade = false, ...props }: HorizontalSlideProps) => {
  const translateX = useDialogAnimatedValue({ entryEasing: easings.outEase, ...props }, width, 0);
  const opacity = useDialogAnimatedValue({ ...props, entryEasing: undefined });
  return <Animated.View {...props} style={[props.style, { transform: [{ translateX }] }, fade && { opacity }]} />;
};

/** Slides in from the right. */
export const DialogHorizontalSlideAnimation = (props: HorizontalSlideProps) => {
  const [isStill] = useState(isMotionReduced);
  return isStill ? <DialogFadingAnimation {...props} /> : <HorizontalSlide {...props} />;
};
