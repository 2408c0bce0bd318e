import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { PopupTriggerKey } from '@/ui/popups/first-use/PopupTriggerKey';
import { controls } from '@simulator/server/control';
import { flipsOf } from '@simulator/server/minigames/balances';
import { kNightDive, kReefHunt, kShorePairs } from '@simulator/server/minigames/plannedMinigames';
import { playerCalled } from '@simulator/server/players';
import { purseOf } from '@simulator/server/purses';
import { phone } from '../../../../tools/test/player';
import { killApp, pass, readSwitch, skip, turn } from '../../../../tools/test/playInMemory';
import { countOf, disturb, mend, play as playGame } from '../../../../tools/test/players';
import { MinigameOutOfResourcesNavigationSource } from '../taxonomy/words';
import { fabStateOf } from './home/fabState';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const kBuy = 'POST hubix/minigames/buy';
const { landing } = MinigameOutOfResourcesNavigationSource;

async function play(name?: string) {
  const game = await playGame(name);
  const { app } = game;
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  const navigate = vi.spyOn(app.get(ServiceTypes.Navigation), 'navigate').mockResolvedValue();
  const store = app.get(ScreenStoreTypes.MinigameEvents);
  const events = app.get(DomainStoreTypes.MinigameEvents);
  return {
    ...game,
    app,
    events,
    store,
    countDialogs: () => dialogs.dialogsOnScreen.length,
    /** What the player answers to the dialog on top. */
    answer: async (result?: unknown) => {
      void dialogs.dialogsOnScreen.at(-1)?.dismiss(result as never);
      dialogs.dialogsOnScreen.at(-1)?.forceDismiss();
      await pass(kSecondInMillis);
    },
    /** The events whose pages were opened. */
    visited: () =>
      navigate.mock.calls.map(
        ([{ params }]) => (params as { minigameEvent?: { challengeId: number } })?.minigameEvent?.challengeId,
      ),
    has: () => {
      const maya = playerCalled('Maya')!;
      const { coinBalance } = app.get(DomainStoreTypes.Economy);
      const flips = events.getMinigameEvent(kReefHunt)?.resourceAmount;
      return { app: [coinBalance, flips], server: [purseOf(maya).coins, flipsOf(maya, kReefHunt)] };
    },
  };
}
const both = (...balance: number[]) => ({ app: balance, server: balance });

it.each([
  ['once, however often it is pressed', 'Is filled', [true, true], both(1190, 8), 1],
  ['once where the answer gets lost', 'Is filled, the answer gets lost', [true, true], both(1190, 8), 1],
  ['not at all where the server refuses', 'Is refused', [false, false], both(1250, 3), 1],
])('sells a meter %s', async (_how, fate, answers, balance, requests) => {
  const { countDialogs, has, store } = await play();
  turn('Minigames', 'A bought meter', fate);
  const presses = [1, 2].map(() => store.buythroughResource(kReefHunt, landing));
  await pass(10 * kSecondInMillis);
  expect([await Promise.all(presses), has(), countOf(kBuy)]).toEqual([answers, balance, requests]);
  expect(countDialogs()).toBe(answers[0] ? 0 : 1);
});

it('does not sell another meter before it knows what has become of the last one', async () => {
  const { has, store } = await play();
  turn('Minigames', 'A bought meter', 'Is filled, the answer gets lost');
  disturb('GET hubix/users/challenges', 503);
  const first = store.buythroughResource(kReefHunt, landing);
  await pass(10 * kSecondInMillis);
  const second = store.buythroughResource(kReefHunt, landing);
  await pass(10 * kSecondInMillis);
  expect([await first, await second, countOf(kBuy)]).toEqual([false, false, 1]);
  mend();
  // What was paid for comes by itself.
  await pass(2 * kMinuteInMillis);
  expect(has()).toEqual(both(1190, 8));
  turn('Minigames', 'A bought meter', 'Is filled');
  const third = store.buythroughResource(kReefHunt, landing);
  await pass(kSecondInMillis);
  expect([await third, has()]).toEqual([true, both(1130, 13)]);
});

