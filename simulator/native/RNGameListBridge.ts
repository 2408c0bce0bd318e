/*
 * Plays the native games list. The script hands over the games it has fetched, and they are kept
 * in nativeGames; in the other direction, events ask the script to fetch again or tell it that the
 * player saw the end of a game. Loading the module already has effects: it raises the first fetch
 * request and subscribes to the device, the board and the device channel. Messages from that
 * channel set off pushes, damaged games and repeated rematch requests.
 */
import type { GameDifferences, RNGameListBridge } from '@/core/bridge/RNGameListBridge';
import { deviceChannel, noteOnDevice } from '../device/DeviceChannel';
import { simulatedDevice } from '../device/simulatedDevice';
import { askForRematch } from './gameboard/askForRematch';
import { prepareBoard } from './gameboard/room';
import { gameboard, moveSender } from './gameboard/theBoard';
import { tips } from './gameboard/tips';
import { isOver, nativeGames, type NativeGame } from './nativeGames';
import { beginPracticeGame } from './practiceGames';
import { partyMatch } from './parties/thePartyMatch';
import { raise } from './RNAppBridge';

// The list wants fresh games whenever the player returns to it.
raise('GamesFetchRequested', 'cold_launch');
// Only coming back counts: going offline or into the background raises nothing.
simulatedDevice.subscribe('online', isOnline => isOnline && raise('GamesFetchRequested', 'online_status_change'));
simulatedDevice.subscribe('foreground', isInFront => isInFront && raise('GamesFetchRequested', 'warm_launch'));

type GamesAnswer = {
  readonly games?: readonly object[];
  readonly user?: { readonly server_game_ids?: readonly number[] };
};

/**
 * Gives `game 7 (Ann and Ben)`; a game without users has empty brackets.
 */
const nameOf = ({ id, users = [] }: NativeGame) => `game ${id} (${users.map(({ name }) => name).join(' and ')})`;

const gameListBridge: RNGameListBridge = {
  showGame(id) {
    // A game can be opened before it is in the list. Then only the note differs, and the board is
    // opened with the id all the same.
    const game = nativeGames.all.find(known => known.id === Number(id));
    noteOnDevice(game ? `opens ${nameOf(game)}` : `opens game ${id} once it has come`, game);
    // A party match and a game's board take each other's place: the party bridge closes the board
    // in its turn.
    partyMatch.close();
    // What was to be explained belongs to another game.
    tips.hide();
    gameboard.open(Number(id));
  },
  onViewAppear() {
    noteOnDevice('has the games list in front');
    prepareBoard();
  },
  onViewDisappear: () => noteOnDevice('has left the games list'),
  prePullToRefresh: () => noteOnDevice('prepares for fresh games'),
  async handleFetchGamesResponse(response) {
    const { games, user } = response as GamesAnswer;
    nativeGames.merge(games ?? []);
    // An answer without this list drops nothing. An empty list is still a list and is passed on.
    if (user?.server_game_ids) nativeGames.keepOnly(user.server_game_ids);
  },
  handleCreateGameResponse: async game => nativeGames.merge([game]),
  handleGameDataUpdateResponse: async game => nativeGames.merge([game]),
  handleResyncGamesResponse(games) {
    // The games are put in place first, so that the waiting moves are sent after the list has been
    // brought up to date.
    nativeGames.put(games);
    moveSender.sendWaiting();
  },
  handleNewMoveResponse: move => nativeGames.addMove(move as never),
  onUseInventoryItem: async answer => noteOnDevice('the native list hears of a used item', answer),
  async detectDiffInGames(snapshot) {
    const games = nativeGames.differences(snapshot);
    // Practice games have negative ids. The empty array leaves the others out, as flatMap flattens
    // it away.
    const offlineGameIds = nativeGames.all.flatMap(({ id }) => (id < 0 ? id : []));
    const practiceGames = Object.keys(snapshot.games)
      .map(Number)
      .filter(id => id < 0);
    // An empty text means that both sides agree: no game differs, and each practice game in the
    // script's snapshot is here too. With -1 and -2 in the snapshot and only -1 here, the answer
    // carries `offlineGameIds: [-1]`, from which the script can see that -2 is missing.
    const isSame = games.length === 0 && practiceGames.every(id => offlineGameIds.includes(id));
    return isSame ? '' : JSON.stringify({ games, offlineGameIds } satisfies GameDifferences);
  },
  handleSendMoveToRNResponse: (response, status, requestId) => moveSender.answered(response, status, requestId),
  markGameOutOfSync: (id, reason) => noteOnDevice(`has game ${id} out of step`, reason),
  handleRNPrePollLogic: async () => moveSender.sendWaiting(),
  syncPracticeGameToNative: async game => beginPracticeGame(game),
  // With no games at all, each id is free.
  isGameIdAvailable: async id => nativeGames.all.every(game => game.id !== id),
  debugCreateGameViaNative: opponent_id =>
    raise('GameCreateRequested', {
      create_type: 'UsernameSearch',
      game: { game_data: { game_lang: 'en' } },
      opponent_id,
    }),
};

