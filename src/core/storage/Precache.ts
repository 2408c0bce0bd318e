import type { AsyncStorage } from '@react-native-async-storage/async-storage';
import type { LoggingService } from '../logging/LoggingService';
import { jsonOrText } from '../utils/jsonOrText';
import type { LocalStorageService } from './LocalStorageService';
import { deviceOwnedPart } from './ownedFields';
import { Patience, readPatiently } from './patience';
import type { PersistedStores } from './PersistedStores';
import { readRows } from './readRows';
import { ignore } from './StorageQueue';

/** What stores find when they start: their rows are read in batches, one at the launch, others when more stores are bound. */
export class Precache {
  /** By key, what settles when its batch has been read. */
  private readonly readings = new Map<string, Promise<void>>();
  private readonly blobs = new Map<string, unknown>();
  /** Blobs of stores that were not bound yet when their player went. */
  private readonly leftBehind = new Map<string, unknown>();
  /** Rows that could not be read and may be sound: nothing is written over them. */
  private readonly unread = new Set<string>();

  constructor(
    private readonly storage: LocalStorageService,
    private readonly stores: PersistedStores,
    private readonly loggingService: LoggingService,
  ) {}

  get whenRead(): Promise<unknown> {
    return Promise.all(this.readings.values());
  }

  /** Settles when the row of this store is there, if it is bound. */
  read(key: string): Promise<void> | undefined {
    const keys = this.storage.kLocalStorageKeys.filter(each => !this.readings.has(each));
    if (keys.length > 0) {
      const reading = this.readBatch(keys);
      for (const each of keys) this.readings.set(each, reading);
    }
    return this.readings.get(key);
  }

  isUnread(key: string): boolean {
    return this.unread.has(key);
  }

  /** Each blob is served once. */
  take(key: string): unknown {
    const blob = this.blobs.get(key);
    this.blobs.delete(key);
    return blob;
  }

  set(key: string, blob: unknown): void {
    this.blobs.set(key, blob);
  }

  clear(): void {
    this.blobs.clear();
  }

  /** What lay unread under these keys has been removed. */
  forgetUnread(isGone: (key: string) => boolean): void {
    for (const key of this.unread) if (isGone(key)) this.unread.delete(key);
  }

  /** Stores that have not been restored yet will find only the device's part of their blobs, which is answered. */
  forgetPlayer(): readonly (readonly [key: string, blob: unknown])[] {
    for (const [key, blob] of this.blobs) this.blobs.set(key, deviceOwnedPart(key, blob));
    return [...this.blobs].filter(([, blob]) => blob !== null);
  }

  /**
   * Answers what remembers the rows of stores that are yet to be bound, right before they are removed: these still find
   * what belongs to the device.
   */
  rememberUnbound(): (storage: AsyncStorage) => Promise<void> {
    const known = new Set(this.readings.keys());
    return async storage => {
      const keys = (await storage.getAllKeys()).filter(key => !known.has(key));
      const texts = await readRows(storage, keys).catch(() => ({}));
      for (const [key, text] of Object.entries(texts)) this.leftBehind.set(key, jsonOrText(text));
    };
  }

  private async readBatch(keys: readonly string[]): Promise<void> {
    const { name: owner } = this.storage;
    // Where the first batch could not be read, the next one tells whose rows these are.
    const wanted = this.unread.has(owner) ? [owner, ...keys] : keys;
    const { rows, isRestBroken } = await readPatiently(each => this.storage.getAll(each), wanted);
    const areTheirs = wanted === keys || (Object.hasOwn(rows, owner) && this.storage.meetOwner(rows[owner]));
    if (areTheirs) this.unread.delete(owner);
    for (const key of keys) {
      if (!areTheirs) this.leave(key);
      else if (Object.hasOwn(rows, key)) this.blobs.set(key, rows[key]);
      else if (isRestBroken) this.drop(key);
      else this.leave(key);
    }
    this.takeOverLeftBehind(keys);
  }

  private drop(key: string): void {
    this.loggingService.error(`LocalStorageService lost row ${key}`, 'It could not be read, while others could');
    this.stores.damaged.add(key);
    this.storage.remove(key).catch(ignore);
  }

  /** The next start may read it. */
  private leave(key: string): void {
    this.stores.damaged.add(key);
    this.unread.add(key);
  }

  private takeOverLeftBehind(keys: readonly string[]): void {
    for (const key of keys) {
      const part = deviceOwnedPart(key, this.leftBehind.get(key));
      // By a second try the store may hold something newer.
      const save = async () => (this.stores.has(key) ? this.stores.save(key) : this.storage.set(key, part));
      if (part) new Patience().with(save).catch(ignore);
      this.leftBehind.delete(key);
    }
  }
}
