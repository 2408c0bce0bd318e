import type { ReactNode } from 'react';

/** One page of a slide show. */
export interface OverlaySlide {
  /** Draws the picture. */
  readonly content: () => ReactNode;
  /** Under the picture. */
  readonly slideBodyText: ReactNode;
  /** Texts for the overlay's header while the page is open; what is missing stays as the overlay has it. */
  readonly title?: ReactNode;
  readonly subtitle?: ReactNode;
  readonly subtext?: ReactNode;
  /** The overlay's buttons are there on this page too, not on the last one only. */
  readonly enableButtonsOverride?: boolean;
}
