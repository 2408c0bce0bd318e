import { observable } from 'mobx';

/** One place on a board. What changes there redraws this tile alone. */
export class MinigameBoardTile {
  /** It is face up. */
  @observable accessor flipped: boolean;
  /** Two tiles did not match: the tile is to turn face down again. */
  @observable accessor shouldUnflip = false;
  /** One of the two is heard. */
  shouldPlayUnflipSound = false;

  constructor(
    readonly index: number,
    /** None on a blank tile. */
    readonly letter: string | undefined,
    isFlipped: boolean,
    /** It takes a heart. */
    readonly sparkType?: boolean,
  ) {
    this.flipped = isFlipped;
  }
}
