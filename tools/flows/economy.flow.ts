/*
 * Checks the purse from both ends: what the player sees in dialogs and on home, and what the
 * device and server hold. The newcomer's flow is one long chain in which each step builds on the
 * balance left by the one before, from the first grants through a gift, an expiry and a spend made
 * offline.
 */
import { deepEqual, ok } from 'node:assert/strict';
import { eventually } from './Device.ts';
import { openDebugSection } from './debugMenu.ts';
import { flow } from './flow.ts';
import { openGallery } from './openGallery.ts';
import { signIn } from './signIn.ts';

flow('Too few coins lead to more', async ({ play }) => {
  const device = await play('Small');
  await openDebugSection(device, 'Dialogs');
  await device.press('Insufficient Coins Dialog');
  await device.sees('Not enough coins');
  await device.picture('too-few-coins');
  await device.press('Get more coins');
  await device.sees(/1,000 coins/i);
});

flow('Rewards fly into the bar of their dialog, and the number rises', async stage => {
  const page = await openGallery(stage, 'goods');
  await page.getByText('club coins', { exact: true }).click();
  const bar = page.getByTestId('inventory-bar').last();
  // The bar must first show the old number, 85, or the rise to 90 after collecting would not be
  // seen.
  await eventually(() => bar.innerText(), '85');
  await page.getByText('Collect', { exact: true }).click();
  await eventually(() => bar.innerText(), '90');
});

flow('A newcomer’s purse fills by itself, and the board spends from it', async ({ open }) => {
  const device = await open();
  await signIn(device, 'Hana');
  // The anchors keep a longer number such as 1,250 from matching.
  await device.sees(/^250$/);
  await device.picture('newcomer');
  const asked = (path: string) => device.countOf(`POST hubix/${path}`, 200);
  // Features may add to the six that the economy gives; none comes twice.
  const grants = (await device.received('request')).filter(({ title }) => title === 'POST hubix/packages/grant');
  const packages = grants.map(
    ({ details }) => (details as { answer: { reward_package: string } }).answer.reward_package,
  );
  ok(packages.length >= 6);
  // A set drops repeats, so a package granted twice makes the second array shorter and the
  // comparison fail.
  deepEqual(packages, [...new Set(packages)]);

  const panel = await device.openPanel();
  // Locators look their element up anew at each use, so this one still works after the panel has
  // been switched and opened again.
  const known = panel.getByLabel('Purse');
  await eventually(() => known.innerText(), '250 coins, No banners');
  await device.server('PUT', 'switch', { service: 'Economy', name: 'Gift for', value: 'Hana' });
  await device.server('PUT', 'switch', { service: 'Economy', name: 'Product', value: 'no_ads_temporary' });
  // The first two switches only say who gets what; this one hands it over, so it comes last.
  await device.server('PUT', 'switch', { service: 'Economy', name: 'Give it', value: null });
  await eventually(() => known.innerText(), '250 coins, No ads, No banners');
  await device.server('PUT', 'switch', {
    service: 'Economy',
    name: 'Coins of',
    value: { name: 'Hana', fields: { Coins: 40 } },
  });
  await device.sees(/^40$/);
  // An hour later on the server's clock the temporary product has run out, and “No ads” leaves the
  // purse.
  await (await device.openPanel('Server')).getByRole('button', { name: '+1 hour' }).click();
  await device.openPanel();
  await eventually(() => known.innerText(), '40 coins, No banners');

  await device.set('Network', 'Offline');
  await panel.getByRole('button', { name: 'Use a heat map' }).click();
  await eventually(() => known.innerText(), '40 coins, No banners');
  // The heat map was used offline, so the use has to outlast this restart to reach the server once
  // the network returns.
  await device.restart();
  await device.sees(/^40$/);
  await device.set('Network', 'Online');
  await eventually(() => asked('inventory_items/use'), 1);
});
