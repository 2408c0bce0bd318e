import { useEffect, useRef, type ReactNode } from 'react';
import {
  Animated,
  Pressable,
  StyleSheet,
  View,
  type GestureResponderEvent,
  type HostInstance,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { between } from '../animation/between';
import { PressContext } from '../controls/PressContext';
import type { PressHandler } from '../controls/TouchableHandle';
import { usePress, type PressProps } from '../controls/usePress';
import { HitSlop } from '../platform/HitSlop';
import { kStandardButtonDisabledOpacity, kStandardButtonPressedScale } from './standardButtonTables';

export interface StandardButtonProps extends Omit<PressProps, 'delayPressIn' | 'delayPressOut' | 'disabled'> {
  disabled?: boolean | undefined;
  /** Receives the outer view. */
  setButtonRef?: ((view: HostInstance | null) => void) | undefined;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * The press handling of all standard buttons. The action runs on the tick after the press; from the press on, and for a
 * second or `debounceDuration`, further ones are refused.
 */
export function StandardButton({ onPress, setButtonRef, style, children, ...props }: StandardButtonProps) {
  const { pressable, pressed } = usePress({ ...props, onPress: useNextTick(onPress) }, {});
  const scale = between(pressed, 1, kStandardButtonPressedScale);
  return (
    <PressContext value={pressed}>
      <View ref={setButtonRef} style={[styles.place, style]}>
        <Pressable {...pressable} style={[styles.pressable, props.disabled && styles.disabled]}>
          <HitSlop slop={pressable.hitSlop} />
          <Animated.View style={[styles.content, { transform: [{ scale }] }]}>{children}</Animated.View>
        </Pressable>
      </View>
    </PressContext>
  );
}

/** Puts a press off to the next tick. When the button has gone by then, nothing runs. */
function useNextTick(onPress: PressHandler | undefined): PressHandler | undefined {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  return onPress && ((event: GestureResponderEvent | null) => void (timer.current = setTimeout(onPress, 0, event)));
}

const styles = StyleSheet.create({
  /** However wide its place is, only the button itself can be pressed. */
  place: { alignItems: 'center', maxWidth: '100%' },
  pressable: { flexDirection: 'row', maxWidth: '100%' },
  disabled: { opacity: kStandardButtonDisabledOpacity },
  content: { flexDirection: 'row', maxWidth: '100%' },
});
