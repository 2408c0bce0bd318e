import { useState } from 'react';
import type { Insets, LayoutChangeEvent, LayoutRectangle, PressableProps } from 'react-native';
import { useLatest } from '../hooks/useLatest';
import { spacing } from '../theme/tokens';

type Target = Pick<PressableProps, 'hitSlop' | 'onLayout'>;

/** What is drawn smaller than a finger needs can be touched beside it, too. */
function slopOf({ width, height }: LayoutRectangle): Insets | undefined {
  const [x, y] = [spacing.touchTarget - width, spacing.touchTarget - height].map(missing => Math.max(0, missing / 2));
  return x || y ? { top: y, right: x, bottom: y, left: x } : undefined;
}

/** On devices every touchable widens its own touch area; see the browser's variant. */
export const HitSlop = (_props: { slop?: unknown }): null => null;

/** Makes small touchables easier to hit, unless their owner has said how far they reach. */
export function useTouchTarget({ hitSlop, onLayout }: Target): Target {
  const [slop, setSlop] = useState<Insets>();
  const latestLayout = useLatest(onLayout);
  // Always the same function: with a new one the layout is measured anew.
  const [measure] = useState(() => (event: LayoutChangeEvent) => {
    latestLayout.current?.(event);
    const next = slopOf(event.nativeEvent.layout);
    setSlop(known => (known?.top === next?.top && known?.left === next?.left ? known : next));
  });
  return hitSlop === undefined ? { hitSlop: slop, onLayout: measure } : { hitSlop, onLayout };
}
