import { action, computed, observable, observableRef, when } from 'mobx';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { list, serialisable } from '@/core/model';
import { loadedWithTexts } from '@/core/text/translations';
import { hasLeft } from '@/ui/loading/hasLeft';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { getHubixCreateType } from '../../models/createTypes';
import type { GameModel } from '../../models/GameModel';
import { GameUtils } from '../../models/GameUtils';
import type { GameChoice } from '../dialogs/useGameChoice';
import { describeSearches } from '../describeSearches';
import { limitOf } from '../limits';

const kTag = 'SmartMatchUIStore';

/** How many opponents are looked for at once. */
export const kMaxSmartMatchSearches = 5;

const gameDialogs = () => loadedWithTexts(import('../dialogs/gameDialogs'));

const isInMatch = (): boolean => DependencyContainer.find(ScreenStoreTypes.Gameboard)?.isAgainstClock === true;

/** Begins games against random opponents, and tells the player when the server has found one. */
export class SmartMatchUIStore extends InjectableBase {
  /** The games whose opponent is being looked for, or has just been found. They outlive the app. */
  @serialisable(list()) @observableRef accessor gameIdsInMatching: readonly number[] = [];
  /** Requests under way. */
  @observable accessor numGamesSearching = 0;
  private isAsking = false;
  private hasHeardOfGames = false;

  constructor(
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly gameListStore = inject(ScreenStoreTypes.GameList),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(ScreenStoreTypes.SmartMatch);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(PyxoEvent.GetHubixGames, () => {
      this.hasHeardOfGames = true;
      void this.handleGames();
    });
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    // The first games may have come before this store.
    when(
      () => this.gameStore.hasFetchedGamesSinceColdLaunch,
      () => void (this.hasHeardOfGames || this.handleGames()),
      { name: `${kTag}.handleGames` },
    );
    // An opponent who was found meanwhile is announced as soon as the match is over.
    this.follow('announceAfterMatch', isInMatch, (isIn, wasIn) => void (!isIn && wasIn && this.handleGames()));
  }

  override forgetPlayer(): void {
    this.hasHeardOfGames = false;
    this.numGamesSearching = 0;
  }

  @computed get numGamesMatchMaking(): number {
    return this.numGamesSearching + this.gameIdsInMatching.length;
  }

  /** Asks for the kind of game and looks for somebody. */
  async showSmartMatch(createType: GameCreateType, isFromFab = false): Promise<void> {
    const { loggedInUser } = this.userStore;
    if (!loggedInUser || this.isAsking) return;
    this.isAsking = true;
    let choice: GameChoice | null;
    try {
      const { askForRandomOpponent, showMaxSearches } = await gameDialogs();
      if (this.numGamesMatchMaking >= kMaxSmartMatchSearches) return showMaxSearches(kMaxSmartMatchSearches);
      choice = await askForRandomOpponent(loggedInUser, createType, isFromFab);
    } finally {
      this.isAsking = false;
    }
    if (choice) await this.search(createType, choice);
  }

  private async search(createType: GameCreateType, choice: GameChoice): Promise<void> {
    const isSamePlayer = samePlayer();
    const { showFailure, showLateFailure, showLimit, showLoadingScreen, showSearch } = await gameDialogs();
    const loading = showLoadingScreen();
    this.changeSearches(1);
    const create_type = getHubixCreateType(createType, choice.gameType);
    try {
      const game = await this.gameStore.createGame({
        create_type,
        game: { game_data: { game_lang: choice.locale } },
        // With a seed of its own another search is no double tap.
        random_seed: GameUtils.getRandomSeed(),
      });
      if (!isSamePlayer()) return;
      if (game?.isMatchMakingInProgress) {
        this.addToQueue(game.id);
        // The search must survive the end of the app: players may close it as soon as they read that the search runs.
        await this.localStorageService.flush();
      }
      await loading.dismiss();
      if (game?.isMatchMakingInProgress) return showSearch(describeSearches(this.gameIdsInMatching.length));
      if (game) return hasLeft(loading) ? undefined : this.navigateToGame(game.id);
      const details = JSON.stringify({ createType: create_type, matchData: choice });
      this.loggingService.error(`${kTag} error when creating game`, details);
      showFailure(undefined);
    } catch (failure) {
      if (!isSamePlayer()) return;
      if (hasLeft(loading)) return showLateFailure();
      const limit = limitOf(failure);
      if (limit) return showLimit(limit);
      this.loggingService.error(`${kTag} showSmartMatch`, failure);
      showFailure(failure);
    } finally {
      void loading.dismiss();
      if (isSamePlayer()) this.changeSearches(-1);
    }
  }

