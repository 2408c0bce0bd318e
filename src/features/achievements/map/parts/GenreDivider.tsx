import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DomainStoreTypes } from '@/core/container';
import { useDependency } from '@/ui/hooks/useDependency';
import type { GenreDefinition } from '../genres/GenreDefinition';
import { mapConfig } from '../mapConfig';
import { PathSegment } from './PathSegment';

export const GenreDividerType = { kHeader: 0, kFooter: 1 } as const;
export type GenreDividerType = (typeof GenreDividerType)[keyof typeof GenreDividerType];

interface GenreDividerProps {
  dividerType: GenreDividerType;
  genre: GenreDefinition;
  mapWidth: number;
}

const { CELL_HEIGHT, GENRE_FOOTER_HEIGHT, GENRE_HEADER_HEIGHT, GENRE_TOTAL_HEIGHT } = mapConfig;

/** Where a stretch ends the road runs on into the clouds, out of which it comes in the next one. */
export const GenreDivider = observer(function GenreDivider({ dividerType, genre, mapWidth }: GenreDividerProps) {
  const { maxLevel, playerLevel } = useDependency(DomainStoreTypes.Achievements);
  const isHeader = dividerType === GenreDividerType.kHeader;
  /** The next level on the other side. */
  const farLevel = isHeader ? genre.maxLevel + 1 : genre.minLevel - 1;
  if (farLevel === 0 || farLevel > maxLevel) return null;
  const isReached = isHeader ? playerLevel >= farLevel : playerLevel > farLevel;
  return (
    <>
      <PathSegment
        includeTop
        includeBottom
        isLeft={genre.isLeftBook(farLevel)}
        hasReachedLevel={isReached}
        hasReachedNextLevel={isReached}
        road={genre.foreground.road}
        mapWidth={mapWidth}
        top={isHeader ? GENRE_HEADER_HEIGHT - CELL_HEIGHT : GENRE_TOTAL_HEIGHT - GENRE_FOOTER_HEIGHT}
      />
      <Image
        source={Images.map_clouds}
        resizeMode="stretch"
        style={[styles.clouds, { width: mapWidth }, isHeader ? styles.above : styles.below]}
      />
    </>
  );
});

const kClouds = 150;

const styles = StyleSheet.create({
  /** Half of them lie in the neighbour. */
  clouds: { position: 'absolute', height: kClouds, pointerEvents: 'none' },
  above: { top: -kClouds / 2 },
  below: { bottom: -kClouds / 2 },
});
