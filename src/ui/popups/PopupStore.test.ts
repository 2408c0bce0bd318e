/*
 * Launches the app under test, queues or schedules popups, and checks which dialogs are up after
 * each step. `queue` puts popups in line and `show` opens a dialog directly; `shown()` reads the
 * names on screen, and `close()` resolves to what is there afterwards, so a list of results reads
 * as a sequence in time. `settled()` is awaited where a popup comes or goes through promises.
 * Holds, events and dialogs in a test act on one launched app, so the order of its steps matters.
 */
import { observable, runInAction } from 'mobx';
import { afterAll, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { sendEvent } from '@simulator/native/sendEvent';
import { phone } from '../../../tools/test/player';
import { bindAtStart, launchWithPopups, settled } from '../../../tools/test/popups';
import { PopupGroup } from './PopupGroup';
import { PopupSurfacingEvent } from './PopupSurfacingEvent';
import { PopupFrequency, type ScheduledPopupCapConfig, type SurfacingRequirements } from './ScheduledPopupConfig';

afterAll(phone.server.close);
// `phone` is one object for the whole module, and the board tests change its features, so it is
// reset before each test.
beforeEach(() => phone.reset());

type Popups = Awaited<ReturnType<typeof launchWithPopups>>;

/**
 * Launches without arriving on a screen, so that a test can still hold popups or register one
 * before the first arrival.
 */
async function start() {
  const popups = await launchWithPopups();
  const { app } = popups;
  // All that comes here would be too much for one day.
  app.get(DomainStoreTypes.Optimization).getOptimization('ScheduledPopup').updateVariables({ calm_enabled: false });
  return popups;
}

async function onGameList() {
  const popups = await start();
  await popups.arrive();
  return popups;
}

/** A scheduled popup that its feature always wants. */
async function schedule(
  { show }: Popups,
  key: 'DailyGoals' | 'TOS',
  config: ScheduledPopupCapConfig,
  surfacingRequirements?: SurfacingRequirements,
) {
  // Both modules load at the call, after the launch that has given `Popups`. A static import at
  // the top would load them before it.
  const { scheduledPopups, ScheduledPopupLocalConfig } = await import('./ScheduledPopupLocalConfig');
  const { ScheduledPopup } = await import('./ScheduledPopup');
  scheduledPopups.register(
    ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
      key: ScheduledPopup[key],
      config,
      // The dialog bears the key as its name, so `shown()` gives 'TOS' or 'DailyGoals'.
      show: () => show(key),
      ...(surfacingRequirements && { surfacingRequirements }),
    }),
  );
}

