import { afterAll, afterEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ServiceTypes } from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { playerCalled } from '@simulator/server/players';
import { changeSettings, settingsOf } from '@simulator/server/playerSettings';
import { killApp, pass, readSwitch, turn } from '../../../tools/test/playInMemory';
import { phone } from '../../../tools/test/player';
import { disturb, loseAnswer, mend, play as playOn, playAs } from '../../../tools/test/players';

afterAll(phone.server.close);
afterEach(mend);

async function start(playing = playAs('Maya')) {
  const played = await playing;
  await pass(kMinuteInMillis);
  const { changeObservable, sharedValue } = await import('@simulator/native/RNAppBridge');
  return {
    ...played,
    settings: played.app.get(DomainStoreTypes.Settings),
    sharedValue,
    changeObservable,
    /** Whether the server is to notify Maya of chats. */
    sent: () => settingsOf({ id: played.userStore.currentUserId! }).chat_push_notifications_enabled,
  };
}

/** Another phone of hers, with nothing on it. */
async function startElsewhere(platform: 'android' | 'ios') {
  killApp();
  await phone.reinstall();
  phone.beforeStart = async () => {
    const { NativeModules } = await import('react-native');
    Object.assign(NativeModules.RNBuildConfig as object, { platform });
  };
  return start(playOn('Maya'));
}

it('keeps chats as silent as the player wants, whichever of their devices starts next', async () => {
  const iPhone = await start();
  expect([iPhone.sent(), iPhone.settings.optedIntoChatNotifs]).toEqual(['1', true]);
  void iPhone.settings.setManuallyOptedIntoChatNotifs(false);
  await pass(kMinuteInMillis);
  expect([iPhone.sent(), iPhone.settings.optedIntoChatNotifs]).toEqual(['0', false]);

  const android = await startElsewhere('android');
  expect([android.sent(), android.settings.optedIntoChatNotifs]).toEqual(['0', false]);
  void android.settings.setManuallyOptedIntoChatNotifs(true);
  await pass(kMinuteInMillis);
  expect(android.sent()).toBe('1');

  const second = await startElsewhere('ios');
  expect([second.sent(), second.settings.manuallyOptedIntoChatNotifs]).toEqual(['1', false]);
});

it('sends no notifications of chats to players who have left them, and brings back what they had chosen', async () => {
  const { sent, settings } = await start();
  settings.setGlobalChatEnabled(false);
  await pass(kMinuteInMillis);
  expect(sent()).toBe('0');
  settings.setGlobalChatEnabled(true);
  await pass(kMinuteInMillis);
  expect(sent()).toBe('1');

  void settings.setManuallyOptedIntoChatNotifs(false);
  await pass(kMinuteInMillis);
  settings.setGlobalChatEnabled(false);
  settings.setGlobalChatEnabled(true);
  await pass(kMinuteInMillis);
  expect(sent()).toBe('0');
});

it('reports on a new phone what the player has chosen elsewhere, not what everybody begins with', async () => {
  const first = await start();
  first.settings.setGlobalChatEnabled(false);
  await pass(kMinuteInMillis);
  changeSettings(playerCalled('Maya')!, { leaderboard_show_user: '0' });
  killApp();
  await phone.reinstall();
  const report = vi.fn();
  phone.beforeStart = async () => {
    const { SessionSettingsTaxonomy } = await import('./SessionSettingsTaxonomy');
    vi.spyOn(SessionSettingsTaxonomy, 'trackVisibleOnLeaderboardEnabled').mockImplementation(report);
    vi.spyOn(SessionSettingsTaxonomy, 'trackGlobalChatEnabled').mockImplementation(report);
  };
  await start(playOn('Maya'));
  expect(report.mock.calls).toEqual([[false], [false]]);
});

it('learns on the player’s return what they have chosen on another device', async () => {
  const { app, userStore } = await start();
  changeSettings(playerCalled('Maya')!, { leaderboard_show_user: '0' });
  app.get(ServiceTypes.EventEmitter).emit(AppLifeCycleEvent.WarmLaunch);
  await pass(kMinuteInMillis);
  expect(userStore.currentUser.leaderboard_show_user).toBe(false);
});

