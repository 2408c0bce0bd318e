import { type ReactElement, useEffect, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { motionTiming } from '../../animation/easings';
import { ColorPalette } from '../../theme/tokens';

interface ContentUnderlayProps {
  shouldShow: boolean;
  style?: StyleProp<ViewStyle>;
  /** Takes the layer and answers what to draw in its place. */
  renderWrapper?: (layer: ReactElement) => ReactElement;
}

/** A layer that dims what lies below it and takes its touches. It fades; hidden, it lets touches through at once. */
export const ContentUnderlay = ({ shouldShow, style, renderWrapper = layer => layer }: ContentUnderlayProps) => {
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const fade = Animated.timing(opacity, { toValue: shouldShow ? 1 : 0, ...motionTiming('fade') });
    fade.start();
    return () => fade.stop();
  }, [opacity, shouldShow]);
  return renderWrapper(
    <Animated.View
      testID="dim-layer"
      pointerEvents={shouldShow ? 'auto' : 'none'}
      style={[styles.layer, style, { opacity }]}
    />,
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: ColorPalette.BlockerGameboard },
});
