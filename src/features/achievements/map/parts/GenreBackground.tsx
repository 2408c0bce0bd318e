/*
 * Draws the distant scenery of one stretch from a fixed table of rows, coloured by the stretch's
 * ground. Each shape becomes a plain view through styleOf, and a gradient over each row fades its
 * lower part into the sky colour. The whole stack moves as one inside ScrollAnimationView, by a
 * parallax worked out from the scroll data.
 */
import { memo, useMemo } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Gradient } from '@/ui/layout/Gradient';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { type GroundColours, LevelMapColors } from '../featureColours';
import { mapConfig } from '../mapConfig';
import { parallaxOf, type ScrollData } from '../scrollAnimations';
import { ScrollAnimationView } from './ScrollAnimationView';

/** One of the shapes of a row. Its place is that of its centre, in shares of the row’s width and height. */
interface Shape {
  readonly kind: 'hill' | 'peak' | 'sun';
  readonly x: number;
  readonly y: number;
  /** In points. */
  readonly size: number;
  readonly tone: 'far' | 'near' | 'sun';
}

const hill = (x: number, y: number, size: number, tone: Shape['tone'] = 'far'): Shape => ({
  kind: 'hill',
  x,
  y,
  size,
  tone,
});
const peak = (x: number, y: number, size: number, tone: Shape['tone'] = 'far'): Shape => ({
  kind: 'peak',
  x,
  y,
  size,
  tone,
});
const sun = (x: number, y: number, size: number): Shape => ({ kind: 'sun', x, y, size, tone: 'sun' });

/**
 * Five rows of 333 points fill 1665 of the stretch's 1820; packed to the lower end, they leave the
 * top 155 without shapes. Within a row later shapes cover earlier ones, so the sun and far shapes
 * come before the near ones.
 */
const rows: readonly (readonly Shape[])[] = [
  [sun(0.78, 0.3, 120), peak(0.72, 0.86, 230), hill(0.1, 0.95, 230, 'near')],
  [hill(0.25, 0.8, 260), hill(0.95, 0.95, 240, 'near')],
  [peak(0.2, 0.85, 240), peak(0.5, 0.95, 200, 'near')],
  [hill(0.85, 0.75, 250), hill(0.2, 0.98, 250, 'near')],
  [peak(0.85, 0.85, 220), hill(0.35, 0.98, 280, 'near')],
];

const { BACKGROUND_ROW_HEIGHT: kRow, GENRE_TOTAL_HEIGHT, PARALLAX_BACKGROUND } = mapConfig;

/**
 * Turns a centre into the upper left corner that the layout needs. On a map 414 wide, the sun at
 * 0.78 and 0.3 with size 120 gets left 322.92 - 60 = 262.92 and top 99.9 - 60 = 39.9. A peak is a
 * rounded square stood on its corner; a hill is a circle stretched sideways, so one of 260 is 442
 * wide.
 */
function styleOf({ kind, size, tone, x, y }: Shape, colours: GroundColours, width: number): ViewStyle {
  return {
    position: 'absolute',
    top: y * kRow - size / 2,
    left: x * width - size / 2,
    width: size,
    height: size,
    borderRadius: kind === 'peak' ? size * 0.14 : size / 2,
    backgroundColor: tone === 'sun' ? LevelMapColors.sun : colours[tone],
    transform: kind === 'peak' ? [{ rotate: '45deg' }] : kind === 'hill' ? [{ scaleX: 1.7 }] : [],
  };
}

/** Lies below the lowest stretch’s first row, and above the highest one’s last. */
const kBeyond = 4;

interface GenreBackgroundProps {
  colours: GroundColours;
  mapWidth: number;
  scrollData: ScrollData;
}

/** Hills behind hills, which lose themselves in the haze. They lag behind the road. */
export const GenreBackground = memo(function GenreBackground({ colours, mapWidth, scrollData }: GenreBackgroundProps) {
  const config = useMemo(() => [parallaxOf(PARALLAX_BACKGROUND, scrollData)], [scrollData]);
  // The opacity is appended to the string, so the sky must be a six-digit hex colour. Both ends
  // share one hue, and only the opacity changes along the fade.
  const haze = [colours.sky + HexOpacity(0), colours.sky];
  return (
    <ScrollAnimationView config={config} scrollData={scrollData} style={styles.rows}>
      {rows.map((shapes, index) => (
        <View key={index} style={styles.row}>
          {shapes.map((shape, place) => (
            <View key={place} style={styleOf(shape, colours, mapWidth)} />
          ))}
          <Gradient colors={haze} locations={kHaze} style={StyleSheet.absoluteFill} />
        </View>
      ))}
    </ScrollAnimationView>
  );
});

/**
 * Shares of the row's height: the haze starts about 150 points down and is solid from about 323,
 * which hides where the row cuts off its shapes.
 */
const kHaze = [0.45, 0.97];

const styles = StyleSheet.create({
  rows: {
    position: 'absolute',
    right: 0,
    bottom: -kBeyond,
    left: 0,
    height: GENRE_TOTAL_HEIGHT,
    justifyContent: 'flex-end',
    pointerEvents: 'none',
  },
  row: { height: kRow, overflow: 'hidden' },
});
