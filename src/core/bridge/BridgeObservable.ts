import { observable, runInAction } from 'mobx';
import { DependencyContainer } from '../container/DependencyContainer';
import { ServiceTypes } from '../container/ServiceTypes';
import { serialisable } from '../model/serialisable';
import { nativeEmitter } from '../native/nativeEmitter';
import { nativeModule } from '../native/nativeModule';
import type { BridgeObservableName } from './BridgeObservableNames';
import { kObservableChanged, type ObservableChange, type RNAppBridge, type SharedValue } from './RNAppBridge';

const appBridge = () => nativeModule<RNAppBridge>('RNAppBridge');

/** As long-lived as the stores that hold them. */
const shared = new Set<BridgeObservable<unknown>>();

function listenToNative(): void {
  nativeEmitter('RNAppBridge')?.addListener(kObservableChanged, ({ name, value }: ObservableChange) => {
    runInAction(() => {
      for (const observed of shared) if (observed.name === name) observed.value = value;
    });
  });
}

/**
 * A text, a number or a boolean that the script and the native part both read and set. Stores may persist one: it
 * comes back with its name and value, and `notifyNative` or `updateFromNative` brings both sides together.
 */
export class BridgeObservable<T> {
  @serialisable() accessor name: BridgeObservableName | undefined;
  /** Read it; to change it, call `set`. */
  @serialisable() @observable accessor value: T;

  /** `isKept` false: the native part forgets the value with the launch, since each launch finds it out anew. */
  constructor(
    name?: BridgeObservableName,
    initialValue?: T,
    private readonly isKept = true,
  ) {
    this.name = name;
    this.value = initialValue as T;
    if (shared.size === 0) listenToNative();
    shared.add(this as BridgeObservable<unknown>);
  }

  set(value: T): void {
    runInAction(() => {
      this.value = value;
    });
    this.notifyNative();
  }

  notifyNative(): void {
    if (this.name) appBridge()?.setObservable?.(this.name, this.value as SharedValue, this.isKept);
  }

  /** Takes the native part's value, where it has one and the script has set none meanwhile. Never fails. */
  async updateFromNative(): Promise<void> {
    const before = this.value;
    const value = await this.nativeValue();
    if (value == null || this.value !== before) return;
    runInAction(() => {
      this.value = value as T;
    });
  }

  private async nativeValue(): Promise<SharedValue> {
    try {
      return this.name && (await appBridge()?.getObservable?.(this.name));
    } catch (error) {
      DependencyContainer.find(ServiceTypes.Logging)?.warn(`BridgeObservable ${this.name}`, error);
      return undefined;
    }
  }
}
