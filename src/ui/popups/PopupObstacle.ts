/** What keeps something that comes by itself from coming now. */
export const PopupObstacle = {
  /** Somebody holds popups: the reasons say who. */
  Hold: 'Popups are held',
  Popup: 'Another popup is up',
  Dialog: 'A dialog is up',
  /** About the player's age, or the terms. */
  Question: 'The player has to answer something first',
  Clock: 'A game against the clock runs',
  Board: 'The board is busy',
} as const;
export type PopupObstacle = (typeof PopupObstacle)[keyof typeof PopupObstacle];
