/*
 * Watches one video from home’s carousel, then checks the next offer, of 10, and the amount of
 * 1,255 after it.
 */
import { flow } from './flow.ts';

flow('A film in home’s carousel pays coins, and the next one more', async ({ play }) => {
  const device = await play('Small');
  await device.press('Coins for a video');
  await device.sees('Thanks for watching!');
  await device.app.getByText(/Watch a video for\s+10/).waitFor();
  await device.picture('coins');
  await device.press('OK');
  await device.sees('1,255');
});
