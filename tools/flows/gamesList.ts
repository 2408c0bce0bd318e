import type { Device } from './Device.ts';

/** Against whom the player has games under a heading of the list, from the top, as far as they are drawn. */
export const opponentsIn = (device: Device, section: string): Promise<(string | null)[]> =>
  device.app.locator('h1, h2, [role=heading], [role=button][aria-label]').evaluateAll((all, title) => {
    const isHeading = (element: Element) => !element.matches('[role=button]');
    const start = all.findIndex(element => isHeading(element) && element.textContent === title) + 1;
    const end = all.findIndex((element, index) => index >= start && isHeading(element));
    const rows = start > 0 ? all.slice(start, end < 0 ? undefined : end) : [];
    // On phones the button beside a finished game is a picture with a name.
    return rows.map(row => row.getAttribute('aria-label')).filter(name => name !== 'Delete');
  }, section);
