import { runInAction } from 'mobx';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { inject } from '@/core/container/inject';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { InjectableBase } from '@/core/container/InjectableBase';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';

/** Until there is an age gate, everybody passes. */
class AgeGateUIStore extends InjectableBase {
  constructor(private readonly installTrackerStore = inject(DomainStoreTypes.InstallTracker)) {
    super(ScreenStoreTypes.AgeGate);
    this.awaitDependenciesAndInit([installTrackerStore]);
  }

  override async init(): Promise<void> {
    runInAction(() => (this.installTrackerStore.isAgeGateClear = true));
  }
}

export const registerAgeGate = (): void => void DependencyContainer.bind(ScreenStoreTypes.AgeGate, AgeGateUIStore);
