/*
 * Raises the demand for an update in the middle of a game and checks that it waits until home,
 * can’t be put off with back, and ends in a freshly loaded app.
 */
import { equal } from 'node:assert/strict';
import { eventually } from './Device.ts';
import { flow } from './flow.ts';
import { seesHome, seesStartEnd } from './signIn.ts';

flow('A game goes on in a version that is too old, home asks for the update, and the new one starts', async stage => {
  const device = await stage.play();
  await device.press('78 – 101');
  await device.app.getByRole('button', { name: 'Play', exact: true }).last().waitFor();
  await stage.turn('App version', 'An update', 'is needed');
  await device.set('App', 'In the background');
  await device.set('App', 'In front');
  await device.settles();
  equal(await device.countDialogs(), 0);
  await device.back();
  await device.sees('Time for an update');
  await device.back();
  await device.picture('needed');
  await device.press('Update');
  // The mark is lost with the old document, so an html element without it proves that the app has
  // been loaded anew.
  await device.app.locator('html').evaluate(page => page.setAttribute('data-old', ''));
  await device.app.getByRole('dialog', { name: 'Lorimo in the shop' }).getByText('Update').click();
  await device.app.locator('html:not([data-old])').waitFor({ state: 'attached' });
  await seesHome(device);
  await seesStartEnd(device);
  await device.settles();
  await eventually(device.countDialogs, 0);
});