  @action private changeSearches(difference: number): void {
    this.numGamesSearching += difference;
  }

  @action private addToQueue(gameId: number): void {
    if (!this.gameIdsInMatching.includes(gameId)) this.gameIdsInMatching = [...this.gameIdsInMatching, gameId];
  }

  @action private removeFromQueue(gameId: number): void {
    this.gameIdsInMatching = this.gameIdsInMatching.filter(id => id !== gameId);
  }

  /**
   * Announces one opponent at a time, and not over a match against time. When several are ready, the answer to one brings
   * the next.
   */
  private readonly handleGames = async (): Promise<void> => {
    const isSamePlayer = samePlayer();
    await Promise.all([this.whenInitialized, this.userStore.whenLoggedInUser]);
    if (this.gameIdsInMatching.length === 0) return;
    // The game store hears of the same answer, and has to be done with it.
    await this.gameStore.whenMerged;
    if (!isSamePlayer() || !this.gameStore.hasFetchedGamesSinceColdLaunch) return;
    this.cleanUpQueue();
    const ready = this.gameListStore
      .getGamesInSection('YourTurn')
      .find(({ id }) => this.gameIdsInMatching.includes(id));
    if (ready && !isInMatch()) await this.showSmartMatchReadyDialog(ready.id);
  };

  @action cleanUpQueue(): void {
    const yourTurnGames = this.gameListStore.getGamesInSection('YourTurn');
    const theirTurnGames = this.gameListStore.getGamesInSection('TheirTurn');
    const waiting = this.gameIdsInMatching.filter(id =>
      this.shouldGameRemainInSmartMatchQueue(id, yourTurnGames, theirTurnGames),
    );
    if (waiting.length < this.gameIdsInMatching.length) this.gameIdsInMatching = waiting;
  }

  shouldGameRemainInSmartMatchQueue(
    gameId: number,
    yourTurnGames: readonly GameModel[],
    theirTurnGames: readonly GameModel[],
  ): boolean {
    const isGame = ({ id }: GameModel) => id === gameId;
    return (
      yourTurnGames.some(game => isGame(game) && game.moves_count <= 1) ||
      theirTurnGames.some(game => isGame(game) && game.moves_count < 1) ||
      (this.gameStore.getGame(gameId)?.isMatchMakingInProgress ?? false)
    );
  }

  async showSmartMatchReadyDialog(gameId: number): Promise<void> {
    this.removeFromQueue(gameId);
    const { askToPlayNow } = await gameDialogs();
    if (await askToPlayNow(this.gameStore.getGame(gameId)?.opponent)) this.navigateToGame(gameId);
  }

  navigateToGame(gameId: number): void {
    this.gameStore.openGame(gameId);
  }

  canHandleDeepLink({ info }: DeepLinkInfo): boolean {
    return Boolean(info.qv_smart_match);
  }

  async executeDeepLink(deepLinkInfo: DeepLinkInfo): Promise<void> {
    if (this.canHandleDeepLink(deepLinkInfo)) await this.showSmartMatch(GameCreateType.DeeplinkUser);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    SmartMatchUIStore: SmartMatchUIStore;
  }
}
