/*
 * Plays the cards after a move against a simulated server: which card is suggested, whose meter is
 * filled, and how long a press waits for a board. Balances are set on the server before `play`
 * starts the app, and the tests then ask the app's own stores. The last test launches twice on one
 * phone to tell stored boards from fetched ones.
 */
import { runInAction } from 'mobx';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { setFlips } from '@simulator/server/minigames/balances';
import { kNightDive, kReefHunt, kShorePairs } from '@simulator/server/minigames/plannedMinigames';
import { playerCalled } from '@simulator/server/players';
import { phone } from '../../../../tools/test/player';
import { killApp, pass } from '../../../../tools/test/playInMemory';
import { play } from '../../../../tools/test/players';

afterAll(phone.server.close);
// Also forgets boards that an earlier test left on the phone.
beforeEach(() => phone.reset());

const WordHuntPlayableMove = 'WordHuntPlayableMove';
const WordHuntResourceBuythrough = 'WordHuntResourceBuythrough';
const MemoryMatchPlayableMove = 'MemoryMatchMove';

it('suggests the board that can be played, and once a day to fill a meter', async () => {
  setFlips(playerCalled('Maya')!, kShorePairs, 4);
  const { app } = await play();
  const [{ markFillOffered }, { AfterTurnNavigationSource }] = await Promise.all([
    import('./pressMinigameCard'),
    import('@/features/after-turn'),
  ]);
  const drawer = app.get(ScreenStoreTypes.AfterTurn);
  const events = app.get(DomainStoreTypes.MinigameEvents);
  const shows = (type: Parameters<typeof drawer.shouldShowCellType>[0], source?: number) =>
    drawer.shouldShowCellType(type, source);
  // Four flips buy no board of pairs.
  expect([await shows(WordHuntPlayableMove), await shows(MemoryMatchPlayableMove)]).toEqual([true, false]);
  const store = app.get(ScreenStoreTypes.MinigameEvents);
  expect(store.getAtuxPlayableMinigameEvent('WordHunt')?.challengeId).toBe(kReefHunt);

  expect(await shows(WordHuntResourceBuythrough)).toBe(true);
  const { serverTime } = TimeUtils;
  // The mark belongs to the event type, so seeing Night Dive's offer rests the one for Word Hunt
  // as a whole.
  markFillOffered(events.getMinigameEvent(kNightDive)!, serverTime);
  expect(await shows(WordHuntResourceBuythrough)).toBe(false);
  // Over an event's own board it is always there.
  expect(await shows(WordHuntResourceBuythrough, AfterTurnNavigationSource.MinigameBoard)).toBe(true);
  // The cooldown is 24 hours by default, so a mark that is a full day old no longer holds the
  // offer back.
  markFillOffered(events.getMinigameEvent(kNightDive)!, serverTime - kDayInMillis);
  expect(await shows(WordHuntResourceBuythrough)).toBe(true);
});

it('fills the meter of the event on whose board the player is, though another one ends first', async () => {
  setFlips(playerCalled('Maya')!, kReefHunt, 0);
  const { app } = await play();
  const { AfterTurnNavigationSource } = await import('@/features/after-turn');
  const store = app.get(ScreenStoreTypes.MinigameEvents);
  const offered = () =>
    store.getAtuxBuythroughMinigameEvent('WordHunt', AfterTurnNavigationSource.MinigameBoard)?.challengeId;
  expect(offered()).toBe(kNightDive);
  // Route and last shown screen together stand for a player on Reef Hunt's board; the test does
  // not navigate there.
  vi.spyOn(app.get(ServiceTypes.Navigation), 'currentRoute', 'get').mockReturnValue(
    NavigationRouteName.MinigameEventsGame,
  );
  store.setLastShownScreen(kReefHunt);
  expect(offered()).toBe(kReefHunt);
});

it('leads to the board that the device has at once, and waits two seconds at most for another one', async () => {
  const first = await play();
  void first.app.get(DomainStoreTypes.MinigameEventsGame).fetchBoardForMinigameEventId(kReefHunt);
  await pass(kSecondInMillis);
  // The phone is not reset here, so the second launch finds the board that the first one stored.
  killApp();
  const { app, network } = await play();
  const { refreshStage } = await import('./pressMinigameCard');
  const boards = app.get(DomainStoreTypes.MinigameEventsGame);
  const event = app.get(DomainStoreTypes.MinigameEvents).getMinigameEvent(kReefHunt)!;
  network.delay = kMinuteInMillis;
  // Not fetched in this launch, yet known: a stored board that is not over lets `refreshStage`
  // skip the wait, though the network now takes a minute.
  expect([boards.hasFetchedBoard(kReefHunt), await refreshStage(event)]).toEqual([false, true]);
  runInAction(() => boards.minigameBoardData.clear());
  const pressed = refreshStage(event);
  // Three seconds outlast the patience of two but not the network's minute, so it is the timeout
  // that settles the press. With no board the answer is false, not undefined, as the spinner was
  // still up.
  await pass(3 * kSecondInMillis);
  expect(await pressed).toBe(false);
});
