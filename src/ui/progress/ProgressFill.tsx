import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { filledShare } from './useFillOffset';

interface ProgressFillProps {
  progress: number;
  goal: number;
  /** Once the bar has been measured. */
  translateX?: Animated.Value | undefined;
  children: ReactNode;
}

/**
 * The filled part of a bar, as it is before the bar has been measured and as it moves afterwards. It begins left of the
 * bar, so that an animation may shoot past its end without a gap.
 */
export function ProgressFill({ progress, goal, translateX, children }: ProgressFillProps) {
  if (translateX)
    return <Animated.View style={[styles.foreground, { transform: [{ translateX }] }]}>{children}</Animated.View>;
  const share = filledShare(progress, goal);
  return share > 0 && <View style={[styles.still, { width: `${100 * share}%` }]}>{children}</View>;
}

const styles = StyleSheet.create({
  foreground: { height: '100%', width: '130%', marginLeft: '-30%' },
  still: { alignSelf: 'flex-start', height: '100%' },
});
