import { observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { map, object, serialisable } from '@/core/model';
import type { UgdData } from '@/features/challenges';
import { isLastingRefusal } from '@/net/request/isRefusal';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventsGameModel } from '../board/MinigameEventsGameModel';
import { BoardFailure, describeFailure } from './boardFailures';
import { BoardFetches } from './BoardFetches';
import { BoardNews } from './BoardNews';
import { DeescalatedMoments } from './DeescalatedMoments';
import { LostBoards } from './LostBoards';
import { MoveSender } from './MoveSender';
import { StageSettings } from './StageSettings';

/** The server needs a moment for another board. */
const kUntilRestarted = 2 * kSecondInMillis;

/** The boards of minigame events: one an event, as the server has it and with the moves that it has yet to hear of. */
export class MinigameEventsGameStore extends InjectableBase {
  /** By event. */
  @serialisable(map(object(MinigameEventsGameModel), Number)) readonly minigameBoardData = observable.map<
    number,
    MinigameEventsGameModel
  >([], { deep: false });
  /** Words in a row that have earned points while the player could play a board of pairs. */
  @serialisable() @observable accessor deescalationCount = 0;
  /** For developers: a board without a server. */
  @observable accessor debugUseMockData = false;
  /** By event, the latest that the server has told of its boards and that nobody has asked for yet. */
  readonly recentWhirraPayloadForGameUpdate = new Map<number, UgdData>();

  private readonly fetches = new BoardFetches(this);
  private readonly sender = new MoveSender(this);
  private readonly lostBoards = new LostBoards(this);
  private readonly news = new BoardNews(this);
  private readonly settings = new StageSettings(this);
  private readonly moments = new DeescalatedMoments(this);

  constructor(
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly minigameEventsStore = inject(DomainStoreTypes.MinigameEvents),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(DomainStoreTypes.MinigameEventsGame);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.news.listenForProgress();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    for (const board of this.minigameBoardData.values()) board.recompute();
    this.loginStore.beforeSignOut.add(() => this.flushAll(true));
    this.follow('endedEvents', () => this.minigameEventsStore.challengesFetched, this.removeEndedBoards);
    void this.flushAllPendingMovesOnInitIfNecessary();
  }

  override forgetPlayer(): void {
    for (const part of [this.sender, this.fetches, this.news]) part.forgetPlayer();
    this.recentWhirraPayloadForGameUpdate.clear();
  }

  // Boards

  readonly fetchBoardForMinigameEventId = this.fetches.fetch;
  readonly hasFetchedBoard = this.fetches.hasFetched;
  readonly refreshMinigameEventsStageIfChanged = this.news.refreshMinigameEventsStageIfChanged;
  /** The server has changed a board as this device has asked it to. */
  noteBoardChange(challengeId: number): void {
    this.fetches.noteChange(challengeId);
    this.news.noteOwnChange();
  }

  /** Whether the player can open one: not while the next one is late, after a win that they have seen. Observable. */
  hasBoard(challengeId: number): boolean {
    return this.minigameBoardData.get(challengeId)?.isWinSeen === false;
  }

  private readonly removeEndedBoards = (fetched: readonly number[] | null): void => {
    if (!fetched) return;
    const isOver = (id: number) => this.minigameEventsStore.getMinigameEvent(id)?.isExpired !== false;
    runInAction(() => {
      for (const id of [...this.minigameBoardData.keys()].filter(isOver)) this.minigameBoardData.delete(id);
    });
  };

  // Moves

  get isFlushingMoves(): boolean {
    return this.sender.isSending;
  }
  get isWaitingForMoreMoves(): boolean {
    return this.sender.isWaiting;
  }
  readonly flushPendingMovesToHubixIfNecessary = this.sender.flush;

  private async flushAll(force = false): Promise<void> {
    const events = this.minigameEventsStore.minigameEvents.filter(({ isExpired }) => !isExpired);
    await Promise.all(events.map(({ challengeId }) => this.flushPendingMovesToHubixIfNecessary(challengeId, force)));
  }

