import { action, computed, observable, reaction } from 'mobx';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { inject } from '@/core/container/inject';
import { InjectableBase } from '@/core/container/InjectableBase';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { ExplainedValue } from '@/core/explained/ExplainedValue';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import type { GameModel } from '@/features/games';
import { gameListFilters, type GameListFilter } from '../listSlots';
import type { GameListSection } from '../models/GameListSection';
import { GameListSectionData } from '../models/GameListSectionData';
import type { GameListSectionType, GameSectionType } from '../models/GameListSectionType';

/** What home shows of the player's games. */
export class GameListStore extends InjectableBase {
  readonly gameListSectionData = new GameListSectionData();
  /** The list scrolls there and forgets it. */
  @observable accessor scrollTarget: GameListSectionType | undefined;
  /** Opponents whose record against the player is known, by user id. */
  private readonly fetchedRivals = new Set<number>();

  constructor(
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly playerStatsStore = inject(DomainStoreTypes.Stats),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(ScreenStoreTypes.GameList);
    this.awaitDependenciesAndInit([gameStore, playerStatsStore, optimizationStore]);
  }

  override async init(): Promise<void> {
    const fetchAll = () => void this.fetchRivalryStats(true);
    this.eventEmitterService.addListener(AppLifeCycleEvent.WarmLaunch, fetchAll);
    reaction(
      () => this.gameStore.hasFetchedGamesSinceColdLaunch,
      hasFetched => hasFetched && fetchAll(),
      {
        name: 'GameListStore.fetchRivalryStats',
        fireImmediately: true,
      },
    );
  }

  override forgetPlayer(): void {
    this.setScrollTarget(undefined);
    this.fetchedRivals.clear();
    this.gameListSectionData.forget();
  }

  /** The home list. All that count or look for games read this one. */
  @computed get sections(): readonly GameListSection[] {
    return this.gameListSectionData.getSections(undefined, this.gameFilter, this.gameListSectionsOrdering);
  }

  getGamesInSection(section: GameSectionType): readonly GameModel[] {
    return (this.sections.find(({ type }) => type === section)?.data ?? []) as readonly GameModel[];
  }

  getNumberOfGamesInSection(section: GameSectionType): number {
    return this.getGamesInSection(section).length;
  }

  get yourTurnGames(): readonly GameModel[] {
    return this.getGamesInSection('YourTurn');
  }

  private get activeFilter(): GameListFilter | undefined {
    const wanted = gameListFilters.all().filter(filter => filter.shouldFilterGame());
    return wanted.find(({ isUrgent }) => isUrgent) ?? wanted[0];
  }

  get gameFilter(): GameListFilter['gameFilter'] {
    return this.activeFilter?.gameFilter;
  }

  get gameListSectionsOrdering(): readonly GameListSectionType[] | undefined {
    return this.gameListSectionsOrderingExplained.value;
  }

  /** For developers: who decides what the list shows. */
  get gameListSectionsOrderingExplained(): ExplainedValue<readonly GameListSectionType[] | undefined> {
    const { activeFilter } = this;
    const ordering = activeFilter?.gameListProvidedOrdering?.();
    const lines = gameListFilters.all().map(filter => {
      const state = filter === activeFilter ? 'decides' : filter.shouldFilterGame() ? 'waits for its turn' : 'is off';
      return `${filter.providerName} ${state}`;
    });
    return new ExplainedValue(
      ordering,
      [...lines, `Sections: ${ordering?.join(', ') ?? 'in their own order'}`].join('\n'),
    );
  }

  /** Buttons say in words what they do. */
  get uxcEnabled(): boolean {
    const { initialized } = this.optimizationStore;
    const optimization = this.optimizationStore.getOptimization(ColdLaunchOptimizations.UXClarityStdBtns);
    return initialized && optimization.getVariable('feature_enabled') === true;
  }

  /** How the player has fared against each opponent. Without `isForced` only of those who are new. Never fails. */
  async fetchRivalryStats(isForced = false): Promise<void> {
    const rivals = this.gameStore
      .getOpponents(game => game.isActive || game.isPvp)
      .filter(({ id, isBot }) => !isBot && (isForced || !this.fetchedRivals.has(id)));
    for (const { id } of rivals) this.fetchedRivals.add(id);
    await this.playerStatsStore.fetchUserRivalriesStats(rivals);
  }

  @action setScrollTarget(target: GameListSectionType | undefined): void {
    this.scrollTarget = target;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameListStore: GameListStore;
  }
}
