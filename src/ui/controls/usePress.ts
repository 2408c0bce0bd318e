import { type Ref, type RefObject, useImperativeHandle, useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, type HostInstance, type PressableProps } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { motionTiming } from '../animation/easings';
import { useMountEffect } from '../hooks/useMountEffect';
import { useTouchTarget } from '../platform/HitSlop';
import { lastPress } from '../platform/lastPress';
import { beginUnlessAsked } from '../popups/beginUnlessAsked';
import { PressWatch } from './PressWatch';
import type { PressHandler, TouchableHandle } from './TouchableHandle';

/** What all touchables take, besides the properties of a `Pressable`. */
export interface PressProps extends Omit<
  PressableProps,
  'onPress' | 'onPressIn' | 'onPressOut' | 'style' | 'children'
> {
  onPress?: PressHandler | undefined;
  onPressIn?: PressHandler | undefined;
  onPressOut?: PressHandler | undefined;
  /** How long after a press the touchable refuses further ones, in milliseconds; 0 accepts each. */
  debounceDuration?: number | undefined;
  /** Delays of the pressed look, in milliseconds. */
  delayPressIn?: number | undefined;
  delayPressOut?: number | undefined;
  ref?: Ref<TouchableHandle> | undefined;
}

interface PressOptions {
  /** Told of every press-in and press-out with `{ pressed }`. */
  event?: string;
  /** The least time for which the pressed look stays, in milliseconds. */
  leastTime?: number | undefined;
  /** For a look that does not follow `pressed`. */
  onLookChange?: (isPressed: boolean) => void;
}

/** Only the browser's `Pressable` waits before it reports a press, and only it knows this property. */
const atOnce = { delayPressIn: 0 } as PressableProps;

/** What readers pass over repeats a button beside or inside it: the keyboard has one stop for both. */
const besideKeyboard = { tabIndex: -1 } as const;

/** For callers that press the touchable themselves, or have it refuse presses. */
function useTouchableHandle(
  ref: PressProps['ref'],
  view: RefObject<HostInstance | null>,
  onPress: PressHandler,
  watch: PressWatch,
): void {
  useImperativeHandle(ref, () => ({
    onPress,
    startDebounce: watch.startDebounce,
    endDebounce: watch.endDebounce,
    get view() {
      return view.current;
    },
  }));
}

/** The press handling that all touchables share. Spread `pressable` onto the view and let the look follow `pressed`. */
export function usePress(props: PressProps, { event, leastTime, onLookChange }: PressOptions) {
  const {
    onPress,
    onPressIn,
    onPressOut,
    onLongPress,
    debounceDuration = 1000,
    delayPressIn = 0,
    delayPressOut = 0,
    ref,
    onLayout,
    hitSlop,
    ...rest
  } = props;
  const touchTarget = useTouchTarget({ hitSlop, onLayout });
  const view = useRef<HostInstance>(null);
  const [watch] = useState(() => new PressWatch());
  const [pressed] = useState(() => new Animated.Value(0));

  const publish = (isPressed: boolean) => {
    watch.setDown(isPressed);
    if (event) DependencyContainer.get(ServiceTypes.EventEmitter).emit(event, { pressed: isPressed });
  };
  const look = (isPressed: boolean) => () => {
    Animated.timing(pressed, { toValue: isPressed ? 1 : 0, ...motionTiming('press'), isInteraction: false }).start();
    onLookChange?.(isPressed);
  };
  const press: PressHandler = pressEvent => {
    if (!onPress || props.disabled || watch.isDebouncing) return;
    lastPress.view = view;
    beginUnlessAsked(() => onPress(pressEvent));
    if (debounceDuration) watch.startDebounce(debounceDuration);
  };

  useMountEffect(() => {
    watch.mount();
    return () => {
      if (watch.isDown) publish(false);
      watch.unmount();
      pressed.stopAnimation();
    };
  });
  useTouchableHandle(ref, view, press, watch);

  const pressable: PressableProps & { ref: typeof view } = {
    accessibilityRole: 'button',
    ...atOnce,
    ...((props.accessible === false || props['aria-hidden']) && besideKeyboard),
    ...rest,
    ref: view,
    ...touchTarget,
    onPress: press,
    onLongPress: onLongPress && (pressEvent => watch.isDebouncing || onLongPress(pressEvent)),
    onPressIn: (pressEvent: GestureResponderEvent) => {
      if (watch.isDebouncing) return;
      watch.showPressed(look(true), delayPressIn);
      publish(true);
      onPressIn?.(pressEvent);
    },
    onPressOut: (pressEvent: GestureResponderEvent) => {
      if (!watch.isDown) return;
      watch.showReleased(look(false), delayPressOut, leastTime);
      publish(false);
      onPressOut?.(pressEvent);
    },
  };
  return { pressable, pressed };
}
