import { compareShallow, computed } from 'mobx';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';
import { JoinedFlows } from '@/core/utils/JoinedFlows';
import type { GameModel } from '@/features/games';
import { SourceType, type UserModel } from '@/features/players';

/** Begins a game with a suggested player whom it picks itself. */
export class PickMyMatchUIStore extends InjectableBase {
  private readonly joinedFlows = new JoinedFlows<GameModel | undefined>();

  constructor(
    private readonly discoverStore = inject(DomainStoreTypes.Discover),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly userGameUIStore = inject(ScreenStoreTypes.UserGame),
  ) {
    super(ScreenStoreTypes.PickMyMatch);
    this.awaitDependenciesAndInit();
  }

  override forgetPlayer(): void {
    this.joinedFlows.forget();
  }

  /** People with whom no game runs. */
  @computed({ equals: compareShallow }) get candidates(): readonly UserModel[] {
    return this.discoverStore.discoverUsers.filter(
      user => !user.isBot && !this.gameStore.hasActiveGameWithUser(user.id),
    );
  }

  /** Where the row of suggestions does not offer the same. */
  get isShownOnHome(): boolean {
    const isInRow = this.discoverStore.discoverCandidates.includes(SourceType.PickMyMatch);
    return this.candidates.length > 0 && !isInRow;
  }

  /** Fails when no game has begun, which players are told unless the caller does something else about it. */
  async pickMyMatch(options: { readonly tellFailure?: () => void } = {}): Promise<GameModel> {
    const game = await this.joinedFlows.run('match', async () => {
      const opponent = this.candidates[Math.floor(Math.random() * this.candidates.length)];
      if (!opponent) return undefined;
      const createType = GameCreateType.DiscoverPickMyMatch;
      return this.userGameUIStore.create('pick my match', options, () =>
        this.gameStore.createStandardGame(opponent.id, createType),
      );
    });
    if (!game) throw new Error('There is no match');
    return game;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    PickMyMatchUIStore: PickMyMatchUIStore;
  }
}
