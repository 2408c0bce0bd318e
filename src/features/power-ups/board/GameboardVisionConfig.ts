import { computedStruct } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, UtilTypes } from '@/core/container';
import { entryFor } from '../models/gameModes';

/** Whether the word finder is paid for in the game on the board. */
export class GameboardVisionConfig extends InjectableBase {
  constructor(
    private readonly visionStore = inject(DomainStoreTypes.Vision),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
  ) {
    super(UtilTypes.GameboardVisionConfig);
    this.awaitDependenciesAndInit();
  }

  @computedStruct get serializedModel(): object {
    const { visionStore, gameboardStore } = this;
    return {
      autoPromptCooldown: entryFor(gameboardStore.attachedGameType, visionStore.autoPromptCooldowns) ?? [],
      isVisionActivated: visionStore.isVisionActivated,
      isVisionPlusActivated: visionStore.isVisionPlusActivated,
      visionPlusEnabled: visionStore.visionPlusEnabled,
    };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardVisionConfig: GameboardVisionConfig;
  }
}
