import { memo } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { mapConfig } from '../mapConfig';

interface PathSegmentProps {
  /** It runs round a book on the left. */
  isLeft: boolean;
  includeTop: boolean;
  includeBottom: boolean;
  hasReachedLevel: boolean;
  hasReachedNextLevel: boolean;
  /** As it looks where it has been walked. */
  road: Picture;
  mapWidth: number;
  /** Its upper edge. */
  top: number;
}

const { CELL_HEIGHT, MAX_MAP_WIDTH } = mapConfig;
/** The picture begins so far from the map’s edge, and reaches so far over the piece’s ends. */
const [kLeft, kOver] = [40, 24];
const kWidth = 190;
const kHeight = CELL_HEIGHT + 2 * kOver;
/** Where the player stands on it: the book hides the change. */
const kStand = 174 + kOver;

/** A level’s piece of the road: up to its book, and on to the next one. */
export const PathSegment = memo(function PathSegment(props: PathSegmentProps) {
  const { hasReachedLevel, hasReachedNextLevel, includeBottom, includeTop, isLeft, mapWidth, road, top } = props;
  const share = mapWidth / MAX_MAP_WIDTH;
  const picture = { width: kWidth * share, height: kHeight };
  const half = (isTop: boolean, isReached: boolean) => (
    <View style={[styles.half, isTop ? styles.top : styles.bottom]}>
      <Image
        source={isReached ? road : Images.map_road_ahead}
        resizeMode="stretch"
        style={[picture, !isTop && styles.lower]}
      />
    </View>
  );
  return (
    <View
      style={[
        styles.piece,
        { top: top - kOver, width: picture.width },
        isLeft ? { left: kLeft * share } : [{ right: kLeft * share }, styles.mirrored],
      ]}
    >
      {includeTop && half(true, hasReachedNextLevel)}
      {includeBottom && half(false, hasReachedLevel)}
    </View>
  );
});

const styles = StyleSheet.create({
  piece: { position: 'absolute', height: kHeight, pointerEvents: 'none' },
  mirrored: { transform: [{ scaleX: -1 }] },
  half: { position: 'absolute', right: 0, left: 0, overflow: 'hidden' },
  top: { top: 0, height: kStand },
  bottom: { top: kStand, bottom: 0 },
  lower: { marginTop: -kStand },
});
