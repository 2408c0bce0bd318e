import { type ReactNode, useEffect, useEffectEvent, useId, useState } from 'react';
import { Animated, Image, StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg';
import { Images } from '@/assets/images';
import { between } from '../animation/between';
import { CustomEasing, easings } from '../animation/easings';
import { isMotionReduced } from '../animation/reducedMotion';
import { FittingText } from '../platform/FittingText';
import { FontNames, motion, NeutralColors, RibbonColors } from '../theme/tokens';

interface RibbonProps {
  look: keyof typeof RibbonColors;
  /** Across the whole card. Without it the ribbon covers only the card's end. */
  text?: string | undefined;
  /** A time, below the text. */
  note?: string | undefined;
  /** What is left to read while the ribbon is folded. */
  shortText: string;
  /** At the ribbon's end, at most 58 points wide. */
  icon: ReactNode;
  /** How far what lies below the card has scrolled: the ribbon folds on the way. */
  scrollPosition: Animated.Value;
}

const kHeight = 42;
/** How far it reaches around the card's edge. */
const kAround = 7;
const kBack = 4;
/** How deep the notch at its other end is. */
const kNotch = 13;
/** How long it is when it is folded, in windows of usual and of small width. */
const [kFolded, kFoldedNarrow] = [152, 144];
const kNarrow = 350;
/** The list has scrolled so far when the ribbon is folded. */
const kFoldedAt = 100;

/** From 0 to 1 while the ribbon folds, for what it has covered. */
export const ribbonFold = (scrollPosition: Animated.Value) =>
  scrollPosition.interpolate({ inputRange: [0, kFoldedAt], outputRange: [0, 1], extrapolate: 'clamp' });

/** How much of the card it covers at least, in points. */
export const useFoldedRibbon = () => (useWindowDimensions().width < kNarrow ? kFoldedNarrow : kFolded);

/** Lies around the right edge of a card, to tell of what waits there. Its place is the card's, which draws its left end over it. */
export function Ribbon({ look, text, note, shortText, icon, scrollPosition }: RibbonProps) {
  const [width, setWidth] = useState(0);
  const folded = useFoldedRibbon();
  const { unrolled, hop } = useEntrance(width > 0, text !== undefined);
  const fold = ribbonFold(scrollPosition);
  const hidden = Math.max(width - folded, 0);
  const end = text ? 0 : hidden;
  const unroll = between(unrolled, isMotionReduced() ? end : width, end);
  const slide = text ? Animated.add(unroll, between(fold, 0, hidden)) : unroll;
  const colours = { color: RibbonColors[look].text };
  const isThere = { opacity: unrolled };
  return (
    <View pointerEvents="none" onLayout={({ nativeEvent: { layout } }) => setWidth(layout.width)} style={styles.place}>
      <View style={styles.clip}>
        {width > 0 && (
          <Animated.View style={[isThere, { transform: [{ translateX: slide }] }]}>
            <Band look={look} width={width} />
          </Animated.View>
        )}
      </View>
      {text !== undefined && (
        <Animated.View style={[styles.texts, { opacity: Animated.multiply(unrolled, fades(fold, 0, 0.5, 1, 0)) }]}>
          <FittingText numberOfLines={1} maxFontSizeMultiplier={kLargest} style={[styles.text, colours]}>
            {text}
          </FittingText>
          {note !== undefined && (
            <View style={styles.note}>
              <Image source={Images.icon_clock_normal} tintColor={colours.color} style={styles.clock} />
              <FittingText numberOfLines={1} maxFontSizeMultiplier={kLargest} style={[styles.noteText, colours]}>
                {note}
              </FittingText>
            </View>
          )}
        </Animated.View>
      )}
      <Animated.View
        accessible={text === undefined}
        style={[
          styles.short,
          { width: folded - kNotch - kBeforeIcon - 6 },
          { opacity: text === undefined ? unrolled : Animated.multiply(unrolled, fades(fold, 0.5, 1, 0, 1)) },
        ]}
      >
        <FittingText numberOfLines={1} maxFontSizeMultiplier={kLargest} style={[styles.text, colours]}>
          {shortText}
        </FittingText>
      </Animated.View>
      <Animated.View style={[styles.icon, isThere, hop]}>{icon}</Animated.View>
    </View>
  );
}

const fades = (fold: ReturnType<typeof ribbonFold>, start: number, end: number, from: number, to: number) =>
  fold.interpolate({ inputRange: [start, end], outputRange: [from, to], extrapolate: 'clamp' });

const kUnroll = 300;
/** Each step of the hop. */
const kHop = 300;
const kHopHeight = 4;
const kSquashed = 0.8;

const move = (value: Animated.Value, toValue: number, duration = kHop, easing = CustomEasing.inOutCubic) =>
  Animated.timing(value, { toValue, duration, easing, useNativeDriver: true, isInteraction: false });

/** What stands on the ribbon crouches, and hops twice. */
const hopTwice = (height: Animated.Value, stretch: Animated.Value) =>
  Animated.sequence([
    move(stretch, kSquashed),
    Animated.parallel([move(stretch, 1), Animated.sequence([Animated.delay(20), move(height, 1)])]),
    Animated.parallel([
      Animated.sequence([Animated.delay(80), ...[kSquashed, 1, kSquashed, 1].map(to => move(stretch, to))]),
      Animated.sequence([0, 1, 0].map(to => move(height, to))),
    ]),
  ]);

/** It unrolls. On a whole one the icon then calls for the player. */
function useEntrance(isMeasured: boolean, isWhole: boolean) {
  const [{ height, stretch, unrolled }] = useState(() => ({
    height: new Animated.Value(0),
    stretch: new Animated.Value(1),
    unrolled: new Animated.Value(0),
  }));
  const enter = useEffectEvent(() => {
    if (!isMeasured) return;
    const isReduced = isMotionReduced();
    const unroll = move(unrolled, 1, isReduced ? motion.reducedMotion.duration : kUnroll, easings.outCubic);
    const entrance = isReduced || !isWhole ? unroll : Animated.sequence([unroll, hopTwice(height, stretch)]);
    entrance.start();
    return () => entrance.stop();
  });
  useEffect(() => enter(), [isMeasured]);
  return { unrolled, hop: { transform: [{ translateY: between(height, 0, -kHopHeight) }, { scaleY: stretch }] } };
}

/** The face, a darker back below it, and the corner where it goes around the card's edge. */
function Band({ look, width }: { look: RibbonProps['look']; width: number }) {
  const id = useId();
  const { back, face } = RibbonColors[look];
  const outline = (right: number, top: number) =>
    `M0 ${top}H${right}V${top + kHeight}H0L${kNotch} ${top + kHeight / 2}Z`;
  return (
    <Svg width={width} height={kHeight + kAround}>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={face[0]} />
          <Stop offset="1" stopColor={face[1]} />
        </LinearGradient>
      </Defs>
      <Path d={outline(width - kAround, kBack)} fill={back} />
      <Path d={`M${width - kAround} ${kHeight - 0.5}H${width}L${width - kAround} ${kHeight + kAround}Z`} fill={back} />
      <Path d={outline(width, 0)} fill={`url(#${id})`} />
      <Rect x={1} width={width - 1} height={2} fill={NeutralColors.white} fillOpacity={0.4} />
    </Svg>
  );
}

/** From the ribbon's end to the widest icon, with some air. */
const kBeforeIcon = 72;
/** Two lines of text must fit into the ribbon. */
const kLargest = 1.1;

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    top: 8,
    right: -kAround,
    left: 44,
    height: kHeight + kAround,
  },
  clip: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  texts: { position: 'absolute', top: 0, right: kBeforeIcon, left: 32, height: kHeight, justifyContent: 'center' },
  short: { position: 'absolute', top: 0, right: kBeforeIcon, height: kHeight, justifyContent: 'center' },
  text: { fontFamily: FontNames.museo900, fontSize: 19, lineHeight: 21 },
  note: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  clock: { width: 13, height: 13, resizeMode: 'contain' },
  noteText: { flexShrink: 1, fontFamily: FontNames.museo500, fontSize: 14, lineHeight: 16 },
  icon: {
    position: 'absolute',
    right: 8,
    bottom: kAround + 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    minWidth: 50,
    transformOrigin: 'bottom',
  },
});
