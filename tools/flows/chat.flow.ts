/*
 * Plays the chat of a game on the screen, first with a newcomer whose request has to be accepted,
 * then between two devices. The helpers carry the common steps: openChat starts from the list of
 * games, learnManners comes before the first message, and write sends one. The steps run strictly
 * in order, since later ones look for messages that earlier ones left.
 */
import { eventually, type Device } from './Device.ts';
import { flow } from './flow.ts';

const kHint = 'Write something nice';

/** Opens the game with this score, and the chat beside it. */
async function openChat(device: Device, score: string): Promise<void> {
  // Any text that marks the game will do here: the second flow passes 'You played CHART for 27'.
  await device.press(score);
  await device.app.getByRole('button', { name: 'Chat' }).first().click();
}

/** The guidelines, and a tip that keeps nobody from writing. */
async function learnManners(device: Device): Promise<void> {
  await device.press('To the chat');
  await device.sees('Something not nice?');
}

async function write(device: Device, text: string): Promise<void> {
  await device.type(kHint, text);
  await device.press('Send');
}

flow('Somebody new is accepted once, and answers', async ({ play }) => {
  const device = await play();
  await openChat(device, '46 – 58');
  await device.sees('Would you like to chat with Amina?');
  await device.picture('asked');
  await device.press('Accept');
  await learnManners(device);
  await device.sees('Where did you learn all these words?');
  await write(device, 'Hello Amina!');
  // The indicator has to come and then go; waiting for its end alone would succeed before it had
  // appeared.
  await device.app.getByTestId('typing').waitFor();
  await device.picture('typing', { isPassing: true });
  await device.app.getByTestId('typing').waitFor({ state: 'detached' });
  await device.restart();
  await openChat(device, '46 – 58');
  await device.sees('Hello Amina!');
  await device.seesNo('Would you like to chat with Amina?');
  // The chat stays open overnight.
  await device.sees('TODAY');
  await (await device.openPanel('Server')).getByRole('button', { name: '+1 day' }).click();
  await device.seesNo('TODAY');
});

flow('Two players write to each other, also through a lost line', async ({ play, playSecond }) => {
  const maya = await play();
  await openChat(maya, '78 – 101');
  await learnManners(maya);
  const greta = await playSecond('Greta');
  await openChat(greta, 'You played CHART for 27');
  await learnManners(greta);
  await write(greta, 'Are you there?');
  await maya.sees('Are you there?');

  await maya.server('PUT', 'faults', { route: 'POST conversations/send', status: 0, isDone: true, times: 1 });
  await write(maya, 'ok');
  await write(maya, 'ok');
  // Two equal texts are sent while one request fails. A count of 1 would mean that one was lost or
  // taken for the other, 3 that a repeated request was stored twice.
  await eventually(() => greta.app.getByText('ok', { exact: true }).count(), 2);
  await eventually(() => maya.app.getByText('ok', { exact: true }).count(), 2);
  await maya.picture('through');

  await maya.set('Network', 'Offline');
  await maya.app.getByRole('status').getByText('You’re offline').waitFor();
  await maya.sees('Are you there?');
  // Written while offline, so it has to be kept until the network is back; the other device then
  // shows it.
  await write(maya, 'Wait for me');
  await maya.picture('offline');
  await maya.set('Network', 'Online');
  await greta.sees('Wait for me');
});
