import { flow } from './flow.ts';

flow('The last letter of a hunt wins its stage', async ({ play, turn }) => {
  await turn('Challenges', 'Minigames run', true);
  await turn('Minigames', 'Reef Hunt: all but one tile');
  const device = await play();
  await device.press('Take a look');
  await device.app.getByRole('button', { name: /^Play/ }).click();
  await device.press('Tile 6 in row 8, face down');
  await device.sees('Every word found!');
  await device.picture('won');
  await device.press('Continue');
  // An ad comes first.
  await device.app.getByRole('button', { name: /^Play/ }).waitFor();
  await device.sees('Stage 4');
});
