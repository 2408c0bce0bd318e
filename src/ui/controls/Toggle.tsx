/*
 * Draws an on/off switch whose owner holds the value: a press asks for the opposite, and the knob
 * moves when `value` comes back changed. Until that first happens plain views are drawn, with no
 * animated value behind them. From then on an animated version takes over for as long as the
 * switch is mounted. Both have to look alike at rest, or the exchange would be seen.
 */
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { between } from '../animation/between';
import { easings } from '../animation/easings';
import { useAnimatedToggle } from '../animation/useAnimatedToggle';
import { linearGradient } from '../theme/linearGradient';
import { NeutralColors, SettingsColors, spacing } from '../theme/tokens';
import { BetterTouchableOpacity } from './BetterTouchableOpacity';

/** Milliseconds in which a second change cannot follow the first. */
const kRest = 300;
/**
 * What the knob travels: 52 of track less 26 of knob less 2 at either end. Off it covers 2 to 28,
 * on 24 to 50.
 */
const kWay = 22;
const kHeight = 30;
/** Given, since a touchable that has to measure itself first is drawn twice. */
const kBeyond = (spacing.touchTarget - kHeight) / 2;
/**
 * Adds only height, since the track is wider than it is high.
 */
const hitSlop = { top: kBeyond, bottom: kBeyond };
const movement = { duration: 150, easing: easings.outQuad };

interface ToggleProps {
  readonly value: boolean;
  /** Its owner decides whether `value` follows. */
  readonly onValueChange: (newValue: boolean) => void;
  readonly disabled?: boolean | undefined;
  readonly accessibilityLabel: string;
}

/** Turns something on and off. */
export function Toggle({ value, onValueChange, disabled, accessibilityLabel }: ToggleProps) {
  // The value at mounting, kept without a setter. The moving switch is mounted when `value` has
  // changed already, so it has to be told where the knob stood before.
  const [first] = useState(value);
  const [hasMoved, setMoved] = useState(false);
  // Setting state while rendering makes React render again at once, before the children. The check
  // on `hasMoved` keeps this from repeating without end.
  if (!hasMoved && value !== first) setMoved(true);
  return (
    <BetterTouchableOpacity
      accessibilityRole="switch"
      accessibilityState={{ checked: value, disabled }}
      accessibilityLabel={accessibilityLabel}
      activeOpacity={1}
      debounceDuration={kRest}
      disabled={disabled}
      hitSlop={hitSlop}
      onPress={() => onValueChange(!value)}
    >
      {hasMoved ? <MovingSwitch first={first} isOn={value} /> : <StillSwitch isOn={value} />}
    </BetterTouchableOpacity>
  );
}

/** Settings come with dozens of switches, and players move one of them. */
const StillSwitch = ({ isOn }: { readonly isOn: boolean }) => (
  <View style={[styles.track, isOn && styles.on]}>
    <View style={[styles.knob, styles.face, isOn ? styles.knobOn : styles.knobOff]} />
  </View>
);

/** Looks the same wherever it stands still. */
function MovingSwitch({ first, isOn }: { readonly first: boolean; readonly isOn: boolean }) {
  // One value drives the lit track, the place of the knob and the colour beneath it: at 0.5 the
  // knob has gone 11 of 22 and both lit layers are half visible. Two discs, 2 below the face,
  // stand in for the still knob's shadow, so that its colours can blend.
  const progress = useAnimatedToggle(isOn, movement, movement, first);
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.lit, styles.on, { opacity: progress }]} />
      <Animated.View style={[styles.knob, { transform: [{ translateX: between(progress, 0, kWay) }] }]}>
        <View style={[styles.back, { backgroundColor: SettingsColors.knobBackOff }]} />
        <Animated.View style={[styles.back, { backgroundColor: SettingsColors.knobBackOn, opacity: progress }]} />
        <View style={styles.face} />
      </Animated.View>
    </View>
  );
}

/**
 * The two last digits are the alpha, 0x33 / 255 = 20%, so the colour before them must have six hex
 * digits. The lit layer repeats the shade because it covers that of the track.
 */
const shade = `inset 0 2px 0 ${NeutralColors.quillInk}33`;
const round = { width: 26, height: 26, borderRadius: 13 };

const styles = StyleSheet.create({
  track: { width: 52, height: kHeight, borderRadius: 15, backgroundColor: SettingsColors.off, boxShadow: shade },
  on: { backgroundColor: SettingsColors.on },
  lit: { ...StyleSheet.absoluteFill, borderRadius: 15, boxShadow: shade },
  knob: { position: 'absolute', top: 1, left: 2, ...round },
  knobOff: { boxShadow: `0 2px 0 ${SettingsColors.knobBackOff}` },
  knobOn: { boxShadow: `0 2px 0 ${SettingsColors.knobBackOn}`, transform: [{ translateX: kWay }] },
  back: { position: 'absolute', top: 2, ...round },
  face: { ...round, backgroundImage: linearGradient(SettingsColors.knob) },
});
