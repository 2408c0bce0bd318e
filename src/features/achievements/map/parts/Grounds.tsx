/*
 * Paints one block of colour per stretch and shifts the whole column against the scroll offset.
 * The blocks must come in the list's order and have the same height as its stretches, or the
 * colours drift away from what is drawn over them: the third begins at 3640. A stretch without a
 * ground gets the plain colour.
 */
import { memo, useMemo } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { between } from '@/ui/animation/between';
import { kPlainGround } from '../featureColours';
import type { GenreDefinition } from '../genres/GenreDefinition';
import { mapConfig } from '../mapConfig';

interface GroundsProps {
  genres: readonly GenreDefinition[];
  scrollProgress: Animated.Value;
}

/** The colours of all stretches, behind the list: it draws a stretch late when the map passes quickly. */
export const Grounds = memo(function Grounds({ genres, scrollProgress }: GroundsProps) {
  // The animated value moves the column directly, so scrolling needs no new render.
  const movement = useMemo(() => ({ transform: [{ translateY: between(scrollProgress, 0, -1) }] }), [scrollProgress]);
  return (
    <Animated.View style={[styles.grounds, movement]}>
      {genres.map(({ background, number }) => (
        <View key={number} style={[styles.stretch, { backgroundColor: background.ground?.sky ?? kPlainGround }]} />
      ))}
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  grounds: { position: 'absolute', top: 0, right: 0, left: 0, pointerEvents: 'none' },
  stretch: { height: mapConfig.GENRE_TOTAL_HEIGHT },
});
