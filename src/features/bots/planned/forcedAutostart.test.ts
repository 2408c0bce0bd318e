import { runInAction } from 'mobx';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { friendlyWordsOf, wordsOf } from '@simulator/rules/words/wordsOf';
import { controls } from '@simulator/server/control';
import { killApp, pass, playInMemory, turn } from '../../../../tools/test/playInMemory';
import { disturb, phone, requests } from '../../../../tools/test/player';
import { withExtraDelays } from './ScheduledForcedAutostartGame';

afterAll(phone.server.close);
beforeEach(async () => {
  await phone.reset();
  controls['POST reset']!({ body: {} });
  await turn('Bots', 'Famous visitor', 'nobody');
  await turn('Bots', 'Plan games', true);
  // Reading them takes real time.
  await Promise.all([wordsOf('en'), friendlyWordsOf('en')]);
});

async function play(pause = 0) {
  vi.useRealTimers();
  const played = await playInMemory();
  vi.setSystemTime(Date.now() + pause);
  await pass(kSecondInMillis);
  if (!played.loginStore.isLoggedInToHubix) void played.signIn('Maya');
  await pass(10 * kSecondInMillis);
  const { app } = played;
  const plannedStore = app.get(ScreenStoreTypes.PracticePartnersForcedAutostart);
  const notificationStore = app.get(DomainStoreTypes.LocalNotification);
  const feature = 'PracticePartnersForcedAutostart';
  const gameStore = app.get(DomainStoreTypes.Game);
  const opened = vi.spyOn(gameStore, 'openGame').mockReturnValue();
  return {
    ...played,
    plannedStore,
    announced: () => [...notificationStore.identifiersModel.getNotificationsIdentifiersOfType(feature)].length,
    delays: () => plannedStore.scheduledForcedAutostartGames.map(game => game.scheduledSeconds),
    dialogs: () => app.get(ScreenStoreTypes.Dialog).dialogsOnScreen.length,
    opened: () => opened.mock.calls.length,
    tap: (contentIdentifier: string) => {
      const identifier = { feature, type: 'ForcedAutostart', contentIdentifier } as const;
      void plannedStore.getLocalNotificationConfig(identifier)!.action!(identifier);
    },
  };
}

const begun = () =>
  requests().flatMap(({ title, body }) =>
    title === 'POST hubix/games' ? [(body as { game: { game_data: object } }).game.game_data] : [],
  );

it('begins each game at its moment, and a tap on its notification opens it', async () => {
  const { announced, delays, opened, plannedStore, tap } = await play();
  expect([delays(), announced()]).toEqual([[60, 600], 2]);
  const [first, second] = plannedStore.scheduledForcedAutostartGames;
  expect(first!.botId).not.toBe(second!.botId);
  await pass(kMinuteInMillis);
  expect(begun()).toMatchObject([
    {
      practice_partner: true,
      ignore_practice_partner_invite_limit: true,
      practice_partner_autostart_content_identifier: first!.contentIdentifier,
    },
  ]);
  expect(delays()).toEqual([600]);
  tap(first!.contentIdentifier);
  await pass(kSecondInMillis);
  expect(opened()).toBe(1);
  await pass(10 * kMinuteInMillis);
  expect([begun().length, delays(), plannedStore.hasScheduledAutostartGames]).toEqual([2, [], true]);
});

it('begins only the last game of those that fell due while the app was closed', async () => {
  const { plannedStore } = await play();
  const { contentIdentifier } = plannedStore.scheduledForcedAutostartGames.at(-1)!;
  await pass(kSecondInMillis);
  killApp();
  const again = await play(20 * kMinuteInMillis);
  expect(begun()).toMatchObject([{ practice_partner_autostart_content_identifier: contentIdentifier }]);
  expect(again.delays()).toEqual([]);
});

it('plans one series for a player, and nothing for who does not want to play now', async () => {
  const { announced, delays, loginStore, plannedStore, signIn, userStore } = await play();
  await pass(10 * kSecondInMillis);
  void loginStore.attemptLogout();
  await pass(20 * kSecondInMillis);
  expect([delays(), announced()]).toEqual([[], 0]);
  void signIn('Maya');
  await pass(20 * kSecondInMillis);
  expect([delays(), plannedStore.hasScheduledAutostartGames]).toEqual([[], true]);

  plannedStore.reset();
  await plannedStore.planner.scheduleForcedAutostartGames();
  expect(announced()).toBe(2);
  runInAction(() => (userStore.currentUser.playing_now_opt_out = 'true'));
  await pass(10 * kSecondInMillis);
  expect([delays(), announced(), plannedStore.hasScheduledAutostartGames]).toEqual([[], 0, false]);
});

it('does not let the player wait for ever for a game that does not come', async () => {
  const { dialogs, opened, setOnline, tap } = await play();
  disturb({ route: 'POST hubix/games', status: 500, times: 20 });
  tap('ABC_60');
  await pass(kSecondInMillis);
  expect(dialogs()).toBe(1);
  await pass(15 * kSecondInMillis);
  expect([dialogs(), opened()]).toEqual([0, 0]);
  setOnline(false);
  tap('ABC_60');
  await pass(kSecondInMillis);
  expect(dialogs()).toBe(0);
});

it.each([
  [[60, 600], 2, [60, 600, 1200, 1800]],
  [[3600, 86_400], 2, [3600, 86_400, 172_800, 259_200]],
  [[], 2, []],
])('adds to %o as many as %i further delays', (delays, count, expected) => {
  expect(withExtraDelays(delays, count)).toEqual(expected);
});
