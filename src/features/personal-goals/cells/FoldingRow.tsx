import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { between } from '@/ui/animation/between';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { motion } from '@/ui/theme/tokens';
import { kShowCompleteBannerAnimationDuration } from './goalCellHeights';

interface FoldingRowProps {
  isFolded: boolean;
  height: number;
  foldedHeight: number;
  /** What stands there before, and what is left of it. */
  whole: () => ReactNode;
  folded: () => ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A row that becomes one line once there is nothing left to do, and a whole one again where there is. */
export function FoldingRow({ isFolded, height, foldedHeight, whole, folded, style }: FoldingRowProps) {
  const [fold] = useState(() => new Animated.Value(isFolded ? 1 : 0));
  /** Until it has arrived where it should be, both are drawn: one fades into the other. */
  const [wasFolded, setFolded] = useState(isFolded);
  const isMoving = wasFolded !== isFolded;

  useEffect(() => {
    const isShort = isMotionReduced();
    const duration = isShort ? motion.reducedMotion.duration : kShowCompleteBannerAnimationDuration;
    // The height is laid out, which native animations cannot do.
    const movement = { toValue: isFolded ? 1 : 0, duration, easing: easings.outCubic, useNativeDriver: false };
    Animated.timing(fold, movement).start(({ finished }) => finished && setFolded(isFolded));
  }, [isFolded, fold]);

  return (
    <Animated.View style={[styles.row, style, { height: between(fold, height, foldedHeight) }]}>
      {(isMoving || !isFolded) && (
        <Animated.View style={[styles.layer, { height, opacity: between(fold, 1, 0) }]}>{whole()}</Animated.View>
      )}
      {(isMoving || isFolded) && (
        <Animated.View style={[styles.layer, { height: foldedHeight, opacity: fold }]}>{folded()}</Animated.View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: { overflow: 'hidden' },
  layer: { position: 'absolute', top: 0, right: 0, left: 0 },
});
