import { compareStructural } from 'mobx';
import { DependencyContainer, DomainStoreTypes, follow, inject, ServiceTypes } from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { kRescheduleLocalNotificationsEvent } from '@/shell/notifications/local/LocalNotificationStore';
import { SeasonPassNotificationType as Type } from '@/shell/notifications/local/notificationTypes';
import type { SeasonPassStore } from '../stores/SeasonPassStore';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';

type Season = Pick<
  SeasonPassStore,
  | 'currentSeasonPassChallenge'
  | 'currentSeasonRewardClaimables'
  | 'hasVIPForCurrentSeason'
  | 'isMinimumVersionSupported'
  | 'isSeasonComplete'
  | 'runningSeason'
>;

const feature = LocalNotificationFeature.SeasonPass;

/** Several changes come at once. */
const kPause = kSecondInMillis;

/** Calls players who are away back to what waits for them in the season. All times are the server's. */
export class SeasonNotices {
  constructor(
    private readonly season: Season,
    private readonly localNotificationStore = inject(DomainStoreTypes.LocalNotification),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {}

  /** They are set anew whenever something changes that they are about. */
  follow(): void {
    follow(
      'SeasonPassStore.scheduleNotifs',
      () => this.occasion,
      occasion => occasion && void this.tryScheduleNotifs(),
      { equals: compareStructural, delay: kPause },
    );
    for (const event of [AppLifeCycleEvent.WarmLaunch, kRescheduleLocalNotificationsEvent]) {
      this.eventEmitterService.addListener(event, this.tryScheduleNotifs);
    }
  }

  private get occasion() {
    const player = this.userStore.loggedInUser?.id;
    if (!player || this.appLifeCycleStore.isColdLaunching || !this.isSeasonKnown) return undefined;
    if (!this.canScheduleNotifs) return { player };
    const { currentSeasonPassChallenge, currentSeasonRewardClaimables, hasVIPForCurrentSeason } = this.season;
    return {
      player,
      end: currentSeasonPassChallenge?.personalChallengeModel.endTime,
      isVip: hasVIPForCurrentSeason,
      isComplete: this.season.isSeasonComplete,
      rewards: currentSeasonRewardClaimables.map(({ id }) => id),
      goals: this.goalsToClaim,
    };
  }

  /** Until then the notifications of the last launch stay. */
  private get isSeasonKnown(): boolean {
    return this.season.runningSeason !== undefined;
  }
  get canScheduleNotifs(): boolean {
    return Boolean(this.season.runningSeason) && this.season.isMinimumVersionSupported();
  }

  readonly tryScheduleNotifs = async (): Promise<void> => {
    const isSamePlayer = samePlayer();
    await this.optimizationStore.whenInitializedFromDisk;
    if (!this.userStore.loggedInUser || !isSamePlayer() || !this.isSeasonKnown) return;
    this.tryScheduleClaimRewardNotification();
    this.tryScheduleClaimKeysNotification();
    this.tryScheduleEndingSoonNotification();
    this.tryScheduleReminderNotification();
  };

  /** Rewards wait. */
  private tryScheduleClaimRewardNotification(): void {
    this.cancel(Type.ClaimRewardAvailable);
    if (!this.canScheduleNotifs || !this.variables.getVariable('claim_reward_available_enabled')) return;
    if (this.season.currentSeasonRewardClaimables.length === 0) return;
    this.scheduleIn(Type.ClaimRewardAvailable, this.variables.getVariable('claim_reward_period_seconds'));
  }

  /** Goals that are reached and not claimed, those that end first at the beginning. */
  private get goalsToClaim() {
    const claimables = DependencyContainer.find(DomainStoreTypes.PersonalGoals)?.allClaimables ?? [];
    return claimables
      .filter(({ goalDeadline, isAcknowledged }) => !isAcknowledged && goalDeadline > 0)
      .map(({ goalDeadline, id }) => ({ id, end: goalDeadline }))
      .sort((one, other) => one.end - other.end);
  }

  /** Their keys will soon be gone. */
  private tryScheduleClaimKeysNotification(): void {
    this.cancel(Type.ClaimKeysAvailable);
    if (!this.canScheduleNotifs || !this.variables.getVariable('claim_keys_available_enabled')) return;
    const gap = inMillis(this.variables.getVariable('claim_keys_backup_period_seconds'));
    const lead = inMillis(this.variables.getVariable('claim_keys_seconds_before_end'));
    const soonest = TimeUtils.serverTime + gap;
    const goals = this.goalsToClaim.filter(({ end }) => end > soonest);
    const times = new Map<string, number>();
    let earliest = soonest;
    for (const { end, id } of goals) {
      if (end - lead < earliest) continue;
      times.set(String(id), end - lead);
      earliest = end - lead + gap;
    }
    // All that is left ends so soon that its own time is too near.
    if (times.size === 0 && goals.length > 0) times.set('0', soonest);
    this.schedule(Type.ClaimKeysAvailable, times);
  }

  /** For owners of the VIP side, and for those who have reached all levels without it. */
  private tryScheduleEndingSoonNotification(): void {
    this.cancel(Type.EndingSoon);
    this.cancel(Type.EndingSoonVIP);
    const { hasVIPForCurrentSeason: isVip, isSeasonComplete } = this.season;
    if (!this.canScheduleNotifs || (!isVip && !isSeasonComplete)) return;
    const { variables } = this;
    if (!variables.getVariable(isVip ? 'season_end_enabled' : 'tier_complete_upsell_enabled')) return;
    const period = inMillis(variables.getVariable(isVip ? 'cooldown_purchaser_seconds' : 'cooldown_upsell_seconds'));
    const [now, planned] = [TimeUtils.serverTime, this.end - inMillis(variables.getVariable('seconds_to_end'))];
    const first = now > planned - period ? now + period : planned;
    const times = new Map([['0', first]]);
    // Without a period it comes once.
    for (let time = first + period; period > 0 && time < this.latest; time += period) times.set(`${times.size}`, time);
    this.schedule(isVip ? Type.EndingSoonVIP : Type.EndingSoon, times);
  }

  /** For players who have not come back for a while. */
  private tryScheduleReminderNotification(): void {
    this.cancel(Type.Reminder);
    this.cancel(Type.ReminderVIP);
    const { hasVIPForCurrentSeason: isVip } = this.season;
    const isOn = this.variables.getVariable(isVip ? 'season_purchaser_enabled' : 'season_nonpurchaser_enabled');
    if (!this.canScheduleNotifs || !isOn) return;
    this.scheduleIn(isVip ? Type.ReminderVIP : Type.Reminder, this.variables.getVariable('activity_period_seconds'));
  }

  private cancel(type: string): void {
    this.localNotificationStore.cancelLocalNotificationsByType(feature, type);
  }

  private scheduleIn(type: string, seconds: number): void {
    this.schedule(type, new Map([['0', TimeUtils.serverTime + inMillis(seconds)]]));
  }

  /** What would come in the season's last moments, or after them, is left out. */
  private schedule(type: string, times: ReadonlyMap<string, number>): void {
    const possible = [...times].filter(([, time]) => time > TimeUtils.serverTime && time <= this.latest);
    for (const [contentIdentifier, time] of possible) {
      const identifier = { feature, type, contentIdentifier };
      this.localNotificationStore.scheduleLocalNotification({
        date: TimeUtils.deviceDate(time),
        end: TimeUtils.deviceDate(this.end),
        identifier,
      });
    }
    if (possible.length > 0) SeasonPassTaxonomy.trackNotificationScheduled(type);
  }

  private get end(): number {
    return this.season.currentSeasonPassChallenge?.personalChallengeModel.endTime ?? 0;
  }
  private get latest(): number {
    return this.end - inMillis(this.variables.getVariable('final_notif_seconds'));
  }

  private get variables() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.SeasonPass);
  }
}

const inMillis = (seconds: number): number => seconds * kSecondInMillis;
