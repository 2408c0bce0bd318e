import { flow } from './flow.ts';
import { heading, openTab } from './tabs.ts';

flow('Players find what runs on a tab of its own, and collect what they have won there', async ({ play, turn }) => {
  const device = await play('Small', 'Greta');
  await turn('Challenges', 'Events run', true);
  await device.restart();
  await heading(device, 'Z day');
  await device.picture('introduced');
  await device.press('Close');
  await openTab(device, 'Events');
  await heading(device, 'Events');
  await device.picture('tab');

  await turn('Challenges', 'Player', 'Greta');
  await turn('Challenges', 'Challenge', '7001 z_day');
  await turn('Challenges', 'Finish');
  await device.sees('Five words with a Z. Zesty!');
  await device.press('Skip all');
  await device.press('Collect');
  await device.seesNo('Look what was inside!');

  await device.openLink('https://www.lorimo.example/?qv_action=navigate&qv_screen=events');
  await heading(device, 'Limited event');
  await device.app.frameLocator('iframe').getByRole('heading', { name: 'Snowflake hunt' }).waitFor();
  await device.picture('page');
});