describe('the queue', () => {
  it('shows popups one at a time, in the order in which they came', async () => {
    const { queue, shown, close } = await onGameList();
    // A shows at once and the others line up. Both C's are taken, because a new key is compared
    // only with the popup on screen, which is A at that time, and not with those in the queue.
    queue('A', 'B', 'C', 'C');
    expect([shown(), await close(), await close(), await close(), await close()]).toEqual(['A', 'B', 'C', 'C', '']);
  });

  it('refuses the key of the popup on screen', async () => {
    const { app, queue, close } = await onGameList();
    const error = vi.spyOn(app.get(ServiceTypes.Logging), 'error').mockReturnValue();
    // The first A is on screen before the second is queued, so the second meets its own key.
    queue('A', 'A');
    expect(error).toHaveBeenCalledExactlyOnceWith(
      'PopupStore.QueueDynamicPopup: A',
      'Attempted to queue popup identical to one already showing.',
    );
    // The refused A was dropped, not put off: nothing follows when the first one closes.
    await expect(close()).resolves.toBe('');
  });

  it('holds a popup until its own promise says that it is over, and one without until no dialog is left', async () => {
    const { dialogUIStore, popupStore, queue, show, shown, close } = await onGameList();
    const { promise: dismissPromise, resolve: end } = Promise.withResolvers<void>();
    // A puts up no dialog at all. Only `dismissPromise` tells when it is over.
    popupStore.queueDynamicPopup({ group: PopupGroup.Owed, uniqueKey: 'A', show: () => {}, dismissPromise });
    queue('B');
    // An empty screen is not enough to let B come: A keeps its place until `end()`.
    expect(shown()).toBe('');
    end();
    await settled();
    show('opened by the player');
    expect(shown()).toBe('B opened by the player');
    queue('C');
    // This closes B's own dialog, the first of the two. B has no promise of its own, so it counts
    // as open while the player's dialog is still up, and C has to wait.
    await dialogUIStore.dialogsOnScreen[0]!.dismiss();
    await settled();
    expect(shown()).toBe('opened by the player');
    await expect(close()).resolves.toBe('C');
  });

  it('ends a popup that has nothing to show any more as soon as it knows', async () => {
    const { popupStore, queue, shown } = await onGameList();
    const { promise, resolve: findNothing } = Promise.withResolvers<void>();
    // With `endsWithShow` the popup is over when the promise from `show` resolves. It needs
    // neither a dialog nor a `dismissPromise`.
    popupStore.queueDynamicPopup({ group: PopupGroup.Owed, uniqueKey: 'A', show: () => promise, endsWithShow: true });
    queue('B');
    await settled();
    expect(shown()).toBe('');
    findNothing();
    await settled();
    expect(shown()).toBe('B');
  });

  const fail = () => {
    throw new Error('broken');
  };
  // Each row makes its options in a function that runs inside the test. The rejected promise of
  // the last row would otherwise exist from the moment the table is built, with nobody to handle
  // it.
  it.each([
    ['throws', () => ({ show: fail })],
    ['rejects', () => ({ show: async () => fail() })],
    ['fails before its own end', () => ({ show: fail, endsWithShow: true })],
    ['has an end that fails', () => ({ show: () => {}, dismissPromise: Promise.reject(new Error('broken')) })],
  ])('goes on after a popup that %s', async (_how, create) => {
    const { app, popupStore, queue, shown } = await onGameList();
    const error = vi.spyOn(app.get(ServiceTypes.Logging), 'error').mockReturnValue();
    popupStore.queueDynamicPopup({ group: PopupGroup.Owed, uniqueKey: 'A', ...create() });
    queue('B');
    await settled();
    expect(shown()).toBe('B');
    // One failure gives one log entry under the popup's key, whichever way it has failed. A second
    // entry would fail the test as much as a missing one.
    expect(error).toHaveBeenCalledExactlyOnceWith('PopupStore A', new Error('broken'));
  });

  it('keeps the next opener waiting while one still loads, however slowly', async () => {
    const { show, shown, close } = await onGameList();
    const { queueOpener } = await import('./queueOpener');
    // Registered before the timers are faked, so that the real ones come back even when an
    // expectation fails halfway.
    onTestFinished(() => void vi.useRealTimers());
    // Only timeouts are faked. Promises go on as usual, and `advanceTimersByTimeAsync` lets them
    // run between the timers.
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    const { promise: loaded, resolve: load } = Promise.withResolvers<void>();
    const add = (uniqueKey: string, open: () => unknown) =>
      queueOpener({ uniqueKey, group: PopupGroup.Owed, passes: '', open });
    // A's opener returns a promise that is pending until `load()`, and B's returns nothing. B must
    // wait for that promise, not just for the call.
    add('A', () => loaded.then(() => void show('A')));
    add('B', () => void show('B'));
    // Twenty seconds go by with A still loading. If a time limit within that span gave up on A, B
    // would show here.
    await vi.advanceTimersByTimeAsync(20_000);
    expect(shown()).toBe('');
    load();
    await vi.advanceTimersByTimeAsync(20_000);
    // A comes although it was late, and B stays behind it until A is closed.
    expect(shown()).toBe('A');
    vi.useRealTimers();
    await expect(close()).resolves.toBe('B');
  });

  it('leaves the dialog of a popup that has failed to the player', async () => {
    const { popupStore, queue, show, shown, close } = await onGameList();
    // The dialog is already up when the promise rejects, so the popup has failed while the player
    // still looks at it.
    const showThenFail = async () => {
      show('A');
      fail();
    };
    popupStore.queueDynamicPopup({ group: PopupGroup.Owed, uniqueKey: 'A', show: showThenFail });
    queue('B');
    await settled();
    // The failure does not bring B over A's dialog. B comes when the player closes it.
    expect(shown()).toBe('A');
    await expect(close()).resolves.toBe('B');
  });

  it('keeps nothing for the next player', async () => {
    const { app, popupStore, queue, shown, close } = await onGameList();
    // This popup can never end by itself, as its promise never settles. B is stuck behind it, and
    // only the change of player can free the place.
    popupStore.queueDynamicPopup({
      group: PopupGroup.Owed,
      uniqueKey: 'A',
      show: () => {},
      dismissPromise: new Promise(() => {}),
    });
    queue('B');
    await app.get(ServiceTypes.LocalStorage).switchPlayer(101);
    await app.get(ServiceTypes.LocalStorage).switchPlayer(102);
    queue('C');
    // C shows at once, so A no longer holds the place. Nothing comes after C, so B has gone from
    // the queue as well.
    expect(shown()).toBe('C');
    await expect(close()).resolves.toBe('');
  });
});

