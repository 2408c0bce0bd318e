import { useEffect, useRef, useState } from 'react';
import type { FlatList, LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import type { LeagueItem, LeagueRows } from './LeagueRows';

/** In milliseconds. */
const kPause = 500;

/** Brings the player's club into the middle of the board, once. Once the player has scrolled, the list stays where it is. */
export function useOwnClubInSight({ ownIndex, places }: LeagueRows) {
  const uiStore = DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard);
  const list = useRef<FlatList<LeagueItem>>(null);
  const hasScrolled = useRef(false);
  const [height, setHeight] = useState(0);
  const isDue = uiStore.shouldShowEOWOnLeaderboardScreen && !uiStore.leaderboardScrollAnimationSeen;
  const place = places[ownIndex];
  const isHidden = place !== undefined && height > 0 && place.offset + place.length > height;

  useEffect(() => {
    if (!isDue || !isHidden) return undefined;
    const timer = setTimeout(() => {
      if (hasScrolled.current) return;
      list.current?.scrollToIndex({ index: ownIndex, viewPosition: 0.5, animated: !isMotionReduced() });
      uiStore.markLeaderboardScrollAnimationSeen();
    }, kPause);
    return () => clearTimeout(timer);
  }, [isDue, isHidden, ownIndex, uiStore]);

  return {
    list,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height),
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      if (nativeEvent.contentOffset.y > 0) hasScrolled.current = true;
    },
  };
}
