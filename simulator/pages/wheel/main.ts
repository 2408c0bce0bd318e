/*
 * Runs the page of a word wheel event, from loading a puzzle to paying for hints. `begin` fetches
 * the hint's price and the challenge, `play` sets up a puzzle, and the dial calls `submit` for a
 * finished line; the last word leads to `solve`, which goes on to the next puzzle or to `askApp`.
 * They share the variables below: `refresh` merges the app's news into `gameData`, while `found`
 * and `letters` belong to the current `puzzle` and are kept on the device. `watch` refreshes every
 * three seconds, so this state can change during an `await`.
 */
import {
  CasualGameStatus,
  type GameData,
  mergeGameData,
  opensAt,
  type Puzzle,
} from '@/features/events/word-wheel/models/gameData';
import type { Wheel } from '../../server/wheel/wheels';
import { ask, subscribe, tell } from '../appChannel';
import { address, serverNow, text } from './address';
import { clear, mix, setLetters } from './dial';
import { showPhases } from './phases';
import { fanfare, ring } from './sounds';
import { fill, fly, lightUp, revealLetters, shake, showPlaces } from './words';

interface Challenge {
  readonly ended_at: string;
  readonly progress: readonly { readonly goal_value: number; readonly game_data: GameData }[];
}

const element = (id: string) => document.getElementById(id)!;
const { challengeId } = address;
const kHintPackage = 'word_wheel_hint';
const kPause = 1200;
const kLookInterval = 3000;
const pause = (time: number) => new Promise(resolve => setTimeout(resolve, time));

let gameData: GameData = { puzzles: [] };
let goal = 0;
/**
 * Until a challenge has arrived, nothing counts as over.
 */
let endsAt = Infinity;
let coins = 0;
let hintPrice = 0;
let puzzle: Puzzle | undefined;
let wheel: Wheel = { letters: '', words: [] };
let letters: Record<string, number> = {};

// What the player has found of a puzzle stays on the device until it is solved.
const kFound = () => `wheel ${challengeId} ${puzzle?.id} ${address.locale.slice(0, 2)}`;
let found: string[] = [];
const keepFound = () => localStorage.setItem(kFound(), JSON.stringify({ found, letters }));

/**
 * A challenge that has vanished gets the end 0, which `isOver` takes as long past; one that was
 * never there changes nothing.
 */
async function refresh(): Promise<void> {
  const { data } = await ask('get_challenge', { id: challengeId });
  const challenge = data as Challenge | undefined;
  if (!challenge) {
    // The app knew it when the page began.
    if (goal > 0) endsAt = 0;
    return;
  }
  const [first] = challenge.progress;
  gameData = mergeGameData(gameData, first!.game_data);
  goal = first!.goal_value;
  endsAt = Date.parse(challenge.ended_at);
}

/**
 * Needs a current puzzle. The new status goes into a copy of `gameData` at once and is sent
 * without waiting, so `nextPuzzle` sees it as soon as this returns.
 */
function record(status: CasualGameStatus): void {
  gameData = {
    ...gameData,
    puzzles: gameData.puzzles.map(each =>
      each.id === puzzle!.id ? { ...each, status, anchorWord: wheel.letters } : each,
    ),
  };
  const score = found.length;
  void ask('casual_game_record_progess', { challengeId, goalNumber: 0, status, score, gameData });
}

function notify(message: string, button: string, onPress: () => void): void {
  element('notice-text').textContent = message;
  element('notice-button').textContent = button;
  element('notice').hidden = false;
  // Assigned, not added, so a later notice replaces the handler of an earlier one. The notice
  // hides before `onPress`, which may open another.
  element('notice-button').onclick = () => {
    element('notice').hidden = true;
    onPress();
  };
}

const leave = (): void => {
  if (puzzle && found.length > 0 && puzzle.status === CasualGameStatus.New) record(CasualGameStatus.InProgress);
  tell('close');
};

const isOver = (): boolean => serverNow() >= endsAt;
const sayOver = (): void => notify(text('over'), text('close'), leave);

/** The end may also come before its time, and hints from another device. */
function watch(): void {
  const timer = setInterval(async () => {
    await refresh();
    showSoldLetters();
    if (!isOver()) return;
    clearInterval(timer);
    sayOver();
  }, kLookInterval);
}

/**
 * The first in the list's order that is open and not complete; `undefined` means that nothing can
 * be solved now.
 */
const nextPuzzle = () =>
  gameData.puzzles.find(each => each.status !== CasualGameStatus.Complete && opensAt(each) <= serverNow());

const wheels = new Map<number, Promise<Wheel>>();

