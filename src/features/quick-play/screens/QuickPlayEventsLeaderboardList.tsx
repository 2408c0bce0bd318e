import { useFocusEffect } from '@react-navigation/native';
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { useDependency } from '@/ui/hooks/useDependency';
import { Gradient } from '@/ui/layout/Gradient';
import { smoothList } from '@/ui/layout/smoothList';
import { stackedPlaces } from '@/ui/layout/stackedPlaces';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, radii, spacing } from '@/ui/theme/tokens';
import { QuickPlayColors } from '../featureColours';
import { heightOf, itemsOf, keyOf, kZoneEnd, type LeaderboardItem } from './leaderboardRows';
import { kPinnedHeight, QuickPlayEventsLeaderboardCell } from './QuickPlayEventsLeaderboardCell';
import {
  QuickPlayEventsLeaderboardRoundedCell,
  QuickPlayEventsLeaderboardRoundedCellCorner as Corner,
} from './QuickPlayEventsLeaderboardRoundedCell';

/** Where the player's own row is pinned while it is out of sight in the list. */
type Pin = 'above' | 'below' | undefined;

/** The rank that the player saw last, as it was before this visit. */
function useLastSeenRank(): number {
  const uiStore = useDependency(ScreenStoreTypes.QuickPlayEventsLeaderboard);
  const [lastSeenRank] = useState(() => uiStore.lastSeenRank);
  // A rank that changes while the screen goes has not been seen.
  useFocusEffect(
    useCallback(() => {
      const store = DependencyContainer.get(DomainStoreTypes.QuickPlayEventsLeaderboard);
      const read = () => [store.currentLeaderboard?.id, store.currentUserLeaderboardModel?.rank].join();
      return reaction(read, () => uiStore.onSeenLeaderboard(), { fireImmediately: true, name: 'onSeenLeaderboard' });
    }, [uiStore]),
  );
  return lastSeenRank;
}

/** The week's board around the player, whose own row is always in sight. */
export const QuickPlayEventsLeaderboardList = observer(function QuickPlayEventsLeaderboardList() {
  const store = useDependency(DomainStoreTypes.QuickPlayEventsLeaderboard);
  const lastSeenRank = useLastSeenRank();
  const { currentUserLeaderboardModel: own, minimumCellsToDisplay, numberOfRewards, rankRewards } = store;
  const users = store.currentLeaderboard?.users ?? [];
  const items = useMemo(
    () => itemsOf(users, minimumCellsToDisplay, numberOfRewards),
    [users, minimumCellsToDisplay, numberOfRewards],
  );
  const places = useMemo(() => stackedPlaces(items.map(heightOf)), [items]);
  const ownIndex = own ? items.indexOf(own) : -1;
  const [pin, setPin] = useState<Pin>();
  const view = useRef({ offset: 0, height: 0 });
  const place = () => {
    const { height, offset } = view.current;
    const row = places[ownIndex];
    if (!row || height === 0) return setPin(undefined);
    if (row.offset < offset) return setPin('above');
    return setPin(row.offset + row.length > offset + height ? 'below' : undefined);
  };
  useEffect(place, [places, ownIndex]);
  const cornerOf = (index: number) => {
    if (index === 0 || items[index - 1] === kZoneEnd) return Corner.Top;
    return index === items.length - 1 ? Corner.Bottom : Corner.None;
  };
  return (
    <View style={styles.page}>
      <QuickPlayEventsLeaderboardSubHeader />
      <View style={styles.list}>
        <FlatList<LeaderboardItem>
          {...smoothList}
          data={items}
          keyExtractor={keyOf}
          getItemLayout={(_, index) => ({ ...(places[index] ?? { length: 0, offset: 0 }), index })}
          removeClippedSubviews={false}
          renderItem={({ index, item }) =>
            item === kZoneEnd ? (
              <ZoneEnd />
            ) : (
              <QuickPlayEventsLeaderboardRoundedCell roundCorners={cornerOf(index)}>
                <QuickPlayEventsLeaderboardCell
                  leaderboardUser={item}
                  rewardPackageId={rankRewards[item.rank - 1]}
                  lastSeenRankForCurrentUser={lastSeenRank}
                />
              </QuickPlayEventsLeaderboardRoundedCell>
            )
          }
          contentContainerStyle={styles.middle}
          ListFooterComponent={<View style={styles.end} />}
          onLayout={({ nativeEvent }) => {
            view.current.height = nativeEvent.layout.height;
            place();
          }}
          scrollEventThrottle={16}
          onScroll={({ nativeEvent }) => {
            view.current.offset = nativeEvent.contentOffset.y;
            place();
          }}
        />
        {own && pin && (
          <Gradient
            colors={QuickPlayColors.pinned}
            style={[styles.pinned, pin === 'above' ? styles.above : styles.below]}
          >
            <View style={styles.middle}>
              <QuickPlayEventsLeaderboardCell
                leaderboardUser={own}
                rewardPackageId={undefined}
                lastSeenRankForCurrentUser={lastSeenRank}
                isPinned
              />
            </View>
          </Gradient>
        )}
      </View>
    </View>
  );
});

const QuickPlayEventsLeaderboardSubHeader = observer(() => (
  <View style={[styles.header, styles.middle]}>
    <FittingText numberOfLines={1} style={[styles.label, styles.rankLabel]}>
      {loc('lrm3_quick_play_event_leaderboard_rank')}
    </FittingText>
    <FittingText numberOfLines={1} style={[styles.label, styles.middleLabel]}>
      {loc('lrm3_quick_play_event_leaderboard_player_score')}
    </FittingText>
    <FittingText numberOfLines={1} style={styles.label}>
      {loc('lrm3_quick_play_event_leaderboard_rewards')}
    </FittingText>
  </View>
));

/** Closes the card of the places that bring something. */
const ZoneEnd = observer(function ZoneEnd() {
  const { numberOfRewards } = useDependency(DomainStoreTypes.QuickPlayEventsLeaderboard);
  return (
    <Gradient colors={QuickPlayColors.zoneFoot} style={styles.zoneEnd}>
      <FittingText numberOfLines={1} maxFontSizeMultiplier={1} style={styles.zoneText}>
        {sprintf(loc('quick_play_reward_zone'), numberText(numberOfRewards))}
      </FittingText>
    </Gradient>
  );
});

const safeBottom = () => DeviceInfoService.safeArea().bottom;

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { flex: 1 },
  /** On a tablet there is more room than names and stars need. */
  middle: { width: '100%', maxWidth: 560, alignSelf: 'center' },
  end: { height: 24 + kPinnedHeight + safeBottom() },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 32,
    paddingLeft: 18,
    paddingRight: 24,
  },
  label: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 14, lineHeight: 18, color: NeutralColors.slate },
  rankLabel: { width: 40, textAlign: 'center' },
  middleLabel: { flex: 1 },
  zoneEnd: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 30,
    marginHorizontal: spacing.listSide,
    marginBottom: 17,
    borderBottomLeftRadius: radii.card,
    borderBottomRightRadius: radii.card,
    boxShadow: `0 4px 0 ${QuickPlayColors.stripBack}`,
  },
  zoneText: { fontFamily: FontNames.museo700, fontSize: 14, lineHeight: 18, color: QuickPlayColors.zoneText },
  pinned: {
    position: 'absolute',
    right: 0,
    left: 0,
    boxShadow: 'inset 0 2px 0 rgba(255,255,255,0.18), 0 0 14px rgba(44,33,70,0.32)',
  },
  above: { top: 0 },
  below: { bottom: 0, paddingBottom: safeBottom() },
});
