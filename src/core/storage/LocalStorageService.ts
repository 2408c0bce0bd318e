import { createAsyncStorage, type AsyncStorage } from '@react-native-async-storage/async-storage';
import { action, observable, observableRef, runInAction, untracked } from 'mobx';
import { DependencyContainer } from '../container/DependencyContainer';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { inject } from '../container/inject';
import { InjectableBase } from '../container/InjectableBase';
import { ServiceTypes } from '../container/ServiceTypes';
import { list, serialisable } from '../model';
import type { Json } from '../model/mapping';
import { jsonOrText } from '../utils/jsonOrText';
import { BlobSizes } from './BlobSizes';
import { forgetLastPlayer } from './forgetLastPlayer';
import { mergeJson } from './mergeJson';
import { PersistedStores } from './PersistedStores';
import { fieldsUnder, isDeviceOwned } from './ownedFields';
import { Patience } from './patience';
import { Precache } from './Precache';
import { readRows } from './readRows';
import { StorageQueue } from './StorageQueue';

const kTag = 'LocalStorageService';

/**
 * Keeps stores on the device. A store marks its fields `serialisable` and awaits `hydrate` in its `init`; from then on
 * every change is written back, half a second later at the latest. All blobs are read in one batch at start, and in
 * another one those of stores that are bound later.
 */
export class LocalStorageService extends InjectableBase {
  /** The player whose data this device holds. Null when no player has signed in since it was emptied. */
  @serialisable(undefined, { deviceOwned: true }) @observable accessor playerId: string | null = null;

  /** In these rows the server's records may be damaged: the next start with a network fetches them anew. */
  @serialisable(list(), { deviceOwned: true }) @observableRef accessor doubtedRows: readonly string[] = [];
  /** This start does. */
  isFetchingAnew = false;

  /** Changes when a player leaves or takes over. An answer that was asked for at another count is not for this one. */
  @observable private accessor takeovers = 0;

