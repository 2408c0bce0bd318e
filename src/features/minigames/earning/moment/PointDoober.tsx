import { Animated, StyleSheet, Text, View } from 'react-native';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { MeterColors } from '../../featureColours';
import { EventGood } from '../meter/EventGood';
import type { FlightPlan, Point } from './flights';
import { kPopUpAt, type PointFlight } from './PointFlight';

interface PointDooberProps {
  flight: PointFlight;
  plan: FlightPlan;
  /** The meter's shell. */
  target: Point;
  challengeId: number;
  size: number;
  /** The first of a word lies above the others. */
  order: number;
}

/** How far each pearl stays behind the shell, on its way from 0 to 2, and how large it is. */
const pearls = [
  [0.14, 11],
  [0.26, 9],
  [0.38, 7],
  [0.5, 5],
] as const;

/** One tile's points: a shell with its number, and pearls that follow it into the meter. */
export function PointDoober({ challengeId, flight, order, plan, size, target }: PointDooberProps) {
  const { start, tile } = plan;
  const at = { left: start.x - size / 2, top: start.y - size / 2, width: size, height: size, zIndex: -order };
  const scale = [{ scale: flight.scale }];
  return (
    <>
      {!isMotionReduced() &&
        pearls.map(([lag, pearl]) => (
          <Animated.View
            key={lag}
            style={[
              styles.pearl,
              { left: start.x - pearl / 2, top: start.y - pearl / 2, width: pearl, height: pearl, borderRadius: pearl },
              { opacity: trailOpacity(flight, lag), transform: wayOf(flight, plan, target, lag) },
            ]}
          />
        ))}
      <Animated.View
        style={[styles.point, at, { opacity: flight.opacity, transform: [...wayOf(flight, plan, target), ...scale] }]}
      >
        <EventGood challengeId={challengeId} kind="point" size={size} />
        <View style={styles.count}>
          <Text numberOfLines={1} allowFontScaling={false} style={styles.countText}>
            +{tile.points}
          </Text>
        </View>
      </Animated.View>
    </>
  );
}

/** From the tile to the place beside the word, and on into the meter. */
function wayOf({ progress }: PointFlight, { popUp, start }: FlightPlan, target: Point, lag = 0) {
  const along = (axis: 'x' | 'y') =>
    progress.interpolate({
      inputRange: [0, kPopUpAt + lag, 2 + lag],
      outputRange: [0, popUp[axis], target[axis] - start[axis]],
    });
  return [{ translateX: along('x') }, { translateY: along('y') }];
}

/** They show only on the way to the meter. */
const trailOpacity = ({ progress }: PointFlight, lag: number) =>
  progress.interpolate({
    inputRange: [0, kPopUpAt + lag, kPopUpAt + lag + 0.1, 1.85, 2],
    outputRange: [0, 0, 1 - lag, 1 - lag, 0],
    extrapolate: 'clamp',
  });

const styles = StyleSheet.create({
  point: { position: 'absolute', alignItems: 'center' },
  count: {
    position: 'absolute',
    bottom: -11,
    height: 22,
    paddingHorizontal: 8,
    borderWidth: 1.5,
    borderColor: NeutralColors.white,
    borderRadius: 11,
    backgroundColor: MeterColors.count,
  },
  countText: { fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 19, color: NeutralColors.white },
  pearl: {
    position: 'absolute',
    borderWidth: 1.5,
    borderColor: MeterColors.pearl,
    backgroundColor: NeutralColors.white,
  },
});
