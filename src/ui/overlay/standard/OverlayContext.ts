import { createContext } from 'react';
import type { OverlayAnimationSequence } from './OverlayAnimationSequence';
import type { StandardOverlayProps } from './StandardOverlayProps';

/**
 * Through it, content changes the overlay around it. Code that draws parts of an overlay elsewhere provides one with a
 * sequence and no setters.
 */
interface OverlayContextValue {
  readonly animationSequence: OverlayAnimationSequence;
  /** Draws these properties in place of the overlay's own, until the next call. */
  readonly setOverrideProps: ((props: Partial<StandardOverlayProps>) => void) | null;
  /** Hides the footer's buttons, which leaves its height, or shows them again. */
  readonly setButtonsEnabled: ((areEnabled: boolean) => void) | null;
  /** Turned off, the whole overlay ignores touches. */
  readonly setInteractionsEnabled: ((areEnabled: boolean) => void) | null;
  /** Runs on a tap beside the content, which otherwise closes the overlay. */
  readonly setBackgroundTapOverride: ((handler: (() => unknown) | undefined) => void) | null;
}

export const OverlayContext = createContext<OverlayContextValue | undefined>(undefined);
