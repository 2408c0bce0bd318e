import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { Blur } from './Blur';

interface BlurredBackgroundProps extends Pick<ViewProps, 'pointerEvents'> {
  /** Lays out the children. */
  containerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Covers the screen with a blurred picture of itself, its children on top. */
export const BlurredBackground = ({ containerStyle, pointerEvents, children }: BlurredBackgroundProps) => (
  <View pointerEvents={pointerEvents} style={StyleSheet.absoluteFill}>
    <Blur />
    <View style={[styles.content, containerStyle]}>{children}</View>
  </View>
);

const styles = StyleSheet.create({ content: { flex: 1 } });
