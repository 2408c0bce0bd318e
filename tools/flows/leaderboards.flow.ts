/*
 * Plays the weekly boards from both ends: the result of a finished week with its box, then a score
 * that changes while the board is open. The switches thrown before play shape what the app finds
 * at its start; those thrown later reach it while it runs.
 */
import { flow } from './flow.ts';
import { openTab } from './tabs.ts';

flow('Last week’s second place opens its box, and this week’s board follows', async ({ play, turn }) => {
  await turn('Challenges', 'Quick play runs', true);
  const maya = await play('Phone');
  await maya.openLink('https://www.lorimo.example/?qv_action=navigate&qv_screen=quick_play_events');
  await maya.press('Let’s see');
  // The lobby lies over home, which has such a button as well.
  await maya.app.getByRole('button', { name: 'Open', exact: true }).filter({ visible: true }).last().click();
  await maya.sees('Second place!');
  await maya.press('Open your box');
  await maya.press('Skip all');
  await maya.press('Collect');
  await maya.app.getByRole('button', { name: /Jonas/ }).waitFor();
  await maya.picture('board');
});

flow('A word from another device moves the player up on the board of the week', async ({ play, turn }) => {
  const maya = await play('Small');
  await openTab(maya, 'Leaderboard');
  await maya.press('Show me');
  await maya.sees('1,060');
  await turn('Games', 'Player', 'Maya');
  await turn('Games', 'Moves now');
  // The old score has to go without any touch on this device, since the move was made on the
  // server.
  await maya.seesNo('1,060');
  await maya.sees('The first 6 win a box');
  await maya.picture('week');
});
