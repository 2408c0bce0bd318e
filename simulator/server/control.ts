/*
 * Maps calls, each named by its method and path, to functions that read or change the current
 * world. Those that change the world or a switch answer with the whole state afterwards, so the
 * panel needs no second request. When the clock's offset is set, or a switch has moved it, the
 * services that listen for it are told before the answer is made.
 */
import { languages } from '../rules/letters';
import { friendlyWordsOf, wordsOf } from '../rules/words/wordsOf';
import { routes, services } from './handle';
import { playerCalled } from './players';
import { refuse, type Request } from './service';
import { storedSessionOf } from './storedSession';
import { currentWorld, scenarios, type Fault, type Scenario } from './worlds';

/** What the panel shows of the server. */
const state = () => {
  // Switches are read anew at each call, and services without any are left out.
  const { scenario, clockOffset, faults } = currentWorld();
  return {
    scenario,
    scenarios,
    clockOffset,
    faults,
    routes: routes.map(route => route.name).sort(),
    services: services
      .filter(({ switches }) => switches)
      .map(({ title, switches = {} }) => ({
        title,
        switches: Object.entries(switches).map(([name, { kind, read, options }]) => ({
          name,
          kind,
          options,
          value: read(),
        })),
      })),
  };
};
export type ServerState = ReturnType<typeof state>;

const tellOfClock = (): void => {
  for (const { clockMoved } of services) clockMoved?.();
};

async function turnSwitch({ service, name, value }: { service: string; name: string; value: unknown }) {
  const found = services.find(({ title }) => title === service)?.switches?.[name];
  if (!found) return refuse(404, { message: `${service} has no switch ${name}` });
  // A switch without a list of options takes any value here.
  const isChoice = !found.options || found.options.includes(value as string);
  if (!isChoice) return refuse(400, { message: `${name} can be ${found.options!.join(', ')}` });
  const { clockOffset } = currentWorld();
  await found.write(value as never);
  // Writing a switch may itself move the clock, so the offset from before the write is compared
  // with the one after it.
  if (currentWorld().clockOffset !== clockOffset) tellOfClock();
  return state();
}

/** What a device has been installed with: its list of words, and those that its bot lays. */
const wordFiles = Object.fromEntries(
  languages.flatMap(language => [
    [`GET words/${language}`, async () => new Uint8Array((await wordsOf(language)).edges.buffer)],
    [`GET everyday/${language}`, async () => [...(await friendlyWordsOf(language))]],
  ]),
);

/** The calls under `/simulator/`: for the panel and for tests, never for the app. */
export const controls: Record<string, (request: Pick<Request, 'body'>) => unknown> = {
  'GET state': state,
  'GET console': () => currentWorld().entries,
  /** How many requests were answered: all, or those with this title and status. The whole console is long. */
  'POST count': ({ body }) => {
    const { title, status } = (body ?? {}) as { title?: string; status?: number };
    // A missing title or status is replaced by the entry's own, which then matches itself. An
    // empty body thus counts all requests.
    return currentWorld().entries.filter(
      entry =>
        entry.kind === 'request' && entry.title === (title ?? entry.title) && entry.status === (status ?? entry.status),
    ).length;
  },
  'POST reset': ({ body }) => {
    const scenario: Scenario = body?.scenario ?? 'everyday';
    // Checked before the reset, so an unknown name leaves the world as it was.
    if (!(scenario in scenarios)) return refuse(404, { message: `No scenario is called ${scenario}` });
    currentWorld().reset(scenario);
    return state();
  },
  'PUT faults': ({ body }) => {
    const fault = body as Fault;
    const world = currentWorld();
    // A route has one fault at most: the new one replaces the old. One with neither a status nor a
    // delay only removes it; a delay of 0 counts as none.
    const others = world.faults.filter(({ route }) => route !== fault.route);
    world.faults = fault.status === undefined && !fault.delay ? others : [...others, fault];
    return state();
  },
  'DELETE faults': () => {
    currentWorld().faults = [];
    return state();
  },
  'PUT clock': ({ body }) => {
    // A missing offset, or one that is not a number, becomes 0 and so takes the shift away.
    currentWorld().clockOffset = Number(body.offset) || 0;
    tellOfClock();
    return state();
  },
  'PUT switch': ({ body }) => turnSwitch(body),
  'POST session': ({ body }) => {
    const player = playerCalled(body?.name);
    return player ? storedSessionOf(player) : refuse(404, { message: `Nobody is called ${body?.name}` });
  },
  ...wordFiles,
};
