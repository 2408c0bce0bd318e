import type { Device } from './Device.ts';

/** Where there is something of a player: on the screen, in the stores' memory or in the page's storage. */
export const tracesOf = (device: Device, traces: RegExp): Promise<string[]> =>
  device.app.locator('body').evaluate(searchPage, traces.source);

/** Runs in the app's own page, with nothing but what stands in it. */
async function searchPage(body: HTMLElement | SVGElement, pattern: string): Promise<string[]> {
  const { DependencyContainer } = globalThis as unknown as { DependencyContainer: { instances: object[] } };

  const settled = <T>(request: IDBRequest<T>) =>
    new Promise<T>((resolve, reject) => {
      request.addEventListener('success', () => resolve(request.result));
      request.addEventListener('error', () => reject(request.error ?? new Error('The database is shut')));
    });
  const readDatabase = async (name: string) => {
    // The device gives each name a prefix of its own, which is there already.
    const database = await settled(indexedDB.open(name.slice(name.indexOf('/') + 1)));
    const stores = [...database.objectStoreNames];
    const rows = stores.map(store => settled(database.transaction(store).objectStore(store).getAll()));
    return Promise.all(rows).finally(() => database.close());
  };
  const databases = (await indexedDB.databases()).map(({ name }) => readDatabase(name!));

  const waiting: [place: string, value: unknown][] = [
    ['screen', body.textContent],
    ['localStorage', Object.entries(localStorage)],
    ['indexedDB', await Promise.all(databases)],
    ...DependencyContainer.instances.map((store): [string, object] => [store.constructor.name, store]),
  ];
  const seen = new Set<unknown>([globalThis]);
  /** MobX counts reactions: sooner or later that is also the number of a player. */
  const runNumbers = new Set<string | symbol>(['runId_', 'lastAccessedBy_']);
  const found: string[] = [];
  for (let next = waiting.pop(); next; next = waiting.pop()) {
    const [place, value] = next;
    if (typeof value === 'string' || typeof value === 'number') {
      if (new RegExp(pattern, 'i').test(String(value))) found.push(`${place}: ${String(value).slice(0, 200)}`);
    }
    if (typeof value !== 'object' || value === null || value instanceof Node || seen.has(value)) continue;
    seen.add(value);
    if (value instanceof Map || value instanceof Set) waiting.push([place, [...value.entries()]]);
    for (const key of Reflect.ownKeys(value)) {
      if (runNumbers.has(key)) continue;
      waiting.push([`${place}.${String(key)}`, Reflect.getOwnPropertyDescriptor(value, key)?.value]);
    }
  }
  return found;
}