describe('popups are held', () => {
  // Each entry holds popups when it is called with true and lets go when called with false. The
  // second goes through the event of the native part, which the store turns into a hold under a
  // reason of its own.
  const reasons: [string, (popups: Popups, isHolding: boolean) => unknown][] = [
    ['a reason', ({ popupStore }, isHolding) => popupStore.suppressPopups(isHolding, 'Rollover')],
    ['the native part at the start', (_popups, isHolding) => sendEvent('SuppressStartUpPopUps', isHolding)],
  ];
  it.each(reasons)('by %s, and go on when the last hold has ended', async (_by, hold) => {
    const popups = await onGameList();
    const { popupStore, queue, shown, goTo } = popups;
    // Two holds with different reasons overlap. Releasing 'another' must leave the first one in
    // force.
    popupStore.suppressPopups(true, 'another');
    hold(popups, true);
    queue('A');
    popupStore.suppressPopups(false, 'another');
    // Arriving on a screen makes the store look at its queue again, which must not break the hold
    // that is left.
    await goTo('GameList');
    expect(shown()).toBe('');
    hold(popups, false);
    await settled();
    expect(shown()).toBe('A');
  });

  it('by a popup of the native part, and go on when it has gone', async () => {
    const { popupStore, queue, shown, setNativePopup } = await onGameList();
    await setNativePopup(true);
    queue('A');
    // `force` does not help against a native popup: B waits too, and stands behind A in the queue.
    popupStore.queueDynamicPopup({ group: PopupGroup.Owed, uniqueKey: 'B', show: () => {}, force: true });
    // The native popup is listed as a state of its own and not among the suppression reasons,
    // which stay empty. `awaitMove` is false because neither popup was queued with `immediate:
    // false`.
    expect(popupStore.debugGetPopupState()).toBe(
      'current=none\nawaitMove=false\nnativeShowing=true\nSuppression Reasons=[]\nqueue=["A","B"]',
    );
    await setNativePopup(false);
    expect(shown()).toBe('A');
  });

  it('unless they are forced', async () => {
    const { popupStore, queue, show, shown, close } = await onGameList();
    popupStore.suppressPopups(true, 'Rollover');
    queue('A');
    popupStore.queueDynamicPopup({
      group: PopupGroup.Owed,
      uniqueKey: 'reward',
      show: () => show('reward'),
      force: true,
    });
    // The forced popup passes both the hold and A, which was queued before it.
    expect(shown()).toBe('reward');
    // A is still held by 'Rollover', which nobody has released, so nothing follows the reward.
    await expect(close()).resolves.toBe('');
  });

  it('when they are to wait, until the next event', async () => {
    const { popupStore, queue, show, shown, close, goTo } = await onGameList();
    // `immediate: false` makes the popup wait for an event, even though the screen is free now.
    popupStore.queueDynamicPopup({
      group: PopupGroup.Owed,
      uniqueKey: 'duel',
      show: () => show('duel'),
      immediate: false,
    });
    expect(popupStore.awaitingPopupAfterMove).toBe(true);
    queue('A');
    // A goes past the waiting duel, and closing A does not count as the event either. The
    // navigation below does.
    expect([shown(), await close()]).toEqual(['A', '']);
    await goTo('GameList');
    expect(shown()).toBe('duel');
  });
});

it('whoever opens a game gets the game, and on the way back what has waited at home', async () => {
  const { popupStore, queue, shown, close, goTo } = await onGameList();
  queue('terms', 'box', 'level');
  expect(shown()).toBe('terms');
  // Terms is already up and stays up on the board. Box and level, queued at home, stay behind.
  await goTo('Gameboard');
  await expect(close()).resolves.toBe('');
  // Box and level are still in the queue, but they are not for this screen, so the native part is
  // not told of them.
  expect(popupStore.isRNShowingPopup.value).toBe(false);
  // Queued on the board, this one shows there, ahead of the two that have waited longer.
  queue('achievement');
  expect([shown(), await close()]).toEqual(['achievement', '']);
  await goTo('GameList');
  expect([shown(), await close(), await close()]).toEqual(['box', 'level', '']);
});

