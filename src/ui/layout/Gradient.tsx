import { StyleSheet, View, type ViewProps } from 'react-native';
import { linearGradient, type GradientOptions } from '../theme/linearGradient';
import { StyleCache } from '../theme/StyleCache';

export interface GradientProps extends ViewProps, GradientOptions {
  colors: readonly string[];
}

/** The place where the app's gradients are drawn: from top to bottom unless its options say otherwise. */
export function Gradient({ colors, locations, start, end, useAngle, angle, style, ...props }: GradientProps) {
  const image = linearGradient(colors, { locations, start, end, useAngle, angle });
  return <View {...props} style={[styleCache.getOrCreateStyle(image).gradient, style]} />;
}

const styleCache = new StyleCache((backgroundImage: string) => StyleSheet.create({ gradient: { backgroundImage } }));
