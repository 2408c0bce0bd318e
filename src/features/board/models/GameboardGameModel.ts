import { computed } from 'mobx';
import { inject, InjectableBase, ScreenStoreTypes, ServiceTypes, UtilTypes } from '@/core/container';
import { GameboardGameSerializer } from './GameboardGameSerializer';

/** The game on the board, for the native part. */
export class GameboardGameModel extends InjectableBase {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
  ) {
    super(UtilTypes.GameboardGameModel);
    this.awaitDependenciesAndInit();
  }

  @computed private get serializer(): GameboardGameSerializer {
    return new GameboardGameSerializer(this.gameboardStore.attachedGame);
  }

  @computed get serializedModel(): object | undefined {
    try {
      return this.serializer.serializedModel;
    } catch (error) {
      this.loggingService.error('GameBoardGameModel serializedModel failed', error);
      return undefined;
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardGameModel: GameboardGameModel;
  }
}
