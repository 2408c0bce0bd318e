/*
 * Draws white stars that fly outwards from either side of the layer's middle and fade away.
 * BannerStars plans them once, and each Star turns its plan into animated values that start
 * together on mount and stop on unmount. The layer takes no touches.
 */
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { NeutralColors } from '@/ui/theme/tokens';
import { inSine } from './bannerMotion';

const kPairs = 5;
/** Its sides curve inwards. In a box of 10 by 10. */
const kStar = 'M5 1Q5.8 4.2 9 5Q5.8 5.8 5 9Q4.2 5.8 1 5Q4.2 4.2 5 1Z';

const random = (below: number) => Math.random() * below;
/**
 * Fast at first, then slow. At time 1 it gives 1 - 1/1024, just short of the goal.
 */
const outExpo = (time: number) => 1 - 2 ** (-10 * time);

/** Plans the stars in pairs: one flies to the right and one to the left. */
function planStars() {
  return Array.from({ length: kPairs }, (_, pair) => {
    const size = 20 - random(8);
    // Pairs near the middle fly furthest: pair 0 reaches 95, pairs 2 and 3 reach 135, pair 4
    // reaches 115.
    const reach = 145 - 20 * Math.abs(pair - 2.5);
    return [1, -1].map(direction => ({
      size,
      from: 80 * direction,
      x: (reach + random(17)) * direction,
      y: (pair / kPairs) * 62 - 31 - random(3),
      lateness: random(220),
    }));
  }).flat();
}

type StarPlan = ReturnType<typeof planStars>[number];

const Star = ({ from, lateness, size, x, y }: StarPlan) => {
  const [{ left, opacity, top }] = useState(() => ({
    left: new Animated.Value(from),
    top: new Animated.Value(0),
    opacity: new Animated.Value(1),
  }));
  useMountEffect(() => {
    const flight = { duration: 1400 + lateness, easing: outExpo, useNativeDriver: true };
    // The fading starts after about 933 ms and ends 133 ms after the flight, whatever the
    // lateness, because both durations contain it.
    const fading = { duration: 600 + lateness, delay: 2800 / 3, easing: inSine, useNativeDriver: true };
    const movement = Animated.parallel([
      Animated.timing(left, { toValue: x, ...flight }),
      Animated.timing(top, { toValue: y, ...flight }),
      Animated.timing(opacity, { toValue: 0, ...fading }),
    ]);
    movement.start();
    return () => movement.stop();
  });
  // Moved back by half its size, so that the star's centre and not its corner sits in the middle.
  const place = { marginLeft: -size / 2, marginTop: -size / 2, opacity };
  return (
    <Animated.View
      testID="star"
      style={[styles.star, place, { transform: [{ translateX: left }, { translateY: top }] }]}
    >
      <Svg width={size} height={size} viewBox="0 0 10 10">
        <Path d={kStar} fill={NeutralColors.white} />
      </Svg>
    </Animated.View>
  );
};

/** Ten stars fly apart from the middle of the banner. */
export const BannerStars = () => {
  // Passed as a function, so that a new render does not draw new random numbers.
  const [stars] = useState(planStars);
  return (
    <View style={styles.layer}>
      {stars.map((star, place) => (
        <Star key={place} {...star} />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  star: { position: 'absolute', left: '50%', top: '50%' },
});
