/*
 * Draws a map pin in the given colour with the signed-in player's avatar inside it, and lets it
 * bounce without end. One animated value moves the whole pin up and down. An effect starts the
 * loop over the steps, and stops it on unmount or when the motion setting read during render
 * changes. With reduced motion no loop starts, and the pin rests at offset 0.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { Avatar } from '@/ui/players/Avatar';
import { shadeColor } from '@/ui/theme/colourHelpers';

export const kPinWidth = 76;
export const kPinHeight = 96;
/**
 * The tip ends at y = 87. The lower copy is drawn 5 points further down, so it reaches 92 and
 * still fits into the height of 96.
 */
const kOutline = 'M38 3C58 3 73 18 73 38C73 60 52 68 42 84Q38 90 34 84C24 68 3 60 3 38C3 18 18 3 38 3Z';

/** Down, a small hop, and slowly up again: points, milliseconds. */
const steps = [
  [10.5, 250, easings.inQuad],
  [7.5, 120, easings.outQuad],
  [10.5, 120, easings.inQuad],
  [0, 1100, easings.linear],
] as const;

/** The signed-in player, over the book of their level. */
export const PlayerPin = observer(function PlayerPin({ color }: { color: string }) {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  // Made once and kept, so that a new render does not set the bounce back.
  const [drop] = useState(() => new Animated.Value(0));
  const isStill = isMotionReduced();
  useEffect(() => {
    if (isStill) return undefined;
    // One round takes 250 + 120 + 120 + 1100 = 1590 ms. It ends at 0, where the next one begins,
    // so the pin does not jump.
    const bounce = Animated.loop(
      Animated.sequence(
        steps.map(([toValue, duration, easing]) =>
          Animated.timing(drop, {
            toValue,
            duration,
            easing,
            isInteraction: false,
            useNativeDriver: true,
          }),
        ),
      ),
    );
    bounce.start();
    return () => bounce.stop();
  }, [drop, isStill]);
  return (
    <Animated.View style={[styles.pin, { transform: [{ translateY: drop }] }]}>
      <Svg width={kPinWidth} height={kPinHeight}>
        <Path d={kOutline} transform="translate(0, 5)" fill={shadeColor(color, -38)} />
        <Path d={kOutline} fill={color} />
      </Svg>
      <Avatar user={loggedInUser} size={60} includeFrame={false} includePresence={false} style={styles.player} />
    </Animated.View>
  );
});

/**
 * Touches pass through to what lies beneath. The avatar is centred across: 8 + 60 + 8 = 76.
 */
const styles = StyleSheet.create({
  pin: { width: kPinWidth, height: kPinHeight, pointerEvents: 'none' },
  player: { position: 'absolute', top: 8, left: 8 },
});
