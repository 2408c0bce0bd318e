/*
 * Runs a two-step entrance on mounting: `otto` goes from 0 to 1 in 400 ms, then `words` in 200 ms.
 * `isOver` turns true between the two, so buttons work while they still fade in. Both values live
 * in state and stay the same objects across renders.
 */
import { useCallback, useState } from 'react';
import { Animated } from 'react-native';
import { CustomEasing } from '@/ui/animation/easings';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { motion } from '@/ui/theme/tokens';
import { moved } from '../completion/played';

/** In milliseconds. */
const [kRise, kWords] = [400, 200];

/** Otto rises, and then the words come. `showAll` ends both at once. */
export function useEntrance() {
  const [otto] = useState(() => new Animated.Value(0));
  const [words] = useState(() => new Animated.Value(0));
  const [isOver, setOver] = useState(false);
  // `setValue` also stops an animation that is running on the value, so the jump to 1 isn't
  // overwritten.
  const showAll = useCallback(() => {
    setOver(true);
    otto.setValue(1);
    words.setValue(1);
  }, [otto, words]);
  useMountEffect(() => {
    // Cleared on unmounting, so that a rise which ends later neither sets state nor starts the
    // words.
    let isHere = true;
    const play = async () => {
      // Reduced motion changes only the length of the first step.
      const duration = isMotionReduced() ? motion.reducedMotion.duration : kRise;
      await moved(otto, 1, { duration, easing: CustomEasing.outCubic });
      if (isHere) setOver(true);
      if (isHere) await moved(words, 1, { duration: kWords });
    };
    void play();
    return () => {
      isHere = false;
    };
  });
  return { otto, words, isOver, showAll };
}
