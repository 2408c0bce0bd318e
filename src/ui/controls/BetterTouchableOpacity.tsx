import type { ReactNode } from 'react';
import { Animated, Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { between } from '../animation/between';
import { HitSlop } from '../platform/HitSlop';
import { PressContext } from './PressContext';
import { usePress, type PressProps } from './usePress';

/** Published on the event bus with `{ pressed }` at every press-in and press-out of a `BetterTouchableOpacity`. */
export const BetterTouchableOpacityEvent = {
  ButtonPressStateChange: 'BetterTouchableOpacity ButtonPressStateChange',
} as const;

export interface BetterTouchableOpacityProps extends PressProps {
  /** The opacity while pressed; 1 for content that shows the press itself. */
  activeOpacity?: number | undefined;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

/** Fades while pressed. After a press it refuses others for a second, or for `debounceDuration`. */
export function BetterTouchableOpacity({
  activeOpacity = 0.5,
  style,
  children,
  ...props
}: BetterTouchableOpacityProps) {
  const { pressable, pressed } = usePress(props, { event: BetterTouchableOpacityEvent.ButtonPressStateChange });
  const own = StyleSheet.flatten(style)?.opacity ?? 1;
  const hasFade = typeof own === 'number' && activeOpacity < 1;
  const content = (
    <>
      <HitSlop slop={pressable.hitSlop} />
      {children}
    </>
  );
  return (
    <PressContext value={pressed}>
      {hasFade ? (
        <AnimatedPressable {...pressable} style={[style, { opacity: between(pressed, own, own * activeOpacity) }]}>
          {content}
        </AnimatedPressable>
      ) : (
        <Pressable {...pressable} style={style}>
          {content}
        </Pressable>
      )}
    </PressContext>
  );
}
