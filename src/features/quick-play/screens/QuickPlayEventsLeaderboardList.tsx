import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, follow, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import type { LeaderboardUserModel } from '@/features/leaderboards';
import {
  kListWidth,
  LeaderboardRewardZoneIndicator,
  ListHeadings,
  RankedList,
  withWaitingRows,
} from '@/features/leaderboards/later';
import { Gradient } from '@/ui/layout/Gradient';
import { QuickPlayColors } from '../featureColours';
import { QuickPlayEventsLeaderboardCell } from './QuickPlayEventsLeaderboardCell';

/** The rank that the player saw last, as it was before this visit. */
function useLastSeenRank(): number {
  const uiStore = DependencyContainer.get(ScreenStoreTypes.QuickPlayEventsLeaderboard);
  const [lastSeenRank] = useState(() => uiStore.lastSeenRank);
  // A rank that changes while the screen goes has not been seen.
  useFocusEffect(
    useCallback(() => {
      const store = DependencyContainer.get(DomainStoreTypes.QuickPlayEventsLeaderboard);
      const read = () => [store.currentLeaderboard?.id, store.currentUserLeaderboardModel?.rank].join();
      return follow('onSeenLeaderboard', read, () => uiStore.onSeenLeaderboard());
    }, [uiStore]),
  );
  return lastSeenRank;
}

const keyOf = ({ plid }: LeaderboardUserModel) => String(plid);

/** The week's board around the player, whose own row is always in sight. */
export const QuickPlayEventsLeaderboardList = observer(function QuickPlayEventsLeaderboardList() {
  const store = DependencyContainer.get(DomainStoreTypes.QuickPlayEventsLeaderboard);
  const lastSeenRank = useLastSeenRank();
  const { currentUserLeaderboardModel, minimumCellsToDisplay, numberOfRewards } = store;
  const users = store.currentLeaderboard?.users;
  const rows = useMemo(() => withWaitingRows(users ?? [], minimumCellsToDisplay), [users, minimumCellsToDisplay]);
  const renderRow = useCallback(
    (row: LeaderboardUserModel) => (
      <QuickPlayEventsLeaderboardCell leaderboardUser={row} lastSeenRankForCurrentUser={lastSeenRank} />
    ),
    [lastSeenRank],
  );
  const renderPinned = (row: LeaderboardUserModel, side: 'above' | 'below') => (
    <Gradient colors={QuickPlayColors.pinned} style={[styles.pinned, styles[side]]}>
      <View style={styles.middle}>
        <QuickPlayEventsLeaderboardCell leaderboardUser={row} lastSeenRankForCurrentUser={lastSeenRank} isPinned />
      </View>
    </Gradient>
  );
  return (
    <View style={styles.page}>
      <ListHeadings
        rank={loc('lrm3_quick_play_event_leaderboard_rank')}
        player={loc('lrm3_quick_play_event_leaderboard_player_score')}
        reward={loc('lrm3_quick_play_event_leaderboard_rewards')}
      />
      <RankedList
        rows={rows}
        keyOf={keyOf}
        ownRow={currentUserLeaderboardModel}
        renderRow={renderRow}
        renderPinned={renderPinned}
        zone={numberOfRewards}
        ZoneEnd={ZoneEnd}
        bottomSpace={safeBottom()}
      />
    </View>
  );
});

const ZoneEnd = observer(function ZoneEnd() {
  const { numberOfRewards } = DependencyContainer.get(DomainStoreTypes.QuickPlayEventsLeaderboard);
  return <LeaderboardRewardZoneIndicator text={sprintf(loc('quick_play_reward_zone'), numberText(numberOfRewards))} />;
});

const safeBottom = () => DeviceInfoService.safeArea().bottom;

const styles = StyleSheet.create({
  page: { flex: 1 },
  middle: { width: '100%', maxWidth: kListWidth, alignSelf: 'center' },
  pinned: {
    position: 'absolute',
    right: 0,
    left: 0,
    boxShadow: 'inset 0 2px 0 rgba(255,255,255,0.18), 0 0 14px rgba(44,33,70,0.32)',
  },
  above: { top: 0 },
  below: { bottom: 0, paddingBottom: safeBottom() },
});
