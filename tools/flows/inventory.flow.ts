/*
 * Walks one player through looks, tile styles and stickers in a single run, so each part starts on
 * the screen the last one left. The frame is checked in both directions: it shows at once, and a
 * refused change is undone.
 */
import { eventually } from './Device.ts';
import { flow } from './flow.ts';

flow('A player looks through the inventory and puts a frame on, which a refusal takes off', async ({ play }) => {
  const maya = await play();
  // Screens lie over one another, each with its own button; the last is the topmost.
  const back = () => maya.app.getByRole('button', { name: 'Back' }).last().click();
  await maya.app.getByRole('button', { name: /^Maya/ }).click();
  await maya.press('Inventory');
  await maya.sees('YOUR LOOKS');
  await maya.sees('Wordsmith');
  await maya.sees('Nap time');
  await maya.picture('inventory');
  await maya.press('Use: Laurel');
  await maya.app.getByRole('button', { name: 'Use: No frame' }).waitFor();
  // The frame is on before the server knows.
  await eventually(async () => (await maya.countOf('PUT networkaccount/profiles')) > 0, true);
  // Set only after the request for Laurel was counted, or that one could be refused instead of
  // Stargazer's.
  await maya.server('PUT', 'switch', { service: 'Network accounts', name: 'The next profile', value: 'is refused' });
  await maya.press('Use: Stargazer');
  await maya.sees('Something slipped off the board.');
  await maya.press('OK');
  // A worn frame is not offered, so this button goes once Laurel is back on.
  await maya.app.getByRole('button', { name: 'Use: Laurel' }).waitFor({ state: 'hidden' });

  await maya.press('Tile styles');
  await maya.sees('Your tiles live here');
  await maya.press('Got it');
  await maya.app.getByRole('button', { name: 'View: Frost' }).click();
  await maya.sees('0 /100');
  await maya.back();
  await maya.seesNo('0 /100');
  await maya.picture('tiles');
  await back();
  await maya.press('Stickers');
  await maya.app.getByRole('button', { name: 'Splash' }).last().click();
  await maya.sees('A keepsake of a season');
  await maya.picture('sticker');
});
