import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { AvatarSize, FontNames } from '@/ui/theme/tokens';
import { LeaderboardRankView } from '../controls/LeaderboardRankView';
import { LeaderboardUserInfoView } from '../controls/LeaderboardUserInfoView';
import { LeaderboardsLockedView } from '../LeaderboardsLockedView';
import { kAboveTabs, PinnedCard } from '../list/PinnedCard';
import { RankedList } from '../list/RankedList';
import type { HubixLeaderboardUser } from '../models/HubixLeaderboardUser';
import { HubixLeaderboardCell } from './HubixLeaderboardCell';

const keyOf = ({ hubixId }: HubixLeaderboardUser) => String(hubixId);
const renderRow = (row: HubixLeaderboardUser) => <HubixLeaderboardCell model={row} />;
const renderPinned = (row: HubixLeaderboardUser, side: 'above' | 'below') => <PinnedFriend model={row} side={side} />;

/** The player among friends. */
export const HubixLeaderboardList = observer(function HubixLeaderboardList() {
  const { currentUser, shouldShowLeaderboard, shownUsers } = DependencyContainer.get(ScreenStoreTypes.HubixLeaderboard);
  if (!shouldShowLeaderboard) return <HubixLeaderboardNullState />;
  return (
    <RankedList
      rows={shownUsers}
      keyOf={keyOf}
      ownRow={currentUser}
      renderRow={renderRow}
      renderPinned={renderPinned}
      bottomSpace={kAboveTabs}
    />
  );
});

interface PinnedFriendProps {
  model: HubixLeaderboardUser;
  side: 'above' | 'below';
}

const PinnedFriend = observer(function PinnedFriend({ model, side }: PinnedFriendProps) {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const { handleSharePressed } = DependencyContainer.get(ScreenStoreTypes.HubixLeaderboard);
  return (
    <PinnedCard side={side}>
      <LeaderboardRankView currentRank={model.rank} isLarge />
      <LeaderboardUserInfoView
        leaderboardUser={model}
        user={loggedInUser ?? undefined}
        shouldShowScore
        avatarSize={AvatarSize.Small}
        onSharePressed={handleSharePressed}
        nameTextStyle={styles.name}
      />
    </PinnedCard>
  );
});

const findOpponent = () =>
  void DependencyContainer.get(ScreenStoreTypes.SmartMatch).showSmartMatch(GameCreateType.LeaderboardSmartMatchButton);

/** Friends are whom one plays with: a game is the way to them. */
const HubixLeaderboardNullState = observer(function HubixLeaderboardNullState() {
  return (
    <LeaderboardsLockedView
      hasRewards={false}
      title={loc('leaderboards_friends_word')}
      subTitle={loc('leader_board_null_state_title')}
      ctaLabel={loc('leaderboards_find_opponent')}
      ctaOnPress={findOpponent}
    />
  );
});

const styles = StyleSheet.create({ name: { fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 22 } });
