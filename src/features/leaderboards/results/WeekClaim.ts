import { observable, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { isTurnOfDevice } from '@/core/remote-storage/DeviceTurns';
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
    /** As far as this device has heard of the others. */
    private readonly areResultsUnseen: () => boolean,
  ) {}

  forgetPlayer(): void {
    runInAction(() => (this.hasFailed = false));
  }

  /** Never fails. Nothing where there are no results to show now. */
  async claim(leaderboardId: string): Promise<ClaimedWeek | undefined> {
    const isSamePlayer = samePlayer();
    const keptWeek = () => {
      const { claimedWeek } = this.findStore();
      return claimedWeek?.leaderboardId === leaderboardId ? claimedWeek : undefined;
    };
    const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
    // Another device may be showing them at this moment.
    const isOurs = isOnline && (await isTurnOfDevice(`WeekResults_${leaderboardId}`));
    if (!isSamePlayer()) return undefined;
    if (isOurs && !keptWeek()) await this.ask(leaderboardId);
    if (!isSamePlayer()) return undefined;
    const week = isOurs || !isOnline ? keptWeek() : undefined;
    if (!week) runInAction(() => (this.hasFailed = true));
    return week;
  }

  private async ask(leaderboardId: string): Promise<void> {
    const isSamePlayer = samePlayer();
    const store = this.findStore();
    const wasAskedFor = store.claimedLeaderboardId === leaderboardId;
    // The app may be closed before the answer comes.
    store.markClaimed(leaderboardId);
    await DependencyContainer.get(ServiceTypes.LocalStorage).flush();
    try {
      const rewardResponse = await store.claimRewards();
      if (isSamePlayer()) this.keep({ leaderboardId, rewardResponse });
    } catch (error) {
      if (!isSamePlayer()) return;
      if ((error as RequestFailure).status === HttpStatusCodes.PreconditionFailed412)
        await this.findPaid(leaderboardId);
      else if (isRefusal(error) && !wasAskedFor) store.markClaimed('');
    }
  }

  private keep(week: ClaimedWeek): void {
    runInAction(() => (this.findStore().claimedWeek = week));
  }

  /** The box has come with an answer that got lost, or to another device. That may have been closed before it was seen. */
  private async findPaid(leaderboardId: string): Promise<void> {
    const isSamePlayer = samePlayer();
    DependencyContainer.get(DomainStoreTypes.Economy).refreshInventory();
    await DependencyContainer.find(DomainStoreTypes.RemoteStorage)?.syncBlob();
    if (isSamePlayer() && this.areResultsUnseen()) this.keep({ leaderboardId, rewardResponse: this.boxOfPlace() });
  }

  private boxOfPlace(): LeaderboardReward | undefined {
    const { previousLeaderboard, rankRewards } = this.findStore();
    const player = DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.vantrel_account_id;
    const reward_package = rankRewards[(previousLeaderboard?.findUser(player)?.rank ?? 0) - 1];
    return reward_package ? { reward_package } : undefined;
  }
}
