import { equal } from 'node:assert/strict';
import { setTimeout as sleep } from 'node:timers/promises';
import { flow } from './flow.ts';
import { signIn } from './signIn.ts';

flow('A box comes, opens and pays what it says', async ({ open }) => {
  const device = await open();
  await signIn(device);
  const panel = await device.openPanel('Server');
  const boxes = panel.locator('section', { hasText: 'Mystery boxes' }).last();
  await boxes.getByRole('button', { name: 'Give it', exact: true }).click();
  await device.sees('You earned it!');
  await device.picture('coming');
  await device.press('Rewards and challenges');
  await device.press('Bronze box');
  await device.sees('Skip all');
  await sleep(500);
  await device.picture('open');
  await device.sees('Look what was inside!');
  const count = Number(
    (
      await device.app
        .getByText(/^x\d+$/)
        .first()
        .innerText()
    ).slice(1),
  );
  await sleep(500);
  await device.press('Collect');
  await device.sees((1250 + count).toLocaleString('en'));
  equal(await device.app.getByText('Bronze box').count(), 0);
});

flow('The day’s reward calls from the drawer, and is claimed once', async ({ open }) => {
  const device = await open();
  await signIn(device);
  await device.server('PUT', 'switch', { service: 'Calendar', name: 'Opens the drawer', value: true });
  await device.restart();
  await device.app.getByText('Get it').click();
  await device.press('CLAIM');
  await device.sees(/is yours!/);
  await sleep(500);
  await device.picture('day');
  await device.press('OK');
  await device.sees(/^Next one in/);
  await device.picture('calendar');
});

flow('A gift greets whoever was away for long', async ({ open }) => {
  const device = await open();
  await device.server('PUT', 'switch', { service: 'Coming back', name: 'Maya was away for', value: '40 days' });
  await signIn(device);
  await device.sees('Welcome back!');
  await sleep(1000);
  await device.picture('gift');
  await device.press('Open it');
  await device.press('Collect');
  await device.sees('1,350');
});

flow('A gift link pays once', async ({ open }) => {
  const device = await open();
  await signIn(device);
  const gift = (await device.openPanel()).getByRole('button', { name: 'A gift', exact: true });
  await gift.dblclick();
  await device.sees('50 Coins and 2 Swap+');
  await sleep(500);
  await device.press('OK');
  await device.sees('1,300');
  await gift.click();
  await device.sees('Already claimed');
});
