/*
 * Draws one stretch of the level map, layered from the ground at the back to the banner in front.
 * The layers that move share one scrollProgress and work out their motion from the stretch's place
 * in the list. To spread the work, usePartByPart gives a number of parts to draw, which is split
 * between the elements beside the road and the books.
 */
import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { kNumLevelsPerGenre } from '../models/achievementConstants';
import { kPlainGround } from './featureColours';
import type { GenreDefinition } from './genres/GenreDefinition';
import { mapConfig } from './mapConfig';
import { ForegroundLayer } from './parts/ForegroundLayer';
import { GenreAnimatedElement } from './parts/GenreAnimatedElement';
import { GenreBackground } from './parts/GenreBackground';
import { GenreBanner } from './parts/GenreBanner';
import { GenreDivider, GenreDividerType } from './parts/GenreDivider';
import type { ScrollData } from './scrollAnimations';
import { usePartByPart } from './usePartByPart';

interface GenreProps {
  genre: GenreDefinition;
  /** Its upper edge in the list. */
  originY: number;
  scrollProgress: ScrollData['scrollProgress'];
  screenHeight: number;
  mapWidth: number;
  /**
   * True once the map has jumped to its starting place and is not climbing by itself.
   */
  isSettled: boolean;
  /** The player sees it already. Others are drawn bit by bit, before they come into view. */
  isInView: boolean;
}

const { GENRE_BODY_HEIGHT, GENRE_HEADER_HEIGHT, GENRE_TOTAL_HEIGHT } = mapConfig;

/** First what stands beside the road, and then the books. */
const kOthers = 3;
const kParts = kOthers + kNumLevelsPerGenre;

/** A stretch of the map. */
export const Genre = memo(function Genre(props: GenreProps) {
  const { genre, isInView, isSettled, mapWidth, originY, screenHeight, scrollProgress } = props;
  // Memoised so that the background gets the same object until a measure changes.
  const scrollData = useMemo(
    () => ({ scrollProgress, screenHeight, cellOriginY: originY, cellHeight: GENRE_TOTAL_HEIGHT }),
    [originY, screenHeight, scrollProgress],
  );
  // The body lies below the header, so its elements need their own origin and height. Both must
  // agree with styles.body, or the elements would move as if they stood elsewhere.
  const bodyData = useMemo(
    () => ({ ...scrollData, cellOriginY: originY + GENRE_HEADER_HEIGHT, cellHeight: GENRE_BODY_HEIGHT }),
    [originY, scrollData],
  );
  // A genre without a ground gets one plain colour and no background layer.
  const { ground } = genre.background;
  // At 5, up to five body elements and 5 - 3 = 2 books are drawn. Below 3 the book count is
  // negative, and at kParts it reaches kNumLevelsPerGenre.
  const drawn = usePartByPart(kParts, isInView);
  return (
    <View style={[styles.stretch, { backgroundColor: ground?.sky ?? kPlainGround }]}>
      {ground && <GenreBackground colours={ground} mapWidth={mapWidth} scrollData={scrollData} />}
      <View pointerEvents="none" style={styles.body}>
        {genre.bodyElements?.slice(0, drawn).map(element => (
          <GenreAnimatedElement key={element.image} element={element} scrollData={bodyData} />
        ))}
      </View>
      <ForegroundLayer genre={genre} mapWidth={mapWidth} isSettled={isSettled} bookCount={drawn - kOthers} />
      <GenreDivider dividerType={GenreDividerType.kFooter} genre={genre} mapWidth={mapWidth} />
      <GenreDivider dividerType={GenreDividerType.kHeader} genre={genre} mapWidth={mapWidth} />
      <GenreBanner genre={genre} />
    </View>
  );
});

/**
 * The height has to be the one that LevelMap's layoutOf reports, since the list places stretches
 * by it without measuring. Whatever sticks out over the edges is cut off.
 */
const styles = StyleSheet.create({
  stretch: { width: '100%', height: GENRE_TOTAL_HEIGHT, overflow: 'hidden' },
  body: { position: 'absolute', top: GENRE_HEADER_HEIGHT, right: 0, left: 0, height: GENRE_BODY_HEIGHT },
});
