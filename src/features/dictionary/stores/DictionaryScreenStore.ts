import { action, compareStructural, observable } from 'mobx';
import { inject, InjectableBase, ScreenStoreTypes } from '@/core/container';

/** The word that the dictionary shows: the last one on the board, until the player looks up another. */
export class DictionaryScreenStore extends InjectableBase {
  @observable accessor word: string | undefined;

  constructor(private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard)) {
    super(ScreenStoreTypes.DictionaryScreen);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    this.follow(
      'attachedGame last word change',
      () => ({ gameId: this.gameboardStore.attachedGame?.id, word: this.gameboardStore.attachedGame?.lastWord ?? '' }),
      ({ gameId, word }, last) => {
        // The board may have opened first. What was asked for meanwhile stays.
        const isNews = last !== undefined || this.word === undefined;
        // A link closes the board on its way to the dictionary, and what it has brought stays.
        if (gameId !== undefined && isNews) this.updateWord(word);
      },
      { equals: compareStructural },
    );
  }

  override forgetPlayer(): void {
    this.word = undefined;
  }

  @action updateWord(word: string): void {
    this.word = word;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    DictionaryScreenStore: DictionaryScreenStore;
  }
}
