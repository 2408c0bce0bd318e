import { action, observable, observableRef, runInAction, when } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { AppEvents } from '@/core/events/AppEvents';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { LogServiceLevel } from '@/core/remote-logs/LogServiceLevel';
import { LogSource } from '@/core/remote-logs/LogSource';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import type { GameModel } from '@/features/games';
import { isFlagSet } from '@/features/players';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import { WordRivalsFlowState } from '../models/rivalsWords';
import { WordRivalsError } from '../models/WordRivalsError';
import { GameNews } from './GameNews';

const { Idle, LookingForMatch, Playing } = WordRivalsFlowState;

/** In seconds. */
const usual = { turn: 50, draft: 10, polling: 10, matchmaking: 10 };
/** The server may find a match in the last moment. */
const kMargin = 3 * kSecondInMillis;

export interface RivalWish {
  /** The game whose rival the player would like to meet again. */
  readonly previousGameId?: number | undefined;
  /** A game runs already, begun here or on another device: no new one is looked for. */
  readonly isRunning?: boolean;
}

/** The game of word rivals on this device, from the search for a rival on. One at a time. */
export class WordRivalsStore extends InjectableBase {
  @observable accessor state: WordRivalsFlowState = Idle;
  @observable accessor gameId: number | null = null;
  @observable accessor isGameFTUE = false;
  @observable accessor hasPlayedFTUEGameThisSession = false;
  /** The server no longer knows the running game: its end got lost. */
  @observable accessor isGameGone = false;
  /** The quick play challenge to which the game belongs. */
  challengeId: number | null = null;

