/*
 * Draws one place of the week's board and decides what a press does and what stands at the row's
 * end. Both follow from whether the row is a placeholder, whether it is the player's own and
 * whether its rank brings a package. User, rewards and last seen rank are read from the stores
 * while rendering, so the row follows their changes.
 */
import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { showPlayerCards } from '@/features/discover';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { AvatarSize } from '@/ui/theme/tokens';
import { LeaderboardRankView } from '../controls/LeaderboardRankView';
import { LeaderboardUserInfoView } from '../controls/LeaderboardUserInfoView';
import { ShareRankButton } from '../controls/ShareRankButton';
import { LeaderboardRow } from '../list/LeaderboardRow';
import { RankReward } from '../list/RankReward';
import type { LeaderboardUserModel } from '../models/LeaderboardUserModel';

/**
 * Asked when a row is pressed and not while it renders, so rows need not draw again whenever a
 * dialog opens or closes.
 */
const isDialogThere = () => DependencyContainer.get(ScreenStoreTypes.Dialog).isShowingDialog;

/** A row of the week's board. It opens the player's card, and the own one the share sheet. */
export const RewardedLeaderboardsCell = observer(function RewardedLeaderboardsCell({
  leaderboardUser,
}: {
  leaderboardUser: LeaderboardUserModel;
}) {
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  const { getRollPreviewDataForMysteryBoxPackageId, rankRewards } = DependencyContainer.get(
    DomainStoreTypes.RewardedLeaderboards,
  );
  const { handleSharePressed, lastSeenRank } = DependencyContainer.get(ScreenStoreTypes.RewardedLeaderboards);
  const isNarrow = useIsNarrow();
  const { isPlaceholder, plid, rank } = leaderboardUser;
  // Without a user the row takes no press, so a placeholder does nothing; neither does the row of
  // a blocked player.
  const user = isPlaceholder ? undefined : userStore.getUserByPlid(plid);
  const isOwn = user?.isCurrentUser ?? false;
  const showCard = () => user && !isDialogThere() && void showPlayerCards({ users: [user] });
  // Ranks start at 1: with three packages rank 3 reads index 2, while rank 4 reads past the end
  // and gets undefined. The own row then ends with the share button.
  const packageId = rankRewards[rank - 1];
  return (
    <LeaderboardRow
      isOwn={isOwn}
      onPress={isOwn ? handleSharePressed : user && !user.isBlockedUser ? showCard : undefined}
      end={
        isOwn && !packageId ? (
          <ShareRankButton onPress={handleSharePressed} />
        ) : (
          rankRewards.length > 0 && (
            <RankReward packageId={packageId} contents={getRollPreviewDataForMysteryBoxPackageId(packageId)} />
          )
        )
      }
    >
      <LeaderboardRankView
        currentRank={rank}
        lastSeenRank={isOwn ? lastSeenRank : undefined}
        shouldShowRankChange={isOwn}
      />
      <LeaderboardUserInfoView
        leaderboardUser={leaderboardUser}
        user={user}
        shouldShowScore
        avatarSize={isNarrow ? AvatarSize.XXSmall : undefined}
      />
    </LeaderboardRow>
  );
});
