import type { HostInstance } from 'react-native';

/** In points from the top left of the app's window. */
export type ScreenRectangle = {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
};

/**
 * Where a view is seen, with the scale of the dialog or overlay around it; nothing when it is gone or was never drawn.
 * The platform's own `measure` leaves transforms out and never answers for a view that is gone.
 */
export const measureOnScreen = (view: HostInstance | null | undefined): ScreenRectangle | undefined => {
  if (!view?.isConnected) return undefined;
  const { x, y, width, height } = view.getBoundingClientRect();
  return { x, y, width, height };
};
