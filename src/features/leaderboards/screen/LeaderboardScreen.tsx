import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, follow, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { TimeUtils } from '@/core/time/TimeUtils';
import { SettingsListItem, SettingsSection } from '@/features/settings';
import { LinkedTab } from '@/shell/links/LinkedTab';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { ScreenBackground } from '@/ui/layout/ScreenBackground';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { HubixLeaderboardList } from '../friends/HubixLeaderboardList';
import { LeaderboardsLockedView } from '../LeaderboardsLockedView';
import { ListHeadings } from '../list/ListHeadings';
import { LeaderboardMetric } from '../models/LeaderboardMetric';
import { RewardedLeaderboardsList } from '../rewarded/RewardedLeaderboardsList';
import { RewardedLeaderboardsStatus } from '../rewarded/RewardedLeaderboardsStatus';
import '../texts/leaderboardTexts';
import { HeaderClock, LeaderboardHeader } from './LeaderboardHeader';
import { LeaderboardMetricSelect } from './LeaderboardMetricSelect';

/** In milliseconds. A board that is there at once needs no loading page. */
const kDelay = 500;

const stores = () => ({
  board: DependencyContainer.get(DomainStoreTypes.RewardedLeaderboards),
  ui: DependencyContainer.get(ScreenStoreTypes.RewardedLeaderboards),
  friends: DependencyContainer.get(ScreenStoreTypes.HubixLeaderboard),
});

/** What a visit asks for. Points that come while the player looks on show at once. */
function followBoards(): () => void {
  const { board, friends, ui } = stores();
  const stops = [
    friends.followBoards(),
    follow(
      'LeaderboardScreen.fetch',
      () => board.isEnabledAndOptedIn && [board.hasNewEligibleMove],
      isOn => {
        if (isOn) void board.fetchCurrentLeaderboard(board.hasNewEligibleMove);
      },
    ),
    follow(
      'LeaderboardScreen.tryShowingRewardedLeaderboardsEntryDialogs',
      () => [ui.shouldShowLeaderboard, board.previousLeaderboard?.id, board.currentLeaderboard?.id].join(),
      () => {
        if (!ui.shouldShowLeaderboard) return;
        void showEntryDialogs();
        void ui.markCurrentLeaderboardSeen();
      },
    ),
  ];
  return () => stops.forEach(stop => stop());
}

/** Last week's results follow the introduction. */
async function showEntryDialogs(): Promise<void> {
  const { ui } = stores();
  const isIntroduced = !ui.hasUnseenFTUE;
  await ui.showEntryDialogsIfNeeded();
  if (!isIntroduced && !ui.hasUnseenFTUE) await ui.showEntryDialogsIfNeeded();
}

function useVisit(): void {
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  useFocusEffect(
    useCallback(() => {
      const { friends, ui } = stores();
      ui.beginVisit();
      if (friends.selectedMetric === LeaderboardMetric.Global) ui.trackLeaderboardOpened();
      else friends.trackLeaderboardOpened();
      return () => ui.endVisit();
    }, []),
  );
  useFocusEffect(useCallback(() => (isOnline ? followBoards() : undefined), [isOnline]));
}

/** Who is where this week. */
export default observer(function LeaderboardScreen() {
  const friends = DependencyContainer.get(ScreenStoreTypes.HubixLeaderboard);
  const ui = DependencyContainer.get(ScreenStoreTypes.RewardedLeaderboards);
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const board = DependencyContainer.get(DomainStoreTypes.RewardedLeaderboards);
  useVisit();
  const isOptedIn = loggedInUser?.leaderboard_show_user ?? true;
  const isBoardLoading = ui.shouldShowLeaderboard ? board.isLoading : friends.isLoading;
  return (
    <ScreenBackground>
      <StatusBar barStyle="light-content" />
      <LeaderboardHeader clock={isOptedIn && ui.shouldShowLeaderboard && <Clock />}>
        {isOptedIn && <LeaderboardMetricSelect />}
      </LeaderboardHeader>
      <LinkedTab onLink={selectLinked} />
      <View style={styles.page}>
        <ScreenWithLoadingSpinner
          name="LeaderboardScreen"
          isLoading={!ui.initialized || (isOnline && (!loggedInUser || (isOptedIn && isBoardLoading)))}
          delay={kDelay}
          includeOfflineGamelist
        >
          {isOptedIn ? <Board /> : <OptedOut />}
        </ScreenWithLoadingSpinner>
      </View>
    </ScreenBackground>
  );
});

function selectLinked(tabKey: string): void {
  const metric = Object.values(LeaderboardMetric).find(known => known === tabKey);
  if (metric) stores().friends.selectMetric(metric);
}

/** How long the week still runs. */
const Clock = observer(function Clock() {
  const { timeLeft } = DependencyContainer.get(DomainStoreTypes.RewardedLeaderboards);
  if (timeLeft <= 0) return null;
  return <HeaderClock>{TimeUtils.getLocalizedLongTimeIntervalText(timeLeft, true)}</HeaderClock>;
});

const Board = observer(function Board() {
  const ui = DependencyContainer.get(ScreenStoreTypes.RewardedLeaderboards);
  return (
    <>
      <Headings />
      {ui.shouldShowLeaderboard ? <RewardedLeaderboardsList /> : <HubixLeaderboardList />}
    </>
  );
});

const Headings = observer(function Headings() {
  const { isRewardsEnabled } = DependencyContainer.get(DomainStoreTypes.RewardedLeaderboards);
  const ui = DependencyContainer.get(ScreenStoreTypes.RewardedLeaderboards);
  const friends = DependencyContainer.get(ScreenStoreTypes.HubixLeaderboard);
  const isWeek = ui.shouldShowLeaderboard;
  const isBoardThere = isWeek
    ? ui.getStatus() === RewardedLeaderboardsStatus.Unlocked
    : friends.selectedMetric === LeaderboardMetric.TotalPoints && friends.shouldShowLeaderboard;
  if (!isRewardsEnabled || !isBoardThere) return null;
  return (
    <ListHeadings
      rank={loc('rewarded_leaderboards_list_header_rank')}
      player={isWeek ? undefined : loc('rewarded_leaderboards_list_header_player')}
      points={loc('rewarded_leaderboards_list_header_classic_points')}
      reward={isWeek ? loc('rewarded_leaderboards_list_header_rewards') : undefined}
    />
  );
});

const toSettings = () =>
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({
    routeName: NavigationRouteName.Settings,
    params: { itemKey: SettingsListItem.Leaderboards, sectionId: SettingsSection.Privacy },
  });

/** The player takes part in no leaderboard. */
const OptedOut = observer(function OptedOut() {
  const { shouldShowRewards } = DependencyContainer.get(DomainStoreTypes.RewardedLeaderboards);
  return (
    <LeaderboardsLockedView
      hasRewards={shouldShowRewards}
      title={loc('leaderboards_opted_out_word')}
      subTitle={loc('rewarded_leaderboards_optout_text')}
      ctaLabel={loc('rewarded_leaderboards_optin_join')}
      ctaOnPress={toSettings}
    />
  );
});

const styles = StyleSheet.create({ page: { flex: 1 } });