/**
 * The map holds promises, so calls during a download share it. A failed one is taken out again, or
 * later tries would get the same failure.
 */
function loadWheel(number: number): Promise<Wheel> {
  const known = wheels.get(number);
  if (known) return known;
  const loading = fetch(`/api/wheel/${address.locale.slice(0, 2)}/${number}`).then(
    response => response.json() as Promise<Wheel>,
  );
  wheels.set(number, loading);
  loading.catch(() => wheels.delete(number));
  return loading;
}

/** What the next phase costs: a number of coins, or a film. */
async function priceOfNext(): Promise<string | undefined> {
  const { data } = await ask('get_optimization', { optimization: 'CasualGameEvent' });
  const prices = (data as { variables?: { advance_puzzle_pricing?: string[] } } | undefined)?.variables
    ?.advance_puzzle_pricing;
  const solved = gameData.puzzles.filter(({ status }) => status === CasualGameStatus.Complete).length;
  // Spreads the prices evenly over the puzzles: with 3 prices and a goal of 9, 3 solved ones give
  // index 1 and 8 give index 2. At 9 the index is past the end and `packageId` is undefined.
  const packageId = prices?.[Math.floor((solved * prices.length) / goal)];
  const { data: cost, success } = await ask('get_package_cost', { packageId });
  return success ? String(cost) : '▶';
}

/** The next phase shows its price once nothing is left to solve. */
async function showStanding(): Promise<void> {
  const price = nextPuzzle() ? undefined : await priceOfNext();
  showPhases({ gameData, goal, puzzle, price, onNext: () => void askApp() });
}

/** The app tells of the event, and whether the player goes on. */
async function askApp(): Promise<void> {
  const { data } = await ask('show_info_dialog', { challengeId });
  // The answer may be an object that holds the flag, or the flag itself.
  const goesOn = typeof data === 'object' ? (data as { shouldShowNextPuzzle: boolean }).shouldShowNextPuzzle : data;
  await refresh();
  if (goesOn && nextPuzzle()) await play();
  // Puzzles of a later phase are still to come; after the last one the page closes.
  else if (gameData.puzzles.some(each => opensAt(each) > serverNow())) await showStanding();
  else tell('close');
}

async function solve(): Promise<void> {
  // Comes first: `showStanding` and `nextPuzzle` below have to find this puzzle complete.
  record(CasualGameStatus.Complete);
  localStorage.removeItem(kFound());
  fanfare();
  const word = element('word');
  word.classList.add('say');
  word.textContent = text('solved');
  // The word stays for 1.2 seconds at least, and longer if the price takes longer.
  await Promise.all([showStanding(), pause(kPause)]);
  if (isOver()) return sayOver();
  if (nextPuzzle()) return play().catch(() => notify(text('lost'), text('close'), leave));
  await ask('show_ad', { source: 'casual_game' });
  return askApp();
}

async function submit(word: string): Promise<void> {
  if (isOver()) return sayOver();
  if (found.includes(word)) return void lightUp(word);
  if (!wheel.words.includes(word)) return shake();
  found = [...found, word];
  keepFound();
  // The word before it may still be flying when the last one is found.
  const isLast = found.length === wheel.words.length;
  element('wheel').inert = isLast;
  // The flight starts while the tiles still lie in the row, which `clear` empties. Clearing before
  // the `await` lets the next line begin during the flight.
  const flight = fly(word);
  clear();
  ring(7);
  await flight;
  if (isLast) await solve();
}

async function play(): Promise<void> {
  const isSolved = !nextPuzzle();
  // With nothing open, the last solved puzzle is shown again, its words filled in and the wheel
  // locked.
  puzzle = nextPuzzle() ?? gameData.puzzles.findLast(({ status }) => status === CasualGameStatus.Complete);
  if (!puzzle) return notify(text('lost'), text('close'), leave);
  wheel = await loadWheel(puzzle.number);
  element('word').classList.remove('say');
  // The line may be gone when this one is solved.
  for (const each of gameData.puzzles) if (opensAt(each) <= serverNow()) void loadWheel(each.number).catch(() => {});
  // Bonus puzzles count from 1 to 3 and begin again: with a goal of 9, number 11 reads as 2 and
  // number 13 as 1.
  const bonus = puzzle.number - goal;
  document.body.classList.toggle('bonus', bonus > 0);
  element('title').textContent = bonus > 0 ? text('bonus', ((bonus - 1) % 3) + 1) : text('puzzle', puzzle.number);
  // `kFound` builds its key from `puzzle`, so this must come after that has been set.
  const kept = JSON.parse(localStorage.getItem(kFound()) ?? '{}') as { found?: string[]; letters?: typeof letters };
  found = isSolved ? [...wheel.words] : (kept.found ?? []);
  letters = kept.letters ?? {};
  await showStanding();
  showPlaces(wheel.words);
  for (const word of found) fill(word);
  for (const [word, count] of Object.entries(letters)) if (!found.includes(word)) revealLetters(word, count);
  showSoldLetters();
  setLetters(wheel.letters, submit);
  element('wheel').inert = isSolved;
}

