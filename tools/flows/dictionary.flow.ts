/*
 * Follows a word from the board to its short meaning, its full entry and on to other words, first
 * on the default device and then on a tablet, where chat, dictionary and games share the place
 * beside the board. Both flows open the same game and start from its gold tiles.
 */
import type { Device } from './Device.ts';
import { flow } from './flow.ts';

/** A game in English in which CHART was laid last. */
const kGame = '78 – 101';
const kMeaning = /A visual display of information/;

const tapLastWord = (device: Device) => device.app.locator('.lens .tile.gold').first().click();

async function lookUp(device: Device, word: string): Promise<void> {
  await device.type('Look up a word', word);
  await device.page.keyboard.press('Enter');
}

flow('A word on the board explains itself, and leads to all others', async ({ play }) => {
  const device = await play();
  await device.press(kGame);
  await tapLastWord(device);
  await device.sees(kMeaning);
  await device.picture('preview');
  await device.press('Full definition');
  await device.sees('How popular is it?');
  await device.picture('entry');

  await lookUp(device, 'xqz');
  await device.sees('XQZ isn’t a valid word.');
  // Losing the network clears the answer to the last word, and the next look-up starts afresh once
  // it is back.
  await device.set('Network', 'Offline');
  await device.seesNo('XQZ isn’t a valid word.');
  await device.set('Network', 'Online');
  await lookUp(device, 'octopus');
  await device.sees(/eight arms/);
});

flow('Beside the board chat and dictionary take turns with the games', async ({ play }) => {
  const device = await play('Tablet');
  await device.press(kGame);
  const tool = (name: string) => device.app.locator('.gameboard').getByRole('button', { name }).click();
  await tool('Chat');
  await device.app.getByPlaceholder('Write something nice').waitFor();
  await tapLastWord(device);
  await device.press('Full definition');
  await device.sees(kMeaning);
  await device.press('Words played');
  await device.press('DENTAL');
  await device.sees(/relating to the teeth/);
  await device.picture('beside');
  // The dictionary is open by now, so its own button closes it and the games return to its place.
  await tool('Dictionary');
  // Home, below the board, has the same list.
  await device.app.getByText('Your turn').locator('visible=true').first().waitFor();
});
