import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { type FlatListInstance, type LayoutRectangle, StyleSheet, useWindowDimensions, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { LoadingPage } from '@/ui/loading/LoadingPage';
import { AnimatedFlatList } from '@/ui/pictures/animatedComponents';
import { Genre } from './Genre';
import type { GenreDefinition } from './genres/GenreDefinition';
import { mapConfig } from './mapConfig';
import { offsetOfLevel } from './mapLayout';
import { MapScroll } from './MapScroll';
import { Grounds } from './parts/Grounds';
import { LetterBox } from './parts/LetterBox';

export interface LevelMapProps {
  /** The book to show, in place of the player’s own. */
  level?: number | undefined;
}

const { GENRE_TOTAL_HEIGHT, MAX_MAP_WIDTH } = mapConfig;
/** In points. The map fills phones, also those that are a little wider. */
const kWideScreen = 480;

/** The player’s way through the levels, from the first book at the foot of the map up to the last. */
export const LevelMap = observer(function LevelMap({ level }: LevelMapProps) {
  const { genres } = DependencyContainer.get(ScreenStoreTypes.LevelMap);
  const [size, setSize] = useState<LayoutRectangle>();
  const { width } = useWindowDimensions();
  return (
    <LetterBox maxWidth={width < kWideScreen ? width : MAX_MAP_WIDTH}>
      <View onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)} style={styles.whole}>
        {!genres ? (
          <Waiting />
        ) : (
          size && <Map genres={genres} level={level} mapWidth={size.width} screenHeight={size.height} />
        )}
      </View>
    </LetterBox>
  );
});
export default LevelMap;

/** Asks for the levels until they are here. */
function Waiting() {
  useMountEffect(() => void DependencyContainer.get(DomainStoreTypes.Achievements).fetchLevels());
  return <LoadingPage style={styles.waiting} />;
}

interface MapProps extends LevelMapProps {
  genres: readonly GenreDefinition[];
  mapWidth: number;
  screenHeight: number;
}

/** Only stretches near the screen are drawn, one at a time. In screens: while the map rests, and while it climbs by itself. */
const [kWindow, kClimbingWindow] = [4, 9];
const rendering = {
  initialNumToRender: 1,
  maxToRenderPerBatch: 1,
  updateCellsBatchingPeriod: 16,
} as const;

const keyOf = ({ number }: GenreDefinition) => String(number);
const layoutOf = (_: unknown, index: number) => ({
  length: GENRE_TOTAL_HEIGHT,
  offset: index * GENRE_TOTAL_HEIGHT,
  index,
});

const Map = observer(function Map({ genres, level, mapWidth, screenHeight }: MapProps) {
  const { playerLevel } = DependencyContainer.get(DomainStoreTypes.Achievements);
  const levelMapStore = DependencyContainer.get(ScreenStoreTypes.LevelMap);
  const [scroll] = useState(() => new MapScroll());
  const place = offsetOfLevel(level ?? playerLevel, genres, screenHeight);
  // It climbs for those who have been credited with games of old.
  const [climbs] = useState(() => level === undefined && levelMapStore.shouldShowRewardsBackfillAnimation());
  const start = climbs ? offsetOfLevel(1, genres, screenHeight) : place;
  const [hasBegun, setHasBegun] = useState(false);
  const begin = (_: number, height: number) => {
    scroll.takeHeight(height);
    if (hasBegun || height < genres.length * GENRE_TOTAL_HEIGHT) return;
    setHasBegun(true);
    scroll.jumpTo(start);
    if (climbs) scroll.startSlowScrollAnimation(start, place);
  };
  useMountEffect(() => scroll.stopSlowScrollAnimation);
  const isSettled = hasBegun && !scroll.isSlowScrollAnimationPlaying;
  const renderGenre = useCallback(
    ({ index, item }: { item: GenreDefinition; index: number }) => (
      <Genre
        genre={item}
        originY={index * GENRE_TOTAL_HEIGHT}
        scrollProgress={scroll.progress}
        screenHeight={screenHeight}
        mapWidth={mapWidth}
        isSettled={isSettled}
        isInView={!hasBegun}
      />
    ),
    [hasBegun, isSettled, mapWidth, screenHeight, scroll],
  );
  const letGo = () => {
    scroll.stopSlowScrollAnimation();
    return false;
  };
  return (
    <View onStartShouldSetResponderCapture={letGo} style={[styles.whole, !hasBegun && styles.unseen]}>
      <Grounds genres={genres} scrollProgress={scroll.progress} />
      <AnimatedFlatList
        {...rendering}
        windowSize={scroll.isSlowScrollAnimationPlaying ? kClimbingWindow : kWindow}
        ref={(list: FlatListInstance | null) => void (scroll.list = list)}
        data={genres}
        keyExtractor={keyOf}
        renderItem={renderGenre}
        getItemLayout={layoutOf}
        // As long as it has one, the list draws nothing anew at its very top.
        initialScrollIndex={hasBegun ? undefined : Math.floor(start / GENRE_TOTAL_HEIGHT)}
        onContentSizeChange={begin}
        onScroll={scroll.onScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        bounces={false}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  whole: { flex: 1, overflow: 'hidden' },
  /** The list begins with the upper end of a stretch, and finds the book a moment later. */
  unseen: { opacity: 0 },
  waiting: { flex: 1 },
});