  private readonly initialBlobSizes = new BlobSizes();
  private readonly queue: StorageQueue;
  private readonly stores: PersistedStores;
  private readonly precache: Precache;
  private lastSwitch: Promise<void> = Promise.resolve();

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly secureStorageService = inject(ServiceTypes.SecureStorage),
    private readonly storage: AsyncStorage = createAsyncStorage('lorimo'),
  ) {
    super(ServiceTypes.LocalStorage);
    this.queue = new StorageQueue(kTag, loggingService);
    this.stores = new PersistedStores(this, this.queue, loggingService, secureStorageService);
    this.precache = new Precache(this, this.stores, loggingService);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.precache.read(this.name);
    await this.stores.restore(this.name, this, null);
    this.isFetchingAnew = this.doubtedRows.length > 0 && (await hasNetwork());
  }

  /** The allow-list: the token of every bound store that declares persisted fields. */
  get kLocalStorageKeys(): readonly string[] {
    return DependencyContainer.tokens.filter(token => fieldsUnder(token).length > 0);
  }

  get isBlobTooLarge(): boolean {
    return this.initialBlobSizes.isTooLarge;
  }

  get largestBlobKey(): string {
    return this.initialBlobSizes.largestKey;
  }

  /** Reports how much was stored at start. */
  logInitialBlobSizes(): void {
    this.initialBlobSizes.report(this.loggingService);
  }

  /**
   * Restores a store's persisted fields and writes them back from then on. `context` reaches the schemas that look
   * records up. A store that tells what others hold is `writtenLast`: when the app ends halfway, it knows too little
   * instead of too much. False when the key is refused, or when not all that was kept could be restored.
   */
  async hydrate(
    key: string,
    store: object,
    context: object | null = null,
    { writtenLast = false } = {},
  ): Promise<boolean> {
    await this.whenInitialized;
    await this.precache.read(key);
    return this.isAllowed(key) && this.stores.restore(key, store, context, writtenLast);
  }

  /**
   * Writes at once what has changed, and settles when it is on the device. Call it before something that may end the
   * app.
   */
  async flush(): Promise<void> {
    await this.queue.whenIdle;
  }

  /** Whether the store under this key holds what was kept of it; one that keeps nothing always does. Observable. */
  isRestored(key: string): boolean {
    return this.stores.isRestored(key) || fieldsUnder(key).length === 0;
  }

  /** Whether the store under this key has found less than was kept of it. */
  isDamaged(key: string): boolean {
    return this.stores.damaged.has(key);
  }

  /** The value under an allowed key, or null. */
  async get(key: string): Promise<unknown> {
    if (!this.isAllowed(key)) return null;
    const blob = this.takePrecached(key);
    if (blob) return blob;
    return this.queue.run('get', `Retrieving key ${key}`, `Retrieved key ${key}`, async () =>
      JSON.parse((await this.storage.getItem(key)) ?? 'null'),
    );
  }

  /** Every allowed key with its value, but for rows that cannot be read. */
  async getAll(keys = this.kLocalStorageKeys): Promise<Json> {
    const texts = await this.getTexts(keys);
    this.initialBlobSizes.measure(texts);
    return Object.fromEntries(Object.entries(texts).map(([key, text]) => [key, jsonOrText(text)]));
  }

  /** Every allowed key with what is stored under it, as it is stored. Rows that cannot be read are missing. */
  getTexts(keys = this.kLocalStorageKeys): Promise<Readonly<Record<string, string | null>>> {
    const before = `Retrieving values for all local storage keys: ${keys.join()}`;
    this.loggingService.info(kTag, 'Retrieving all keys');
    return this.queue.run('get', before, `Retrieved keys ${keys.join()}`, () => readRows(this.storage, keys));
  }

  async set(key: string, value: unknown): Promise<void> {
    const text = JSON.stringify(value);
    this.renewPrecached(key, text);
    await this.queue.run('set', `Setting key ${key}`, `Set key ${key}`, () => this.save(key, text));
  }

  /** Puts an object over the stored one, member by member. */
  async merge(key: string, value: unknown): Promise<void> {
    await this.queue.run('merge', `Merging key ${key}`, `Merged key ${key}`, async () => {
      const text = JSON.stringify(mergeJson(jsonOrText(await this.storage.getItem(key)), value));
      this.renewPrecached(key, text);
      await this.save(key, text);
    });
  }

  async remove(key: string): Promise<void> {
    this.precache.take(key);
    await this.queue.run('remove', `Removing key ${key}`, `Removed key ${key}`, () => this.storage.removeItem(key));
  }

  /** Empties the storage, secrets included. Stores keep what they hold: `switchPlayer` makes them forget it. */
  async clear(): Promise<void> {
    this.precache.clear();
    const rememberUnbound = this.precache.rememberUnbound();
    await this.queue.run('clear', 'Clearing all keys', 'Cleared all keys', async () => {
      await rememberUnbound(this.storage);
      await this.storage.clear();
      this.precache.forgetUnread(() => true);
      await this.secureStorageService.clear();
    });
    // Stores may still write what they hold, and the next player must be told from the one it belongs to.
    this.stores.save(this.name);
  }

  /** For use after a wait: tells whether the device still belongs to the player who has it now. Observable. */
  samePlayer(): () => boolean {
    const takeovers = untracked(() => this.takeovers);
    return () => takeovers === this.takeovers;
  }

  /** The player leaves: what they have asked for is not for whoever comes, though the device forgets them only later. */
  @action letPlayerGo(): void {
    this.takeovers += 1;
  }

  /**
   * Hands the device from one player to the next: at a sign-out, with null, and as the first step when the id of a
   * signed-in player arrives. For the player whose data is here nothing happens. For another one, all that stores
   * know of the last is forgotten, in memory and on the device, except what is `deviceOwned`. `newcomers` are stores
   * that hold the next player's state already and keep it. Never fails.
   */
  switchPlayer(nextPlayerId: string | number | null, newcomers: readonly object[] = []): Promise<void> {
    const playerId = nextPlayerId === null ? null : String(nextPlayerId);
    this.lastSwitch = this.lastSwitch.then(() => this.takeOver(playerId, newcomers)).catch(this.logFailedSwitch);
    return this.lastSwitch;
  }

  private async takeOver(playerId: string | null, newcomers: readonly object[]): Promise<void> {
    await this.whenInitialized;
    await this.precache.whenRead;
    if (playerId !== null && playerId === this.playerId) return;
    const isFirst = playerId !== null && this.playerId === null;
    if (!isFirst) {
      this.letPlayerGo();
      this.stores.forgetCopies();
      const persisted = this.stores.all;
      const emptyStorage = () => this.removePlayerData();
      await forgetLastPlayer({ persisted, newcomers, emptyStorage, onError: this.logFailedSwitch });
    }
    // After a failure the old id stays, so that the next switch tries again.
    runInAction(() => {
      this.playerId = playerId;
      if (!isFirst) this.doubtedRows = [];
    });
    await this.queue.whenIdle;
  }

  /** Something fails again and again, maybe because of what the device has kept of the server's records. */
  async doubtCopies(): Promise<void> {
    const rows = await new Patience().with(() => this.storage.getAllKeys());
    runInAction(() => (this.doubtedRows = rows.filter(key => key !== this.name)));
  }

  /** This start is to fetch anew what lies in this row of the server's records. */
  isDoubted(key: string): boolean {
    return this.isFetchingAnew && this.doubtedRows.includes(key);
  }

  /** The server has told anew what lies in this row. */
  @action trustCopies(key: string): void {
    this.doubtedRows = this.doubtedRows.filter(each => each !== key);
  }

  /**
   * Hears what is stored under this service's own key where that could not be read at the launch. False where the device
   * holds another player's data than that of the one who has signed in since.
   */
  @action meetOwner(blob: unknown): boolean {
    const { playerId } = Object(blob) as { readonly playerId?: string | null };
    this.playerId ??= playerId ?? null;
    return !playerId || playerId === this.playerId;
  }

  private readonly logFailedSwitch = (error: unknown): void => this.loggingService.error(`${kTag} switchPlayer`, error);

  private async removePlayerData(): Promise<void> {
    const unrestored = this.precache.forgetPlayer();
    const kept = this.kLocalStorageKeys.filter(key => fieldsUnder(key).every(isDeviceOwned));
    const secretive = this.kLocalStorageKeys.filter(key =>
      fieldsUnder(key).some(field => field.secret && !isDeviceOwned(field)),
    );
    const rememberUnbound = this.precache.rememberUnbound();
    const empty = async () => {
      await rememberUnbound(this.storage);
      const keys = await this.storage.getAllKeys();
      await this.storage.removeMany(keys.filter(key => !kept.includes(key)));
      for (const key of secretive) await this.secureStorageService.remove(key);
      for (const [key, blob] of unrestored) await this.storage.setItem(key, JSON.stringify(blob));
    };
    await this.queue.run('clear', 'Removing the last player', 'Removed the last player', async () => {
      await new Patience().with(empty);
      this.precache.forgetUnread(key => key === this.name || !kept.includes(key));
      this.stores.damaged.clear();
    });
  }

  private isAllowed(key: string): boolean {
    if (fieldsUnder(key).length > 0) return true;
    this.loggingService.error(`${kTag} invalid key ${key}`, 'Accessing a key not listed in kLocalStorageKeys');
    return false;
  }

  /** Each blob is served from memory once. */
  takePrecached(key: string): unknown {
    return this.precache.take(key);
  }

  /** A store that is yet to be restored finds what was written since the start. */
  private renewPrecached(key: string, text: string): void {
    if (fieldsUnder(key).length > 0 && !this.stores.has(key)) this.precache.set(key, JSON.parse(text));
  }

  private async save(key: string, text: string): Promise<void> {
    if (!this.precache.isUnread(key)) await this.storage.setItem(key, text);
  }
}

async function hasNetwork(): Promise<boolean> {
  const connectivityStore = DependencyContainer.find(DomainStoreTypes.Connectivity);
  await connectivityStore?.whenInitialized;
  return connectivityStore?.isOnline ?? true;
}

declare module '@/core/container/Token' {
  interface Bound {
    LocalStorageService: LocalStorageService;
  }
}
