/*
 * Checks the inbox by what the player reads there: a claimed present leaves the list, a read
 * message changes its tab, and a new day brings another word.
 */
import { eventually } from './Device.ts';
import { flow } from './flow.ts';

flow('A present comes with the mail, and what was read counts no more', async ({ play }) => {
  const device = await play('Small');
  await device.press('Inbox');
  await device.press('Claim');
  await device.sees('A gift for you');
  await device.press('OK');
  await device.seesNo('A present from Otto');
  // The whole text of the tab, number included, so the comparison below needs no parsing.
  const count = () => device.app.getByRole('tab', { name: /Messages/ }).innerText();
  const before = await count();
  await device.back();
  await device.sees('Your turn');
  await device.pressAgain('Inbox', 'Messages');
  // Waits for false, that is, for the text to differ from what it was before the messages were
  // opened.
  await eventually(async () => (await count()) === before, false);
});

flow('The word of the day explains itself, also the next one', async ({ play }) => {
  const device = await play('Small');
  await device.press('Inbox');
  await device.app.getByRole('tab', { name: /Featured/ }).click();
  await device.sees(/eaten out of doors/);
  await (await device.openPanel('Server')).getByRole('button', { name: '+1 day' }).click();
  await device.sees(/family of stars/);
});
