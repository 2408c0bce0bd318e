import { deepEqual } from 'node:assert/strict';
import type { Locator } from 'playwright-core';
import type { Device } from './Device.ts';
import { eventually } from './Device.ts';
import { flow, type Model } from './flow.ts';
import { seesHome, signIn } from './signIn.ts';

const square = (device: Device, index: number) => device.app.locator(`[data-square="${index}"]`);
const rackTile = (device: Device, letter: string) =>
  device.app.locator('[data-part="rack"]').getByRole('button', { name: letter, exact: true }).first();

async function middleOf(place: Locator): Promise<[number, number]> {
  const { x, y, width, height } = (await place.boundingBox())!;
  return [x + width / 2, y + height / 2];
}

/** Holds a tile over a square; whoever calls this lets go of it. */
async function dragTo(device: Device, letter: string, index: number): Promise<void> {
  const { mouse } = device.page;
  const end = await middleOf(square(device, index));
  await mouse.move(...(await middleOf(rackTile(device, letter))));
  await mouse.down();
  await mouse.move(...end, { steps: 10 });
}

async function tapTo(device: Device, letter: string, index: number): Promise<void> {
  await rackTile(device, letter).click();
  await square(device, index).click();
}

async function openGame(device: Device, opponent: string): Promise<void> {
  await device.app.getByRole('button', { name: opponent, exact: true }).first().click();
  await device.app.getByRole('button', { name: 'Play', exact: true }).or(device.app.getByText('’s move')).waitFor();
}

for (const model of ['Small', 'Phone', 'Tablet'] satisfies Model[]) {
  flow(`A word is laid on the board of a ${model.toLowerCase()} device`, async ({ open }) => {
    const device = await open(model);
    await signIn(device);
    await openGame(device, 'Greta');
    const play = device.app.getByRole('button', { name: 'Play', exact: true });
    await device.picture('open');

    await dragTo(device, 'C', 9);
    await device.page.waitForTimeout(300);
    await device.picture('held');
    await device.page.mouse.up();
    await tapTo(device, 'R', 10);
    deepEqual(await play.isDisabled(), true);
    await tapTo(device, 'U', 11);
    await tapTo(device, 'D', 12);
    await tapTo(device, 'E', 13);
    await eventually(() => play.innerText(), 'Play\n28');
    await device.page.waitForTimeout(300);
    await device.picture('laid');

    await device.press('Recall');
    await eventually(() => play.isDisabled(), true);
    for (const [index, letter] of Array.from('CRUDE').entries()) await tapTo(device, letter, 9 + index);
    await play.click();
    await device.sees('Greta’s move');
    await device.page.waitForTimeout(1400);
    await device.picture('played');
  });
}

flow('The opponent plays while the board is open', async ({ open }) => {
  const device = await open();
  await signIn(device);
  await device.press('Inês');
  await device.sees('Inês’s move');
  for (const [name, value] of [
    ['Player', 'Inês'],
    ['Moves now', null],
  ])
    await device.server('PUT', 'switch', { service: 'Games', name, value });
  await device.sees('Inês played');
  await device.app.getByRole('button', { name: 'Play', exact: true }).waitFor();
  await device.picture('own-turn');
  await device.press('Back');
  await seesHome(device);
});
