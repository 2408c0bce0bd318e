/*
 * Plays the tours of minigame events in a running app against the simulated server, and checks
 * which steps come, when the board is locked and what is remembered. Most tests go through visit,
 * which starts a game, fetches a board and enters it; time then moves only as far as pass is told.
 * As no screen is drawn, a test that needs a tooltip adds a listener that answers like one, by
 * calling onShow and onDismiss. The server's balances are set and read directly, beside what the
 * app believes.
 */
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { friendlyWordsOf } from '@simulator/rules/words/wordsOf';
import { flipsOf, pointsOf, setFlips } from '@simulator/server/minigames/balances';
import { kReefShell } from '@simulator/server/minigames/eventGoods';
import { kReefHunt, kShorePairs } from '@simulator/server/minigames/plannedMinigames';
import { playerCalled } from '@simulator/server/players';
import { phone } from '../../../../tools/test/player';
import { killApp, pass, turn } from '../../../../tools/test/playInMemory';
import { play as playGame } from '../../../../tools/test/players';
import type { TooltipEventProps } from '@/ui/tooltip/TooltipRequest';
import { BoardFTUEStageMemoryMatch, BoardFTUEStageWordFlip } from '../game/firstUseStages';

afterAll(phone.server.close);
// Runs before each test, so none inherits another's progress. Only the hunt gets its five flips
// here; tests on the board of pairs set their own.
beforeEach(async () => {
  await phone.reset();
  await friendlyWordsOf('en');
  turn('Minigames', 'Has never played', undefined);
  setFlips(maya(), kReefHunt, 5);
});
const maya = () => playerCalled('Maya')!;

/** No screen is drawn here: none of the tooltips can come, and the tours have to get along without them. */
async function visit(eventId: number) {
  const game = await playGame();
  const { app } = game;
  // Each app has modules of its own.
  const { BoardVisit } = await import('../game/screen/BoardVisit');
  const boards = app.get(DomainStoreTypes.MinigameEventsGame);
  const around = app.get(ScreenStoreTypes.MinigameEventsGame);
  // Not awaited: the two seconds passed next give the board time to arrive before enter is called.
  void boards.fetchBoardForMinigameEventId(eventId);
  await pass(2 * kSecondInMillis);
  const board = new BoardVisit(eventId, '');
  // enter hands back the function that ends the visit; tests call it to leave the board.
  const leave = board.enter();
  return {
    ...game,
    board,
    leave,
    boards,
    // These are functions so that each call reads the present state; a plain value would stay as
    // it was when visit returned.
    kind: () => app.get(ScreenStoreTypes.MinigameEvents).minigameEventTypeData.get(board.event!.eventType)!,
    isLocked: () => around.isLockedAnimationState,
    dialogs: app.get(ScreenStoreTypes.Dialog),
    /** The tile under the hand, as the board does it. */
    follow: () => board.onPressedTile(board.board!.board[board.ftueHandAtIndex]!),
  };
}

it('leads through a first hunt step by step, also where nothing can be shown, and only once', async () => {
  const { board, follow, isLocked, kind, leave } = await visit(kReefHunt);
  const steps: unknown[] = [];
  // Notes a stage only when it differs from the last one noted, so a stage that stands for five
  // seconds makes one entry, not five.
  const note = () => steps.at(-1) !== board.boardFTUEStageWordFlip && steps.push(board.boardFTUEStageWordFlip);
  const wait = async () => {
    // Twelve single seconds instead of one long wait, because note sees only the stage that stands
    // at the moment it is called.
    for (let second = 0; second < 12; second += 1) {
      await pass(kSecondInMillis);
      note();
    }
  };
  // Passes no time, so that the opening stage is noted and the lock read before the tour moves on.
  await pass(0);
  note();
  expect(isLocked()).toBe(true);
  await wait();
  // The lock has to be gone by now, or the player could not make the tap the tour waits for.
  expect(isLocked()).toBe(false);
  const { board: tiles, words } = board.board!;
  const tile = tiles[board.ftueHandAtIndex]!;
  expect(tile.letter).toBeTruthy();
  // Each entry of words is a list of tile indices. The hand has to point at a letter, but not at
  // one that begins a word.
  expect(Object.values(words).some(([first]) => first === tile.index)).toBe(false);
  follow();
  await wait();
  const { FreePlay, Hearts, Resource, TapLetter, WordListOne, WordListTwo } = BoardFTUEStageWordFlip;
  expect(steps).toEqual([WordListOne, Resource, TapLetter, WordListTwo, Hearts, FreePlay]);
  expect(kind().hasSeenMinigameBoardFTUE).toBe(true);
  // Leaves and enters the same board again: the tour must neither start over nor lock it.
  leave();
  board.enter();
  await pass(kSecondInMillis);
  expect([board.boardFTUEStageWordFlip, isLocked()]).toEqual([FreePlay, false]);
});

