/*
 * Plays duels of quick play from a lobby that both flows open in the same way. Each starts a
 * search, has the server fill the teams, and takes the Swap button as the sign that the game runs.
 * One then leaves on purpose, while the other loses the network twice, and returns first by itself
 * and then through the lobby.
 */
import type { Device } from './Device.ts';
import { flow, type Stage } from './flow.ts';

async function openLobby({ play, turn }: Stage): Promise<Device> {
  // quietSwitches turns quick play off for every flow, so it is turned on here, before the device
  // starts.
  await turn('Challenges', 'Quick play runs', true);
  await turn('Leaderboards', 'Last week she was', 'on no board');
  const device = await play('Small');
  await device.openLink('https://www.lorimo.example/?qv_action=navigate&qv_screen=quick_play_events');
  await device.press('Let’s see');
  await device.sees('first to 150 points');
  return device;
}

/**
 * The Swap button belongs to an open game, so it tells the board from the lobby and the search.
 */
const isPlaying = (device: Device): Promise<void> => device.app.getByRole('button', { name: 'Swap' }).waitFor();

flow('A duel of quick play takes its ticket, and asks before it is left', async stage => {
  const device = await openLobby(stage);
  await device.picture('lobby');
  await device.press('Play 1');
  await device.sees('Whoever has 150 points first wins.');
  await device.picture('rules');
  // The lobby behind the rules has texts that begin with Play as well, so the last one is pressed.
  await device.app.getByText(/^Play/).last().click();
  await device.sees('Looking for players');
  // The teams are filled only once the search shows, so that there is a waiting player to fill
  // them around.
  await stage.turn('Team games', 'Fill the teams');
  await isPlaying(device);
  await device.back();
  await device.sees('Leave the game?');
  await device.press('Leave');
  await device.sees('first to 150 points');
});

flow('A duel goes on once the network is back, or later from the lobby', async stage => {
  const device = await openLobby(stage);
  await device.press('Play 1');
  await device.app.getByText(/^Play/).last().click();
  await device.sees('Looking for players');
  await stage.turn('Team games', 'Fill the teams');
  await isPlaying(device);
  await device.set('Network', 'Offline');
  await device.sees('You’re offline');
  await device.picture('offline');
  await device.set('Network', 'Online');
  await device.seesNo('You’re offline');
  // Nothing was pressed since the network went: the game must go on by itself.
  await isPlaying(device);
  await device.set('Network', 'Offline');
  await device.sees('You’re offline');
  // Pressing OK while offline gives the board up, which is why the second return needs Continue in
  // the lobby.
  await device.press('OK');
  await device.app.getByRole('button', { name: 'Swap' }).waitFor({ state: 'hidden' });
  await device.set('Network', 'Online');
  await device.sees('Continue');
  await device.picture('lobby');
  await device.press('Continue');
  await isPlaying(device);
  await device.picture('back');
});
