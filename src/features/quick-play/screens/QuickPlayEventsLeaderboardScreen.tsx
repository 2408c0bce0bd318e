import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { LeaderboardsLockedView } from '@/features/leaderboards/later';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { QuickPlayEventsLeaderboardStatus } from '../leaderboard/QuickPlayEventsLeaderboardStatus';
import '../texts/quickPlayTexts';
import { QuickPlayEventsLeaderboardList } from './QuickPlayEventsLeaderboardList';
import { useFreshLeaderboard } from './useFreshLeaderboard';

/** In milliseconds. A board that is there at once needs no loading page. */
const kDelay = 500;

/** This week's stars: who has how many, and what the first places bring. */
export default observer(function QuickPlayEventsLeaderboardScreen() {
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const store = DependencyContainer.get(DomainStoreTypes.QuickPlayEventsLeaderboard);
  useFreshLeaderboard();
  const isRunning = store.currentLeaderboardStatus === QuickPlayEventsLeaderboardStatus.Running;
  return (
    <ScreenWithLoadingSpinner
      name="QuickPlayEventsLeaderboardScreen"
      isLoading={!store.initialized || (isOnline && store.isLoading)}
      delay={kDelay}
      includeOfflineGamelist
    >
      {isRunning ? <QuickPlayEventsLeaderboardList /> : <EmptyView />}
    </ScreenWithLoadingSpinner>
  );
});

/** Between two weeks, and for players without a star. */
const EmptyView = observer(function EmptyView() {
  const { currentLeaderboardStatus, isEnabledAndOptedIn, numberOfRewards } = DependencyContainer.get(
    DomainStoreTypes.QuickPlayEventsLeaderboard,
  );
  const { openLobby } = DependencyContainer.get(ScreenStoreTypes.QuickPlayEvents);
  const isCounting = currentLeaderboardStatus === QuickPlayEventsLeaderboardStatus.EndOfWeek;
  const name = isCounting ? 'counting' : isEnabledAndOptedIn ? 'new' : 'closed';
  return (
    <LeaderboardsLockedView
      hasRewards={numberOfRewards > 0}
      title={loc(`quick_play_week_${name}_word`)}
      subTitle={loc(`quick_play_week_${name}`)}
      ctaLabel={loc('quick_play_to_games')}
      ctaOnPress={openLobby}
    />
  );
});
