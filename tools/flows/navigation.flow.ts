import { flow } from './flow.ts';
import { seesHome, signIn } from './signIn.ts';

flow('Screens open over home and lead back to it', async ({ open }) => {
  for (const model of ['Small', 'Tablet'] as const) {
    const device = await open(model);
    if (model === 'Small') await signIn(device);
    await seesHome(device);
    await device.app.locator('#native-splash').waitFor({ state: 'detached' });
    await device.picture(`home-${model}`);
    await device.press('Debug');
    await device.press('Start Page');
    await device.press('Stores, texts and a part that breaks');
    await device.sees('Your lucky letter');
    await device.picture(`screen-${model}`);
    await device.back();
    await device.back();
    await device.seesNo('All sections');
    await seesHome(device);
  }
});
