import { reaction } from 'mobx';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { EnergyType } from '@/features/energy';
import { chooseMove } from '@simulator/rules/chooseMove';
import { everydayWordsOf, wordsOf } from '@simulator/rules/words/wordsOf';
import { players } from '@simulator/server/players';
import { controls } from '@simulator/server/control';
import { publish } from '@simulator/server/realtime';
import { isRunning, rivalGames } from '@simulator/server/rivals/rivalGames';
import { start } from '@simulator/server/rivals/playRivals';
import { answerFor } from '@simulator/server/rivals/rivalsRecord';
import { join } from '@simulator/server/rivals/search';
import { ticketsOf } from '@simulator/server/tickets';
import { phone } from '../../../tools/test/player';
import { killApp, pass, turn } from '../../../tools/test/playInMemory';
import { countOf, disturb, mend, play as playGame } from '../../../tools/test/players';

const [words, everyday] = await Promise.all([wordsOf('en'), everydayWordsOf('en')]);

afterAll(phone.server.close);
phone.addFeatures('events');
beforeEach(() => phone.reset());

const maya = () => players.now[0]!;
const aRivalComes = (when: string) => turn('Word rivals', 'A rival comes', when);
const latestGame = () => rivalGames.now.all.at(-1)!;
const runningGames = () => rivalGames.now.all.filter(isRunning).length;

/** Maya knows the rules, and has three tickets. */
async function play(name = 'Maya') {
  for (const event of ['A week runs', 'Events run']) turn('Challenges', event, false);
  const game = await playGame(name);
  const { gameboard } = await import('@simulator/native/gameboard/theBoard');
  const { isOwnTurn } = await import('@simulator/native/gameboard/Board');
  const { rivalBoards } = await import('@simulator/native/rivals/RivalBoards');
  const { app } = game;
  const store = app.get(DomainStoreTypes.WordRivals);
  const lobby = app.get(ScreenStoreTypes.QuickPlayEvents);
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  const energy = app.get(DomainStoreTypes.Energy);
  const rivals = app.get(DomainStoreTypes.QuickPlayEvents).quickPlayGames.get('word_rivals')!;
  lobby.hasSeenRuleMapping.set('word_rivals', true);
  const dialogNamed = (wanted: string) =>
    dialogs.dialogsOnScreen.find(({ requestParams }) => requestParams.name === wanted);
  return {
    ...game,
    store,
    dialogs,
    lobby,
    rivals,
    board: app.get(ScreenStoreTypes.Gameboard),
    begin: () => lobby.startGame(rivals),
    button: () => lobby.eventListActionButtonType(rivals),
    isOwnTurn: () => !!gameboard.now && isOwnTurn(gameboard.now),
    /** On the device, and on the server. */
    tickets: () => [energy.energy(EnergyType.QuickPlayEvent), ticketsOf(maya()).quick_play_ticket.balance],
    /** Takes the tile, or lays the word, that is up to her now. */
    act() {
      const { now } = gameboard;
      const draft = dialogNamed('WordRivalsDraftingDialog');
      if (now?.position.draft && draft) void draft.dismiss(now.position.draft.choices[0].id);
      if (!now || !isOwnTurn(now)) return;
      const { game: played, position } = now;
      const move = { ...chooseMove(position, words, everyday, () => 0), id: 0, move_index: position.moveCount };
      rivalBoards.send({ ...move, game_id: played.id, user_id: maya().id, created_at: new Date().toISOString() });
    },
  };
}
type Played = Awaited<ReturnType<typeof play>>;

it('finds a rival, and takes the ticket when the board opens', async () => {
  aRivalComes('at once');
  const { begin, board, dialogs, store, tickets } = await play();
  const isInGame = begin();
  await pass(2 * kSecondInMillis);
  expect([store.state, store.game?.opponent?.name, tickets()]).toEqual(['LookingForMatch', 'Tomás', [2, 3]]);
  await pass(8 * kSecondInMillis);
  expect(await isInGame).toBe(true);
  expect([store.state, board.attachedGameId === store.gameId, tickets()]).toEqual(['Playing', true, [2, 2]]);
  expect(dialogs.isShowingDialog).toBe(false);
});

it.each([
  ['nobody comes', 'never', 0],
  ['she turns back', 'after 5 seconds', 2],
  ['she turns back as the rival appears', 'after 5 seconds', 7],
])('costs nothing where %s, and no game opens later', async (_case, arrival, backAfter) => {
  aRivalComes(arrival);
  const { begin, board, dialogs, store, tickets } = await play();
  const isInGame = begin();
  if (backAfter) {
    await pass(backAfter * kSecondInMillis);
    void dialogs.dismissAll();
  }
  await pass(20 * kSecondInMillis);
  expect([await isInGame, store.state, tickets()]).toEqual([false, 'Idle', [3, 3]]);
  // It says that nobody is there.
  expect(dialogs.dialogsOnScreen).toHaveLength(backAfter ? 0 : 1);
  await pass(20 * kSecondInMillis);
  expect([runningGames(), board.attachedGameId]).toEqual([0, undefined]);
});