it('introduces an event once, on whatever way, and leads to its page', async () => {
  const { answer, countDialogs, events, store, visited } = await play();
  expect([store.shouldShowMinigameStart, store.nextSurfaceableStartDialog?.challengeId]).toEqual([true, kReefHunt]);
  const enter = () => store.showMinigameEvents(events.getMinigameEvent(kReefHunt), 'fab');
  // Pressed twice, and left without an answer.
  void enter();
  void enter();
  await pass(kSecondInMillis);
  expect(countDialogs()).toBe(1);
  await answer();
  expect(visited()).toEqual([]);
  // Then it is the slides of its kind that have to be read.
  for (const answered of [undefined, true]) {
    void enter();
    await pass(kSecondInMillis);
    expect([countDialogs(), visited()]).toEqual([1, []]);
    await answer(answered);
  }
  expect([countDialogs(), visited()]).toEqual([0, [kReefHunt]]);
  void enter();
  await pass(kSecondInMillis);
  expect([countDialogs(), visited()]).toEqual([0, [kReefHunt, kReefHunt]]);
  expect(store.nextSurfaceableStartDialog?.challengeId).toBe(kShorePairs);
});

it('asks for its introduction at home once it is known what other devices have shown, however late', async () => {
  disturb('GET storage/private_blobs/:name', 503);
  const { app } = await play();
  const asked = vi.fn();
  app.get(ServiceTypes.EventEmitter).addListener(AppEvents.TriggerPopup, asked);
  app.get(ServiceTypes.Navigation).setCurrentNavigationRoute('GameList');
  await pass(20 * kSecondInMillis);
  expect(asked).not.toHaveBeenCalled();
  mend();
  await pass(kMinuteInMillis);
  expect(asked.mock.calls).toEqual([[{ trigger: PopupTriggerKey.OnEnterGamelist }]]);
});

it('introduces an event again to whoever has closed the app over its dialog', async () => {
  const first = await play();
  void first.store.handlePopupEventStartDialog();
  await pass(2 * kSecondInMillis);
  expect(first.countDialogs()).toBe(1);
  killApp();
  const next = await play();
  expect(next.store.nextSurfaceableStartDialog?.challengeId).toBe(kReefHunt);
  void next.store.handlePopupEventStartDialog();
  await pass(2 * kSecondInMillis);
  await next.answer();
  expect(next.store.nextSurfaceableStartDialog?.challengeId).toBe(kShorePairs);
});

it('follows links to events that run, and to no others', async () => {
  const { answer, app, store, visited } = await play();
  const follow = async (id?: number | string) => {
    void store.executeDeepLink({ info: { qv_screen: DeepLinkScreen.MinigameEventsLanding, qv_minigame_event_id: id } });
    await pass(kSecondInMillis);
    await answer(1);
    await answer(1);
  };
  await follow(kShorePairs);
  await follow('999');
  await follow('nonsense');
  void store.executeDeepLink({ info: {} });
  await pass(kSecondInMillis);
  await answer(1);
  await answer(1);
  expect(visited()).toEqual([kShorePairs, kReefHunt]);
  await skip(2 * kDayInMillis);
  expect(app.get(DomainStoreTypes.MinigameEvents).getMinigameEvent(kNightDive)?.isExpired).toBe(true);
  await follow(kNightDive);
  expect(visited()).toEqual([kShorePairs, kReefHunt]);
});

it('lets no other event’s introduction take the place of the one that a link leads to', async () => {
  const { answer, store, visited } = await play();
  const info = { qv_screen: DeepLinkScreen.MinigameEventsLanding, qv_minigame_event_id: kShorePairs };
  void store.executeDeepLink({ info });
  await pass(1);
  void store.handlePopupEventStartDialog();
  await pass(kSecondInMillis);
  await answer(1);
  await answer(1);
  expect(visited()).toEqual([kShorePairs]);
});

it('follows the link to an event that the app has yet to hear of', async () => {
  turn('Challenges', 'Minigames run', false);
  const { answer, events, store, visited } = await play();
  expect(events.minigameEvents).toEqual([]);
  turn('Challenges', 'Minigames run', true);
  const info = { qv_screen: DeepLinkScreen.MinigameEventsLanding, qv_minigame_event_id: kShorePairs };
  void store.executeDeepLink({ info });
  await pass(2 * kSecondInMillis);
  await answer(1);
  await answer(1);
  expect(visited()).toEqual([kShorePairs]);
});

