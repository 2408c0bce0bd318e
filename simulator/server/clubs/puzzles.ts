import { kGuildsCoin, kGuildsTrophy, kStoreForesightPowerupProductId } from '@/core/catalogue/productIds';
import { kDayInMillis, kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { kInitialGrantFtueForesightFlag } from '@/features/economy/models/initialGrants';
import { kMaya } from '../people';
import type { Player } from '../players';
import { purseFillers, purseOf, tellPurse } from '../purses';
import { memory, now } from '../service';
import { clubOf } from './clubs';
import { bookTrophies } from './league';

interface Move {
  readonly data: string;
  readonly index: number;
  readonly type: 'move' | 'foresight';
}

/** What one player has done with the puzzle of one day. */
interface PuzzleGame {
  readonly day: number;
  readonly word: string;
  readonly moves: readonly Move[];
  readonly state: 'not_started' | 'win' | 'loss';
  readonly isOpen: boolean;
  /** Days in a row, this one included once it is won. */
  readonly streak: number;
}

const kGuesses = 6;
const kForesights = 3;
const kRuledOut = 4;

/** Everybody knows them, and each fits the board. */
const words = [
  'CORAL', 'PIANO', 'MANGO', 'TIGER', 'LEMON', 'RIVER', 'CLOUD', 'BREAD', 'STORM', 'PLANT',
  'HONEY', 'OCEAN', 'CANDY', 'GRAPE', 'TRAIN', 'MUSIC', 'PEARL', 'SUGAR', 'BEACH', 'TULIP',
]; // prettier-ignore
const kMayasStep = 7;

const None = 'None';
const board = {
  letters: 5,
  guesses: kGuesses,
  star_guess_thresholds: [3, 4],
  bonus_letter_tiles: [
    ['TL', None, None, None, 'DL'],
    [None, 'TL', None, None, 'DL'],
    ['DL', None, 'TL', None, None],
    ['DL', None, None, None, 'DL'],
    [None, 'DL', None, 'TL', None],
    [None, None, 'DL', None, None],
  ],
  bonus_word_tiles: ['TW', 'TW', 'TW', 'DW', 'DW', None],
};

const reward = (coins: number, trophies: number) => ({
  [kGuildsCoin]: { quantity: coins },
  [kGuildsTrophy]: { quantity: trophies },
});
const rewards = { 1: reward(5, 5), 2: reward(10, 10), 3: reward(20, 15) } as const;

/** The same end for everybody: nine hours and twelve minutes after the world has begun, and then every day. */
const clock = memory(() => ({ end: now() + 9 * kHourInMillis + 12 * kMinuteInMillis + 30_000, day: 0 }));
const games = memory(() => new Map<number, PuzzleGame>());

function today(): number {
  while (clock.now.end <= now()) clock.now = { end: clock.now.end + kDayInMillis, day: clock.now.day + 1 };
  return clock.now.day;
}

/** No two players find the same word: results are shown around. */
const wordOf = ({ id }: Pick<Player, 'id'>, day: number): string =>
  words[(id - kMaya + day * kMayasStep + words.length * 100) % words.length]!;

const guess = (data: string, index: number): Move => ({ data, index, type: 'move' });
const begun: readonly Move[] = [
  guess('STARE', 0),
  guess('CHAIR', 1),
  { data: 'WFKV', index: 2, type: 'foresight' },
  guess('CAROL', 3),
];

/** As it stands, also before the player has opened it. */
export function puzzleOf(player: Pick<Player, 'id'>): PuzzleGame {
  const day = today();
  const known = games.now.get(player.id);
  if (known?.day === day) return known;
  const isFirst = known === undefined;
  const isMaya = player.id === kMaya;
  const wasWon = known?.state === 'win' && known.day === day - 1;
  const fresh: PuzzleGame = {
    day,
    word: wordOf(player, day),
    moves: isFirst && isMaya ? begun : [],
    state: 'not_started',
    isOpen: isFirst && isMaya,
    streak: isFirst ? (isMaya ? 6 : 0) : wasWon ? known.streak : 0,
  };
  games.now.set(player.id, fresh);
  return fresh;
}

export function puzzleRecord(player: Pick<Player, 'id'>) {
  const { isOpen, moves, state, streak, word } = puzzleOf(player);
  const ends_at = clock.now.end / 1000;
  if (!isOpen) return { ends_at, state, streak };
  return {
    board: { ...board, winning_word: word },
    ends_at,
    moves,
    power_ups: { foresight: { max_number_of_uses: kForesights, number_of_letters: kRuledOut } },
    rewards_config: rewards,
    state,
    streak,
  };
}

function change(player: Pick<Player, 'id'>, changes: Partial<PuzzleGame>): void {
  games.now.set(player.id, { ...puzzleOf(player), ...changes });
}

/** False: it is open already. */
export function openPuzzle(player: Pick<Player, 'id'>): boolean {
  if (puzzleOf(player).isOpen) return false;
  change(player, { isOpen: true });
  return true;
}

export const guessesIn = ({ moves }: PuzzleGame): readonly Move[] => moves.filter(({ type }) => type === 'move');

/** Takes a guess. Answers what it has brought: goods go to the purse, trophies to the club. */
export function playGuess(player: Player, data: string): readonly { product_identifier: string; quantity: number }[] {
  const game = puzzleOf(player);
  const moves = [...game.moves, guess(data, game.moves.length)];
  const row = guessesIn(game).length;
  if (data !== game.word) {
    const isLast = row + 1 >= kGuesses;
    change(player, { moves, ...(isLast && { state: 'loss' }) });
    return [];
  }
  change(player, { moves, state: 'win', streak: game.streak + 1 });
  const stars = (3 - board.star_guess_thresholds.filter(last => row > last).length) as keyof typeof rewards;
  const { [kGuildsCoin]: coins, [kGuildsTrophy]: trophies } = rewards[stars];
  purseOf(player).add(kGuildsCoin, coins!.quantity);
  tellPurse(player);
  const club = clubOf(player.plid);
  if (club) bookTrophies(club, player.plid, trophies!.quantity);
  return [{ product_identifier: kGuildsCoin, quantity: coins!.quantity }];
}

/** Rules letters out that are not in the word. Nothing where the player has no foresight left. */
export function foresee(player: Player): Move | undefined {
  const game = puzzleOf(player);
  const held = purseOf(player).items.get(kStoreForesightPowerupProductId);
  const uses = game.moves.length - guessesIn(game).length;
  if (!held?.uses || uses >= kForesights) return undefined;
  held.uses -= 1;
  const seen = game.word + game.moves.map(({ data }) => data).join('');
  const data = Array.from('ZQJXVKWYBFPGMUDHLNCSTIOARE')
    .filter(letter => !seen.includes(letter))
    .slice(0, kRuledOut)
    .join('');
  const move: Move = { data, index: game.moves.length, type: 'foresight' };
  change(player, { moves: [...game.moves, move] });
  tellPurse(player);
  return move;
}

/** For the panel. */
export const endPuzzleSoon = (): unknown => (clock.now = { ...clock.now, end: now() + 10_000 });
export const endPuzzleNow = (): unknown => (clock.now = { ...clock.now, end: now() });

/** Everybody begins with three. Maya has had hers, and used one. */
purseFillers.push(player => {
  const { items } = purseOf(player);
  const isMaya = player.id === kMaya;
  const held = items.get(kStoreForesightPowerupProductId);
  if (held) held.uses = isMaya ? 2 : 0;
  if (!isMaya) items.delete(kInitialGrantFtueForesightFlag);
});
