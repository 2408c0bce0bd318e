import { kQuickPlayEventsEnergyProductId } from '@/core/catalogue/productIds';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { experimentDefaults } from '@/features/word-rivals/experimentDefaults';
import { codesOf, type Codes, type Move } from '../../rules/Move';
import type { ExtraRule } from '../../rules/plan';
import { closingOf, seatOf } from '../../rules/replay';
import { withTaken, type Side } from '../../rules/tileDraft';
import { addMove, isOver, positionOf, type Draft } from '../games/games';
import { takeMove } from '../games/playMove';
import { bookStars, rules } from '../leaderboards/starsOfTheWeek';
import { playerById, type Player } from '../players';
import { changeSettings } from '../playerSettings';
import { now, refuse, type Answer } from '../service';
import { variablesOf } from '../services/experiments';
import { changeTickets, ticketsOf } from '../tickets';
import { isRunning, rivalGames, type RivalGame } from './rivalGames';
import { RivalsEvent, tell } from './rivalsRecord';

type Times = (typeof experimentDefaults)['WordRivals'];
const times = (): Times => variablesOf(ColdLaunchOptimizations.WordRivals) as Times;

/** How long the clock waits for the second player. */
const kLateStart = 10 * kSecondInMillis;
/** A match that nobody has begun by then does not take place. */
const kForgotten = 25 * kSecondInMillis;
/** What a player does at the last moment arrives a little later. */
const kGrace = kSecondInMillis;

export const ticketsFor = (player: Player): number => ticketsOf(player)[kQuickPlayEventsEnergyProductId].balance;
export const price = (): number => rules().word_rivals_energy_cost;

// The clock

function setClock(rival: RivalGame): void {
  const { draft } = positionOf(rival.game);
  const isFirst = draft && rival.game.moves.length < 2 && rival.newcomers.includes(rival.game.playerIds[draft.seat]!);
  const { time_per_tile_draft, time_per_tile_draft_ftue, word_rivals_turn_timer } = times();
  const time = draft ? (isFirst ? time_per_tile_draft_ftue : time_per_tile_draft) : word_rivals_turn_timer;
  rival.deadline = now() + time * kSecondInMillis;
}

/** Each player's device pays once, however often it starts the game. */
export function start(rival: RivalGame, player: Player): Answer | undefined {
  const { simulated, startedAt } = rival;
  if (!isRunning(rival)) return refuse(412, { message: 'This game is over' });
  if (startedAt.has(player.id)) return undefined;
  if (ticketsFor(player) < price()) return refuse(402, { message: 'There are too few tickets' });
  startedAt.set(player.id, now());
  changeTickets(player.id, kQuickPlayEventsEnergyProductId, -price());
  changeSettings(player, { word_rivals_ftue: '1' });
  if (startedAt.size === (simulated ? 1 : 2)) begin(rival);
  return undefined;
}

function begin(rival: RivalGame): void {
  if (rival.deadline !== undefined) return;
  setClock(rival);
  tell(rival, RivalsEvent.Game);
}

/** What time does to a game. */
export function passTime(rival: RivalGame): void {
  const { deadline, matchedAt, startedAt } = rival;
  const [first = Infinity] = startedAt.values();
  if (deadline !== undefined) {
    if (deadline + kGrace <= now()) runOut(rival);
  } else if (first + kLateStart <= now()) begin(rival);
  else if (startedAt.size === 0 && matchedAt + kForgotten <= now()) cancel(rival);
}

/** When time is up: one of the two tiles is taken by chance, or the turn is missed. Two missed turns in a row end the game. */
function runOut(rival: RivalGame): void {
  const { game } = rival;
  const { draft, turn } = positionOf(game);
  if (draft) return take(rival, Math.random() < 0.5 ? 0 : 1);
  const mover = game.playerIds[turn]!;
  const last = game.moves.findLast(({ user_id }) => user_id === mover);
  const codes = last?.text === kMissed.text ? codesOf.timeout() : kMissed;
  makeMove(rival, mover, { ...codes, points: 0 }, RivalsEvent.AutoPass);
  return undefined;
}

const kMissed: Codes = { ...codesOf.pass(), text: 'auto_pass' };

// What players do

/** A move that a player's device has sent. */
export const takeRivalMove = (rival: RivalGame, player: Player, sent: Move): Promise<Move | Answer> =>
  takeMove(player, rival.game, sent, draft => makeMove(rival, player.id, draft));

/** Stores a move that is in order. The game ends by itself once it is played out. */
export function makeMove(rival: RivalGame, userId: number, draft: Draft, event: RivalsEvent = RivalsEvent.Move): Move {
  const { game } = rival;
  const { from_x, from_y, to_x, to_y, text, words, points } = draft;
  const made = addMove(game, userId, { from_x, from_y, to_x, to_y, text, words, points });
  const closing = closingOf(positionOf(game));
  if (closing) {
    const winner = closing.winner === undefined ? undefined : game.playerIds[closing.winner];
    addMove(game, userId, { ...codesOf.over(winner), points: closing.points });
  }
  if (isOver(game)) end(rival);
  else setClock(rival);
  tell(rival, event);
  return made;
}

/** The player who takes tiles gets one of the two on offer, or the reason why not. */
export function takeTile(rival: RivalGame, player: Player, tileId: unknown): Answer | undefined {
  const { draft } = positionOf(rival.game);
  const side = draft?.choices.findIndex(({ id }) => id === tileId) ?? -1;
  if (!draft || side < 0 || draft.seat !== seatOf(rival.game, player.id))
    return refuse(412, { message: 'This tile is not on offer' });
  take(rival, side as Side);
  return undefined;
}

export function take(rival: RivalGame, side: Side): void {
  const { game } = rival;
  const extra_rules = withTaken(game.game_data.extra_rules as readonly ExtraRule[], side);
  game.game_data = { ...game.game_data, extra_rules };
  // What follows from the moves has changed with the tiles.
  game.moves = [...game.moves];
  setClock(rival);
  tell(rival, positionOf(game).draft ? RivalsEvent.Draft : RivalsEvent.Game);
}

/** Before anybody has begun, the game does not take place; after that the other one wins. */
export function leave(rival: RivalGame, player: Player): void {
  if (!isRunning(rival)) return;
  if (rival.startedAt.size === 0) cancel(rival);
  else makeMove(rival, player.id, { ...codesOf.resign(), points: 0 });
}

// The end

function end(rival: RivalGame): void {
  rival.endedAt = now();
  rival.deadline = undefined;
  const { game, startedAt } = rival;
  const { winner } = positionOf(game).result ?? {};
  const { word_rivals_lose_stars: lost, word_rivals_tie_stars: tied, word_rivals_win_stars: won } = rules();
  for (const id of startedAt.keys()) {
    const stars = winner === undefined ? tied : game.playerIds[winner] === id ? won : lost;
    bookStars(playerById(id)?.plid ?? 0, stars);
  }
}

function cancel(rival: RivalGame): void {
  rivalGames.now.all = rivalGames.now.all.filter(other => other !== rival);
}