it.each([
  ['follows the link also where the list of events comes late', 12, false, [kShorePairs]],
  ['leaves players alone who wait no longer for a late list', 12, true, []],
  ['keeps players waiting for ten seconds at most', 25, false, []],
])('%s', async (_how, seconds, isLeaving, expected) => {
  controls['PUT faults']!({ body: { route: 'GET hubix/users/challenges', delay: seconds * kSecondInMillis } });
  const { answer, app, events, store, visited } = await play();
  void store.executeDeepLink({ info: { qv_minigame_event_id: kShorePairs } });
  await pass(2 * kSecondInMillis);
  expect(events.challengesFetched).toBeNull();
  if (isLeaving) void app.get(ScreenStoreTypes.Dialog).dismissAll();
  await pass(20 * kSecondInMillis);
  await answer(1);
  await answer(1);
  expect(visited()).toEqual(expected);
});

it('tells whoever has played how far they came, once, and then lets go of the event', async () => {
  const game = await play();
  const { app, store } = game;
  const bus = app.get(ServiceTypes.EventEmitter);
  bus.emit(AppEvents.MinigameOnMovesSubmitted, kNightDive, { 4: { t: 40 }, 11: { t: 110 } });
  bus.emit(AppEvents.MinigameOnMovesSubmitted, 999, { 1: { t: 1 } });
  expect(store.minigameEventData.get(kNightDive)).toMatchObject({ totalMovesMade: 2, lastEngagementTime: 110 });
  expect([store.shouldShowMinigameEnd, store.minigameEventData.has(999)]).toEqual([false, false]);
  await pass(kSecondInMillis);
  killApp();
  vi.setSystemTime(Date.now() + 2 * kDayInMillis);

  const next = await play();
  expect(next.store.nextSurfaceableEndDialog?.challengeId).toBe(kNightDive);
  void next.store.handlePopupEventEndDialog();
  void next.store.handlePopupEventEndDialog();
  await pass(kSecondInMillis);
  expect(next.countDialogs()).toBe(1);
  await next.answer();
  expect(next.store.shouldShowMinigameEnd).toBe(false);
  await pass(kSecondInMillis);
  killApp();
  const last = await play();
  expect([...last.store.minigameEventData.keys()]).toEqual([kReefHunt, kShorePairs]);
});

it('tells whoever returns to the page of an event that has ended, also where one that they played ended with it', async () => {
  const { answer, app, countDialogs, setForeground, store } = await play();
  app.get(ServiceTypes.EventEmitter).emit(AppEvents.MinigameOnMovesSubmitted, kReefHunt, { 4: { t: 40 } });
  const route = vi.spyOn(app.get(ServiceTypes.Navigation), 'currentRoute', 'get');
  route.mockReturnValue(NavigationRouteName.MinigameEventsLanding);
  store.setLastShownScreen(kShorePairs);
  setForeground(false);
  await skip(14 * kDayInMillis);
  setForeground(true);
  await pass(10 * kSecondInMillis);
  expect([store.nextSurfaceableEndDialog?.challengeId, countDialogs()]).toEqual([kReefHunt, 1]);
  await answer();
  expect(store.minigameEventData.get(kShorePairs)?.hasShownEndOfEventDialog).toBe(true);
});

it('keeps the home of another device quiet while an event’s start or end is told on request', async () => {
  const { answer, events, store } = await play();
  const told = () => {
    const documents = readSwitch('Storage', 'Player') as {
      name: string;
      fields: { Document: { DeviceTurns?: object } };
    }[];
    return Object.keys(documents.find(({ name }) => name === 'Maya')!.fields.Document.DeviceTurns ?? {});
  };
  void store.showMinigameEvents(events.getMinigameEvent(kReefHunt), 'fab');
  await pass(kSecondInMillis);
  expect(told()).toEqual(['MinigameEventsStart']);
  await answer();
  void store.showMinigameEndDialog(store.minigameEventData.get(kReefHunt)!);
  await pass(kSecondInMillis);
  expect(told()).toEqual(['MinigameEventsStart', 'MinigameEventsEnd']);
});

