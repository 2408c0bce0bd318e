import * as asyncStorage from '@react-native-async-storage/async-storage';
import { runInAction } from 'mobx';
import { DeviceEventEmitter } from 'react-native';
import { expect, vi } from 'vitest';
import { WebSocket } from 'ws';
import { DomainStoreTypes, ServiceTypes, type Token } from '@/core/container';
import { startTestServer } from '@simulator/server/testServer';
import { neededLaterFeatures, withNeeds } from './neededFeatures';

/** The app as it runs on a `TestPhone`. */
export type TestApp = {
  get<T>(token: Token<T>): T;
  /** To stand in for a module of the native part, or to watch it. */
  readonly native: Record<string, object>;
};

/**
 * What the app on a phone has: all features; the tested one, or the shared rooms, with all that they need; or only those
 * that no sign-in can do without.
 */
type Features = 'all' | 'needed' | 'foundations';

/** Tests of `core`, `net` and `ui` do with the foundations, so that a new feature cannot disturb them. */
function usualFeatures(): Features {
  const [, room = ''] = /src\/(\w+)\//.exec(expect.getState().testPath ?? '') ?? [];
  if (['core', 'net', 'ui'].includes(room)) return 'foundations';
  return ['shell', 'features'].includes(room) ? 'needed' : 'all';
}

/** In bytes: Android stores longer rows, and can't read them. */
const kLongestRow = 2 * 1024 * 1024;

/** In milliseconds. */
const kStorageFailure = 2000;

const testedFeature = () => /src\/features\/([\w-]+)/.exec(expect.getState().testPath ?? '')?.slice(1) ?? [];

/**
 * A phone with the whole app on it: every store in the real container, the simulated native part and a server of its
 * own. Each launch loads the script anew, and only what was stored is still there.
 */
export class TestPhone {
  /** The player picked when a window asks who they are: a name, `cancel` or `fail`. */
  picks: string | Promise<string> = 'cancel';
  /** Runs before the stores start, among the modules of each app that is launched. */
  beforeStart: () => unknown = () => {};
  /** Hears what has just been written. */
  hasWritten: (key: string, text: string) => void = () => {};
  features = usualFeatures();
  private readonly namedFeatures = new Set(testedFeature());
  private running: TestApp | undefined;
  private launches = 0;
  private takeStorageBack = () => {};
  private readonly nativeStorage = new Map<string, string>();
  /** What the app has stored in the clear, for tests that look into it or damage it between two launches. */
  readonly plainStorage = asyncStorage.createAsyncStorage('lorimo');
  /** Rows that the phone can't read any more. */
  readonly unreadableRows = new Set<string>();
  private callsUntilFailure = Infinity;
  private storageFailsUntil = 0;

  private constructor(readonly server: Awaited<ReturnType<typeof startTestServer>>) {
    // Node's own socket takes no events of a test's DOM.
    vi.stubGlobal('WebSocket', WebSocket);
    this.lendStorage();
  }

  static async create(): Promise<TestPhone> {
    // Compiled here, where nothing runs out of time: a busy machine may need half a minute for the whole app.
    const { laterFeatures } =
      usualFeatures() === 'all'
        ? await import('@/app/laterFeatures')
        : { laterFeatures: neededLaterFeatures(withNeeds(testedFeature())) };
    await Promise.all([import('@/app/startStores'), ...laterFeatures.map(load => load())]);
    if (globalThis.document) await import('@/app/App');
    return new TestPhone(await startTestServer());
  }

  /**
   * Puts further features on the phone, for all tests of the file. Those that the tested one imports, or has in its
   * constructors, are there anyway: name those that fill its slots or that it only looks up.
   */
  addFeatures(...names: string[]): void {
    for (const name of names) this.namedFeatures.add(name);
  }

  /** A new phone, and a server that has met nobody yet. */
  async reset(): Promise<void> {
    await this.leaveApp();
    this.server.world.reset('everyday');
    this.nativeStorage.clear();
    await this.plainStorage.clear();
    this.picks = 'cancel';
    this.beforeStart = () => {};
    this.hasWritten = () => {};
    this.unreadableRows.clear();
    this.callsUntilFailure = Infinity;
    this.features = usualFeatures();
  }

  /** The game is new on the phone again; what the maker's games share is still there. */
  async reinstall(): Promise<void> {
    await this.leaveApp();
    for (const key of this.nativeStorage.keys()) {
      if (!key.endsWith('/single-sign-on')) this.nativeStorage.delete(key);
    }
    await this.plainStorage.clear();
  }

  /** Turns a switch of the simulator's panel. */
  async turn(service: string, name: string, value: unknown): Promise<void> {
    const body = JSON.stringify({ service, name, value });
    const { ok } = await fetch(new URL('../simulator/switch', this.server.url), { method: 'PUT', body });
    if (!ok) throw new Error(`${service} has no switch ${name}`);
  }

  /** `prepare` changes the native part before the app meets it. */
  async launch(prepare?: (native: TestApp['native']) => unknown): Promise<TestApp> {
    const launch = ++this.launches;
    await this.leaveApp();
    vi.resetModules();
    this.storageFailsUntil = 0;
    this.lendStorage();
    const { NativeModules: native } = await import('react-native');
    Object.assign(native.RNBuildConfig, { serverAddress: this.server.url });
    prepare?.(native);
    const { accountChooser } = await import('@simulator/device/accountChooser');
    accountChooser.ask = async (_title, accounts) => {
      const picked = await this.picks;
      return accounts.find(({ name }) => name === picked) ?? (picked === 'fail' ? 'fail' : 'cancel');
    };
    this.chooseFeatures();
    const { DependencyContainer: container } = await import('@/core/container/DependencyContainer');
    const { buildStores, startStores } = await import('@/app/startStores');
    const { loadLaterFeatures, registerTogether } = await import('@/app/registerFeatures');
    const laterFeatures = await loadLaterFeatures();
    await this.beforeStart();
    // A test that ran out of time goes on beside the next one, and would register every feature in its app once more.
    if (launch !== this.launches) throw new Error('Another launch has taken over the phone');
    startStores();
    // As in the app, the later features' rows are read apart from the first ones'. Tests wait for no first screen.
    await container.get(ServiceTypes.LocalStorage).whenInitialized;
    registerTogether(laterFeatures);
    buildStores();
    container.get(DomainStoreTypes.AppLifeCycle).beforeLaunchEnds.clear();
    this.running = { get: token => container.get(token), native };
    return this.running;
  }

