import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { between } from '@/ui/animation/between';
import { easings } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { LetterTile } from '@/ui/controls/LetterTile';
import {
  type BoardPositionProps,
  GameboardPositionableContent,
} from '@/ui/dialog/blockers/GameboardPositionableContent';

/** In milliseconds from the beginning of a cycle. */
const timings = {
  handAppearDelay: 540,
  handAppearDuration: 200,
  handMoveDelay: 890,
  handMoveDuration: 500,
  handDisappearDelay: 1700,
  handDisappearDuration: 300,
  handFadeDuration: 400,
} as const;

const bounce = (t: number) => Easing.bounce(t);

/** From the corner of the carried thing to the corner of the hand. */
const kGrip = { x: 5, y: 10 };

interface MoveHandToOffsetAnimProps {
  /** What the hand takes up. */
  initialPositionProps: BoardPositionProps;
  /** How far it carries that, in points. */
  offsetX: number;
  offsetY: number;
  /** It only shows the way. */
  shouldFade: boolean;
  /** What it carries, as wide as on the rack and then as on the board. Without it the hand goes alone. */
  tile?: { readonly letter: string; readonly side: number; readonly sideOnBoard: number } | undefined;
}

/** A hand that carries something over the board, again and again. */
export const MoveHandToOffsetAnim = ({
  initialPositionProps,
  offsetX,
  offsetY,
  shouldFade,
  tile,
}: MoveHandToOffsetAnimProps) => {
  const { presence, way, fading } = useCycle(shouldFade);
  const opacity = Animated.multiply(presence, between(fading, 1, 0));
  const [start, end] = [gripOn(tile?.side), gripOn(tile?.sideOnBoard)];
  const hand = {
    opacity,
    left: kGrip.x + start.x,
    top: kGrip.y + start.y,
    transform: [
      { translateX: between(way, 0, offsetX + end.x - start.x - kGrip.x) },
      { translateY: between(way, 0, offsetY + end.y - start.y - kGrip.y) },
      { scale: between(presence, 1.15, 1) },
    ],
  };
  return (
    <GameboardPositionableContent {...initialPositionProps} pointerEvents="none">
      {tile && (
        <Animated.View
          style={[
            styles.tile,
            {
              opacity,
              transform: [
                { translateX: between(way, 0, offsetX) },
                { translateY: between(way, 0, offsetY) },
                { scale: between(way, 1, tile.sideOnBoard / tile.side) },
              ],
            },
          ]}
        >
          <LetterTile letter={tile.letter} side={tile.side} />
        </Animated.View>
      )}
      <Animated.Image source={Images.icon_ftue_hand} style={[styles.hand, hand]} />
    </GameboardPositionableContent>
  );
};

/** The finger lies on the tile's lower edge: the letter stays in sight. */
const gripOn = (side = 0) => ({ x: 0.45 * side, y: 0.6 * side });

function useCycle(shouldFade: boolean) {
  const [values] = useState(() => ({
    presence: new Animated.Value(0),
    way: new Animated.Value(0),
    fading: new Animated.Value(0),
  }));
  useEffect(() => {
    const { presence, way, fading } = values;
    if (isMotionReduced()) {
      presence.setValue(1);
      way.setValue(1);
      return undefined;
    }
    const go = (value: Animated.Value, toValue: number, duration: number, easing = easings.linear) =>
      Animated.timing(value, { toValue, duration, easing, useNativeDriver: true, isInteraction: false });
    const at = (delay: number, movement: Animated.CompositeAnimation) =>
      Animated.sequence([Animated.delay(delay), movement]);
    const { handAppearDelay, handAppearDuration, handMoveDelay, handMoveDuration } = timings;
    const { handDisappearDelay, handDisappearDuration, handFadeDuration } = timings;
    const cycle = Animated.loop(
      Animated.parallel([
        Animated.sequence([
          at(handAppearDelay, go(presence, 1, handAppearDuration, bounce)),
          at(handDisappearDelay - handAppearDelay - handAppearDuration, go(presence, 0, handDisappearDuration, bounce)),
        ]),
        at(handMoveDelay, go(way, 1, handMoveDuration, easings.outCubic)),
        at(handMoveDelay, go(fading, shouldFade ? 1 : 0, handFadeDuration)),
      ]),
    );
    cycle.start();
    return () => cycle.stop();
  }, [values, shouldFade]);
  return values;
}

const styles = StyleSheet.create({
  tile: { position: 'absolute', left: 0, top: 0, transformOrigin: 'top left' },
  /** The finger's tip marks the place, not the picture's corner. */
  hand: { position: 'absolute', width: 72, height: 72, marginLeft: -20 },
});
