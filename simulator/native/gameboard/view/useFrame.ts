import { useCallback, useRef, useState } from 'react';
import { frameOf } from '../../../device/deviceSettings';
import { isFramed } from '../../../device/isFramed';
import { simulatedDevice } from '../../../device/simulatedDevice';
import type { Frame } from '../measures';

/** The room that an element has, and how much of it the system's bars cover. */
export function useFrame(): readonly [(element: HTMLElement | null) => void, Frame | undefined] {
  const [frame, setFrame] = useState<Frame>();
  const observer = useRef<ResizeObserver | null>(null);
  const hold = useCallback((element: HTMLElement | null) => {
    observer.current?.disconnect();
    if (!element) return;
    observer.current = new ResizeObserver(() => {
      // On its way from one screen to the next it has no size.
      if (element.clientWidth > 0) setFrame(frameOfElement(element));
    });
    observer.current.observe(element);
  }, []);
  return [hold, frame];
}

function frameOfElement(element: HTMLElement): Frame {
  const { top, bottom, width, height } = element.getBoundingClientRect();
  const bars = isFramed() ? frameOf(simulatedDevice.settings) : { top: 0, bottom: 0 };
  return {
    width,
    height,
    top: Math.max(0, bars.top - top),
    bottom: Math.max(0, bars.bottom - (innerHeight - bottom)),
  };
}
