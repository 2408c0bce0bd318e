import type { Device } from './Device.ts';

export const openTab = (device: Device, name: string): Promise<void> => device.app.getByRole('tab', { name }).click();

/** Waits until the screen with this title is there. */
export const heading = (device: Device, name: string): Promise<void> =>
  device.app.getByRole('heading', { name, exact: true }).waitFor();
