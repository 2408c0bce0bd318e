/*
 * Follows a tablet that shows a screen and the next game side by side, and turns it while
 * something is open. An open profile has to survive the turn upright, and a leaderboard opened
 * upright has to stand beside the next game again once the tablet lies sideways.
 */
import { eventually, type Device } from './Device.ts';
import { flow } from './flow.ts';
import { heading, openTab } from './tabs.ts';

/** Beside home stands the first game that waits: it says so again. */
const seesNextGame = ({ app }: Device) =>
  eventually(() => app.getByText('Your turn', { exact: true }).filter({ visible: true }).count(), 2);

flow('A tablet opens screens beside home', async ({ play }) => {
  const device = await play('Tablet');
  await seesNextGame(device);
  await device.picture('home');
  await openTab(device, 'Events');
  await heading(device, 'Events');
  await openTab(device, 'Games');
  await device.press('Maya: Level 24');
  await device.sees('Longest streaks');
  await device.picture('beside');

  // Turned while the profile is still open, so the check that follows shows that it stayed.
  await device.set('Held', 'Upright');
  await device.sees('Longest streaks');
  await device.picture('upright');
  await device.press('Close');
  await heading(device, 'Your turn');
  await openTab(device, 'Leaderboard');
  await device.press('Show me');
  await device.set('Held', 'Sideways');
  await heading(device, 'Leaderboard');
  await seesNextGame(device);
  await device.picture('turned');
});
