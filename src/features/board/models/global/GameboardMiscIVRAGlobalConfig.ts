import { computedStruct } from 'mobx';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { inject } from '@/core/container/inject';
import { InjectableBase } from '@/core/container/InjectableBase';
import { UtilTypes } from '@/core/container/UtilTypes';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** Whether the script asks before a game begins that somebody else has proposed. */
export class GameboardMiscIVRAGlobalConfig extends InjectableBase {
  constructor(private readonly optimizationStore = inject(DomainStoreTypes.Optimization)) {
    super(UtilTypes.GameboardMiscIVRAGlobalConfig);
    this.awaitDependenciesAndInit([optimizationStore]);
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
