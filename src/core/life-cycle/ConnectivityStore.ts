import { action, observable, runInAction } from 'mobx';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { inject } from '../container/inject';
import { InjectableBase } from '../container/InjectableBase';
import { ServiceTypes } from '../container/ServiceTypes';
import { nativeEmitter } from '../native/nativeEmitter';
import { nativeModule } from '../native/nativeModule';
import { kSecondInMillis } from '../time/TimeConstants';
import { promiseWithTimeout } from '../utils/promiseWithTimeout';

/** The native part's knowledge of the network. Its event `ConnectivityChanged` carries the new state. */
export interface RNConnectivity {
  isOnline(): Promise<boolean>;
  /** The kind of network, as the platform calls it: `wifi`, `cellular`. Not every build tells. */
  connectionType?(): Promise<string>;
}

export const kConnectivityChanged = 'ConnectivityChanged';

/** How long the start waits for the device's answer, which also counts when it comes later. */
const kPatience = kSecondInMillis;

/** Whether the device has a network. A build whose native part does not tell counts as online. */
export class ConnectivityStore extends InjectableBase {
  @observable accessor isOnline = true;
  /** For the analytics. Empty where the device does not tell. */
  @observable accessor connectionType = '';

  constructor(private readonly loggingService = inject(ServiceTypes.Logging)) {
    super(DomainStoreTypes.Connectivity);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    nativeEmitter('RNConnectivity')?.addListener(kConnectivityChanged, this.setOnline);
    await promiseWithTimeout(this.updateConnectivity(), kPatience);
  }

  /** Asks the device, for callers that cannot wait until it tells. Never fails. */
  async updateConnectivity(): Promise<void> {
    try {
      this.setOnline((await nativeModule<RNConnectivity>('RNConnectivity')?.isOnline?.()) ?? this.isOnline);
    } catch (error) {
      this.loggingService.warn('ConnectivityStore updateConnectivity', error);
    }
  }

  private readonly setOnline = action((isOnline: boolean) => {
    this.isOnline = isOnline;
    // A phone that comes home changes from one network to another.
    if (isOnline) void this.updateConnectionType();
  });

  private async updateConnectionType(): Promise<void> {
    try {
      const connectionType = (await nativeModule<RNConnectivity>('RNConnectivity')?.connectionType?.()) ?? '';
      runInAction(() => (this.connectionType = connectionType));
    } catch (error) {
      this.loggingService.warn('ConnectivityStore updateConnectionType', error);
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    ConnectivityStore: ConnectivityStore;
  }
}
