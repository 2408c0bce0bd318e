/*
 * Collects each kind of gift and checks that it pays what it says. The flows have a box, a daily
 * reward, a gift for coming back or a gift link arrive by way of the server or the panel, then
 * claim it in the app. Where coins are paid, the new balance is compared with the 1250 that Maya
 * starts with.
 */
import { equal } from 'node:assert/strict';
import { flow } from './flow.ts';

flow('A box comes, opens and pays what it says', async ({ play }) => {
  const device = await play();
  const panel = await device.openPanel('Server');
  // Sections around this one contain the text too. The last match comes latest in the page and so
  // lies innermost.
  const boxes = panel.locator('section', { hasText: 'Mystery boxes' }).last();
  await boxes.getByRole('button', { name: 'Give it', exact: true }).click();
  await device.sees('You earned it!');
  await device.picture('coming');
  await device.press('Rewards and challenges');
  await device.press('Bronze box');
  await device.sees('Skip all');
  await device.picture('open');
  await device.sees('Look what was inside!');
  // The box's content varies, so the amount is read from the screen: x50 becomes 50, and the
  // balance must then be 1,300.
  const count = Number(
    (
      await device.app
        .getByText(/^x\d+$/)
        .first()
        .innerText()
    ).slice(1),
  );
  await device.press('Collect');
  await device.sees((1250 + count).toLocaleString('en'));
  equal(await device.app.getByText('Bronze box').count(), 0);
});

flow('The day’s reward calls from the drawer, and is claimed once', async ({ play }) => {
  const device = await play();
  // quietSwitches keeps the drawer closed, so it is allowed here, and the restart lets the app
  // start with it.
  await device.server('PUT', 'switch', { service: 'Calendar', name: 'Opens the drawer', value: true });
  await device.restart();
  await device.app.getByText('Get it').click();
  await device.press('CLAIM');
  await device.sees(/is yours!/);
  await device.picture('day');
  await device.press('OK');
  await device.sees(/^Next one in/);
  await device.picture('calendar');
});

flow('A gift greets whoever was away for long', async ({ play, turn }) => {
  await turn('Coming back', 'Maya was away for', '40 days');
  const device = await play();
  await device.sees('Welcome back!');
  await device.picture('gift');
  await device.press('Open it');
  await device.press('Collect');
  // 1250 coins and 100 from the gift.
  await device.sees('1,350');
});

flow('A gift link pays once', async ({ play }) => {
  const device = await play();
  const gift = (await device.openPanel()).getByRole('button', { name: 'A gift', exact: true });
  // The two presses must pay once: 1250 + 50 = 1,300, where paying twice would give 1,350.
  await gift.dblclick();
  await device.sees('50 coins and 2 Swap+');
  await device.press('OK');
  await device.sees('1,300');
  // A later press is a new try, and this one must be told that the gift is gone.
  await gift.click();
  await device.sees('Already claimed');
});
