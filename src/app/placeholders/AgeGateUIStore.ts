import { runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';

/** Until there is an age gate, everybody passes. */
class AgeGateUIStore extends InjectableBase {
  constructor(private readonly installTrackerStore = inject(DomainStoreTypes.InstallTracker)) {
    super(ScreenStoreTypes.AgeGate);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    runInAction(() => (this.installTrackerStore.isAgeGateClear = true));
  }
}

export const registerAgeGate = (): void => void DependencyContainer.bind(ScreenStoreTypes.AgeGate, AgeGateUIStore);