  /** Moves that were made before the app ended, or while there was no network. */
  async flushAllPendingMovesOnInitIfNecessary(): Promise<void> {
    await Promise.all([
      this.whenInitialized,
      this.userStore.whenLoggedInUser,
      this.optimizationStore.whenInitializedFromDisk,
      this.appLifeCycleStore.whenColdLaunched,
    ]);
    const canSend = () => this.connectivityStore.isOnline && this.minigameEventsStore.minigameEvents.length > 0;
    this.follow('canSendMoves', canSend, isPossible => isPossible && void this.flushAll());
  }

  /** Flips that are spent here, while the event's balance still has them. */
  unbookedFlips(challengeId: number): number {
    return this.minigameBoardData.get(challengeId)?.unbookedFlips ?? 0;
  }
  /** The server has taken `count` flips. Where the balance may lack them already, it is asked for anew. */
  bookFlips(event: MinigameEvent, count: number, isUnsure: boolean): void {
    if (!event.isWordFlip || count === 0) return;
    event.addResourceAmount(-count);
    this.minigameEventsStore.noteBalanceChange();
    if (isUnsure) void this.refreshEvents();
  }

  // Lost boards

  readonly handlePlayerRecover = this.lostBoards.handlePlayerRecover;
  readonly handlePlayerGiveUp = this.lostBoards.handlePlayerGiveUp;
  readonly isGameRecoveryEnabled = this.settings.isGameRecoveryEnabled;
  readonly getGameRecoveryAmount = this.settings.getGameRecoveryAmount;
  readonly getGameRecoveryCost = this.settings.getGameRecoveryCost;
  readonly getStageConfigByKey = this.settings.getStageConfigByKey;

  // Over ordinary games

  readonly incrementAndCheckIsDeescalated = this.moments.incrementAndCheckIsDeescalated;

  // Failures

  /** Never fails. */
  async refreshEvents(): Promise<void> {
    await this.minigameEventsStore.refreshMinigameEvents(true).catch((error: unknown) => {
      this.loggingService.warn(`${this.name} refreshMinigameEvents`, error);
    });
  }

  /** The server's board is the truth. Where it has refused what was done here, the player hears of it. */
  async resyncOnGameError(challengeId: number, cause: BoardFailure, error: unknown): Promise<void> {
    const isSamePlayer = samePlayer();
    const text = this.moveFlushErrorDebugText(challengeId, cause, error);
    this.loggingService.error(`${this.name}.resyncOnGameError`, text);
    const isRefused = cause !== BoardFailure.Recover && isLastingRefusal(error);
    const isOver = this.minigameEventsStore.getMinigameEvent(challengeId)?.isExpired !== false;
    if (isRefused) {
      if (!isOver) this.eventEmitterService.emit(AppEvents.MinigameOnErrorGameResync);
      runInAction(() => this.minigameBoardData.delete(challengeId));
    }
    await this.refreshEvents();
    if (isSamePlayer() && !isOver) await this.fetchBoardForMinigameEventId(challengeId, isRefused);
  }

  moveFlushErrorDebugText(challengeId: number, cause: BoardFailure, error: unknown): string {
    const { isFlushingMoves, isWaitingForMoreMoves } = this;
    const event = this.minigameEventsStore.getMinigameEvent(challengeId);
    const board = this.minigameBoardData.get(challengeId);
    return describeFailure(cause, error, { challengeId, event, board, isFlushingMoves, isWaitingForMoreMoves });
  }

  /** For developers. */
  async debugResetCurrentStage(challengeId: number): Promise<boolean> {
    try {
      if (!(await this.fetches.restart(challengeId))) return false;
      await TimeUtils.sleep(kUntilRestarted);
      await this.fetchBoardForMinigameEventId(challengeId, true);
      return true;
    } catch (error) {
      this.loggingService.error(`${this.name} debugResetCurrentStage`, error);
      return false;
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    MinigameEventsGameStore: MinigameEventsGameStore;
  }
}
