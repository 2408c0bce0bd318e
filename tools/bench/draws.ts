import { launchBrowser } from '../flows/browser';
import type { Device } from '../flows/Device';
import { openStage } from '../flows/openStage';
import { quietSwitches } from '../flows/quietSwitches';
import { serveBuiltApp } from '../flows/serveBuiltApp';
import type { Bench } from './Bench';
import budget from './budget.json';
import { countDraws } from './countDraws';

type Way = keyof typeof budget.drawnAgain;

/** What comes from the server meanwhile is drawn, too: the quietest of these rounds counts. */
const kRounds = 3;

/** In this order each way begins where the last one has ended, the first one when the app starts. */
const ways: Readonly<Record<Way, (device: Device) => Promise<unknown>>> = {
  'the start to home': async () => {},
  'home to profile': ({ app }) => app.getByRole('button', { name: /^Maya/ }).first().click(),
  'profile to settings': device => device.press('Settings'),
  'settings back to profile': device => device.back(),
  'profile back home': device => device.back(),
  'home to the board': device => device.press('78 – 101'),
  'the board back home': device => device.back(),
};

/** Since it was asked last. */
const takeCount = ({ app }: Device): Promise<number> =>
  app.locator('body').evaluate(() => {
    const page = window as unknown as { drawnAgain: number };
    const count = page.drawnAgain;
    page.drawnAgain = 0;
    return count;
  });

async function countAll(): Promise<ReadonlyMap<string, number>> {
  const [server, browser] = await Promise.all([serveBuiltApp(process.cwd()), launchBrowser()]);
  const context = await browser.newContext({
    baseURL: server.resolvedUrls!.local[0]!,
    viewport: { width: 1600, height: 1060 },
  });
  await context.addInitScript(countDraws);
  const stage = openStage(await context.newPage(), context, '');
  for (const quiet of quietSwitches) await stage.turn(...quiet);
  const least = new Map<string, number>();
  for (let round = 0; round < kRounds; round += 1) {
    const device = await stage.play('Phone');
    for (const [way, go] of Object.entries(ways)) {
      await go(device);
      await device.settles();
      least.set(way, Math.min(least.get(way) ?? Infinity, await takeCount(device)));
    }
  }
  await browser.close();
  await server.close();
  return least;
}

let counted: ReturnType<typeof countAll> | undefined;

/** Does not depend on the machine, unlike the time that a way takes. */
export default Object.entries(budget.drawnAgain).map(([way, baseline]) => ({
  name: `Drawn again from ${way}`,
  baseline: 'the budget in budget.json',
  aim: 1.2,
  isLimit: true,
  unit: 'components',
  run: async () => ({ ours: (await (counted ??= countAll())).get(way)!, baseline }),
})) satisfies Bench[];