  /** It hears no events any more, and what it has not written yet is lost. */
  killApp(): void {
    this.running = undefined;
    this.takeStorageBack();
    DeviceEventEmitter.removeAllListeners();
  }

  /** After this many more calls storage and keychain fail for two seconds. */
  failStorage(calls = 0): void {
    this.callsUntilFailure = calls;
  }

  /** A start may have to try again to read what is stored. */
  get isStorageFaulty(): boolean {
    return this.unreadableRows.size > 0 || this.callsUntilFailure < Infinity;
  }

  /** Takes a copy of all that the phone holds. The answer puts it back, between two launches. */
  async copyStorage(): Promise<() => Promise<void>> {
    const { nativeStorage, plainStorage } = this;
    const kept = [...nativeStorage];
    const rows = (await plainStorage.getMany(await plainStorage.getAllKeys())) as Record<string, string>;
    return async () => {
      this.unreadableRows.clear();
      nativeStorage.clear();
      for (const [key, text] of kept) nativeStorage.set(key, text);
      await plainStorage.clear();
      await plainStorage.setMany(rows);
    };
  }

  /** What the app stores in the clear, as one text. */
  async plainTexts(): Promise<string> {
    await this.settleStorage();
    return JSON.stringify(await this.plainStorage.getMany(await this.plainStorage.getAllKeys()));
  }

  /** All that is stored, by the native part too. */
  async everythingStored(): Promise<string> {
    const plainTexts = await this.plainTexts();
    return JSON.stringify([...this.nativeStorage]) + plainTexts;
  }

  /** Its script cannot be ended, but reaches no server any more. */
  private async leaveApp(): Promise<void> {
    const { running } = this;
    if (!running) return this.killApp();
    DeviceEventEmitter.removeAllListeners();
    await running.get(ServiceTypes.LocalStorage).flush();
    this.killApp();
    runInAction(() => (running.get(DomainStoreTypes.Connectivity).isOnline = false));
    await this.server.moveAway();
  }

  /** The phone's storage, for one run of the app: its script cannot be ended, and would write over the next one's. */
  private lendStorage(): void {
    const { nativeStorage, plainStorage } = this;
    let isLent = true;
    this.takeStorageBack = () => (isLent = false);
    const checkKeychain = (key: string) => key.endsWith('/keychain') && this.checkStorage();
    vi.stubGlobal('localStorage', {
      getItem(key: string) {
        checkKeychain(key);
        return nativeStorage.get(key) ?? null;
      },
      setItem(key: string, value: string) {
        checkKeychain(key);
        if (isLent) nativeStorage.set(key, value);
      },
      removeItem: (key: string) => isLent && nativeStorage.delete(key),
    });
    const lent = Object.fromEntries(
      Object.entries(plainStorage).map(([name, call]) => [
        name,
        async (...values: unknown[]) => {
          if (!isLent) return new Promise(() => {});
          this.checkStorage();
          return (call as (...all: unknown[]) => unknown)(...values);
        },
      ]),
    );
    const setItem = async (key: string, text: string) => {
      await lent.setItem!(key, text);
      this.unreadableRows.delete(key);
      this.hasWritten(key, text);
    };
    const getItem = async (key: string) => {
      const text = (await lent.getItem!(key)) as string | null;
      this.checkReadable(key, text);
      return text;
    };
    const getMany = async (keys: string[]) => {
      const texts = (await lent.getMany!(keys)) as Record<string, string | null>;
      for (const [key, text] of Object.entries(texts)) this.checkReadable(key, text);
      return texts;
    };
    vi.doMock('@react-native-async-storage/async-storage', () => ({
      createAsyncStorage: () => ({ ...lent, getItem, getMany, setItem }),
    }));
  }

  private checkStorage(): void {
    if (this.callsUntilFailure === 0) this.storageFailsUntil = Date.now() + kStorageFailure;
    this.callsUntilFailure -= 1;
    if (Date.now() < this.storageFailsUntil) throw new Error('The storage is busy');
  }

  /** One such row fails a whole `getMany`. */
  private checkReadable(key: string, text: string | null): void {
    if (text === null) return;
    if (this.unreadableRows.has(key) || text.length > kLongestRow) throw new Error(`Row ${key} can't be read`);
  }

  private chooseFeatures(): void {
    if (this.features === 'foundations') {
      vi.doMock('@/app/firstFeatures', () => import('./foundations'));
      vi.doMock('@/app/laterFeatures', () => ({ laterFeatures: [] }));
      return;
    }
    vi.doUnmock('@/app/firstFeatures');
    const needed = withNeeds(this.namedFeatures);
    if (this.features === 'needed')
      vi.doMock('@/app/laterFeatures', () => ({ laterFeatures: neededLaterFeatures(needed) }));
    else vi.doUnmock('@/app/laterFeatures');
  }

  /** The app writes changes with a delay; this writes them at once. */
  private async settleStorage(): Promise<void> {
    await this.running?.get(ServiceTypes.LocalStorage).flush();
  }
}