it('says that nobody is there for a rematch, back in the lobby', async () => {
  aRivalComes('at once');
  turn('Leaderboards', 'Last week she was', 'on no board');
  const { app, begin, dialogs, lobby, store, tickets } = await play();
  lobby.onSeenFTUEOverlay();
  void begin();
  await pass(8 * kSecondInMillis);
  turn('Word rivals', 'The rival resigns', null);
  await pass(5 * kSecondInMillis);
  // As on a device, the way to another screen closes all dialogs.
  vi.spyOn(app.get(ServiceTypes.Navigation), 'navigate').mockImplementation(() => dialogs.dismissAll());
  aRivalComes('never');
  const isInGame = app.get(ScreenStoreTypes.WordRivals).rematch();
  await pass(30 * kSecondInMillis);
  expect([await isInGame, store.state, tickets()]).toEqual([false, 'Idle', [2, 2]]);
  // The board’s own end page stays below it.
  const lobbyDialogs = dialogs.dialogsOnScreen.filter(({ requestParams }) => requestParams.blockerType === 'standard');
  expect(lobbyDialogs).toHaveLength(1);
});

it.each(['arrive as sent', 'come late', 'come twice', 'overtake each other', 'get lost'])(
  'goes on in order where messages %s',
  async trouble => {
    aRivalComes('at once');
    const { act, begin, board, store } = await play();
    void begin();
    await pass(8 * kSecondInMillis);
    turn('Realtime', 'Lines', trouble);
    const seen: (readonly [moves: number, tileId: number | undefined])[] = [];
    const stop = reaction(
      () => {
        const { game_data, moves } = store.game!;
        const { choices } = (game_data.pending_draft_move ?? {}) as { choices?: { tile_id: number }[] };
        return [moves.length, choices?.[0]?.tile_id] as const;
      },
      state => seen.push(state),
    );
    for (let second = 0; second < 90 && latestGame().game.moves.length < 8; second++) {
      act();
      await pass(kSecondInMillis);
    }
    stop();
    expect(latestGame().game.moves.length).toBeGreaterThan(5);
    expect(board.attachedGameId).toBe(latestGame().game.id);
    // No move and no choice comes back.
    const moveCounts = seen.map(([moves]) => moves);
    const tiles = seen.flatMap(([, tileId]) => tileId ?? []);
    expect([moveCounts, new Set(tiles).size]).toEqual([moveCounts.toSorted((a, b) => a - b), tiles.length]);
  },
);

it('offers to go on with the game that the app was closed in, for nothing', async () => {
  aRivalComes('at once');
  const first = await play();
  void first.begin();
  await pass(8 * kSecondInMillis);
  killApp();
  const { app, begin, board, button, store, tickets } = await play();
  await pass(kSecondInMillis);
  expect(button()).toBe('Continue');
  // Home has nothing more urgent.
  const { carouselSections } = app.get(ScreenStoreTypes.FeatureCarousel);
  expect(carouselSections.map(({ section }) => section)).toEqual(['QuickPlayEvents']);
  expect((await Promise.all([begin(), pass(8 * kSecondInMillis)]))[0]).toBe(true);
  expect([board.attachedGameId === store.gameId, runningGames(), tickets()]).toEqual([true, 1, [2, 2]]);
});

it.each([
  ['', () => {}],
  [', also where the answer takes long', ({ network }: Played) => void (network.delay = 6 * kSecondInMillis)],
  [', also where the server has forgotten it', () => disturb('GET hubix/word_rivals/status', 412)],
])('offers nothing more once the game that the app was closed in has ended%s', async (_, change) => {
  aRivalComes('at once');
  const first = await play();
  void first.begin();
  await pass(8 * kSecondInMillis);
  killApp();
  const next = await play();
  await pass(kSecondInMillis);
  expect(next.lobby.runningGame?.gameType).toBe('word_rivals');
  turn('Word rivals', 'The rival resigns', null);
  change(next);
  await pass(30 * kSecondInMillis);
  expect([next.lobby.runningGame, next.button()]).toEqual([undefined, 'Play']);
});

it('says so where the game that she wants to go on with has ended meanwhile', async () => {
  aRivalComes('at once');
  const first = await play();
  void first.begin();
  await pass(8 * kSecondInMillis);
  killApp();
  const { begin, button, dialogs, lobby, store, tickets } = await play();
  lobby.findRunningGames();
  await pass(kSecondInMillis);
  turn('Word rivals', 'The rival resigns', null);
  expect(button()).toBe('Continue');
  expect((await Promise.all([begin(), pass(8 * kSecondInMillis)]))[0]).toBe(false);
  expect([store.state, dialogs.dialogsOnScreen.length, tickets()]).toEqual(['Idle', 1, [2, 2]]);
});

it('sends a word again that was laid without a network', async () => {
  aRivalComes('at once');
  const { act, begin, isOwnTurn, setOnline } = await play();
  void begin();
  await pass(8 * kSecondInMillis);
  setOnline(false);
  act();
  await pass(10 * kSecondInMillis);
  setOnline(true);
  await pass(2 * kSecondInMillis);
  expect([isOwnTurn(), latestGame().game.moves.length]).toEqual([false, 1]);
});

