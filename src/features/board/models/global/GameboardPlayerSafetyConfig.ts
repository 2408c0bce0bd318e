import { computedStruct } from 'mobx';
import { DependencyContainer, DomainStoreTypes, InjectableBase, UtilTypes } from '@/core/container';

/** Whether players may chat. */
export class GameboardPlayerSafetyConfig extends InjectableBase {
  constructor() {
    super(UtilTypes.GameboardPlayerSafetyConfig);
    this.awaitDependenciesAndInit();
  }

  @computedStruct get serializedModel(): object {
    const store = DependencyContainer.find(DomainStoreTypes.PlayerSafety);
    return { chatEnabled: store?.chatEnabled ?? true, isChatRestricted: store?.isChatRestricted ?? false };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardPlayerSafetyConfig: GameboardPlayerSafetyConfig;
  }
}
