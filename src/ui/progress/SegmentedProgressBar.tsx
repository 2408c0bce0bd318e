import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native';

export interface Segment {
  /** Its place, from 0. */
  readonly segment: number;
  readonly isSegmentComplete: boolean;
  readonly goal: number;
}

interface SegmentedProgressBarProps {
  /** The number of segments. */
  goal: number;
  /** How many of them are complete. */
  progress: number;
  renderSegment: (segment: Segment) => ReactNode;
  onLayout?: ((event: LayoutChangeEvent) => void) | undefined;
  style?: StyleProp<ViewStyle>;
}

/** Steps towards a goal, side by side; their owner draws them. */
export const SegmentedProgressBar = ({ goal, progress, renderSegment, onLayout, style }: SegmentedProgressBarProps) => (
  <View onLayout={onLayout} style={[styles.row, style]}>
    {Array.from({ length: goal }, (_, segment) => (
      <Fragment key={segment}>{renderSegment({ segment, isSegmentComplete: segment < progress, goal })}</Fragment>
    ))}
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