it('insists on the counter of flips only where none are left and more are to be had', async () => {
  const { app, board } = await visit(kReefHunt);
  const tips: unknown[] = [];
  // Stands in for the tooltip and writes down two things for each request: whether the meter must
  // be filled, and whether the tooltip is told to ignore its action.
  app
    .get(ServiceTypes.EventEmitter)
    .addListener(AppEvents.ShowMinigameEventsResourcesTooltip, props =>
      tips.push([board.mustFillMeter, (props as TooltipEventProps).ignoreExecuteTooltip]),
    );
  // Jumps past the tour, so that the requests noted are those made by the calls below.
  board.updateBoardFTUEStageWordFlip(BoardFTUEStageWordFlip.FreePlay);
  const press = () => board.showResourceTooltip();
  press();
  // The getter is replaced on this one event, which makes the board believe that no flips are
  // left.
  const hasResource = vi.spyOn(board.event!, 'hasResource', 'get').mockReturnValue(false);
  press();
  const isForSale = vi
    .spyOn(app.get(DomainStoreTypes.MinigameEvents), 'isBoardBuythroughEnabled')
    .mockReturnValue(false);
  await board.showOutOfResourceDialog();
  // In order: with flips left, no insistence; with none left, the meter must be filled; with none
  // left and the buythrough turned off, no insistence again.
  expect(tips).toEqual([
    [false, true],
    [true, false],
    [false, true],
  ]);
  hasResource.mockRestore();
  isForSale.mockRestore();
});

it('takes a first hunt up again where it was left', async () => {
  const { board, follow, leave } = await visit(kReefHunt);
  // Long enough to reach the stage where the tour waits for a tap; follow then makes that tap.
  await pass(12 * kSecondInMillis);
  follow();
  leave();
  await pass(12 * kSecondInMillis);
  killApp();
  const next = await visit(kReefHunt);
  await pass(0);
  // WordListTwo comes right after TapLetter, so the new app goes on behind the tap and does not
  // ask for it again.
  expect(next.board.boardFTUEStageWordFlip).toBe(BoardFTUEStageWordFlip.WordListTwo);
  expect(board.board!.board.filter(({ flipped }) => flipped)).toHaveLength(1);
});

it('shows a tile, a blank, the first one’s like and what is left on a first board of pairs', async () => {
  setFlips(maya(), kShorePairs, 5);
  const { app, board, dialogs, follow, isLocked, kind } = await visit(kShorePairs);
  void app.get(ServiceTypes.MinigameEvents).enterMinigameStage(kShorePairs);
  // Gives a dialog a second to appear, then dismisses the topmost one. With none on screen the
  // optional calls do nothing.
  const close = async () => {
    await pass(kSecondInMillis);
    void dialogs.dialogsOnScreen.at(-1)?.dismiss();
    dialogs.dialogsOnScreen.at(-1)?.forceDismiss();
  };
  await close();
  // "Got it"
  const guide = board as unknown as { guide: { onMemoryMatchPreGameDialogContinuePressed: () => void } };
  guide.guide.onMemoryMatchPreGameDialogContinuePressed();
  await pass(2 * kSecondInMillis);
  const letters: unknown[] = [];
  for (let flip = 0; flip < 3; flip += 1) {
    // Read before the tap, since afterwards the hand may already point elsewhere.
    letters.push(board.board!.board[board.ftueHandAtIndex]!.letter);
    follow();
    await pass(500);
  }
  // “E”, nothing, “E” would pass; “E”, nothing, “R” would not, as the third tile has to match the
  // first.
  expect(letters).toEqual([letters[0], undefined, letters[0]]);
  expect([board.boardFTUEStageMemoryMatch, isLocked()]).toEqual([BoardFTUEStageMemoryMatch.BoardFour, true]);
  // The rest after each pair is over by then, and does not end the tour's.
  await pass(1500);
  expect([board.board!.memoryMatchBlockFlip, isLocked()]).toEqual([false, true]);
  await pass(12 * kSecondInMillis);
  expect([board.boardFTUEStageMemoryMatch, isLocked()]).toEqual([BoardFTUEStageMemoryMatch.NotInFTUE, false]);
  expect(kind().hasSeenMinigameBoardFTUE).toBe(true);
});

