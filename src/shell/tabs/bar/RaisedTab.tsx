import type { ReactNode } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { between } from '@/ui/animation/between';
import { easings, elasticOutStrict } from '@/ui/animation/easings';
import { useAnimatedToggle } from '@/ui/animation/useAnimatedToggle';
import { useTransition } from '@/ui/animation/useTransition';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { linearGradient } from '@/ui/theme/linearGradient';
import { StyleCache } from '@/ui/theme/StyleCache';
import { layout, semantic, velvetShadows } from '@/ui/theme/tokens';

interface RaisedTabProps {
  focused: boolean;
  style?: StyleProp<ViewStyle>;
  /** The tab's icon with its badge. */
  children: ReactNode;
}

/** A tab that rises out of the bar on a round piece while it is focused. */
export const RaisedTab = ({ focused, style, children }: RaisedTabProps) => (
  <View style={[styles.root, style]}>
    <Circle focused={focused} />
    {focused && <Glow />}
    <IconGroup focused={focused}>{children}</IconGroup>
  </View>
);

const circleIn = { duration: 500, easing: elasticOutStrict(0.5, 0.5) };
const circleOut = { duration: 160, easing: easings.inQuad };

function Circle({ focused }: { focused: boolean }) {
  const shown = useAnimatedToggle(focused, circleIn, circleOut);
  const { raised, velvet, velvetBack } = SkuUtils.getColours();
  const { circle } = pieces.getOrCreateStyle(linearGradient(raised), velvet[0], velvetBack);
  const opacity = shown.interpolate({ inputRange: [0, 0.4], outputRange: [0, 1], extrapolate: 'clamp' });
  const scale = between(shown, 0.5, 1);
  return <Animated.View style={[circle, { opacity, transform: [{ scale }] }]} />;
}

const glowIn = { duration: 650, easing: elasticOutStrict(0.9, 0.28) };
const glowOut = { duration: 400, easing: (t: number) => 1 - Math.cos((t * Math.PI) / 2) };

/** A light that flashes up behind the icon once. */
function Glow() {
  const size = useTransition({}, glowIn);
  const time = useTransition({}, glowOut);
  const scale = between(size, 0.9, 1.15);
  const opacity = between(time, 1, 0);
  return <Animated.View pointerEvents="none" style={[styles.glow, { opacity, transform: [{ scale }] }]} />;
}

const growth = { delay: 50, duration: 700, easing: elasticOutStrict(0.7, 0.45) };
const shrinking = { delay: 50, duration: 600, easing: elasticOutStrict(0.4, 0.38) };
const rise = { duration: 500, easing: elasticOutStrict(0.6, 0.4) };
const fall = { delay: 50, duration: 200, easing: easings.outQuad };

function IconGroup({ focused, children }: Omit<RaisedTabProps, 'style'>) {
  const size = useAnimatedToggle(focused, growth, shrinking);
  const height = useAnimatedToggle(focused, rise, fall);
  const scale = between(size, 1, kFocusedScale);
  const translateY = between(height, kLow, kHigh);
  return (
    <Animated.View style={{ transform: [{ scale }] }}>
      <Animated.View style={{ transform: [{ translateY }] }}>{children}</Animated.View>
    </Animated.View>
  );
}

const kFocusedScale = 1.4;
/** How far the icon stands from the middle of its box, which itself sits a little above the middle of the bar. */
const kLow = 6;
const kHigh = -6;

const kDiameter = 62;
const kGlow = 80;
const kRim = 5;
/** The middle of the raised circle, measured from the upper edge of the bar. */
const kCircleCentre = 14.5;

const { rewardLight: light } = semantic;

const styles = StyleSheet.create({
  root: {
    alignItems: 'center',
    justifyContent: 'center',
    width: kDiameter,
    height: layout.tabBarHeight,
    paddingBottom: 12,
  },
  glow: {
    position: 'absolute',
    top: kCircleCentre - kGlow / 2,
    left: (kDiameter - kGlow) / 2,
    width: kGlow,
    height: kGlow,
    backgroundImage: `radial-gradient(circle at 50% 50%, ${light}E6, ${light}00 ${kGlow / 2}px)`,
  },
});

const pieces = new StyleCache((backgroundImage: string, rim: string, back: string) =>
  StyleSheet.create({
    circle: {
      position: 'absolute',
      top: kCircleCentre - kDiameter / 2,
      left: 0,
      width: kDiameter,
      height: kDiameter,
      borderRadius: kDiameter / 2,
      backgroundImage,
      boxShadow: `${velvetShadows.raisedTab(back)}, 0 0 0 ${kRim}px ${rim}`,
    },
  }),
);
