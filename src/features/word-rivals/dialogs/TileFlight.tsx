/*
 * Draws a copy of the chosen tile over its place on the card and moves it to the rack, scaled to
 * the width of the slot there. A single value runs from 0 to 1 on mount and drives position and
 * size together, so they arrive at the same moment.
 */
import { useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { TileLetter } from '@/features/tile-sets';
import { between } from '@/ui/animation/between';
import { easings } from '@/ui/animation/easings';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import type { TileChoice } from './TileDraft';

interface Place {
  readonly x: number;
  readonly y: number;
  readonly width: number;
}

export interface TileFlightProps {
  tile: TileChoice;
  customTilesetId: string | undefined;
  /** Both in the container's own points. */
  from: Place;
  to: Place;
}

const kDuration = 300;

/** The chosen tile on its way to the rack, where the board takes over. */
export const TileFlight = ({ tile, customTilesetId, from, to }: TileFlightProps) => {
  const [way] = useState(() => new Animated.Value(0));
  useMountEffect(() => {
    const timing = { toValue: 1, duration: kDuration, easing: easings.inOutCubic, useNativeDriver: true };
    const flight = Animated.timing(way, timing);
    flight.start();
    return () => flight.stop();
  });
  const scale = to.width / from.width;
  // It shrinks around its middle.
  const shift = (to.width - from.width) / 2;
  // Scaling from 84 to 44 around the middle pulls the left edge in by 20, and the shift of -20
  // makes up for it. Both moves stand before the scale, or they would be scaled too.
  const transform = [
    { translateX: between(way, 0, to.x - from.x + shift) },
    { translateY: between(way, 0, to.y - from.y + shift) },
    { scale: between(way, 1, scale) },
  ];
  return (
    <Animated.View style={[styles.tile, { left: from.x, top: from.y, transform }]}>
      <TileLetter
        letter={tile.letter}
        value={tile.tile_value}
        isBlank={tile.letter === ''}
        tileSize={from.width}
        customTilesetId={customTilesetId}
      />
    </Animated.View>
  );
};

const styles = StyleSheet.create({ tile: { position: 'absolute', pointerEvents: 'none' } });
