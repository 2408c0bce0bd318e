/*
 * Checks what the app reports to its servers: counts, errors and speed. The first flow sends
 * numbers in through a broadcast channel in the page and compares them with what has arrived. Both
 * flows put the app in the background to make waiting records leave.
 */
import { deepEqual, ok } from 'node:assert/strict';
import { type Device, eventually } from './Device.ts';
import { flow } from './flow.ts';

const kCounter = 'tile_shuffled';

/** Lets the board, which the native part draws, count the numbers from one to another. */
async function shuffle(device: Device, first: number, last: number): Promise<void> {
  // The function runs in the page and can’t see this module’s names, so the counter and the bounds
  // go in as an argument.
  await device.page.evaluate(
    ([counter, from, to]) => {
      const channel = new BroadcastChannel('device-a');
      for (let value = from; value <= to; value++)
        channel.postMessage({ to: 'app', do: 'sendEvent', name: 'TrackCount', body: { counter, value } });
      channel.close();
    },
    [kCounter, first, last] as const,
  );
}

/** The numbers that have arrived, batch by batch. */
async function shuffled(device: Device): Promise<number[][]> {
  const batches = await device.received('analytics');
  // A title such as “tile_shuffled · 7” is split at the dot and gives 7; records with other titles
  // are passed over.
  const numbers = batches.map(({ records }) =>
    records!.filter(({ title }) => title.startsWith(kCounter)).map(({ title }) => Number(title.split(' · ')[1])),
  );
  // Batches without such numbers fall out, so the length of the result tells how many batches
  // carried them.
  return numbers.filter(({ length }) => length > 0);
}

const hasArrived = (device: Device, kind: string, text: string) => async () =>
  (await device.received(kind)).some(({ records }) => records!.some(({ title }) => title.includes(text)));

async function showInConsole(device: Device, kind: string): Promise<void> {
  const console = device.page.getByRole('region', { name: 'Console' });
  await console.getByRole('button', { name: kind }).click();
  await device.page.screenshot({ path: `dist/flows/console-${kind}.png` });
}

flow('What players do is counted in batches', async ({ play }) => {
  const device = await play();
  await device.set('App', 'In the background');
  await eventually(hasArrived(device, 'analytics', 'cold_app_load_id'), true);
  await device.set('App', 'In front');
  await eventually(hasArrived(device, 'analytics', 'warm_app_load_id'), true);

  const arrived = async () => (await shuffled(device)).flat();
  const upTo = (last: number) => Array.from({ length: last }, (_, index) => index + 1);

  // Whatever else the app counts meanwhile may fill a batch or send it early: fewer than 15 wait in any case.
  await shuffle(device, 1, 40);
  await eventually(async () => (await arrived()).length > 25, true);
  // More than 25 numbers in fewer than 10 batches: they can’t have been sent one by one.
  ok((await shuffled(device)).length < 10);
  await device.set('App', 'In the background');
  await eventually(arrived, upTo(40));

  await device.set('Network', 'Offline');
  await shuffle(device, 41, 60);
  await device.settles();
  // Still 1 to 40: nothing of 41 to 60 may have come through while the network was off.
  deepEqual(await arrived(), upTo(40));
  await device.set('Network', 'Online');
  await eventually(arrived, upTo(60));
  await showInConsole(device, 'analytics');
});

flow('The servers learn of their errors and of their speed', async ({ play }) => {
  const device = await play();
  // Set before the restart, so that a request of the new start meets the fault, once.
  await device.server('PUT', 'faults', { route: 'GET hubix/users/matching_hubixids', status: 503, times: 1 });
  await device.restart();
  await eventually(hasArrived(device, 'log', 'matching_hubixids 503'), true);
  await device.set('App', 'In the background');
  await eventually(hasArrived(device, 'metrics', 'GET hubix/jumps/config'), true);
  await showInConsole(device, 'log');
  await showInConsole(device, 'metrics');
});
