// @vitest-environment jsdom
/**
 * A phone may lose what it has stored, a row at a time. Whichever row that is, the app starts, has all else, and saves.
 * Each run damages some rows. By hand, each row alone in each way: a sixth of them, since one process has no room for more
 * starts of the app, or those with some names.
 *
 *   ROWS=1/6 npx vitest run src/app/storedRows.test.tsx
 *   ROWS='User|Login' …
 */
import { act, cleanup, render } from '@testing-library/react';
import { afterAll, afterEach, beforeAll, expect, it } from 'vitest';
import { ServiceTypes, type Token } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { phone } from '../../tools/test/player';
import { killApp, pass, turn } from '../../tools/test/playInMemory';
import { play } from '../../tools/test/players';

afterAll(phone.server.close);
afterEach(cleanup);

const replaced = (json: unknown, replace: (value: unknown) => unknown): unknown => {
  if (Array.isArray(json)) return json.map(each => replaced(each, replace));
  if (typeof json !== 'object' || json === null) return replace(json);
  return Object.fromEntries(Object.entries(json).map(([name, value]) => [name, replaced(value, replace)]));
};

/** What becomes of a row; nothing where it can't be read. */
const damages: Readonly<Record<string, (text: string) => string | undefined>> = {
  'can’t be read': () => undefined,
  'breaks off': text => text.slice(0, text.length / 2),
  'is a list': () => '[7,null]',
  'has members of other kinds': text => {
    const members = Object.entries(JSON.parse(text) as object);
    return JSON.stringify(
      Object.fromEntries(members.map(([name, value]) => [name, Array.isArray(value) ? 7 : [value]])),
    );
  },
  'has values of other kinds': text =>
    JSON.stringify(replaced(JSON.parse(text), value => (typeof value === 'string' ? 7 : 'hologram'))),
  'has nulls': text => JSON.stringify(replaced(JSON.parse(text), () => null)),
};
type Damage = keyof typeof damages;

let restore: () => Promise<void>;
let keys: readonly string[];
let rows: State;

type State = Readonly<Record<string, Readonly<Record<string, unknown>>>>;

/** Starts the app and draws home. Answers what the stores know by then, and what the player sees. */
async function look() {
  const { app, loginStore } = await play();
  const { DependencyContainer } = await import('@/core/container/DependencyContainer');
  const { toJson } = await import('@/core/model/mapping');
  const { App } = await import('@/app/App');
  await act(async () => void render(<App />));
  await act(() => pass(3 * kSecondInMillis));
  const { currentRoute } = app.get(ServiceTypes.Navigation);
  const stores = keys.map(key => [key, toJson(DependencyContainer.get(key as Token<object>))]);
  const seen = {
    isSignedIn: loginStore.isLoggedInToHubix,
    route: currentRoute,
    text: document.body.textContent ?? '',
    state: JSON.parse(JSON.stringify(Object.fromEntries(stores))) as State,
  };
  cleanup();
  killApp();
  return seen;
}

/** The app meets these rows, and the server, which has all that it knows. The next start does without the network. */
async function startTwice(damaged: ReadonlyMap<string, Damage>) {
  await restore();
  const { plainStorage, server, unreadableRows } = phone;
  server.world.faults = [];
  for (const [key, damage] of damaged) {
    const text = damages[damage]!((await plainStorage.getItem(key))!);
    if (text === undefined) unreadableRows.add(key);
    else await plainStorage.setItem(key, text);
  }
  const first = await look();
  server.world.faults = [{ route: '*', status: 0 }];
  const second = await look();
  return { first, second };
}

/** What every sound start has alike is the same here, too. */
let sound: Awaited<ReturnType<typeof startTwice>>[];

beforeAll(async () => {
  await phone.reset();
  turn('Goals', 'Maya’s progress', 'season');
  await play();
  await pass(10 * kSecondInMillis);
  killApp();
  // In the same order each time, so that six runs miss none.
  keys = (await phone.plainStorage.getAllKeys()).toSorted();
  restore = await phone.copyStorage();
  const texts = Object.entries(await phone.plainStorage.getMany([...keys]));
  rows = Object.fromEntries(texts.map(([key, text]) => [key, JSON.parse(text!) as State[string]]));
  // The very first start also compiles what home loads.
  await look();
  sound = [await startTwice(new Map()), await startTwice(new Map())];
}, 120_000);

const isEmpty = (value: unknown) => !value || JSON.stringify(value).length <= '{}'.length;
const sizeOf = (value: unknown) => (isEmpty(value) ? 0 : JSON.stringify(value).length);

/** Fields under sound keys that hold far less than was stored, and than after a sound start. All else may differ: the server's day goes on. */
const lostIn = (state: State, damaged: ReadonlyMap<string, Damage>): readonly string[] => {
  const [one, other] = sound.map(({ second }) => second.state) as [State, State];
  return keys
    .filter(key => !damaged.has(key))
    .flatMap(key =>
      Object.keys(one[key]!).flatMap(name => {
        const usual = Math.min(...[rows, one, other].map(each => sizeOf(each[key]![name])));
        const found = state[key]![name];
        return sizeOf(found) < usual / 2 ? `${key}.${name}: ${JSON.stringify(found)?.slice(0, 200)}` : [];
      }),
    );
};

async function check(damaged: ReadonlyMap<string, Damage>): Promise<void> {
  const [{ first: whole }] = sound as [(typeof sound)[number]];
  const { first, second } = await startTwice(damaged);
  expect([first.isSignedIn, first.route]).toEqual([true, whole.route]);
  for (const { text } of [first, second]) expect(text.length, text).toBeGreaterThan(whole.text.length / 2);
  expect(lostIn(second.state, damaged)).toEqual([]);
}

const kinds = Object.keys(damages);
const { ROWS } = process.env;

it.skipIf(ROWS).each([0, 1, 2, 3])('the app does without any row that it has stored (%s)', async turn => {
  const damaged = keys.flatMap((key, index) =>
    index % 4 === turn ? [[key, kinds[(index + turn) % kinds.length]!] as const] : [],
  );
  await check(new Map(damaged));
});

it.runIf(ROWS)('the app does without any single row', { timeout: 3_600_000 }, async () => {
  const [part, parts] = ROWS!.split('/').map(Number) as [number, number?];
  const wanted = keys.filter((key, index) => (parts ? index % parts === part % parts : new RegExp(ROWS!).test(key)));
  const failures: string[] = [];
  for (const [index, key] of wanted.entries()) {
    process.stderr.write(`${key}, ${index + 1} of ${wanted.length}\n`);
    for (const damage of kinds) {
      const fail = (error: unknown) => {
        failures.push(`${key} ${damage}: ${String(error)}`.slice(0, 2000));
        process.stderr.write(`${failures.at(-1)}\n`);
      };
      await check(new Map([[key, damage]])).catch(fail);
    }
  }
  expect(failures).toEqual([]);
});
