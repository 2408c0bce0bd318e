/*
 * Runs the claim of a calendar day from the tap to the dismissed dialog, and holds back the new
 * state meanwhile. Before the request it keeps a copy of the last collected day; the getters for
 * the calendar answer from that copy until the sequence ends, then from the domain store again.
 * Each claim remembers its player, so that one who has left neither gets a dialog nor ends the
 * sequence of the next.
 */
import { action, observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { DailyLoginTaxonomy } from './DailyLoginTaxonomy';

/** What the calendar shows while a day is being claimed: the claimed day changes once its reward has been seen. */
export class DailyLoginBonusScreenStore extends InjectableBase {
  @observable accessor isCollectionSequenceInProgress = false;
  /**
   * True from the start of the claim, before there is a dialog, because the getters below switch
   * to the cached day by it.
   */
  @observable accessor isDialogOpen = false;
  @observable accessor isIntroAnimationShowing = false;
  @observable private accessor cachedLastCollectedDay: number | undefined;

  constructor(
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly dailyLoginBonusStore = inject(DomainStoreTypes.DailyLoginBonus),
  ) {
    super(ScreenStoreTypes.DailyLoginBonus);
    this.awaitDependenciesAndInit();
  }

  /**
   * A claim may still be running here; its own check of the player keeps it from touching this
   * state afterwards.
   */
  override forgetPlayer(): void {
    this.endSequence();
    this.isIntroAnimationShowing = false;
  }

  @action setIntroAnimationShowing(isShowing: boolean): void {
    this.isIntroAnimationShowing = isShowing;
  }

  get lastCollectedDayUI(): number {
    const day = this.isDialogOpen ? this.cachedLastCollectedDay : this.dailyLoginBonusStore.lastCollectedDay;
    // No day yet, or one that is not a number, counts as 0.
    return Number(day) || 0;
  }
  get hasCollectedTodayUI(): boolean {
    // With the dialog open, today still counts as not collected, in step with the cached day.
    return !this.isDialogOpen && this.dailyLoginBonusStore.hasCollectedToday;
  }
  /** The calendar comes first where there is something to do. */
  get featureTakesPriority(): boolean {
    return this.dailyLoginBonusStore.canCollect || this.isCollectionSequenceInProgress;
  }

  async claimDailyBonus(day: number): Promise<void> {
    // The running sequence is tested first, so a second tap is dropped before isClaimable can
    // report it to the analytics.
    if (this.isCollectionSequenceInProgress || !this.isClaimable(day)) return;
    // Must be taken before the first await, while the player is surely the one who tapped.
    const isSamePlayer = samePlayer();
    runInAction(() => {
      // Copied before the request, which may move the store's day forward. One action sets all
      // three, so observers see no state in between.
      this.cachedLastCollectedDay = this.dailyLoginBonusStore.lastCollectedDay;
      this.isCollectionSequenceInProgress = true;
      this.isDialogOpen = true;
    });
    try {
      const claimed = await this.dailyLoginBonusStore.claimDailyBonus();
      const granted = claimed?.data?.coin_products_granted;
      const { ClaimFailedDialog, DailyLoginBonusRewardDialog, DayClaimedDialog } = await loadedWithTexts(
        import('./dialogs'),
      );
      // The finally block still runs after this return, and leaves the state alone for the same
      // reason.
      if (!isSamePlayer()) return;
      // Tells apart two answers without products: the day is recorded as collected, or the claim
      // has failed.
      const wasClaimed = this.dailyLoginBonusStore.lastCollectedDay >= day;
      const dialog = this.dialogUIStore.show(() => {
        if (granted) return <DailyLoginBonusRewardDialog day={day} coinProductsGranted={granted} />;
        return wasClaimed ? <DayClaimedDialog day={day} /> : <ClaimFailedDialog />;
      });
      // Holds the sequence open until the player closes the dialog; only then does the calendar
      // show the day as collected.
      await dialog.whenDismissed;
    } finally {
      // The next player may have begun a claim of their own.
      if (isSamePlayer()) this.endSequence();
    }
  }

  @action private endSequence(): void {
    this.isCollectionSequenceInProgress = false;
    this.isDialogOpen = false;
    this.cachedLastCollectedDay = undefined;
  }

  /** Says so to the analytics, too. */
  private isClaimable(day: number): boolean {
    const { dailyLoginBonusStore: store } = this;
    const { activeCalendar, hasCollectedToday, lastCollectedDay } = store;
    if (!activeCalendar) return false;
    const { id, data } = activeCalendar;
    const days = data.calendar_days.length;
    // Days count from 1, the array from 0: day 5 is at index 4. A day outside the calendar gives
    // an empty id.
    const rewardId = data.calendar_days[day - 1]?.id ?? '';
    // After day 4 only day 5 passes, and only if nothing was collected today.
    if (hasCollectedToday || day !== lastCollectedDay + 1) {
      // The day reported as current: with 4 collected last, it is 4 if that was today, else 5.
      const current = hasCollectedToday ? lastCollectedDay : lastCollectedDay + 1;
      DailyLoginTaxonomy.trackTappedNonCollectable(id, days, current, day, rewardId);
      return false;
    }
    // Reported before the server is asked, so it counts accepted taps, not granted rewards.
    DailyLoginTaxonomy.trackCollectedClient(id, days, day, rewardId, false);
    const isLastOfficial = day === data.last_official_day;
    if (isLastOfficial) DailyLoginTaxonomy.trackCompletedFinalMilestone(id, days, day, rewardId);
    // Apart from the check above, as the last official day may come before the calendar's end;
    // where they coincide, both are reported.
    if (day === days) DailyLoginTaxonomy.trackCompletedAllBonus(id, days, day, rewardId);
    return true;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    DailyLoginBonusScreenStore: DailyLoginBonusScreenStore;
  }
}
