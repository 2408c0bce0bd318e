/*
 * Deals the boards of the running daily challenge and scores the one word that a player lays on
 * each. A device fetches the open boards, then sends a move, which is checked against the replayed
 * board and the word list before its points count towards the challenge. The answers kept by
 * player and board do double duty: they make a repeated move harmless, and their number is what
 * the daily limit is measured by.
 */
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { faultOf } from '../../rules/faultOf';
import { languageNamed } from '../../rules/letters';
import { kindOf, type Move } from '../../rules/Move';
import { replay } from '../../rules/replay';
import { wordsOf } from '../../rules/words/wordsOf';
import { signedIn } from '../accounts';
import { addProgress, allChallenges, challengeRecord, isRunning, standingOf } from '../challenges/challenges';
import type { Challenge } from '../challenges/plannedChallenges';
import { boardsOf, challengeOf, kMostBoards, languageOfBoard } from '../daily/dealBoards';
import type { Player } from '../players';
import { choice, memory, refuse, service } from '../service';
import { languagesOf } from './users';

const state = memory(() => ({
  limit: kMostBoards,
  /** What a player was told about a word, by player and board: a word that comes again counts no more. */
  answers: new Map<string, object>(),
}));

const today = (): Challenge | undefined =>
  allChallenges().find(challenge => challenge.type === ChallengeType.DailyChallenge && isRunning(challenge));

/**
 * Player 7 on board 42 gives "7 42". `playedBy` splits the key at the blank and reads both numbers
 * back, so the two must change together.
 */
const keyOf = (player: Player, boardId: number): string => `${player.id} ${boardId}`;
const playedBy = (player: Player, { id }: Challenge): number =>
  [...state.now.answers.keys()].filter(key => {
    // The board's id tells its challenge, so boards of another day do not count towards this one's
    // limit.
    const [playerId, boardId] = key.split(' ').map(Number);
    return playerId === player.id && challengeOf(boardId!) === id;
  }).length;

/**
 * Returns an empty object below the limit, so that spreading it adds no `status` at all.
 */
const statusOf = (player: Player, challenge: Challenge) =>
  playedBy(player, challenge) >= state.now.limit ? { status: 'limit_reached' } : {};

/**
 * Goals and progress are paired by their index; one goal short is enough for false.
 */
const hasReached = (player: Player, challenge: Challenge): boolean =>
  challenge.goals.every(({ value }, index) => standingOf(challenge, player).progress[index]! >= value);

async function takeWord(player: Player, boardId: number, move: Move) {
  const challenge = allChallenges().find(({ id }) => id === challengeOf(boardId));
  const language = languageOfBoard(boardId);
  const board = challenge && (await boardsOf(challenge.id, language)).get(boardId);
  if (!board) return refuse(404, { message: 'There is no such board' });
  // The last wait comes before the lookup of known answers. From there on nothing is awaited, so
  // two copies of one move cannot both pass the lookup and add their points twice.
  const words = await wordsOf(language);
  const key = keyOf(player, boardId);
  const known = state.now.answers.get(key);
  // This stands before the limit check: a repeated move on the last board gets its first answer
  // again rather than a refusal.
  if (known) return known;
  if (playedBy(player, challenge) >= state.now.limit)
    return refuse(412, { message: 'These were all boards of the day' });
  const position = replay(board);
  const fault = kindOf(move) === 'play' ? faultOf(position, position.turn, move, words) : 'Lay a word';
  if (fault) return refuse(412, { message: fault });
  // Read before the points are added, because completion is reported just for the move that
  // crosses the goal.
  const hadReached = hasReached(player, challenge);
  addProgress(player, challenge, [move.points]);
  const isNews = !hadReached && hasReached(player, challenge);
  const record = challengeRecord(challenge, player);
  // The board is entered before `statusOf` counts. With a limit of 3, the third word thus already
  // answers `limit_reached`; the full answer then replaces this entry.
  state.now.answers.set(key, record);
  const answer = {
    challenge: record,
    ...(isNews ? { status: 'challenge_completed' } : statusOf(player, challenge)),
  };
  state.now.answers.set(key, answer);
  return answer;
}

export default service({
  title: 'Daily challenge',
  routes: {
    'GET hubix/daily_challenges/game': signedIn(async player => {
      const challenge = today();
      if (!challenge) return { games: {} };
      const boards = await boardsOf(challenge.id, languageNamed(String(languagesOf(player).locale)));
      // The panel can lower the limit below what was played: 3 allowed and 5 played would give -2,
      // which `slice` would read as counting from the end.
      const left = Math.max(0, state.now.limit - playedBy(player, challenge));
      const open = [...boards].filter(([id]) => !state.now.answers.has(keyOf(player, id))).slice(0, left);
      return { games: Object.fromEntries(open), ...statusOf(player, challenge) };
    }),
    'POST hubix/daily_challenges/move': signedIn((player, { body }) => {
      // Just the first board of the body is taken. Without games, or with null for the board,
      // `word?.move` is undefined and the request is refused.
      const [[boardId, word] = []] = Object.entries((body?.games ?? {}) as Record<string, { move?: Move } | null>);
      return word?.move
        ? takeWord(player, Number(boardId), word.move)
        : refuse(400, { message: 'Name a board and a move' });
    }),
  },
  switches: {
    'Boards a day': choice(
      ['12', '6', '3', '1'],
      () => String(state.now.limit) as '12',
      limit => (state.now.limit = Number(limit)),
    ),
  },
});
