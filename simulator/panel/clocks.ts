import { otherDevice, ownDevice } from './PanelDevice';
import { control } from './server';

const moveDevices = (clockOffset: number): void => {
  for (const { simulated } of [ownDevice, otherDevice]) simulated.change({ clockOffset });
};

/** Moves the server and both devices to the same time. */
export function moveClocks(clockOffset: number): void {
  moveDevices(clockOffset);
  void control('PUT', 'clock', { offset: clockOffset });
}

/** Some switches of the server move its clock, and the devices go along. */
export async function turnSwitch(service: string, name: string, value: unknown): Promise<void> {
  const { clockOffset } = await control('PUT', 'switch', { service, name, value });
  if (clockOffset !== ownDevice.simulated.settings.clockOffset) moveDevices(clockOffset);
}
