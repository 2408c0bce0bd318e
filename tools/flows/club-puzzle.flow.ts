import { flow } from './flow.ts';

flow('A member finds the word, and the club’s chat shows how', async ({ play }) => {
  const device = await play('Small');
  await device.app.getByRole('tab', { name: 'Clubs' }).click();
  await device.press('Secret word');
  await device.press('Let’s go');
  await device.sees('Any questions?');
  await device.back();
  await device.sees('Rules out 4 letters');
  await device.back();
  for (const letter of 'CORAL') await device.press(letter);
  await device.press('Guess');
  await device.sees('In 4 guesses');
  await device.picture('solved');
  await device.press('Share with the club');
  await device.sees('Write something nice');
  await device.picture('shared');
});
