/*
 * Follows one setting, chat messages, from the switch in the app to the document that the server
 * keeps for each player. The flows press the switch and then read the server's state until the
 * document has the choice. They cover two devices that write at the same moment, a change just
 * before a sign-out, and the developers' view of the document.
 */
import { deepEqual } from 'node:assert/strict';
import { openDebugSection } from './debugMenu.ts';
import { eventually, type Device } from './Device.ts';
import { flow } from './flow.ts';
import { openSettings, seesHome, signIn, signOut } from './signIn.ts';

/**
 * Each platform has its own entry, and one that is absent means that no choice was made there.
 */
type Choices = { readonly android?: boolean; readonly ios?: boolean };

/** What the server keeps of a player's choices about chats. */
const stored =
  (device: Device, player = 'Maya') =>
  async () => {
    // The server's state lists services, each with its switches. The documents of all players are
    // the value of one switch in Storage.
    const { services } = (await device.server('GET', 'state')) as {
      services: { title: string; switches: { name: string; value: unknown }[] }[];
    };
    const { switches } = services.find(({ title }) => title === 'Storage')!;
    const documents = switches.find(({ name }) => name === 'Player')!.value as {
      name: string;
      fields: { Document: { SettingsStore?: { chatNotifsManualOptIn?: Choices } } };
    }[];
    // Without a choice it gives an empty object, so eventually can go on asking until one arrives.
    return documents.find(({ name }) => name === player)!.fields.Document.SettingsStore?.chatNotifsManualOptIn ?? {};
  };

const chats = (device: Device) => device.app.getByRole('switch', { name: 'Chat messages' });

/** On a new phone the system asks first. */
async function allowChats(device: Device): Promise<void> {
  await openSettings(device);
  await chats(device).click();
  await device.press('Allow');
  // The switch turns on only after the system's question, so the change is complete when this
  // returns.
  await eventually(() => chats(device).getAttribute('aria-checked'), 'true');
}

flow('A player’s devices change settings at the same moment, and keep both', async ({ play, playSecond }) => {
  const first = await play('Small');
  const second = await playSecond();
  await second.set('Platform', 'Android');
  await seesHome(second);
  await openSettings(second);
  // Both start without waiting for each other. The click turns chats off on Android while the
  // other phone turns them on.
  await Promise.all([allowChats(first), chats(second).click()]);
  const both = { android: false, ios: true };
  await eventually(stored(first), both);
  for (const device of [first, second]) {
    // Leaving and returning gives each device a chance to write an older document over the newer
    // one, which must not happen.
    await device.set('App', 'In the background');
    await device.set('App', 'In front');
  }
  await second.settles();
  deepEqual(await stored(first)(), both);
  await first.picture('both');
});

flow('A sign-out takes the last change to the server, and nothing to the next player', async ({ play }) => {
  const device = await play();
  await allowChats(device);
  await signOut(device);
  // The device is signed out by now, so the change must have gone to the server with the sign-out.
  await eventually(stored(device), { ios: true });

  await signIn(device, 'Greta');
  await openSettings(device);
  await chats(device).click();
  // One click turns it off, so Greta's switch stood on to begin with. Maya's document must stay as
  // it was.
  await eventually(stored(device, 'Greta'), { ios: false });
  deepEqual(await stored(device)(), { ios: true });
});

flow('Developers see the document that the server keeps, and can delete it', async ({ play }) => {
  const device = await play('Small');
  await allowChats(device);
  await device.openLink('https://www.lorimo.example/?qv_action=navigate&qv_screen=games');
  await openDebugSection(device, 'Storage');
  await device.app.getByText(/^Send Blob/).click();
  await eventually(stored(device), { ios: true });
  await device.app.getByText(/^ClientData/).click();
  await device.sees(/"ios": true/);
  await device.picture('document');
  await device.press('Delete');
  await device.sees(/Status Code: 0\.0/);
});
