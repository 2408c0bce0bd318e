/*
 * Takes three screenshots of the app, of the home screen, a laid word and a celebration, and joins
 * them into one picture. The flow brings the app into each state and keeps each shot in memory
 * until the end. Where the picture is written depends on the arguments of the run.
 */
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import sharp from 'sharp';
import type { Device } from './Device.ts';
import { flow } from './flow.ts';

const root = join(import.meta.dirname, '../..');
const [kWidth, kHeight, kGap] = [390, 844, 28];

const shot = async (device: Device): Promise<Buffer> => {
  await device.rests();
  // Players' builds have no button for developers.
  const debug = device.app.getByRole('button', { name: 'Debug' });
  // The count comes first because evaluate would wait for a button that isn't there until it timed
  // out.
  if (await debug.count()) await debug.first().evaluate(button => button.setAttribute('style', 'display: none'));
  // The iframe is taken from the page around it, so the shot holds the device's screen and not the
  // panel.
  return device.page.locator(`iframe[title="${device.name}"]`).screenshot();
};

/** Side by side, with room between them. */
async function putSideBySide(pictures: readonly Buffer[], file: string): Promise<void> {
  // Each picture starts 390 + 28 = 418 pixels after the one before: at 0, 418 and 836.
  const composed = pictures.map((input, index) => ({ input, top: 0, left: index * (kWidth + kGap) }));
  // The last picture has no gap after it, so three make 3 × 418 − 28 = 1226 pixels. The fourth
  // channel lets the gaps be transparent.
  const ground = { width: pictures.length * (kWidth + kGap) - kGap, height: kHeight, channels: 4 as const };
  await sharp({ create: { ...ground, background: '#00000000' } })
    .composite(composed)
    .webp({ quality: 82 })
    .toFile(file);
}

/** `npm run flows -- readme` renews the picture at the head of the README. */
flow('The README shows the app as it is', async ({ play, turn }) => {
  const device = await play('Phone', 'Maya', { hasBanner: false });
  await device.settles();
  const home = await shot(device);
  await device.press('78 – 101');
  await device.app.getByRole('button', { name: 'Play', exact: true }).last().waitFor();
  for (const [index, letter] of Array.from('CRUDE').entries()) {
    await device.app.locator('[data-part="rack"]').getByRole('button', { name: letter, exact: true }).first().click();
    await device.app.locator(`[data-square="${9 + index}"]`).click();
  }
  await device.sees('28');
  const board = await shot(device);
  // The word was laid only for the picture and is taken back before the game is left.
  await device.press('Recall');
  await device.back();
  await turn('Achievements', 'Add 160 pages');
  await device.sees('Level 25!');
  const celebration = await shot(device);
  // Only a run that names readme writes to docs. Any other leaves its picture with those of the
  // flows.
  const folder = join(root, process.argv.includes('readme') ? 'docs' : 'dist/flows');
  mkdirSync(folder, { recursive: true });
  await putSideBySide([home, board, celebration], join(folder, 'lorimo.webp'));
});
