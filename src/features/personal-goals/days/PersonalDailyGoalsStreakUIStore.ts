/*
 * Keeps the screen state for a player's run of days: what shows, what a claim does to the count,
 * when the tooltip may open and which local notifications are scheduled. One DaysInRow instance
 * stands behind it, shared with the reminders, the celebration and the tooltip's checks, so they
 * read the same count. A claim enters through countClaim, which raises the count ahead of the
 * server and prepares a celebration. The reactions set up in init then move the reminders and drop
 * a day that was counted ahead. Of its own state, only the explanation flag and the tooltip record
 * are stored on the device.
 */
import { compareStructural, observable, runInAction } from 'mobx';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { onReturn } from '@/core/events/onReturn';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { object, serialisable } from '@/core/model';
import type { PersonalChallengeModel, PersonalDailyGoalChallengeModel } from '@/features/challenges';
import type { LocalNotificationConfig } from '@/shell/notifications/local/LocalNotificationProvider';
import type { LocalNotificationIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import { kRescheduleLocalNotificationsEvent } from '@/shell/notifications/local/LocalNotificationStore';
import { PersonalDailyGoalsStreaksNotificationType as NotificationType } from '@/shell/notifications/local/notificationTypes';
import { DayCelebration, loadDayDialogs } from './DayCelebration';
import { DayReminders } from './DayReminders';
import { DaysInRow } from './DaysInRow';
import { PersonalDailyGoalsStreaksStatus as Status } from './PersonalDailyGoalsStreaksStatus';
import { PersonalDailyGoalsStreaksTaxonomy } from './PersonalDailyGoalsStreaksTaxonomy';
import { TooltipTrackingInfo } from './TooltipTrackingInfo';
import './texts/dayTexts';

/** The days in a row on which the player has claimed a daily goal. The server counts them, and pays keys for them. */
export class PersonalDailyGoalsStreakUIStore extends InjectableBase {
  /** The player knows what the days are about. */
  @serialisable() @observable accessor hasSeenFTUE = false;
  @serialisable(object(TooltipTrackingInfo)) @observable accessor tooltipTrackingInfo = new TooltipTrackingInfo();

  /**
   * Must stay the first of these fields: initialisers run from top to bottom, and the reminders,
   * the celebration and the borrowed functions further down take it or its members at once.
   */
  private readonly days = new DaysInRow();
  private readonly reminders = new DayReminders(this.days);
  private readonly celebration = new DayCelebration(this.days);

  constructor(
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly personalGoalsStore = inject(DomainStoreTypes.PersonalGoals),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(ScreenStoreTypes.PersonalDailyGoalsStreaks);
    this.awaitDependenciesAndInit();
  }

  /**
   * Stored values are read back before any listener or reaction exists, so nothing here reacts to
   * the defaults that hydrating replaces.
   */
  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.eventEmitterService.addListener(
      AppEvents.PglCellBannerAnimationFinishedEvent,
      this.handleGoalClaimFinishedEvent,
    );
    onReturn(this.handleLaunch);
    this.eventEmitterService.addListener(kRescheduleLocalNotificationsEvent, this.tryScheduleNotifications);
    this.handleLaunch();
    // What the reminders depend on. A claim that turns 6 in_progress into 7 completed changes both
    // days and isCounted, so they are scheduled anew; a refused claim changes them back and does
    // the same.
    const reminded = () => ({
      day: this.days.challenge?.endTime,
      days: this.currentDisplayStreak,
      isEnabled: this.isEnabled,
      player: this.userStore.loggedInUser?.id,
      // Not the whole status: the day begins to end with its first reminder, which must not be taken back.
      isCounted: this.todayStatus === Status.Completed,
    });
    // Compared by content, because the function builds a new object on each run and two of them
    // would never be equal by identity.
    this.follow('reminders', reminded, () => void this.tryScheduleNotifications(), { equals: compareStructural });
    // A refused claim leaves a day that must not count with the next one.
    this.follow(
      'ownDay',
      () => this.personalGoalsStore.hasUnconfirmedPoints,
      isAhead => isAhead || this.days.forgetOwnDay(),
    );
    // Asked for a day ahead, they may carry an older count than the server has.
    this.follow(
      'newDay',
      () => ({ day: this.days.challenge?.id, player: this.userStore.loggedInUser?.id }),
      ({ player }, before) => {
        // Asks again only when the same player had a day before and it has changed. A sign-in or
        // the first goals to arrive also change the pair, but there is no older day then to
        // correct.
        if (player && player === before?.player && before.day)
          void this.personalGoalsStore.fetchPersonalChallenges(true);
      },
      { equals: compareStructural },
    );
  }

  /**
   * The day counted ahead of the server and the celebration still due belong to the player who
   * leaves, so neither may reach the next one.
   */
  override forgetPlayer(): void {
    this.days.forgetOwnDay();
    this.celebration.forgetPlayer();
  }

  buildLocalData() {
    return { hasSeenFTUE: this.hasSeenFTUE, tooltipTrackingInfo: this.tooltipTrackingInfo.toJSON() };
  }
  /**
   * A stored part without the flag counts as not seen, so the explanation is due again. A missing
   * tooltip record leaves the present one as it is.
   */
  mergeStorageBlobWithLocal(part: { readonly hasSeenFTUE?: boolean; readonly tooltipTrackingInfo?: object }): void {
    this.hasSeenFTUE = part.hasSeenFTUE === true;
    if (part.tooltipTrackingInfo) this.tooltipTrackingInfo.updateFromJson(part.tooltipTrackingInfo);
  }

  // What shows

  get isEnabled(): boolean {
    return this.personalGoalsStore.isEnabled && this.days.settings.getVariable('days_in_row');
  }
  /** The player's first claim explains the days. They show from then on. */
  get shouldShowFTUE(): boolean {
    return !this.hasSeenFTUE;
  }
  /** There are days to show in the list of goals. */
  get shouldShowDays(): boolean {
    // The progress bar renders nothing without a milestone length, and the list takes its height
    // from this getter. The check for 0 keeps the two in step.
    return this.isEnabled && !this.shouldShowFTUE && this.days.milestoneLength > 0;
  }

  get todayStatus(): Status {
    return this.days.todayStatus;
  }
  get todayStreakSegment(): number {
    return this.days.todayStreakSegment;
  }
  get currentCumulativeStreak(): number {
    return this.days.currentCumulativeStreak;
  }
  /** 0 means that there is nothing to keep up. */
  get currentDisplayStreak(): number {
    return this.days.currentCumulativeStreak;
  }
  /** Which day in a row today is, or would be. */
  get currentDisplayDay(): number {
    // With 6 days and today still open this is 7; once today is claimed the count itself is 7 and
    // nothing is added. A player without any days gets 1.
    return this.currentDisplayStreak + (this.todayStatus === Status.Completed ? 0 : 1);
  }
  /** The day that brings the next keys. */
  get nextKeysDay(): number {
    const { currentCumulativeStreak, milestoneLength } = this.days;
    // With milestones of 7 days, 6 gives 7 and 7 gives 14, as a milestone just reached is behind
    // the player. Needs a length above 0, or the result is NaN.
    return (Math.floor(currentCumulativeStreak / milestoneLength) + 1) * milestoneLength;
  }
  get shouldShowExpiringHudState(): boolean {
    return this.isEnabled && this.currentDisplayStreak > 0 && this.todayStatus === Status.Expiring;
  }
  get shouldOverrideNewGoalsHudState(): boolean {
    // Holds for an open day as well as for an ending one, but not at 0 days, where there is
    // nothing to lose.
    return this.isEnabled && this.currentDisplayStreak > 0 && this.todayStatus !== Status.Completed;
  }
  /**
   * Callers reach this function through the store, so inside it `this` would be the store. It must
   * not depend on its receiver, and the same goes for the other functions taken over from the
   * days, the celebration and the reminders.
   */
  readonly getMilestoneTargetForStreakValue = this.days.getMilestoneTargetForStreakValue;

  // A claim

  /** Only a day's first claimed daily goal counts. It does so with the claim, wherever the player goes next. */
  countClaim(challenge: PersonalChallengeModel): void {
    const { milestoneLength } = this.days;
    // The type alone is not enough: a claim on daily goals other than the current ones must not
    // count for today.
    const isDaily = challenge.type === ChallengeType.PersonalDailyGoal && challenge.id === this.days.challenge?.id;
    // The status check makes a day's second claim do nothing here: no count, no tracking, no
    // celebration.
    if (!this.isEnabled || !isDaily || !milestoneLength || this.todayStatus === Status.Completed) return;
    // Read before the increment, so that it is the target the player was heading for with, say, 6
    // days, and not one asked for with 7.
    const target = this.getMilestoneTargetForStreakValue(this.currentCumulativeStreak);
    this.optimisticallyIncrement(this.days.challenge);
    // Read again after the increment, as tracking and the milestone check need the count with
    // today in it. At 7 days of 7 the remainder is 0 and the milestone is tracked; at 8 it is 1.
    const { currentCumulativeStreak } = this;
    PersonalDailyGoalsStreaksTaxonomy.trackClaimGoal(currentCumulativeStreak);
    if (!this.shouldShowFTUE && currentCumulativeStreak % milestoneLength === 0) {
      PersonalDailyGoalsStreaksTaxonomy.trackCompleteMilestone(currentCumulativeStreak, target);
    }
    this.celebration.prepare(challenge.id);
  }

  readonly optimisticallyIncrement = (challenge: PersonalDailyGoalChallengeModel | null): void =>
    runInAction(() => this.days.optimisticallyIncrement(challenge));
  readonly handleGoalClaimFinishedEvent = this.celebration.handleGoalClaimFinishedEvent;
  /** For players who left right after the claim, and are back. */
  readonly celebrateIfDue = this.celebration.catchUp;

  readonly showInfoDialog = async () => (await loadDayDialogs()).showInfoDialog();
  readonly showMilestoneDialog = async () => (await loadDayDialogs()).showMilestoneDialog();
  markFTUESeen(): void {
    runInAction(() => (this.hasSeenFTUE = true));
  }

  // The tooltip at the days

  get shouldAutopopTooltip(): boolean {
    const isWanted = this.isEnabled && this.days.settings.getVariable('days_tooltip');
    // While the day is merely open, isDue also wants a view of the current goals on record, so
    // markStreakUIView has to run before the tooltip can open by itself.
    return isWanted && this.tooltipTrackingInfo.isDue(this.days);
  }
  markStreakUIView(): void {
    const { challenge } = this.days;
    if (challenge) this.tooltipTrackingInfo.markView(challenge.id);
  }
  setTooltipAutopopSeen(): void {
    // Which timestamp is set depends on today's status at this moment: the expiry one on an ending
    // day, the reminder one on an open day, none on a completed day.
    this.tooltipTrackingInfo.markSeen(this.days);
  }

  // Reminders

  readonly handleLaunch = (): void => {
    PersonalDailyGoalsStreaksTaxonomy.trackStreakLoaded(this.currentDisplayStreak);
    void this.tryScheduleNotifications();
  };

  /**
   * Launches, returns, changed days and the reschedule event all end here, so calls can overlap.
   * The waits come first and no await follows the cancelling, so each call replaces the reminders
   * in one go.
   */
  readonly tryScheduleNotifications = async (): Promise<void> => {
    await this.whenInitialized;
    // Remembers the player before the two waits. If another one has signed in by the time they
    // end, this call gives up and leaves the scheduling to a later one.
    const isSamePlayer = samePlayer();
    await this.userStore.whenLoggedInUser;
    await this.optimizationStore.whenInitializedFromDisk;
    if (!isSamePlayer()) return;
    // Comes before the check of isEnabled, so that switching the days off also removes reminders
    // scheduled earlier.
    this.reminders.cancel();
    if (!this.isEnabled) return;
    this.tryScheduleMaintenanceNotif();
    this.tryScheduleExpiryNotif();
  };
  readonly tryScheduleMaintenanceNotif = this.reminders.tryScheduleMaintenanceNotif;
  readonly tryScheduleExpiryNotif = this.reminders.tryScheduleExpiryNotif;

  getLocalNotificationConfig({ type }: LocalNotificationIdentifier): LocalNotificationConfig | null {
    if (type === NotificationType.Maintain) return this.reminders.maintenanceNotification;
    return type === NotificationType.Expiry ? this.reminders.expirationNotification : null;
  }

  // For developers

  debugToggleFTUEFlag(): void {
    runInAction(() => (this.hasSeenFTUE = !this.hasSeenFTUE));
  }
  resetTooltipAutopop(): void {
    // A fresh record has no views and zero timestamps, so on an open day the tooltip needs a new
    // view first.
    runInAction(() => (this.tooltipTrackingInfo = new TooltipTrackingInfo()));
  }
}

/**
 * Merges into the container's own interface, for the type checker only; it adds nothing at run
 * time.
 */
declare module '@/core/container/Token' {
  interface Bound {
    PersonalDailyGoalsStreakUIStore: PersonalDailyGoalsStreakUIStore;
  }
}
