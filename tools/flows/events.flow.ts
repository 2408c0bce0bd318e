/*
 * Checks events from the app's side and from inside the web pages that it shows in a frame. Both
 * flows switch the events on while the app is running and restart it, then reach their page by a
 * link. Locators for such a page start from its frame, while the mouse belongs to the whole page.
 */
import { flow } from './flow.ts';
import { heading, openTab } from './tabs.ts';

flow('Players find what runs on a tab of its own, and collect what they have won there', async ({ play, turn }) => {
  const device = await play('Small', 'Greta');
  await turn('Challenges', 'Events run', true);
  await device.restart();
  await device.sees('Z day');
  await device.picture('introduced');
  await device.press('Close');
  await openTab(device, 'Events');
  await heading(device, 'Events');
  await device.picture('tab');

  await turn('Challenges', 'Player', 'Greta');
  await turn('Challenges', 'Challenge', '7001 z_day');
  // Player and challenge are chosen first, since this switch takes no value and acts on what they
  // name.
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

flow('Words are drawn on the wheel, and a hint costs coins', async ({ play, turn }) => {
  const device = await play('Small', 'Greta');
  await turn('Challenges', 'Events run', true);
  await device.restart();
  await device.sees('Z day');
  await device.press('Close');
  await device.openLink('https://www.lorimo.example/?qv_action=navigate&qv_screen=casual_game');
  await device.sees('0 of 9 puzzles');
  await device.app.getByText('Play', { exact: true }).last().click();
  const page = device.app.frameLocator('iframe');
  await page.getByRole('button', { name: 'Let’s go!' }).click();

  const { mouse } = device.page;
  // A bounding box is given relative to the main viewport even for an element in a frame, so it
  // suits the mouse directly. The four steps make the pointer travel to the letter instead of
  // jumping.
  const moveTo = async (letter: string) => {
    const { x, y, width, height } = (await page.locator('#wheel .t', { hasText: letter }).first().boundingBox())!;
    await mouse.move(x + width / 2, y + height / 2, { steps: 4 });
  };
  await moveTo('S');
  // The button stays down from S across T, O and P, and letting go ends the word STOP.
  await mouse.down();
  for (const letter of 'TOP') await moveTo(letter);
  await mouse.up();
  // Counting from 0, this is the fourth letter, so it appears only when the whole word has been
  // placed.
  await page.locator('.place .t').nth(3).waitFor();
  await page.getByText('1,250').waitFor();
  // The purse goes from 1,250 to 1,240, so a hint costs 10.
  await page.getByRole('button', { name: 'Hint' }).click();
  await page.getByText('1,240').waitFor();
  await device.picture('page');
});
