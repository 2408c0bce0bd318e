/*
 * Runs the player's side of the referral prizes: it announces new ones, sends invitations, claims
 * what waits and remembers what has been seen. A change in the unclaimed rewards flows through
 * `news` to `announce`, which refreshes the count and then queues the overlay. The domain store
 * holds the count, the links and the claims, while this store keeps the last seen progress and the
 * announced ids in local storage. Work that waits takes a `samePlayer` check beforehand and asks
 * it afterwards, so that a result does not reach a player who has logged in meanwhile.
 */
import { action, computed, observable, runInAction, when } from 'mobx';
import { Share } from 'react-native';
import { isAndroid } from '@/core/build/isAndroid';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { serialisable, set } from '@/core/model';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNAdsBridge } from '@/core/native/RNAdsBridge';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { loadedWithTexts } from '@/core/text/translations';
import type { UserModel } from '@/features/players';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import '../texts/referralTexts';
import { kNoProgress, progressOf } from './progressOf';
import { TieredReferralsTaxonomy as taxonomy } from './TieredReferralsTaxonomy';

const kTag = 'TieredReferralsUIStore';
/**
 * Hiding and unhiding must name the same reason, so both calls share this constant.
 */
const kHidingReason = 'TieredReferralsShare';
const kMilestoneKey = 'TieredReferralsMilestone';

/**
 * The dialogs are imported on first use, and later calls get the same module.
 */
const loadDialogs = () => loadedWithTexts(import('./tierDialogs'));
const adsBridge = () => nativeModule<RNAdsBridge>('RNAdsBridge');

/** Invites friends, and pays out the prizes for those who have come. */
export class TieredReferralsUIStore extends InjectableBase {
  @observable accessor isFriendDataLoaded = false;
  /**
   * On the scale of `progressOf`: with tiers 1, 3, 5, 10, 20, four friends stand at 2.5 and five
   * at 2.
   */
  @serialisable() @observable accessor previousProgress = kNoProgress;
  /** How many friends there were when the player last looked: the bar fills from there. */
  @serialisable() @observable accessor previousCount = 0;
  @serialisable() @observable accessor hasSeenInitialAnimation = false;
  /** The prizes that were announced, by the ids of their rewards. */
  @serialisable(set()) private readonly announcedRewards = observable.set<number>();
  @serialisable() @observable accessor hasSeenGameListCell = false;

  constructor(
    private readonly tieredReferralsStore = inject(DomainStoreTypes.TieredReferrals),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly popupStore = inject(ScreenStoreTypes.Popup),
    private readonly referralService = inject(ServiceTypes.Referral),
  ) {
    super(ScreenStoreTypes.TieredReferrals);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    // Stored values must be back before anything listens. Otherwise announced rewards would look
    // new, and a cell already seen would be counted again.
    await this.localStorageService.hydrate(this.name, this);
    const { GameListViewableItemsChanged } = AppEvents;
    this.eventEmitterService.addListener(GameListViewableItemsChanged, this.handleGameListViewableItemsChanged);
    this.follow('showMilestoneCompletionOverlay', () => this.news, this.announce);
  }

  override forgetPlayer(): void {
    this.isFriendDataLoaded = false;
  }

  get isReady(): boolean {
    return this.initialized && this.isFriendDataLoaded;
  }

  /** Called by the screen that shows them. */
  async fetchData(): Promise<void> {
    // Taken before the first await, so that it stands for the player who asked.
    const isSamePlayer = samePlayer();
    // Not awaited: the friends' list need not wait for the count.
    void this.tieredReferralsStore.fetchCount();
    // A failure is only logged and the flag below is still set, so the screen becomes ready
    // without the stats too.
    await this.tieredReferralsStore.fetchFriendsStats().catch((error: unknown) => {
      this.loggingService.warn(`${kTag} fetchData`, error);
    });
    if (isSamePlayer()) runInAction(() => (this.isFriendDataLoaded = true));
  }

  // The way through the prizes

  @computed get thresholds(): readonly number[] {
    // `Object.entries` gives whole-number keys in ascending order, however the experiment lists
    // them. `progressOf` relies on that order when it looks for the first threshold not yet
    // passed.
    return this.tieredReferralsStore.tierThresholds.map(({ tier }) => Number(tier));
  }

  get currentProgress(): number {
    return progressOf(this.tieredReferralsStore.count, this.thresholds);
  }

  get shouldUpdateProgressBar(): boolean {
    // Compares places, not counts. With tiers 5 and 10 as the third and fourth, going from six
    // friends to seven stays at 3.5 and is no change.
    return this.previousProgress !== this.currentProgress;
  }