const showCoins = (count: number) => (element('coins').textContent = count.toLocaleString(address.locale));

/** Where only the answer was lost, the balance tells a moment later. */
async function isPaidAfterAll(before: number): Promise<boolean> {
  // Up to ten looks, 300 milliseconds apart, ending early once the balance moves. Only the exact
  // price counts: from 500 at a price of 100, 400 means paid and 450 does not.
  for (let tries = 10; tries > 0 && coins === before; tries--) await pause(kPause / 4);
  return coins === before - hintPrice;
}

let isBuying = false;
/** A hint that came after the last letter is kept for the next press. */
let isHintPaid = false;

/** The first word that is missing and has letters to show. */
const wordToReveal = () =>
  wheel.words.find(word => !found.includes(word) && (letters[word] ?? 0) < Array.from(word).length);

function revealNextLetter(): boolean {
  const word = wordToReveal();
  if (!word) return false;
  letters[word] = (letters[word] ?? 0) + 1;
  revealLetters(word, letters[word]);
  keepFound();
  return true;
}

/** Those that were bought on another device, or whose answer got lost. Answers whether there were any. */
function showSoldLetters(): boolean {
  const sold = (gameData['letters'] as Record<number, number> | undefined)?.[puzzle?.id ?? 0] ?? 0;
  // Counted anew on each turn, as `revealNextLetter` changes `letters`: 5 sold and 3 shown leave
  // 2. The loop also ends when no missing word has a letter left.
  const missing = () => sold - Object.values(letters).reduce((sum, count) => sum + count, 0);
  // During a purchase, or with a paid hint in hand, the count may already include the letter that
  // `takeHint` is about to show; one hint would then reveal two.
  if (isBuying || isHintPaid || missing() <= 0) return false;
  while (missing() > 0 && revealNextLetter());
  return true;
}

async function buyHint(): Promise<boolean> {
  isBuying = true;
  const before = coins;
  // The lower balance shows before the app answers. While `isBuying` is set, the subscription
  // stores new balances without showing them; the true one appears when the purchase has ended,
  // whether paid or not.
  showCoins(before - hintPrice);
  const { success } = await ask('buy_powerup', { challengeId });
  const isPaid = success || (await isPaidAfterAll(before));
  isBuying = false;
  showCoins(coins);
  return isPaid;
}

/** Shows one more letter. */
async function takeHint(): Promise<void> {
  if (!wordToReveal() || isBuying) return;
  await refresh();
  if (isOver()) return sayOver();
  // `isBuying` is asked again, because another press may have begun a purchase during `refresh`.
  if (showSoldLetters() || isBuying) return;
  if (!isHintPaid && coins < hintPrice) return void ask('show_purchase_coin_popup');
  isHintPaid ||= await buyHint();
  if (!isHintPaid) return notify(text('lost'), text('close'), () => {});
  // The player may have found the word meanwhile.
  if (revealNextLetter()) isHintPaid = false;
}

async function begin(): Promise<void> {
  document.documentElement.lang = address.locale;
  document.documentElement.style.setProperty('--top', `${address.statusBar + 4}px`);
  document.documentElement.style.setProperty('--bottom', `${address.bottomBar}px`);
  element('close').ariaLabel = text('close');
  element('hint').ariaLabel = text('hint');
  element('mix').ariaLabel = text('mix');
  element('close').onclick = leave;
  element('hint').onclick = () => void takeHint();
  element('mix').onclick = mix;
  subscribe<number>('user_coin', count => {
    coins = count;
    if (!isBuying) showCoins(count);
  });
  const [price] = await Promise.all([ask('get_package_cost', { packageId: kHintPackage }), refresh()]);
  hintPrice = Number(price.data);
  element('price').textContent = String(hintPrice);
  await play();
  // Sent after `play`, so the app hears of the page only when there is a puzzle or a notice to
  // see.
  tell('load_complete');
  if (isOver()) return sayOver();
  watch();
  if (!nextPuzzle()) void askApp();
  else if (!address.knowsTutorial)
    notify(text('tutorial'), text('begin'), () => void ask('seen_ftue', { challengeId }));
}

begin().catch(() => {
  notify(text('lost'), text('close'), leave);
  // The app would go on waiting for the page.
  tell('load_complete');
});
