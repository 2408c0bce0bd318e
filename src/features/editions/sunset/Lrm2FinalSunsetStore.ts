import { action, computed, observable } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase } from '@/core/container';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { dateOf } from './dateOf';

/**
 * Knows when sign-ins to the `lrm2` edition end. The sign-in depends on this store. It must depend on nothing that
 * waits for a player.
 */
export class Lrm2FinalSunsetStore extends InjectableBase {
  /** A developer wants to see it. */
  @observable private accessor isForced = false;

  constructor(private readonly configStore = inject(DomainStoreTypes.Config)) {
    super(DomainStoreTypes.Lrm2Sunset);
    this.awaitDependenciesAndInit();
  }

  /** Nothing where no date is known. A mistake in the configuration must not lock players out. */
  @computed get finalSunsetDate(): Date | undefined {
    return AppInfoService.isLorimo2() ? dateOf(this.configStore.getString('Lrm2FinalSunsetDate')) : undefined;
  }

  /** The final sunset has come. The device's own clock does not count. */
  @computed get isLorimo2Sunsetting(): boolean {
    if (this.isForced) return true;
    const { timeToFinalSunsetInMilliseconds: time } = this;
    return time !== undefined && time <= 0 && TimeUtils.hasServerTime;
  }

  /** Nothing without a date. */
  get timeToFinalSunsetInMilliseconds(): number | undefined {
    const { finalSunsetDate } = this;
    return finalSunsetDate && finalSunsetDate.getTime() - TimeUtils.serverNow(kMinuteInMillis);
  }

  get timeToFinalSunsetInSeconds(): number | undefined {
    const { timeToFinalSunsetInMilliseconds: time } = this;
    return time === undefined ? undefined : Math.floor(time / kSecondInMillis);
  }

  @action debugToggleForceFinalLorimo2Sunset(): void {
    const isAllowed = DependencyContainer.find(DomainStoreTypes.Debug)?.supportsDebugMenu === true;
    this.isForced = isAllowed && AppInfoService.isLorimo2() && !this.isForced;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    Lrm2FinalSunsetStore: Lrm2FinalSunsetStore;
  }
}
