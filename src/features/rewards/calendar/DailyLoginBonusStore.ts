import { action, computed, observable, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { serialisable } from '@/core/model';
import { LocUtils } from '@/core/text/LocUtils';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { nextPacificDay } from '@/core/time/pacificDay';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import { DeepLinkStoreTab } from '@/shell/links/vocabulary/deepLinkTabs';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { DailyCalendars, type DailyCalendar } from './dailyCalendars';
import { DailyLoginTaxonomy } from './DailyLoginTaxonomy';

interface CalendarProgress {
  readonly calendar_id?: string;
  /** The last day that was claimed. */
  readonly calendar_progress?: number;
  /** Seconds. */
  readonly last_claimed_timestamp?: number;
}

interface GrantedProduct {
  readonly product_identifier: string;
  readonly quantity: number;
}
interface ClaimedDay {
  readonly coin_balance: number;
  readonly updated_at: string;
  readonly data?: { readonly coin_products_granted?: readonly GrantedProduct[] };
}

const kLayout = '28_days_82_payout';
const kDebugInterval = 10 * kSecondInMillis;
/** How long players wait to hear what has become of a claim without an answer. */
const kPatience = 10 * kSecondInMillis;
const kProgress = { fields: ['daily_calendar'] };
/** Days without a claim after which the player is reminded. */
const [kWeeklyReminder, kMonthlyReminder] = [7, 30];

/** Nobody has claimed a day that is still to come: the next one could never be claimed. */
const isPast = (time: number): boolean => time <= TimeUtils.serverTime + kDayInMillis;

const monthName = (month: number, locale: string): string =>
  new Date(2026, month, 15).toLocaleDateString(locale, { month: 'long' });

/** A reward for each day of the month, one a day and in their order. */
export class DailyLoginBonusStore extends InjectableBase {
  /** The server has told in this launch how far the player is. */
  @observable accessor userDataUpdated = false;
  @serialisable() @observable accessor inProgressCalendarId: string | undefined;
  @serialisable() @observable accessor lastCollectedDay = 0;
  @serialisable() @observable accessor lastCollectedTimestamp = 0;
  @serialisable() @observable accessor seenIntroInternalForCalendarId: string | undefined;
  @serialisable() @observable accessor introEnabled = true;
  @observable accessor useDebugInterval = false;

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly userService = inject(ServiceTypes.User),
    private readonly whirraService = inject(ServiceTypes.Whirra),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(DomainStoreTypes.DailyLoginBonus);
    this.awaitDependenciesAndInit([localStorageService, economyStore, userStore]);
  }

  override initDefaultValues(): void {
    // The player may have claimed a day on another device.
    this.whirraService.registeriPubListener({
      object: this,
      type: WhirraCommandiPubType.hubixInventoryUpdate,
      onResponse: this.doubtProgress,
      afterGap: this.doubtProgress,
    });
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow(
      'shouldReset',
      () =>
        this.userDataUpdated && this.activeCalendar !== null && this.activeCalendar.id !== this.inProgressCalendarId,
      shouldReset => shouldReset && this.beginCalendar(),
    );
    this.follow('userData', () => this.userStore.userData.daily_calendar, this.takeProgress);
  }

  override forgetPlayer(): void {
    this.userDataUpdated = false;
    this.useDebugInterval = false;
  }

  // The calendar

  /** By the device's date. */
  @computed private get month(): string {
    TimeUtils.serverNow(kMinuteInMillis);
    const today = new Date();
    return `${today.getFullYear()}-${today.getMonth()}`;
  }

  @computed get activeCalendar(): { readonly id: string; readonly data: DailyCalendar } | null {
    const layout = DailyCalendars.calendars[kLayout];
    if (!layout) return null;
    const [year, month] = this.month.split('-').map(Number) as [number, number];
    const days = new Date(year, month + 1, 0).getDate();
    const name = monthName(month, LocUtils.getCurrentLocaleCode());
    return {
      id: `${monthName(month, 'en').toLowerCase()}_${kLayout}`,
      data: {
        ...layout,
        calendar_name: sprintf(loc('daily_calendar_title'), name),
        calendar_days: layout.calendar_days.slice(0, days),
      },
    };
  }

  get tuning() {
    return { DailyCalendars };
  }
  get storeTabDeeplink(): string {
    return DeepLinkStoreTab.Powerups;
  }

  @computed get shouldDisplayFeature(): boolean {
    return this.userDataUpdated && this.activeCalendar !== null;
  }

  // When the next day can be claimed

  @computed get nextAvailableClaimTimestamp(): number {
    if (this.useDebugInterval) return this.lastCollectedTimestamp + kDebugInterval;
    return nextPacificDay(this.lastCollectedTimestamp);
  }
  get nextAvailableClaimMomentTime(): Date {
    return new Date(this.nextAvailableClaimTimestamp);
  }

  @computed get hasCollectedToday(): boolean {
    return TimeUtils.timeUntil(this.nextAvailableClaimTimestamp) > 0;
  }
  @computed get hasUncollectedDays(): boolean {
    return this.lastCollectedDay < (this.activeCalendar?.data.calendar_days.length ?? 0);
  }
  @computed get canCollect(): boolean {
    return this.hasUncollectedDays && !this.hasCollectedToday;
  }
  @computed get shouldBadgeDrawer(): boolean {
    return this.shouldDisplayFeature && this.canCollect;
  }
  /** Beginners find the calendar without a badge. */
  get isBadgeDue(): boolean {
    return this.shouldBadgeDrawer && DependencyContainer.find(DomainStoreTypes.Game)?.isBeginner !== true;
  }

  // Introduction and reminders

  get hasSeenIntro(): boolean {
    const id = this.activeCalendar?.id;
    const isSeen = Boolean(id) && id === this.seenIntroInternalForCalendarId;
    return isSeen || this.lastCollectedDay > 0 || !this.introEnabled;
  }
  @action markIntroSeen(): void {
    this.seenIntroInternalForCalendarId = this.activeCalendar?.id;
  }
  @action setIntroEnabled(isEnabled: boolean): void {
    this.introEnabled = isEnabled;
  }

  /** In days; not always whole ones. */
  get uncollectedDayStreak(): number {
    if (this.lastCollectedDay === 0) return TimeUtils.serverDate.getDate() - 1;
    return (TimeUtils.serverTime - this.lastCollectedTimestamp) / kDayInMillis;
  }
  get popupId(): ScheduledPopup {
    if (this.uncollectedDayStreak > kMonthlyReminder) return ScheduledPopup.DailyDripMonthly;
    return this.uncollectedDayStreak > kWeeklyReminder ? ScheduledPopup.DailyDripWeekly : ScheduledPopup.DailyDripDaily;
  }
  /** A reminder is for what can be claimed. */
  get shouldShowDailyDripMonthly(): boolean {
    return this.shouldBadgeDrawer && this.uncollectedDayStreak > kMonthlyReminder;
  }
  get shouldShowDailyDripWeekly(): boolean {
    const days = this.uncollectedDayStreak;
    return this.shouldBadgeDrawer && days < kMonthlyReminder && days > kWeeklyReminder;
  }
  get shouldShowDailyDripDaily(): boolean {
    return this.shouldBadgeDrawer && this.uncollectedDayStreak < kWeeklyReminder;
  }

  // Progress

  /** What can be claimed here may have been claimed elsewhere. */
  private readonly doubtProgress = (): void => {
    if (this.shouldBadgeDrawer && !this.isClaiming) void this.fetchProgress();
  };

  /** Asks until it is told. */
  private async fetchProgress(): Promise<void> {
    const fetch = async () => {
      const data = await this.userStore.fetchUserData({ ...kProgress, force: true });
      if (!data) throw new Error('The server has not told the progress');
    };
    await insist(fetch, {
      isWanted: () => this.userStore.loggedInUser !== null,
      onFailure: error => this.loggingService.warn(`${this.name} fetchProgress`, error),
    });
  }

  /** Answers to requests for other fields bring no progress. */
  private readonly takeProgress = action((progress: unknown): void => {
    if (progress === undefined) return;
    if (isObject(progress)) this.updateProgressData(progress);
    this.userDataUpdated = true;
  });

  @action updateProgressData(progress: CalendarProgress | null | undefined): void {
    if (!progress) return;
    const claimed = Number(progress.last_claimed_timestamp ?? 0) * kSecondInMillis;
    const isLate = isPast(this.lastCollectedTimestamp) && claimed < this.lastCollectedTimestamp - kSecondInMillis;
    // A late answer does not know of the last claim.
    if (!isPast(claimed) || isLate) return;
    this.inProgressCalendarId = progress.calendar_id;
    this.lastCollectedDay = progress.calendar_progress ?? 0;
    this.lastCollectedTimestamp = claimed;
  }

  @action private beginCalendar(): void {
    const { id, data } = this.activeCalendar!;
    const previous = { id: this.inProgressCalendarId, day: this.lastCollectedDay };
    DailyLoginTaxonomy.trackLocalReset(true, previous, id);
    DailyLoginTaxonomy.trackCreatedNewCalendar(id, data.calendar_days.length);
    this.inProgressCalendarId = id;
    this.lastCollectedDay = 0;
  }

  private isClaiming = false;

  /**
   * Nothing after a failure. By then the store knows, if the server can tell, whether the day was paid all the same: to
   * another device, or with an answer that got lost.
   */
  async claimDailyBonus(): Promise<ClaimedDay | undefined> {
    const calendar = this.activeCalendar;
    if (!calendar) return undefined;
    const day = this.lastCollectedDay + 1;
    const isSamePlayer = samePlayer();
    this.isClaiming = true;
    try {
      const claim = () => this.userService.claimDailyLoginBonus(calendar.id, day);
      const answer = (await this.economyStore.deal(claim)) as ClaimedDay | null | undefined;
      if (!answer) throw new Error('The server does not say what the day has brought');
      this.economyStore.updateFromDailyLoginBonus(answer);
      runInAction(() => {
        this.lastCollectedTimestamp = Date.parse(answer.updated_at) || TimeUtils.serverTime;
        this.lastCollectedDay = day;
      });
      return answer;
    } catch (error) {
      this.loggingService.error('DailyLoginBonusStore claimDailyBonus', error);
      if (isSamePlayer()) await promiseWithTimeout(this.fetchProgress(), kPatience);
      return undefined;
    } finally {
      this.isClaiming = false;
    }
  }

  // For developers

  @action debugSetUseDebugInterval(isShort: boolean): void {
    this.useDebugInterval = isShort;
  }
  @action debugSetProgress(day: number): void {
    this.lastCollectedDay = day;
  }
  @action debugResetIntroSeen(): void {
    this.seenIntroInternalForCalendarId = undefined;
    this.lastCollectedDay = 0;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    DailyLoginBonusStore: DailyLoginBonusStore;
  }
}