it('forgets nothing that another device has shown', async () => {
  const { store } = await play();
  store.changeEventData(kReefHunt, { hasShownStartOfEventDialog: true, totalMovesMade: 5 });
  const mine = JSON.parse(JSON.stringify(store.buildLocalData()));
  store.changeEventData(kReefHunt, { totalMovesMade: 9, hasSeenLandingScreen: true });
  store.mergeStorageBlobWithLocal({
    ...mine,
    hasBeenGrantedEventPointsFTUE: true,
    hasSeenPlaySoloChallengeFTUEState: 2,
    minigameEventData: {
      ...mine.minigameEventData,
      [kShorePairs]: { challengeId: kShorePairs, hasShownStartOfEventDialog: true },
    },
  });
  store.mergeStorageBlobWithLocal({});
  expect(store.minigameEventData.get(kReefHunt)).toMatchObject({
    hasShownStartOfEventDialog: true,
    hasSeenLandingScreen: true,
    totalMovesMade: 9,
  });
  expect(store.minigameEventData.get(kShorePairs)?.hasShownStartOfEventDialog).toBe(true);
  expect([store.hasBeenGrantedEventPointsFTUE, store.hasSeenPlaySoloChallengeFTUEState]).toEqual([true, 2]);
});

it('leaves the next player nothing', async () => {
  const { answer, loginStore, signIn, store } = await play();
  store.changeEventData(kReefHunt, { hasShownStartOfEventDialog: true, lastStageShownComplete: 2 });
  store.setLandingState({ isAnimating: true, isLoading: true });
  void loginStore.attemptLogout();
  await pass(20 * kSecondInMillis);
  await answer();
  void signIn('Greta');
  await pass(60 * kSecondInMillis);
  expect(store.minigameEventData.get(kReefHunt)).toMatchObject({
    hasShownStartOfEventDialog: false,
    lastStageShownComplete: 0,
  });
  expect([store.isMinigameLandingAnimating, store.isMinigameLandingLoading]).toEqual([false, false]);
});

it('shows events on home as long as there is something to do', async () => {
  const fields = { Variables: { event_hud_enabled: true } };
  turn('Experiments', 'Name', { name: 'MinigameEventsSurfacing', fields });
  const { events, store } = await play();
  expect(store.gameslistCellSection).toEqual([{ id: kReefHunt }]);
  expect([store.shouldShowHudButton.value, store.hudButtonMinigameEvent?.challengeId]).toEqual([true, kReefHunt]);
  // The one that ends first.
  expect(store.getFeatureCarouselMinigameEvent('WordHunt')?.challengeId).toBe(kNightDive);
  expect(store.getFeatureCarouselMinigameEvent('MemoryMatch')?.challengeId).toBe(kShorePairs);
  expect(store.getFeatureCarouselMinigameEvent('Discover')).toBeUndefined();
  turn('Minigames', 'All stages are done', null);
  void events.refreshMinigameEvents(true);
  await pass(kSecondInMillis);
  expect([store.gameslistCellSection, store.hudButtonMinigameEvent?.isComplete]).toEqual([[], true]);
});

it.each([
  [{ isComplete: true, isEndingSoon: true, hasResource: true }, false, 'Complete'],
  [{ isComplete: false, isEndingSoon: false, hasResource: true }, false, 'ActivePlay'],
  [{ isComplete: false, isEndingSoon: false, hasResource: false }, false, 'ActiveTimer'],
  [{ isComplete: false, isEndingSoon: true, hasResource: true }, false, 'EndingSoon'],
  [{ isComplete: false, isEndingSoon: true, hasResource: true }, true, 'EndingSoonPlay'],
  [{ isComplete: false, isEndingSoon: true, hasResource: false }, true, 'EndingSoonTimer'],
])('says on home’s button how %o stands', (event, hasPressedFabEndingSoon, state) => {
  expect(fabStateOf(event, { hasPressedFabEndingSoon })).toBe(state);
});
