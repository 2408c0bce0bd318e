/*
 * Tests the simulator over real HTTP, with one server for the whole file and its world reset
 * before each test. `ask` calls the server as the app would, and `control` steers it as the panel
 * does, through paths beside the API. The test of the routes needs no server and calls the router
 * itself.
 */
import { afterAll, beforeEach, expect, it } from 'vitest';
import { startTestServer } from './testServer';
import { compileRoutes, findRoute } from './router';

const server = await startTestServer();
afterAll(server.close);
beforeEach(() => server.world.reset('everyday'));

/**
 * Reads each answer as JSON, so a route tested with it has to send some, errors included. The date
 * header shows the server's clock.
 */
const ask = async (path: string, init?: RequestInit) => {
  const response = await fetch(new URL(path, server.url), init);
  return { status: response.status, body: await response.json(), date: response.headers.get('date') };
};
const control = (path: string, method: string, body?: object) =>
  ask(`../simulator/${path}`, { method, body: JSON.stringify(body) });

it('refuses loudly what no service knows, and lists it', async () => {
  const { status, body } = await ask('hubix/nonsense?deep=1');
  // The message leaves out the query, which is found in the console's details instead.
  expect([status, body.message]).toEqual([404, 'No service of the simulator answers GET hubix/nonsense']);
  expect((await control('console', 'GET')).body.at(-1)).toMatchObject({
    kind: 'request',
    title: 'GET hubix/nonsense',
    status: 404,
    details: { query: { deep: '1' } },
  });
});

it('fails on demand, as often as asked, and moves its clock', async () => {
  await control('faults', 'PUT', { route: '*', status: 503, times: 1 });
  // The requests run one after the other: the first uses up the single fault, the second meets the
  // usual 404.
  expect([(await ask('any')).status, (await ask('any')).status]).toEqual([503, 404]);
  await control('faults', 'PUT', { route: 'GET any', status: 0 });
  // Status 0 stands for no answer at all, which `fetch` reports by rejecting with a TypeError.
  await expect(ask('any')).rejects.toThrow(TypeError);
  await control('faults', 'DELETE');

  await control('clock', 'PUT', { offset: 86_400_000 });
  // The clock moved by a day, 86,400,000 ms. The 400 seconds of slack cover the header's whole
  // seconds and the time that the request takes.
  expect(Date.parse((await ask('any')).date!) - Date.now()).toBeGreaterThan(86_000_000);
});

it('gives each test run a server of its own', async () => {
  await control('faults', 'PUT', { route: '*', status: 503 });
  // The cookie picks another world, which the fault does not reach, while requests without it
  // still fail.
  expect((await ask('any', { headers: { cookie: 'world=other' } })).status).toBe(404);
  expect((await ask('any')).status).toBe(503);
});

it('prefers a fixed segment to a named one, and decodes', () => {
  // The named route comes first on purpose, so that order alone cannot make the fixed one win.
  const routes = compileRoutes([
    { title: 'A', routes: { 'GET users/:id': () => 'named' } },
    { title: 'B', routes: { 'GET users/me': () => 'fixed' } },
  ]);
  expect(findRoute(routes, 'GET', 'users/me')?.route.name).toBe('GET users/me');
  // An encoded slash stays within its segment, as decoding follows the split. A plain one makes a
  // third segment, which fits no route.
  expect(findRoute(routes, 'GET', 'users/a%2Fb')?.params).toEqual({ id: 'a/b' });
  expect(findRoute(routes, 'GET', 'users/a/b')).toBeUndefined();
});

it('finds players on the panel by the name that they came with, also once they are renamed', async () => {
  const rename = (Username: string) =>
    control('switch', 'PUT', { service: 'Players', name: 'Player', value: { name: 'Leo', fields: { Username } } });
  expect((await rename('A&B #1')).status).toBe(200);
  // The second change still calls the player Leo, although the first has already replaced the
  // username.
  const { status, body } = await rename('A&B #2');
  const { switches } = body.services.find(({ title }: { title: string }) => title === 'Players');
  const { value } = switches.find(({ name }: { name: string }) => name === 'Player');
  const leo = value.find(({ name }: { name: string }) => name === 'Leo');
  expect([status, leo.fields.Username]).toEqual([200, 'A&B #2']);
});
