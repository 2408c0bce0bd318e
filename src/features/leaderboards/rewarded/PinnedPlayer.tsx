/*
 * Draws the player's own row on a card above or below the list, with rank, score and, while a
 * rewarded place is out of reach, the points still lacking. The row model and the side come in as
 * props; the rest is read from the stores while rendering. As the component is an observer, it
 * draws again when the points or the rank change there.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { AvatarSize, FontNames } from '@/ui/theme/tokens';
import { LeaderboardRankView } from '../controls/LeaderboardRankView';
import { LeaderboardUserInfoView } from '../controls/LeaderboardUserInfoView';
import { PinnedCard } from '../list/PinnedCard';
import type { LeaderboardUserModel } from '../models/LeaderboardUserModel';

interface PinnedPlayerProps {
  leaderboardUser: LeaderboardUserModel;
  side: 'above' | 'below';
}

/** The player's own row while it is out of sight, with what they lack to a box. */
export const PinnedPlayer = observer(function PinnedPlayer({ leaderboardUser, side }: PinnedPlayerProps) {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  // Zero for a player who already holds a rewarded place; then the detail is left out and a narrow
  // window keeps the share button. With 500 points at the last rewarded place and 420 for the
  // player it is 80, and the detail shows.
  const { pointsToReward } = DependencyContainer.get(DomainStoreTypes.RewardedLeaderboards);
  const { handleSharePressed, lastSeenRank } = DependencyContainer.get(ScreenStoreTypes.RewardedLeaderboards);
  const isNarrow = useIsNarrow();
  return (
    <PinnedCard side={side}>
      <LeaderboardRankView
        currentRank={leaderboardUser.rank}
        lastSeenRank={lastSeenRank}
        shouldShowRankChange
        isLarge
      />
      <LeaderboardUserInfoView
        leaderboardUser={leaderboardUser}
        user={loggedInUser ?? undefined}
        shouldShowScore
        avatarSize={isNarrow ? AvatarSize.XSmall : AvatarSize.Small}
        detail={
          pointsToReward > 0
            ? sprintf(loc('leaderboards_points_to_box', { count: pointsToReward }), numberText(pointsToReward))
            : undefined
        }
        // What is lacking to a box needs the room. The row in its own place can be shared all the same.
        onSharePressed={isNarrow && pointsToReward > 0 ? undefined : handleSharePressed}
        style={isNarrow && styles.narrow}
        nameTextStyle={styles.name}
      />
    </PinnedCard>
  );
});

const styles = StyleSheet.create({
  name: { fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 22 },
  narrow: { gap: 6 },
});
