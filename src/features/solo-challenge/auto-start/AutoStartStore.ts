import { computed, observable, runInAction, untracked } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { tokenOf } from '@/core/container/Token';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { serialisable } from '@/core/model';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { EnergyType } from '@/features/energy';
import type { GameModel } from '@/features/games';
import { isLastingRefusal } from '@/net/request/isRefusal';
import { SoloChallengeEnergyCreateGame, SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import { requestSoloGame } from '../stores/requestSoloGame';

declare module '@/core/container/Token' {
  interface Bound {
    SoloAutoStartStore: AutoStartStore;
  }
}
export const kAutoStart = tokenOf('SoloAutoStartStore');

/** Begins the first game of a ladder for players who have not asked: they find the bot waiting. It costs no ticket. */
export class AutoStartStore extends InjectableBase {
  /** The ladder whose first game has come, or was refused: another device may have been faster. */
  @serialisable() @observable accessor lastAutostartChallengeId = 0;
  @observable accessor isStarting = false;

  constructor(
    private readonly series = inject(ScreenStoreTypes.SoloChallenge),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly playerStatsStore = inject(DomainStoreTypes.Stats),
    private readonly energyStore = inject(DomainStoreTypes.Energy),
    private readonly settingsStore = inject(DomainStoreTypes.Settings),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(kAutoStart);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow('autoStart', () => this.connectivityStore.isOnline && this.isEligibleForAutoStart, this.autoStartGame);
  }

  private get ladders() {
    return this.series.soloChallengeStore;
  }

  // Whether a game begins by itself

  get surfacingPreviousGameRequired(): boolean {
    return this.ladders.optimization.getVariable('surfacing_previous_game_required');
  }
  get surfacingMinimumEngagedGames(): number {
    return this.ladders.optimization.getVariable('surfacing_minimum_engaged_games');
  }

  /** Games that the player has begun or gone on with. Counted when games come or end, not after each move. */
  @computed get numAllTimeEngagedGames(): number {
    const { winCount = 0, lossCount = 0, tieCount = 0 } = this.playerStatsStore.loggedInUserStats?.winLossCount ?? {};
    const { finishedGames, runningGames } = this.gameStore;
    return untracked(() => {
      const isEngaged = (game: GameModel) => game.moves.length >= 2 || game.isCreatedByLocalPlayer;
      const running = runningGames.filter(isEngaged).length;
      return Math.max(winCount + lossCount + tieCount + running, running + finishedGames.filter(isEngaged).length);
    });
  }

  /** All that speaks against it, in the developers' words. */
  *reasonsAgainst(): Generator<string> {
    const {
      currentChallenge: ladder,
      gamesForCurrentChallengeSequence: games,
      isSoloSeriesEnergyEnabled,
    } = this.ladders;
    const { numAllTimeEngagedGames: engaged, surfacingMinimumEngagedGames: minimum } = this;
    if (!ladder || !this.settingsStore.optedIntoSoloChallengeAutoStart)
      yield 'current ladder does not exist or user has not allowed auto-creation';
    if (!this.userStore.loggedInUser) yield 'no user logged in';
    if (!this.gameStore.hasFetchedGamesSinceColdLaunch) yield 'has not fetched games since cold launch';
    if (this.surfacingPreviousGameRequired) yield 'surfacing_previous_game_required is true';
    if (engaged < minimum) yield `numAllTimeEngagedGames ${engaged} < surfacingMinimumEngagedGames ${minimum}`;
    if (games.length > 0) yield 'player has started games already';
    if (ladder?.latestPlayableGoalIndex !== 0) yield 'player has started games already';
    const cost = this.ladders.getEnergyCostforGoal(ladder?.latestPlayableGoalIndex ?? 0, ladder);
    if (isSoloSeriesEnergyEnabled && !this.energyStore.hasEnoughEnergy(EnergyType.SoloSeriesEnergy, cost))
      yield 'not enough energy';
  }

  @computed get isEligibleForAutoStart(): boolean {
    return this.reasonsAgainst().next().done === true;
  }

  /** Once a ladder. Nobody hears of it when it fails, as nobody has asked. */
  private readonly autoStartGame = async (isEligible: boolean): Promise<void> => {
    const { currentChallenge: ladder } = this.ladders;
    const goal = ladder?.latestPlayableGoal;
    if (!isEligible || !ladder || !goal || this.isStarting) return;
    const { id } = ladder.challengeModel;
    if (this.lastAutostartChallengeId === id) return;
    const isSamePlayer = samePlayer();
    const settle = () => isSamePlayer() && runInAction(() => (this.lastAutostartChallengeId = id));
    runInAction(() => (this.isStarting = true));
    try {
      this.loggingService.leaveBreadcrumb('Autostarting game', { latestPlayableGoalIndex: goal.index });
      const game = await requestSoloGame({ goal, ladder }, { auto_start: true });
      if (!game || !settle()) return;
      const level = this.ladders.getEventAndLevelString(goal.index);
      SoloChallengeTaxonomy.trackAutostartGameCreate(game.id, level);
      const { isSoloSeriesEnergyEnabled, multiSoloChallengeType: kind } = this.ladders;
      if (isSoloSeriesEnergyEnabled)
        SoloChallengeTaxonomy.trackCreateMiniLaddersSoloGame(
          goal,
          SoloChallengeEnergyCreateGame.Autostart,
          kind,
          game.id,
        );
      this.series.automateBotMoves();
    } catch (error) {
      if (isLastingRefusal(error)) settle();
      this.loggingService.warn('SoloChallengeUIStore autoStartGame', error);
    } finally {
      runInAction(() => (this.isStarting = false));
    }
  };

  // The game that has begun by itself

  /** As long as the player has not taken it up. */
  isAutoStartGame({ game_data, moves }: GameModel): boolean {
    return game_data.auto_start === true && moves.length <= 1;
  }

  /** The player has left the game alone for a while. */
  private isOld({ created_at }: GameModel): boolean {
    const lifetime = this.ladders.optimization.getVariable('autostart_time_before_hiding') * kSecondInMillis;
    return TimeUtils.serverNow(kMinuteInMillis) - Date.parse(created_at) >= lifetime;
  }

  /** Players who want no more of these games keep the one that has begun, like any other. */
  canShowAutoStartGame(yourTurnGames: readonly GameModel[], game: GameModel): boolean {
    return !this.settingsStore.optedIntoSoloChallengeAutoStart || (yourTurnGames.length === 0 && !this.isOld(game));
  }

  /** The game waits, but has no row among the player's games. */
  isHeldBack(game: GameModel): boolean {
    if (!this.isAutoStartGame(game)) return false;
    const others = this.gameStore.runningGames.filter(
      ({ isHiddenByUser, isLocalPlayersTurn, isSoloSeries }) => isLocalPlayersTurn && !isSoloSeries && !isHiddenByUser,
    );
    return !this.canShowAutoStartGame(others, game);
  }
}
