import { Animated, type HostInstance, type ImageStyle, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import type { Point } from '@/ui/rewards/flightPath';

/** Points from the place where the trophies were won. */
export const kDooberOffsets: readonly Point[] = [
  { x: 25, y: -40 },
  { x: 5, y: -20 },
  { x: 55, y: -25 },
  { x: 25, y: 0 },
  { x: 55, y: 10 },
];
export const kDooberSize = 64;
/** How wide all five lie. */
export const kDoobersWidth = 120;

interface TrophyDooberProps {
  index: number;
  style?: Animated.WithAnimatedValue<ImageStyle>;
  /** Receives the place where it lies before it flies. */
  setRef?: (place: HostInstance | null, index: number) => void;
}

/** A trophy that flies. */
export const TrophyDoober = ({ index, style, setRef }: TrophyDooberProps) => {
  const { x: left, y: top } = kDooberOffsets[index] ?? { x: 0, y: 0 };
  return (
    <View ref={place => setRef?.(place, index)} collapsable={false} style={[styles.place, { left, top }]}>
      <Animated.Image source={Images.trophy_clubs_large} style={[styles.trophy, style]} />
    </View>
  );
};

const styles = StyleSheet.create({
  place: { position: 'absolute', width: kDooberSize, height: kDooberSize },
  trophy: { width: kDooberSize, height: kDooberSize },
});
