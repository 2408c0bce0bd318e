/*
 * Changes a configuration value and an experiment through the server panel while the app runs,
 * then checks that the app asks again after coming back from the background. The debug menu
 * finally shows the values that arrived. configure and assign wait for a button 'As usual' before
 * they return, so the app isn't sent to the background too early.
 */
import { eventually, type Device } from './Device.ts';
import { flow } from './flow.ts';

/** The panel's card for one service of the server. */
const openService = async (device: Device, title: string) =>
  (await device.openPanel('Server')).getByRole('region', { name: title });

async function configure(device: Device, key: string, value: string): Promise<void> {
  const configuration = await openService(device, 'Configuration');
  await configuration.getByLabel('Key').selectOption(key);
  await configuration.getByRole('textbox', { name: 'Value' }).fill(value);
  // Enter hands in the value; the button awaited next shows that the panel has taken it.
  await configuration.getByRole('textbox', { name: 'Value' }).press('Enter');
  await configuration.getByRole('button', { name: 'As usual' }).waitFor();
}

/** Puts everybody into another group, in which the experiment is on. */
async function assign(device: Device, name: string, variant: string, variables: object): Promise<void> {
  const experiments = await openService(device, 'Experiments');
  await experiments.getByLabel('Name').selectOption(name);
  // A click turns the switch over, so this counts on finding it off.
  await experiments.getByRole('switch', { name: 'Enabled' }).click();
  await experiments.getByLabel('Variant').fill(variant);
  await experiments.getByLabel('Variables').fill(JSON.stringify(variables));
  // The last field has to be made to lose the focus, as no further field takes it away.
  await experiments.getByLabel('Variables').blur();
  await experiments.getByRole('button', { name: 'As usual' }).waitFor();
}

async function leaveAndReturn(device: Device): Promise<void> {
  await device.set('App', 'In the background');
  await device.set('App', 'In front');
}

flow('What the servers change shows when the player returns', async ({ play }) => {
  const device = await play();
  const asked = () => device.countOf('POST hubix/assignments');
  // What they go by arrives bit by bit: goals, the season, a club.
  await device.settles();
  // Taken after settling, since requests from the start would otherwise count as the reaction to
  // the return.
  const before = await asked();
  await configure(device, 'TallyoQueueLength', '4321');
  await assign(device, 'Offers', 'holiday', { discount: 30 });
  await leaveAndReturn(device);
  await eventually(async () => (await asked()) > before, true);
  await eventually(() => device.countOf('GET hubix/jumps/config'), 2);

  await device.press('Debug');
  await device.type('Find a section or a cell', 'TallyoQueueLength');
  await device.sees('4321');
  await device.picture('configuration');
  await device.type('Find a section or a cell', 'Optimizations');
  await device.press('Optimizations');
  await device.press('Offers');
  await device.sees('holiday');
  await device.sees('discount');
  await device.picture('experiment');
});
