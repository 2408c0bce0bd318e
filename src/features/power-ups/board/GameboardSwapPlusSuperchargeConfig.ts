import { computedStruct } from 'mobx';
import { GameType } from '@/core/bridge/GameType';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, UtilTypes } from '@/core/container';
import { entryFor } from '../models/gameModes';

/** What the board needs to sell the supercharge where the player swaps tiles with swap plus. */
export class GameboardSwapPlusSuperchargeConfig extends InjectableBase {
  constructor(
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
    private readonly swapPlusStore = inject(DomainStoreTypes.SwapPlus),
  ) {
    super(UtilTypes.GameboardSwapPlusSuperchargeConfig);
    this.awaitDependenciesAndInit();
  }

  /** Daily challenges have none, whatever the table says. */
  private get autoPromptCooldown(): readonly number[] {
    const { attachedGameType } = this.gameboardStore;
    if (attachedGameType === GameType.DailyChallenge) return [];
    return entryFor(attachedGameType, this.swapPlusStore.autoPromptCooldowns) ?? [];
  }

  @computedStruct get serializedModel(): object {
    const { autoPromptSurfaceDelay, superchargeCoinCost, swapPlusSuperchargeEnabled, tilebagLettersRequired } =
      this.swapPlusStore;
    return {
      autoPromptCooldown: this.autoPromptCooldown,
      autoPromptSurfaceDelay,
      coinCost: superchargeCoinCost,
      enabled: swapPlusSuperchargeEnabled,
      tilebagLettersRequired,
    };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardSwapPlusSuperchargeConfig: GameboardSwapPlusSuperchargeConfig;
  }
}
