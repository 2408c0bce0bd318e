import { flow } from './flow.ts';

flow('A duel of quick play takes its ticket, and asks before it is left', async ({ play, turn }) => {
  await turn('Challenges', 'Quick play runs', true);
  await turn('Leaderboards', 'Last week she was', 'on no board');
  const device = await play('Small');
  await device.openLink('https://www.lorimo.example/?qv_action=navigate&qv_screen=quick_play_events');
  await device.press('Let’s see');
  await device.sees('first to 150 points');
  await device.picture('lobby');
  await device.press('Play 1');
  await device.sees('Whoever has 150 points first wins.');
  await device.picture('rules');
  await device.app.getByText(/^Play/).last().click();
  await device.sees('Looking for players');
  await turn('Team games', 'Fill the teams');
  await device.app.getByRole('button', { name: 'Swap' }).waitFor();
  await device.back();
  await device.sees('Leave the game?');
  await device.press('Leave');
  await device.sees('first to 150 points');
});
