/*
 * Takes the older edition from two days before its end, when moving can still be put off, to the
 * day it has closed and only points to the current one.
 */
import { flow } from './flow.ts';

flow('The older edition leads to the current one, and closes', async ({ play, turn }) => {
  // Turned before the app opens, so that its first launch already meets the coming end.
  await turn('Coming back', 'The end of lrm2', 'is in 2 days');
  const device = await play('Phone', 'Maya', { edition: 'lrm2' });
  await device.sees('Time to move');
  await device.press('Not now');
  await device.seesNo('Time to move');
  await device.press('Get it');
  await device.press('Install');
  await device.pressAgain('Open it', 'lorimo3://open');
  await device.app.locator('dialog').getByText('Back').click();
  await device.picture('countdown');
  await turn('Coming back', 'The end of lrm2', 'has come');
  await device.restart();
  await device.sees('This Lorimo has closed');
  await device.picture('closed');
  await device.back();
  await device.sees('Play on there');
});
