/*
 * Passes a turn, which brings up a drawer of suggestion cards, and checks how the drawer is used
 * and when it goes. Both flows get there through pass, which returns only once the drawer’s title
 * is in sight. The first works through the cards in turn; the second makes the drawer go twice.
 */
import type { Device } from './Device.ts';
import { eventually } from './Device.ts';
import { flow } from './flow.ts';

const kTitle = 'Keep the tiles moving';

/** Passes in the game between Maya and Greta, and waits for the drawer. */
async function pass(device: Device): Promise<void> {
  await device.press('78 – 101');
  await device.press('Pass');
  // The board’s own button has the same name, so the one that confirms is looked for inside the
  // dialog.
  await device.app.getByRole('dialog').getByRole('button', { name: 'Pass', exact: true }).click();
  await device.sees(kTitle);
}

const cardButton = (device: Device, name: string) => device.app.getByRole('button', { name, exact: true }).last();

flow('After a move the player nudges, allows notifications and begins a game', async ({ play }) => {
  const device = await play();
  await pass(device);
  await cardButton(device, 'Nudge').dblclick();
  await device.sees('Nudged!');
  await device.picture('nudged');

  await cardButton(device, 'Turn on').click();
  await device.press('Allow');
  await device.press('Collect');
  await device.seesNo('Turn alerts');
  await device.picture('allowed');

  // The last of these cards is a lightning round.
  await device.app.getByRole('button', { name: 'Start', exact: true }).first().dblclick();
  await device.sees('The first word covers the star');
  await device.seesNo(kTitle);
  // Start got a double click, yet only one game may be created: two taps must not send two
  // requests.
  await eventually(() => device.countOf('POST hubix/games'), 1);
});

flow('The suggestions go when the opponent moves or the network goes', async ({ play }) => {
  const device = await play('Small');
  await pass(device);
  await device.picture('open');
  // Greta is named first, so that the move set off next is hers.
  for (const [name, value] of [
    ['Player', 'Greta'],
    ['Moves now', null],
  ])
    await device.server('PUT', 'switch', { service: 'Games', name, value });
  await device.seesNo(kTitle);
  await device.press('Pass');
  await device.app.getByRole('dialog').getByRole('button', { name: 'Pass', exact: true }).click();
  await device.sees(kTitle);
  await device.set('Network', 'Offline');
  await device.seesNo(kTitle);
  await eventually(() => device.countDialogs(), 0);
});
