/** In milliseconds. Longer ones would be felt: a touch, or the next frame of what moves, waits for the end of a turn. */
const kTurn = 8;

/** Until the first screen is there nobody can touch anything, and no work is cut. */
let endOfTurn = Infinity;
let waiting = 0;

const nextTurn = () => new Promise<void>(resolve => setTimeout(resolve));

/** From now on work behind the screen leaves room for the player. */
export const beginTurns = (): void => void (endOfTurn = 0);

/** Called before each step of long work: goes on at once, or in the next turn when this one has had its time. */
export async function takeTurns(): Promise<void> {
  if (performance.now() < endOfTurn) return;
  waiting += 1;
  await nextTurn();
  waiting -= 1;
  endOfTurn = performance.now() + kTurn;
}

/** Settles once all those who wait for a turn have had it. */
export async function whenTurnsAreOver(): Promise<void> {
  do await nextTurn();
  while (waiting > 0);
}
