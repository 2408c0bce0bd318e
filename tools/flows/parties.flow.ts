/*
 * Takes a lightning round from the empty lobby to its last points, with the server filling the
 * seats.
 */
import type { Device } from './Device.ts';
import { flow } from './flow.ts';

const turn = (device: Device, name: string) =>
  device.server('PUT', 'switch', { service: 'Team games', name, value: null });
const openLink = (device: Device, screen: string) =>
  device.openLink(`https://www.lorimo.example/?qv_action=navigate&qv_screen=${screen}`);

flow('A lightning round fills up and begins', async ({ play }) => {
  const maya = await play('Phone');
  await openLink(maya, 'create_game');
  await maya.press('Two teams, five minutes');
  await maya.sees('Looking for players');
  await maya.picture('lobby');
  await turn(maya, 'Fill the teams');
  await maya.app.getByRole('button', { name: 'Swap' }).waitFor();
  // Thrown only once the match has begun. The anchors in the pattern below take 490 alone, not a
  // longer number that contains it.
  await turn(maya, 'Near the goal');
  // Unless a team mate's word has just won it.
  await maya.sees(/^490$|^Your team wins!$/);
  await maya.picture('match');
});
