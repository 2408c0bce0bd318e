/** What the button on a game's card does. */
export const EventListActionButtonType = {
  Play: 'Play',
  /** There are too few tickets. */
  Refill: 'Refill',
  /** A game is running. It costs nothing again. */
  Continue: 'Continue',
} as const;
export type EventListActionButtonType = (typeof EventListActionButtonType)[keyof typeof EventListActionButtonType];