  /** Anew with each search: what an earlier one still waits for does nothing. */
  @observableRef private accessor search: object | undefined;
  private readonly news: GameNews;
  /** The next search waits for it: the server would take it for that one's end. */
  private leaving: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly whirraService = inject(ServiceTypes.Whirra),
    private readonly wordRivalsService = inject(ServiceTypes.WordRivals),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly logService = inject(ServiceTypes.Log),
  ) {
    super(DomainStoreTypes.WordRivals);
    this.news = new GameNews(this);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    this.follow('isEnabled', () => this.isEnabled, this.listen);
  }

  override forgetPlayer(): void {
    this.setFlowState(Idle);
    this.news.forgetPlayer();
    this.isGameFTUE = false;
    this.hasPlayedFTUEGameThisSession = false;
  }

  private readonly listen = (isEnabled: boolean, wasEnabled = false): void => {
    const type = WhirraCommandiPubType.hubixWordRivalsGame;
    const listeners = {
      [HybridAppEvents.SendMoveFromGBRequested]: this.news.handleSendMoveFromGBRequested,
      [AppEvents.BoardMoveFailed]: this.news.handleMoveFailed,
      [HybridAppEvents.UpdateGameDataRequested]: this.news.handleTileTaken,
      [AppLifeCycleEvent.WarmLaunch]: this.handleWarmLaunch,
    };
    if (isEnabled) {
      this.whirraService.registeriPubListener({
        object: this,
        type,
        onResponse: this.news.handleWhirraResponse,
        afterGap: this.handleWarmLaunch,
      });
      this.eventEmitterService.addListeners(listeners);
    } else if (wasEnabled) {
      this.whirraService.unregisteriPubListenerObject(this, type);
      this.eventEmitterService.removeListeners(listeners);
    }
  };

  // How it is played

  private get optimization() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.WordRivals);
  }
  get isEnabled(): boolean {
    return this.initialized && this.optimization.getVariable('enabled');
  }
  get turnTimerMaxSeconds(): number {
    return this.optimization.getVariable('word_rivals_turn_timer') || usual.turn;
  }
  get timePerTileDraft(): number {
    return this.optimization.getVariable('time_per_tile_draft') || usual.draft;
  }
  get timePerTileDraftFtue(): number {
    return this.optimization.getVariable('time_per_tile_draft_ftue') || this.timePerTileDraft;
  }
  get statusPollingInterval(): number {
    return this.optimization.getVariable('status_polling_interval') || usual.polling;
  }
  get matchmakingTimer(): number {
    return this.optimization.getVariable('matchmaking_timer') || usual.matchmaking;
  }
  get ignoreMismatchedPayloads(): boolean {
    return this.optimization.getVariable('ignore_mismatched_payloads');
  }
  get isSplunkLogsEnabled(): boolean {
    return this.optimization.getVariable('splunk_logs_enabled');
  }
  get isSpineAnimationEnabled(): boolean {
    return this.optimization.getVariable('spine_animation_enabled');
  }

  get game(): GameModel | undefined {
    return this.gameStore.getGame(this.gameId ?? undefined);
  }
  get hasPlayedFTUEGame(): boolean {
    return this.hasPlayedFTUEGameThisSession || isFlagSet(this.userStore.loggedInUser?.word_rivals_ftue);
  }

  // From the search to the end

  /** Settles when there is a game, and also when nobody has come. */
  async join(challengeId: number, { isRunning = false, previousGameId }: RivalWish = {}): Promise<void> {
    if (this.state !== Idle) this.refuse('Invalid join game call', 'there is already a game in progress');
    this.setFlowState(LookingForMatch);
    this.challengeId = challengeId;
    const search = runInAction(() => (this.search = {}));
    const isSearching = () => this.search === search;
    const isSettled = () => this.game !== undefined || !isSearching();
    try {
      await this.leaving;
      if (!isRunning && isSearching()) {
        await this.wordRivalsService.join(challengeId, !this.hasPlayedFTUEGame, previousGameId);
        await comesTrue(isSettled, kMargin + this.matchmakingTimer * kSecondInMillis);
      }
      if (!isSettled()) await this.askWhetherMatched(challengeId, isSettled);
    } catch (error) {
      // The message may have come in place of the answer.
      if (isSettled()) return;
      this.endSearch(challengeId);
      throw error;
    }
    if (!isSettled()) this.endSearch(challengeId);
  }

  private async askWhetherMatched(challengeId: number, isSettled: () => boolean): Promise<void> {
    const answer = this.wordRivalsService.status(challengeId).then(found => {
      if (isSettled() || !found?.game) return;
      this.loggingService.leaveBreadcrumb('join = async');
      this.news.handleGameResponse(found, true);
    });
    await Promise.race([answer, when(isSettled, { name: 'WordRivalsStore.askWhetherMatched' })]);
    await this.gameStore.whenMerged;
  }

  private endSearch(challengeId: number): void {
    this.setFlowState(Idle);
    void this.tellLeaving(challengeId);
  }

  /** Begins the game that was found: from now on it costs its ticket. */
  async start(): Promise<void> {
    const { challengeId, gameId, search } = this;
    if (this.state !== LookingForMatch) this.refuse('Invalid start game call', 'there is already a game in progress');
    if (gameId === null || challengeId === null) {
      this.setFlowState(Idle);
      this.refuse('No game on start', 'no game was created');
    }
    try {
      const answer = await this.wordRivalsService.start(gameId, challengeId);
      if (this.search !== search) return;
      this.loggingService.leaveBreadcrumb('start = async');
      if (answer) this.news.handleGameResponse(answer);
      this.setFlowState(Playing);
    } catch (error) {
      if (this.search === search) this.endSearch(challengeId);
      throw error;
    }
  }

  private refuse(message: string, reason: string): never {
    this.log(message, { state: this.state, gameId: this.gameId });
    throw new WordRivalsError(reason);
  }

  /** Gives the game up, or the search for one. On this device it is over at once, whatever the server answers. */
  async leave(gameId = this.gameId): Promise<void> {
    const { challengeId } = this;
    // A match that has not begun ends without a loser.
    const lostGame = this.state === Playing || gameId !== this.gameId ? gameId : null;
    if (gameId === this.gameId) this.gameEnded();
    if (challengeId === null) return;
    const isHeard = await this.tellLeaving(challengeId, lostGame ?? undefined);
    // A server that has not heard of it leads the player back into the game: then its news must count.
    if (isHeard && gameId !== null) this.news.ignoreGame(gameId);
  }

  /** Never fails. */
  private tellLeaving(challengeId: number, gameId?: number): Promise<boolean> {
    const told = this.wordRivalsService.leave(challengeId, gameId).then(
      () => true,
      (error: unknown) => {
        this.loggingService.warn('WordRivalsStore leave', error);
        return false;
      },
    );
    this.leaving = Promise.all([this.leaving, told]);
    return told;
  }

  /** The board no longer shows the game, or makes room for the next one. */
  gameEnded(): void {
    this.log('gameEnded', { gameId: this.gameId });
    this.setFlowState(Idle);
  }

  @action setFlowState(state: WordRivalsFlowState): void {
    this.state = state;
    if (state === Playing) this.news.startMoveWhirraFallbackTimer();
    if (state !== Idle) return;
    this.gameId = null;
    this.challengeId = null;
    this.search = undefined;
    this.isGameGone = false;
    this.news.forgetGame();
  }

  /** Back in the app, or on the network: much may have happened. */
  readonly handleWarmLaunch = (): void => {
    if (this.state === Playing) void this.news.askForStatus('handleWarmLaunch');
  };

  /** Details are ids, counts and states: never what players hold or have played. */
  log(message: string, data: object = {}): void {
    if (this.isSplunkLogsEnabled) {
      const userId = this.userStore.currentUserId;
      const record = { data, level: LogServiceLevel.Info, message, source: LogSource.WordRivals, userId };
      void this.logService.log([record]);
    }
    this.loggingService.log(`WordRivalsStore - ${message}`, JSON.stringify(data));
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    WordRivalsStore: WordRivalsStore;
  }
}
