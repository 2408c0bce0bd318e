/*
 * Gathers from three stores the two facts the board needs: whether its game counts for the present
 * visit, and whether to offer the reward.
 */
import { computed } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, UtilTypes } from '@/core/container';

/** What the native board knows of the famous bot. */
export class GameboardCelebribotsModel extends InjectableBase {
  constructor(
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
    private readonly celebribotsStore = inject(DomainStoreTypes.Celebribots),
    private readonly celebribotsUIStore = inject(ScreenStoreTypes.Celebribots),
  ) {
    super(UtilTypes.GameboardCelebribotsModel);
    this.awaitDependenciesAndInit();
  }

  /**
   * Computed, so an observer gets a new object only after something it reads has changed. With no
   * game attached isCelebribotsGame is undefined, not false.
   */
  @computed get serializedModel() {
    const { attachedGame } = this.gameboardStore;
    return {
      isCelebribotsGame: attachedGame && this.celebribotsStore.isActiveCelebribotGame(attachedGame),
      shouldDisplayRewards: this.celebribotsUIStore.shouldTryToDisplayRewards,
    };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardCelebribotsModel: GameboardCelebribotsModel;
  }
}
