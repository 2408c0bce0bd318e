import { computedStruct } from 'mobx';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { InjectableBase } from '@/core/container/InjectableBase';
import { UtilTypes } from '@/core/container/UtilTypes';

/** In seconds. */
const kUsualTurn = 50;

/** How word rivals is played. */
export class GameboardWordRivalsConfig extends InjectableBase {
  constructor() {
    super(UtilTypes.GameboardWordRivalsConfig);
    this.awaitDependenciesAndInit([]);
  }

  @computedStruct get serializedModel(): object {
    const store = DependencyContainer.find(DomainStoreTypes.WordRivals);
    return {
      isSpineAnimationEnabled: store?.isSpineAnimationEnabled,
      isSplunkLoggingEnabled: store?.isSplunkLogsEnabled,
      turnTimerMaxSeconds: store?.turnTimerMaxSeconds || kUsualTurn,
    };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardWordRivalsConfig: GameboardWordRivalsConfig;
  }
}
