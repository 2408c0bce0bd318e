import { action, observable } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { getProcessMemoryUsageMB } from '@/core/metrics/memoryUsage';
import { serialisable } from '@/core/model';
import { LogSource } from '@/core/remote-logs/LogSource';
import { kSecondInMillis } from '@/core/time/TimeConstants';

/** What the native part tells of its ads. */
interface AdEvent {
  readonly adType?: string;
  readonly adStatus?: string;
}

/** When the script had been loaded: the history itself loads later. */
const startTime = globalThis.EndUnbundlingTimestamp ?? Date.now();

/** Writes where sampled players go, what shows over it and how much memory the app uses then. */
export class AppHistoryStore extends InjectableBase {
  /** For developers: every player of this device is followed, sampled or not. */
  @serialisable(undefined, { deviceOwned: true }) @observable accessor debugModeEnabled = false;

  private totalBackgroundDuration = 0;
  private lastBackgroundTime: number | undefined;
  private lastSeenDialogCount = 0;

  constructor(
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly logStore = inject(DomainStoreTypes.Log),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
  ) {
    super(ScreenStoreTypes.AppHistory);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.follow(
      'Navigation',
      () => this.navigationService.currentRoute,
      () => void this.addEvent('Navigation'),
    );
    this.follow('Dialogs', () => this.dialogUIStore.dialogsOnScreen.length, this.handleDialogs);
    this.eventEmitterService.addListener(AppLifeCycleEvent.Background, this.handleBackground);
    this.eventEmitterService.addListener(AppLifeCycleEvent.WarmLaunch, this.handleWarmLaunch);
    this.eventEmitterService.addListener(HybridAppEvents.AdEvent, this.handleAd);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    const isForDevelopers = DependencyContainer.find(DomainStoreTypes.Debug)?.supportsDebugMenu === true;
    if (this.debugModeEnabled && isForDevelopers) this.logStore.setDebugEnabled(LogSource.AppHistory, true);
  }

  @action setDebugModeEnabled(isEnabled: boolean): void {
    this.debugModeEnabled = isEnabled;
    this.logStore.setDebugEnabled(LogSource.AppHistory, isEnabled);
  }

  async addEvent(category: string, extraFields: object = {}): Promise<void> {
    if (!this.logStore.isLogAllowed(LogSource.AppHistory)) return;
    const timeSinceAppStart = (Date.now() - startTime) / kSecondInMillis;
    let memory: number;
    try {
      memory = await getProcessMemoryUsageMB();
    } catch {
      // A record without its memory figure is of no use.
      return;
    }
    this.logStore.logInfo(LogSource.AppHistory, {
      category,
      memory,
      route: this.navigationService.currentRoute,
      timeSinceAppStart,
      totalBackgrounded: this.totalBackgroundDuration / kSecondInMillis,
      ...extraFields,
    });
  }

  private readonly handleDialogs = (count: number): void => {
    const name = this.dialogUIStore.dialogsOnScreen.at(-1)?.requestParams.name;
    if (count > this.lastSeenDialogCount) void this.addEvent('Dialog', name ? { name } : {});
    this.lastSeenDialogCount = count;
  };

  private readonly handleBackground = (): void => {
    void this.addEvent(AppLifeCycleEvent.Background);
    this.lastBackgroundTime = Date.now();
  };

  private readonly handleWarmLaunch = (): void => {
    if (this.lastBackgroundTime !== undefined) this.totalBackgroundDuration += Date.now() - this.lastBackgroundTime;
    void this.addEvent(AppLifeCycleEvent.WarmLaunch);
  };

  private readonly handleAd = (event: AdEvent): void => {
    if (event.adType && event.adStatus && event.adType !== 'BANNER') void this.addEvent('Ad', event);
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    AppHistoryStore: AppHistoryStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.AdEvent]: [event: AdEvent];
  }
}
