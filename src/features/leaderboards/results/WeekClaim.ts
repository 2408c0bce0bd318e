import { observable, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { isRefusal } from '@/net/request/isRefusal';
import type { RequestFailure } from '@/net/request/RequestFailure';
import type { LeaderboardReward } from '../models/leaderboardAnswers';
import type { LeaderboardModel } from '../models/LeaderboardModel';

export interface ClaimedWeek {
  readonly leaderboardId: string;
  /** Names the box alone where it came with an answer that got lost. */
  readonly rewardResponse: LeaderboardReward | undefined;
}

/** What the claim asks of the board's store. */
interface ClaimingStore {
  readonly previousLeaderboard: LeaderboardModel | null | undefined;
  /** Packages, from the first place on. */
  readonly rankRewards: readonly string[];
  /** The board whose reward has been asked for, kept on the device: the answer may have got lost. */
  readonly claimedLeaderboardId: string;
  markClaimed(leaderboardId: string): void;
  /** What the claim has brought, kept on the device: the app may be closed before the player has seen it. */
  claimedWeek: ClaimedWeek | undefined;
  /** Fails with 412 where nothing is left to claim. */
  claimRewards(): Promise<LeaderboardReward>;
}

/** Claims what a week has brought, once, also where an answer gets lost or the app is closed meanwhile. */
export class WeekClaim {
  /** Since the app began. */
  @observable accessor hasFailed = false;

  constructor(
    private readonly findStore: () => ClaimingStore,
    /** Another device has shown the results. */
    private readonly onShownElsewhere: () => unknown,
  ) {}

  forgetPlayer(): void {
    runInAction(() => (this.hasFailed = false));
  }

  /** Never fails. Nothing where there are no results to show now. */
  async claim(leaderboardId: string): Promise<ClaimedWeek | undefined> {
    const isSamePlayer = samePlayer();
    const store = this.findStore();
    if (store.claimedWeek?.leaderboardId === leaderboardId) return store.claimedWeek;
    if (!DependencyContainer.get(DomainStoreTypes.Connectivity).isOnline) {
      runInAction(() => (this.hasFailed = true));
      return undefined;
    }
    const wasAskedFor = store.claimedLeaderboardId === leaderboardId;
    // The app may be closed before the answer comes.
    store.markClaimed(leaderboardId);
    await DependencyContainer.get(ServiceTypes.LocalStorage).flush();
    try {
      const rewardResponse = await store.claimRewards();
      if (isSamePlayer()) this.keep({ leaderboardId, rewardResponse });
    } catch (error) {
      if (isSamePlayer()) this.handleFailure(error, leaderboardId, wasAskedFor);
    }
    const { claimedWeek } = store;
    return isSamePlayer() && claimedWeek?.leaderboardId === leaderboardId ? claimedWeek : undefined;
  }

  private keep(week: ClaimedWeek): void {
    runInAction(() => (this.findStore().claimedWeek = week));
  }

  private handleFailure(error: unknown, leaderboardId: string, wasAskedFor: boolean): void {
    if ((error as RequestFailure).status !== HttpStatusCodes.PreconditionFailed412) {
      if (isRefusal(error) && !wasAskedFor) this.findStore().markClaimed('');
      runInAction(() => (this.hasFailed = true));
    } else if (wasAskedFor) {
      // The box has come with an answer that got lost.
      this.keep({ leaderboardId, rewardResponse: this.boxOfPlace() });
      DependencyContainer.get(DomainStoreTypes.Economy).refreshInventory();
    } else void this.onShownElsewhere();
  }

  private boxOfPlace(): LeaderboardReward | undefined {
    const { previousLeaderboard, rankRewards } = this.findStore();
    const player = DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.vantrel_account_id;
    const reward_package = rankRewards[(previousLeaderboard?.findUser(player)?.rank ?? 0) - 1];
    return reward_package ? { reward_package } : undefined;
  }
}
