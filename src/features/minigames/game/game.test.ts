/*
 * Plays whole games against the simulated server in memory and compares what the app shows with
 * what the server holds. `play` starts the app for a player and returns helpers that read the
 * stores afresh, while `setFlips`, `playOn` and `playAllButOne` change the server's side. Time
 * moves only through `pass`, so a test has to let it run before requests, retries or dialogs can
 * happen. Faults are set per route with `trouble` and lifted with `mend`, and `killApp` followed
 * by another `play` stands for a restart.
 */
import { runInAction } from 'mobx';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { friendlyWordsOf } from '@simulator/rules/words/wordsOf';
import { controls } from '@simulator/server/control';
import { flipsOf, setFlips } from '@simulator/server/minigames/balances';
import { currentBoard, standOf } from '@simulator/server/minigames/boards';
import { playAllButOne, playOn } from '@simulator/server/minigames/boardRoutes';
import { kReefHunt, kShorePairs } from '@simulator/server/minigames/plannedMinigames';
import { playerCalled } from '@simulator/server/players';
import { purseOf } from '@simulator/server/purses';
import { phone } from '../../../../tools/test/player';
import { killApp, pass } from '../../../../tools/test/playInMemory';
import { countOf, mend, play as playGame } from '../../../../tools/test/players';
import { MinigameEventsFlipType } from './board/MinigameEventsFlipType';
import { BoardFTUEStageWordFlip } from './firstUseStages';
import { foundWordRows } from './header/foundWordRows';

afterAll(phone.server.close);
// Balances, boards and faults live on the server, so without a fresh one a test would start from
// what the one before has left.
beforeEach(async () => {
  await phone.reset();
  // Read from a file, for which no clock of a test can wait.
  await friendlyWordsOf('en');
});

/**
 * The fault is spread beside the route, so a status alone and a status with `isDone` go through
 * the same call.
 */
const trouble = (route: string, fault: object) => controls['PUT faults']!({ body: { route, ...fault } });
/** The server has done what it was asked for. */
const kLostAnswer = { status: 0, isDone: true };
/**
 * Both the route on which faults are set and the key under which its requests are counted, so the
 * two cannot drift apart.
 */
const kMoves = 'POST hubix/minigames/moves';
const maya = () => playerCalled('Maya')!;
/** Tiles of Reef Hunt that hold nothing, and its hidden sparks. */
const blanks = [2, 3, 5, 6, 12, 13];
/**
 * The planned board starts with a damage of 2. A spark adds 1, so these three bring it to 5, which
 * loses it.
 */
const sparks = [4, 24, 50];

/** The clock of a test stands still while something is awaited. */
const after = async <Value>(promise: Promise<Value>, milliseconds = 2 * kSecondInMillis): Promise<Value> =>
  (await Promise.all([promise, pass(milliseconds)]))[0];

/**
 * Expects the planned boards and events to be there, as the lookups assert it. Tests that depend
 * on the server's latest board fetch it first.
 */
async function play(name?: string) {
  const game = await playGame(name);
  const { app } = game;
  const events = app.get(DomainStoreTypes.MinigameEvents);
  const store = app.get(DomainStoreTypes.MinigameEventsGame);
  const eventOf = (id: number) => events.getMinigameEvent(id)!;
  return {
    ...game,
    events,
    store,
    eventOf,
    // Looked up at each call, because a fetch may put another board in the place of this one. A
    // test that has to keep hold of the old board stores it in a variable.
    boardOf: (id: number) => store.minigameBoardData.get(id)!,
    /** As the screen does. */
    flip: (...tiles: number[]) => {
      // Taken once, so that the tiles of one call land on the same board. The flush comes after
      // them and is not awaited, so the results can be checked before anything has been sent.
      const board = store.minigameBoardData.get(kReefHunt)!;
      const results = tiles.map(tile => board.flipTile(board.board[tile]!));
      void store.flushPendingMovesToHubixIfNecessary(kReefHunt);
      return results;
    },
    // What the player sees, which may be ahead of the server's own count in `flipsOf`.
    flips: () => eventOf(kReefHunt).resourceAmount,
  };
}
/** On the server. */
const played = async () => (await currentBoard(maya(), kReefHunt)).moves.length;

