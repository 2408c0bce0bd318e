import { computedStruct } from 'mobx';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { InjectableBase } from '@/core/container/InjectableBase';
import { UtilTypes } from '@/core/container/UtilTypes';

/** Whether players may chat. */
export class GameboardPlayerSafetyConfig extends InjectableBase {
  constructor() {
    super(UtilTypes.GameboardPlayerSafetyConfig);
    this.awaitDependenciesAndInit([]);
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
