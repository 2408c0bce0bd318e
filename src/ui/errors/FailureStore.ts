import { action, observable, observableRef, runInAction } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, InjectableBase, ServiceTypes } from '@/core/container';
import { tokenOf } from '@/core/container/Token';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { list, serialisable } from '@/core/model';

export const kFailureStore = tokenOf('FailureStore');

/**
 * Knows what could not be drawn. Its owners go on without it until the player comes back, or asks for everything anew.
 * What fails at two starts in a row may do so because of something that the device has kept.
 */
export class FailureStore extends InjectableBase {
  /** What has failed since the app started; before `init` has run, at the last start. */
  @serialisable(list(), { deviceOwned: true }) @observableRef accessor failed: readonly string[] = [];
  /** The version of the app that has fetched the server's records anew. What still fails there is no fault of theirs. */
  @serialisable(undefined, { deviceOwned: true }) @observable accessor fetchedAnewIn = '';

  private failedLastTime: readonly string[] = [];
  private readonly leftOut = observable.set<string>();
  /** Rises when everything is to be drawn anew. */
  @observable accessor attempt = 0;

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(kFailureStore);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    this.eventEmitterService.addListener(AppLifeCycleEvent.WarmLaunch, this.tryAgain);
    await this.localStorageService.hydrate(this.name, this);
    this.failedLastTime = this.failed;
    runInAction(() => (this.failed = []));
  }

  override forgetPlayer(): void {
    this.tryAgain();
  }

  /** What fails at two starts in a row has the next one fetch anew all that the server has. */
  async note(place: string): Promise<void> {
    await this.whenInitialized;
    if (!this.failed.includes(place)) runInAction(() => (this.failed = [...this.failed, place]));
    const version = AppInfoService.fullAppVersion();
    if (!this.failedLastTime.includes(place) || this.fetchedAnewIn === version) return;
    await this.localStorageService.doubtCopies();
    runInAction(() => (this.fetchedAnewIn = version));
    this.loggingService.error(`${place} failed at two starts`, 'The next one fetches the server’s records anew');
  }

  /** The next start may mend what has failed. Observable. */
  get helpsToStartAgain(): boolean {
    const { doubtedRows, isFetchingAnew } = this.localStorageService;
    return doubtedRows.length > 0 && !isFetchingAnew;
  }

  /** Observable. */
  isLeftOut(part: string): boolean {
    return this.leftOut.has(part);
  }

  @action leaveOut(part: string): void {
    this.leftOut.add(part);
  }

  /** What fails once more is left out again. */
  readonly tryAgain = action((): void => {
    this.leftOut.clear();
    this.attempt += 1;
  });
}

declare module '@/core/container/Token' {
  interface Bound {
    FailureStore: FailureStore;
  }
}
