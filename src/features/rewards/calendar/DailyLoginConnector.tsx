import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { between } from '@/ui/animation/between';
import { easings } from '@/ui/animation/easings';
import { AccentColors, NeutralColors } from '@/ui/theme/tokens';
import { DailyLoginBonusConstants, DailyLoginStatus } from './DailyLoginBonusConstants';

export enum DailyLoginConnectorSide {
  Left,
  Right,
}

interface DailyLoginConnectorProps {
  isFirst: boolean;
  isLast: boolean;
  side: DailyLoginConnectorSide;
  status: DailyLoginStatus;
}

const { connectorDuration, connectorWidth } = DailyLoginBonusConstants;
const { Available, Collected, LastCollected } = DailyLoginStatus;
const { Left, Right } = DailyLoginConnectorSide;

const isFull = (side: DailyLoginConnectorSide, status: DailyLoginStatus) =>
  status === Collected || (side === Left && status === LastCollected);

/** Half of the line from one day to the next. It runs on into a day that has just been claimed. */
export const DailyLoginConnector = ({ isFirst, isLast, side, status }: DailyLoginConnectorProps) => {
  const [fill] = useState(() => new Animated.Value(isFull(side, status) ? 1 : 0));
  const before = useRef(status);
  const showStatus = useEffectEvent(() => {
    const previous = before.current;
    before.current = status;
    const leaves = side === Right && previous === LastCollected && status === Collected;
    const arrives = side === Left && previous === Available && status === LastCollected;
    if (!leaves && !arrives) return fill.setValue(isFull(side, status) ? 1 : 0);
    fill.setValue(0);
    const line = Animated.timing(fill, {
      toValue: 1,
      duration: connectorDuration,
      delay: arrives ? connectorDuration : 0,
      easing: easings.linear,
      useNativeDriver: true,
    });
    line.start();
    return () => line.stop();
  });
  useEffect(() => showStatus(), [status]);

  if ((isFirst && side === Left) || (isLast && side === Right)) return null;
  return (
    <View style={[styles.half, side === Left ? styles.left : styles.right]}>
      <View style={styles.dots}>
        {[0, 1, 2].map(dot => (
          <View key={dot} style={styles.dot} />
        ))}
      </View>
      <Animated.View style={[styles.line, { transform: [{ scaleX: between(fill, 0, 1) }] }]} />
    </View>
  );
};

const styles = StyleSheet.create({
  half: { position: 'absolute', top: '50%', width: connectorWidth, height: 4, marginTop: -2, pointerEvents: 'none' },
  left: { left: 0 },
  right: { right: 0 },
  dots: { flexDirection: 'row', justifyContent: 'space-around', width: '100%', marginTop: 1 },
  dot: { width: 2, height: 2, borderRadius: 1, backgroundColor: NeutralColors.white },
  line: {
    position: 'absolute',
    top: 1,
    width: '100%',
    height: 3,
    transformOrigin: 'left',
    backgroundColor: AccentColors.leaf,
  },
});
