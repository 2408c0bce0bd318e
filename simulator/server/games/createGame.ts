/*
 * Creates games on request and finds opponents for those begun alone. A request is checked, may be
 * led to a rematch that already runs, and otherwise becomes a new game in the shared list. A game
 * that still searches has a single id in playerIds; the setting for searches decides when most of
 * them are paired, while findFor pairs one under any setting. Late pairings all go through join,
 * which marks the game as changed with the next number of the shared move counter.
 */
import { areApart, banned } from '../acquaintances';
import { isCelebrity, visitor } from '../celebrity';
import { countNewGame } from '../goals/gameDeeds';
import { isFilled, misfit } from '../misfit';
import { playerById, players, type Player } from '../players';
import { Answer, memory, now, refuse } from '../service';
import { isOutcast } from '../outcasts';
import { beginSoloGame } from '../solo/soloGames';
import { refusesBotGame } from './botGames';
import { games, gamesOf, isOver, kMaxGames, type Game } from './games';
import { recordOf } from './records';
import { moveFor } from './simulatedPlayers';

const searches = ['after 10 seconds', 'at once', 'after the first word', 'never'] as const;
type Search = (typeof searches)[number];

/** When the server finds an opponent for players who have named none. */
export const search = memory((): { finds: Search } => ({ finds: 'after 10 seconds' }));
export const searchResults: readonly Search[] = searches;
const kSearchTime = 10_000;

const fullTables = ['nobody', 'the player', 'the opponent', 'the next opponent'] as const;
/** Players who are taken to have no room for another game, however few they have. */
export const fullTable = memory((): { of: (typeof fullTables)[number] } => ({ of: 'nobody' }));
export const fullTableOf: readonly (typeof fullTables)[number][] = fullTables;

const createRules = {
  create_type: isFilled,
  random_seed: Number.isInteger,
  game: (game: unknown) => Object(game) === game,
};
const languageRules = { game_lang: isFilled };

/** Famous bots play only while they visit. */
const isAway = ({ id }: Player) => isCelebrity(id) && visitor() !== id;
const isBanned = ({ id }: Player) => banned.now.has(id);
const canMeet = (player: Player, other?: Player) =>
  other !== undefined && other !== player && !areApart(player, other) && !isAway(other) && !isBanned(other);

const isFull = (player: Player) => gamesOf(player).filter(game => !isOver(game)).length >= kMaxGames;

/** Somebody who can be played with, and rather who has few games with this player. */
function findOpponent(player: Player): Player | undefined {
  const met = (other: Player) => gamesOf(player).filter(({ playerIds }) => playerIds.includes(other.id)).length;
  // Filtering makes a new array, so the sort below leaves the list of players as it is. Finished
  // games count as met too, and among equals the earlier player in the list comes first.
  const isFree = (other: Player) => !isOutcast(other) && !isBanned(other) && !isFull(other) && !areApart(player, other);
  const free = players.now.filter(other => other.id !== player.id && isFree(other));
  return free.sort((a, b) => met(a) - met(b))[0];
}

/** Both may ask for another game as soon as one is over: they get the same. */
const findRematch = (playerIds: readonly number[], previousId: number): Game | undefined =>
  games.now.all.find(
    game =>
      previousId > 0 &&
      game.previous_game_id === previousId &&
      playerIds.every(id => game.playerIds.includes(id)) &&
      !isOver(game),
  );

