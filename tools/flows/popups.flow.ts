/*
 * Checks when popups may come: one after another, not while something holds them, and not in the
 * way of a newcomer. Most of the flows queue the three test popups and either close them in order
 * or see that none comes. Showing that nothing comes takes a wait first, and queueing the popups
 * afterwards shows that they still can come. The last flow plays a newcomer's first word and then
 * reads the popup store in the app's page.
 */
import { equal } from 'node:assert/strict';
import { openDebugSection } from './debugMenu.ts';
import { eventually, type Device } from './Device.ts';
import { flow } from './flow.ts';
import { firstWord } from './newcomers.ts';
import { lookAround, seesHome, seesStartEnd, signIn, signOut } from './signIn.ts';

/** Time enough for a popup that should not come. */
async function seesNoPopup(device: Device): Promise<void> {
  // A count taken at once would be zero simply because nothing has had time to come, so the start
  // must end and the device settle first.
  await seesStartEnd(device);
  await device.settles();
  // Counted once and not with eventually, which would be content with the first zero.
  equal(await device.countDialogs(), 0);
}

/** Closes the three test popups, each of which must be alone. */
async function closeABC(device: Device): Promise<void> {
  for (const key of ['A', 'B', 'C']) {
    await device.sees(`Dynamic popup ${key}`);
    // All three were queued together, so a count of one while A is open shows that B and C wait.
    await eventually(device.countDialogs, 1);
    await device.press('OK');
  }
  // The last popup must be gone before the caller goes on, or its next count would include it.
  await eventually(device.countDialogs, 0);
}

flow('Popups come one at a time and wait while they are held', async ({ play }) => {
  const device = await play('Small');
  await openDebugSection(device, 'Dialogs');
  await device.press('(Test) Queue Dynamic Popup ABC');
  await closeABC(device);

  // Looked for on the page itself and not in device.app, because this popup is not one of the
  // app's own dialogs.
  await device.page.getByRole('button', { name: 'Native popup' }).click();
  await device.press('(Test) Queue Dynamic Popup ABC');
  await seesNoPopup(device);
  await device.picture('native-popup');
  // Nothing is queued again here: the three that waited behind the native popup must now come by
  // themselves, still in order.
  await device.press('Close it');
  await closeABC(device);

  await device.press('Popups');
  await device.press('(Test) Hold popups');
  await device.press('(Test) Queue Dynamic Popup ABC');
  await seesNoPopup(device);
  await device.press('(Test) Let popups go');
  await closeABC(device);
});

flow('A new player is greeted first, and nobody else', async ({ open }) => {
  const device = await open();
  await signIn(device, 'Hana');
  await lookAround(device);
  await device.sees('Pick your first opponent: tap a card!');
  await device.picture('first-tooltip');
  // The tooltip is in nobody's way.
  await device.press('Events');
  await device.seesNo('Pick your first opponent: tap a card!');
  await device.restart();
  await seesHome(device);
  await seesNoPopup(device);

  // Maya signs in on the same device, so the greeting must depend on the player and not on the
  // phone.
  await signOut(device);
  await signIn(device, 'Maya');
  await seesNoPopup(device);
  await openDebugSection(device, 'Dialogs');
  // Popups do come when they are queued, so the quiet before was not because something held them.
  await device.press('(Test) Queue Dynamic Popup ABC');
  await closeABC(device);
});

flow('Developers see why a first-use popup would show, or would not', async ({ play }) => {
  const device = await play('Small');
  await openDebugSection(device, 'Popups');
  await device.press('Popup Events');
  await device.sees('never triggered');
  await device.press('HindsightFtue');
  await device.app.getByText('shown count').scrollIntoViewIfNeeded();
  await device.picture('popup');
  await device.press('Reset last trigger time');
  await device.sees('last trigger time has been reset for OnAfterTurn');
});

/** Over the star, in the middle of an empty board. */
async function layFirstWord(device: Device): Promise<void> {
  for (const [index, letter] of Array.from(await firstWord(device)).entries()) {
    // Two tiles may carry the same letter, and a click on a locator that matches both would fail,
    // hence first().
    await device.app.locator('[data-part="rack"]').getByRole('button', { name: letter, exact: true }).first().click();
    // The word runs to the right from square 112: its first letter lies on 112, its second on 113,
    // its third on 114.
    await device.app.locator(`[data-square="${112 + index}"]`).click();
  }
  await device.app.getByRole('button', { name: 'Play', exact: true }).last().click();
}

/** Runs in the app's own page. */
const shownPopup = (device: Device): Promise<string | undefined> =>
  device.app.locator('body').evaluate(() => {
    type Stores = { instances: { name?: string; currentDismissUniqueKey?: string }[] };
    // The function is sent to the page as text and can use nothing from this module, so the store
    // is reached through the page's global object.
    const { DependencyContainer } = globalThis as unknown as { DependencyContainer: Stores };
    // Gives undefined when no popup is shown, and also when the list has no store of that name.
    return DependencyContainer.instances.find(({ name }) => name === 'PopupStore')?.currentDismissUniqueKey;
  });

flow('Nothing but the board’s own tips comes over a newcomer’s first game', async ({ open, turn }) => {
  // Switched before the device opens, so that the app finds it so from its first request.
  await turn('Popups', 'One piece of news a day', false);
  const device = await open('Small');
  await signIn(device, 'Hana');
  await device.press('Start 3 games');
  await device.press('Let’s play');
  await device.sees('Spell a word!');
  await layFirstWord(device);
  await device.sees('After every turn you draw');
  await device.app.locator('[data-tile="slot-2"]').click();
  await device.seesNo('After every turn you draw');
  // A popup that the move sets off may come late, so the store is read after everything has
  // settled.
  await device.settles();
  equal(await shownPopup(device), undefined);
  await device.picture('first-game');
});
