import type { Device } from './Device.ts';

/** Signs in on the first screen, as somebody whom the social network knows: Maya, Greta, Anton or Hana. */
export async function signIn(device: Device, name = 'Maya'): Promise<void> {
  await device.press('Continue with Facebook');
  await device.press(`Continue as ${name}`);
  await device.sees('Sign out');
}
