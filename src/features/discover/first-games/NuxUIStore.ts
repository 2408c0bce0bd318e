import { computed } from 'mobx';
import { GameType } from '@/core/bridge/GameType';
import { inject, InjectableBase, ScreenStoreTypes } from '@/core/container';

/** What the popups for new players depend on. */
export class NuxUIStore extends InjectableBase {
  constructor(
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
    private readonly gameListStore = inject(ScreenStoreTypes.GameList),
  ) {
    super(ScreenStoreTypes.Nux);
    this.awaitDependenciesAndInit();
  }

  @computed get shouldShowNuxGameboardPopup(): boolean {
    return this.gameboardStore.isAttachedToClassic || this.gameboardStore.isAttachedToSoloChallenge;
  }

  /** No classic game waits for the player, or only some against bots whom anybody can play. */
  @computed get shouldShowMoreGamesDialog(): boolean {
    return !this.gameListStore.yourTurnGames.some(
      game =>
        game.gameType === GameType.Classic &&
        ((game.isPvp && !game.isAgainstBot) || (game.isAgainstPracticePartner && !game.isAgainstOpenPracticePartner)),
    );
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    NuxUIStore: NuxUIStore;
  }
}
