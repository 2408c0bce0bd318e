import { computedStruct } from 'mobx';
import { DependencyContainer, DomainStoreTypes, InjectableBase, UtilTypes } from '@/core/container';

/** In seconds. */
const kUsualTurn = 50;

/** How word rivals is played. */
export class GameboardWordRivalsConfig extends InjectableBase {
  constructor() {
    super(UtilTypes.GameboardWordRivalsConfig);
    this.awaitDependenciesAndInit();
  }

  @computedStruct get serializedModel(): object {
    const store = DependencyContainer.find(DomainStoreTypes.WordRivals);
    return {
      isSpineAnimationEnabled: store?.isSpineAnimationEnabled,
      isSplunkLoggingEnabled: store?.isSplunkLogsEnabled,
      turnTimerMaxSeconds: store?.turnTimerMaxSeconds ?? kUsualTurn,
    };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardWordRivalsConfig: GameboardWordRivalsConfig;
  }
}
