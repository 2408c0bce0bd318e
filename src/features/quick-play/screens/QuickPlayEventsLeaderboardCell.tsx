import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { showPlayerCards } from '@/features/discover';
import type { LeaderboardUserModel } from '@/features/leaderboards';
import {
  kPinnedHeight,
  LeaderboardRankView,
  LeaderboardRow,
  LeaderboardUserInfoView,
  LeaderboardUtils,
  RankReward,
} from '@/features/leaderboards/later';
import type { UserModel } from '@/features/players';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { AvatarSize, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { QuickPlayEventsTaxonomy } from '../QuickPlayEventsTaxonomy';

interface QuickPlayEventsLeaderboardCellProps {
  leaderboardUser: LeaderboardUserModel;
  /** When the player opened the board; 0 for none. */
  lastSeenRankForCurrentUser: number;
  /** The player's own row, out of sight in the list. */
  isPinned?: boolean;
}

function showCard(user: UserModel): void {
  QuickPlayEventsTaxonomy.trackLeaderboardProfileClicked();
  if (!DependencyContainer.get(ScreenStoreTypes.Dialog).isShowingDialog) void showPlayerCards({ users: [user] });
}

function share(rank: number, view: unknown): void {
  QuickPlayEventsTaxonomy.trackShareClick();
  const text = (key: string) => sprintf(loc(key), rank);
  LeaderboardUtils.handleSharePressed(
    text('lrm3_quick_play_events_share_message'),
    text('lrm3_quick_play_events_share_message_short'),
    view,
  );
}

/** A row of the week's board: it opens the player's card, its box says what may be inside. */
export const QuickPlayEventsLeaderboardCell = observer(function QuickPlayEventsLeaderboardCell({
  leaderboardUser,
  lastSeenRankForCurrentUser,
  isPinned = false,
}: QuickPlayEventsLeaderboardCellProps) {
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  const { rankRewards } = DependencyContainer.get(DomainStoreTypes.QuickPlayEventsLeaderboard);
  const isNarrow = useIsNarrow();
  const user = leaderboardUser.isPlaceholder ? undefined : userStore.getUserByPlid(leaderboardUser.plid);
  const isOwn = user?.isCurrentUser ?? false;
  const player = (
    <>
      <LeaderboardRankView
        currentRank={leaderboardUser.rank}
        lastSeenRank={isOwn ? lastSeenRankForCurrentUser : undefined}
        shouldShowRankChange={isOwn}
        isLarge={isPinned}
        isOnVelvet={isPinned}
      />
      <LeaderboardUserInfoView
        leaderboardUser={leaderboardUser}
        user={user}
        shouldShowScore
        scoreIcon={Images.qpe_icon_star_xsmall}
        onSharePressed={isOwn ? view => share(leaderboardUser.rank, view) : undefined}
        avatarSize={isPinned ? AvatarSize.Small : isNarrow ? AvatarSize.XXSmall : undefined}
        nameTextStyle={isPinned && styles.pinnedText}
        style={isNarrow && styles.narrow}
      />
    </>
  );
  if (isPinned) return <View style={styles.pinned}>{player}</View>;
  const hasCard = user && !isOwn && !user.isBlockedUser;
  const packageId = rankRewards[leaderboardUser.rank - 1];
  return (
    <LeaderboardRow
      isOwn={isOwn}
      onPress={hasCard ? () => showCard(user) : undefined}
      end={
        packageId !== undefined && (
          <RankReward packageId={packageId} onPress={QuickPlayEventsTaxonomy.trackLeaderboardMysteryBoxClicked} />
        )
      }
    >
      {player}
    </LeaderboardRow>
  );
});

const styles = StyleSheet.create({
  pinned: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: kPinnedHeight,
    paddingLeft: 6,
    paddingRight: 14,
  },
  pinnedText: { fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 24, color: NeutralColors.white },
  narrow: { gap: 6 },
});
