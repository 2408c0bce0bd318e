import { flow } from './flow.ts';
import { signIn } from './signIn.ts';

const kInventory = 'https://www.lorimo.example/?qv_action=navigate&qv_screen=profile_inventory';

flow('A player looks through the inventory and puts a frame on, which a refusal takes off', async ({ open }) => {
  const maya = await open('Phone');
  await signIn(maya);
  await maya.openLink(kInventory);
  await maya.sees('YOUR LOOKS');
  await maya.sees('Wordsmith');
  await maya.sees('Nap time');
  await maya.picture('inventory');
  await maya.press('Use: Laurel');
  await maya.app.getByRole('button', { name: 'Use: No frame' }).waitFor();
  await maya.server('PUT', 'switch', { service: 'Network accounts', name: 'The next profile', value: 'is refused' });
  await maya.press('Use: Stargazer');
  await maya.app.getByRole('button', { name: 'Use: Laurel' }).waitFor({ state: 'hidden' });

  await maya.press('Profile frames');
  await maya.app.getByRole('button', { name: 'Use: Plum' }).last().waitFor();
  await maya.picture('frames');
  await maya.app.getByRole('button', { name: 'Back' }).last().click();
  await maya.press('Tile styles');
  await maya.sees('Started');
  await maya.picture('tiles');
  await maya.app.getByRole('button', { name: 'Back' }).last().click();
  await maya.press('Stickers');
  await maya.app.getByRole('button', { name: 'Splash' }).last().click();
  await maya.sees('High tide');
  await maya.picture('sticker');
});