it('sends a word once whose answer takes long', async () => {
  aRivalComes('at once');
  const { act, app, begin } = await play();
  const count = vi.fn();
  app.get(ServiceTypes.EventEmitter).addListener(PyxoEvent.PostHubixMoves, count);
  void begin();
  await pass(8 * kSecondInMillis);
  controls['PUT faults']!({ body: { route: 'POST hubix/moves', delay: 6 * kSecondInMillis, times: 1 } });
  act();
  await pass(12 * kSecondInMillis);
  expect([countOf('POST hubix/moves'), count.mock.calls.length]).toEqual([1, 1]);
});

it.each([
  ['the server refuses', 400, 5],
  ['does not reach the server', 503, 20],
])('gives a word back that %s', async (_what, status, seconds) => {
  aRivalComes('at once');
  const { act, begin, isOwnTurn } = await play();
  void begin();
  await pass(8 * kSecondInMillis);
  disturb('POST hubix/moves', status);
  act();
  await pass(kSecondInMillis);
  expect(isOwnTurn()).toBe(false);
  await pass(seconds * kSecondInMillis);
  expect([isOwnTurn(), latestGame().game.moves.length]).toEqual([true, 0]);
  mend();
  act();
  await pass(2 * kSecondInMillis);
  expect([isOwnTurn(), latestGame().game.moves.length]).toEqual([false, 1]);
});

it.each([
  ['another game begins', mend],
  ['she is back in the same where the server has not heard of it', () => disturb('POST hubix/word_rivals/leave', 503)],
])('after leaving a game %s', async (_what, prepare) => {
  aRivalComes('at once');
  const { app, begin, store } = await play();
  void begin();
  await pass(8 * kSecondInMillis);
  const first = store.gameId;
  prepare();
  void app.get(ScreenStoreTypes.WordRivals).leaveGame();
  await pass(4 * kSecondInMillis);
  expect(store.state).toBe('Idle');
  mend();
  void begin();
  await pass(12 * kSecondInMillis);
  expect([store.state, store.gameId === first, runningGames()]).toEqual(['Playing', prepare !== mend, 1]);
});

it('tells the player when a game has gone whose end got lost', async () => {
  aRivalComes('at once');
  const { begin, dialogs, store } = await play();
  void begin();
  await pass(8 * kSecondInMillis);
  turn('Realtime', 'Lines', 'get lost');
  disturb('GET hubix/word_rivals/status', 412);
  await pass(45 * kSecondInMillis);
  expect([store.state, dialogs.dialogsOnScreen.length]).toEqual(['Idle', 1]);
});

it('leaves a game alone that she begins on another device, while the end of the last one shows here', async () => {
  aRivalComes('at once');
  const { begin, store } = await play();
  void begin();
  await pass(8 * kSecondInMillis);
  turn('Word rivals', 'The rival resigns', null);
  await pass(kSecondInMillis);
  const last = store.gameId;
  join(maya(), { challenge_id: 7401 });
  await pass(3 * kSecondInMillis);
  start(latestGame(), maya());
  await pass(5 * kSecondInMillis);
  expect([store.gameId, runningGames(), countOf('POST hubix/word_rivals/leave')]).toEqual([last, 1, 0]);
});

it('offers nothing to go on with where a match was found but never begun', async () => {
  aRivalComes('at once');
  const { button, lobby } = await play();
  join(maya(), { challenge_id: 7401 });
  await pass(3 * kSecondInMillis);
  expect(runningGames()).toBe(1);
  lobby.findRunningGames();
  await pass(kSecondInMillis);
  expect(button()).toBe('Play');
});

it('hears nothing of the last game, and nothing at all of another device’s', async () => {
  aRivalComes('at once');
  const { begin, store } = await play();
  void begin();
  await pass(3 * kSecondInMillis);
  const old = { event: 'word_rivals_game_update', data: answerFor(latestGame(), maya().id) };
  void store.leave();
  await pass(kSecondInMillis);
  const error = vi.spyOn(console, 'error');
  publish(maya().plid, 'hubix|wr_game', old);
  await pass(kSecondInMillis);
  aRivalComes('never');
  void store.join(7401);
  await pass(kSecondInMillis);
  publish(maya().plid, 'hubix|wr_game', old);
  await pass(kSecondInMillis);
  expect([store.state, store.gameId, error.mock.calls]).toEqual(['LookingForMatch', null, []]);
});

it('belongs to one player: signing out ends the search, and the next one begins afresh', async () => {
  aRivalComes('after 5 seconds');
  const { begin, dialogs, loginStore, signIn, store } = await play();
  void begin();
  await pass(2 * kSecondInMillis);
  void loginStore.attemptLogout();
  await pass(3 * kSecondInMillis);
  expect([store.state, countOf('POST hubix/word_rivals/leave'), dialogs.isShowingDialog]).toEqual(['Idle', 1, false]);
  void signIn('Greta');
  await pass(20 * kSecondInMillis);
  expect([store.state, store.gameId, runningGames()]).toEqual(['Idle', null, 0]);
});