it('tells the native part while it shows or holds popups, but not of the reward drawer', async () => {
  const { popupStore, queue, close } = await onGameList();
  const told = () => popupStore.isRNShowingPopup.value;
  expect(told()).toBe(false);
  popupStore.suppressPopups(true, 'Rollover');
  queue('A');
  // Nothing is on screen, but the held A counts: a popup that waits for this screen is told as
  // well.
  expect(told()).toBe(true);
  const drawer = { uniqueKey: 'drawer', type: 1, config: null, canShowNext: true, allowOtherPopups: true };
  // The last two arguments are `immediate` and `force`; the drawer needs the second to pass the
  // 'Rollover' hold. Once it is the current popup, its `allowOtherPopups` alone decides what is
  // told, although A still waits.
  popupStore.queuePopups([{ group: PopupGroup.Owed, ...drawer, show: () => new Promise(() => {}) }], true, true);
  expect(told()).toBe(false);
  await close();
});

it('shows what the player is given also while the reward drawer is open that came by itself', async () => {
  const { popupStore, queue, show, shown, close } = await onGameList();
  const { promise: closed, resolve: closeDrawer } = Promise.withResolvers<void>();
  const drawer = { uniqueKey: 'drawer', type: 1, config: null, canShowNext: true, allowOtherPopups: true };
  // The drawer is not forced here, and it stays the current popup until `closed` resolves.
  popupStore.queuePopups([{ group: PopupGroup.Owed, ...drawer, show: () => closed }], true, false);
  queue('A');
  // `allowOtherPopups` does not open the way for everything: an ordinary popup waits for the
  // drawer to close.
  expect(shown()).toBe('');
  popupStore.queueDynamicPopup({
    group: PopupGroup.Owed,
    uniqueKey: 'reward',
    show: () => show('reward'),
    force: true,
  });
  // The forced reward comes over the open drawer. When it closes, A still waits, because the
  // drawer is still there.
  expect([shown(), await close()]).toEqual(['reward', '']);
  popupStore.queueDynamicPopup({
    group: PopupGroup.Owed,
    uniqueKey: 'another',
    show: () => show('another'),
    force: true,
  });
  // The drawer closes while 'another' is on screen. Its end must not bring A beside that dialog,
  // so A comes only after the `close()` below.
  closeDrawer();
  await settled();
  expect([shown(), await close()]).toEqual(['another', 'A']);
});

describe('scheduled popups', () => {
  it('show at the start, even when the experiments come late, and not for what happened meanwhile', async () => {
    const popups = await start();
    const popupEventsUIStore = popups.app.get(ScreenStoreTypes.PopupEvents);
    await popupEventsUIStore.whenInitialized;
    runInAction(() => (popupEventsUIStore.isStartingUp = true));
    // The arrival happens under this hold, so whatever it might have brought is not made up for
    // later.
    popups.popupStore.suppressPopups(true, 'the start');
    await schedule(popups, 'DailyGoals', { Frequency: PopupFrequency.Day });
    await popups.arrive();
    popups.popupStore.suppressPopups(false, 'the start');
    // Ending the hold is not enough while the start still counts as running.
    expect(popups.shown()).toBe('');
    runInAction(() => (popupEventsUIStore.isStartingUp = false));
    await settled();
    // The popup comes from the start itself, without a further navigation.
    expect(popups.shown()).toBe('DailyGoals');
  });

  it('wait once, however many events have found them, and not beyond their screen', async () => {
    const popups = await onGameList();
    await schedule(popups, 'TOS', { CanShowNextPopUp: true });
    await schedule(popups, 'DailyGoals', { CanShowNextPopUp: true });
    const { goTo, popupStore, queue, shown, close } = popups;
    // Both arrivals find both popups. TOS takes the screen, and DailyGoals must be in the queue
    // once, not twice.
    await Promise.all([goTo('GameList'), goTo('GameList')]);
    expect(popupStore.queue.map(({ uniqueKey }) => uniqueKey)).toEqual(['DailyGoals']);
    queue('A');
    // Leaving the screen drops DailyGoals, which was scheduled for it. TOS is already up and A was
    // queued by hand, so both survive.
    await goTo('Settings');
    expect([shown(), await close(), await close()]).toEqual(['TOS', 'A', '']);
  });

  it('are followed by no other when they want none', async () => {
    const popups = await onGameList();
    const { EOG, PostMove } = PopupSurfacingEvent;
    // The config has no `CanShowNextPopUp`, unlike in the test above. The empty `screens` list
    // does not keep TOS off the game list.
    await schedule(popups, 'TOS', {}, { [PostMove]: { screens: [] } });
    await schedule(popups, 'DailyGoals', {}, { [EOG]: { screens: [] } });
    // Both events come at once, and each has its own popup. TOS is first and lets no scheduled
    // popup follow, so DailyGoals never comes, while the queued A still does.
    await Promise.all([PostMove, EOG].map(event => popups.popupStore.triggerPopupSurfacingEvent(event)));
    popups.queue('A');
    expect([popups.shown(), await popups.close(), await popups.close()]).toEqual(['TOS', 'A', '']);
  });
});

