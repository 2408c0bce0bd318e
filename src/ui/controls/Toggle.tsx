import { Animated, StyleSheet, View } from 'react-native';
import { between } from '../animation/between';
import { easings } from '../animation/easings';
import { useAnimatedToggle } from '../animation/useAnimatedToggle';
import { linearGradient } from '../theme/linearGradient';
import { NeutralColors, SettingsColors, spacing } from '../theme/tokens';
import { BetterTouchableOpacity } from './BetterTouchableOpacity';

/** Milliseconds in which a second change cannot follow the first. */
const kRest = 300;
const kWay = 22;
const kHeight = 30;
/** Given, since a touchable that has to measure itself first is drawn twice. */
const kBeyond = (spacing.touchTarget - kHeight) / 2;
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
  const progress = useAnimatedToggle(value, movement);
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
      <View style={[styles.track, { backgroundColor: SettingsColors.off }]}>
        <Animated.View style={[styles.lit, { opacity: progress }]} />
        <Animated.View style={[styles.knob, { transform: [{ translateX: between(progress, 0, kWay) }] }]}>
          <View style={[styles.back, { backgroundColor: SettingsColors.knobBackOff }]} />
          <Animated.View style={[styles.back, { backgroundColor: SettingsColors.knobBackOn, opacity: progress }]} />
          <View style={styles.face} />
        </Animated.View>
      </View>
    </BetterTouchableOpacity>
  );
}

const shade = `inset 0 2px 0 ${NeutralColors.quillInk}33`;
const round = { width: 26, height: 26, borderRadius: 13 };

const styles = StyleSheet.create({
  track: { width: 52, height: kHeight, borderRadius: 15, boxShadow: shade },
  lit: { ...StyleSheet.absoluteFill, borderRadius: 15, backgroundColor: SettingsColors.on, boxShadow: shade },
  knob: { position: 'absolute', top: 1, left: 2, ...round },
  back: { position: 'absolute', top: 2, ...round },
  face: { ...round, backgroundImage: linearGradient(SettingsColors.knob) },
});
