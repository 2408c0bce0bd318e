import { deepEqual } from 'node:assert/strict';
import { openDebugSection } from './debugMenu.ts';
import { eventually, type Device } from './Device.ts';
import { flow } from './flow.ts';
import { signIn, signOut } from './signIn.ts';

type Settings = { readonly globalChatEnabled?: boolean; readonly chatNotifsManualOptIn?: { readonly ios?: boolean } };

/** What the server keeps for a player. */
const stored =
  (device: Device, player = 'Maya') =>
  async () => {
    const { services } = (await device.server('GET', 'state')) as {
      services: { title: string; switches: { name: string; value: unknown }[] }[];
    };
    const { switches } = services.find(({ title }) => title === 'Storage')!;
    const documents = switches.find(({ name }) => name === 'Player')!.value as {
      name: string;
      fields: { Document: { SettingsStore?: Settings } };
    }[];
    const settings = documents.find(({ name }) => name === player)!.fields.Document.SettingsStore;
    return settings && [settings.globalChatEnabled, settings.chatNotifsManualOptIn?.ios];
  };

const shown = (device: Device, title: string) => async () =>
  (await device.app.getByRole('button', { name: title }).textContent())?.replace(title, '');

const chat = 'Chat with everybody';
const notifications = 'Notifications of chats';

flow('A player’s devices change settings at the same moment, and keep both', async ({ play, playSecond }) => {
  const first = await play('Small');
  await openDebugSection(first, 'Synced Settings');
  const second = await playSecond();
  await openDebugSection(second, 'Synced Settings');

  await Promise.all([first.press(chat), second.press(notifications)]);
  await eventually(stored(first), [false, false]);
  for (const device of [first, second]) {
    await device.set('App', 'In the background');
    await device.set('App', 'In front');
    await eventually(shown(device, chat), 'Off');
    await eventually(shown(device, notifications), 'Off');
  }
  await first.picture('both');
});

flow('A sign-out takes the last change to the server, and nothing to the next player', async ({ play }) => {
  const device = await play();
  await openDebugSection(device, 'Synced Settings');
  await device.press(chat);
  await device.back();
  await signOut(device);
  await eventually(stored(device), [false, undefined]);

  await signIn(device, 'Greta');
  await openDebugSection(device, 'Synced Settings');
  await eventually(shown(device, chat), 'On');
  await device.press(notifications);
  await eventually(stored(device, 'Greta'), [true, false]);
  deepEqual(await stored(device)(), [false, undefined]);
});

flow('Developers see the document that the server keeps, and can delete it', async ({ play }) => {
  const device = await play('Small');
  await openDebugSection(device, 'Synced Settings');
  await device.press(chat);
  await device.press('Storage');
  await device.app.getByText(/^Send Blob/).click();
  await eventually(stored(device), [false, undefined]);
  await device.app.getByText(/^ClientData/).click();
  await device.sees(/"globalChatEnabled": false/);
  await device.picture('document');
  await device.press('Delete');
  await device.sees(/Status Code: 0\.0/);
});
