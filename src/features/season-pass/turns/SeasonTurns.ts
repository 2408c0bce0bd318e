import { action, computed } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kDayInMillis, kHourInMillis, kMinuteInMillis, kWeekInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { loadedWithTexts } from '@/core/text/translations';
import { isSeasonListed } from '../stores/seasonStart';

/** What this device has shown. Times are the server's. */
interface ShownDialogs {
  timesSeenSeasonStartDialog: number;
  seasonStartDialogLastSeenTimestamp: number;
  timesSeenEndingSoonDialog: number;
  /** The season of that count. */
  endingSoonDialogSeason: number | undefined;
}

/** One season ends and the next one begins: which of it the player has yet to be told. */
export class SeasonTurns {
  constructor(
    private readonly shown: ShownDialogs,
    private readonly seasonPassStore = inject(DomainStoreTypes.SeasonPass),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly seasonPassMockStore = inject(DomainStoreTypes.SeasonPassMock),
  ) {}

  /** None once the player has left. */
  private async loadDialogs() {
    const isSamePlayer = samePlayer();
    const dialogs = await loadedWithTexts(import('./turnDialogs'));
    return isSamePlayer() ? dialogs : undefined;
  }

  // The end comes first

  /** The dialog hands out what was left behind, and only the server's list tells what that is. */
  get shouldShowSeasonEnd(): boolean {
    return this.isEndUntold && isSeasonListed();
  }
  @computed private get isEndUntold(): boolean {
    const season = this.seasonPassStore.lastSeasonPassChallenge;
    // The season before the mock one has always ended.
    const isServed = this.seasonPassStore.isEnabled && !this.seasonPassMockStore.isEnabled;
    return isServed && season?.personalChallengeModel.timeLeft === 0;
  }
  readonly showSeasonEndDialog = async (): Promise<void> => (await this.loadDialogs())?.showSeasonEndDialog();

  // The start

  /** A season that this app can show. */
  private get isRunning(): boolean {
    return Boolean(this.seasonPassStore.runningSeason) && this.seasonPassStore.isMinimumVersionSupported();
  }
  /** Not on this device. */
  get isStartUnseen(): boolean {
    const { currentSeasonPassChallenge, lastSeasonStartedId } = this.seasonPassStore;
    return this.isRunning && currentSeasonPassChallenge?.id !== lastSeasonStartedId;
  }
  get shouldShowSeasonStart(): boolean {
    return this.isRunning && this.seasonPassStore.isCurrentSeasonNew && !this.isEndUntold;
  }
  /** The player has never been told what a season is. */
  get shouldShowFTUE(): boolean {
    return !this.seasonPassStore.ftueSeen;
  }
  /** A tour tells it, in place of the explanation. */
  get isNuxFtueEnabled(): boolean {
    return this.variables.getVariable('nux_ftue_enabled');
  }
  /** `source` says where the player comes from. With "debug" it shows in any case. */
  readonly showSeasonStartDialog = async (openScreenAfter = true, source = ''): Promise<void> =>
    (await this.loadDialogs())?.showSeasonStartDialog(openScreenAfter, source);

  @action markSeenSeasonStartDialog(): void {
    this.shown.timesSeenSeasonStartDialog += 1;
    this.shown.seasonStartDialogLastSeenTimestamp = TimeUtils.serverTime;
  }

  /** After a while players without the VIP side are offered it once more. */
  get shouldRepopPurchaseDialog(): boolean {
    const [first = 0, second = first] = this.variables.getVariable('repop_cooldown_hours');
    const { currentSeasonPassChallenge: season, hasVIPForCurrentSeason, vipPackage } = this.seasonPassStore;
    if (!this.variables.getVariable('repop_purchase_dialog_enabled') || first <= 0) return false;
    if (!season || !this.isRunning || hasVIPForCurrentSeason || !vipPackage) return false;
    const { startTime } = season.personalChallengeModel;
    const now = TimeUtils.serverNow(kMinuteInMillis);
    const cooldown = now - startTime < kWeekInMillis ? first : second;
    // Another device may have shown the start.
    return Math.max(this.shown.seasonStartDialogLastSeenTimestamp, startTime) + cooldown * kHourInMillis < now;
  }

  // The last days

  private get timesSeenEndingSoonDialog(): number {
    const { endingSoonDialogSeason, timesSeenEndingSoonDialog } = this.shown;
    return endingSoonDialogSeason === this.seasonPassStore.currentSeasonPassChallenge?.id
      ? timesSeenEndingSoonDialog
      : 0;
  }
  /** How many reminders the season has had time for. */
  private get passedThresholds(): number {
    const { daysBeforeEndingSoon, timeLeftInCurrentSeason } = this.seasonPassStore;
    return daysBeforeEndingSoon.filter(days => timeLeftInCurrentSeason < days * kDayInMillis).length;
  }
  get shouldShowSeasonEndingSoon(): boolean {
    const isOtherDue = this.shouldShowFTUE || this.shouldShowSeasonStart || this.isEndUntold;
    return this.isRunning && !isOtherDue && this.timesSeenEndingSoonDialog < this.passedThresholds;
  }
  readonly showSeasonEndingSoonDialog = async (): Promise<void> =>
    (await this.loadDialogs())?.showSeasonEndingSoonDialog();
  readonly showInfoDialog = async (): Promise<void> => (await this.loadDialogs())?.showInfoDialog();

  /** Players who come back late get one reminder, not all that they have missed. */
  @action markSeenEndingSoonDialog(): void {
    this.shown.timesSeenEndingSoonDialog = Math.max(this.timesSeenEndingSoonDialog + 1, this.passedThresholds);
    this.shown.endingSoonDialogSeason = this.seasonPassStore.currentSeasonPassChallenge?.id;
  }
  @action resetSeenEndingSoonDialog(): void {
    this.shown.timesSeenEndingSoonDialog = 0;
  }

  private get variables() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.SeasonPass);
  }
}
