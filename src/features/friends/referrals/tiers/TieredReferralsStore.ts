import { action, computed, observable } from 'mobx';
import { Platform } from 'react-native';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { serialisable, set } from '@/core/model';
import { kDayInMillis } from '@/core/time/TimeConstants';
import type { ClaimableItemModel, ClaimAnswer, PackageProductInstanceModel } from '@/features/economy';
import { kLapsedThreshold, type UserModel } from '@/features/players';
import { rankFriends } from './rankFriends';

/** Where the player stands on the way through the prizes. */
export const TieredReferralsState = {
  Unknown: 'Unknown',
  InProgress: 'InProgress',
  RewardClaimable: 'RewardClaimable',
  Completed: 'Completed',
} as const;
export type TieredReferralsState = (typeof TieredReferralsState)[keyof typeof TieredReferralsState];

/** A prize, and how many friends it takes. */
export interface Tier {
  /** The package that is won. */
  readonly reward: string;
  /** A number in digits. */
  readonly tier: string;
}

const kDaysInWeek = 7;

/** Old friends, and the prizes for those whom the player brings back. */
export class TieredReferralsStore extends InjectableBase {
  @observable accessor tierProgressionState: TieredReferralsState = TieredReferralsState.Unknown;
  @serialisable(set()) readonly invitedFriendsIds = observable.set<number>();
  inviteLapserDynamicLink = '';
  inviteOtherDynamicLink = '';
  inviteLapserPNDynamicLink = '';

  constructor(
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly playerStatsStore = inject(DomainStoreTypes.Stats),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly dynamicLinkStore = inject(DomainStoreTypes.DynamicLink),
    private readonly referralStore = inject(DomainStoreTypes.Referral),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(DomainStoreTypes.TieredReferrals);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow(
      'tierProgressionState',
      () => this.presentState,
      state => this.setTierProgressionState(state),
    );
  }

  override forgetPlayer(): void {
    this.inviteLapserDynamicLink = '';
    this.inviteOtherDynamicLink = '';
    this.inviteLapserPNDynamicLink = '';
  }

  // What the experiment says