  /**
   * Called when the large bar has filled up. Both values change in one action, so observers never
   * see the one without the other.
   */
  @action acknowledgeNewProgress(): void {
    this.previousProgress = this.currentProgress;
    this.previousCount = this.tieredReferralsStore.count;
  }

  @action setPreviousProgress(position: number): void {
    this.previousProgress = position;
    // Going back to the start also empties the bar; other places leave the count as it was.
    if (position === kNoProgress) this.previousCount = 0;
  }

  readonly markInitialAnimationSeen = action((): void => {
    this.hasSeenInitialAnimation = true;
  });

  get recentCompletedTier(): number {
    return Math.max(0, Math.floor(this.currentProgress));
  }

  // News of a prize

  private get newRewards(): readonly number[] {
    const ids = this.tieredReferralsStore.unclaimedInventoryItems.map(({ id }) => id);
    return ids.filter(id => !this.announcedRewards.has(id));
  }

  /**
   * Changes whenever there may be something to announce. Empty while there is not, and while the player plays. The box for
   * the friend who has won the prize comes first.
   */
  private get news(): string {
    const hasNewBox = Boolean(DependencyContainer.find(ScreenStoreTypes.Referral)?.unclaimedMysteryBox);
    const isFree = this.tieredReferralsStore.enabled && !this.navigationService.isOnGameboard && !hasNewBox;
    if (!isFree || !this.userStore.loggedInUser || this.newRewards.length === 0) return '';
    // A string compares by value: rewards 12 and 15 give "12,15", and a third changes it, while
    // the same two read again do not.
    return this.newRewards.join();
  }

  /** The reward comes before the number of friends that has won it. */
  private readonly announce = async (news: string): Promise<void> => {
    const isSamePlayer = samePlayer();
    const isKnown = news !== '' && (await this.tieredReferralsStore.fetchCount());
    // `news` is read again because a game may have begun or the prize may have been claimed during
    // the fetch. Leaving here marks nothing as announced, so the rewards can become news again. If
    // the bar has already shown the progress, no overlay follows.
    if (!isKnown || !isSamePlayer() || !this.news || !this.shouldUpdateProgressBar) return;
    // `newRewards` is a filtered copy, so adding to the set does not shorten the list being
    // walked. Marking them empties `news`, and `announce` does nothing with an empty string.
    runInAction(() => this.newRewards.forEach(id => this.announcedRewards.add(id)));
    this.showMilestoneCompletionOverlay();
  };

  showMilestoneCompletionOverlay(): void {
    // Taken when the popup is queued, since `show` may run much later.
    const isSamePlayer = samePlayer();
    const show = async () => {
      const { TieredReferralsMilestoneCompletionOverlay } = await loadDialogs();
      // Another device may claim the prize at any time.
      if (!isSamePlayer() || !this.tieredReferralsStore.isTierClaimableState) return;
      const overlay = this.dialogUIStore.show(() => <TieredReferralsMilestoneCompletionOverlay />);
      const isClaimed = () => !this.tieredReferralsStore.isTierClaimableState;
      // Closes the overlay as soon as no prize is claimable any more. If the player closes it
      // first, the watcher has to be disposed of below, or it would live on.
      const stopWatching = when(isClaimed, () => void overlay.dismiss());
      await overlay.whenDismissed;
      stopWatching();
    };
    this.popupStore.queueDynamicPopup({ group: PopupGroup.Owed, uniqueKey: kMilestoneKey, show, endsWithShow: true });
  }

  // Invitations

  getInvitationMessage(friend?: UserModel): string {
    if (!friend) return loc('tiered_referrals_invite_generic');
    const count = this.tieredReferralsStore.totalGamesPlayedWithCurrentPlayer(friend.id);
    // An empty first name falls back to the display name as well.
    const name = friend.firstName || friend.displayName;
    // Friends without a common game get a text that mentions no number.
    if (count === 0) return sprintf(loc('tiered_referrals_invite_friend_default'), name);
    return sprintf(loc('tiered_referrals_invite_friend', { count }), name, count);
  }

