/** Without a browser's storage, as in unit tests, values live as long as the script. */
function memoryStorage(): Pick<Storage, 'getItem' | 'setItem' | 'removeItem'> {
  const values: Record<string, string> = {};
  return Object.defineProperties(values, {
    getItem: { value: (key: string) => values[key] ?? null },
    setItem: { value: (key: string, value: string) => void (values[key] = value) },
    removeItem: { value: (key: string) => delete values[key] },
  }) as never;
}

const shared = (globalThis.localStorage as Storage | undefined) ?? memoryStorage();

/** The device that this page plays: `?device=b` is another one, with storage and settings of its own. */
export const deviceId: string = new URLSearchParams(globalThis.location?.search ?? '').get('device') ?? 'a';

const prefix = `device-${deviceId}/`;

/** Small texts kept on this device, for native modules and the device's own settings. */
export const deviceStorage = {
  get: (key: string): string | null => shared.getItem(prefix + key),
  set: (key: string, value: string): void => shared.setItem(prefix + key, value),
  remove: (key: string): void => shared.removeItem(prefix + key),
  keys: (): string[] =>
    Object.keys(shared)
      .filter(key => key.startsWith(prefix))
      .map(key => key.slice(prefix.length)),
  /** Calls the listener when another page of this device changes the value. */
  watch(key: string, listener: (value: string | null) => void): void {
    globalThis.addEventListener?.('storage', event => {
      if (event.key === prefix + key) listener(event.newValue);
    });
  },
};

/** Gives the databases of this page names of this device's own. Call before anything opens one. */
export function keepDatabasesApart(): void {
  const open = indexedDB.open.bind(indexedDB);
  const deleteDatabase = indexedDB.deleteDatabase.bind(indexedDB);
  indexedDB.open = (name, version) => open(prefix + name, version);
  indexedDB.deleteDatabase = name => deleteDatabase(prefix + name);
}

/** Leaves the device as a new installation finds it; its settings stay. */
export async function eraseDevice(): Promise<void> {
  for (const key of deviceStorage.keys()) if (key !== 'settings') deviceStorage.remove(key);
  const databases = await indexedDB.databases();
  const own = databases.flatMap(({ name }) => (name?.startsWith(prefix) ? [name] : []));
  await Promise.all(own.map(name => settled(indexedDB.deleteDatabase(name))));
}

const settled = (request: IDBOpenDBRequest) =>
  new Promise<void>((resolve, reject) => {
    request.addEventListener('success', () => resolve());
    request.addEventListener('error', () => reject(request.error ?? new Error('The database stays')));
  });
