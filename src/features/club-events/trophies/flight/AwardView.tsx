/*
 * Draws one award of the flight: its trophies around the place where they were won, and two to
 * four... lines of text beside them.
 */
import type { ReactNode } from 'react';
import { Animated, type HostInstance, StyleSheet, View } from 'react-native';
import type { Point } from '@/ui/rewards/flightPath';
import { type Area, placeOfLines } from './flightPlaces';
import { kDoobersWidth, TrophyDoober } from './TrophyDoober';
import { kLineGap, kTextWidth, TrophyHudBoostText, TrophyHudDetailText } from './TrophyHudTexts';
import type { TrophyInfoText } from './trophyInfo';
import type { MovingAward, MovingLine } from './TrophyRun';

/**
 * `award` and `text` have to belong to the same award. `point` is the middle of the trophies' box
 * across but its top downwards: with x at 200 the box, 120 wide, begins at 140.
 */
interface AwardViewProps {
  award: MovingAward;
  text: TrophyInfoText;
  point: Point;
  area: Area;
  setDoober: (place: HostInstance | null, index: number) => void;
}

/** The trophies of one award, and what they are for. */
export const AwardView = ({ award, text, point, area, setDoober }: AwardViewProps) => (
  <View style={StyleSheet.absoluteFill}>
    <View style={[styles.doobers, { left: point.x - kDoobersWidth / 2, top: point.y }]}>
      {award.doobers.map(({ opacity, ...moving }, index) => (
        <TrophyDoober
          key={index}
          index={index}
          setRef={setDoober}
          style={{ opacity, transform: transformOf(moving) }}
        />
      ))}
    </View>
    <View style={[styles.lines, placeOfLines(point, area)]}>
      {text.source !== undefined && (
        <Line {...award.source}>
          <TrophyHudDetailText text={text.source} />
        </Line>
      )}
      <Line {...award.description}>
        <TrophyHudDetailText text={text.description} />
      </Line>
      {text.boost !== undefined && (
        <Line {...award.boost}>
          <TrophyHudBoostText text={text.boost} />
        </Line>
      )}
    </View>
  </View>
);

/**
 * Lines move only up and down, so `translateX` is left out for them; trophies bring it along.
 */
type Moving = Pick<MovingLine, 'scale' | 'translateY'> & { translateX?: Animated.Value };

/**
 * The order matters: with the scale last, distances stay as they are while a trophy shrinks. With
 * the scale first, a way of 100 points would cover only 50 at half size.
 */
const transformOf = ({ translateX, translateY, scale }: Moving) => [
  ...(translateX ? [{ translateX }] : []),
  { translateY },
  { scale },
];

/**
 * Opacity is taken out because it is a style of its own, while the remaining values all go into
 * the transform.
 */
const Line = ({ opacity, children, ...moving }: MovingLine & { children: ReactNode }) => (
  <Animated.View style={{ opacity, transform: transformOf(moving) }}>{children}</Animated.View>
);

const styles = StyleSheet.create({
  doobers: { position: 'absolute', width: kDoobersWidth },
  lines: { position: 'absolute', width: kTextWidth, gap: kLineGap },
});
