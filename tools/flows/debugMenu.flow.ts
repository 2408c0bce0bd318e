/*
 * Puts the app's dialogs to the test from the Dialogs section of the debug menu: order, stacking,
 * going offline and errors, and at the end the memory overlay. openDialogTests opens and signs in,
 * so its flows begin within that section. Dialogs are judged by countDialogs, and many checks go
 * through eventually, since dialogs need time to come and go.
 */
import { equal } from 'node:assert/strict';
import { openDebugSection } from './debugMenu.ts';
import { eventually, type Device } from './Device.ts';
import { flow, type Model, type Stage } from './flow.ts';
import { seesHome, signIn } from './signIn.ts';

async function openDialogTests({ open }: Stage, model: Model): Promise<Device> {
  const device = await open(model);
  await signIn(device);
  await openDebugSection(device, 'Dialogs');
  return device;
}

/** Dialogs that lie below others have the same buttons. */
const pressOnTop = (device: Device, name: string) => device.app.getByText(name, { exact: true }).last().click();

/** A picture of dialogs that have come to rest. */
async function picture(device: Device, name: string): Promise<void> {
  // A fixed time for the animations, so that pictures don't catch a dialog halfway.
  await device.page.waitForTimeout(700);
  await device.picture(name);
}

flow('Dialogs come and go in any order', async stage => {
  const device = await openDialogTests(stage, 'Small');
  const run = (test: string) => device.press(`(Test) ${test}`);
  for (const test of ['Show ABC Hide CBA', 'ShowA ShowB HideA HideB', 'ShowA HideA ShowB HideB with awaits']) {
    await run(test);
    // Before the first dialog appears the count is 0 as well; the pause lets the test get going,
    // so that the 0 below stands for its end.
    await device.page.waitForTimeout(300);
    await eventually(device.countDialogs, 0);
  }

  await run('Dismiss out of order (A, B, C)');
  // Three dialogs are up when the last button is pressed. It takes away A and B from beneath,
  // which leaves 3 - 2 = 1, the dialog that holds the button.
  for (const button of ['Show B', 'Show C', 'Dismiss A then b']) await pressOnTop(device, button);
  await eventually(device.countDialogs, 1);
  await device.sees('Dismiss A then b');
  await device.back();
  await eventually(device.countDialogs, 0);

  for (const test of ['Replace Dialog', 'Replace Dialog (await dismiss)', 'Replace Dialog (before dismiss)']) {
    await run(test);
    await device.app.getByLabel('app_standard_dialog').getByText('Replace Dialog').last().click();
    // A count of 1 is also true before the replacement. The pause gives a second dialog time to
    // show itself, and equal then allows no further waiting.
    await device.page.waitForTimeout(1000);
    equal(await device.countDialogs(), 1, test);
    await device.back();
    await eventually(device.countDialogs, 0);
  }
});

flow('A stack of dialogs is left from the top, one by one', async stage => {
  const device = await openDialogTests(stage, 'Tablet');
  await device.press('(Test) Dialog Stacking');
  // One dialog is up already. A double click must add one, not two, so the count goes from 1 to 2
  // and then to 3.
  for (const count of [2, 3]) {
    await device.app.getByText('Add Dialog').last().dblclick();
    await eventually(device.countDialogs, count);
  }
  await picture(device, 'stack');
  for (const count of [2, 1, 0]) {
    await device.back();
    await eventually(device.countDialogs, count);
  }
  await device.sees('DIALOGS');
  // With no dialog left, back leaves the menu itself.
  await device.back();
  await seesHome(device);
});

flow('Going offline closes only the dialogs that need the network', async stage => {
  const device = await openDialogTests(stage, 'Phone');
  await device.press('Standard Dialog that closes when offline');
  await device.sees('Here while you are online');
  await device.set('Network', 'Offline');
  await eventually(device.countDialogs, 0);
  await device.press('Standard Dialog');
  await device.sees('Greta wants a rematch!');
  await device.set('Network', 'Online');
  await device.set('Network', 'Offline');
  // Being able to press this shows that the dialog has outlived both changes of the network.
  await device.press('Not today');
  await eventually(device.countDialogs, 0);
});

flow('An error dialog tells players little and developers all', async stage => {
  const device = await openDialogTests(stage, 'Small');
  await device.press('(Test) Detailed Error Dialog');
  await device.sees('Oops!');
  await device.seesNo('The detailed title');
  await picture(device, 'plain');
  await device.press('OK');

  const value = { name: 'DetailedErrorDialogEnabled', fields: { Value: true } };
  // The setting is turned on at the server and the app restarted, which is why the section has to
  // be opened again.
  await device.server('PUT', 'switch', { service: 'Configuration', name: 'Key', value });
  await device.restart();
  await openDebugSection(device, 'Dialogs');
  await device.press('(Test) Detailed Error Dialog');
  await device.sees('The detailed title');
  await picture(device, 'detailed');
  await device.press('View More Details');
  await device.sees('Status Code: 503');
  await device.picture('details');
});

flow('The app’s memory shows over every screen until it is closed', async ({ open }) => {
  const device = await open('Small');
  await signIn(device);
  await openDebugSection(device, 'Performance');
  await device.press('Toggle Performance Overlay');
  await device.back();
  await seesHome(device);
  await device.sees('Process Memory Usage');
  await device.press('-');
  await device.seesNo('Process Memory Usage');
  await device.press('+');
  await device.picture('memory');
  await device.app.getByLabel('app_overlay_close_x_button').getByRole('button').click();
  await device.seesNo('Process Memory Usage');
});
