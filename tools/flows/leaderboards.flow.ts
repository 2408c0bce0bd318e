import { flow } from './flow.ts';

flow('Last week’s second place opens its box, and this week’s board follows', async ({ play, turn }) => {
  await turn('Challenges', 'Quick play runs', true);
  const maya = await play('Phone');
  await maya.openLink('https://www.lorimo.example/?qv_action=navigate&qv_screen=quick_play_events');
  await maya.press('Let’s see');
  await maya.sees('Second place!');
  await maya.press('Open your box');
  await maya.press('Skip all');
  await maya.press('Collect');
  await maya.app.getByRole('button', { name: /Jonas/ }).waitFor();
  await maya.picture('board');
});
