/*
 * Opens a section of the debug menu and returns home, on a small phone and on a tablet.
 */
import { flow } from './flow.ts';
import { seesHome } from './signIn.ts';

flow('Screens open over home and lead back to it', async ({ play }) => {
  for (const model of ['Small', 'Tablet'] as const) {
    const device = await play(model);
    // The splash would otherwise cover the picture of home.
    await device.app.locator('#native-splash').waitFor({ state: 'detached' });
    await device.picture(`home-${model}`);
    await device.press('Debug');
    await device.type('Find a section or a cell', 'Scheduled Sorted');
    await device.press('Scheduled Sorted by Surfacing Event');
    await device.sees('COLDLAUNCH');
    await device.picture(`screen-${model}`);
    await device.back();
    // The first step leaves the section, the second the menu itself.
    await device.back();
    await device.seesNo('All sections');
    await seesHome(device);
  }
});
