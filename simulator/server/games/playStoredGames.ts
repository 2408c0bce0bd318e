/*
 * Plays the planned games between two bots and writes each as a short record of coordinates and
 * text. Every game starts from its seed, and each move is chosen from the position that the one
 * before it left. A plan may stop a game early and add one last move of its own. The end of a
 * played-out game is not written; storedGames works it out when it reads the record.
 */
import { randomNumbers } from '../../rules/bag';
import { chooseMove } from '../../rules/chooseMove';
import { languageNamed } from '../../rules/letters';
import { codesOf, type Move } from '../../rules/Move';
import { after, closingOf, replay } from '../../rules/replay';
import { everydayWordsOf, wordsOf } from '../../rules/words/wordsOf';
import type { StoredGame } from './storedGames';

type Plan = Omit<StoredGame, 'moves'> & {
  /** How many words are played; without a number all, to the end. */
  readonly words?: number;
  readonly last?: 'swap' | 'pass' | 'resign' | 'timeout' | 'decline';
};

/**
 * Names are split at spaces, so a name cannot contain one. `rest` is spread last and may replace
 * the create type.
 */
const plan = (players: string, language: string, hoursAgo: number, seed: number, rest: Partial<Plan> = {}): Plan => ({
  players: players.split(' '),
  language,
  createType: 'InviteFriend',
  seed,
  hoursAgo,
  ...rest,
});

/** Each of Maya's games shows the lists something of its own. */
export const plans: readonly Plan[] = [
  plan('Maya Greta', 'en', 2, 339, { words: 14 }),
  plan('Leo Maya', 'en', 5, 12, { words: 6, last: 'swap' }),
  plan('Amina Maya', 'fr', 9, 260, { words: 9 }),
  plan('Tomás Maya', 'es', 20, 293, { words: 8, last: 'pass' }),
  plan('Suki Maya', 'en', 1, 311, { words: 5, createType: 'FastInviteFriend' }),
  plan('Kofi Maya', 'en', 0.5, 16, { words: 1 }),
  plan('Greta Maya', 'de', 26, 70, { words: 8 }),
  plan('Maya Inês', 'pt', 50, 101, { words: 7 }),
  plan('Maya Suki', 'it', 70, 107, { words: 11 }),
  plan('Maya Greta', 'en', 6, 20),
  plan('Suki Maya', 'en', 15, 137),
  plan('Maya Tomás', 'es', 40, 22, { words: 11, last: 'resign' }),
  plan('Maya Inês', 'en', 100, 23, { words: 7, last: 'timeout' }),
  plan('Leo Maya', 'en', 200, 24, { words: 1, last: 'decline' }),
  plan('Greta Suki', 'en', 3, 25, { words: 9 }),
  plan('Greta Amina', 'en', 30, 26, { words: 13 }),
];

/**
 * The games share no state, and the results keep the order of the plans, from which storedGames
 * derives the game ids.
 */
export const playStoredGames = (): Promise<StoredGame[]> => Promise.all(plans.map(play));

/** Two bots play it out; the seed decides all that they do. */
export async function play({ words: count = Infinity, last, ...game }: Plan): Promise<StoredGame> {
  const language = languageNamed(game.language);
  const [words, everyday] = await Promise.all([wordsOf(language), everydayWordsOf(language)]);
  const record = { random_seed: game.seed, created_by_user_id: 1, game_data: { game_lang: language } };
  // One generator serves the whole game; starting it anew for each move would change the choices.
  const random = randomNumbers(game.seed);
  const moves: string[] = [];
  let position = replay(record);
  const make = (move: Pick<Move, 'from_x' | 'from_y' | 'to_x' | 'to_y' | 'text'>) => {
    const { from_x, from_y, to_x, to_y, text = '' } = move;
    // Without text the line would end in a space; trimmed, it is just the four numbers.
    moves.push([from_x, from_y, to_x, to_y, text].join(' ').trim());
    // Seats 0 and 1 play as users 1 and 2, in line with the creator's id 1 in the record.
    const header = { id: 0, game_id: 0, user_id: position.turn + 1, move_index: position.moveCount, created_at: '' };
    position = after(position, { points: 0, ...header, ...move }, record);
  };
  // Without a count the limit is Infinity, and only the closing stops the loop.
  while (moves.length < count && !closingOf(position)) make(chooseMove(position, words, everyday, random));
  // It comes on top of the count: 6 words and a swap make 7 moves, if the game is not played out
  // sooner. The swap gives back the first three tiles of the player whose turn it is.
  if (last) make(last === 'swap' ? codesOf.swap(position.racks[position.turn].slice(0, 3)) : codesOf[last]());
  return { ...game, moves };
}
