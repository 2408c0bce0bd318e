/*
 * Examines dialogs in two places. The gallery shows them by themselves, where the history of their
 * states, the dim layers behind them and their place in the window can be measured through
 * Playwright's page. The app's own debug section opens them on a device, where countDialogs counts
 * them. In both places the flows wait for dialogs to come, go or rest around their counts, because
 * animations make a number taken too early misleading.
 */
import { deepEqual, equal, ok } from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { openDebugSection } from './debugMenu.ts';
import { comeToRest, eventually, type Device } from './Device.ts';
import { flow, type Model, type Stage } from './flow.ts';
import { openGallery } from './openGallery.ts';
import { seesHome } from './signIn.ts';

/**
 * The history is one text that grows as a dialog passes through its states, so comparing it also
 * proves their order.
 */
const statuses = (page: Page) => page.getByTestId('history').textContent();

/** The dim layers that can be seen: how many, and in how many colours. */
const dimLayers = (page: Page) =>
  page.locator('[data-testid="dim-layer"]').evaluateAll(layers => {
    // A layer can be in the page and still have an opacity of 0, which doesn't count: opacities of
    // 0 and 0.5 give a count of 1.
    const seen = layers.map(layer => getComputedStyle(layer)).filter(({ opacity }) => Number(opacity) > 0);
    return { count: seen.length, colours: new Set(seen.map(({ backgroundColor }) => backgroundColor)).size };
  });

flow('A dialog comes, is up and goes', async stage => {
  const page = await openGallery(stage, 'dialogs');
  await page.getByText('light', { exact: true }).click();
  await page.getByText('Play now').waitFor();
  await eventually(() => statuses(page), 'Pending → AnimatingIn → Active');
  deepEqual(await dimLayers(page), { count: 1, colours: 1 });
  await page.getByText('Play now').click();
  await eventually(() => statuses(page), 'Pending → AnimatingIn → Active → AnimatingOut → Dismissed');
  await eventually(() => dimLayers(page), { count: 0, colours: 0 });
});

flow('Nothing behind a dialog can be pressed', async stage => {
  const page = await openGallery(stage, 'dialogs');
  const behind = page.getByText('stack', { exact: true });
  // Measured before the dialog opens, while the entry is still uncovered. boundingBox gives null
  // for what isn't visible, so the entry has to be on the screen by now.
  const { x, y } = (await behind.boundingBox())!;
  await page.getByText('title only').click();
  await eventually(() => statuses(page), 'Pending → AnimatingIn → Active');
  await page.keyboard.press('Enter');
  // A raw click at the remembered point, as a locator's click would wait for the covered entry to
  // be free. Five pixels lie just inside its corner.
  await page.mouse.click(x + 5, y + 5);
  await comeToRest(page);
  equal(await page.getByTestId('app_standard_dialog').count(), 1);
});

flow('A double tap opens one dialog, and back closes the top one', async stage => {
  const page = await openGallery(stage, 'dialogs');
  await page.getByText('stack', { exact: true }).click();
  await page.getByText('One more').dblclick();
  await page.getByText('Dialog 1').waitFor();
  await eventually(() => dimLayers(page), { count: 2, colours: 1 });
  await page.getByText('One more').last().dblclick();
  await page.getByText('Dialog 2').waitFor();
  // The first dialog and one for each double tap make 3; if every tap counted, there would be 5.
  equal(await page.getByTestId('app_standard_dialog').count(), 3);
  // A new dialog takes no press before it can be seen.
  await page.getByText('One more').last().click({ trial: true });
  // Escape stands in for the back button and must take the top dialog alone, from 3 to 2.
  await page.keyboard.press('Escape');
  await page.getByText('Dialog 2').waitFor({ state: 'detached' });
  equal(await page.getByTestId('app_standard_dialog').count(), 2);
});

