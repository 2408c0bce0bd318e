import { banned, isGoneFor } from '../acquaintances';
import { duelRecordsOf } from '../parties/partyRecords';
import { playerById, type Player } from '../players';
import { purseOf } from '../purses';
import { lastSeen } from '../realtime';
import { now } from '../service';
import { userRecord } from '../services/users';
import { gamesOf, isOver, moverOf, type Game } from './games';

const kMinute = 60_000;

/** What the app is told of a game; with `since` only the moves that came after that one. */
export function recordOf(game: Game, since = 0) {
  const { playerIds, moves, tileSets = {}, changedAt: _changedAt, isWantedByBoth: _isWanted, ...fields } = game;
  const userIn = (player: Player): ReturnType<typeof userRecord> => {
    const tileSet = tileSets[player.id];
    return { ...userRecord(player), ...(tileSet && { custom_tileset_id_for_game: tileSet }) };
  };
  return {
    ...fields,
    users: playerIds.flatMap(id => playerById(id) ?? []).map(userIn),
    moves: moves.filter(({ id }) => id > since),
    moves_count: moves.length,
    current_move_user_id: moverOf(game) ?? 0,
    is_matchmaking: playerIds.length < 2,
    is_over: isOver(game),
  };
}
export type GameRecord = ReturnType<typeof recordOf>;

/** A game reaches the opponent with its first move, unless they have asked for it too. */
export const isListedFor =
  (player: Player) =>
  ({ moves, created_by_user_id, isWantedByBoth, playerIds }: Game) =>
    (moves.length > 0 || created_by_user_id === player.id || isWantedByBoth) &&
    !playerIds.some(id => isGoneFor(player, id));

/** Without a move, only its age tells that a game is news. */
const isNewsSince = (since: number) => (game: Game) =>
  game.moves.some(({ id }) => id > since) ||
  (game.changedAt ?? 0) > since ||
  (game.moves.length === 0 && (since === 0 || now() - Date.parse(game.created_at) < kMinute));

/** The whole answer to a request for the player's own games. */
export function gamesAnswer(player: Player, since: number, presenceIds: readonly number[], hasInventory = true) {
  const listed = gamesOf(player).filter(isListedFor(player));
  const running = listed.filter(game => !isOver(game));
  const isMine = (game: Game) => moverOf(game) === player.id;
  const idsOf = (games: readonly { readonly id: number }[]) => games.map(({ id }) => id);
  const duels = duelRecordsOf(player);
  const opponentIds = new Set(gamesOf(player).flatMap(({ playerIds }) => playerIds));
  return {
    banned_opponents: [...banned.now].filter(id => opponentIds.has(id)),
    games: [...listed.filter(isNewsSince(since)).map(game => recordOf(game, since)), ...duels],
    presence_time_stamps: Object.fromEntries(
      presenceIds.flatMap(id => playerById(id) ?? []).map(known => [known.id, stampOf(known)]),
    ),
    user: {
      ...userRecord(player),
      ...(hasInventory && { inventory: purseOf(player).record }),
      server_game_ids: idsOf([...listed, ...duels]),
      your_turn_server_game_ids: idsOf(running.filter(isMine)),
      their_turn_server_game_ids: idsOf(running.filter(game => !isMine(game))),
    },
  };
}

/** In seconds. */
const stampOf = (player: Player): number => Math.floor(lastSeen(player) / 1000);
