import { kHourInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { kWatchToEarnPrice } from '@/features/events/word-wheel/experimentDefaults';
import {
  CasualGameStatus,
  type GameData,
  mergeGameData,
  opensAt,
  type Puzzle,
  withPhaseOpened,
} from '@/features/events/word-wheel/models/gameData';
import { addProgress, standingOf } from '../challenges/challenges';
import type { Challenge } from '../challenges/plannedChallenges';
import type { Player } from '../players';
import { languageNamed } from '../../rules/letters';
import { type Answer, memory, now, refuse } from '../service';
import { languagesOf } from '../services/users';
import { takePayment } from './payments';
import { kPhaseTime, kPuzzles, newPuzzle, wheelRules } from './plannedWheel';
import { wheelAt } from './wheels';

const {
  advance_puzzle_pricing: phasePrices,
  bonus_puzzle_pricing: bonusPrices,
  ivra_puzzle_config: { bonus_set_difficulty, puzzles_per_phase: kPhaseSize },
} = wheelRules;
const kSetSize = bonus_set_difficulty.length;
/** What was solved in the last moments of a wheel may come after its end. */
const kGrace = kHourInMillis;

const gameDataOf = (player: Player, challenge: Challenge): GameData => {
  const record: { readonly game_data?: GameData } = {
    ...challenge.goals[0]?.more,
    ...standingOf(challenge, player).goals?.[0],
  };
  return record.game_data ?? { puzzles: [] };
};

const solved = ({ puzzles }: GameData): number =>
  puzzles.filter(({ status }) => status === CasualGameStatus.Complete).length;

/** By player and puzzle: how many letters were sold. All devices of a player show them. */
const soldLetters = memory(() => new Map<number, Readonly<Record<number, number>>>());
const lettersOf = ({ id }: Player) => soldLetters.now.get(id) ?? {};

function keep(player: Player, challenge: Challenge, gameData: GameData): void {
  const [before = 0] = standingOf(challenge, player).progress;
  const game_data = { ...gameData, letters: lettersOf(player) };
  addProgress(player, challenge, [solved(gameData) - before], { 0: { game_data } });
}

const priceOf = (prices: readonly string[], index: number) => {
  const price = prices[Math.min(index, prices.length - 1)];
  return price === kWatchToEarnPrice ? undefined : price;
};

/** The device says that a phase is open. It is, if the player has paid for it. */
function opened(player: Player, held: GameData, told: GameData): GameData | undefined {
  const isLocked = (puzzle: Puzzle) => opensAt(puzzle) > now();
  const index = held.puzzles.findIndex(isLocked);
  const claimed = told.puzzles.find(({ id }) => id === held.puzzles[index]?.id);
  if (!claimed || isLocked(claimed)) return held;
  const isPaid = takePayment(player, priceOf(phasePrices, Math.floor(index / kPhaseSize)));
  return isPaid ? withPhaseOpened(held, index, now()) : undefined;
}

/** Takes over what the page tells of puzzles that are open. What was solved stays so, whatever comes later. */
export function recordPuzzles(player: Player, challenge: Challenge, told: GameData): Answer | undefined {
  if (now() > challenge.endsAt + kGrace) return refuse(410, { message: 'The wheel is over' });
  const held = opened(player, gameDataOf(player, challenge), told);
  if (!held) return refuse(402, { message: 'These puzzles were not paid for' });
  const openIds = new Set(held.puzzles.filter(puzzle => opensAt(puzzle) <= now()).map(({ id }) => id));
  const puzzles = told.puzzles
    .filter(({ id }) => openIds.has(id))
    // When they open is the server's business.
    .map(puzzle => ({ ...puzzle, lockUntil: held.puzzles.find(({ id }) => id === puzzle.id)!.lockUntil }));
  keep(player, challenge, mergeGameData(held, { ...told, puzzles }));
  return undefined;
}

/** Answers whether the puzzle that the player solves has one left to show. */
export async function takeLetter(player: Player, challenge: Challenge): Promise<boolean> {
  const { Complete } = CasualGameStatus;
  const gameData = gameDataOf(player, challenge);
  const puzzle = gameData.puzzles.find(each => each.status !== Complete && opensAt(each) <= now());
  if (!puzzle) return false;
  const { words } = await wheelAt(languageNamed(languagesOf(player).locale as string), puzzle.number - 1);
  const sold = lettersOf(player)[puzzle.id] ?? 0;
  if (sold >= words.join('').length) return false;
  soldLetters.now.set(player.id, { ...lettersOf(player), [puzzle.id]: sold + 1 });
  keep(player, challenge, gameData);
  return true;
}

/** How many sets in a row the player has bought. */
function boughtSets(puzzles: readonly Puzzle[]): number {
  const lastFree = puzzles.findLastIndex(({ paidToUnlock }, index) => index < kPuzzles || !paidToUnlock);
  return Math.ceil((puzzles.length - 1 - lastFree) / kSetSize);
}

/** Three further puzzles. Until they are begun it answers the same ones. */
export function unlockBonus(player: Player, challenge: Challenge, isPaid: boolean): object {
  const gameData = gameDataOf(player, challenge);
  const { puzzles } = gameData;
  const latest = puzzles.slice(kPuzzles).slice(-kSetSize);
  if (latest.length > 0 && latest.every(({ status }) => status === CasualGameStatus.New)) return { puzzles: latest };
  if (solved(gameData) < puzzles.length) return refuse(409, { message: 'There are puzzles left' });
  if (now() > challenge.endsAt) return refuse(410, { message: 'The wheel is over' });
  if (isPaid && !takePayment(player, priceOf(bonusPrices, boughtSets(puzzles))))
    return refuse(402, { message: 'These puzzles were not paid for' });
  if (!isPaid && now() - opensAt(puzzles.at(-1)!) <= kPhaseTime) return refuse(403, { message: 'It is too early' });
  // Devices know the server's time only to the second.
  const opens = now() - kSecondInMillis;
  const added = bonus_set_difficulty.map((_, index) => newPuzzle(puzzles.length + 1 + index, opens, isPaid));
  keep(player, challenge, { ...gameData, puzzles: [...puzzles, ...added] });
  return { puzzles: added };
}

/** In milliseconds: the app has time to set its notice, and the panel to close the app. */
const kSoon = 6 * kSecondInMillis;

/** The next phase opens in a moment, and with it all later ones come closer. */
export function openNextPhase(player: Player, challenge: Challenge): void {
  const gameData = gameDataOf(player, challenge);
  const index = gameData.puzzles.findIndex(puzzle => opensAt(puzzle) > now());
  if (index < 0) return;
  const shift = opensAt(gameData.puzzles[index]!) - now() - kSoon;
  const move = (puzzle: Puzzle, place: number) =>
    place < index ? puzzle : { ...puzzle, lockUntil: new Date(opensAt(puzzle) - shift).toISOString() };
  keep(player, challenge, { ...gameData, puzzles: gameData.puzzles.map(move) });
}

/** All but the bonus puzzles, also those that were to open later. */
export function solveAll(player: Player, challenge: Challenge): void {
  const gameData = gameDataOf(player, challenge);
  const solve = (puzzle: Puzzle): Puzzle => ({
    ...puzzle,
    status: CasualGameStatus.Complete,
    lockUntil: new Date(Math.min(opensAt(puzzle), now() - kSecondInMillis)).toISOString(),
  });
  keep(player, challenge, { ...gameData, puzzles: gameData.puzzles.map(solve) });
}
