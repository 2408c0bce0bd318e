import type { BrowserContext, Page } from 'playwright-core';
import { Device } from './Device.ts';
import type { Model, Settings, Stage } from './flow.ts';
import { seesHome, seesStartEnd } from './signIn.ts';

/** How much faster than on players' devices things move, unless a flow is about motion. */
const kPace = 3;

/** Puts into the storage of a device what its app and its panel find there. */
const keep = (page: Page, device: string, entries: Readonly<Record<string, string>>): Promise<void> =>
  page.evaluate(
    ([prefix, all]) => {
      for (const [key, value] of Object.entries(all)) localStorage.setItem(`device-${prefix}/${key}`, value);
    },
    [device, entries] as const,
  );

/** The devices of one flow. Whatever can be there before the page is drawn is handed to it, not clicked together. */
export function openStage(page: Page, { request }: BrowserContext, pictures: string): Stage {
  const storedSession = async (name: string): Promise<Readonly<Record<string, string>>> => {
    const response = await request.post('/simulator/session', { data: { name } });
    if (!response.ok()) throw new Error(`${name} has no session: ${await response.text()}`);
    return response.json();
  };

  async function open(model: Model = 'Phone', settings: Settings = {}, session = {}): Promise<Device> {
    // A page of the same origin without an app, which would write over what is put there.
    await page.goto('/simulator/console');
    const own = { pace: kPace, ...settings, model: model.toLowerCase() };
    await keep(page, 'a', { ...session, settings: JSON.stringify(own) });
    await keep(page, 'b', { settings: JSON.stringify({ pace: own.pace }) });
    await page.goto('/');
    return new Device(page, 'Device A', pictures);
  }

  async function openSecond(): Promise<Device> {
    await page.getByRole('button', { name: 'Second device' }).click();
    return new Device(page, 'Device B', pictures);
  }

  return {
    open: (model, settings) => open(model, settings),
    openSecond,
    async play(model, player = 'Maya', settings) {
      const device = await open(model, settings, await storedSession(player));
      await seesHome(device);
      await seesStartEnd(device);
      return device;
    },
    async playSecond(player = 'Maya') {
      await keep(page, 'b', await storedSession(player));
      const device = await openSecond();
      await seesHome(device);
      await seesStartEnd(device);
      return device;
    },
    async turn(service, name, value = null) {
      const response = await request.put('/simulator/switch', { data: { service, name, value } });
      if (!response.ok()) throw new Error(`${service}, ${name}: ${await response.text()}`);
    },
  };
}
