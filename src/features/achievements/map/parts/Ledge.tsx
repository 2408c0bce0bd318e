/*
 * Draws a ledge and the rock under it as two views that hang from the same side of the map. Their
 * styles come from a cache shared by all ledges, built from colours, side and width; the upper
 * edge differs from book to book and is therefore added at render.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { StyleCache } from '@/ui/theme/StyleCache';
import { NeutralColors } from '@/ui/theme/tokens';
import type { GroundColours } from '../featureColours';

interface LedgeProps {
  colours: GroundColours;
  isLeft: boolean;
  mapWidth: number;
  /** Its upper edge. */
  top: number;
}

/** A ledge that a book lies on. It comes out of the side of the map. */
export const Ledge = memo(function Ledge({ colours, isLeft, mapWidth, top }: LedgeProps) {
  const styles = cache.getOrCreateStyle(colours, isLeft, mapWidth);
  // The rock comes first, so that the ledge covers its upper 20 points and no gap shows between
  // them.
  return (
    <>
      <View style={[styles.rock, { top: top + 12 }]} />
      <View style={[styles.ledge, { top }]} />
    </>
  );
});

/**
 * Both shapes start this far outside the map, which hides the ledge's rounded outer end, whose
 * radius is 16. The widths add it back: at 414 points, 252.54 of the ledge stay visible.
 */
const kOutside = 30;

const cache = new StyleCache(({ ledge, ledgeBack, rock }: GroundColours, isLeft: boolean, mapWidth: number) => {
  const side = isLeft ? 'left' : 'right';
  return StyleSheet.create({
    ledge: {
      position: 'absolute',
      [side]: -kOutside,
      width: mapWidth * 0.61 + kOutside,
      height: 32,
      borderRadius: 16,
      backgroundColor: ledge,
      boxShadow: `0 8px 0 ${ledgeBack}, inset 0 2.5px 0 ${NeutralColors.white}`,
    },
    rock: {
      position: 'absolute',
      [side]: -kOutside,
      width: mapWidth * 0.47 + kOutside,
      height: 92,
      [isLeft ? 'borderBottomRightRadius' : 'borderBottomLeftRadius']: 70,
      backgroundColor: rock,
    },
  });
});
