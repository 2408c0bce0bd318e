/*
 * Lifts the player to level 25 from the server and follows the celebration to the map, where the
 * rewards are collected.
 */
import { flow } from './flow.ts';

flow('A new level leads to its book on the map, whose rewards are claimed there', async ({ play, turn }) => {
  const device = await play('Small');
  await turn('Achievements', 'Add 160 pages');
  await device.sees('Level 25!');
  await device.sees('by Midge Goldman');
  await device.picture('celebrated');
  await device.press('To the map');
  await device.press('Claim');
  await device.press('Skip all');
  await device.press('Collect');
  await device.sees('Tile style Marble');
  await device.press('Play with them');
  await device.seesNo('Tile style Marble');
  // Once collected, the reward is not offered again, neither in a dialog nor on the map.
  await device.seesNo('Claim');
  await device.app.getByRole('button', { name: /^Level 24:/ }).click();
  await device.sees('The Horse That Could Spell');
  await device.picture('book');
});
