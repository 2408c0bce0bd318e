import { setTimeout as sleep } from 'node:timers/promises';
import { launchBrowser } from '../flows/browser';
import type { Device } from '../flows/Device';
import { openStage } from '../flows/openStage';
import { quietSwitches } from '../flows/quietSwitches';
import { serveBuiltApp } from '../flows/serveBuiltApp';
import { aheadOfMachine, setClockAhead } from '../test/clock';
import type { Bench } from './Bench';
import budget from './budget.json';
import { countDraws } from './countDraws';

type Way = keyof typeof budget.drawnAgain;

/** What comes from the server meanwhile is drawn, too: the quietest of these rounds counts. */
const kRounds = 3;
/** In milliseconds. By then all has come that waits for the launch to be over: no later way meets it. */
const kAlone = 10_000;

/** In this order each way begins where the last one has ended, the first one when the app starts. */
const ways: Readonly<Record<Way, (device: Device) => Promise<unknown>>> = {
  'the start to home': async () => {},
  'home left alone': () => sleep(kAlone),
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

/** What home shows depends on the hour. The game server runs in this process, beside benches that need its own clock. */
async function countAtOneHour(): Promise<ReadonlyMap<string, number>> {
  const MachineDate = Date;
  const ahead = aheadOfMachine();
  setClockAhead(ahead);
  try {
    return await countAll(ahead);
  } finally {
    globalThis.Date = MachineDate;
  }
}

async function countAll(ahead: number): Promise<ReadonlyMap<string, number>> {
  const [server, browser] = await Promise.all([serveBuiltApp(process.cwd()), launchBrowser()]);
  const context = await browser.newContext({
    baseURL: server.resolvedUrls!.local[0]!,
    viewport: { width: 1600, height: 1060 },
  });
  await context.addInitScript(setClockAhead, ahead);
  await context.addInitScript(countDraws);
  const stage = openStage(await context.newPage(), context, '');
  for (const quiet of quietSwitches) await stage.turn(...quiet);
  const least = new Map<string, number>();
  for (let round = 0; round < kRounds; round += 1) {
    const device = await stage.play('Phone');
    for (const [way, go] of Object.entries(ways)) {
      await go(device).catch(cause => {
        throw new Error(`Stuck on the way from ${way}`, { cause });
      });
      await device.settles();
      least.set(way, Math.min(least.get(way) ?? Infinity, await takeCount(device)));
    }
  }
  await browser.close();
  await server.close();
  return least;
}

let counted: ReturnType<typeof countAtOneHour> | undefined;

/** Does not depend on the machine, unlike the time that a way takes. */
export default Object.entries(budget.drawnAgain).map(([way, baseline]) => ({
  name: `Drawn again from ${way}`,
  baseline: 'the budget in budget.json',
  aim: 1.2,
  isLimit: true,
  unit: 'components',
  run: async () => ({ ours: (await (counted ??= countAtOneHour())).get(way)!, baseline }),
})) satisfies Bench[];
