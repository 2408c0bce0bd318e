/*
 * Plays with the aids that a player spends during a move: heat map, Swap+, tile boost and word
 * meter. Each flow reads what the button or the board shows before and after, such as the pieces
 * left, the marks on the board or the points on the Play button. The game with the boost needs
 * known letters, so chance is fixed while it starts. The word meter's free time is ended by moving
 * the server's clock.
 */
import { eventually } from './Device.ts';
import { flow } from './flow.ts';

flow('A heat map costs one piece a move, and its upgrade the coins that it shows', async ({ play }) => {
  const device = await play();
  await device.press('78 – 101');
  const tool = (name: string) => device.app.getByRole('button', { name, exact: true }).last();
  const countMarks = () => device.app.locator('.heat').count();
  // The button shows how many pieces are left, and a tick once the map is on for this move.
  await eventually(() => tool('Heat map').innerText(), '3');
  await tool('Heat map').dblclick();
  await eventually(() => tool('Heat map').innerText(), '✓');
  await device.app.locator('.heat').first().waitFor();
  // Counted once the first mark is there. A count of zero would let the unimproved map pass for
  // the upgraded one below.
  const before = await countMarks();

  // A press that follows at once is the second of a double tap.
  const pressAgain = async () => {
    // The dialog that it opens may lie over it by now.
    await tool('Heat map')
      .click({ timeout: 1200 })
      .catch(() => {});
    // A click that found no way through is no failure: what counts is whether the dialog with Hide
    // is open.
    return device.app.getByRole('button', { name: 'Hide' }).count();
  };
  // Presses again until one press comes late enough to count as a new one and opens the offer.
  await eventually(pressAgain, 1);
  await device.picture('upgrade');
  await device.press('Buy for');
  await device.seesNo('Buy for');
  await eventually(async () => (await countMarks()) > before, true);
  await device.picture('upgraded');

  await device.set('Network', 'Offline');
  await device.settles();
  await tool('Swap+').click();
  await device.sees('Other letters, and it’s still your turn.');
  // The dialog itself opens offline, but without the supercharge. It is closed and opened anew
  // online, where the switch must come.
  await eventually(() => device.app.getByRole('switch', { name: 'Supercharge' }).count(), 0);
  await device.press('Cancel');
  await device.set('Network', 'Online');
  await tool('Swap+').click();
  await device.app.getByRole('switch', { name: 'Supercharge' }).waitFor();
});

flow('A tile boost makes two tiles of a ladder’s word count more', async ({ play, turn }) => {
  await turn('Popups', 'One piece of news a day', false);
  // A tip that comes first would put the boost's own off.
  await turn('Experiments', 'Name', { name: 'PopupEvents', fields: { Variables: { gameboard_enabled: false } } });
  const device = await play();
  const { app } = device;
  // The same letters each time.
  const html = app.locator('html');
  // A handle keeps the function itself in the page, since a function cannot be sent over and back
  // as a value.
  const random = await html.evaluateHandle(() => Math.random);
  // Has to be in place before the game starts, because that is when the letters are drawn.
  await html.evaluate(() => void (Math.random = () => 0.5));
  await device.app.getByRole('button', { name: /^Play, Comma/ }).click();
  // It explains itself first.
  await device.sees('Boost your tiles');
  // Chance returns to normal once the introduction shows that the game is open. The element comes
  // as the first argument and the kept function as the second.
  await html.evaluate((_page, before) => void (Math.random = before), random);
  await device.picture('introduction');
  await device.press('Got it');
  const tool = app.getByRole('button', { name: 'Tile boost' });
  const count = await tool.innerText();
  for (const [index, letter] of Array.from('HIRES').entries()) {
    await app.locator('[data-part="rack"]').getByRole('button', { name: letter, exact: true }).first().click();
    // HIRES lies on squares 110 to 114, so its R covers 112, the middle.
    await app.locator(`[data-square="${110 + index}"]`).click();
  }
  const go = app.getByRole('button', { name: 'Play', exact: true }).last();
  // The button's text has the label and the points on two lines. The boost raises the word from 15
  // to 25.
  await eventually(() => go.innerText(), 'Play\n15');
  await tool.click();
  await eventually(() => go.innerText(), 'Play\n25');
  await device.picture('boosted');
  await go.click();
  // One boost is gone after the move: from a count of 3, the button must show 2.
  await eventually(() => tool.innerText(), String(Number(count) - 1));
});

flow('The word meter is free at first, and goes on for a film', async ({ play }) => {
  const device = await play();
  await device.press('78 – 101');
  await device.press('Word meter');
  await device.press('Try it');
  const meter = device.app.getByRole('meter');
  await meter.waitFor();
  // An hour on the server's clock ends the free time without waiting for it.
  await (await device.openPanel('Server')).getByRole('button', { name: '+1 hour' }).click();
  await device.restart();
  await device.press('78 – 101');
  // The button shows that the board is there. Without this wait, the meter would also be absent
  // while the app is still loading.
  await device.app.getByRole('button', { name: 'Word meter' }).waitFor();
  await meter.waitFor({ state: 'detached' });
  await device.press('Word meter');
  await device.press('Watch a video');
  await meter.waitFor();
  await device.picture('meter');
});
