/*
 * Serves a player's games to the app: listing and creating them, changing their data, tiles and
 * nudges, and pressing the switches that let simulated players act. Changes that are not moves
 * draw the next number from the counter of move ids and store it as changedAt, so a device asking
 * for what is new since a move id learns of them too. Late turns and searches are settled when the
 * list is fetched.
 */
import { signedIn } from '../accounts';
import {
  gameById,
  games,
  gamesOf,
  isOver,
  linkTo,
  moverOf,
  opponentOf,
  repeatFinishedGames,
  type Game,
} from '../games/games';
import {
  createGame,
  endLateSearches,
  findFor,
  fullTable,
  fullTableOf,
  search,
  searchResults,
} from '../games/createGame';
import { gamesAnswer, isListedFor, recordOf } from '../games/records';
import { endLateTurns, moveFor, resignFor, timeOutFor } from '../games/simulatedPlayers';
import { playerCalled, type Player } from '../players';
import { push, registerDevice } from '../pushes';
import { takeTile } from '../rivals/playRivals';
import { rivalGameOf } from '../rivals/rivalGames';
import { action, choiceOf, memory, now, refuse, service, type Request } from '../service';
import { refusesMove } from '../solo/soloGames';
import { tileBoxOf } from '../tileSets';

/**
 * Empty parts are dropped before Number sees them, as it would turn them into 0: '3,,5' gives [3,
 * 5], and a missing list gives [].
 */
const numbersIn = (list = '') => list.split(',').filter(Boolean).map(Number);

/** A route for a game of the player who asks. */
const inOwnGame = (handler: (game: Game, player: Player, request: Request) => unknown) =>
  signedIn((player, request) => {
    const game = gameById(request.params.id);
    if (!game?.playerIds.includes(player.id)) return refuse(404, { message: 'The player has no such game' });
    return handler(game, player, request);
  });

/**
 * Tells whether a change touches data kept for one of the two players. It asks whether the key is
 * there, so a value of null counts too.
 */
const isAboutPlayer = (data: object): boolean => 'player_data_0' in data || 'player_data_1' in data;

/**
 * One text for each language, parted by '|'. A new text must not contain that sign.
 */
const kNudge =
  'Nudges you: it’s your move!|Te avisa: ¡te toca!|Te relance : à toi de jouer !|Stupst dich an: Du bist dran!|Ti sollecita: tocca a te!|Cutucou você: é a sua vez!';
/** In seconds. A second nudge within this time is ignored. */
const kNudgePause = 3600;

const actors = ['Greta', 'Leo', 'Amina', 'Tomás', 'Inês', 'Suki', 'Kofi', 'Maya', 'JonasSpielt'];
/** Who acts when a switch is pressed. */
const chosen = memory(() => ({ name: 'Greta' }));
/**
 * The ! rests on each name in actors belonging to a player. The lookup runs at each press, so a
 * switch acts for whoever is chosen then.
 */
const chosenPlayer = () => playerCalled(chosen.now.name)!;

export default service({
  title: 'Games',
  routes: {
    'GET hubix/games': signedIn((player, { query }) => {
      // Both run before the answer is built, so a game whose time has run out is already over in
      // this very answer. A missing or unreadable moves_since becomes 0.
      endLateTurns();
      endLateSearches();
      return gamesAnswer(
        player,
        Number(query.moves_since) || 0,
        numbersIn(query.presence_user_ids),
        query.no_inventory !== 'true',
      );
    }),

    'GET hubix/games/show_multiple': signedIn((player, { query }) => {
      if (!query.ids) return refuse(400, { message: 'Name the games' });
      // The filter below starts from the player's own games, so ids of others are left out without
      // an error, and the order is that of the player's list, not of the question.
      const asked = numbersIn(query.ids);
      return gamesOf(player)
        .filter(game => asked.includes(game.id) && isListedFor(player)(game))
        .map(game => recordOf(game));
    }),

    'POST hubix/games': signedIn((player, { body }) => createGame(player, body)),

    'PUT hubix/games/:id': inOwnGame((game, player, { body }) => {
      if (typeof body?.game_data !== 'object') return refuse(400, { message: 'There is nothing to change' });
      // Games with a rival take a path of their own and return before the merge below; for them
      // this route only takes a tile.
      const rival = rivalGameOf(game);
      // Both hear of the tile by a message. A late answer would bring the choice back.
      if (rival) return takeTile(rival, player, body.game_data?.intermediate_state?.tile_id) ?? null;
      const message = refusesMove(player, game, body.game_data);
      if (message) return refuse(412, { message });
      // Merges at the top level alone: a nested object that is sent replaces the stored one whole,
      // while keys that are not sent remain.
      game.game_data = { ...game.game_data, ...body.game_data };
      // Some of it decides how the game goes on.
      game.moves = [...game.moves];
      // What the app keeps for a player there, the player's other devices learn with their next fetch.
      if (isAboutPlayer(body.game_data)) game.changedAt = ++games.now.lastMoveId;
      return recordOf(game);
    }),

    'PUT hubix/games/:id/tiles': inOwnGame((game, player, { body }) => {
      const id = String(body?.tileset_id);
      if (!tileBoxOf(player).owns(id)) return refuse(422, { message: 'The player does not own these tiles' });
      // Kept by player id, so the opponent's choice in the same game stays.
      game.tileSets = { ...game.tileSets, [player.id]: id };
      game.changedAt = ++games.now.lastMoveId;
      return {};
    }),

    'POST hubix/games/:id/nudge': inOwnGame((game, player) => {
      const opponent = opponentOf(game, player);
      // Refuses when there is no opponent yet, when the game is over and when it is the asking
      // player's own turn.
      if (!opponent || isOver(game) || moverOf(game) !== opponent.id) return refuse(412, { message: 'Nobody is late' });
      // A game without a nudge counts from 0, which lies much further back than the pause, so the
      // first one passes.
      const { nudged = 0, nudge_count = 0 } = game.game_data as { nudged?: number; nudge_count?: number };
      const seconds = Math.floor(now() / 1000);
      // With the last nudge at second 10,000, second 13,599 is still refused and 13,600 passes.
      if (seconds - nudged < kNudgePause) return refuse(409, { message: 'This player has just been nudged' });
      game.game_data = { ...game.game_data, nudged: seconds, nudge_count: nudge_count + 1 };
      // The player's other devices learn of it with their next fetch.
      game.changedAt = ++games.now.lastMoveId;
      push(opponent, {
        title: player.name,
        message: kNudge,
        link: linkTo(game),
        isNews: false,
      });
      return { game_data: { nudged: seconds, nudge_count: nudge_count + 1 } };
    }),

    'POST hubix/push_tokens': signedIn((player, { body }) => {
      if (!body?.device_token) return refuse(400, { message: 'There is no address to push to' });
      registerDevice(player, body.device_token);
      return {};
    }),
  },
  switches: {
    Player: choiceOf(actors, chosen, 'name'),
    'Moves now': action(() => moveFor(chosenPlayer())),
    Resigns: action(() => resignFor(chosenPlayer())),
    'Lets time run out': action(() => timeOutFor(chosenPlayer())),
    '3,000 finished games': action(() => repeatFinishedGames(3000)),
    'Is found': action(() => findFor(chosenPlayer())),
    'Has no room': choiceOf(fullTableOf, fullTable, 'of'),
    'Search ends': choiceOf(searchResults, search, 'finds'),
  },
});
