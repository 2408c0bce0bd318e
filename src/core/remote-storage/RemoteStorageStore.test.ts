import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { killApp, pass, playInMemory, readSwitch, skip, turn } from '../../../tools/test/playInMemory';
import { phone, requests } from '../../../tools/test/player';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { ServiceTypes } from '../container/ServiceTypes';
import { kHourInMillis } from '../time/TimeConstants';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const { RemoteStorage, Settings } = DomainStoreTypes;

type Part = { readonly globalChatEnabled?: boolean; readonly chatNotifsManualOptIn?: object };
type Documents = readonly { readonly name: string; readonly fields: { readonly Document: Record<string, Part> } }[];

/** The player's document on the server. */
const stored = (player = 'Maya') =>
  (readSwitch('Storage', 'Player') as Documents).find(({ name }) => name === player)!.fields.Document;

/** What another device of the player has saved. */
const saveElsewhere = (SettingsStore: Part, player = 'Maya') =>
  turn('Storage', 'Player', { name: player, fields: { Document: { ...stored(player), SettingsStore } } });

const saves = () => requests().filter(({ title }) => title.startsWith('PUT storage')).length;

async function play() {
  const game = await playInMemory();
  const signIn = async (name: string) => {
    const signedIn = game.signIn(name);
    await pass(3000);
    await signedIn;
  };
  return { ...game, signIn, settings: game.app.get(Settings), remoteStorageStore: game.app.get(RemoteStorage) };
}

async function playAs(name: string) {
  const game = await play();
  await game.signIn(name);
  return game;
}

describe('a change', () => {
  it('is saved after some seconds, with all others made meanwhile, unless it is taken back', async () => {
    const { remoteStorageStore, settings } = await playAs('Maya');
    await pass(10_000);
    expect(saves()).toBe(0);
    settings.setGlobalChatEnabled(false);
    await pass(4000);
    void settings.setManuallyOptedIntoChatNotifs(true);
    expect(saves()).toBe(0);
    await pass(1500);
    expect(saves()).toBe(1);
    const part = { globalChatEnabled: false, chatNotifsManualOptIn: { ios: true } };
    expect(stored()).toMatchObject({ SettingsStore: part });
    settings.setGlobalChatEnabled(true);
    await pass(2000);
    settings.setGlobalChatEnabled(false);
    await pass(20_000);
    expect(saves()).toBe(1);
    // Developers may want it all the same.
    void remoteStorageStore.saveBlob(true);
    await pass(1000);
    expect(saves()).toBe(2);
  });

  it('survives a race with another device, as does the other one', async () => {
    const { settings, setForeground } = await playAs('Maya');
    void settings.setManuallyOptedIntoChatNotifs(true);
    await pass(6000);
    void settings.setManuallyOptedIntoChatNotifs(false);
    saveElsewhere({ globalChatEnabled: false, chatNotifsManualOptIn: { ios: true, android: true } });
    await pass(6000);
    const both = { globalChatEnabled: false, chatNotifsManualOptIn: { ios: false, android: true } };
    expect(stored()).toMatchObject({ SettingsStore: both });
    expect(settings.buildLocalData()).toMatchObject(both);

    saveElsewhere({ ...settings.buildLocalData(), globalChatEnabled: true });
    const before = saves();
    setForeground(false);
    setForeground(true);
    await pass(1000);
    expect(settings.globalChatEnabled).toBe(true);
    expect(saves()).toBe(before);
  });

  it('survives a save that is never confirmed', async () => {
    const { settings } = await playAs('Maya');
    turn('Storage', 'Saves', 'are stored, but never confirmed');
    settings.setGlobalChatEnabled(false);
    await pass(60_000);
    expect(stored()).toMatchObject({ SettingsStore: { globalChatEnabled: false } });
    settings.setGlobalChatEnabled(true);
    turn('Storage', 'Saves', 'are stored');
    await pass(6000);
    expect([settings.globalChatEnabled, stored().SettingsStore!.globalChatEnabled]).toEqual([true, true]);
  });

  it('survives the end of the app, and a time without a network', async () => {
    const { settings } = await playAs('Maya');
    settings.setGlobalChatEnabled(false);
    await pass(1000);
    killApp();
    expect(stored()).not.toHaveProperty('SettingsStore');
    const next = await play();
    await pass(3000);
    expect(stored()).toMatchObject({ SettingsStore: { globalChatEnabled: false } });
    next.setOnline(false);
    next.settings.setGlobalChatEnabled(true);
    await pass(60_000);
    next.setOnline(true);
    await pass(6000);
    expect(stored()).toMatchObject({ SettingsStore: { globalChatEnabled: true } });
  });
});

it('takes nothing for a change of its own where the app ended before all was written', async () => {
  saveElsewhere({ globalChatEnabled: false });
  phone.hasWritten = (key, text) => key === RemoteStorage && text.includes('"globalChatEnabled":false') && killApp();
  await playAs('Maya');
  phone.hasWritten = () => {};
  const { settings } = await play();
  await pass(10_000);
  expect([settings.globalChatEnabled, stored()]).toMatchObject([
    false,
    { SettingsStore: { globalChatEnabled: false } },
  ]);
});

