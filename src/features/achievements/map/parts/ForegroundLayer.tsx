import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { showBookDetail } from '../../book/BookDetail';
import { kBookHeight, kBookWidth, LevelBook } from '../../book/LevelBook';
import type { GenreDefinition } from '../genres/GenreDefinition';
import { mapConfig } from '../mapConfig';
import { bookTop, kLedge } from '../mapLayout';
import { Ledge } from './Ledge';
import { PathSegment } from './PathSegment';

interface ForegroundLayerProps {
  genre: GenreDefinition;
  mapWidth: number;
  isSettled: boolean;
  /** How many are drawn, the lowest first: players climb. */
  bookCount: number;
}

/** In points: below it books are a little smaller. */
const kLowWindow = 700;
const kSmallBook = 0.85;
/** The distance from the edge to the middle of a book, as a share of the map’s width. */
const kToBook = 0.28;

/** The books of a stretch, the road between them and what they lie on. */
export const ForegroundLayer = observer(function ForegroundLayer({
  bookCount,
  genre,
  isSettled,
  mapWidth,
}: ForegroundLayerProps) {
  const { maxLevel, playerLevel } = DependencyContainer.get(DomainStoreTypes.Achievements);
  const isLow = useWindowDimensions().height < kLowWindow;
  const { ground } = genre.background;
  // Always the same one: books are drawn anew only when something of theirs changes.
  const showBook = useCallback((level: number) => showBookDetail(level, genre), [genre]);
  const levels = Array.from({ length: genre.maxLevel - genre.minLevel + 1 }, (_, place) => genre.maxLevel - place);
  const topOf = (level: number) => bookTop(level, genre);
  // The road runs on into the clouds on both sides.
  const [next, last] = [genre.maxLevel + 1, genre.minLevel - 1];
  const road = [...(next <= maxLevel ? [next] : []), ...levels, ...(last > 0 ? [last] : [])];
  const hasWalked = (level: number) => (level === last ? playerLevel > level : playerLevel >= level);
  return (
    <View pointerEvents="box-none" style={styles.layer}>
      {ground &&
        levels.map(level => (
          <Ledge
            key={level}
            colours={ground}
            isLeft={genre.isLeftBook(level)}
            mapWidth={mapWidth}
            top={topOf(level) + kLedge}
          />
        ))}
      {road.map(level => (
        <PathSegment
          key={level}
          isLeft={genre.isLeftBook(level)}
          includeTop={level < maxLevel}
          includeBottom={level > 1}
          hasReachedLevel={hasWalked(level)}
          hasReachedNextLevel={level === next ? hasWalked(level) : playerLevel > level}
          road={genre.foreground.road}
          mapWidth={mapWidth}
          top={topOf(level)}
        />
      ))}
      {levels.slice(levels.length - Math.max(bookCount, 0)).map(level => (
        <View
          key={level}
          pointerEvents="box-none"
          style={[
            styles.book,
            { top: topOf(level) + kLedge + kOverLedge - kBookHeight },
            { [genre.isLeftBook(level) ? 'left' : 'right']: mapWidth * kToBook - kBookWidth / 2 },
            isLow && styles.small,
          ]}
        >
          <LevelBook
            level={level}
            genre={genre}
            isLeft={genre.isLeftBook(level)}
            isSettled={isSettled}
            onPress={showBook}
          />
        </View>
      ))}
    </View>
  );
});

/** How much of a book lies before its ledge. */
const kOverLedge = 14;

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: mapConfig.GENRE_HEADER_HEIGHT,
    right: 0,
    left: 0,
    height: mapConfig.GENRE_BODY_HEIGHT,
  },
  book: { position: 'absolute', width: kBookWidth, height: kBookHeight },
  small: { transform: [{ scale: kSmallBook }], transformOrigin: 'bottom' },
});
