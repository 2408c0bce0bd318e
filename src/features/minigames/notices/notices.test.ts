/*
 * Tests the notices on a whole app that plays against a simulated server. play starts the game and
 * spies on the notification store; its plan helper triggers one planning and boils the calls down
 * to identifier, type and units from now. The tests then compare such rows, or follow one notice
 * to the screen it opens.
 */
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kDayInMillis, kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { kNightDive, kReefHunt, kShorePairs } from '@simulator/server/minigames/plannedMinigames';
import { phone } from '../../../../tools/test/player';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { play as playGame } from '../../../../tools/test/players';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

async function play() {
  const game = await playGame();
  const store = game.app.get(ScreenStoreTypes.MinigameEvents);
  const notifications = game.app.get(DomainStoreTypes.LocalNotification);
  const schedule = vi.spyOn(notifications, 'scheduleLocalNotification');
  return {
    ...game,
    store,
    notifications,
    /** By event, type and hour mark, in how many whole units each comes. */
    plan: async (unit = kHourInMillis) => {
      // Calls of earlier plannings would otherwise be counted again.
      schedule.mockClear();
      void store.tryScheduleNotifications();
      await pass(0);
      return schedule.mock.calls.map(([{ date, identifier }]) => {
        // Both ends of the difference are device dates, so an offset to the server's clock cancels
        // out. Rounding absorbs the little time that passes while the test runs.
        const time = Math.round((date.getTime() - TimeUtils.deviceDate(TimeUtils.serverTime).getTime()) / unit);
        return [identifier.contentIdentifier, identifier.type.replace('MinigameEvents', ''), time];
      });
    },
  };
}

it('calls players back to each event before it ends, and every day', async () => {
  const { plan, store } = await play();
  const all = await plan();
  // This event has 13 days left: the mark of 24 hours comes after 12 days, the mark of 3 after 309
  // hours. The reengagement notice has the same content identifier as the first row, and only its
  // type keeps them apart.
  expect(all.filter(([id]) => String(id).startsWith(String(kReefHunt)))).toEqual([
    [`${kReefHunt}::24`, 'EndingToGame', 12 * 24],
    [`${kReefHunt}::3`, 'EndingToGame', 13 * 24 - 3],
    [`${kReefHunt}::24`, 'ReengageToGame', 24],
  ]);
  // Pairs that are not paid for begin on the event's page.
  expect(all).toContainEqual([`${kShorePairs}::3`, 'EndingToLanding', 13 * 24 - 3]);
  // For an event that ends tomorrow.
  expect(all).toContainEqual([`${kNightDive}::24`, 'EndingToGame', 1]);
  store.notices.toggleDebugNotifications();
  // The same 24, now counted in minutes, while the identifier keeps the hour mark.
  expect(await plan(kMinuteInMillis)).toContainEqual([`${kReefHunt}::24`, 'ReengageToGame', 24]);
});

it('stays silent about what is complete or over', async () => {
  const { events, plan } = await play().then(game => ({
    ...game,
    events: game.app.get(DomainStoreTypes.MinigameEvents),
  }));
  events.getMinigameEvent(kReefHunt)!.challengeModel.minigame_completed = true;
  // Two days on, the event that had about a day left is over. With the word hunt marked complete,
  // only the pairs remain.
  vi.setSystemTime(Date.now() + 2 * kDayInMillis);
  // parseInt stops at the separator, which leaves the event's id.
  const ids = (await plan()).map(([id]) => Number.parseInt(String(id), 10));
  expect([...new Set(ids)]).toEqual([kShorePairs]);
});

it('names its own event, and leads there', async () => {
  const { app, notifications, plan, store } = await play();
  const show = vi.spyOn(app.get(ServiceTypes.Navigation), 'navigate').mockResolvedValue();
  turn('Minigames', 'Player', 'Maya');
  await plan();
  const identifier = {
    feature: 'MinigameEvents',
    type: 'MinigameEventsEndingToLanding',
    contentIdentifier: `${kShorePairs}::24`,
  } as const;
  // Looked up through the notification store with a handmade identifier, so the link from store to
  // notices is tested too.
  const config = notifications.getConfig(identifier)!;
  expect(config.info!()!.title).toBe('Shore Pairs ends soon');
  store.initializeEventData(kShorePairs)!.hasShownStartOfEventDialog = true;
  store.initializeEventTypeData(kShorePairs)!.hasShownGameTypeIntroFTUE = true;
  void config.action!(identifier);
  // The action is not awaited, so time has to pass before its navigation can be seen.
  await pass(2 * kSecondInMillis);
  // Only the last navigation counts; others may come before it.
  expect(show.mock.calls.at(-1)![0].params).toMatchObject({ minigameEvent: { challengeId: kShorePairs } });
});
