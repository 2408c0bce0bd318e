import { deepEqual } from 'node:assert/strict';
import { setTimeout as sleep } from 'node:timers/promises';
import type { FrameLocator, Locator, Page } from 'playwright-core';
import type { ConsoleEntry } from '../../simulator/server/consoleEntry.ts';

/** Drawing a page takes a busy machine its time. */
export const kPatience = 30_000;

/** One device on the workbench: what a player sees and does there, and the switches beside it. */
export class Device {
  readonly page: Page;
  readonly name: string;
  /** The app itself, for whatever the methods below do not cover. */
  readonly app: FrameLocator;
  private readonly panel: Locator;
  private readonly pictures: string;

  /** `pictures` is how the paths of this device's pictures begin. */
  constructor(page: Page, name: string, pictures: string) {
    this.page = page;
    this.name = name;
    this.pictures = pictures;
    this.app = page.frameLocator(`iframe[title="${name}"]`);
    this.panel = page.getByRole('complementary', { name: 'Simulator' });
  }

  /** Waits until the text shows, wherever it stands: a header that has scrolled away is still there. */
  async sees(text: string | RegExp): Promise<void> {
    await this.app.getByText(text).filter({ visible: true }).first().waitFor();
  }

  /** Waits until the text is gone. */
  async seesNo(text: string | RegExp): Promise<void> {
    await this.app.getByText(text).first().waitFor({ state: 'hidden' });
  }

  /** Presses what carries this name, whether or not it calls itself a button. */
  press = (name: string): Promise<void> => this.touchable(name).click();

  /** Closes the dialog with this text whenever it comes, if it does: what comes by itself depends on what is known by then. */
  async closesWhenever(text: string): Promise<void> {
    await this.page.addLocatorHandler(this.app.getByText(text), () => this.press('Close'));
  }

  /** Presses what was pressed a moment ago, until the text shows: a button takes no second press within a second. */
  async pressAgain(name: string, text: string | RegExp): Promise<void> {
    const timeout = 1200;
    const press = async () => {
      // With the answer the button may go.
      await this.touchable(name)
        .click({ timeout })
        .catch(() => {});
      const answer = this.app.getByText(text).first();
      return answer.waitFor({ timeout }).then(
        () => true,
        () => false,
      );
    };
    await eventually(press, true);
  }

  async type(label: string, text: string): Promise<void> {
    await this.app.getByLabel(label).or(this.app.getByPlaceholder(label)).first().fill(text);
  }

  /** Turns a switch of the panel: `set('Language', 'Deutsch')`. */
  async set(name: string, option: string): Promise<void> {
    await this.openPanel();
    const menu = this.panel.getByRole('combobox', { name, exact: true });
    const segment = this.panel.getByRole('radiogroup', { name, exact: true }).getByText(option, { exact: true });
    await menu.or(segment).first().waitFor();
    await ((await menu.count()) ? menu.selectOption({ label: option }) : segment.click());
    // The app hears of it a moment after the panel, and what comes next must not overtake that.
    const isOnline = () => this.app.locator('html').evaluate(() => navigator.onLine);
    if (name === 'Network') await eventually(isOnline, option === 'Online');
  }

  /** Closes the app and starts it again, with this button of the panel. What the last page showed is gone by then. */
  async restart(button = 'Start again'): Promise<void> {
    await this.openPanel();
    await this.app.locator('html').evaluate(page => page.setAttribute('data-closed', ''));
    await this.panel.getByRole('button', { name: button }).click();
    await this.app.locator('html:not([data-closed])').waitFor({ state: 'attached' });
  }

  /** The hardware's back button, once nothing new is on screen that nobody can have seen: that takes no presses yet. */
  async back(): Promise<void> {
    await this.openPanel();
    await eventually(() => this.app.getByTestId('early-presses').count(), 0);
    await this.panel.getByRole('button', { name: 'Back' }).click();
  }

  /** Opens a link as another app would. */
  async openLink(url: string): Promise<void> {
    await this.openPanel();
    await this.panel.getByRole('textbox', { name: 'Link' }).fill(url);
    await this.panel.getByRole('button', { name: 'Open', exact: true }).click();
  }

