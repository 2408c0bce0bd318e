import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { showPlayerCards } from '@/features/discover';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { AvatarSize } from '@/ui/theme/tokens';
import { LeaderboardRankView } from '../controls/LeaderboardRankView';
import { LeaderboardUserInfoView } from '../controls/LeaderboardUserInfoView';
import { ShareRankButton } from '../controls/ShareRankButton';
import { LeaderboardRow } from '../list/LeaderboardRow';
import type { HubixLeaderboardUser } from '../models/HubixLeaderboardUser';

/** A row of a board among friends. It opens the friend's card, and the own one the share sheet. */
export const HubixLeaderboardCell = observer(function HubixLeaderboardCell({ model }: { model: HubixLeaderboardUser }) {
  const user = DependencyContainer.get(DomainStoreTypes.User).getUser(model.hubixId);
  const store = DependencyContainer.get(ScreenStoreTypes.HubixLeaderboard);
  const isNarrow = useIsNarrow();
  if (!user) return null;
  const showCard = () => {
    if (DependencyContainer.get(ScreenStoreTypes.Dialog).isShowingDialog) return;
    store.handleCellPressed(model.rank);
    void showPlayerCards({ users: [user] });
  };
  return (
    <LeaderboardRow
      isOwn={user.isCurrentUser}
      onPress={user.isCurrentUser ? store.handleSharePressed : user.isBlockedUser ? undefined : showCard}
      end={user.isCurrentUser && <ShareRankButton onPress={store.handleSharePressed} />}
    >
      <LeaderboardRankView currentRank={model.rank} />
      <LeaderboardUserInfoView
        leaderboardUser={model}
        user={user}
        shouldShowScore
        avatarSize={isNarrow ? AvatarSize.XXSmall : undefined}
      />
    </LeaderboardRow>
  );
});
