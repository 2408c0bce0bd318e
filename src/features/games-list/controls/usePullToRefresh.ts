/*
 * Runs the refresh behind the list's pull gesture and reports whether it is under way. The hook
 * guards against overlapping pulls, tells the native side, then awaits fetchEverything. A failure
 * is logged and ends there, so the promise from refresh does not reject because of a failed fetch.
 */
import { useRef, useState } from 'react';
import type { RNGameListBridge } from '@/core/bridge/RNGameListBridge';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { GamePollSubType } from '@/features/games';
import { kFailureStore } from '@/ui/errors/FailureStore';
import { GameListTaxonomy } from '../GameListTaxonomy';
import { pullToRefreshTasks } from '../slots';

async function fetchEverything(): Promise<void> {
  DependencyContainer.get(kFailureStore).tryAgain();
  const gameStore = DependencyContainer.get(DomainStoreTypes.Game);
  const games = gameStore.fetchGames({ forceRefresh: true, pollSubType: GamePollSubType.PullToRefresh });
  // The games and the registered tasks run side by side. If one of them rejects, the rivalry stats
  // below are not fetched; they wait because they come after the games.
  await Promise.all([games, ...pullToRefreshTasks.all().map(task => task())]);
  await DependencyContainer.get(ScreenStoreTypes.GameList).fetchRivalryStats(true);
}

/** Fetches all that the list shows. A pull during a refresh changes nothing. */
export function usePullToRefresh(): { isRefreshing: boolean; refresh: () => Promise<void> } {
  const [isRefreshing, setRefreshing] = useState(false);
  // A second pull can come before the first is drawn.
  const isBusy = useRef(false);
  const refresh = async () => {
    if (isBusy.current) return;
    // Set at once, unlike the state, which changes with the next render. Two pulls in the same
    // frame would both still read isRefreshing as false.
    isBusy.current = true;
    setRefreshing(true);
    try {
      GameListTaxonomy.trackPullToRefresh();
      nativeModule<RNGameListBridge>('RNGameListBridge')?.prePullToRefresh?.();
      await fetchEverything();
    } catch (error) {
      DependencyContainer.get(ServiceTypes.Logging).warn('GameList onPullToRefresh', error);
    } finally {
      // Both flags are cleared after a failure too; otherwise one failed fetch would block later
      // pulls and leave the spinner turning.
      isBusy.current = false;
      setRefreshing(false);
    }
  };
  return { isRefreshing, refresh };
}
