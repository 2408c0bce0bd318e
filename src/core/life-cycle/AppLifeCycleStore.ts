import { observable, runInAction, when } from 'mobx';
import { AppState } from 'react-native';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { inject } from '../container/inject';
import { InjectableBase } from '../container/InjectableBase';
import { ServiceTypes } from '../container/ServiceTypes';
import { AppLifeCycleEvent } from '../events/AppLifeCycleEvent';
import { lookAtClocks } from '../time/observeClock';
import { TimeUtils } from '../time/TimeUtils';
import { ApplicationState } from './ApplicationState';

/** Whether the app is launching, in front of the player, or in the background. */
export class AppLifeCycleStore extends InjectableBase {
  @observable accessor appState: ApplicationState = ApplicationState.Active;
  /** When the player has last come to the app, by the device's clock. */
  @observable accessor returnedAt = Date.now();

  /** What has to be done between the first screen and the end of the launch. Failures are the callers' own. */
  readonly beforeLaunchEnds = new Set<() => Promise<void>>();
  @observable private accessor isLaunching = true;
  private ending: Promise<void> | undefined;
  readonly whenColdLaunched: Promise<void> = when(() => !this.isColdLaunching, {
    name: 'AppLifeCycle.whenColdLaunched',
  });

  constructor(private readonly eventEmitterService = inject(ServiceTypes.EventEmitter)) {
    super(DomainStoreTypes.AppLifeCycle);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    runInAction(() => {
      this.appState = stateOf(AppState.currentState) ?? this.appState;
    });
    AppState.addEventListener('change', this.handleAppState);
  }

  /** From the start of the script until the first screen is ready and every feature is there. Observable. */
  get isColdLaunching(): boolean {
    return this.isLaunching;
  }

  /** Called by each screen that may be the first, when it is ready. */
  endColdLaunch(): Promise<void> {
    this.ending ??= Promise.all([...this.beforeLaunchEnds].map(work => work())).then(() =>
      runInAction(() => void (this.isLaunching = false)),
    );
    return this.ending;
  }

  private readonly handleAppState = (status: string): void => {
    const state = stateOf(status);
    if (!state || state === this.appState) return;
    const isBack = state === ApplicationState.Active;
    runInAction(() => {
      this.appState = state;
      if (isBack) this.returnedAt = Date.now();
    });
    if (isBack) {
      // Somebody may have set the device's clock.
      TimeUtils.shouldRevalidateClientServerOffset = true;
      lookAtClocks();
    }
    this.eventEmitterService.emit(isBack ? AppLifeCycleEvent.WarmLaunch : AppLifeCycleEvent.Background);
  };
}

/** A phone also tells of moments in between, such as its notifications drawn over the app: they change nothing. */
const stateOf = (status: string | null | undefined): ApplicationState | undefined => {
  if (status === 'active') return ApplicationState.Active;
  return status === 'background' ? ApplicationState.Background : undefined;
};

declare module '@/core/container/Token' {
  interface Bound {
    AppLifeCycleStore: AppLifeCycleStore;
  }
}