flow('A long dialog scrolls between its top and its buttons', async stage => {
  const device = await stage.open('Small');
  // The language decides the texts looked for below, which are German from here on.
  await device.set('Language', 'Deutsch');
  await device.set('Text size', 'Largest');
  const page = await openGallery(stage, 'dialogs');
  const isInView = (name: string) =>
    page.getByText(name, { exact: true }).evaluate(element => {
      // Runs in the browser and asks for the whole height of the element: in a window 600 high,
      // one from 580 to 620 is not in view.
      const { top, bottom } = element.getBoundingClientRect();
      return top >= 0 && bottom <= innerHeight;
    });

  await page.getByText('rows under a header').click();
  await eventually(() => isInView('Vielleicht später'), true);
  // Shows that there is something to scroll; without this the check after the wheel would prove
  // nothing.
  equal(await isInView('Spiel 12'), false);
  // The wheel turns what lies under the mouse, so the mouse has to be over the rows first.
  await page.getByText('Spiel 1', { exact: true }).hover();
  await page.mouse.wheel(0, 5000);
  await eventually(() => isInView('Spiel 12'), true);
  await page.getByText('Ausgewählte erinnern').click();
  await page.getByText('Spiel 12').waitFor({ state: 'detached' });

  // A list inside draws the rows around those in view, not all 500.
  await page.getByText('long list').click();
  await page.getByText('Spiel 1', { exact: true }).hover();
  // Scrolls a step further at each call and then tells whether row 100 is drawn, 0 or 1, so
  // calling it again is what moves the list on.
  const scrollOn = async () => {
    await page.mouse.wheel(0, 1000);
    return page.getByText('Spiel 100', { exact: true }).count();
  };
  await eventually(scrollOn, 1);
  await comeToRest(page);
  // The bound is loose, half of the 500 rows: it tells drawing a part from drawing all.
  ok((await page.getByText(/^Spiel \d+$/).count()) < 250);
});

async function openDialogTests({ play }: Stage, model: Model): Promise<Device> {
  const device = await play(model);
  await openDebugSection(device, 'Dialogs');
  return device;
}

/** Dialogs that lie below others have the same buttons. */
const pressOnTop = (device: Device, name: string) => device.app.getByText(name, { exact: true }).last().click();

flow('Dialogs come and go in any order', async stage => {
  const device = await openDialogTests(stage, 'Small');
  const run = (test: string) => device.press(`(Test) ${test}`);
  for (const test of ['Show ABC Hide CBA', 'ShowA ShowB HideA HideB', 'ShowA HideA ShowB HideB with awaits']) {
    await run(test);
    await device.rests();
    await eventually(device.countDialogs, 0);
  }

  await run('Dismiss out of order (A, B, C)');
  for (const button of ['Show B', 'Show C', 'Dismiss A then b']) await pressOnTop(device, button);
  // A and B go from under C, whose button was pressed: of 3 dialogs 1 is left, and back closes it.
  await eventually(device.countDialogs, 1);
  await device.sees('Dismiss A then b');
  await device.back();
  await eventually(device.countDialogs, 0);

  for (const test of ['Replace Dialog', 'Replace Dialog (await dismiss)', 'Replace Dialog (before dismiss)']) {
    await run(test);
    await device.app.getByTestId('app_standard_dialog').getByText('Replace Dialog').last().click();
    await device.rests();
    // Exact and without waiting: replacing must leave neither 0 nor 2 once all is at rest.
    equal(await device.countDialogs(), 1, test);
    await device.back();
    await eventually(device.countDialogs, 0);
  }
});

flow('A stack of dialogs is left from the top, one by one', async stage => {
  const device = await openDialogTests(stage, 'Tablet');
  await device.press('(Test) Dialog Stacking');
  for (const count of [2, 3]) {
    // A double click adds a single dialog, so the count runs 2, 3 on the way up and 2, 1, 0 on the
    // way back.
    await device.app.getByText('Add Dialog').last().dblclick();
    await eventually(device.countDialogs, count);
  }
  await device.picture('stack');
  for (const count of [2, 1, 0]) {
    await device.back();
    await eventually(device.countDialogs, count);
  }
  await device.sees('DIALOGS');
  await device.back();
  await seesHome(device);
});

flow('Going offline closes only the dialogs that need the network', async stage => {
  const device = await openDialogTests(stage, 'Phone');
  await device.press('Standard Dialog that closes when offline');
  await device.sees('Here while you are online');
  await device.set('Network', 'Offline');
  await eventually(device.countDialogs, 0);
  // This one is opened while offline, so it has to get along without the network; the later switch
  // must not close it either.
  await device.press('Standard Dialog');
  await device.sees('Greta wants a rematch!');
  await device.set('Network', 'Online');
  await device.set('Network', 'Offline');
  await device.press('Not today');
  await eventually(device.countDialogs, 0);
});

flow('An error dialog tells players little and developers all', async stage => {
  const device = await openDialogTests(stage, 'Small');
  await device.press('(Test) Detailed Error Dialog');
  await device.sees('Oops!');
  await device.seesNo('The detailed title');
  await device.picture('plain');
  await device.press('OK');

  const value = { name: 'DetailedErrorDialogEnabled', fields: { Value: true } };
  await device.server('PUT', 'switch', { service: 'Configuration', name: 'Key', value });
  await device.restart();
  // The restart leaves the menu, so the way to the section is taken again.
  await openDebugSection(device, 'Dialogs');
  await device.press('(Test) Detailed Error Dialog');
  await device.sees('The detailed title');
  await device.picture('detailed');
  await device.press('View More Details');
  await device.sees('Status Code: 503');
  await device.picture('details');
});
