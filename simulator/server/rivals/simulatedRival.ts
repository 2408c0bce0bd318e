/*
 * Plays the part of a rival who has no device. A search picks such a player with `findRival`, and
 * the loop of the game then calls `playSimulated` about every quarter of a second. The first call
 * that sees a new state sets a time to act, and a later one takes the tile or lays the word. The
 * habit is shared by all games, and the last two functions serve to bring the newest running game
 * to its end.
 */
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { chooseMove } from '../../rules/chooseMove';
import { codesOf } from '../../rules/Move';
import { everydayWordsOf, wordsOf } from '../../rules/words/wordsOf';
import { positionOf } from '../games/games';
import { players, type Player } from '../players';
import { realtime } from '../realtime';
import { memory, now } from '../service';
import { isRunning, rivalGames, runningGameOf, type RivalGame } from './rivalGames';
import { makeMove, take } from './playRivals';

/**
 * A missed turn happens once, after which the habit falls back to the first; a vanished rival
 * stays away until another habit is chosen.
 */
const habits = ['plays on', 'misses a turn', 'has vanished'] as const;
type Habit = (typeof habits)[number];
export const rivalHabits: readonly Habit[] = habits;

/** How the rivals behave whom the server plays, as chosen on the panel. */
export const rivalHabit = memory((): { now: Habit } => ({ now: 'plays on' }));

/** In milliseconds, from the least to the most. */
const kForWord = [4 * kSecondInMillis, 9 * kSecondInMillis] as const;
const kForTile = [kSecondInMillis, 2.5 * kSecondInMillis] as const;
/**
 * For a tile, a draw of 0.5 gives 1000 + 0.5 * 1500 = 1750 milliseconds.
 */
const between = ([least, most]: readonly [number, number]) => least + Math.random() * (most - least);

/**
 * In order of preference; a name that no player bears is skipped.
 */
const names = ['Tomás', 'Suki', 'Inês', 'Amina', 'emeka.o', 'marta77'];

const hasDevice = ({ id }: Player) => [...realtime.now.sessions].some(({ player }) => player.id === id);

/** Who is free to play. Players who hold a device play there. */
export const findRival = (isWanted: (player: Player) => boolean): Player | undefined =>
  names
    .flatMap(name => players.now.find(player => player.name === name) ?? [])
    .find(player => !hasDevice(player) && !runningGameOf(player) && isWanted(player));

/**
 * During a draft it is the seat taking the tile that acts, not the one whose turn comes next.
 */
const isActing = ({ game, simulated }: RivalGame): boolean => {
  const { draft, turn } = positionOf(game);
  return game.playerIds[draft?.seat ?? turn] === simulated?.id;
};

/** Does what is due by now: each word and each tile takes its time. */
export async function playSimulated(rival: RivalGame): Promise<void> {
  const { game, simulated } = rival;
  if (!simulated || rival.deadline === undefined || !isRunning(rival)) return;
  const last = game.moves.at(-1);
  // Has to come before the check of who acts: after the missed turn it is the other player's move.
  const hasMissed = last?.text === 'auto_pass' && last.user_id === simulated.id;
  if (hasMissed && rivalHabit.now.now === 'misses a turn') rivalHabit.now.now = 'plays on';
  if (!isActing(rival)) return;
  const { draft } = positionOf(game);
  // Compared by identity, so a change is noticed only where `moves` is a new array.
  const isNew = simulated.sees !== game.moves;
  if (isNew) Object.assign(simulated, { sees: game.moves, actsAt: now() + between(draft ? kForTile : kForWord) });
  // Whoever misses a turn still takes tiles; a vanished rival does neither.
  const isLazy = rivalHabit.now.now === 'has vanished' || (rivalHabit.now.now === 'misses a turn' && !draft);
  if (simulated.actsAt > now() || isLazy) return;
  if (draft) take(rival, Math.random() < 0.5 ? 0 : 1);
  else await playWord(rival);
}

/** What a friendly player would lay now. */
export async function playWord(rival: RivalGame): Promise<void> {
  const { moves } = rival.game;
  const { language } = positionOf(rival.game);
  const [words, everyday] = await Promise.all([wordsOf(language), everydayWordsOf(language)]);
  // The game may have moved on while the words were loading, and a move chosen for the old
  // position must not be made.
  if (rival.game.moves !== moves || !isRunning(rival)) return;
  const position = positionOf(rival.game);
  makeMove(rival, rival.game.playerIds[position.turn]!, chooseMove(position, words, everyday));
}

const latest = (): RivalGame | undefined => rivalGames.now.all.findLast(isRunning);

export function resignSimulated(): void {
  const rival = latest();
  if (rival?.simulated) makeMove(rival, rival.simulated.id, { ...codesOf.resign(), points: 0 });
}

/** Both players' words but the last two, played at once. */
export async function leadToEnd(): Promise<void> {
  const rival = latest();
  // Where the position does not count its moves, 0 is assumed and nothing is played.
  while (rival && isRunning(rival) && (positionOf(rival.game).movesLeft ?? 0) > 2) {
    if (positionOf(rival.game).draft) take(rival, 0);
    else await playWord(rival);
  }
}