it('gathers moves for a second and takes their flips once', async () => {
  setFlips(maya(), kReefHunt, 9);
  const { boardOf, flip, flips, store } = await play();
  await after(store.fetchBoardForMinigameEventId(kReefHunt));
  // The board has moves on it from the start, so tests compare with this count and not with zero.
  const before = await played();
  expect([boardOf(kReefHunt).totalWordsFound, boardOf(kReefHunt).damage, flips()]).toEqual([1, 2, 9]);
  expect(flip(2, 3, 4)).toEqual([
    MinigameEventsFlipType.NormalFlip,
    MinigameEventsFlipType.NormalFlip,
    MinigameEventsFlipType.SparkFlip,
  ]);
  // No time has passed yet: 9 flips less 3 are shown as 6 and the spark has raised the damage from
  // 2 to 3, while no request has gone out.
  expect([flips(), boardOf(kReefHunt).damage, countOf(kMoves)]).toEqual([6, 3, 0]);
  await pass(3 * kSecondInMillis);
  // Now the server has taken the three flips as well. The app must not take them again on hearing
  // of it, which would show 3, and one request has carried all three moves.
  expect([flips(), flipsOf(maya(), kReefHunt), boardOf(kReefHunt).damage, countOf(kMoves)]).toEqual([6, 6, 3, 1]);
  expect(await played()).toBe(before + 3);
});

it.each([
  ['a server that fails', { status: 503 }],
  ['answers that get lost', kLostAnswer],
])('brings each move to the server once despite %s and a restart', async (_trouble, fault) => {
  // The two faults look alike to the app but leave the server in different states: after a lost
  // answer the moves are already on its board. Sending them again must then add nothing, while
  // after a failure it must deliver them.
  setFlips(maya(), kReefHunt, 9);
  const { boardOf, events, flip, flips, store } = await play();
  await after(store.fetchBoardForMinigameEventId(kReefHunt));
  const before = await played();
  trouble(kMoves, fault);
  flip(2, 3);
  await pass(5 * kSecondInMillis);
  // What the server tells meanwhile gives nothing back.
  await after(Promise.all([events.refreshMinigameEvents(true), store.fetchBoardForMinigameEventId(kReefHunt)]));
  // A third move joins the two that are still unconfirmed, so the balance is 9 less 3 although the
  // refresh in between brought the server's own numbers.
  flip(4);
  expect([flips(), boardOf(kReefHunt).damage, boardOf(kReefHunt).hasPressed(2)]).toEqual([6, 3, true]);
  await pass(kSecondInMillis);
  // The app ends before it has heard that its moves arrived, so they have to outlive it.
  killApp();
  mend();
  const next = await play();
  // The test flips and flushes nothing after the restart. The new app has to settle on its own
  // what was left over.
  await pass(kMinuteInMillis);
  expect([next.flips(), flipsOf(maya(), kReefHunt), next.boardOf(kReefHunt).damage]).toEqual([6, 6, 3]);
  // Exactly three more moves than before: fewer would mean a lost one, more a repeated one.
  expect([await played(), next.boardOf(kReefHunt).numberOfPendingMoves]).toEqual([before + 3, 0]);
});

it('takes flips off the balance once, where only the board tells that they have arrived', async () => {
  setFlips(maya(), kReefHunt, 9);
  const { boardOf, flip, flips, store } = await play();
  await after(store.fetchBoardForMinigameEventId(kReefHunt));
  trouble(kMoves, kLostAnswer);
  // With the challenges failing too, the event's balance cannot be refreshed, which leaves the
  // board as the one source that tells of the moves.
  trouble('GET hubix/users/challenges', { status: 503 });
  flip(2, 3);
  await pass(2 * kSecondInMillis);
  const seen = () => [flips(), boardOf(kReefHunt).numberOfPendingMoves];
  // Two moves are pending and already taken off: 9 less 2.
  expect(seen()).toEqual([7, 2]);
  await after(store.fetchBoardForMinigameEventId(kReefHunt));
  // The board has confirmed the moves, so none is pending. A balance worked out as the old 9 less
  // the pending moves would jump back to 9 here.
  expect(seen()).toEqual([7, 0]);
  mend();
  await pass(kMinuteInMillis);
  // Once the challenges answer again they bring the server's 7, from which the two flips must not
  // be taken a second time, as 5.
  expect([seen(), flipsOf(maya(), kReefHunt)]).toEqual([[7, 0], 7]);
});

it('leaves a board on which another device has played on', async () => {
  setFlips(maya(), kReefHunt, 9);
  const { app, boardOf, flip, flips, store } = await play();
  await after(store.fetchBoardForMinigameEventId(kReefHunt));
  const onResync = vi.fn();
  const { ServiceTypes } = await import('@/core/container');
  app.get(ServiceTypes.EventEmitter).addListener(AppEvents.MinigameOnErrorGameResync, onResync);
  // The server's board moves on without the app knowing, so the tile flipped next rests on an
  // outdated board.
  await playOn(maya(), kReefHunt);
  flip(blanks.at(-1)!);
  await pass(5 * kSecondInMillis);
  // Five seconds leave room for repeated attempts, yet the listener may hear of it just once.
  expect(onResync).toHaveBeenCalledOnce();
  // The app has taken over the server's board, with as many moves as are stored there.
  expect([flips(), boardOf(kReefHunt).moves.length]).toEqual([7, await played()]);
});

