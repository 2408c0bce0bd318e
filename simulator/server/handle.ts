import { maskedRecord } from '@/core/analytics/maskedRecord';
import { compileRoutes, findRoute } from './router';
import { Answer, type Request, type Service } from './service';
import { currentWorld, type Fault } from './worlds';

const files = import.meta.glob<{ default: Service }>(['./services/*.ts', '!./services/*.test.ts']);

/** A file that does not load is reported, and the other services answer all the same. */
const loaded = await Promise.all(
  Object.entries(files).map(([path, load]) =>
    load().then(
      file => [file.default],
      (error: unknown) => {
        console.error(`${path} does not load:`, error);
        return [];
      },
    ),
  ),
);

export const services: readonly Service[] = loaded.flat();
export const routes = compileRoutes(services);

type RawRequest = Omit<Request, 'params'> & {
  /** Below `/api/`, still encoded. */
  readonly path: string;
  readonly device?: string;
};

/** The answer to one request of the app; nothing where the connection is to be cut. */
export async function handle(raw: RawRequest): Promise<Answer | undefined> {
  const world = currentWorld();
  world.host = raw.headers.host ?? world.host;
  const begun = performance.now();
  const found = findRoute(routes, raw.method, raw.path);
  const fault = takeFault(world.faults, found?.route.name ?? `${raw.method} ${raw.path}`);
  const { starts } = world;
  // Read here, since a test's own clock takes its place.
  if (fault?.delay) await new Promise(resolve => setTimeout(resolve, fault.delay));
  // The world in which this was asked is gone.
  if (world.starts !== starts) return undefined;

  const done = !fault || fault.isDone || fault.status === undefined ? await ask(found, raw) : undefined;
  if (world.starts !== starts) return undefined;
  const answer = fault?.status === undefined ? done : broken(fault.status);
  world.note({
    kind: 'request',
    title: `${raw.method} ${raw.path}`,
    status: answer?.status ?? 0,
    duration: Math.round(performance.now() - begun),
    device: raw.device,
    details: {
      query: raw.query,
      body: readableRequest(raw.body),
      answer: readable(answer?.body),
      headers: raw.headers,
    },
  });
  return answer;
}

/** Servers and proxies read no longer addresses. */
const kLongestQuery = 8000;

async function ask(found: ReturnType<typeof findRoute>, raw: RawRequest): Promise<Answer> {
  if (new URLSearchParams(raw.query).toString().length > kLongestQuery)
    return new Answer(414, { message: 'The address is too long' });
  if (!found) return new Answer(404, { message: `No service of the simulator answers ${raw.method} ${raw.path}` });
  try {
    const result = await found.route.handler({ ...raw, params: found.params });
    return result instanceof Answer ? result : new Answer(200, result);
  } catch (error) {
    currentWorld().note({ kind: 'server', title: `${found.route.name} failed: ${String(error)}`, status: 500 });
    return new Answer(500, { message: String(error) });
  }
}

/** Nobody reads here what analytics are to keep encrypted. */
const readableRequest = (body: unknown) => {
  const { data } = Object(body) as { data?: unknown };
  return Array.isArray(data) ? { ...Object(body), data: data.map(maskedRecord) } : body;
};

/** As JSON a picture would be thousands of numbers. */
const readable = (body: unknown) => (body instanceof Uint8Array ? `${body.length} bytes` : body);

/** What the network of a hotel answers to everything until its guest has signed in. */
const kHotelPage = '<!doctype html><title>Welcome</title><p>Sign in to use the network of this hotel.</p>';

function broken(status: number): Answer | undefined {
  if (status === 0) return undefined;
  return new Answer(status, status === 200 ? kHotelPage : { message: 'Switched to fail' });
}

/** The first fault switched on for a route; one that counts is used up. */
function takeFault(faults: Fault[], name: string): Fault | undefined {
  const index = faults.findIndex(fault => fault.route === name || fault.route === '*');
  const fault = faults[index];
  if (fault?.times !== undefined && --fault.times <= 0) faults.splice(index, 1);
  return fault;
}
