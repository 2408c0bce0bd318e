/*
 * Draws the clouds at the upper or lower edge of a stretch, or nothing where the road does not go
 * on. The divider type picks both the end to test and the edge to hang from.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { GenreDefinition } from '../genres/GenreDefinition';

export const GenreDividerType = { kHeader: 0, kFooter: 1 } as const;
export type GenreDividerType = (typeof GenreDividerType)[keyof typeof GenreDividerType];

interface GenreDividerProps {
  dividerType: GenreDividerType;
  genre: GenreDefinition;
  mapWidth: number;
}

/** Clouds, in which the road goes from one stretch to the next. */
export const GenreDivider = observer(function GenreDivider({ dividerType, genre, mapWidth }: GenreDividerProps) {
  const { maxLevel } = DependencyContainer.get(DomainStoreTypes.Achievements);
  const isHeader = dividerType === GenreDividerType.kHeader;
  // No clouds above the stretch that holds the highest level of the achievements store, nor below
  // the one that starts at level 1.
  if (isHeader ? genre.maxLevel >= maxLevel : genre.minLevel === 1) return null;
  return (
    <Image
      source={Images.map_clouds}
      resizeMode="stretch"
      style={[styles.clouds, { width: mapWidth }, isHeader ? styles.above : styles.below]}
    />
  );
});

/**
 * Half of this, 105 points, reaches past the edge, so the picture is centred on the border.
 */
const kClouds = 210;

const styles = StyleSheet.create({
  /** Half of them lie in the neighbour. */
  clouds: { position: 'absolute', height: kClouds, pointerEvents: 'none' },
  above: { top: -kClouds / 2 },
  below: { bottom: -kClouds / 2 },
});
