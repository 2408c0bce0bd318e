import { computed, computedStruct } from 'mobx';
import { GameType } from '@/core/bridge/GameType';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, UtilTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** Whether the board recommends swap plus to players who swap tiles. */
export class GameboardSwapPlusConfig extends InjectableBase {
  constructor(
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
  ) {
    super(UtilTypes.GameboardSwapPlusConfig);
    this.awaitDependenciesAndInit();
  }

  @computed get isSwapPlusUpsellEnabled(): boolean {
    const experiment = this.optimizationStore.getOptimization(ColdLaunchOptimizations.SwapPlusUpsell);
    const { attachedGameType } = this.gameboardStore;
    if (attachedGameType === GameType.Classic) return Boolean(experiment?.getVariable('feature_enable_pvp'));
    return attachedGameType === GameType.SoloSeries && Boolean(experiment?.getVariable('feature_enable_sochal'));
  }

  @computedStruct get serializedModel(): object {
    return { isSwapPlusUpsellEnabled: this.isSwapPlusUpsellEnabled };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardSwapPlusConfig: GameboardSwapPlusConfig;
  }
}
