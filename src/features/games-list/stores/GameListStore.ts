import { action, compareShallow, compareStructural, computed, observable, observableRef, reaction } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { ExplainedValue } from '@/core/explained/ExplainedValue';
import { Told } from '@/core/life-cycle/Told';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { GameModel } from '@/features/games';
import type { UserModel } from '@/features/players';
import { kHeldRoomStore } from '@/ui/layout/HeldRoomStore';
import { gameListFilters, type GameListFilter } from '../slots';
import type { GameListSection } from '../models/GameListSection';
import { GameListSectionData } from '../models/GameListSectionData';
import type { GameListSectionType, GameSectionType } from '../models/GameListSectionType';
import { sectionRooms } from '../models/homeCards';

/** Moves that follow one another more closely are one question. */
const kBurst = kSecondInMillis;

const hasRecord = ({ isBot, isPracticePartnerBot }: UserModel): boolean => !isBot || isPracticePartnerBot;

/** What home shows of the player's games. */
export class GameListStore extends InjectableBase {
  readonly gameListSectionData = new GameListSectionData();
  /** The list scrolls there and forgets it. */
  @observable accessor scrollTarget: GameListSectionType | undefined;
  /** The player has opened the row into which results fold. */
  @observable accessor areResultsOpen = false;
  /** The kinds of sections that are on screen, for features that come later than the list. */
  @observableRef accessor visibleTypes: readonly GameListSectionType[] = [];
  /** `lastMoves` as they were when the records against the opponents were asked for. */
  private fetchedMoves: ReadonlyMap<number, number> = new Map();
  /** The ids of opponents against whom the player's record is still to be told. */
  private unknownRivals = new Set<number>();
  private readonly rivalries = new Told({ ask: () => this.askForRivals() });

  constructor(
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly playerStatsStore = inject(DomainStoreTypes.Stats),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly heldRoomStore = inject(kHeldRoomStore),
  ) {
    super(ScreenStoreTypes.GameList);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    this.follow(
      'sectionRooms',
      () => [this.heldRoomStore.isHolding, sectionRooms()] as const,
      ([, rooms]) => rooms.forEach(([type, height]) => this.heldRoomStore.note(type, height)),
      { equals: compareStructural },
    );
    const fetchAll = () => void this.fetchRivalryStats(true);
    this.eventEmitterService.addListener(AppLifeCycleEvent.WarmLaunch, fetchAll);
    this.follow(
      'fetchRivalryStats',
      () => this.gameStore.hasFetchedGamesSinceColdLaunch,
      hasFetched => hasFetched && fetchAll(),
    );
    // A word may have kept a streak going, or have ended the game.
    reaction(
      () => this.lastMoves,
      () => this.gameStore.hasFetchedGamesSinceColdLaunch && void this.fetchRivalryStats(),
      { name: 'GameListStore.lastMoves', delay: kBurst },
    );
  }

  override forgetPlayer(): void {
    this.openResults(false);
    this.setScrollTarget(undefined);
    this.fetchedMoves = new Map();
    this.unknownRivals = new Set();
    this.rivalries.forget();
    this.gameListSectionData.forget();
  }

  /** The home list. All that count or look for games read this one. Clocks that change nothing here draw nothing anew. */
  @computed({ equals: compareShallow }) get sections(): readonly GameListSection[] {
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

  /** A sum for each opponent, by user id. It changes with each move against them, and when a game begins or ends. */
  @computed({ equals: compareStructural }) private get lastMoves(): ReadonlyMap<number, number> {
    const sums = new Map<number, number>();
    for (const { lastGameActionTime, opponent } of this.gameStore.runningGames) {
      if (opponent && hasRecord(opponent)) {
        sums.set(opponent.id, lastGameActionTime + (sums.get(opponent.id) ?? 0));
      }
    }
    return sums;
  }

  /**
   * How the player has fared against each opponent. Without `isForced` it asks only about opponents with a new move. Asks
   * until the server has answered, and settles after the first attempt. Never fails.
   */
  async fetchRivalryStats(isForced = false): Promise<void> {
    const { fetchedMoves, lastMoves } = this;
    this.fetchedMoves = lastMoves;
    const rivals = isForced
      ? this.gameStore
          .getOpponents(game => game.isActive || game.isPvp)
          .filter(hasRecord)
          .map(({ id }) => id)
      : [...fetchedMoves.keys(), ...lastMoves.keys()].filter(id => fetchedMoves.get(id) !== lastMoves.get(id));
    for (const id of rivals) this.unknownRivals.add(id);
    if (this.unknownRivals.size > 0) await this.rivalries.refresh();
  }

  private async askForRivals(): Promise<void> {
    // The next player has others.
    const { unknownRivals } = this;
    const ids = [...unknownRivals];
    // A move that comes meanwhile makes its player unknown again.
    unknownRivals.clear();
    if (await this.playerStatsStore.fetchUserRivalriesStats(ids.map(id => ({ id })))) return;
    for (const id of ids) unknownRivals.add(id);
    throw new Error('The records against the opponents have not come');
  }

  @action openResults(areOpen = true): void {
    this.areResultsOpen = areOpen;
  }

  @action setVisibleTypes(types: readonly GameListSectionType[]): void {
    this.visibleTypes = types;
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
