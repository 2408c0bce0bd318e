import { computed, reaction } from 'mobx';
import { BridgeObservable } from '@/core/bridge/BridgeObservable';
import { BridgeObservableNames } from '@/core/bridge/BridgeObservableNames';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { kSecondInMillis } from '@/core/time/TimeConstants';

/** Conditions that come and go within this time open nothing. */
const kConnectDelay = kSecondInMillis;

/** Keeps the realtime channel open exactly while a signed-in player has the app in front of them, online. */
export class WhirraStore extends InjectableBase {
  /** For the native part: whether there is a session. */
  readonly connected = new BridgeObservable(BridgeObservableNames.WhirraConnected, false, false);
  private connectTimeout: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly whirraService = inject(ServiceTypes.Whirra),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly configStore = inject(DomainStoreTypes.Config),
  ) {
    super(DomainStoreTypes.Whirra);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    const { whirraService } = this;
    this.follow(
      'whirraFlavor',
      () => this.whirraFlavor,
      flavor => (whirraService.flavor = flavor),
    );
    reaction(
      () => whirraService.hasSession,
      hasSession => this.connected.set(hasSession),
      { name: 'WhirraStore.hasSession' },
    );
    this.follow(
      'shouldConnect',
      () => this.shouldConnect,
      shouldConnect => shouldConnect && this.debouncedConnect(),
    );
    reaction(
      () => this.shouldBeConnected,
      shouldBeConnected => (shouldBeConnected ? whirraService.awaitLine() : whirraService.disconnect()),
      { name: 'WhirraStore.shouldBeConnected' },
    );
  }

  override forgetPlayer(): void {
    this.whirraService.forgetPlayer();
  }

  @computed get shouldBeConnected(): boolean {
    const isInFront = this.appLifeCycleStore.appState === ApplicationState.Active;
    const { isLoggedInToHubix, authToken } = this.loginStore;
    return this.connectivityStore.isOnline && isInFront && isLoggedInToHubix && authToken !== null;
  }

  @computed get shouldConnect(): boolean {
    return this.shouldBeConnected && this.whirraService.canConnect(this.loginStore.authToken);
  }

  @computed private get whirraFlavor() {
    const { configStore } = this;
    return {
      hostname: configStore.getString('WhirraWebSocketHostname'),
      pingTimeInterval: configStore.getNumber('WhirraPingIntervalInSec'),
      reconnectDelay: configStore.getNumber('WhirraReconnectDelayFactorInSec'),
      maxReconnectAttempts: configStore.getNumber('WhirraMaxSocketRetryAttempts'),
    };
  }

  private debouncedConnect(): void {
    clearTimeout(this.connectTimeout);
    this.connectTimeout = setTimeout(this.connect, kConnectDelay);
  }

  private readonly connect = (): void => {
    if (this.shouldConnect) this.whirraService.connect(this.loginStore.authToken);
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    WhirraStore: WhirraStore;
  }
}
