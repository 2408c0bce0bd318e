/*
 * Lays out the words above the wheel and animates their tiles. `showPlaces` builds a row for each
 * word and notes it in a map; filling, hints, flights and lighting up find their row there, so it
 * has to run first. `fly` and `shake` also move the tiles laid on the dial, and resolve once those
 * animations have finished.
 */
import { laidTiles, tileOf } from './dial';

/** The places of the words above the wheel. */
const section = document.getElementById('words')!;
const places = new Map<string, HTMLElement>();
/**
 * Read once at loading; a later change of the system's setting counts from the next load.
 */
const isStill = matchMedia('(prefers-reduced-motion: reduce)').matches;

/** As in the look: 350 ms a word, 30 more for each of its letters. */
const [kFlight, kStep] = [350, 30];
const kInOutCubic = 'cubic-bezier(0.65, 0, 0.35, 1)';

/** The last one, with all letters, stands alone in the middle. */
export function showPlaces(words: readonly string[]): void {
  // Rows of the puzzle before must go, or their words would still be found.
  places.clear();
  const place = (word: string) => {
    const row = document.createElement('span');
    row.className = 'place';
    row.append(...Array.from(word, () => document.createElement('em')));
    places.set(word, row);
    return row;
  };
  // With six words, five go into the columns: half is 3, so three stand left and two right. The
  // list can't be empty, as its last word is placed on its own.
  const [all, half] = [words.slice(0, -1), Math.ceil((words.length - 1) / 2)];
  const columns = [all.slice(0, half), all.slice(half)].map(column => {
    const div = document.createElement('div');
    div.append(...column.map(place));
    return div;
  });
  section.replaceChildren(...columns, place(words.at(-1)!));
}

export const fill = (word: string): void =>
  places.get(word)?.replaceChildren(...Array.from(word, each => tileOf(each)));

/** Shows the first letters of a word that is still to be found. */
export function revealLetters(word: string, count: number): void {
  const row = places.get(word);
  // Writes plain letters into the empty places, no tiles. The word must have a row.
  for (const [index, letter] of Array.from(word).slice(0, count).entries()) row!.children[index]!.textContent = letter;
}

export async function fly(word: string): Promise<void> {
  const row = places.get(word)!;
  const from = laidTiles().map(tile => tile.getBoundingClientRect());
  // Fills the row before its children are read, because filling replaces them: the new tiles are
  // the ones to be measured and moved.
  fill(word);
  const flights = [...row.children].map((tile, index) => {
    const [start, target] = [from[index]!, tile.getBoundingClientRect()];
    const [x, y, scale] = [start.left - target.left, start.top - target.top, start.width / target.width];
    // Each tile starts where its twin lies on the dial: from left 200 to left 50 it is moved by
    // 150, and 60 wide against 30 gives scale 2. The offsets join top left corners, hence the
    // origin.
    const away = { transformOrigin: '0 0', transform: `translate(${x}px, ${y}px) scale(${scale})` };
    const frames = isStill ? [{ opacity: 0 }, { opacity: 1 }] : [away, { transformOrigin: '0 0', transform: 'none' }];
    // Filling backwards holds a waiting tile in its first frame; otherwise it would show at its
    // target before it flies. The fifth tile starts after 120 ms and lands at 470.
    const timing = {
      duration: isStill ? 150 : kFlight,
      delay: isStill ? 0 : index * kStep,
      fill: 'backwards',
    } as const;
    return tile.animate(frames, { ...timing, easing: kInOutCubic }).finished;
  });
  await Promise.all(flights);
}

const light = [{ filter: 'none' }, { filter: 'brightness(1.25) drop-shadow(0 0 8px #ffe28a)' }, { filter: 'none' }];
export const lightUp = (word: string): unknown => places.get(word)?.animate(light, 500);

/** The word was wrong. */
export const shake = async (): Promise<void> => {
  const side = (x: number) => ({ transform: `translateX(${x}px)` });
  const frames = isStill ? [{ opacity: 1 }, { opacity: 0 }] : [side(0), side(-6), side(6), side(-6), side(0)];
  await Promise.all(laidTiles().map(tile => tile.animate(frames, 200).finished));
};
