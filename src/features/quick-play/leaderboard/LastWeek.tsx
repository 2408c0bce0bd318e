import { observable, runInAction } from 'mobx';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { JoinedFlows } from '@/core/utils/JoinedFlows';
import { type LeaderboardReward, loadLeaderboardResults, showLeaderboardResults } from '@/features/leaderboards';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { isRefusal } from '@/net/request/isRefusal';
import type { RequestFailure } from '@/net/request/RequestFailure';
import { hasGoneOn } from '@/ui/loading/hasLeft';
import { LoadingPageDialog } from '@/ui/loading/LoadingPageDialog';
import { QuickPlayEventsTaxonomy } from '../QuickPlayEventsTaxonomy';

interface Claimed {
  readonly leaderboardId: string;
  /** Nothing where the box came with an answer that got lost. */
  readonly rewardResponse: LeaderboardReward | undefined;
}

const store = () => DependencyContainer.get(DomainStoreTypes.QuickPlayEventsLeaderboard);
const screenStore = () => DependencyContainer.get(ScreenStoreTypes.QuickPlayEventsLeaderboard);

const logFailure = (error: unknown) => DependencyContainer.get(ServiceTypes.Logging).error('LastWeek', error);

/** Claims what last week has brought, and shows how the player did. */
export class LastWeek {
  /** Since the app began: games need not wait for the results any longer. */
  @observable accessor hasFailed = false;
  private readonly flows = new JoinedFlows<boolean>(0);
  /** An answer that has come while the player was elsewhere. */
  private claimed: Claimed | undefined;

  forgetPlayer(): void {
    this.flows.forget();
    this.claimed = undefined;
    runInAction(() => (this.hasFailed = false));
  }

  /** Never fails. False: the player has gone elsewhere meanwhile. */
  async show(): Promise<boolean> {
    return (await this.flows.run('results', () => this.run())) ?? false;
  }

  private async run(): Promise<boolean> {
    const isSamePlayer = DependencyContainer.get(ServiceTypes.LocalStorage).samePlayer();
    const leaderboard = store().previousLeaderboard;
    if (!leaderboard?.id) return true;
    const loading = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <LoadingPageDialog />);
    const preparing = loadLeaderboardResults().catch(logFailure);
    const claimed = await this.claim(leaderboard.id, isSamePlayer);
    if (claimed) await preparing;
    const isStillHere = isSamePlayer() && !hasGoneOn(loading);
    await loading.dismiss();
    if (!claimed || !isStillHere) return isStillHere;
    await showLeaderboardResults({
      leaderboard,
      rewardResponse: claimed.rewardResponse,
      scoreIcon: Images.qpe_icon_star_xsmall,
      onMount: () => {
        QuickPlayEventsTaxonomy.trackLeaderboardResultsViewed();
        void screenStore().markResultsSeen();
      },
      onClick: QuickPlayEventsTaxonomy.trackLeaderboardResultsButtonClicked,
      onRewardsMount: QuickPlayEventsTaxonomy.trackRewardFlowViewed,
      onRewardsClick: QuickPlayEventsTaxonomy.trackRewardFlowClicked,
    }).catch(logFailure);
    return isSamePlayer();
  }

  /** Nothing where there are no results to show now. */
  private async claim(leaderboardId: string, isSamePlayer: () => boolean): Promise<Claimed | undefined> {
    if (this.claimed?.leaderboardId === leaderboardId) return this.claimed;
    if (!DependencyContainer.get(DomainStoreTypes.Connectivity).isOnline) {
      runInAction(() => (this.hasFailed = true));
      return undefined;
    }
    const wasAskedFor = store().claimedLeaderboardId === leaderboardId;
    // The app may be closed before the answer comes.
    store().markClaimed(leaderboardId);
    await DependencyContainer.get(ServiceTypes.LocalStorage).flush();
    try {
      const rewardResponse = await store().claimRewards();
      if (isSamePlayer()) this.claimed = { leaderboardId, rewardResponse };
    } catch (error) {
      if (isSamePlayer()) this.handleFailure(error, leaderboardId, wasAskedFor);
    }
    return isSamePlayer() ? this.claimed : undefined;
  }

  private handleFailure(error: unknown, leaderboardId: string, wasAskedFor: boolean): void {
    if ((error as RequestFailure).status !== HttpStatusCodes.PreconditionFailed412) {
      if (isRefusal(error) && !wasAskedFor) store().markClaimed('');
      runInAction(() => (this.hasFailed = true));
    } else if (wasAskedFor) {
      // The box has come with an answer that got lost.
      this.claimed = { leaderboardId, rewardResponse: undefined };
      DependencyContainer.get(DomainStoreTypes.Economy).refreshInventory();
      // Another device has shown them.
    } else void screenStore().markResultsSeen();
  }
}
