import { type Ref, useImperativeHandle, useState } from 'react';
import { Animated } from 'react-native';

export interface HighlightHandle {
  /** Shows the player the thing to which a link has led them. */
  highlight(): void;
}

const kStep = 100;
const kLarge = 1.2;

/** What a title scales by. It swells for a moment when the owner of the `ref` asks for it. */
export function useHighlight(ref: Ref<HighlightHandle> | undefined): Animated.Value {
  const [scale] = useState(() => new Animated.Value(1));
  useImperativeHandle(ref, () => ({
    highlight() {
      const to = (toValue: number) => Animated.timing(scale, { toValue, duration: kStep, useNativeDriver: true });
      Animated.sequence([Animated.delay(kStep), to(kLarge), to(1)]).start();
    },
  }));
  return scale;
}
