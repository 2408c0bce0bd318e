import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

/** Asks for the board whenever the screen comes, also for a fresh answer after a game. */
export function useFreshLeaderboard(): void {
  useFocusEffect(
    useCallback(() => {
      const store = DependencyContainer.get(DomainStoreTypes.QuickPlayEventsLeaderboard);
      if (store.isEnabledAndOptedIn) void store.fetchCurrentLeaderboard(store.hasNewEligiblePlay);
    }, []),
  );
}
