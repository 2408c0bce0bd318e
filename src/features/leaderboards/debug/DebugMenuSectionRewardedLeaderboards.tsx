import { kMysteryBoxCoinProductId } from '@/core/catalogue/productIds';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuCell } from '@/debug/menu/DebugMenuCell';
import { DebugMenuHorizontalMapCell } from '@/debug/menu/DebugMenuHorizontalMapCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { kDebugContentIdentifier, notifySoon } from '@/debug/tools/debugNotifications';
import { CoinProductType } from '@/features/economy';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { RewardedLeaderboardNotificationType } from '@/shell/notifications/local/notificationTypes';
import type { LeaderboardReward } from '../models/leaderboardAnswers';
import { LeaderboardModel } from '../models/LeaderboardModel';

const box: LeaderboardReward = {
  package_products: [
    { product_identifier: kMysteryBoxCoinProductId, product_type: CoinProductType.Coin, quantity: 10 },
  ],
  reward_package: 'lrm3_mystery_box_rewarded_leaderboards_04',
};
const endOfWeek = {
  feature: LocalNotificationFeature.RewardedLeaderboard,
  type: RewardedLeaderboardNotificationType.EndOfWeek,
  contentIdentifier: kDebugContentIdentifier,
};
const nothing: LeaderboardReward & { readonly error: string } = { error: 'test error' };

/** By rank, who is there with how many points. The player's own row ends with a mark. */
const rankingsOf = ({ users }: LeaderboardModel, playerId: number | undefined) =>
  new Map([
    ['Rank', 'PLID | Score'],
    ...users.map(({ plid, rank, score }): [string, string] => [
      String(rank),
      `${plid} | ${score}${plid === playerId ? ' <' : ''}`,
    ]),
  ]);

/** The week's board: both weeks, and everything that it shows on its own. */
export class DebugMenuSectionRewardedLeaderboards {
  static createSection({ rewardedLeaderboardsStore: store, rewardedLeaderboardsUIStore: ui }: DebugMenuStores) {
    const section = new DebugMenuItemModel('Rewarded Leaderboards');
    const add = (title: string, onPress: () => unknown) => section.addCellModel({ title, onPress });
    const addInfo = (week: string, board: LeaderboardModel | null) => {
      if (!board) {
        const body = 'Verify that data exists on Leaderboards Service';
        return section.addCell(() => <DebugMenuCell title={`No ${week} Leaderboard`} body={body} />);
      }
      const { bucket, end_time, name, tier } = board;
      const metadata = new Map(
        Object.entries({ Name: name, Tier: tier, Bucket: bucket, 'End Time': String(end_time) }),
      );
      const rankings = rankingsOf(board, store.loggedInUserPlid);
      section.addCell(() => <DebugMenuHorizontalMapCell title={`${week} Leaderboard Metadata`} data={metadata} />);
      section.addCell(() => <DebugMenuHorizontalMapCell title={`${week} Leaderboard Rankings`} data={rankings} />);
    };
    const showResults = (reward?: LeaderboardReward) => () =>
      ui.showResultsDialog(store.previousLeaderboard ?? new LeaderboardModel(), reward);

    addInfo('Current', store.currentLeaderboard);
    add('Fetch Current Leaderboard', () => store.fetchCurrentLeaderboard(true));
    add('Clear Current Leaderboard', store.clearCurrentLeaderboard);
    addInfo('Previous', store.previousLeaderboard);
    add('Fetch Previous Leaderboard', () => store.fetchPreviousLeaderboard(true));
    add('Clear Previous Leaderboard', store.clearPreviousLeaderboard);
    add('Reset FTUE seen flag', () => ui.setFTUESeen(false));
    add('Reset Rewards FTUE seen flag', () => ui.setRewardsFTUESeen(false));
    add('Reset Rewards FTUE tooltip seen flag', () => ui.setRewardsFtueTooltipSeen(false));
    add('Show FTUE dialog with rewards', () => ui.showFTUEDialog(true));
    add('Show FTUE dialog without rewards', () => ui.showFTUEDialog(false));
    add('Reset seen leaderboards', ui.resetSeenLeaderboards);
    add('Show Last Week Results dialog', showResults());
    add('Show Last Week Results dialog (fake rewards)', showResults(box));
    add('Show Last Week Results dialog (error response, no MB)', showResults(nothing));
    add('Schedule end-of-week notification', () => notifySoon({ identifier: endOfWeek }));
    return section;
  }
}