  private touchable(name: string): Locator {
    const { app } = this;
    const roles = (['button', 'radio', 'tab', 'link', 'checkbox', 'switch'] as const).map(role =>
      app.getByRole(role, { name, exact: true }),
    );
    const either = roles.reduce((one, other) => one.or(other), app.getByText(name, { exact: true }));
    // The same may stand on the page below.
    return either.filter({ visible: true }).first();
  }

  /** Calls a control of the simulated server: `server('PUT', 'faults', { route: '*', status: 503 })`. */
  async server(method: string, path: string, data?: object): Promise<unknown> {
    const response = await this.page.request.fetch(`/simulator/${path}`, { method, data });
    if (!response.ok()) throw new Error(`${method} ${path}: ${response.status()} ${await response.text()}`);
    return response.json();
  }

  /** The server hears of such requests only once the function that comes back is called: `holdBack('POST hubix/games')`. */
  async holdBack(title: string): Promise<() => void> {
    const [method, path] = title.split(' ');
    const { promise, resolve } = Promise.withResolvers<void>();
    await this.page.route(`**/api/${path}`, async route => {
      if (route.request().method() === method) await promise;
      await route.continue();
    });
    return resolve;
  }

  /** Every line that the server's console holds. */
  received = async (kind?: ConsoleEntry['kind']): Promise<ConsoleEntry[]> =>
    ((await this.server('GET', 'console')) as ConsoleEntry[]).filter(entry => !kind || entry.kind === kind);

  /** Waits until nothing moves any more, but for what never ends. */
  rests = (): Promise<void> => comeToRest(this.app);

  /** Waits until the app also asks the server for nothing more: whatever was to come of itself has come. */
  async settles(): Promise<void> {
    const quietFor = 3;
    let [seen, quiet] = [-1, 0];
    while (quiet < quietFor) {
      await this.rests();
      const count = await this.countOf();
      quiet = count === seen ? quiet + 1 : 0;
      seen = count;
    }
  }

  /** How often the app has asked the server for something: `countOf('POST hubix/games')`. */
  countOf = async (title?: string, status?: number): Promise<number> =>
    (await this.server('POST', 'count', { title, status })) as number;

  /** Keeps a picture of the screen in `dist/flows/`, once it has come to rest; at once of what soon goes by itself. */
  async picture(name: string, { isPassing = false } = {}): Promise<void> {
    await this.page.evaluate(() => document.fonts.ready);
    if (!isPassing) await this.rests();
    await this.page.locator(`iframe[title="${this.name}"]`).screenshot({ path: `${this.pictures}-${name}.png` });
  }

  /** The panel beside the devices, open at this device's own switches or at the server's. */
  async openPanel(tab: string = this.name): Promise<Locator> {
    const plate = this.page.getByRole('main').getByRole('button', { name: this.name });
    await plate.click();
    await this.panel.getByRole('tab', { name: tab }).click();
    return this.panel;
  }

  /** Those on screen, whichever lies on top. */
  countDialogs = (): Promise<number> => this.app.getByTestId('app_standard_dialog').count();
}

/** Waits until nothing moves on a page any more, but for what never ends. */
export const comeToRest = (page: Pick<Page, 'locator'> | FrameLocator): Promise<void> =>
  page.locator('body').evaluate(becomeStill);

/** Runs in the page itself: animations change styles frame by frame, or are the style sheets' own. */
async function becomeStill(body: HTMLElement | SVGElement): Promise<void> {
  const [kStill, kLongest] = [120, 1200];
  const begun = performance.now();
  let lastChange = begun;
  const observer = new MutationObserver(() => (lastChange = performance.now()));
  observer.observe(body, { attributes: true, childList: true, subtree: true });
  const isMoving = (animation: Animation) =>
    animation.playState === 'running' && Number.isFinite(animation.effect?.getComputedTiming().endTime);
  const rests = () => performance.now() - lastChange > kStill && !document.getAnimations().some(isMoving);
  while (!rests() && performance.now() - begun < kLongest) await new Promise(resolve => setTimeout(resolve, 30));
  observer.disconnect();
}

/** Asks again until the answer is the expected one, and fails with the last difference. */
export async function eventually<T>(ask: () => Promise<T>, expected: T): Promise<void> {
  for (const end = Date.now() + kPatience; ; await sleep(50)) {
    const answer = await ask();
    try {
      return deepEqual(answer, expected);
    } catch (difference) {
      if (Date.now() > end) throw difference;
    }
  }
}
