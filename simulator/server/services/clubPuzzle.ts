/*
 * Serves the daily five-letter puzzle to club members: they read their game, open it, send guesses
 * and use a foresight. `forMembers` stands before each route and answers 403 to players without a
 * club. The routes check that the game is open and still in the state `not_started` before they
 * change it, and leave the play itself to the puzzle functions. The switches end the puzzle, or
 * play for Maya through those same functions, past the checks of the routes.
 */
import { signedIn } from '../accounts';
import { clubOf } from '../clubs/clubs';
import {
  endPuzzleNow,
  endPuzzleSoon,
  foresee,
  guessesIn,
  openPuzzle,
  playGuess,
  puzzleOf,
  puzzleRecord,
} from '../clubs/puzzles';
import { playerCalled, type Player } from '../players';
import { action, refuse, service, type Request } from '../service';
import { wordsOf } from '../../rules/words/wordsOf';

const kOver = { message: 'The puzzle is over' };

/** A route for players in a club. */
const forMembers = (act: (player: Player, request: Request) => unknown) =>
  signedIn((player, request) =>
    clubOf(player.plid) ? act(player, request) : refuse(403, { message: 'The player has no club' }),
  );

async function takeMove(player: Player, { body }: Request) {
  const game = puzzleOf(player);
  // Also one that was made yesterday: today's is not open yet.
  if (!game.isOpen || game.state !== 'not_started') return refuse(410, kOver);
  // Without a body all three are undefined, which leads to the 400 below instead of an exception.
  const { data, index, type } = (body ?? {}) as { data?: unknown; index?: unknown; type?: unknown };
  // Capitals only: 'LIGHT' passes, 'light' and 'LIGHTS' do not.
  const isWord = typeof data === 'string' && /^[A-Z]{5}$/.test(data);
  // The answer counts as known even if the word list lacks it, so the puzzle can always be solved.
  // The list is awaited only for a well-formed word that is not the answer.
  const isKnown = isWord && (data === game.word || (await wordsOf('en')).has(data));
  // The index must be the number of moves made so far. After two moves only index 2 is taken; a
  // move 1 that is sent again gets 400 with the current record, and is not played twice.
  if (type !== 'move' || !isKnown || index !== game.moves.length) return refuse(400, { data: puzzleRecord(player) });
  // Played before the record is read, so that the answer contains this move.
  const coin_products = playGuess(player, data as string);
  return { data: puzzleRecord(player), coin_products };
}

/** Greta or Maya plays on another device. */
const elsewhere = (word: (answer: string) => string) =>
  action(() => {
    const maya = playerCalled('Maya')!;
    // The game is looked up after the opening, so that the state checked below is the one that the
    // opening leaves behind.
    openPuzzle(maya);
    const game = puzzleOf(maya);
    if (game.state === 'not_started') playGuess(maya, word(game.word));
  });
const others = ['LIGHT', 'MOUND', 'BUMPY'];

export default service({
  title: 'Daily puzzle',
  routes: {
    'GET hubix/guilds_daily_puzzle/users/current/game': forMembers(player => ({ data: puzzleRecord(player) })),
    'POST hubix/guilds_daily_puzzle/games': forMembers(player =>
      openPuzzle(player) ? { data: puzzleRecord(player) } : refuse(400, { data: puzzleRecord(player) }),
    ),
    'POST hubix/guilds_daily_puzzle/games/move': forMembers(takeMove),
    'POST hubix/guilds_daily_puzzle/games/use_powerup': forMembers((player, { body }) => {
      const { isOpen, state } = puzzleOf(player);
      if (!isOpen || state !== 'not_started') return refuse(404, kOver);
      // Another type than `foresight` ends like a foresight that gives no move: with 422.
      const move = body?.type === 'foresight' ? foresee(player) : undefined;
      return move ? { data: move } : refuse(422, { message: 'There is no foresight left' });
    }),
  },
  switches: {
    'The next day begins': action(endPuzzleNow),
    'It ends in 10 seconds': action(endPuzzleSoon),
    'Maya guesses on another device': elsewhere(() => {
      const maya = playerCalled('Maya')!;
      // Goes round the three words by the number of guesses made: after four, 4 % 3 is 1, which
      // gives 'MOUND'.
      return others[guessesIn(puzzleOf(maya)).length % others.length]!;
    }),
    'Maya solves it on another device': elsewhere(answer => answer),
  },
});
