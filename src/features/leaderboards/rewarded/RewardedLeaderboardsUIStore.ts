/*
 * Keeps what the player has seen of the weekly board and decides from it which dialog, badge or
 * tooltip is due. The board's data comes from the domain store; this one adds marks that are saved
 * on the device, of which the one for results is also merged between devices. A visit runs from
 * beginVisit to endVisit, and showEntryDialogsIfNeeded does nothing outside of it. Results go
 * through a claim first where rewards are on, then through the results dialog, and are marked as
 * seen once that has closed. Because much of this waits, conditions are checked again after the
 * waiting.
 */
import { action, computed, observable, observableRef, runInAction } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { ExplainedNumberValueFactory } from '@/core/explained/ExplainedNumberValueFactory';
import type { ExplainedValue } from '@/core/explained/ExplainedValue';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { raw, serialisable } from '@/core/model';
import { areDevicesKnown } from '@/core/remote-storage/areDevicesKnown';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { loadedWithTexts } from '@/core/text/translations';
import type { LocalNotificationConfig } from '@/shell/notifications/local/LocalNotificationProvider';
import type { LocalNotificationIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import { RewardedLeaderboardNotificationType } from '@/shell/notifications/local/notificationTypes';
import { LeaderboardUtils } from '../LeaderboardUtils';
import type { LeaderboardReward } from '../models/leaderboardAnswers';
import { LeaderboardMetric } from '../models/LeaderboardMetric';
import type { LeaderboardModel } from '../models/LeaderboardModel';
import type { LeaderboardUserModel } from '../models/LeaderboardUserModel';
import { laterWeek } from '../results/laterWeek';
import { WeekClaim } from '../results/WeekClaim';
import '../texts/leaderboardTexts';
import {
  RewardedLeaderboardsTaxonomy as Taxonomies,
  RewardedLeaderboardsTaxonomyConsts as Dialogs,
} from '../taxonomy/RewardedLeaderboardsTaxonomy';
import { endOfWeekNotice } from './endOfWeekNotice';
import { RewardedLeaderboardsStatus } from './RewardedLeaderboardsStatus';

/**
 * The marks that travel between devices. Partial, because a stored blob may lack them.
 */
type SharedMarks = Partial<Pick<RewardedLeaderboardsUIStore, 'lastSeenPreviousLeaderboardId'>>;

const { EndOfWeek, NewWeek, OptedOut, Unlocked } = RewardedLeaderboardsStatus;

/** What the player has seen of the week's board, and what calls there. */
export class RewardedLeaderboardsUIStore extends InjectableBase {
  /**
   * Counts while rewards are off; hasSeenRewardsFTUE takes its place while they are on.
   */
  @serialisable() @observable accessor hasSeenFTUE = false;
  @serialisable() @observable accessor hasSeenRewardsFTUE = false;
  @serialisable() @observable accessor hasSeenRewardsFtueTooltip = false;
  @serialisable() @observable accessor lastSeenCurrentLeaderboardId = '';
  /**
   * Moves on when the results dialog has closed, or when another device has seen a later week.
   */
  @serialisable() @observable accessor lastSeenPreviousLeaderboardId = '';
  /** As the player's last visit has left it. */
  @serialisable(raw()) @observableRef accessor lastSeenRankForCurrentUser:
    | { readonly leaderboardId: string; readonly rank: number }
    | undefined;

  /**
   * Both arguments are functions, so the claim reads the store and the marks as they are when it
   * asks, not as they were at construction.
   */
  private readonly weekClaim = new WeekClaim(
    () => this.leaderboardsStore,
    () => this.hasUnseenResults(),
  );
  /** The player looks at the board. */
  private isVisited = false;
  /**
   * Holds off a second call of showEntryDialogsIfNeeded while the first still loads, claims or
   * shows something.
   */
  private isEntering = false;

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly leaderboardsStore = inject(DomainStoreTypes.RewardedLeaderboards),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly hubixLeaderboardUIStore = inject(ScreenStoreTypes.HubixLeaderboard),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(ScreenStoreTypes.RewardedLeaderboards);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.eventEmitterService.addListener(HybridAppEvents.LeaderboardShareTaxonomy, LeaderboardUtils.handleShared);
  }

  /**
   * Ends the visit and the claim's own state. The saved marks are not touched here.
   */
  override forgetPlayer(): void {
    this.weekClaim.forgetPlayer();
    this.isVisited = this.isEntering = false;
  }

  // What there is to see

  getStatus(): RewardedLeaderboardsStatus {
    const { currentLeaderboard } = this.leaderboardsStore;
    // Comes first, so a player who has opted out gets this answer even if a board is still kept.
    // It also covers the time when nobody is logged in.
    if (!this.userStore.loggedInUser?.leaderboard_show_user) return OptedOut;
    if (!currentLeaderboard) return NewWeek;
    // An expired board stays in EndOfWeek until the store holds another one or none.
    return currentLeaderboard.isExpired ? EndOfWeek : Unlocked;
  }

  get shouldShowLeaderboard(): boolean {
    return this.leaderboardsStore.isEnabled && this.hubixLeaderboardUIStore.selectedMetric === LeaderboardMetric.Global;
  }

  get currentUserModel(): LeaderboardUserModel | undefined {
    return this.leaderboardsStore.currentUser;
  }

  /** On this week's board; 0 for none. */
  get lastSeenRank(): number {
    const { lastSeenRankForCurrentUser: seen } = this;
    // A rank from another week must not be compared with this one: if rank 12 was seen on last
    // week's board, the new board gives 0 and not 12.
    return seen && seen.leaderboardId === this.leaderboardsStore.currentLeaderboard?.id ? seen.rank : 0;
  }

  // What is new

  get hasUnseenFTUE(): boolean {
    // The two introductions are marked apart, so a player who knows the plain one still gets the
    // one about rewards once these are switched on.
    return !(this.leaderboardsStore.isRewardsEnabled ? this.hasSeenRewardsFTUE : this.hasSeenFTUE);
  }

  hasUnseenResults(): boolean {
    const id = this.leaderboardsStore.previousLeaderboard?.id;
    // No previous board means nothing to see. Ids are only compared for being equal here; which
    // week is later matters in the merge alone.
    return id !== undefined && id !== this.lastSeenPreviousLeaderboardId;
  }

  get canShowRewardsFtueTooltip(): boolean {
    return this.leaderboardsStore.shouldShowRewards && !this.hasSeenRewardsFtueTooltip;
  }

  /** Only results call: the board explains itself when it is opened. */
  @computed get tabBadgeCount(): ExplainedValue<number> {
    const sum = new ExplainedNumberValueFactory();
    // Until the saved marks are loaded, results seen long ago would look new and the badge would
    // light up for a moment.
    if (!this.initialized) return sum.create();
    const { isEnabled, isEnabledAndOptedIn } = this.leaderboardsStore;
    // Gives 1 or 0. Results may have been seen on another device, so nothing counts before
    // areDevicesKnown says yes.
    const ifOptedIn = (isNew: boolean) => Number(isEnabledAndOptedIn && areDevicesKnown() && isNew);
    sum.addBooleanNumValue([
      { value: ifOptedIn(this.hasUnseenResults()), explanation: 'Unseen Previous Week Results *' },
    ]);
    sum.addExplanation('\n* Only included if user is opted in to Leaderboards and in a valid IVRA variant');
    sum.addSubExplanation(`Is opted ${this.userStore.loggedInUser?.leaderboard_show_user ? 'IN' : 'OUT'}`);
    sum.addSubExplanation(`Is${isEnabled ? ' ' : ' NOT'} in valid variant`);
    return sum.create();
  }

  // What the player has seen

  private async mark(change: () => void): Promise<void> {
    // Taken before the wait: if the player changes meanwhile, the mark is dropped and not written
    // for the next one.
    const isSamePlayer = samePlayer();
    // A mark set earlier could be overwritten when init loads the saved values.
    await this.whenInitialized;
    if (isSamePlayer()) runInAction(change);
  }

  setFTUESeen = (isSeen = true): Promise<void> => this.mark(() => (this.hasSeenFTUE = isSeen));
  setRewardsFTUESeen = (isSeen = true): Promise<void> => this.mark(() => (this.hasSeenRewardsFTUE = isSeen));
  setRewardsFtueTooltipSeen = (isSeen = true): Promise<void> =>
    this.mark(() => (this.hasSeenRewardsFtueTooltip = isSeen));

  markCurrentLeaderboardSeen = (): Promise<void> =>
    this.mark(() => {
      // Read inside the change, hence after the wait, so it is the board of that moment. Without a
      // board the former mark stays.
      const id = this.leaderboardsStore.currentLeaderboard?.id;
      if (id) this.lastSeenCurrentLeaderboardId = id;
    });

  markResultsSeen = (): Promise<void> =>
    this.mark(() => {
      const id = this.leaderboardsStore.previousLeaderboard?.id;
      if (id) this.lastSeenPreviousLeaderboardId = id;
    });

  resetSeenLeaderboards = (): Promise<void> =>
    this.mark(() => {
      // With the marks emptied, a previous board that has an id counts as unseen again, and the
      // badge and the results dialog can come back.
      this.lastSeenCurrentLeaderboardId = this.lastSeenPreviousLeaderboardId = '';
      this.lastSeenRankForCurrentUser = undefined;
    });

  @action updateLastSeenRankForCurrentUser(): void {
    const leaderboardId = this.leaderboardsStore.currentLeaderboard?.id;
    const rank = this.currentUserModel?.rank;
    // Without a board or a rank the former mark stays; lastSeenRank sorts it out by its board's
    // id.
    if (leaderboardId && rank) this.lastSeenRankForCurrentUser = { leaderboardId, rank };
  }

  // A visit

  beginVisit(): void {
    this.isVisited = true;
  }
  endVisit(): void {
    this.isVisited = false;
    // Saved at the end and not at the start, so the change since the last visit can be seen during
    // this one. From rank 9 to rank 5, the mark stays at 9 until the player leaves.
    this.updateLastSeenRankForCurrentUser();
  }

  /** One thing at a call: the introduction, then last week's results. */
  async showEntryDialogsIfNeeded(): Promise<void> {
    await this.whenInitialized;
    // Checked after the wait, since the player may have left or a dialog may have opened in the
    // meantime.
    if (!this.isFree || this.isEntering) return;
    const { isEnabledAndOptedIn, isRewardsEnabled, previousLeaderboard } = this.leaderboardsStore;
    // No wait lies between the check and this line, so two calls cannot both get past it.
    this.isEntering = true;
    try {
      // The introduction's code is loaded first, so the check is handed on to be made again just
      // before showing.
      if (this.hasUnseenFTUE) await this.showFTUEDialog(isRewardsEnabled, () => this.isFree);
      else if (isEnabledAndOptedIn && previousLeaderboard && this.hasUnseenResults()) {
        // With rewards on, the results wait for the claim, as the dialog needs its answer.
        // Otherwise they show at once, without a reward.
        await (isRewardsEnabled ? this.handleRewardFlow() : this.showResultsDialog(previousLeaderboard));
      } else if (this.canShowRewardsFtueTooltip) {
        // Only asks for the tooltip. It counts as seen when the list reports that it was shown.
        this.eventEmitterService.emit(AppEvents.ShowRewardedLeaderboardsRewardsFtueTooltip);
      }
    } finally {
      this.isEntering = false;
    }
  }

  /** The player is still there, and nothing else is. */
  private get isFree(): boolean {
    return this.isVisited && this.shouldShowLeaderboard && !this.dialogUIStore.isShowingDialog;
  }

  /**
   * The default asks only that no dialog is open, so the introduction can also be called for
   * outside a visit.
   */
  async showFTUEDialog(hasRewards: boolean, isFree = () => !this.dialogUIStore.isShowingDialog): Promise<void> {
    const { showIntroduction } = await loadedWithTexts(import('./introductions'));
    if (isFree()) await showIntroduction(hasRewards);
  }

  /** What the claim brings while the player goes elsewhere shows with the next visit. */
  async handleRewardFlow(): Promise<void> {
    const leaderboard = this.leaderboardsStore.previousLeaderboard;
    // The claim is made for a particular week, so there is nothing to do without an id.
    if (!leaderboard?.id) return;
    // What was counted late may have changed the ranks.
    const [claimed] = await Promise.all([
      this.weekClaim.claim(leaderboard.id),
      this.leaderboardsStore.fetchPreviousLeaderboard(true),
    ]);
    // If there is no claim to show or the player is busy, nothing is marked either, and the
    // results stay unseen.
    if (claimed && this.isFree) await this.showResultsDialog(leaderboard, claimed.rewardResponse);
  }

  async showResultsDialog(leaderboard: LeaderboardModel, rewardResponse?: LeaderboardReward): Promise<void> {
    const track = (interaction: string) => this.trackResultsDialogInteraction(interaction, leaderboard);
    const { showLeaderboardResults } = await loadedWithTexts(import('../results/showLeaderboardResults'));
    const isSamePlayer = samePlayer();
    const shown = showLeaderboardResults({
      leaderboard,
      rewardResponse,
      onMount: () => track(Taxonomy.viewed),
      onClick: () => track(Taxonomy.clicked),
      // Called only when the box opens, which takes a press on the results and products in the
      // reward; the click follows only if the box's dialog closes with a result.
      onRewardsMount: id => Taxonomies.trackGrantingRewardsGrantInteraction(id, Taxonomy.view),
      onRewardsClick: id => Taxonomies.trackGrantingRewardsGrantInteraction(id, Taxonomy.click),
    });
    // Only now: who closes the app before has yet to see what was won.
    const markSeen = () => (isSamePlayer() ? this.markResultsSeen() : undefined);
    // A failure while showing skips markSeen, so the results can come again. It is logged and not
    // passed on to the caller.
    await shown
      .then(markSeen)
      .catch(error => this.loggingService.error('RewardedLeaderboardsUIStore showResultsDialog', error));
  }

  /** `view` is what the share sheet points at. */
  handleSharePressed = (view: unknown): void => {
    // The rank is read at the press: a player at rank 12 shares 12, and one without a row on the
    // board shares 0.
    const text = (key: string) => sprintf(loc(key), this.currentUserModel?.rank ?? 0);
    LeaderboardUtils.handleSharePressed(
      text('leaderboards_share_week'),
      text('leaderboards_share_short'),
      view,
      this.trackShareAction,
    );
  };

  // On every device

  buildLocalData(): SharedMarks {
    return { lastSeenPreviousLeaderboardId: this.lastSeenPreviousLeaderboardId };
  }
  /**
   * The later week wins whichever side it comes from: with ids ending in _200 here and _100 in the
   * blob, the one ending in _200 stays. A device that is behind thus cannot make seen results new
   * again.
   */
  @action mergeStorageBlobWithLocal({ lastSeenPreviousLeaderboardId: id }: SharedMarks): void {
    this.lastSeenPreviousLeaderboardId = laterWeek(this.lastSeenPreviousLeaderboardId, id);
  }

  // The notice at the end of the week

  getLocalNotificationConfig({ type }: LocalNotificationIdentifier): LocalNotificationConfig | null {
    // Other types of notice get null, as this store has a text for the end of the week only.
    return type === RewardedLeaderboardNotificationType.EndOfWeek ? endOfWeekNotice : null;
  }

  // What is counted

  trackLeaderboardOpened(): void {
    // A player without a row is still counted, with rank and score undefined.
    const { rank, score } = this.currentUserModel ?? {};
    const rows = this.leaderboardsStore.currentLeaderboard?.users.length;
    Taxonomies.trackLeaderboardEntry(rank, this.getStatus(), rows, score);
  }

  private trackResultsDialogInteraction(interaction: string, leaderboard: LeaderboardModel): void {
    const { isRewardsEnabled, loggedInUserPlid } = this.leaderboardsStore;
    // Looked up on the board that is shown, because currentUserModel belongs to this week and
    // would report the wrong rank and score.
    const { rank, score } = leaderboard.findUser(loggedInUserPlid) ?? {};
    const dialog = isRewardsEnabled
      ? Dialogs.rewardedLeaderboardRewardsResultsDialog
      : Dialogs.rewardedLeaderboardResultsDialog;
    Taxonomies.trackResultsDialogInteraction(interaction, leaderboard.tier, rank, dialog, leaderboard.bucket, score);
  }

  /**
   * An arrow function, because it is handed over as a callback and still needs this store.
   */
  private readonly trackShareAction = (target: string): void => {
    const { rank, score } = this.currentUserModel ?? {};
    Taxonomies.trackShareAction(rank, score, target, LeaderboardMetric.Global);
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    RewardedLeaderboardsUIStore: RewardedLeaderboardsUIStore;
  }
}

/**
 * Gives the event its type: listeners get one argument, the target of the share.
 */
declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.LeaderboardShareTaxonomy]: [target: string];
  }
}
