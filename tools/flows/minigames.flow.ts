import { flow } from './flow.ts';

flow('The last letter of a hunt wins its stage', async ({ play, turn }) => {
  await turn('Challenges', 'Minigames run', true);
  await turn('Minigames', 'Reef Hunt: all but one tile');
  const device = await play();
  await device.press('Take a look');
  // Home has one, too, beneath the event's page.
  const playButton = device.app
    .getByRole('button', { name: /^Play \d/ })
    .filter({ visible: true })
    .last();
  await device.sees('Find the hidden words, win the boxes');
  await playButton.click();
  await device.press('Tile 6 in row 8, face down');
  await device.sees('Every word found!');
  await device.picture('won');
  await device.press('Continue');
  // An ad comes first.
  await playButton.waitFor();
  await device.sees('Stage 4');
});
