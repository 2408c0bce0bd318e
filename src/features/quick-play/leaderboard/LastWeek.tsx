/*
 * Brings a player from last week's board to its rewards: the board is taken from the domain store,
 * the claim goes out while the results screen loads under a loading dialog, and the results follow
 * if both the claim and the player are still good for it. The board counts as seen once the
 * results have been shown to their end. The answer of `show` tells its caller whether to go on,
 * not whether anything was shown.
 */
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { JoinedFlows } from '@/core/utils/JoinedFlows';
import { loadLeaderboardResults, showLeaderboardResults, WeekClaim } from '@/features/leaderboards';
import { hasGoneOn } from '@/ui/loading/hasLeft';
import { LoadingPageDialog } from '@/ui/loading/LoadingPageDialog';
import { QuickPlayEventsTaxonomy } from '../QuickPlayEventsTaxonomy';

/**
 * Looked up at each use, so loading this module needs no store to be there yet.
 */
const store = () => DependencyContainer.get(DomainStoreTypes.QuickPlayEventsLeaderboard);
const screenStore = () => DependencyContainer.get(ScreenStoreTypes.QuickPlayEventsLeaderboard);

const logFailure = (error: unknown) => DependencyContainer.get(ServiceTypes.Logging).error('LastWeek', error);

/** Claims what last week has brought, and shows how the player did. */
export class LastWeek {
  private readonly flows = new JoinedFlows<boolean>(0);
  private readonly weekClaim = new WeekClaim(store, () => screenStore().hasUnseenResults);

  forgetPlayer(): void {
    this.flows.forget();
    this.weekClaim.forgetPlayer();
  }

  /** Since the app began: games need not wait for the results any longer. */
  get hasFailed(): boolean {
    return this.weekClaim.hasFailed;
  }

  /** Never fails. False: the player has gone elsewhere meanwhile. */
  show(): Promise<boolean> {
    return this.flows.run('results', () => this.run());
  }

  private async run(): Promise<boolean> {
    // Taken before the first wait, so that a change of player during any of them is noticed.
    const isSamePlayer = samePlayer();
    const leaderboard = store().previousLeaderboard;
    if (!leaderboard?.id) return true;
    const loading = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <LoadingPageDialog />);
    // Started before the claim, so that both run side by side. The `catch` is attached at once: a
    // failed load is logged and does not end the run.
    const preparing = loadLeaderboardResults().catch(logFailure);
    const claimed = await this.weekClaim.claim(leaderboard.id);
    if (claimed) await preparing;
    // Settled before the dismissal, so that closing the dialog here plays no part in the answer.
    const isStillHere = isSamePlayer() && !hasGoneOn(loading);
    await loading.dismiss();
    // Without a claim, a player who is still here gets true and goes on. One who has left gets
    // false even after a successful claim, and the board stays unseen for the next visit.
    if (!claimed || !isStillHere) return isStillHere;
    const shown = showLeaderboardResults({
      leaderboard,
      rewardResponse: claimed.rewardResponse,
      title: loc('quick_play_last_week'),
      scoreIcon: Images.qpe_icon_star_xsmall,
      onMount: QuickPlayEventsTaxonomy.trackLeaderboardResultsViewed,
      onClick: QuickPlayEventsTaxonomy.trackLeaderboardResultsButtonClicked,
      onRewardsMount: QuickPlayEventsTaxonomy.trackRewardFlowViewed,
      onRewardsClick: QuickPlayEventsTaxonomy.trackRewardFlowClicked,
    });
    // Only now: who closes the app before has yet to see what was won.
    const markSeen = () => (isSamePlayer() ? screenStore().markResultsSeen() : undefined);
    // If showing fails, `markSeen` is skipped and the error logged, so the results can come again.
    await shown.then(markSeen).catch(logFailure);
    return isSamePlayer();
  }
}
