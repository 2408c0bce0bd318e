/*
 * Takes moves from players' devices and stores them. A sent move is held against the game as it
 * stands: it is refused, handled as the end of a played-out game, or checked against the rules and
 * made. Whichever way it came, the storing step appends it to the game, then tells the opponent,
 * counts it for streaks, challenges, goals and the like, and streams it to both players. That step
 * checks nothing itself, so its callers must bring a move that is in order.
 */
import { faultOf } from '../../rules/faultOf';
import { isClosing, kindOf, type Move } from '../../rules/Move';
import { closingOf, kRackSize, otherSeat, seatOf, type Closing } from '../../rules/replay';
import { wordsOf } from '../../rules/words/wordsOf';
import { countForChallenges } from '../challenges/challenges';
import { giveForMove } from '../clubs/trophies';
import { isGoneFor } from '../acquaintances';
import { countMoveForGoals } from '../goals/gameDeeds';
import { bookPoints } from '../leaderboards/pointsOfTheWeek';
import { rewardMatch } from '../matchOfTheDay';
import { playerById, type Player } from '../players';
import { purseOf, tellPurse } from '../purses';
import { push } from '../pushes';
import { publish } from '../realtime';
import { memory, refuse, type Answer } from '../service';
import { bookSoloGame, isSoloGame } from '../solo/soloGames';
import { countMove } from '../streaks';
import { countForVisit } from './countForVisit';
import { addMove, isOver, linkTo, moverOf, opponentOf, positionOf, type Draft, type Game } from './games';
import { boostFor, takeBoost } from './tileBoosts';

/** What goes wrong with moves, turned on the panel. */
export const moveTrouble = memory(() => ({ isLiveHidden: false, isEchoWrong: false }));

/** These do not wait for the player's turn. */
const anytime = ['resign', 'decline'];

/**
 * Text, words and points are left out: a move sent again counts as the same by its player and four
 * coordinates.
 */
const isSame = (a: Move, b: Move) =>
  a.user_id === b.user_id && (['from_x', 'from_y', 'to_x', 'to_y'] as const).every(field => a[field] === b[field]);

/** Stores a move that a player's device has sent, or tells why not: 409 for one that is there already, else 412. */
export async function takeMove(
  player: Player,
  game: Game,
  sent: Move,
  make = (draft: Draft): Move => makeMove(game, player.id, draft),
): Promise<Move | Answer> {
  // The wait comes before the checks. With the default `make` nothing waits between them and the
  // storing, so two requests cannot both pass for the same index.
  const words = await wordsOf(positionOf(game).language);
  const known = game.moves[sent.move_index];
  // With 6 moves stored, a sent index 5 finds a known move: 409 if it is the same or closes the
  // game. Otherwise the next line answers 412, as 5 is not 6.
  if (known && (isSame(known, sent) || isClosing(known))) return refuse(409, { message: 'It is there' });
  if (isOver(game) || sent.move_index !== game.moves.length) return refuse(412, { message: 'The game has gone on' });

  const position = positionOf(game);
  const closing = closingOf(position);
  const kind = kindOf(sent);
  // Ahead of the turn check, since either player may send the end.
  if (closing && isClosing(sent)) return close(game, player, sent, closing);
  const isFree = moverOf(game) === player.id || anytime.includes(kind);
  const isHeld = (position.isMoveOffered || position.draft) && !anytime.includes(kind);
  // A played-out game takes nothing but its end, and an end is refused until the game is played
  // out.
  if (closing || isClosing(sent) || !isFree || isHeld) return refuse(412, { message: `Now is no time for a ${kind}` });
  const tileBoost = boostFor(player, game, sent);
  const message = faultOf({ ...position, tileBoost }, seatOf(game, player.id), sent, words);
  if (!message) return make(sent);
  // The device has taken the piece off its own count.
  if (sent.data?.tile_boost) tellPurse(player);
  return refuse(412, { message });
}

