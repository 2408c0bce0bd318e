/*
 * Slides one page's text in or out when the open page changes. Each page has its own instance,
 * which keeps its offset and the index it last handled; comparing that index with the current one
 * decides whether the text leaves, enters or waits out of sight on the right. The effect puts the
 * text at its starting offset, then animates it after a delay.
 */
import { type ReactNode, useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, StyleSheet, type ViewProps } from 'react-native';
import { isMotionReduced } from '../../animation/reducedMotion';
import { kOverlayWidth } from '../../dialog/dialogConstants';
import { motion } from '../../theme/tokens';
import { OverlayContext } from '../standard/OverlayContext';
import { OverlayElement } from '../standard/OverlayElement';
import { OverlayBodyText } from '../standard/overlayTexts';

/** The pictures change first; then the texts move, in milliseconds. */
export const kOverlayPaginationExitDuration = motion.fade.duration;

interface OverlayPaginatedBodyTextProps extends ViewProps {
  message: ReactNode;
  /** The place of its page. */
  index: number;
  currentIndex: number;
}

/** From where to where a page's text moves; nothing for a text that has no part in the change. */
const movementOf = (
  index: number,
  current: number,
  last: number | undefined,
): readonly [number, number] | undefined => {
  // Going from page 0 to 1 gives 1: text 0 leaves to the left and text 1 enters from the right.
  // Going back gives -1 and mirrors both. The first page counts as a step forward.
  const side = last === undefined || last < current ? 1 : -1;
  if (index === last) return [0, -side * kOverlayWidth];
  return index === current ? [side * kOverlayWidth, 0] : undefined;
};

/** The text of one page, which comes in from the side of its page and leaves to the other. */
export const OverlayPaginatedBodyText = ({
  message,
  index,
  currentIndex,
  style,
  ...viewProps
}: OverlayPaginatedBodyTextProps) => {
  const sequence = useContext(OverlayContext)?.animationSequence;
  const [translateX] = useState(() => new Animated.Value(kOverlayWidth));
  const handledIndex = useRef<number>(undefined);

  const turnPage = useEffectEvent(() => {
    const last = handledIndex.current;
    // A repeated run for the same page must not restart a movement that is already under way.
    if (last === currentIndex) return undefined;
    handledIndex.current = currentIndex;
    const movement = movementOf(index, currentIndex, last);
    // The index is noted before this exit, so texts that sit a change out still know the direction
    // of the next one.
    if (!movement) return translateX.setValue(kOverlayWidth);
    const [begin, end] = movement;
    const isFirst = last === undefined;
    // The first text waits for the middle content's turn in the overlay's entry; without an
    // overlay around it, it starts at once.
    const delay = isFirst
      ? (sequence?.getAnimationParams(OverlayElement.MiddleContent).entryDelay ?? 0)
      : kOverlayPaginationExitDuration;
    translateX.setValue(begin);
    const target = { toValue: end, delay, useNativeDriver: true };
    if (isMotionReduced()) Animated.timing(translateX, { ...target, duration: 0 }).start();
    else Animated.spring(translateX, target).start();
    return undefined;
  });
  useEffect(() => turnPage(), [currentIndex]);

  // This comes after the hooks, so a distant page draws nothing yet keeps its offset and last
  // index for when it becomes a neighbour.
  if (Math.abs(index - currentIndex) > 1) return null;
  return (
    <Animated.View
      {...viewProps}
      pointerEvents="none"
      aria-hidden={index !== currentIndex}
      style={[styles.place, style, { transform: [{ translateX }] }]}
    >
      <OverlayBodyText style={styles.text}>{message}</OverlayBodyText>
    </Animated.View>
  );
};

const styles = StyleSheet.create({ place: { position: 'absolute', width: '100%' }, text: { minHeight: 70 } });
