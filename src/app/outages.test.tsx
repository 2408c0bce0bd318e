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
 *   OUTAGE_TOGETHER=8 …              so many at a time, and each alone only where that has cost something
 *
 * It says of each request what it has cost, and in brackets what was only different.
 */
import { afterAll, expect, it } from 'vitest';
import { completeDom } from '../../tools/test/completeDom';
import { judge } from '../../tools/test/outages/judge';
import { isReport, kinds } from '../../tools/test/outages/kinds';
import { type Player, visit, type Visit } from '../../tools/test/outages/visit';
import { phone } from '../../tools/test/player';

const { OUTAGE_KIND, OUTAGE_ONLY, OUTAGE_PLAYER, OUTAGE_TOGETHER = '1' } = process.env;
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

type Names = readonly string[];

/** A player and their sound visits. */
interface Measure {
  readonly who: string;
  readonly player: Player;
  readonly sound: readonly Visit[];
}

const namesIn = (visits: readonly Visit[], wanted: RegExp): Names =>
  [...new Set(visits.flatMap(({ requests }) => [...requests]))].filter(name => !isReport(name) && wanted.test(name));

/** What it has cost that these requests went wrong together. */
async function faultsOf(names: Names, kind: keyof typeof kinds, { who, player, sound }: Measure): Promise<Names> {
  const disturbed = await visit(player, kinds[kind], name => names.includes(name));
  const { faults, differences } = judge(disturbed, sound, Boolean(player.takeKeptPhone));
  const title = `${who} | ${kind} | ${names.join(', ')}`;
  log(title, ...faults, ...differences.map(each => `(${each})`));
  return faults.length > 0 ? [`${title}: ${faults.join('; ')}`] : [];
}

/** Behind a sign-in that fails nothing else is asked for. */
const isOfSignIn = (name: string): boolean => /vessik|sessions|pre_auth/.test(name);

function* groupsOf(names: Names): Generator<Names> {
  const most = Number(OUTAGE_TOGETHER);
  yield* names.filter(isOfSignIn).map(name => [name]);
  const others = names.filter(name => !isOfSignIn(name));
  for (let from = 0; from < others.length; from += most) yield others.slice(from, from + most);
}

async function disturbAll(): Promise<Names> {
  const found: string[] = [];
  for (const who of OUTAGE_PLAYER?.split(',') ?? ['maya']) {
    const player = await playerCalled(who);
    const undisturbed = [await visit(player, kinds.refused), await visit(player, kinds.refused)];
    const measure = { who, player, sound: [...undisturbed, await visit(player, kinds.late)] };
    for (const kind of (OUTAGE_KIND?.split(',') ?? Object.keys(kinds)) as (keyof typeof kinds)[]) {
      const wanted = OUTAGE_ONLY === undefined ? kinds[kind].usual : new RegExp(OUTAGE_ONLY);
      for (const group of groupsOf(namesIn(undisturbed, wanted))) {
        const faults = await faultsOf(group, kind, measure);
        if (group.length === 1) found.push(...faults);
        else if (faults.length > 0) for (const name of group) found.push(...(await faultsOf([name], kind, measure)));
      }
    }
  }
  return found;
}

/** They bring most of what home and the tabs show, and a launch asks for them once. */
const telling = [
  /config/,
  /ClientData$/,
  /assignments/,
  /collections/,
  /custom_tiles$/,
  /achievements/,
  /coin_products/,
  /varying/,
  /daily_challenges/,
  /Minigame/,
];

async function disturbSome(): Promise<Names> {
  const sound = [await visit(maya, kinds.refused), await visit(maya, kinds.refused)];
  const groups = telling.map(name => namesIn(sound, name));
  expect(groups, 'requests by name').not.toContainEqual([]);
  return faultsOf(groups.flat(), 'refused', { who: 'maya', player: maya, sound });
}

it('an outage at the start costs nothing that lasts', { timeout: 7_200_000 }, async () => {
  expect(await (isLong ? disturbAll() : disturbSome())).toEqual([]);
});
