/*
 * Opens web pages inside the game and checks what they learn about the player, and how they close
 * or fail. The same purse page is served under two addresses: under the game's own it follows the
 * coins, under the other it gets nothing. Each flow reaches the pages through the debug section,
 * so that has to open first.
 */
import { equal } from 'node:assert/strict';
import { openDebugSection } from './debugMenu.ts';
import type { Device } from './Device.ts';
import { flow } from './flow.ts';

/**
 * The field and the button share the name "Coins"; filling alone is not enough, the button hands
 * the value over.
 */
async function setCoins(device: Device, coins: string): Promise<void> {
  await device.page.getByRole('textbox', { name: 'Coins', exact: true }).fill(coins);
  await device.page.getByRole('button', { name: 'Coins', exact: true }).click();
}

/** The page that shows the player's coins, under the game's own name or under another one. */
async function openPurse(device: Device, address: RegExp) {
  await device.app.getByText(address).click();
  const page = device.app.frameLocator('iframe');
  await page.getByText('Otto’s purse').waitFor();
  return page;
}

flow('The game’s own pages see the coins at every moment, others see nothing', async ({ play }) => {
  const device = await play();
  await openDebugSection(device, 'Web Pages');
  // The pattern ends after the port, which keeps out the entries that go on with ", over".
  const purse = await openPurse(device, /^http:\/\/localhost:\d+$/);
  await purse.getByText('1,250').waitFor();
  await setCoins(device, '2000');
  await purse.getByText('2,000').waitFor();
  await purse.getByText('Who am I?').click();
  await purse.getByText('You are player 101.').waitFor();
  await device.picture('own');
  await purse.getByText('Close').click();

  const copy = await openPurse(device, /^http:\/\/elsewhere\.localhost:\d+$/);
  await copy.getByText('Who am I?').click();
  await setCoins(device, '3000');
  // What follows expects that nothing changed, and reads at once. Without this wait it could pass
  // before the coins had a chance to arrive.
  await device.settles();
  equal(await copy.locator('#coins').innerText(), '…');
  equal(await copy.locator('#player').innerText(), 'This page knows nobody.');
  await device.picture('other');
});

flow('A page lies over everything until it closes or is lost', async ({ play }) => {
  const device = await play('Tablet');
  await openDebugSection(device, 'Web Pages');
  const purse = await openPurse(device, /^http:\/\/localhost:\d+, over/);
  await device.picture('sheet');
  await purse.getByText('Close').click();
  await device.seesNo('Otto’s purse');

  await openPurse(device, /^http:\/\/elsewhere\.localhost:\d+, over/);
  await device.press('Close');

  const outage = '**/pages/purse.html';
  // Answers in the server's place with an error, for this one page only.
  await device.page.route(outage, route => route.fulfill({ status: 503, body: 'Upstream timed out' }));
  await device.app.getByText(/^http:\/\/localhost:\d+$/).click();
  await device.sees('This page didn’t load');
  // Has to come before "Try again", or the second attempt would get the 503 too.
  await device.page.unroute(outage);
  await device.press('Try again');
  // The purse from the start of the flow still serves: a frame locator looks its frame up anew at
  // each use.
  await purse.getByText('1,250').waitFor();
  await device.back();

  await device.press('Web Pages');
  await device.press('WebView Tests');
  await device.press('chrome://crash');
  await device.sees('This page didn’t load');
  await device.picture('lost');
  await device.press('Go back');
  await device.seesNo('This page didn’t load');
});
