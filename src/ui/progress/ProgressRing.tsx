import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Circle, Svg } from 'react-native-svg';
import { findSectionGradientHexColors } from '../theme/colourHelpers';
import { semantic } from '../theme/tokens';

interface ProgressRingProps {
  size: number;
  /** How thick the ring is. */
  width: number;
  /** How much of it is filled, from 0 to 1. */
  share: number;
  /** The colours of the filled part: from the top to where it ends, each as "#" and six digits. */
  colors?: readonly [start: string, end: string];
  trackColor: string;
  style?: StyleProp<ViewStyle>;
  /** Stands in its middle. */
  children?: ReactNode;
}

/** The pieces of one colour each in which a full ring is drawn: a stroke has no gradient that follows it. */
const kPieces = 24;
/** Points by which each piece reaches below the next one, so that no seam shows. */
const kOverlap = 0.5;

/** A ring that closes on the way to a goal. */
export function ProgressRing(props: ProgressRingProps) {
  const { size, width, trackColor, style, children } = props;
  const share = Math.max(0, Math.min(props.share || 0, 1));
  const [start, end] = props.colors ?? semantic.progressFill;
  const pieces = start === end ? 1 : Math.ceil(share * kPieces);
  const middle = size / 2;
  const radius = (size - width) / 2;
  const length = 2 * Math.PI * radius;
  const piece = (length * share) / pieces;
  const circle = { cx: middle, cy: middle, r: radius, strokeWidth: width, fill: 'none' };
  return (
    <View style={[styles.ring, { width: size, height: size }, style]}>
      <View style={styles.circles}>
        <Svg width={size} height={size}>
          <Circle {...circle} stroke={trackColor} />
          {share > 0 &&
            findSectionGradientHexColors(start, end, pieces).map(({ startColor }, place) => (
              <Circle
                key={place}
                {...circle}
                stroke={startColor}
                strokeDasharray={[piece + (place < pieces - 1 ? kOverlap : 0), length]}
                transform={`rotate(${(place / pieces) * share * 360 - 90} ${middle} ${middle})`}
              />
            ))}
        </Svg>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { alignItems: 'center', justifyContent: 'center' },
  circles: { position: 'absolute' },
});