/** The last game whose end the player has seen on the board. */
let seenEnd: number | undefined;

function noticeEnd(): void {
  const { now } = gameboard;
  // Runs after each change of the board and of the foreground setting. An end that comes while the
  // app is in the background is therefore told once the player returns.
  if (!now?.position.result || now.game.id === seenEnd || !simulatedDevice.settings.foreground) return;
  // Set before the event is raised, so a board change that follows from it cannot tell the same
  // end twice. Only one id is remembered: after another finished game, an earlier one is told
  // again.
  seenEnd = now.game.id;
  raise('LocalGameDataUpdated', [{ id: seenEnd, hasPlayerSeenGameOver: true }]);
}
gameboard.subscribe(noticeEnd);
simulatedDevice.subscribe('foreground', noticeEnd);

/** A push tells of a move. Of a game that is new here the script knows nothing yet. */
function hearOfGame(gameId: number): void {
  if (nativeGames.all.every(({ id }) => id !== gameId)) raise('GamesFetchRequested', 'notif');
}

/** A fault of the native list: the script must notice and mend it. */
function damageGame(part: 'move' | 'player'): void {
  // Takes a running game of the server with at least three moves, so that there is a move between
  // others to lose.
  const game = nativeGames.all.find(known => known.id > 0 && !isOver(known) && (known.moves?.length ?? 0) > 2);
  if (!game) return noteOnDevice('has no game to damage');
  const { moves = [], users = [] } = game;
  // Moves a, b, c become a, null, c: the number of entries stays the same, and only a look at the
  // entries shows the loss. For a player, just the first user is left.
  const damaged = part === 'move' ? { moves: moves.toSpliced(1, 1, null) } : { users: users.slice(0, 1) };
  nativeGames.damage({ ...game, ...damaged });
  return noteOnDevice(`has lost a ${part} of ${nameOf(game)}`);
}

/** As an old screen of the native part does, which repeats itself. */
function requestRematch(opponentId: number): void {
  // Where several games with this player are over, the one furthest down the list counts.
  const game = nativeGames.all.findLast(known => isOver(known) && known.users?.some(({ id }) => id === opponentId));
  if (!game) return noteOnDevice('has no finished game with this player');
  askForRematch(game);
  setTimeout(() => askForRematch(game), 300);
}

// The channel carries messages for other receivers too, so each is checked for its address before
// its task.
deviceChannel.listen(message => {
  if (message.to === 'app' && message.do === 'hearOfGame') hearOfGame(message.gameId);
  if (message.to === 'app' && message.do === 'damageGame') damageGame(message.part);
  if (message.to === 'app' && message.do === 'requestRematch') requestRematch(message.opponentId);
});

export default gameListBridge;