it('takes a choice back that the server has refused', async () => {
  const { settings } = await start();
  disturb('PUT hubix/update', 503);
  disturb('PUT hubix/users/:id', 503);
  const heard = vi.fn();
  void settings.setManuallyOptedIntoChatNotifs(false).then(heard);
  expect(settings.optedIntoChatNotifs).toBe(false);
  await pass(5 * kMinuteInMillis);
  expect(heard).toHaveBeenCalledExactlyOnceWith(false);
  expect([settings.optedIntoChatNotifs, settings.manuallyOptedIntoChatNotifs]).toEqual([true, undefined]);
});

it('keeps a choice whose answer alone got lost', async () => {
  const { sent, settings } = await start();
  loseAnswer('PUT hubix/users/:id');
  const heard = vi.fn();
  void settings.setManuallyOptedIntoChatNotifs(false).then(heard);
  await pass(5 * kMinuteInMillis);
  expect(heard).toHaveBeenCalledExactlyOnceWith(true);
  expect([sent(), settings.optedIntoChatNotifs]).toEqual(['0', false]);
});

it.each([false, true])('brings chats’ notifications in line after an outage: chats on, %s', async isOn => {
  const { sent, settings } = await start();
  if (isOn) {
    settings.setGlobalChatEnabled(false);
    await pass(kMinuteInMillis);
  }
  disturb('PUT hubix/users/:id', 503);
  settings.setGlobalChatEnabled(isOn);
  await pass(kMinuteInMillis);
  expect(sent()).toBe(isOn ? '0' : '1');
  killApp();
  mend();
  const next = await start(playOn('Maya'));
  expect([next.settings.globalChatEnabled, next.sent()]).toEqual([isOn, isOn ? '1' : '0']);
});

it('shares its options with the native part, and leaves those of the device to the next player', async () => {
  const { changeObservable, loginStore, settings, sharedValue, signIn } = await start();
  changeObservable('SettingsMemoriesOptIn', false);
  expect(settings.optedIntoMemories).toBe(false);
  settings.setGameSoundEnabled(false);
  settings.setOptedIntoMatchOfTheDay(false);
  expect([sharedValue('SettingsSoundEnabled'), sharedValue('SettingsMatchOfTheDayOptIn')]).toEqual([false, false]);

  void loginStore.attemptLogout();
  await pass(kMinuteInMillis);
  void signIn('Greta');
  await pass(kMinuteInMillis);
  const { isGameSoundEnabled, optedIntoMatchOfTheDay, optedIntoMemories } = settings;
  expect([isGameSoundEnabled, optedIntoMatchOfTheDay, optedIntoMemories]).toEqual([false, true, true]);
  expect([sharedValue('SettingsSoundEnabled'), sharedValue('SettingsMemoriesOptIn')]).toEqual([false, true]);
});

it('knows a choice about the word of the day from the time when all devices shared it', async () => {
  const { settings } = await start();
  type Documents = readonly { readonly name: string; readonly fields: { readonly Document: object } }[];
  const { Document } = (readSwitch('Storage', 'Player') as Documents).find(({ name }) => name === 'Maya')!.fields;
  const SettingsStore = { ...settings.buildLocalData(), optedIntoWordOfTheDayNotifs: false };
  turn('Storage', 'Player', { name: 'Maya', fields: { Document: { ...Document, SettingsStore } } });
  const { settings: next } = await startElsewhere('ios');
  expect(next.optedIntoWordOfTheDayNotifs).toBe(false);
  expect(Object.keys(next.buildLocalData())).toEqual(['chatNotifsManualOptIn', 'globalChatEnabled']);
});

it('lists what the platform and the player have, in cards that stay the same', async () => {
  const { settings } = await start();
  const { loadSettingsRows, SettingsSectionData } = await import('./SettingsSectionData');
  const data = new SettingsSectionData(await loadSettingsRows());
  const rowsOf = (name: string) => data.sections.find(({ key }) => key === name)?.data;
  expect(rowsOf('Notifications')).toContain('InlineNotifs');
  expect(rowsOf('Game')).toEqual(['DisplayTileStyles', 'Sound', 'HapticFeedback']);

  const before = data.sections;
  settings.setGlobalChatEnabled(false);
  expect(rowsOf('Notifications')).not.toContain('ChatNotifs');
  const changed = data.sections.filter((section, place) => section !== before[place]);
  expect(changed.map(({ key }) => key)).toEqual(['Notifications']);
});
