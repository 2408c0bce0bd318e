import { setTimeout as sleep } from 'node:timers/promises';
import { type Device, eventually } from './Device.ts';
import { flow } from './flow.ts';
import { signIn } from './signIn.ts';

const kCounter = 'tile_shuffled';

/** Lets the board, which the native part draws, count something a few times. */
async function shuffle(device: Device, times: number): Promise<void> {
  await device.page.evaluate(
    ([counter, count]) => {
      const channel = new BroadcastChannel('device-a');
      for (let value = 1; value <= count; value++)
        channel.postMessage({ to: 'app', do: 'sendEvent', name: 'TrackCount', body: { counter, value } });
      channel.close();
    },
    [kCounter, times] as const,
  );
}

/** The sizes of the batches in which this has arrived. */
const shuffled = (device: Device) => async () => {
  const batches = await device.received('analytics');
  const sizes = batches.map(({ records }) => records!.filter(({ title }) => title.startsWith(kCounter)).length);
  return sizes.filter(Boolean);
};

const hasArrived = (device: Device, kind: string, text: string) => async () =>
  (await device.received(kind)).some(({ records }) => records!.some(({ title }) => title.includes(text)));

async function showInConsole(device: Device, kind: string): Promise<void> {
  const console = device.page.getByRole('region', { name: 'Console' });
  await console.getByRole('button', { name: kind }).click();
  await device.page.screenshot({ path: `dist/flows/console-${kind}.png` });
}

flow('What players do is counted in batches', async ({ open }) => {
  const device = await open();
  await signIn(device);
  await device.set('App', 'In the background');
  await eventually(hasArrived(device, 'analytics', 'cold_app_load_id'), true);
  await device.set('App', 'In front');
  await eventually(hasArrived(device, 'analytics', 'warm_app_load_id'), true);

  await shuffle(device, 14);
  await sleep(300);
  await eventually(shuffled(device), []);
  await shuffle(device, 1);
  await eventually(shuffled(device), [15]);

  await shuffle(device, 3);
  await device.set('App', 'In the background');
  await eventually(shuffled(device), [15, 3]);

  await device.set('Network', 'Offline');
  await shuffle(device, 20);
  await sleep(300);
  await eventually(shuffled(device), [15, 3]);
  await device.set('Network', 'Online');
  await eventually(shuffled(device), [15, 3, 20]);
  await showInConsole(device, 'analytics');
});

flow('The servers learn of their errors and of their speed', async ({ open }) => {
  const device = await open();
  await signIn(device);
  await device.server('PUT', 'faults', { route: 'GET hubix/users/matching_hubixids', status: 503, times: 1 });
  await device.restart();
  await eventually(hasArrived(device, 'log', 'matching_hubixids 503'), true);
  await device.set('App', 'In the background');
  await eventually(hasArrived(device, 'metrics', 'GET hubix/jumps/config'), true);
  await showInConsole(device, 'log');
  await showInConsole(device, 'metrics');
});