it('lets nothing else go ahead while it looks for what an event brings', async () => {
  const popups = await onGameList();
  const { popupStore, shown } = popups;
  await schedule(popups, 'TOS', {});
  expect(popupStore.hearsEvents).toBe(true);
  // Not awaited yet, so that the next line sees the store in the middle of its search.
  const found = popupStore.triggerPopupSurfacingEvent(PopupSurfacingEvent.NavigateToGameList);
  expect([popupStore.hearsEvents, shown()]).toEqual([false, '']);
  await found;
  await settled();
  // The search is over, but now TOS is up, so `hearsEvents` remains false.
  expect([popupStore.hearsEvents, shown()]).toEqual([false, 'TOS']);
});

it('a forced update comes first', async () => {
  const update = observable({ hasSeenForcedUpdateForSession: true, isBlockedForForceUpdate: true });
  // Bound before the launch, so that the app takes this object as its store when it starts.
  bindAtStart(ScreenStoreTypes.ForceUpdate, update);
  const { popupStore, show, shown } = await onGameList();
  popupStore.queueDynamicPopup({
    group: PopupGroup.Owed,
    uniqueKey: 'reward',
    show: () => show('reward'),
    force: true,
  });
  expect(shown()).toBe('');
  // MobX runs its reactions at the end of the action, so the reward is up on the next line without
  // `settled()`.
  runInAction(() => (update.isBlockedForForceUpdate = false));
  expect(shown()).toBe('reward');
});

it('does not follow the player to the next screen', async () => {
  const popups = await onGameList();
  const { promise: answer, resolve } = Promise.withResolvers<boolean>();
  const { scheduledPopups, ScheduledPopupLocalConfig } = await import('./ScheduledPopupLocalConfig');
  const { ScheduledPopup } = await import('./ScheduledPopup');
  scheduledPopups.register(
    ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
      key: ScheduledPopup.DailyGoals,
      config: {},
      // The same promise answers each time the popup is looked at, so the searches on the way stay
      // open until `resolve`.
      shouldShow: () => answer,
      show: () => popups.show('DailyGoals'),
    }),
  );
  await popups.goTo('Settings');
  await popups.goTo('GameList');
  await popups.goTo('TabletGameboard');
  // The answer arrives on the board, though the question was asked on the game list. The popup
  // must not show here.
  resolve(true);
  await settled();
  expect(popups.shown()).toBe('');
  // A new arrival asks again, and the promise has its answer by now.
  await popups.goTo('GameList');
  expect(popups.shown()).toBe('DailyGoals');
});

