import type { ReactNode } from 'react';
import { Animated, StyleSheet, View, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';
import { StyleCache } from '../theme/StyleCache';
import { Gradient } from './Gradient';

interface GradientBorderViewProps {
  width: DimensionValue;
  height: DimensionValue;
  /** Rounded down to whole points. */
  borderWidth?: number | undefined;
  borderRadius?: number | undefined;
  borderGradientStart: string;
  borderGradientMiddle?: string | undefined;
  borderGradientEnd: string;
  /** The border's own start and end unless given. */
  bodyGradientStart?: string | undefined;
  bodyGradientMiddle?: string | undefined;
  bodyGradientEnd?: string | undefined;
  bodyLocations?: readonly number[] | undefined;
  content?: ReactNode;
  style?: Animated.WithAnimatedValue<StyleProp<ViewStyle>>;
}

const stops = (start: string, middle: string | undefined, end: string) =>
  middle === undefined ? [start, end] : [start, middle, end];

/** A rounded panel whose border and body are gradients of their own, from top to bottom. */
export function GradientBorderView({
  width,
  height,
  borderWidth = 2,
  borderRadius = 8,
  borderGradientStart,
  borderGradientMiddle,
  borderGradientEnd,
  bodyGradientStart = borderGradientStart,
  bodyGradientMiddle,
  bodyGradientEnd = borderGradientEnd,
  bodyLocations,
  content,
  style,
}: GradientBorderViewProps) {
  const styles = styleCache.getOrCreateStyle(width, height, Math.floor(borderWidth), borderRadius);
  return (
    <Animated.View style={[styles.panel, style]}>
      <Gradient colors={stops(borderGradientStart, borderGradientMiddle, borderGradientEnd)} style={styles.border} />
      <View style={styles.inner}>
        <Gradient
          colors={stops(bodyGradientStart, bodyGradientMiddle, bodyGradientEnd)}
          locations={bodyLocations}
          style={styles.body}
        />
        <View style={styles.content}>{content}</View>
      </View>
    </Animated.View>
  );
}

const inset = (by: number) => ({ position: 'absolute', top: by, right: by, bottom: by, left: by }) as const;

const styleCache = new StyleCache((width: DimensionValue, height: DimensionValue, border: number, radius: number) =>
  StyleSheet.create({
    panel: { alignSelf: 'center', width, height, borderRadius: radius, overflow: 'hidden' },
    border: { ...inset(0), borderRadius: radius },
    inner: { ...inset(border / 2), borderRadius: radius - 1 },
    body: { ...inset(border / 2), borderRadius: radius - 2 },
    content: { position: 'absolute', top: 1, right: 0, bottom: 0, left: 1 },
  }),
);