it('brings what other devices have saved as soon as there is a network', async () => {
  await playAs('Maya');
  killApp();
  saveElsewhere({ globalChatEnabled: false });
  const { setOnline, settings } = await play();
  setOnline(false);
  await pass(60_000);
  expect(settings.globalChatEnabled).toBe(true);
  setOnline(true);
  await pass(1000);
  expect(settings.globalChatEnabled).toBe(false);
});

it('waits for no document that cannot be read, and after an hour puts its own in that place', async () => {
  turn('Storage', 'Player', { name: 'Maya', fields: { Document: 'a text' } });
  const { remoteStorageStore, setForeground, settings } = await playAs('Maya');
  await pass(5000);
  expect(remoteStorageStore.isFirstFetchComplete).toBe(true);
  settings.setGlobalChatEnabled(false);
  await pass(10_000);
  expect(stored()).toBe('a text');
  setForeground(false);
  await skip(kHourInMillis);
  setForeground(true);
  await pass(1000);
  expect(stored()).toMatchObject({ SettingsStore: { globalChatEnabled: false } });
});

it('merges a document after all whose first answer was damaged on its way', async () => {
  saveElsewhere({ globalChatEnabled: false });
  const { app, remoteStorageStore, settings, signIn } = await play();
  const service = app.get(ServiceTypes.RemoteStorage);
  const { fetchPrivateBlob } = service;
  vi.spyOn(service, 'fetchPrivateBlob').mockImplementationOnce(async request => {
    const reply = await fetchPrivateBlob.call(service, request);
    return JSON.parse(JSON.stringify(reply).replace(/"blob":"{/, '"blob":"')) as typeof reply;
  });
  await signIn('Maya');
  await pass(5000);
  expect([remoteStorageStore.isFirstFetchComplete, settings.globalChatEnabled]).toEqual([true, false]);
});

describe('a sign-out', () => {
  it('saves what is pending, and gives the next player nothing of it', async () => {
    const { settings, loginStore, signIn } = await playAs('Maya');
    saveElsewhere({ globalChatEnabled: false, chatNotifsManualOptIn: { android: true } }, 'Greta');
    void settings.setManuallyOptedIntoChatNotifs(false);
    void loginStore.attemptLogout();
    await pass(1000);
    expect(loginStore.currentUserId).toBeNull();
    const part = { globalChatEnabled: true, chatNotifsManualOptIn: { ios: false } };
    expect(stored()).toMatchObject({ SettingsStore: part });

    phone.server.world.faults = [{ route: 'GET storage/private_blobs/:name', status: 400, times: 1 }];
    await signIn('Greta');
    void settings.setManuallyOptedIntoChatNotifs(true);
    await pass(6000);
    const hers = { globalChatEnabled: false, chatNotifsManualOptIn: { android: true, ios: true } };
    expect(stored('Greta')).toMatchObject({ SettingsStore: hers });
    expect(stored()).toMatchObject({ SettingsStore: part });
  });

  it('waits three seconds at most, and drops what comes later', async () => {
    const { settings, loginStore, network, signIn } = await playAs('Maya');
    settings.setGlobalChatEnabled(false);
    network.delay = 20_000;
    void loginStore.attemptLogout();
    await pass(2900);
    expect(loginStore.isLoggedInToHubix).toBe(true);
    await pass(200);
    expect(loginStore.isLoggedInToHubix).toBe(false);
    network.delay = 0;
    await pass(5000);
    await signIn('Greta');
    await pass(60_000);
    expect(settings.globalChatEnabled).toBe(true);
    expect(stored('Greta')).not.toHaveProperty('SettingsStore');
  });
});

it('asks until the other devices are known, and keeps nobody waiting where the storage is switched off', async () => {
  phone.server.world.faults = [{ route: 'GET storage/private_blobs/:name', status: 503 }];
  const { remoteStorageStore, signIn, loginStore, settings } = await play();
  expect(remoteStorageStore.isFirstFetchComplete).toBe(false);
  await signIn('Maya');
  const isKnown = remoteStorageStore.knowsOtherDevices();
  await pass(20_000);
  expect([await isKnown, remoteStorageStore.isFirstFetchComplete]).toEqual([false, false]);
  phone.server.world.faults = [];
  await pass(60_000);
  expect(remoteStorageStore.isFirstFetchComplete).toBe(true);
  void loginStore.attemptLogout();
  await pass(5000);
  expect(remoteStorageStore.isFirstFetchComplete).toBe(false);

  turn('Configuration', 'Key', { name: 'DisableStorageService', fields: { Value: true } });
  killApp();
  phone.server.world.entries = [];
  const next = await playAs('Greta');
  expect(next.remoteStorageStore.isFirstFetchComplete).toBe(true);
  settings.setGlobalChatEnabled(false);
  await pass(6000);
  expect(requests().filter(({ title }) => title.includes('storage'))).toEqual([]);
});
