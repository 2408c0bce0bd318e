import { action, computed, observable } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { serialisable } from '@/core/model';
import type { ClientDataBlobProducer } from '@/core/remote-storage/ClientDataBlobProducer';
import { kDayInMillis, kHourInMillis, kMinuteInSeconds, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { kWordStrengthMeterFreeVariantProductId } from '@/features/economy';
import { WordStrengthActivationType as Activation } from './WordStrengthActivationType';

type SharedPart = Partial<ReturnType<WordStrengthMeterStore['buildLocalData']>>;

/** The meter that rates the word being laid: whether it is on, how it is turned on, and when the board speaks of it. */
export class WordStrengthMeterStore extends InjectableBase implements ClientDataBlobProducer {
  @serialisable() @observable accessor hasSeenFreeTrial = false;
  @serialisable() @observable accessor hasSeenFtue = false;
  /** On the server's clock, like the other time; null stands for never. */
  @serialisable() @observable accessor lastActivationTime: number | null = null;
  @serialisable() @observable accessor lastSeenReminderTime: number | null = null;
  /** Since the last activation; of these, some reached the most that the meter shows. */
  @serialisable() @observable accessor numMovesMadeWithWordStrengthExpanded = 0;
  @serialisable() @observable accessor numMovesWithMaxScoreMadeWithWordStrengthExpanded = 0;
  /** Since the last reminder or activation. */
  @serialisable() @observable accessor numMovesMadeWithoutWordStrength = 0;
  @serialisable() @observable accessor reminderScheduleIndex = 0;

  constructor(
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
  ) {
    super(DomainStoreTypes.WordStrengthMeter);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  // What the servers say

  /** Nothing until the store has started. */
  private get tuning() {
    if (!this.initialized) return undefined;
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.WordStrengthMeterv2);
  }

  get isEnabled(): boolean {
    return Boolean(this.tuning?.getVariable('wsm_enabled'));
  }

  /** Without it the meter is always on. */
  get requiresOptIn(): boolean {
    return Boolean(this.tuning?.getVariable('optin'));
  }

  get activationDurationSeconds(): number {
    return (this.tuning?.getVariable('wsm_duration') ?? 0) * kMinuteInSeconds;
  }

  /** The package that turns the meter on for coins. */
  get watchToEarnBackupPackage(): string | undefined {
    return this.tuning?.getVariable('w2e_back_up_package');
  }

  /** 0 where there is no such package: then coins cannot buy it. */
  get activationCost(): number {
    return this.economyStore.getPackageModel(this.watchToEarnBackupPackage ?? '')?.coin_cost ?? 0;
  }

  /** In moves without the meter. */
  get reminderBackoffSchedule(): readonly number[] {
    return this.tuning?.getVariable('backoff_logic') ?? [];
  }

  /** As a share of the best word, like the higher one. Not a number until the store has started. */
  get soundThresholdMid(): number {
    return Number(this.tuning?.getVariable('mid_sound_ws_threshold')) / 100;
  }

  get soundThresholdHigh(): number {
    return Number(this.tuning?.getVariable('hi_sound_ws_threshold')) / 100;
  }

  get shouldShowNextInterstitial(): unknown {
    return this.tuning?.getVariable('next_interstitial');
  }

  get modelConfig(): unknown {
    return this.tuning?.getVariable('model_config');
  }

  // How it is turned on

  get hasFreeWordStrengthMeterItem(): boolean {
    return this.economyStore.hasProduct(kWordStrengthMeterFreeVariantProductId);
  }

  @computed get activationType(): Activation {
    if (!this.initialized) return Activation.None;
    if (!this.hasSeenFreeTrial && this.requiresOptIn) return Activation.Trial;
    if (this.hasFreeWordStrengthMeterItem) return Activation.Free;
    const cost = this.tuning?.getVariable('cost');
    return [Activation.W2E, Activation.Coins].find(type => type === cost) ?? Activation.None;
  }

  @computed get isActive(): boolean {
    if (!this.isEnabled) return false;
    return !this.requiresOptIn || TimeUtils.timeUntil(this.activationEnd) > 0;
  }

  private get activationEnd(): number {
    return (this.lastActivationTime ?? -Infinity) + this.activationDurationSeconds * kSecondInMillis;
  }

  get timeRemainingSeconds(): number {
    return Math.max(0, this.activationEnd - TimeUtils.serverTime) / kSecondInMillis;
  }

  /** An activation begins now. */
  @action updateLastActivationTime(): void {
    this.lastActivationTime = TimeUtils.serverTime;
    this.numMovesMadeWithoutWordStrength = 0;
    this.reminderScheduleIndex = 0;
    this.hasSeenFreeTrial = true;
    this.hasSeenFtue = true;
    this.resetMovesPlayed();
  }

  // When the board speaks of it

  readonly numberOfMovesBeforeFtue = 0;

  get shouldShowFtue(): boolean {
    return this.isEnabled && !this.hasSeenFtue && this.requiresOptIn;
  }

  @computed get shouldShowReminder(): boolean {
    if (!this.isEnabled || this.isActive || !this.hasSeenFtue) return false;
    const moves = this.numMovesMadeWithoutWordStrength;
    const wanted = this.reminderBackoffSchedule[this.reminderScheduleIndex];
    if (moves === 0 || wanted === undefined || moves < wanted) return false;
    return TimeUtils.serverNow(kHourInMillis) - (this.lastSeenReminderTime ?? 0) >= kDayInMillis;
  }

  /** The board has reminded the player of the meter. */
  @action updateLastSeenReminderTime(): void {
    this.lastSeenReminderTime = TimeUtils.serverTime;
    this.numMovesMadeWithoutWordStrength = 0;
    const last = Math.max(0, this.reminderBackoffSchedule.length - 1);
    this.reminderScheduleIndex = Math.min(this.reminderScheduleIndex + 1, last);
  }

  @action setHasSeenFtue(hasSeen: boolean): void {
    this.hasSeenFtue = hasSeen;
  }

  @action setHasSeenTrial(hasSeen: boolean): void {
    this.hasSeenFreeTrial = hasSeen;
  }

  // What is counted

  get numWordsPlayedInSession(): number {
    return this.numMovesMadeWithWordStrengthExpanded;
  }

  get numWordsWithMaxScorePlayedInSession(): number {
    return this.numMovesWithMaxScoreMadeWithWordStrengthExpanded;
  }

  @action countMoveMade(isMaxScore: boolean): void {
    if (!this.isActive) {
      this.numMovesMadeWithoutWordStrength += 1;
      return;
    }
    this.numMovesMadeWithWordStrengthExpanded += 1;
    if (isMaxScore) this.numMovesWithMaxScoreMadeWithWordStrengthExpanded += 1;
  }

  @action resetMovesPlayed(): void {
    this.numMovesMadeWithWordStrengthExpanded = 0;
    this.numMovesWithMaxScoreMadeWithWordStrengthExpanded = 0;
  }

  // On every device of the player

  buildLocalData() {
    return {
      hasSeenFreeTrial: this.hasSeenFreeTrial,
      hasSeenFtue: this.hasSeenFtue,
      lastActivationTime: this.lastActivationTime,
      lastSeenReminderTime: this.lastSeenReminderTime,
      numMovesMadeWithWordStrengthExpanded: this.numMovesMadeWithWordStrengthExpanded,
      numMovesMadeWithoutWordStrengthExpanded: this.numMovesMadeWithoutWordStrength,
      numMovesWithMaxScoreMadeWithWordStrengthExpanded: this.numMovesWithMaxScoreMadeWithWordStrengthExpanded,
      reminderScheduleIndex: this.reminderScheduleIndex,
    };
  }

  @action mergeStorageBlobWithLocal(part: SharedPart): void {
    this.hasSeenFreeTrial = part.hasSeenFreeTrial ?? false;
    this.hasSeenFtue = part.hasSeenFtue ?? false;
    this.lastActivationTime = part.lastActivationTime ?? null;
    this.lastSeenReminderTime = part.lastSeenReminderTime ?? null;
    this.numMovesMadeWithWordStrengthExpanded = part.numMovesMadeWithWordStrengthExpanded ?? 0;
    this.numMovesMadeWithoutWordStrength = part.numMovesMadeWithoutWordStrengthExpanded ?? 0;
    this.numMovesWithMaxScoreMadeWithWordStrengthExpanded = part.numMovesWithMaxScoreMadeWithWordStrengthExpanded ?? 0;
    this.reminderScheduleIndex = part.reminderScheduleIndex ?? 0;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    WordStrengthMeterStore: WordStrengthMeterStore;
  }
}
