import { observable, runInAction } from 'mobx';

/** Both can be seen before they turn back. */
const kUntilUnflip = 750;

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

/** Two that differ. Their components do it: they know when a tile stands on its edge. */
export function turnBackSoon(tile: MinigameBoardTile, first: MinigameBoardTile): void {
  const turnBack = () => {
    tile.shouldPlayUnflipSound = true;
    first.shouldPlayUnflipSound = false;
    tile.shouldUnflip = true;
    first.shouldUnflip = true;
  };
  setTimeout(() => runInAction(turnBack), kUntilUnflip);
}
