// @vitest-environment jsdom
/**
 * Requests go wrong for a while as the app starts, and all others are answered. Ten minutes later, with the app in front all
 * the time, home, the tabs and the stores must hold what they hold after an undisturbed start, and at no moment may home or
 * a tab have denied what the player has. `npm test` disturbs some requests of a first sign-in together; a longer run is for
 * you, and disturbs each alone:
 *
 *   OUTAGE_KIND=late npx vitest run src/app/outages.test.tsx
 *                                    refused | watched | late | silent, or several with commas
 *   OUTAGE_PLAYER=known …            maya | newcomer | known (a second start), or several with commas
 *   OUTAGE_ONLY='collections' …      requests whose name fits, instead of those that tell most: '' for all
 *
 * It says of each request what it has cost, and in brackets what was only different.
 */
import { afterAll, expect, it } from 'vitest';
import { judge } from '../../tools/test/outages/judge';
import { isReport, type Kind, kinds } from '../../tools/test/outages/kinds';
import { completeDom } from '../../tools/test/outages/screen';
import { type Player, visit, type Visit } from '../../tools/test/outages/visit';
import { phone } from '../../tools/test/player';

const { OUTAGE_KIND, OUTAGE_ONLY, OUTAGE_PLAYER } = process.env;
const isLong = [OUTAGE_KIND, OUTAGE_ONLY, OUTAGE_PLAYER].some(choice => choice !== undefined);

completeDom();
afterAll(phone.server.close);

/** The machine's clock: the tests' own stands most of the time. */
const clock = process.hrtime.bigint.bind(process.hrtime);
const begun = clock();
function log(...lines: readonly string[]): void {
  const seconds = Number((clock() - begun) / 1_000_000_000n);
  if (isLong) process.stderr.write(`${seconds} s: ${lines.join('\n      ')}\n`);
}

const maya: Player = { scenario: 'everyday' };

async function playerCalled(name: string): Promise<Player> {
  if (name !== 'known') return name === 'maya' ? maya : { scenario: name };
  await visit(maya, kinds.refused);
  return { ...maya, takeKeptPhone: await phone.copyStorage() };
}

/** What a disturbed visit has cost. */
async function faultsOf(
  title: string,
  player: Player,
  kind: Kind,
  sound: readonly Visit[],
  isDisturbed: RegExp | string,
) {
  const isMeant = (name: string) =>
    typeof isDisturbed === 'string' ? name === isDisturbed : !isReport(name) && isDisturbed.test(name);
  const { faults, differences } = judge(await visit(player, kind, isMeant), sound, Boolean(player.takeKeptPhone));
  log(title, ...faults, ...differences.map(each => `(${each})`));
  return faults.length > 0 ? [`${title}: ${faults.join('; ')}`] : [];
}

async function disturbEachAlone(): Promise<readonly string[]> {
  const found: string[] = [];
  for (const who of OUTAGE_PLAYER?.split(',') ?? ['maya']) {
    const player = await playerCalled(who);
    const sound = [
      await visit(player, kinds.refused),
      await visit(player, kinds.refused),
      await visit(player, kinds.late),
    ];
    const names = [...new Set(sound.slice(0, 2).flatMap(({ requests }) => [...requests]))].filter(
      each => !isReport(each),
    );
    log(`${who} asks for`, ...names);
    for (const kind of (OUTAGE_KIND?.split(',') ?? Object.keys(kinds)) as (keyof typeof kinds)[]) {
      const wanted = OUTAGE_ONLY === undefined ? kinds[kind].usual : new RegExp(OUTAGE_ONLY);
      for (const name of names.filter(each => wanted.test(each)))
        found.push(...(await faultsOf(`${who} | ${kind} | ${name}`, player, kinds[kind], sound, name)));
    }
  }
  return found;
}

/** They bring most of what home and the tabs show, and a launch asks for them once. */
const kTogether =
  /config|ClientData$|assignments|collections|custom_tiles$|achievements|coin_products|varying|daily_challenges|Minigame/;

async function disturbSomeTogether(): Promise<readonly string[]> {
  const sound = [await visit(maya, kinds.refused), await visit(maya, kinds.refused)];
  return faultsOf('refused', maya, kinds.refused, sound, kTogether);
}

it('an outage at the start costs nothing that lasts', { timeout: 7_200_000 }, async () => {
  expect(await (isLong ? disturbEachAlone() : disturbSomeTogether())).toEqual([]);
});
