import type { OverlayAnimationOverride } from './OverlayAnimationSequence';
import { OverlayElement } from './OverlayElement';

/** The usual entry of a picture in an overlay's middle: it grows to its size. */
export const kMiddleContentStandardScaleAnimation = {
  element: OverlayElement.MiddleContent,
  entryDuration: 500,
  scale: true,
} as const satisfies OverlayAnimationOverride;