describe('the board', () => {
  /** With the features that it needs. Those greet newcomers, who are somebody else's business here. */
  async function startOnBoard() {
    phone.addFeatures('board');
    phone.features = 'needed';
    const popups = await start();
    await popups.arrive('Gameboard');
    // Ends the hold under this one reason. The text must be the same as the one it was set with,
    // since a release touches no other reason.
    popups.popupStore.suppressPopups(false, 'Popup events');
    return popups;
  }

  it('shows what a word has brought before any popup', async () => {
    const { app, queue, shown } = await startOnBoard();
    // Without this the rule for the player's first games could hold the popup back, and the test
    // would not be about the board being busy.
    vi.spyOn(app.get(DomainStoreTypes.Game).firstWeek, 'leavesAlone').mockReturnValue(false);
    vi.spyOn(app.get(ScreenStoreTypes.Gameboard), 'attachedGameId', 'get').mockReturnValue(7);
    const report = async (canShowPopups: boolean) => {
      app
        .get(ServiceTypes.EventEmitter)
        .emit<string>(HybridAppEvents.GameboardChanged, { canShowPopups, isReady: true });
      await settled();
    };
    await report(true);
    // The board was at rest and is busy again, so the achievement queued next has to wait.
    await report(false);
    queue('achievement');
    await settled();
    expect(shown()).toBe('');
    // The change from busy to at rest is what makes the store look at its queue again.
    await report(true);
    expect(shown()).toBe('achievement');
  });

  it('leaves the player’s first game to itself', async () => {
    const { app, dialogUIStore, goTo, popupStore, queue, shown, close } = await startOnBoard();
    const { firstWeek } = app.get(DomainStoreTypes.Game);
    // True for an undefined id as well, so that the rule already holds while no game is attached
    // yet.
    const leavesAlone = vi.spyOn(firstWeek, 'leavesAlone').mockImplementation(id => id === undefined || id === 7);
    // While the board still opens.
    queue('gift');
    vi.spyOn(app.get(ScreenStoreTypes.Gameboard), 'attachedGameId', 'get').mockReturnValue(7);
    app
      .get(ServiceTypes.EventEmitter)
      .emit<string>(HybridAppEvents.GameboardChanged, { canShowPopups: true, isReady: true });
    queue('achievement', 'box');
    // A popup of the group `Answer` may come during the first game. The three before it may not,
    // and nothing follows when the tip closes.
    popupStore.queueDynamicPopup({
      group: PopupGroup.Answer,
      uniqueKey: 'tip',
      show: () => dialogUIStore.show(() => null, { name: 'tip' }),
    });
    expect([shown(), await close()]).toEqual(['tip', '']);
    expect(popupStore.mayInterrupt(PopupGroup.Owed)).toBe(false);
    // The popups held on the board are kept and come in the order in which they were queued,
    // beginning with the gift from before the game was attached.
    leavesAlone.mockReturnValue(false);
    await goTo('GameList');
    expect([shown(), await close(), await close(), await close()]).toEqual(['gift', 'achievement', 'box', '']);
  });

  it('brings nothing unasked into a game against the clock, not even rewards', async () => {
    const { app, goTo, popupStore, show, shown } = await startOnBoard();
    const events = app.get(ServiceTypes.EventEmitter);
    vi.spyOn(app.get(DomainStoreTypes.Game).firstWeek, 'leavesAlone').mockReturnValue(false);
    const gameType = 'LightningDuel';
    events.emit<string>(HybridAppEvents.GameboardChanged, { canShowPopups: true, isReady: true, gameType });
    const group = PopupGroup.Owed;
    // `force` passes a hold by reason, but not a game against the clock.
    popupStore.queueDynamicPopup({ group, uniqueKey: 'box', show: () => show('box'), force: true });
    await settled();
    expect(shown()).toBe('');
    // The end page says who has won.
    events.emit(HybridAppEvents.SetGameUIState, { gameState: 'EOG', gameType });
    await settled();
    expect(shown()).toBe('');
    await goTo('GameList');
    expect(shown()).toBe('box');
  });

  it('brings popups after a move and at the end of a game, once it has come to rest', async () => {
    phone.addFeatures('board');
    phone.features = 'needed';
    const { app, arrive, popupStore } = await launchWithPopups();
    await arrive('Gameboard');
    const events = app.get(ServiceTypes.EventEmitter);
    const isLightningRound = vi.spyOn(app.get(ScreenStoreTypes.Gameboard), 'isAttachedToLightningRound', 'get');
    // The store calls this method through itself each time something happens, so the spy catches
    // calls from reactions that were set up before it.
    const surface = vi.spyOn(popupStore, 'triggerPopupSurfacingEvent').mockResolvedValue();
    const change = async (report: object) => {
      events.emit<string>(HybridAppEvents.GameboardChanged, { canShowPopups: true, isReady: true, ...report });
      await settled();
    };
    // An ad is showing, but the board may not show popups yet, so no event comes.
    await change({ isShowingAd: true, canShowPopups: false });
    expect(surface).not.toHaveBeenCalled();
    // Now the board allows popups while the ad shows, and that brings exactly one PostMove.
    await change({ isShowingAd: true });
    await vi.waitFor(() => expect(surface.mock.calls).toEqual([['PostMove']]));
    isLightningRound.mockReturnValue(true);
    // The ad goes and comes back during a Lightning Round. The list below has no second PostMove,
    // only the EOG from the end of the game.
    await change({ isShowingAd: false });
    await change({ isShowingAd: true });
    events.emit(HybridAppEvents.SetGameUIState, { gameState: 'EOG', gameType: 'LightningRound' });
    await vi.waitFor(() => expect(surface.mock.calls).toEqual([['PostMove'], ['EOG']]));
  });
});
