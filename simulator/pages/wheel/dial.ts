/*
 * Draws the wheel of letters and turns a finger's way across it into a word. Pointer events feed
 * `touch`, which changes `chosen`; `draw` then shows it as a line, as marked tiles and as a row of
 * letters. Lifting the finger hands the word to the function given to `setLetters`, and `clear`
 * makes the wheel ready for the next line.
 */
import { ring } from './sounds';

const element = (selector: string) => document.querySelector<HTMLElement>(selector)!;

const wheel = element('#wheel');
const word = element('#word');
const lines = wheel.querySelectorAll('polyline');

/** As a share of the wheel's width. */
const kRing = 0.325;

let letters: readonly HTMLElement[] = [];
let chosen: HTMLElement[] = [];
let isDrawing = false;
let submit: (word: string) => Promise<void> | void = () => {};

export const tileOf = (letter: string, className = 't'): HTMLElement => {
  const tile = document.createElement('span');
  tile.className = className;
  tile.textContent = letter;
  return tile;
};

function place(): void {
  for (const [index, tile] of letters.entries()) {
    // A quarter turn back puts the first letter at the top, and the rest follow clockwise: of
    // four, the second gets the angle 0, so left 82.5% and top 50%.
    const angle = (2 * Math.PI * index) / letters.length - Math.PI / 2;
    tile.style.left = `${50 + 100 * kRing * Math.cos(angle)}%`;
    tile.style.top = `${50 + 100 * kRing * Math.sin(angle)}%`;
  }
}

function draw(): void {
  const points = chosen.map(tile => `${tile.offsetLeft},${tile.offsetTop}`).join(' ');
  for (const line of lines) line.setAttribute('points', points);
  for (const tile of letters) tile.classList.toggle('mine', chosen.includes(tile));
  word.replaceChildren(...chosen.map(tile => tileOf(tile.textContent, 't mine')));
}

function touch({ clientX, clientY }: PointerEvent): void {
  const tile = letters.find(each => {
    const { left, top, width } = each.getBoundingClientRect();
    // Their corners would catch a line that means another letter.
    return Math.hypot(clientX - left - width / 2, clientY - top - width / 2) < width * 0.52;
  });
  if (!tile) return;
  // Going back to the last but one takes the last letter off: after H, A, T a touch on A leaves H,
  // A. This must be tested first, since that tile is in `chosen` as well.
  if (tile === chosen.at(-2)) chosen.pop();
  else if (chosen.includes(tile)) return;
  else {
    chosen.push(tile);
    ring(chosen.length - 1);
  }
  draw();
}

wheel.addEventListener('pointerdown', event => {
  // A second finger on the wheel would begin a line of its own.
  if (!event.isPrimary) return;
  // Keeps the events coming when the finger leaves the wheel.
  wheel.setPointerCapture(event.pointerId);
  clear();
  isDrawing = true;
  touch(event);
});
wheel.addEventListener('pointermove', event => {
  // Browsers merge quick moves into one event; the single positions inside it keep a letter from
  // being skipped.
  if (isDrawing && event.isPrimary) for (const each of event.getCoalescedEvents?.() ?? [event]) touch(each);
});
const end = async ({ isPrimary }: PointerEvent): Promise<void> => {
  if (!isDrawing || !isPrimary) return;
  isDrawing = false;
  const line = chosen;
  if (line.length > 1) await submit(line.map(tile => tile.textContent).join(''));
  // The next line may have begun meanwhile.
  if (line === chosen) clear();
};
wheel.addEventListener('pointerup', event => void end(event));
wheel.addEventListener('pointercancel', () => {
  isDrawing = false;
  clear();
});

/** The letters of the line, in the order in which they were touched. */
export const laidTiles = (): readonly HTMLElement[] => [...word.children] as HTMLElement[];

export function clear(): void {
  // A new array, not an emptied one: `end` compares the arrays to see whether its line is still
  // the current one.
  chosen = [];
  draw();
}

export function setLetters(text: string, onWord: typeof submit): void {
  submit = onWord;
  for (const tile of letters) tile.remove();
  letters = Array.from(text, letter => tileOf(letter));
  wheel.append(...letters);
  mix();
}

export function mix(): void {
  const before = letters;
  // Runs at least once, as `before` is the same array, and repeats until a tile has moved. Fewer
  // than two letters could never change and would loop forever.
  while (letters.length > 1 && letters.every((tile, index) => tile === before[index]))
    letters = letters
      .map(tile => [Math.random(), tile] as const)
      .sort(([a], [b]) => a - b)
      .map(([, tile]) => tile);
  place();
  clear();
}
