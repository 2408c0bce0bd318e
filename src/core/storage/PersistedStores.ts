import { observable, runInAction } from 'mobx';
import type { LoggingService } from '../logging/LoggingService';
import type { Json } from '../model/mapping';
import { fieldsOf } from '../model/serialisable';
import { isObject } from '../utils/isObject';
import type { DoubtedCopies } from './DoubtedCopies';
import type { LocalStorageService } from './LocalStorageService';
import { PersistedStore } from './PersistedStore';
import type { SecureStorageService } from './SecureStorageService';
import type { StorageQueue } from './StorageQueue';

const kTag = 'LocalStorageService';

/** Restores stores from what the device has kept, and writes back what changes in them. */
export class PersistedStores {
  private readonly persisted = new Map<string, PersistedStore>();
  private readonly restored = observable.set<string>();
  /** Some of what was kept under these keys is gone. */
  readonly damaged = new Set<string>();
  private readonly doubted = new Map<string, DoubtedCopies>();

  constructor(
    private readonly storage: LocalStorageService,
    private readonly queue: StorageQueue,
    private readonly loggingService: LoggingService,
    private readonly secureStorageService: SecureStorageService,
  ) {}

  get all(): readonly PersistedStore[] {
    return [...this.persisted.values()];
  }

  has(key: string): boolean {
    return this.persisted.has(key);
  }

  /** Observable. */
  isRestored(key: string): boolean {
    return this.restored.has(key);
  }

  /** Their player leaves. */
  forgetCopies(): void {
    for (const copies of this.doubted.values()) copies.forget();
  }

  /** Writes all that the store holds. */
  save(key: string): void {
    this.persisted.get(key)?.save();
  }

  /** False when some of it could not be read. */
  async restore(key: string, store: object, context: object | null, writtenLast = false): Promise<boolean> {
    if (this.persisted.has(key)) return true;
    const isSamePlayer = this.storage.samePlayer();
    const hasSecrets = fieldsOf(store.constructor).some(field => field.secret);
    const secrets = hasSecrets ? await this.getSecrets(key) : null;
    const doubts = this.storage.isDoubted(key) ? await import('./DoubtedCopies') : undefined;
    const persisted = new PersistedStore(store, context);
    this.persisted.set(key, persisted);
    const stored = this.storage.takePrecached(key);
    const doubted = doubts && this.doubt(doubts.DoubtedCopies, key, store, stored);
    const blobs = [doubted?.own ?? stored, isSamePlayer() ? secrets : null].filter(blob => blob != null);
    const results = await Promise.all(runInAction(() => blobs.map(blob => this.restoreBlob(key, persisted, blob))));
    doubted?.follow(store);
    this.writeBack(key, persisted, writtenLast);
    if (!isSamePlayer()) persisted.save();
    runInAction(() => this.restored.add(key));
    return results.every(Boolean) && !this.damaged.has(key);
  }

  /** Nothing where the row holds none of the server's records. */
  private doubt(Copies: typeof DoubtedCopies, key: string, store: object, stored: unknown): DoubtedCopies | undefined {
    const trust = () => this.storage.trustCopies(key);
    const copies = new Copies(fieldsOf(store.constructor), isObject(stored) ? stored : {}, trust);
    if (copies.isEmpty) {
      trust();
      return undefined;
    }
    this.doubted.set(key, copies);
    return copies;
  }

  private restoreBlob(key: string, persisted: PersistedStore, blob: unknown): Promise<boolean> {
    return new Promise(resolve => {
      const handleMisfit = (error: unknown) => {
        this.loggingService.error(`${kTag} deserialize ${key}`, error);
        this.damaged.add(key);
        resolve(false);
      };
      const handleEnd = (error: unknown) => {
        // The record that a reference names may have gone: a step on the way to an error, not one itself.
        if (error) this.loggingService.leaveBreadcrumb('hydration failed', { error: String(error), key });
        resolve(!error);
      };
      try {
        persisted.restore(blob, handleEnd, handleMisfit);
      } catch (error) {
        handleMisfit(error);
      }
    });
  }

  private writeBack(key: string, persisted: PersistedStore, writtenLast: boolean): void {
    const name = `${kTag}.serialized ${key}`;
    const onError = (error: unknown) => this.loggingService.error(`${kTag} serialize ${key}`, error);
    const defer = (write: () => void) => this.queue.defer(write, writtenLast);
    const save = (json: Json) => {
      this.loggingService.info(kTag, `Serialized update to ${key}`);
      return this.storage.set(key, this.doubted.get(key)?.complete(json) ?? json);
    };
    this.loggingService.info(kTag, `Deserialized object ${key}`);
    persisted.keep('plain', { name, defer, save, onError });
    const saveSecrets = (json: Json) => this.setSecrets(key, json);
    persisted.keep('secret', { name: `${name} secrets`, defer, save: saveSecrets, onError });
  }

  /** Waits for earlier operations: the secrets of a player who is just leaving are gone by then. */
  private getSecrets(key: string): Promise<unknown> {
    return this.queue.run('get', `Retrieving secrets of ${key}`, `Retrieved secrets of ${key}`, () =>
      this.secureStorageService.get(key),
    );
  }

  private setSecrets(key: string, json: Json): Promise<void> {
    return this.queue.run('set', `Setting secrets of ${key}`, `Set secrets of ${key}`, () =>
      this.secureStorageService.set(key, json),
    );
  }
}
