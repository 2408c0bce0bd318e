import { flow } from './flow.ts';

flow('A player unlocks tiles in a collection and puts them on', async ({ play }) => {
  const maya = await play('Small');
  await maya.openLink('https://www.lorimo.example/?qv_action=navigate&qv_screen=collections');
  await maya.sees('Four to go');
  await maya.press('Unlock: Aurora, 30');
  await maya.sees('Your words, on every board');
  await maya.picture('dialog');
  await maya.press('Unlock it for 30 coins');
  await maya.sees('Aurora is yours!');
  await maya.press('Use it');
  await maya.sees('Three to go');
  await maya.sees('In use');
  await maya.picture('collection');
});
