import type { ReactNode } from 'react';
import { Animated, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { between } from '../animation/between';
import { HitSlop } from '../platform/HitSlop';
import { HexOpacity } from '../theme/colourHelpers';
import { NeutralColors } from '../theme/tokens';
import { PressContext } from './PressContext';
import { usePress, type PressProps } from './usePress';

export interface TouchableScaleProps extends PressProps {
  /** The scale of the content while pressed. */
  scale?: number | undefined;
  /** The least time for which the content stays shrunk, in milliseconds, however short the tap. */
  timeout?: number | undefined;
  /** Shows `underlayColor` under the content while pressed, and the content at `activeOpacity`. */
  useHighlightWrapper?: boolean | undefined;
  underlayColor?: string | undefined;
  activeOpacity?: number | undefined;
  wrapperStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);

/** Shrinks while pressed. After a press it refuses others for a second, or for `debounceDuration`. */
export function TouchableScale({
  scale = 0.95,
  timeout,
  useHighlightWrapper = false,
  underlayColor = NeutralColors.black + HexOpacity(0.08),
  activeOpacity = 1,
  wrapperStyle,
  style,
  children,
  ...props
}: TouchableScaleProps) {
  const { pressable, pressed } = usePress(props, { leastTime: timeout });
  const shrunk = between(pressed, 1, scale);
  const faded = between(pressed, 1, activeOpacity);
  const own = StyleSheet.flatten(style)?.transform;
  const transform = [...(Array.isArray(own) ? own : []), { scale: shrunk }];
  return (
    <PressContext value={pressed}>
      <AnimatedPressable {...pressable} style={[style, { transform }]}>
        {/* Keeps its size while the content shrinks: a browser reports no click where the button has gone from. */}
        <View style={[StyleSheet.absoluteFill, { transform: [{ scale: 1 / scale }] }]}>
          <HitSlop slop={pressable.hitSlop} />
        </View>
        {useHighlightWrapper ? (
          <View style={wrapperStyle}>
            <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: underlayColor, opacity: pressed }]} />
            <Animated.View style={{ opacity: faded }}>{children}</Animated.View>
          </View>
        ) : (
          children
        )}
      </AnimatedPressable>
    </PressContext>
  );
}
