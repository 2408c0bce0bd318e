import { type Ref, useImperativeHandle, useState } from 'react';
import { Animated, type ColorValue, StyleSheet } from 'react-native';
import { easings } from '../../animation/easings';
import { FontNames, Fonts } from '../../theme/tokens';
import { Tooltip } from '../../tooltip/bubbles/Tooltip';

export interface BottomGameboardDrawerTooltipHandle {
  startAnimation(): void;
}

export interface BottomGameboardDrawerTooltipProps {
  text: string;
  color: ColorValue;
  onLayoutHeight?: (height: number) => void;
  ref?: Ref<BottomGameboardDrawerTooltipHandle>;
}

const kDuration = 300;

/** A banner on top of a drawer that points at its content. It waits unseen until it is started. */
export const BottomGameboardDrawerTooltip = ({
  text,
  color,
  onLayoutHeight,
  ref,
}: BottomGameboardDrawerTooltipProps) => {
  const [opacity] = useState(() => new Animated.Value(0));
  // Measured at its full size, it grows from nothing only once it starts.
  const [scale] = useState(() => new Animated.Value(1));
  useImperativeHandle(ref, () => ({
    startAnimation() {
      scale.setValue(0);
      const timing = { toValue: 1, duration: kDuration, easing: easings.ease, useNativeDriver: true };
      Animated.parallel([opacity, scale].map(value => Animated.timing(value, timing))).start();
    },
  }));
  return (
    <Animated.View style={[styles.place, { opacity, transform: [{ scale }] }]}>
      <Tooltip
        arrowPosition="bottom"
        arrowAlignment="center"
        arrowStyle={[styles.arrow, { borderTopColor: color }]}
        backgroundStyle={[styles.background, { backgroundColor: color }]}
        style={styles.bubble}
        tooltipText={text}
        tooltipTextStyle={styles.text}
        onLayoutHeight={onLayoutHeight}
      />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0, width: '100%' },
  bubble: { width: '100%' },
  background: { alignItems: 'center', width: '100%', paddingVertical: 10, borderRadius: 0 },
  arrow: { marginTop: 0, borderLeftWidth: 9, borderRightWidth: 9, borderTopWidth: 9 },
  text: { ...Fonts.label3, fontFamily: FontNames.museo500, textAlign: 'center' },
});
