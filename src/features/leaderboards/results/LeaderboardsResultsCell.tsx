import { observer } from 'mobx-react-lite';
import { type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { Gradient } from '@/ui/layout/Gradient';
import { DividerColors, MainColors } from '@/ui/theme/tokens';
import { LeaderboardRankView } from '../controls/LeaderboardRankView';
import { LeaderboardUserInfoView } from '../controls/LeaderboardUserInfoView';
import { LeaderboardRowColors } from '../featureColours';
import type { LeaderboardUserModel } from '../models/LeaderboardUserModel';

interface LeaderboardsResultsCellProps {
  leaderboardUser: LeaderboardUserModel;
  isFirst: boolean;
  isLast: boolean;
  scoreIcon?: ImageSourcePropType | undefined;
}

/** A row of last week's results. The player's own stands out; the others show a score only where it has an icon. */
export const LeaderboardsResultsCell = observer(function LeaderboardsResultsCell({
  leaderboardUser,
  isFirst,
  isLast,
  scoreIcon,
}: LeaderboardsResultsCellProps) {
  const user = DependencyContainer.get(DomainStoreTypes.User).getUserByPlid(leaderboardUser.plid);
  const isOwn = user?.isCurrentUser ?? false;
  const content = (
    <>
      <LeaderboardRankView currentRank={leaderboardUser.rank} />
      <LeaderboardUserInfoView
        leaderboardUser={leaderboardUser}
        user={user}
        shouldShowScore={isOwn || Boolean(scoreIcon)}
        scoreIcon={scoreIcon}
      />
    </>
  );
  return isOwn ? (
    <Gradient colors={LeaderboardRowColors.result} style={[styles.row, styles.own]}>
      {content}
    </Gradient>
  ) : (
    <View style={[styles.row, isFirst ? styles.first : styles.divided, isLast && styles.last]}>{content}</View>
  );
});

const kRadius = 18;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 57,
    paddingLeft: 8,
    paddingRight: 18,
    backgroundColor: MainColors.cardBackground,
  },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: DividerColors.grey },
  first: { borderTopLeftRadius: kRadius, borderTopRightRadius: kRadius },
  last: {
    borderBottomLeftRadius: kRadius,
    borderBottomRightRadius: kRadius,
    boxShadow: `0 5px 0 ${LeaderboardRowColors.cardBack}`,
  },
  own: {
    zIndex: 1,
    height: 68,
    marginHorizontal: -8,
    paddingLeft: 16,
    paddingRight: 26,
    borderRadius: 16,
    boxShadow: `0 4px 0 ${LeaderboardRowColors.resultBack}, inset 0 2px 0 ${LeaderboardRowColors.light}`,
  },
});
