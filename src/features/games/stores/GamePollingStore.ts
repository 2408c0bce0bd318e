import { computed, observable, reaction, runInAction } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, UtilTypes } from '@/core/container';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import type { TaskHandle } from '@/core/time/TaskScheduler';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { GamePollSubType } from '../models/gameFetches';
import type { GameModel } from '../models/GameModel';
import { gameListBridge, kNativePatience } from './gameListBridge';

export enum GamePollingFrequency {
  None,
  VeryShort,
  Short,
  Long,
}
const { None, VeryShort, Short, Long } = GamePollingFrequency;

const intervalKeys = {
  [VeryShort]: 'ConfigGamesVeryShortPollingInterval',
  [Short]: 'ConfigGamesShortPollingInterval',
  [Long]: 'ConfigGamesLongPollingInterval',
} as const;

/** Fetches the games again and again while the player is here: the more often, the sooner news are due. */
export class GamePollingStore extends InjectableBase {
  @observable accessor activePollingFrequency = None;
  private pollTaskHandle: TaskHandle | undefined;
  private updateTaskHandle: TaskHandle | undefined;
  private isPolling = false;

  constructor(
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly taskScheduler = inject(UtilTypes.TaskScheduler),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
  ) {
    super(DomainStoreTypes.GamePolling);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    this.follow('pollingFrequencyChange', () => this.desiredPollingFrequency, this.debouncedUpdatePollingFrequency);
    reaction(() => this.isInFront, this.handleAppState, { name: 'GamePollingStore.isInFront' });
  }

  @computed get desiredPollingFrequency(): GamePollingFrequency {
    if (!this.initialized || !this.connectivityStore.isOnline || !this.userStore.loggedInUser) return None;
    if (this.shouldVeryShortPoll) return VeryShort;
    return this.shouldShortPoll ? Short : Long;
  }

  /** A bot owes a move in a solo series. */
  @computed get shouldVeryShortPoll(): boolean {
    return this.gameStore.getActiveGames().some(isAwaitingBot);
  }

  /** An opponent is being looked for. */
  @computed get shouldShortPoll(): boolean {
    return this.gameStore.getActiveGames().some(game => game.isMatchMakingInProgress);
  }

  /** For the developers' menu. */
  get debugPollingFrequency(): string {
    return GamePollingFrequency[this.activePollingFrequency];
  }

  /** A frequency that has held for a second is put into force. */
  private readonly debouncedUpdatePollingFrequency = (frequency: GamePollingFrequency): void => {
    this.taskScheduler.unschedule(this.updateTaskHandle);
    const update = () => this.updatePollingFrequency(frequency);
    this.updateTaskHandle = this.taskScheduler.schedule(update, kSecondInMillis);
  };

  /** An unchanged frequency leaves the running timer as it is. */
  updatePollingFrequency(frequency: GamePollingFrequency): void {
    if (frequency === this.activePollingFrequency) return;
    runInAction(() => (this.activePollingFrequency = frequency));
    this.restartTimer();
    if (frequency === VeryShort || frequency === Short) this.poll();
  }

  /** Fetches the games, unless that is being done. */
  async pollForGames(): Promise<void> {
    if (this.isPolling) return;
    this.isPolling = true;
    try {
      const prepared = gameListBridge()?.handleRNPrePollLogic?.();
      if (prepared) await promiseWithTimeout(prepared, kNativePatience);
      await this.gameStore.fetchGames({ forceRefresh: true, pollSubType: GamePollSubType.Timer });
    } finally {
      this.isPolling = false;
    }
  }

  private get isInFront(): boolean {
    return this.appLifeCycleStore.appState === ApplicationState.Active;
  }

  private readonly handleAppState = (): void => {
    this.restartTimer();
    this.poll();
  };

  private restartTimer(): void {
    this.taskScheduler.unschedule(this.pollTaskHandle);
    const frequency = this.activePollingFrequency;
    if (frequency === None || !this.isInFront) return;
    const interval = this.configStore.getNumber(intervalKeys[frequency]) * kSecondInMillis;
    this.pollTaskHandle = this.taskScheduler.schedule(this.poll, interval, true);
  }

  private readonly poll = (): void => {
    if (this.isInFront && this.activePollingFrequency !== None) void this.pollForGames();
  };
}

/** The server plays most bots; the app's own only need it after a last chance was bought. */
function isAwaitingBot(game: GameModel): boolean {
  const { bot_config, used_desperate_buy } = game.game_data;
  if (!game.isSoloSeries || !bot_config || game.isLocalPlayersTurn) return false;
  if (bot_config.client_authoritative) return Boolean(used_desperate_buy);
  const { lastMove } = game;
  return lastMove ? lastMove.id > 0 : !game.isCreatedByLocalPlayer;
}

declare module '@/core/container/Token' {
  interface Bound {
    GamePollingStore: GamePollingStore;
  }
}