  /** Opens the system's sheet. Never fails. */
  async sendInvite(friend?: UserModel, onResult?: (action: string) => unknown): Promise<void> {
    const isSamePlayer = samePlayer();
    adsBridge()?.hideAdsWithReason?.(kHidingReason);
    try {
      const link = await this.tieredReferralsStore.getReferralLink(friend);
      const subject = loc('tiered_referrals_email_title');
      const content = { message: `${this.getInvitationMessage(friend)} ${link}`, title: subject };
      const result = await Share.share(content, { subject });
      // The `finally` block still runs after this return, so the ads come back on every path.
      if (!isSamePlayer()) return;
      // Only iOS names the chosen activity; without a name the target is counted as "other".
      this.handleShared(result.action, ('activityType' in result && result.activityType) || 'other', friend);
      onResult?.(result.action);
    } catch (error) {
      this.loggingService.error(`${kTag} tieredReferralsShare`, error);
      if (isSamePlayer()) await this.tellFailure(error);
    } finally {
      adsBridge()?.unhideAdsWithReason?.(kHidingReason);
    }
  }

  /** A sheet has closed. Android's calls everything shared. */
  handleShared(action: string, target: string, friend?: UserModel): void {
    const account = friend && String(friend.vantrel_account_id);
    // Android reports a shared action even when the sheet was dismissed, so there neither a sent
    // invitation is counted nor the dialog shown.
    if (action === Share.sharedAction && !isAndroid()) {
      taxonomy.trackInviteSent(target, account);
      void this.showSentDialog();
    }
    taxonomy.trackInviteDialogViewed(account);
  }

  /** Has the server write to a friend. Never fails. */
  async sendInvitationViaEmailAndPN(friend: UserModel, emailUrl: string, onSent: () => unknown): Promise<void> {
    const isSamePlayer = samePlayer();
    try {
      // The push link has its own campaign words and is kept apart from the shared ones.
      const pnUrl = await this.tieredReferralsStore.getReferralLink(friend, true);
      const isSent = await this.referralService.sendEmailAndPn({ emailUrl, pnUrl, recipient_id: String(friend.id) });
      // A refusal by the server ends quietly: `onSent` is not called and no dialog opens.
      if (!isSent || !isSamePlayer()) return;
      onSent();
      await this.showSentDialog();
    } catch (error) {
      if (isSamePlayer()) await this.tellFailure(error);
    }
  }

  private async showSentDialog(): Promise<void> {
    const { ReferralSentDialog } = await loadDialogs();
    this.dialogUIStore.show(() => <ReferralSentDialog numOfMoves={this.tieredReferralsStore.moveThreshold} />);
  }

  async tellFailure(error: unknown): Promise<void> {
    const { InvitationFailedDialog } = await loadedWithTexts(import('../../share/InvitationFailedDialog'));
    this.dialogUIStore.show(() => <InvitationFailedDialog error={error} loggingTag={kTag} />);
  }

  // Prizes

  /** Claims all prizes that wait, and shows what was in them. */
  async handleClaimRewardPress(): Promise<void> {
    const { tierThresholds } = this.tieredReferralsStore;
    const isSamePlayer = samePlayer();
    // Counted before the claim, while the prizes still show as claimable. The keys are places, so
    // the first tier is counted as "0".
    for (const tier of tierThresholds.keys()) {
      if (this.tieredReferralsStore.isRewardClaimable(tier)) taxonomy.trackRewardClaim(String(tier));
    }
    const answer = await this.tieredReferralsStore.claimRewards();
    if (!isSamePlayer()) return;
    const { showPrizes, PrizeErrorDialog } = await loadDialogs();
    if (answer) {
      this.tieredReferralsStore.markPrizesShown(answer);
      await showPrizes(answer);
    } else this.dialogUIStore.show(() => <PrizeErrorDialog />);
  }

  // From elsewhere

  async executeDeepLink(_deepLinkInfo?: DeepLinkInfo): Promise<void> {
    // A link may open the app before the stored values are back.
    await this.whenInitialized;
    if (!this.tieredReferralsStore.shouldShowTieredReferrals) return;
    void this.navigationService.navigate({ routeName: NavigationRouteName.InviteFriends });
  }

  /**
   * An arrow function in a field keeps `this` and stays one and the same object, which
   * `removeListener` needs to find it.
   */
  readonly handleGameListViewableItemsChanged = (sections: readonly unknown[]): void => {
    // The flag is stored, so after a restart the listener is there again but counts nothing.
    if (this.hasSeenGameListCell || !sections.includes('TieredReferrals')) return;
    taxonomy.trackCell();
    this.clearGamesListChangeListener();
    runInAction(() => (this.hasSeenGameListCell = true));
  };

  clearGamesListChangeListener(): void {
    const { GameListViewableItemsChanged } = AppEvents;
    this.eventEmitterService.removeListener(GameListViewableItemsChanged, this.handleGameListViewableItemsChanged);
  }
}

/**
 * Adds the store to the container's types and does nothing at run time.
 */
declare module '@/core/container/Token' {
  interface Bound {
    TieredReferralsUIStore: TieredReferralsUIStore;
  }
}
