import { eventually, type Device } from './Device.ts';

/** The bar refuses a press that follows another one at once. */
export async function openTab({ app }: Device, name: string): Promise<void> {
  const press = async () => {
    await app.getByRole('tab', { name }).click();
    // A dialog that the tab opens with hides it from readers.
    return app.getByRole('tab', { name, selected: true, includeHidden: true }).count();
  };
  await eventually(press, 1);
}

/** Waits until the screen with this title is there. */
export const heading = (device: Device, name: string): Promise<void> =>
  device.app.getByRole('heading', { name, exact: true }).waitFor();