export async function createGame(player: Player, body: Record<string, unknown>) {
  const { create_type, random_seed, opponent_id, previous_game_id, swap_creator, game } = body ?? {};
  const data = (game as { game_data?: Game['game_data'] } | undefined)?.game_data;
  const message = misfit(createRules, body) ?? misfit(languageRules, data);
  if (message) return refuse(400, { message });

  const named = playerById(Number(opponent_id));
  if (opponent_id !== undefined && !canMeet(player, named)) return refuse(404, { message: 'No such opponent' });
  // Looked for before the checks for room, so that a player with a full table still gets the
  // rematch that the other has begun. Without a named opponent the second id is NaN and nothing
  // matches.
  const rematch = findRematch([player.id, Number(opponent_id)], Number(previous_game_id));
  if (rematch) {
    // Whoever created the rematch and asks again just gets it back; only the other player's
    // request marks it as wanted by both.
    if (rematch.created_by_user_id !== player.id)
      Object.assign(rematch, { isWantedByBoth: true, changedAt: ++games.now.lastMoveId });
    return recordOf(rematch);
  }
  const { of: whoIsFull } = fullTable.now;
  if (isFull(player) || whoIsFull === 'the player')
    return refuse(412, { message: 'The player has no room for another game' });
  // Spent by this request. The copy read above still says “the next opponent”, so the test below
  // refuses this time and the following request goes through.
  if (whoIsFull === 'the next opponent') fullTable.now.of = 'nobody';
  if (named && (isFull(named) || /opponent/.test(whoIsFull)))
    return refuse(409, { message: 'The opponent has no room for another game' });

  if (refusesBotGame(player, data))
    return refuse(412, { message: 'The player has enough games against practice partners' });

  const soloData = data && 'challenge_id' in data ? beginSoloGame(player, data) : undefined;
  if (soloData instanceof Answer) return soloData;

  const opponent = named ?? (search.now.finds === 'at once' ? findOpponent(player) : undefined);
  const both = [player, ...(opponent ? [opponent] : [])].map(({ id }) => id);
  // The first id also becomes the creator of the game. With nobody to swap with, the order stays
  // as it is.
  const playerIds = swap_creator ? both.toReversed() : both;
  // Ids start at 5001 and go one above the highest: after 5007 comes 5008. In game_data the later
  // spreads win, so solo data replaces what the request sent.
  const created: Game = {
    id: Math.max(5000, ...games.now.all.map(({ id }) => id)) + 1,
    create_type: String(create_type),
    created_at: new Date(now()).toISOString(),
    created_by_user_id: playerIds[0]!,
    random_seed: Number(random_seed),
    ...(Number(previous_game_id) > 0 && { previous_game_id: Number(previous_game_id) }),
    is_easy_to_begin: true,
    was_matchmaking: !named && opponent !== undefined,
    playerIds,
    game_data: { game_version: 1, ...data, ...soloData },
    moves: [],
  };
  games.now.all.push(created);
  if (!soloData) countNewGame(player, created);
  // A simulated player who is asked to begin does so at once, or the game would show nowhere.
  if (swap_creator && opponent) await moveFor(opponent, created);
  return recordOf(created);
}

/** For who has begun alone. */
export function joinOpponent(game: Game, player: Player): void {
  if (search.now.finds === 'after the first word') join(game, findOpponent(player));
}

function join(game: Game, opponent?: Player): void {
  const [playerId] = game.playerIds;
  // Calling this for a game that is already paired, or with no opponent found, changes nothing.
  if (!opponent || game.playerIds.length > 1 || playerId === opponent.id) return;
  Object.assign(game, { playerIds: [playerId, opponent.id], was_matchmaking: true, changedAt: ++games.now.lastMoveId });
}

const isSearching = (game: Game) => game.playerIds.length < 2 && !isOver(game);

/** Ends the searches that have taken their time. */
export function endLateSearches(): void {
  if (search.now.finds !== 'after 10 seconds') return;
  for (const game of games.now.all.filter(isSearching)) {
    const player = playerById(game.playerIds[0]!);
    // A game created at 12:00:00 is paired from 12:00:10 on. If nobody is free, it stays in the
    // search and the next call tries again.
    if (player && Date.parse(game.created_at) + kSearchTime <= now()) join(game, findOpponent(player));
  }
}

/** The game that has waited for an opponent the longest gets this one. */
export function findFor(opponent: Player): void {
  // New games are added at the end of the list, so the first match is the oldest.
  const game = games.now.all.find(each => isSearching(each) && !each.playerIds.includes(opponent.id));
  if (game) join(game, opponent);
}
