import { useContext, useEffectEvent, useLayoutEffect, useState } from 'react';
import { OverlayContext } from '../standard/OverlayContext';
import type { OverlaySlide } from './OverlaySlide';

/** The open page, and a function that opens another. The overlay around it shows the page's texts and buttons. */
export function usePaginationController(
  slides: readonly OverlaySlide[],
  onIndexChanged?: (index: number) => unknown,
): readonly [currentIndex: number, open: (index: number) => void] {
  const overlay = useContext(OverlayContext);
  const [currentIndex, setCurrentIndex] = useState(0);

  // Before anything is seen, or the buttons of the last page would show on the first one.
  const showSlide = useEffectEvent(() => {
    const { title, subtitle, subtext, enableButtonsOverride = false } = slides[currentIndex] ?? {};
    overlay?.setOverrideProps?.({ title, subtitle, subtext });
    overlay?.setButtonsEnabled?.(enableButtonsOverride || currentIndex >= slides.length - 1);
  });
  useLayoutEffect(() => showSlide(), [currentIndex]);

  const open = (index: number) => {
    if (index === currentIndex || !slides[index]) return;
    setCurrentIndex(index);
    onIndexChanged?.(index);
  };
  return [currentIndex, open];
}
