/** How often a first-use popup has shown, and when: milliseconds, 0 for never. */
export interface ShownPopup {
  readonly firstShownTime: number;
  readonly lastShownTime: number;
  readonly shownCount: number;
  /** The game in which one of the board's popups was shown. */
  readonly gameId?: number;
}

export const neverShown: ShownPopup = { firstShownTime: 0, lastShownTime: 0, shownCount: 0 };