/** Either device may close a game; the move is that of the player who played last. */
function close(game: Game, player: Player, sent: Move, { points, winner }: Closing): Move | Answer {
  // For a win, `to_x` carries the winner's player id, not a coordinate: with playerIds [7, 9] and
  // winner seat 1 it must be 9.
  const isRight = winner === undefined ? kindOf(sent) === 'draw' : sent.to_x === game.playerIds[winner];
  if (!isRight) return refuse(412, { message: 'This is not how the game has ended' });
  // The turn has already passed on, so the last move came from the other seat.
  const last = game.playerIds[otherSeat(positionOf(game).turn)] ?? player.id;
  // The points come from the server's own closing, and the sender goes along so that the other
  // player gets the push.
  return makeMove(game, last, { ...sent, points }, player);
}

/** Players send only what is theirs. */
function dataOf(userId: number, { data }: Draft): Draft['data'] {
  // Keeps a sticker the player owns and at most a rackful of whole-number tile ids. With neither,
  // the move gets no data at all. A sent `tile_boost` is dropped here; makeMove adds its own.
  const { sticker_identifier: sticker, tile_ids } = data ?? {};
  const isOwned = typeof sticker === 'string' && purseOf({ id: userId }).items.has(sticker);
  const hasIds = Array.isArray(tile_ids) && tile_ids.length <= kRackSize && tile_ids.every(Number.isSafeInteger);
  if (!isOwned && !hasIds) return undefined;
  return { ...(isOwned && { sticker_identifier: sticker }), ...(hasIds && { tile_ids }) };
}

const wordsFor = (name: string, { words, points }: Move) =>
  words ? `${name} played ${words[0]} for ${points}` : `${name} has moved`;

/** Stores a move that is in order. All devices of both players hear of it at once. */
export function makeMove(game: Game, userId: number, draft: Draft, sender: Pick<Player, 'id'> = { id: userId }): Move {
  // Picked by name, because takeMove hands over the whole record as the device sent it.
  const { from_x, from_y, to_x, to_y, text, words, points } = draft;
  // Must come before takeBoost: once the last piece is used up, boostFor finds none.
  const tile_boost = boostFor({ id: userId }, game, draft);
  const data = tile_boost ? { ...dataOf(userId, draft), tile_boost } : dataOf(userId, draft);
  // This and `before` are read ahead of addMove, which gives the game a new move list and so a new
  // position.
  const wasAwaited = moverOf(game);
  const before = positionOf(game);
  const move = addMove(game, userId, { from_x, from_y, to_x, to_y, text, words, points, ...(data && { data }) });
  const listener = opponentOf(game, sender);
  const mover = playerById(userId);
  if (isSoloGame(game) && isOver(game)) bookSoloGame(game);
  countForVisit(game);
  const isAgainstPlayer = !isSoloGame(game);
  if (listener && mover && isAgainstPlayer && !isGoneFor(listener, mover.id))
    push(listener, {
      title: wordsFor(mover.name, move),
      message: isOver(game) ? 'See how it ended.' : 'It’s your move.',
      link: linkTo(game),
      isNews: wasAwaited !== listener.id,
      data: { game_id: game.id, mp: move.points, wp: move.words?.[0] },
    });
  // When 9 sends the end after 7 played last, 7 is both mover and listener; that must not count as
  // a move against oneself.
  if (listener && mover && mover !== listener && isAgainstPlayer) countMove(mover, listener);
  if (mover && tile_boost) takeBoost(mover);
  if (mover) {
    countForChallenges(mover, move);
    bookPoints(game, mover, move);
  }
  countMoveForGoals(game, before, move);
  giveForMove(game, before, move);
  if (mover) rewardMatch(game, mover);
  // The mover may have other devices.
  const hearers = moveTrouble.now.isLiveHidden ? [] : game.playerIds.flatMap(id => playerById(id) ?? []);
  for (const { plid } of hearers) publish(plid, 'hubix|lrm-game-message', { event: 'moveAdd', data: { move } });
  return move;
}
