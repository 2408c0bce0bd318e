import { StyleSheet, View, type ViewProps } from 'react-native';
import { kOverlayHeight, kOverlayScalingPercentage, kOverlayWidth } from '../../dialog/dialogConstants';

/** The box that an overlay is laid out in; on smaller screens it is drawn smaller as a whole. */
export const OverlayResizeContainer = ({ style, ...viewProps }: ViewProps) => (
  <View pointerEvents="box-none" {...viewProps} style={[styles.box, style]} />
);

/** Takes the height between header and footer, its content half-way up. */
export const OverlayAlignmentContainer = ({ style, ...viewProps }: ViewProps) => (
  <View pointerEvents="box-none" {...viewProps} style={[styles.alignment, style]} />
);

/** Around the picture of an overlay. */
export const OverlayMiddleContent = ({ style, ...viewProps }: ViewProps) => (
  <View pointerEvents="box-none" {...viewProps} style={[styles.middle, style]} />
);

const styles = StyleSheet.create({
  box: {
    flexShrink: 0,
    alignItems: 'center',
    justifyContent: 'center',
    width: kOverlayWidth,
    height: kOverlayHeight,
    transform: [{ scale: kOverlayScalingPercentage }],
  },
  alignment: { flex: 1, justifyContent: 'center', width: '100%', marginBottom: 25 },
  middle: { alignItems: 'center', justifyContent: 'center', width: '100%', minHeight: 124 },
});
