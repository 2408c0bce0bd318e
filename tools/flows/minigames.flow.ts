/*
 * Plays the last move of a hunt's stage, from the introduction to the box and the next stage. Both
 * switches are thrown before the app opens, so that it finds the hunt running with one tile left
 * to turn.
 */
import { flow } from './flow.ts';

flow('A first hunt explains itself, and its last letter wins the stage', async ({ play, turn }) => {
  await turn('Challenges', 'Minigames run', true);
  await turn('Minigames', 'Reef Hunt: all but one tile');
  const device = await play();
  await device.press('Take a look');
  for (const text of ['turns one tile over', 'Mind the sparks']) {
    await device.sees(text);
    await device.press('Next page');
  }
  // The locator is looked up anew at each use, so it serves both for the first press and, after
  // the win, for the return to the event's page.
  await device.press('Let’s go');
  // Home has one, too, beneath the event's page.
  const playButton = device.app
    .getByRole('button', { name: /^Play \d/ })
    .filter({ visible: true })
    .last();
  await device.sees('Find the hidden words, win the boxes');
  for (const text of ['fill this meter', 'Here you find games to fill it in']) {
    await device.sees(text);
    await device.picture(text);
    // A tap anywhere leads on.
    await device.app.getByText(text).first().click();
    // The tip must be gone before the next is awaited and pictured.
    await device.seesNo(text);
  }
  await playButton.click();
  await device.press('Tile 6 in row 8, face down');
  await device.sees('Every word found!');
  await device.picture('won');
  await device.press('Continue');
  // An ad comes first, then the stage's box opens.
  await device.press('Skip all');
  await device.press('Collect');
  await playButton.waitFor();
  await device.sees('Stage 4');
});
