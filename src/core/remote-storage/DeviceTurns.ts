import { action, observable, runInAction } from 'mobx';
import { DependencyContainer } from '../container/DependencyContainer';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { inject } from '../container/inject';
import { InjectableBase } from '../container/InjectableBase';
import { ServiceTypes } from '../container/ServiceTypes';
import { tokenOf } from '../container/Token';
import { map, raw, serialisable } from '../model';
import { kMinuteInMillis, kSecondInMillis } from '../time/TimeConstants';
import { TimeUtils } from '../time/TimeUtils';
import { uniqueId } from '../utils/identifiers';
import { promiseWithTimeout } from '../utils/promiseWithTimeout';

interface Turn {
  readonly device: string;
  /** On the server's clock, in milliseconds. */
  readonly since: number;
}

/** Whoever has not looked at the device by then may be told on another one. */
const kLength = 10 * kMinuteInMillis;
/** Without an answer the player is told here. */
const kPatience = 3 * kSecondInMillis;

/** What players are told once: where several of their devices are open, one of them has the turn. */
export class DeviceTurns extends InjectableBase {
  @serialisable(undefined, { deviceOwned: true }) @observable accessor device = '';
  /** By what there is to tell. */
  @serialisable(map(raw())) private readonly turns = observable.map<string, Turn>({}, { deep: false });

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly remoteStorageStore = inject(DomainStoreTypes.RemoteStorage),
  ) {
    super(kDeviceTurns);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    if (!this.device) runInAction(() => (this.device = uniqueId()));
  }

  /** Whether this device has the turn. The player's document decides: the first device that saves it there. Never fails. */
  async take(name: string): Promise<boolean> {
    await this.whenInitialized;
    const holder = this.holderOf(name);
    if (holder) return holder === this.device;
    this.begin(name);
    await promiseWithTimeout(this.remoteStorageStore.saveBlob(), kPatience);
    return this.holderOf(name) === this.device;
  }

  buildLocalData(): Readonly<Record<string, Turn>> {
    return Object.fromEntries(this.turns);
  }

  @action mergeStorageBlobWithLocal(turns: Readonly<Record<string, Turn>>): void {
    this.turns.replace(turns);
  }

  private holderOf(name: string): string | undefined {
    const turn = this.turns.get(name);
    return turn && isRunning(turn) ? turn.device : undefined;
  }

  @action private begin(name: string): void {
    for (const [other, turn] of this.turns) if (!isRunning(turn)) this.turns.delete(other);
    this.turns.set(name, { device: this.device, since: TimeUtils.serverTime });
  }
}

const isRunning = ({ since }: Turn): boolean => TimeUtils.serverTime - since < kLength;

declare module '../container/Token' {
  interface Bound {
    DeviceTurns: DeviceTurns;
  }
}
export const kDeviceTurns = tokenOf('DeviceTurns');

/** Ask it right before something comes by itself that the player should see on one device only. */
export const isTurnOfDevice = async (name: string): Promise<boolean> =>
  (await DependencyContainer.find(kDeviceTurns)?.take(name)) ?? true;
