import type { Device } from './Device.ts';

/** Opens a section of the developers' menu from the home screen. */
export async function openDebugSection(device: Device, title: string): Promise<void> {
  await device.press('Debug');
  await device.press(title);
}