  private get optimization() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.TieredReferrals);
  }

  get enabled(): boolean {
    return this.optimization.getVariable('enabled') ?? false;
  }

  get canInviteThroughGame(): boolean {
    return this.optimization.getVariable('lrm_send_enabled');
  }

  get lapsedThresholdInDay(): number {
    return this.optimization.getVariable('lapsed_threshold_in_day');
  }

  /** The number of days without a visit after which a friend may be invited. */
  get lapsedDays(): number {
    const { lapsedThresholdInDay: days } = this;
    return days >= 0 ? days : kLapsedThreshold * kDaysInWeek;
  }

  @computed get tierThresholds(): readonly Tier[] {
    const rewards = this.optimization.getVariable('tier_goal_reward') ?? {};
    return Object.entries(rewards).map(([tier, reward]) => ({ reward, tier }));
  }

  get moveThreshold(): number {
    return this.referralStore.movesThreshold;
  }

  get shouldShowTieredReferrals(): boolean {
    return this.enabled && this.referralStore.isSenderFlow;
  }

  /** Players who have brought somebody know the prizes, and new players have enough to discover. */
  get isNewsForPlayer(): boolean {
    const isSettled = this.userStore.loggedInUser?.isNew === false;
    return this.shouldShowTieredReferrals && isSettled && this.lastTier >= 0 && this.count === 0;
  }

  // The prizes, by their place on the way

  /** How many friends the player has brought. */
  get count(): number {
    return this.userStore.loggedInUser?.referral_tier ?? 0;
  }

  /** Only the player's data say how many there are: no message does. Answers whether they have come. */
  async fetchCount(): Promise<boolean> {
    const fields = ['referral_tier', 'redeemed_referrals'];
    return (await this.userStore.fetchUserData({ force: true, fields })) !== undefined;
  }

  get lastTier(): number {
    return this.tierThresholds.length - 1;
  }

  getTierThreshold(tier: number): string | false {
    return this.tierThresholds[tier]?.tier ?? false;
  }

  getTierRewardPackageId(tier: number): string | false {
    return this.tierThresholds[tier]?.reward ?? false;
  }

  /** The first product of a tier's package, if the package is known. */
  packageForGoal(tier: number): PackageProductInstanceModel | undefined {
    return this.economyStore.getPackageModel(this.tierThresholds[tier]?.reward)?.package_products[0];
  }

  @computed get unclaimedInventoryItems(): readonly ClaimableItemModel[] {
    return this.economyStore.rewards.unclaimedTieredReferralsItems;
  }

  isRewardClaimable(tier: number): boolean {
    const packageId = this.getTierRewardPackageId(tier);
    return this.isTierClaimableState && packageId !== false && this.isWaiting(packageId);
  }

  isRewardClaimed(tier: number): boolean {
    const threshold = this.getTierThreshold(tier);
    return threshold !== false && this.count >= Number(threshold) && !this.isRewardClaimable(tier);
  }

  private isWaiting(packageId: string): boolean {
    return this.unclaimedInventoryItems.some(({ data }) => data.package_identifier === packageId);
  }

  get tiersAllCompleted(): boolean {
    return this.tierProgressionState === TieredReferralsState.Completed;
  }

  get isTierClaimableState(): boolean {
    return this.tierProgressionState === TieredReferralsState.RewardClaimable;
  }

  /** As the player and their waiting prizes have it, whichever device has claimed the others. */
  private get presentState(): TieredReferralsState {
    if (!this.userStore.loggedInUser) return TieredReferralsState.Unknown;
    if (this.unclaimedInventoryItems.length > 0) return TieredReferralsState.RewardClaimable;
    const last = this.getTierThreshold(this.lastTier);
    const isOver = last !== false && this.count >= Number(last);
    return isOver ? TieredReferralsState.Completed : TieredReferralsState.InProgress;
  }

  @action setTierProgressionState(state: TieredReferralsState): void {
    this.tierProgressionState = state;
  }

  /** For developers: only the server counts friends. */
  async setTierCount(count: number): Promise<void> {
    await this.userStore.updateCurrentUserField('referral_tier', count);
  }

  /** Claims all prizes that wait. They are the player's to see until `markPrizesShown`. Answers null after a failure; the server pays each once, however often it is asked. */
  async claimRewards(): Promise<ClaimAnswer | null> {
    const ids = this.unclaimedInventoryItems.map(({ id }) => id);
    const claimableIds = ids.join();
    this.loggingService.leaveBreadcrumb('TieredReferralsStore Tiered Referral Claimable', { claimableIds });
    try {
      return await this.economyStore.unseenRewards.claim(ids);
    } catch (error) {
      this.loggingService.error('TieredReferralsStore no reward claimed', error);
      return null;
    }
  }

  markPrizesShown(answer: ClaimAnswer): void {
    this.economyStore.unseenRewards.release(Object.keys(answer).map(Number));
  }

  // Old friends

  @computed get eligibleFriendsList(): readonly UserModel[] {
    const { lapsedDays } = this;
    return this.userStore.friends.filter(({ id }) => {
      const away = this.userStore.getUserLastActiveElapsedTime(id);
      return away !== null && away / kDayInMillis > lapsedDays;
    });
  }

  @computed get friendsList(): readonly UserModel[] {
    return rankFriends(this.eligibleFriendsList, this);
  }

  totalGamesPlayedWithCurrentPlayer(userId: number): number {
    return this.playerStatsStore.getRivalryStatForOpponent(userId)?.totalGamesPlayedWithCurrentPlayer ?? 0;
  }

  totalGamesPlayed(userId: number): number {
    return this.playerStatsStore.getStatsModel(userId)?.totalGamesPlayed ?? 0;
  }

  hasInvitedUser({ id }: Pick<UserModel, 'id'>): boolean {
    return this.invitedFriendsIds.has(id);
  }

  @action updateInvitedFriendIds(userId: number | undefined): void {
    if (userId) this.invitedFriendsIds.add(userId);
  }

  async fetchFriendsStats(): Promise<void> {
    await this.whenInitialized;
    await this.userStore.whenLoggedInUser;
    const friends = this.eligibleFriendsList;
    await Promise.all([
      this.playerStatsStore.fetchUserRivalriesStats(friends),
      this.playerStatsStore.fetchUserStats(friends.map(({ id }) => id)),
    ]);
  }

  // Links

  getImageUrl(isForFriend: boolean): string {
    const key = isForFriend ? 'TieredReferralsLapserInviteImageUrl' : 'TieredReferralsGenericInviteImageUrl';
    return this.configStore.getString(key);
  }

  /** A link to the player, for a friend or for anybody. Each kind is made once. Fails where none can be made. */
  async getReferralLink(friend?: Pick<UserModel, 'id'>, isPush = false): Promise<string> {
    const known = isPush
      ? this.inviteLapserPNDynamicLink
      : (friend && this.inviteLapserDynamicLink) || this.inviteOtherDynamicLink;
    if (known) return known;
    const isSamePlayer = samePlayer();
    await this.userStore.whenLoggedInUser;
    const link = await this.dynamicLinkStore.generateShortUrl({
      analytics: { campaign: 'referrals', source: Platform.OS },
      parameters: {
        ...this.referralStore.getSenderParameters(),
        qv_class: 'tiered_referrals',
        qv_kingdom: isPush ? 'click' : '',
        qv_phylum: isPush ? 'push_notification' : 'dynamicLink',
      },
      social: { imageUrl: this.getImageUrl(friend !== undefined) },
    });
    if (!link || !isSamePlayer()) throw new Error('There is no link');
    if (isPush) this.inviteLapserPNDynamicLink = link;
    else if (friend) this.inviteLapserDynamicLink = link;
    else this.inviteOtherDynamicLink = link;
    return link;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    TieredReferralsStore: TieredReferralsStore;
  }
}
