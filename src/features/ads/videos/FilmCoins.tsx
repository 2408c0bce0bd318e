import { observableRef, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { ClaimAnswer } from '@/features/economy';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { type RewardLadder, WatchToEarnTaxonomy } from './WatchToEarnTaxonomy';
import type { WatchToEarnUIStore } from './WatchToEarnUIStore';

type Steps = { readonly all_rewards?: readonly number[]; readonly next_reward_index?: number };

/** The server tells of a film's coins a little after the film. */
const kLooks = 4;
const kPauseBetweenLooks = 500;
/** In milliseconds. By then the device on which a film was watched has its coins. */
const kUntilClaimed = 5000;

/** The coins that films bring. */
export class FilmCoins {
  /** Null until the server has told the amounts. */
  @observableRef accessor varyingW2ERewardsInfo: RewardLadder | null = null;
  /** The latest request. Answers to earlier ones are ignored. */
  private question: symbol | undefined;

  constructor(
    private readonly store: WatchToEarnUIStore,
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  forgetPlayer(): void {
    this.varyingW2ERewardsInfo = null;
    this.question = undefined;
  }

  get isVaryingRewardsEnabled(): boolean {
    return this.store.isFeatureEnabled && this.store.optimization.getVariable('varying_rewards_enabled');
  }

  /** For the next film; 0 until the server has told the amount. */
  get coinRewardAmount(): number {
    if (!this.store.initialized) return 0;
    if (this.isVaryingRewardsEnabled) return this.varyingW2ERewardsInfo?.currentReward ?? 0;
    const amount = this.store.optimization.getVariable('watch_to_earn_coin_reward');
    if (amount !== 0) return amount;
    const message = 'Invalid configured value (0), isVaryingRewardsEnabled: [false]';
    this.loggingService.error(`WatchToEarnUIStore coinRewardAmount: ${message}`);
    return 0;
  }

  readonly updateVaryingCoinRewardAmount = async (trackWatch: boolean): Promise<void> => {
    if (!this.isVaryingRewardsEnabled) return;
    runInAction(() => (this.varyingW2ERewardsInfo = null));
    const ladder = await this.fetchLadder();
    if (ladder === null) await this.showW2EConfigErrorDialog();
    if (ladder && trackWatch) WatchToEarnTaxonomy.trackVaryingRewardWatch(ladder);
  };

  /** For offers that no player has used yet. Until there is an answer they show no amount. */
  async prepareCoinRewardAmount(): Promise<void> {
    if (this.isVaryingRewardsEnabled) await this.fetchLadder();
  }

  /**
   * Asks until the server has answered. Null when its answer makes no sense, nothing when it is not wanted any more. The
   * request logs its failures.
   */
  private async fetchLadder(): Promise<RewardLadder | null | undefined> {
    const question = Symbol('ladder');
    this.question = question;
    const isWanted = () => question === this.question;
    const take = (ladder: RewardLadder | null) => {
      if (isWanted()) runInAction(() => (this.varyingW2ERewardsInfo = ladder));
    };
    const ask = async () => {
      const steps = await this.economyStore.fetchVaryingW2ERewardsInfo();
      take(steps && this.ladderOf(steps));
    };
    await insist(ask, { isWanted, onFailure: () => take(null) });
    return isWanted() ? this.varyingW2ERewardsInfo : undefined;
  }

  private ladderOf({ all_rewards: all = [], next_reward_index: index = 0 }: Steps): RewardLadder {
    const rewardAt = (step: number) => all[step] ?? this.configStore.getNumber('W2EFallbackCoinReward');
    return {
      currentReward: rewardAt(index),
      dailyClaimCount: index,
      nextReward: rewardAt(index + 1),
      onLimit: index >= all.length - 1,
    };
  }

  async showW2EConfigErrorDialog() {
    const { showVideoMessage } = await loadedWithTexts(import('./videoMessages'));
    return showVideoMessage('noReward');
  }

  readonly trackVaryingRewardNext = (): void => this.trackLadder('trackVaryingRewardNext');
  readonly trackVaryingRewardClose = (): void => this.trackLadder('trackVaryingRewardClose');

  private trackLadder(event: 'trackVaryingRewardNext' | 'trackVaryingRewardClose'): void {
    if (!this.isVaryingRewardsEnabled) return;
    if (this.varyingW2ERewardsInfo) WatchToEarnTaxonomy[event](this.varyingW2ERewardsInfo);
    else this.loggingService.error(`WatchToEarnUIStore ${event}: No varyingW2ERewardsInfo`);
  }

  /**
   * Claims the coins that the server has given for films. Fails when the server refuses. Without contents are rewards that it
   * had paid before: the answer got lost, or another device was quicker.
   */
  readonly claimClaimableRewards = async (): Promise<ClaimAnswer> => {
    const tag = 'WatchToEarnUIStore claimClaimableRewards:';
    await this.economyStore.fetchCurrentUserInventory();
    const ids = await this.findRewards();
    if (ids.length === 0) {
      const state = `isVaryingRewardsEnabled: [${this.isVaryingRewardsEnabled}]`;
      const message = `No claimable rewards found on inventory after ${kLooks} retries. ${state}`;
      this.loggingService.error(`${tag} ${message}`);
      return {};
    }
    this.loggingService.leaveBreadcrumb('WatchToEarnUIStore Watch To Earn Claimable', { claimableIds: ids.join() });
    const claimed = await this.economyStore.claimClaimableInventoryItems(ids);
    if (!claimed) return {};
    if (Object.keys(claimed).length > 0) return claimed;
    this.loggingService.warn(`${tag} Paid before: [${ids.join()}]`);
    return Object.fromEntries(ids.map(id => [id, []]));
  };

  /** The app was closed as a film ended. Coins of a film that is watched now come with its end, on whatever device. */
  readonly offerLeftRewards = async (areThere: boolean): Promise<void> => {
    if (!areThere) return;
    const isSamePlayer = samePlayer();
    await TimeUtils.sleep(kUntilClaimed);
    const hasWatched = this.store.isWatchToEarnInProgress || this.store.lastWatchToEarnSuccessTimestamp > 0;
    if (!isSamePlayer() || hasWatched) return;
    const show = async () => {
      const { WatchToEarnRewardsDialog } = await loadedWithTexts(import('./WatchToEarnRewardsDialog'));
      if (!isSamePlayer() || this.economyStore.rewards.unclaimedW2ERewards.length === 0) return;
      await DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
        <WatchToEarnRewardsDialog surfacingPoint="Universal" lastWatchToEarnSuccessTimestamp={0} />
      )).whenDismissed;
    };
    DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
      group: PopupGroup.Owed,
      uniqueKey: 'film_coins',
      show,
      endsWithShow: true,
    });
  };

  private async findRewards(): Promise<number[]> {
    for (let look = 0; look < kLooks; look += 1) {
      const { unclaimedW2ERewards } = this.economyStore.rewards;
      if (unclaimedW2ERewards.length > 0) return unclaimedW2ERewards.map(({ id }) => id);
      await TimeUtils.sleep(kPauseBetweenLooks);
    }
    return [];
  }
}
