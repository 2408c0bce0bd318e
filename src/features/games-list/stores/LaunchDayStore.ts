import { observable, runInAction } from 'mobx';
import { inject, InjectableBase, ServiceTypes, token } from '@/core/container';
import { serialisable } from '@/core/model';
import { TimeUtils } from '@/core/time/TimeUtils';

/** Knows whether the player has opened the app for the first time today. */
export class LaunchDayStore extends InjectableBase {
  /** The day of the latest launch. */
  @serialisable(undefined, { deviceOwned: true }) @observable accessor lastDay = '';
  @observable accessor firstColdLaunchSessionToday = false;

  constructor(private readonly localStorageService = inject(ServiceTypes.LocalStorage)) {
    super(kLaunchDayStore);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    const today = TimeUtils.serverDate.toDateString();
    runInAction(() => {
      this.firstColdLaunchSessionToday = this.lastDay !== today;
      this.lastDay = today;
    });
  }
}

export const kLaunchDayStore = token<LaunchDayStore>('LaunchDayStore');
