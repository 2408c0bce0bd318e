import { action, computed, observable, when } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { serialisable } from '@/core/model';
import type { ClientDataBlobProducer } from '@/core/remote-storage/ClientDataBlobProducer';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { MoveUtils } from '@/features/games';
import { KnownStickers } from './KnownStickers';

const kFirstPause = kDayInMillis;
const kLongestPause = 7 * kDayInMillis;

type MoveEvent = { readonly move?: { readonly data?: { readonly sticker_identifier?: unknown } } };
type Counters = ReturnType<StickersStore['buildLocalData']>;

/** Stickers, and how often the player sends them with a move: that decides when the board speaks of them. */
export class StickersStore extends KnownStickers implements ClientDataBlobProducer {
  @serialisable() @observable accessor movesPlayedWithSticker = 0;
  /** The player's moves until the board may show how stickers are sent. */
  @serialisable() @observable accessor movesUntilNextFtue = 0;
  /** The pause between two reminders, in milliseconds. It grows while they are ignored. */
  @serialisable() @observable accessor reminderPromptCurrentCooldown = 0;
  @serialisable() @observable accessor lastTimeMovePlayedWithSticker = 0;
  @serialisable() @observable accessor lastTimeReminderPromptShowed = 0;

  constructor(
    protected readonly economyStore = inject(DomainStoreTypes.Economy),
    protected readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    protected readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(DomainStoreTypes.Stickers);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.followProducts();
    void when(() => this.enabled, { name: 'StickersStore.enabled' }).then(this.listen);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  private readonly listen = (): void => {
    const handleMove = MoveUtils.filterGameMoveCreateEvent(event => this.handleMoveCreateEvent(event as MoveEvent));
    this.eventEmitterService.addListener(PyxoEvent.PostHubixMoves, handleMove);
    const reset = () => this.resetMovesUntilNextFtue();
    this.eventEmitterService.addListener(HybridAppEvents.StickersResetMovesUntilNextFtue, reset);
  };

  // What the player does

  @action handleMoveCreateEvent({ move }: MoveEvent): void {
    const stickerId = move?.data?.sticker_identifier;
    if (typeof stickerId === 'string' && stickerId) {
      this.movesPlayedWithSticker += 1;
      this.lastTimeMovePlayedWithSticker = TimeUtils.serverTime;
      this.updateCurrentReminderPromptCooldown(true);
    }
    this.movesUntilNextFtue = Math.max(0, this.movesUntilNextFtue - 1);
  }

  @action resetMovesUntilNextFtue(): void {
    this.movesUntilNextFtue = this.ftueMoveCooldown;
  }

  @action reminderPromptShowed(): void {
    const wasIgnored = this.lastTimeReminderPromptShowed > this.lastTimeMovePlayedWithSticker;
    this.updateCurrentReminderPromptCooldown(!wasIgnored);
    this.lastTimeReminderPromptShowed = TimeUtils.serverTime;
  }

  /** The pause starts over with a sticker, and doubles with a reminder that brought none. */
  @action updateCurrentReminderPromptCooldown(hasSentSticker: boolean): void {
    const longer = Math.max(kFirstPause, 2 * this.reminderPromptCurrentCooldown);
    this.reminderPromptCurrentCooldown = hasSentSticker ? kFirstPause : Math.min(kLongestPause, longer);
  }

  // What the board shows of it

  get ftueDelaySeconds(): number {
    return this.optimization.getVariable('ftue_delay_seconds');
  }

  get ftueMoveCooldown(): number {
    return this.optimization.getVariable('ftue_move_cooldown');
  }

  get reminderPromptMoveThreshold(): number {
    return this.optimization.getVariable('reminder_move_threshold');
  }

  get reminderTimerSeconds(): number {
    return this.optimization.getVariable('reminder_timer_seconds');
  }

  @computed get shouldShowFtue(): boolean {
    return this.hasStickers && this.movesPlayedWithSticker === 0 && this.movesUntilNextFtue === 0;
  }

  @computed get shouldShowReminderPrompt(): boolean {
    return this.hasStickers && this.movesPlayedWithSticker > 0 && this.timeUntilReminderCooldownFinishes === 0;
  }

  private get hasStickers(): boolean {
    return this.enabled && this.ownedStickers.length > 0;
  }

  get timeUntilReminderCooldownFinishes(): number {
    return TimeUtils.timeUntil(this.lastTimeReminderPromptShowed + this.reminderPromptCurrentCooldown);
  }

  // On every device of the player

  buildLocalData() {
    const { lastTimeMovePlayedWithSticker, lastTimeReminderPromptShowed, movesPlayedWithSticker } = this;
    const { movesUntilNextFtue, reminderPromptCurrentCooldown } = this;
    return {
      lastTimeMovePlayedWithSticker,
      lastTimeReminderPromptShowed,
      movesPlayedWithSticker,
      movesUntilNextFtue,
      reminderPromptCurrentCooldown,
    };
  }

  @action mergeStorageBlobWithLocal(counters: Partial<Counters>): void {
    for (const name of Object.keys(this.buildLocalData()) as (keyof Counters)[]) {
      const value = counters[name];
      if (typeof value === 'number') this[name] = value;
    }
  }

  // For developers

  @action debugClearMovesPlayedWithSticker(): void {
    this.movesPlayedWithSticker = 0;
  }

  /** The board shows it before the next move. */
  @action debugMakeNextMoveShowFtue(): void {
    this.movesPlayedWithSticker = 0;
    this.movesUntilNextFtue = 0;
  }

  @action debugClearCurrentReminderCooldown(): void {
    this.reminderPromptCurrentCooldown = 0;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    StickersStore: StickersStore;
  }
}