it('wins with the last tile, also where it takes the last heart, and goes on to the next stage', async () => {
  setFlips(maya(), kReefHunt, 9);
  await playAllButOne(maya(), kReefHunt);
  const { boardOf, eventOf, flip, store } = await play();
  await after(store.fetchBoardForMinigameEventId(kReefHunt));
  const board = boardOf(kReefHunt);
  // Read before the winning flip, since the reward is measured as a difference.
  const coins = purseOf(maya()).coins;
  const last = board.board.find(({ flipped, letter }) => letter && !flipped)!;
  // Damage is piled up first without losing the board, so that the last letter decides between
  // winning and losing.
  flip(sparks[0]!, sparks[1]!);
  expect(board.isLost).toBe(false);
  flip(last.index);
  expect([board.isWinning, board.isCompleted, board.isLost]).toEqual([true, true, false]);
  await pass(3 * kSecondInMillis);
  // The reward is booked on the server, so it can be seen only after the moves have had time to
  // get there.
  expect(purseOf(maya()).coins).toBe(coins + 30);
  // Set by hand, as no dialog is open here. From then on the won board no longer counts as a board
  // to play, even before the next one has come.
  runInAction(() => (board.isWinSeen = true));
  expect(store.hasBoard(kReefHunt)).toBe(false);
  await after(store.refreshMinigameEventsStageIfChanged(kReefHunt)!);
  expect(store.hasBoard(kReefHunt)).toBe(true);
  expect([eventOf(kReefHunt).currentStage, boardOf(kReefHunt).stage]).toEqual([3, 3]);
  // Event and board are both at stage 3 now, so there is nothing to fetch and null comes back
  // instead of a promise.
  expect(store.refreshMinigameEventsStageIfChanged(kReefHunt)).toBeNull();
});

it('tells of the board that was won, also where the next stage’s is there before', async () => {
  setFlips(maya(), kReefHunt, 9);
  await playAllButOne(maya(), kReefHunt);
  const { app, boardOf, store } = await play();
  await after(store.fetchBoardForMinigameEventId(kReefHunt));
  const { BoardVisit } = await import('./screen/BoardVisit');
  const visit = new BoardVisit(kReefHunt, '');
  // Kept in a variable, because the store soon holds the next stage's board under the same event.
  const won = boardOf(kReefHunt);
  visit.onPressedTile(won.board.find(({ flipped, letter }) => letter && !flipped)!);
  // One second is enough for the next board to arrive, but the win has not been announced yet.
  await after(store.refreshMinigameEventsStageIfChanged(kReefHunt)!, kSecondInMillis);
  // The store has moved on by one stage while the visit still holds the board that was won.
  expect([boardOf(kReefHunt).stage, visit.board]).toEqual([won.stage + 1, won]);
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  // Watched from here on, so the last call is the dialog that the coming three seconds bring.
  const show = vi.spyOn(dialogs, 'show');
  await pass(3 * kSecondInMillis);
  // `show` is given a function that makes the element. Calling it gives the props without
  // rendering anything.
  expect(show.mock.lastCall?.[0]()).toMatchObject({ props: { game: won, stageComplete: won.stage } });
  await after(dialogs.dismissAll());
  // Closing the dialog marks the old board as seen, and the next stage's board is there to play at
  // once.
  expect([won.isWinSeen, store.hasBoard(kReefHunt)]).toEqual([true, true]);
});

it('goes on with a lost board for coins, once also where the answer gets lost, or gives it up', async () => {
  setFlips(maya(), kReefHunt, 30);
  const { boardOf, flip, store } = await play();
  await after(store.fetchBoardForMinigameEventId(kReefHunt));
  // Hearts cannot be bought for a board that is not lost.
  expect(await store.handlePlayerRecover(kReefHunt)).toBe(false);
  const { coins } = purseOf(maya());
  expect(flip(...sparks).at(-1)).toBe(MinigameEventsFlipType.LosingFlip);
  trouble('POST hubix/minigames/recover', kLostAnswer);
  // The server carries out the purchase but its answer is lost. The app has to find out within
  // these nine seconds and still report success.
  expect(await after(store.handlePlayerRecover(kReefHunt), 9 * kSecondInMillis)).toBe(true);
  mend();
  // The coins go down by 40 once, whatever was asked again, and the damage of 5 is back at 2.
  expect([purseOf(maya()).coins, boardOf(kReefHunt).damage]).toEqual([coins - 40, 2]);
  const { id } = boardOf(kReefHunt);
  // The board goes on after the purchase, so giving it up is refused and both sides keep it under
  // the same id.
  expect(await store.handlePlayerGiveUp(kReefHunt)).toBe(false);
  const stand = standOf(await currentBoard(maya(), kReefHunt));
  expect([stand.isLost, boardOf(kReefHunt).id]).toEqual([false, id]);
});

