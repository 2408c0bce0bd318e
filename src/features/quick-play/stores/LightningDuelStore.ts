import { DomainStoreTypes, inject, InjectableBase } from '@/core/container';
import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** Whether duels stand among the flash events: only while quick play does not have them. */
export class LightningDuelStore extends InjectableBase {
  constructor(
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
    private readonly quickPlayEventsStore = inject(DomainStoreTypes.QuickPlayEvents),
  ) {
    super(DomainStoreTypes.LightningDuel);
    this.awaitDependenciesAndInit();
  }

  get optimization() {
    return this.optimizationStore.getOptimization(WarmLaunchOptimizations.LightningDuel);
  }

  /** At a launch the server may still tell of quick play: a duel that shows before would go again. */
  get enabled(): boolean {
    const isKnown = this.initialized && this.challengesStore.listed.isKnown;
    return isKnown && this.optimization.getVariable('enabled') && !this.quickPlayEventsStore.isEnabled;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    LightningDuelStore: LightningDuelStore;
  }
}
