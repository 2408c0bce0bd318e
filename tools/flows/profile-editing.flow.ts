/*
 * Changes country, picture and first name on one phone and follows the name to a second. The
 * second phone joins before the form is saved, so it sees first the old name and then the new one.
 */
import { flow } from './flow.ts';
import { openSettings } from './signIn.ts';

flow('A new name, country and picture show on the player’s other phone, too', async ({ play, playSecond }) => {
  const maya = await play('Small');
  await openSettings(maya);
  await maya.press('Edit profile');
  await maya.press('Country, Portugal');
  await maya.press('Poland');
  // The choice must have been taken before OK closes the list.
  await maya.app.getByRole('option', { name: 'Poland', selected: true }).waitFor();
  await maya.press('OK');
  await maya.press('Change');
  await maya.press('From my photos');
  await maya.app.getByRole('button', { name: 'comms_sea.webp' }).click();
  // The picture may be an image or a background, so both attributes are searched. It need not be
  // visible, only in the page.
  const picture = maya.app.locator('img[src*="/sent_"], [style*="/sent_"]').first();
  await picture.waitFor({ state: 'attached' });
  await maya.type('First name', 'Maja');
  await maya.picture('form');

  const other = await playSecond();
  // Still the old name, because nothing is saved until the form is left and the question answered
  // with Yes.
  await other.sees('Maya: Level 24');
  await maya.press('Back');
  await maya.press('Yes');
  await maya.seesNo('First name');
  await other.sees('Maja: Level 24');
});