it.each(['the event’s page', 'the board'])(
  '%s offers no hearts again that were paid for before the app ended',
  async place => {
    setFlips(maya(), kReefHunt, 30);
    const { boardOf, flip, store } = await play();
    await after(store.fetchBoardForMinigameEventId(kReefHunt));
    flip(...sparks);
    // Lets the three sparks reach the server first, so that the purchase is the one thing left
    // open when the app ends.
    await pass(3 * kSecondInMillis);
    trouble('POST hubix/minigames/recover', kLostAnswer);
    void store.handlePlayerRecover(kReefHunt);
    // Long enough for the server to act on the request and too short for the app to learn of it,
    // as the next check confirms.
    await pass(30);
    expect(boardOf(kReefHunt).isLost).toBe(true);
    killApp();
    mend();
    const next = await play();
    // The restarted app still believes in the loss, which is what could lead it to offer hearts
    // again.
    expect(next.boardOf(kReefHunt).isLost).toBe(true);
    // Watched before either way in is taken, so that a dialog opened at once would be counted too.
    const show = vi.spyOn(next.app.get(ScreenStoreTypes.Dialog), 'show');
    if (place === 'the board') {
      const { BoardVisit } = await import('./screen/BoardVisit');
      new BoardVisit(kReefHunt, '').enter();
      await pass(3 * kSecondInMillis);
    } else await after(next.store.refreshMinigameEventsStageIfChanged(kReefHunt)!);
    // The app has learned of the paid hearts and goes on without having shown a dialog.
    expect([next.boardOf(kReefHunt).isLost, show.mock.calls.length]).toEqual([false, 0]);
  },
);

it('follows what the player does on another device, asking once', async () => {
  setFlips(maya(), kReefHunt, 9);
  const { boardOf, flip, flips, store } = await play();
  await after(store.fetchBoardForMinigameEventId(kReefHunt));
  const asked = () => countOf('GET hubix/minigames/board');
  const before = asked();
  flip(2, 3);
  await pass(5 * kSecondInMillis);
  // The player's own flips do not make the app fetch the board again.
  expect(asked()).toBe(before);
  for (const _ of [1, 2]) await playOn(maya(), kReefHunt);
  await pass(3 * kSecondInMillis);
  // The 7 flips left after the two own ones come down to 3 through the other device's moves, and
  // both rounds together cost one more fetch.
  expect([flips(), boardOf(kReefHunt).moves.length, asked()]).toEqual([3, await played(), before + 1]);
});

it('hides other words once a lost hunt is given up, and only the lost one falls apart', async () => {
  // Just enough for the three sparks that lose the board.
  setFlips(maya(), kReefHunt, 3);
  const { boardOf, flip, store } = await play();
  await after(store.fetchBoardForMinigameEventId(kReefHunt));
  const { id, words } = boardOf(kReefHunt);
  const { BoardVisit } = await import('./screen/BoardVisit');
  const visit = new BoardVisit(kReefHunt, '');
  flip(...sparks);
  expect(await after(store.handlePlayerGiveUp(kReefHunt))).toBe(true);
  // The visit drops tiles for the board with this id, so the animation has to end as soon as a
  // board with another id takes its place.
  runInAction(() => (visit.givenUpId = id));
  expect(visit.shouldDropTiles).toBe(true);
  // Fetched by force, which puts the new board into the store.
  await after(store.fetchBoardForMinigameEventId(kReefHunt, true));
  expect(visit.shouldDropTiles).toBe(false);
  const { isLost, moves, words: others } = boardOf(kReefHunt);
  expect([isLost, moves, Object.keys(others).length]).toEqual([false, [], 5]);
  expect(Object.keys(others)).not.toEqual(Object.keys(words));
});

