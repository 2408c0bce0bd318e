import { computedStruct } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, UtilTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** Whether the script asks before a game begins that somebody else has proposed. */
export class GameboardMiscIVRAGlobalConfig extends InjectableBase {
  constructor(private readonly optimizationStore = inject(DomainStoreTypes.Optimization)) {
    super(UtilTypes.GameboardMiscIVRAGlobalConfig);
    this.awaitDependenciesAndInit();
  }

  @computedStruct get serializedModel(): object {
    const experiment = this.optimizationStore.getOptimization(ColdLaunchOptimizations.RNStartOfGameScreen);
    return { isRNStartOfGameEnabled: Boolean(experiment?.getVariable('enabled')) };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardMiscIVRAGlobalConfig: GameboardMiscIVRAGlobalConfig;
  }
}
