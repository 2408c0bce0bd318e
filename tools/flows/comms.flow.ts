/*
 * Opens one piece of news by its link, starts its film, whose button must then be gone, and
 * follows another button to the coin packs.
 */
import { flow } from './flow.ts';

flow('The makers’ news come whole: picture, word and film', async ({ play }) => {
  const device = await play('Small');
  await device.openLink(
    'https://www.lorimo.example/?qv_action=navigate&qv_screen=comms_screen&qv_content_identifier=sea_sends_letters',
  );
  await device.sees(/taste of salt/);
  await device.press('Play the video');
  await device.seesNo('Play the video');
  await device.press('See the season');
  await device.sees('Coin packs');
});