it.each([
  ['has given up a lost board though its answer got lost', kLostAnswer, true],
  ['could not be reached to give up a lost board', { status: 503 }, false],
])('knows when the server %s', async (_what, fault, isGivenUp) => {
  setFlips(maya(), kReefHunt, 3);
  const { boardOf, flip, store } = await play();
  await after(store.fetchBoardForMinigameEventId(kReefHunt));
  const { id } = boardOf(kReefHunt);
  flip(...sparks);
  // The losing moves are delivered before the fault is set, so it hits the giving up alone.
  await pass(3 * kSecondInMillis);
  trouble('POST hubix/minigames/give_up', fault);
  expect(await after(store.handlePlayerGiveUp(kReefHunt), 9 * kSecondInMillis)).toBe(isGivenUp);
  // A board that was given up is replaced by one with another id that is not lost. Otherwise the
  // same lost board stays.
  expect([boardOf(kReefHunt).id !== id, boardOf(kReefHunt).isLost]).toEqual([isGivenUp, !isGivenUp]);
});

it('shows pairs before they are paid for, and finds them two tiles at a time', async () => {
  setFlips(maya(), kShorePairs, 5);
  const { boardOf, store } = await play();
  await after(store.fetchBoardForMinigameEventId(kShorePairs));
  const board = boardOf(kShorePairs);
  // A pair's entry lists its two tiles, so taking the first tile of three different pairs makes no
  // match.
  const [first, second, third] = Object.values(board.words);
  const flip = (index: number) => board.flipTile(board.board[index]!);
  // Two tiles lie open, so the third is refused and not queued.
  expect([flip(first![0]!), flip(second![0]!), flip(third![0]!)]).toEqual(['normal', 'normal', 'reject']);
  await pass(2 * kSecondInMillis);
  // After a while the open tiles are only marked for turning back. They stay open until something
  // acts on the mark.
  expect(board.board[first![0]!]!.shouldUnflip).toBe(true);
  // No component turns them back here.
  board.recompute();
  expect([flip(first![0]!), flip(first![1]!)]).toEqual(['normal', 'word_completion']);
  // Four tiles were accepted and one refused, and the damage is 4: on a board of pairs it counts
  // turned tiles, matching ones included.
  expect([board.totalWordsFound, board.damage]).toEqual([1, 4]);
});

it('turns no third tile over while two are still turning', async () => {
  const { boardOf, store } = await play();
  await after(store.fetchBoardForMinigameEventId(kShorePairs));
  const board = boardOf(kShorePairs);
  const { BoardVisit } = await import('./screen/BoardVisit');
  const visit = new BoardVisit(kShorePairs, '');
  const [first, second, third] = Object.values(board.words).map(([tile]) => board.board[tile!]!);
  // Two places are taken before any tile counts as flipped. The third tile is then pressed first
  // and must still be refused, so the reservations have to count and not just the tiles already
  // open.
  expect([first, second, third].map(tile => board.reserveFlip(tile!))).toEqual([true, true, false]);
  // As the tile does that cannot turn.
  for (const tile of [third, first, second]) visit.onPressedTile(tile!);
  expect([first, second, third].map(tile => tile!.flipped)).toEqual([true, true, false]);
});

it('brings an ad with every eighth flip, and none into a celebration', async () => {
  const { app, boardOf, eventOf } = await play();
  const around = app.get(ScreenStoreTypes.MinigameEventsGame);
  await around.whenInitialized;
  // Reports a flip without touching a tile, as if outside a first use. It gives a promise when an
  // ad is due and undefined otherwise.
  const flip = () =>
    around.showFlipInterstitialIfRequired(
      boardOf(kReefHunt),
      eventOf(kReefHunt),
      false,
      BoardFTUEStageWordFlip.NotInFTUE,
      MinigameEventsFlipType.NormalFlip,
    );
  // Seven reports pass without an ad, which makes the next one the eighth.
  expect(Array.from({ length: 7 }, flip)).toEqual(Array(7).fill(undefined));
  const end = around.celebrate();
  expect(flip()).toBeUndefined();
  end();
  // The ad held back by the celebration is not forfeited: the first report after its end brings
  // it, without eight more flips.
  expect(flip()).toBeInstanceOf(Promise);
  // The board stays locked while the ad is on its way.
  expect(around.isLockedAnimationState).toBe(true);
});

it('puts three words at most into a row, and a long one into its own', () => {
  expect(foundWordRows(['REEF', 'PEARL', 'CRAB', 'CORAL', 'WAVE'])).toEqual([
    ['REEF', 'PEARL', 'CRAB'],
    ['CORAL', 'WAVE'],
  ]);
  // By number the second word would still fit beside the first, but its length gives it a row to
  // itself.
  expect(foundWordRows(['SEA', 'UNDERWATERWORLD'])).toEqual([['SEA'], ['UNDERWATERWORLD']]);
});