it('reminds of an open half of a pair after five seconds, once a day', async () => {
  setFlips(maya(), kShorePairs, 5);
  const { app, board, kind } = await visit(kShorePairs);
  void app.get(ServiceTypes.MinigameEvents).enterMinigameStage(kShorePairs);
  // Marks the tour as seen before the board is entered again below, so that the reminder is met
  // without it.
  kind().hasSeenMinigameBoardFTUE = true;
  const bus = app.get(ServiceTypes.EventEmitter);
  // Answers at once, as a player would who sees the tooltip and closes it.
  const onTooltip = vi.fn(({ onDismiss, onShow }: Record<string, (value?: boolean) => void>) => {
    onShow!();
    onDismiss!(true);
  });
  bus.addListener(AppEvents.ShowMinigameEventsBoardMemoryMatchTooltip, onTooltip as never);
  board.enter();
  await pass(kSecondInMillis);
  // Takes the first tile of each pair, so turning over one of them leaves its partner hidden.
  const halves = Object.values(board.board!.words).map(([first]) => first!);
  const flip = (tile: number) => board.onPressedTile(board.board!.board[tile]!);
  flip(halves[0]!);
  // Four seconds are too few for the reminder, and the two after them make six, which is past the
  // five.
  await pass(4 * kSecondInMillis);
  expect(onTooltip).not.toHaveBeenCalled();
  await pass(2 * kSecondInMillis);
  expect(onTooltip).toHaveBeenCalledOnce();
  expect(board.boardFTUEStageMemoryMatch).toBe(BoardFTUEStageMemoryMatch.NotInFTUE);
  // A tile still closed and without a letter: turning it over gives the reminder another occasion,
  // which it must not take even after a minute.
  const blank = board.board!.board.find(({ flipped, letter }) => !flipped && !letter)!;
  flip(blank.index);
  await pass(kMinuteInMillis);
  expect(onTooltip).toHaveBeenCalledOnce();
});

it('gives the first points once, whatever the device has forgotten', async () => {
  const { app } = await playGame();
  const give = async (events = app.get(DomainStoreTypes.MinigameEvents)) => {
    void events.sendFreePoints(events.getMinigameEvent(kReefHunt)!, 19);
    await pass(3 * kSecondInMillis);
    return events.balanceOf(events.getMinigameEvent(kReefHunt)!).points;
  };
  // The entries are worked out from left to right, so the server is asked after both gifts. The
  // second leaves 19 and does not make 38.
  expect([await give(), await give(), pointsOf(maya(), kReefShell)]).toEqual([19, 19, 19]);
  // The flips are still the five from the start, so the points given have not been turned into
  // any.
  expect(flipsOf(maya(), kReefHunt)).toBe(5);
});

it('says where points come from until the player has read it', async () => {
  const { app } = await playGame();
  const { offerPlayModes } = await import('../event/landing/offerPlayModes');
  const store = app.get(ScreenStoreTypes.MinigameEvents);
  const offer = async () => {
    void offerPlayModes(app.get(DomainStoreTypes.MinigameEvents).getMinigameEvent(kReefHunt)!);
    await pass(10 * kSecondInMillis);
    return store.hasSeenPlaySoloChallengeFTUEState;
  };
  // Nobody listens yet, so the tooltip cannot be read and the state stays at 1. Once a listener
  // shows and dismisses it, the next offer brings 2.
  expect(await offer()).toBe(1);
  const read = ({ onDismiss, onShow }: Record<string, (value?: boolean) => void>) => {
    onShow!();
    onDismiss!(true);
  };
  const { ShowMinigameEventsLandingScreenSoloChallengeTooltip } = AppEvents;
  app.get(ServiceTypes.EventEmitter).addListener(ShowMinigameEventsLandingScreenSoloChallengeTooltip, read as never);
  expect(await offer()).toBe(2);
});

it('waits for no popups where a link keeps them away', async () => {
  const { app } = await playGame();
  const { showTourTooltip } = await import('./showTourTooltip');
  app.get(ScreenStoreTypes.Popup).suppressPopups(true, 'A link');
  const onEnd = vi.fn();
  // The event has no listener, and the tooltip is queued while popups are suppressed. The promise
  // still has to settle, once and with false, within ten seconds.
  void showTourTooltip('Nobody listens', { isWanted: () => true, isQueued: true }).then(onEnd);
  await pass(10 * kSecondInMillis);
  expect(onEnd).toHaveBeenCalledExactlyOnceWith(false);
});

it('says once what an event has to do with its collection', async () => {
  const { app } = await playGame();
  const { LandingVisit } = await import('../event/landing/LandingVisit');
  const store = app.get(ScreenStoreTypes.MinigameEvents);
  // The other first-use hints are marked as seen, so that they do not come in place of the one on
  // collections.
  store.firstUses.markSeenClassicFtue();
  store.firstUses.markSeenWaysToEarn();
  store.firstUses.markLandingPageButtonFTUESeen(kShorePairs);
  // The banner marks it when the tooltip goes.
  const read = vi.fn(({ onDismiss }: Record<string, (value: boolean) => void>) => {
    store.markCollectionsFTUESeen();
    onDismiss!(true);
  });
  const { ShowMinigameEventsLandingScreenCollectionsBannerTooltip } = AppEvents;
  app
    .get(ServiceTypes.EventEmitter)
    .addListener(ShowMinigameEventsLandingScreenCollectionsBannerTooltip, read as never);
  // Each visit gets ten seconds and is left before the next begins. Two events and one repeat must
  // together bring a single tooltip.
  for (const eventId of [kReefHunt, kShorePairs, kShorePairs]) {
    const leave = new LandingVisit(eventId).arrive();
    await pass(10 * kSecondInMillis);
    leave();
  }
  expect(read).toHaveBeenCalledOnce();
});
