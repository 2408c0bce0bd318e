/*
 * Covers how suggested opponents become games: from a card in home's row, from the table offered
 * to a newcomer, and not at all when the server suggests nobody. Server switches are set before
 * the step that they influence, and the games begun are counted from the requests that the device
 * has sent.
 */
import { equal } from 'node:assert/strict';
import type { Device } from './Device.ts';
import { eventually } from './Device.ts';
import { flow } from './flow.ts';
import { lookAround, signIn } from './signIn.ts';

/**
 * Counts only requests answered with 200, so a refused game is not among them.
 */
const begunGames = (device: Device) => device.countOf('POST hubix/games', 200);

flow('Somebody new from home’s row becomes an opponent', async ({ play }) => {
  const device = await play();
  // The tooltip waits until the whole row shows.
  await device.app.getByText('Derya D').scrollIntoViewIfNeeded();
  await device.sees('Tap a card!');
  await device.picture('tooltip');
  // The press goes through the tooltip to the card.
  await device.app.getByRole('button', { name: /^Derya D, / }).click({ force: true });
  await device.sees('Start game');
  await device.picture('card');
  await device.press('Next page');
  await device.sees('2 of');
  await device.press('Previous page');
  // Two quick taps must still make one game, which the count below proves once the board is there.
  await device.app.getByText('Start game').first().dblclick();
  await device.sees('Shuffle');
  equal(await begunGames(device), 1);
});

flow('A new player begins several games at once, and one who refuses spoils nothing', async ({ open }) => {
  const device = await open('Small');
  await signIn(device, 'Hana');
  await device.sees('Who’s at your table?');
  await device.server('PUT', 'switch', { service: 'Games', name: 'Has no room', value: 'the next opponent' });
  await device.picture('opponents');
  await device.press('Start 3 games');
  await device.sees('2 games have begun');
  // Three games are asked for and one opponent has no room, which leaves 2.
  await eventually(() => begunGames(device), 2);
  await device.press('Let’s play');
  await device.sees('Shuffle');
});

flow('Without suggestions home has no row', async ({ open }) => {
  const device = await open('Small');
  await device.server('PUT', 'switch', { service: 'Suggested opponents', name: 'No suggestions', value: true });
  await signIn(device, 'Hana');
  await lookAround(device);
  await device.sees('The table is set');
  // Checked only after home has drawn its invitation; on a screen still loading, a count of 0
  // would prove nothing.
  equal(await device.app.getByText('Play someone new').count(), 0);
});
