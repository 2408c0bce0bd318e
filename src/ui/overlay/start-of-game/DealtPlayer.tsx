import { type ReactNode, useState } from 'react';
import { Animated } from 'react-native';
import { easings, elasticOutStrict } from '../../animation/easings';
import { isMotionReduced } from '../../animation/reducedMotion';
import { useMountEffect } from '../../hooks/useMountEffect';

export type Side = 'left' | 'right';

/** The first lands a moment before the second, in milliseconds. */
const startDelays = { left: 0, right: 100 };
/** In points: where a player comes from, and how far they slide past their place before they are back on it. */
const ways = { left: { from: -200, past: 50 }, right: { from: 200, past: -55 } };
/** In radians; clockwise is positive. */
const kTurn = (15 * Math.PI) / 360;
const turns = { left: -kTurn, right: kTurn };
const kHop = -40;

const outSine = (time: number) => Math.sin((time * Math.PI) / 2);
const inCubic = (time: number) => time ** 3;

type Step = readonly [toValue: number, duration: number, easing: (time: number) => number];
const move = (value: Animated.Value, delay: number, steps: readonly Step[]) =>
  Animated.sequence([
    Animated.delay(delay),
    ...steps.map(([toValue, duration, easing]) =>
      Animated.timing(value, { toValue, duration, easing, useNativeDriver: true }),
    ),
  ]);

/** Deals a player onto the table from their side: they slide in, hop, turn and settle. With less motion they are just there. */
export const DealtPlayer = ({ side, children }: { side: Side; children: ReactNode }) => {
  const [isStill] = useState(isMotionReduced);
  const { from, past } = ways[side];
  const [{ x, y, turn }] = useState(() => ({
    x: new Animated.Value(isStill ? 0 : from),
    y: new Animated.Value(0),
    turn: new Animated.Value(0),
  }));
  useMountEffect(() => {
    if (isStill) return undefined;
    const begin = startDelays[side];
    const deal = Animated.parallel([
      move(x, begin, [
        [past, 400, inCubic],
        [past / 2, 100, easings.linear],
        [0, 300, outSine],
      ]),
      move(y, begin + 350, [
        [kHop, 400, outSine],
        [0, 1400, elasticOutStrict(0.9, 0.3)],
      ]),
      move(turn, begin + 400, [
        [turns[side], 400, easings.outCubic],
        [0, 1300, elasticOutStrict(0.6, 0.19)],
      ]),
    ]);
    deal.start();
    return () => deal.stop();
  });
  const rotate = turn.interpolate({ inputRange: [-1, 1], outputRange: ['-1rad', '1rad'] });
  return (
    <Animated.View style={{ transform: [{ translateX: x }, { translateY: y }, { rotate }] }}>{children}</Animated.View>
  );
};
