import { computed, computedStruct } from 'mobx';
import { GameType } from '@/core/bridge/GameType';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, UtilTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

const variables = {
  [GameType.Classic]: 'show_powerup_bar_classic',
  [GameType.SoloSeries]: 'show_powerup_bar_sochal',
  [GameType.DailyChallenge]: 'show_powerup_bar_dwp',
} as const;
const hasVariable = (type: GameType | undefined): type is keyof typeof variables =>
  type !== undefined && type in variables;

/** How the native board shares out its room. */
export class GameboardLayoutConfig extends InjectableBase {
  constructor(
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
  ) {
    super(UtilTypes.GameboardLayoutConfig);
    this.awaitDependenciesAndInit();
  }

  /** Whether the power-ups stay in view while the player looks at the board from near. */
  @computed get showPowerupBarOnZoom(): boolean {
    const { attachedGameType: type } = this.gameboardStore;
    if (!hasVariable(type)) return false;
    return Boolean(
      this.optimizationStore.getOptimization(ColdLaunchOptimizations.GBZoom)?.getVariable(variables[type]),
    );
  }

  @computedStruct get serializedModel(): object {
    return { showPowerupBarOnZoom: this.initialized && this.showPowerupBarOnZoom };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardLayoutConfig: GameboardLayoutConfig;
  }
}
