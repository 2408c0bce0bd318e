import type { Device } from './Device.ts';

/** Against whom the player has games under a heading of the list, from the top, as far as they are drawn. */
export const opponentsIn = (device: Device, section: string): Promise<string[]> =>
  device.app.locator('h1, h2, [role=heading], [role=button][aria-label]').evaluateAll((all, title) => {
    const isHeading = (element: Element) => !element.matches('[role=button]');
    const start = all.findIndex(element => isHeading(element) && element.textContent === title) + 1;
    const end = all.findIndex((element, index) => index >= start && isHeading(element));
    const rows = start > 0 ? all.slice(start, end < 0 ? undefined : end) : [];
    // A row says the name, what was played and the score; a button beside it what it does, and the name.
    return rows.flatMap(row => /^([^,]+),.*,/.exec(row.getAttribute('aria-label') ?? '')?.[1] ?? []);
  }, section);
