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

/** Where the panel reads what the app shares with the native part. */
export const kSharedValues = 'sharedValues';
/** What the device's home screen shows of the app, and what was pushed while it was closed. */
export const kIconBadge = 'iconBadge';
export const kWidgetData = 'widgetData';
export const kWaitingPush = 'waitingPush';

/** Small texts kept on one device, for native modules and the device's own settings. */
export class DeviceStorage {
  readonly prefix: string;

  constructor(readonly deviceId: string) {
    this.prefix = `device-${deviceId}/`;
  }

  get = (key: string): string | null => shared.getItem(this.prefix + key);
  set = (key: string, value: string): void => shared.setItem(this.prefix + key, value);
  remove = (key: string): void => shared.removeItem(this.prefix + key);

  /** Calls the listener when another page changes the value. Answers how to stop. */
  watch(key: string, listener: (value: string | null) => void): () => void {
    const hear = (event: StorageEvent) => event.key === this.prefix + key && listener(event.newValue);
    globalThis.addEventListener?.('storage', hear);
    return () => globalThis.removeEventListener('storage', hear);
  }

  /** Leaves the device as a new installation finds it; its settings stay. */
  async erase(): Promise<void> {
    for (const key of Object.keys(shared))
      if (key.startsWith(this.prefix) && key !== `${this.prefix}settings`) shared.removeItem(key);
    const databases = await indexedDB.databases();
    const own = databases.flatMap(({ name }) => (name?.startsWith(this.prefix) ? [name] : []));
    await Promise.all(own.map(name => settled(indexedDB.deleteDatabase(name))));
  }
}

const settled = (request: IDBOpenDBRequest) =>
  new Promise<void>((resolve, reject) => {
    request.addEventListener('success', () => resolve());
    request.addEventListener('error', () => reject(request.error ?? new Error('The database stays')));
  });

/** The device that this page plays: `?device=b` is another one, with storage, ids and settings of its own. */
export const deviceId: string = new URLSearchParams(globalThis.location?.search ?? '').get('device') ?? 'a';

export const deviceStorage = new DeviceStorage(deviceId);

/** Gives the databases of this page names of its device's own. Call before anything opens one. */
export function keepDatabasesApart(): void {
  const open = indexedDB.open.bind(indexedDB);
  const deleteDatabase = indexedDB.deleteDatabase.bind(indexedDB);
  indexedDB.open = (name, version) => open(deviceStorage.prefix + name, version);
  indexedDB.deleteDatabase = name => deleteDatabase(deviceStorage.prefix + name);
}
