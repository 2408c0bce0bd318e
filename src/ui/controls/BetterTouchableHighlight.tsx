import { Children, cloneElement, isValidElement, type ReactNode, useState } from 'react';
import { Pressable, type HostInstance, type StyleProp, type ViewStyle } from 'react-native';
import { useMountEffect } from '../hooks/useMountEffect';
import { HitSlop } from '../platform/HitSlop';
import { HexOpacity } from '../theme/colourHelpers';
import { NeutralColors } from '../theme/tokens';
import { PressContext } from './PressContext';
import { usePress, type PressProps } from './usePress';

/** Published on the event bus with `{ pressed }` at every press-in and press-out of a `BetterTouchableHighlight`. */
export const BetterTouchableHighlightEvent = {
  ButtonPressStateChange: 'BetterTouchableHighlight ButtonPressStateChange',
} as const;

export interface BetterTouchableHighlightProps extends PressProps {
  /** Shown under the content while pressed. */
  underlayColor?: string | undefined;
  /** The opacity of the content while pressed. */
  activeOpacity?: number | undefined;
  onShowUnderlay?: (() => void) | undefined;
  onHideUnderlay?: (() => void) | undefined;
  /** Receives the native view, so that other code can find the button on the screen. */
  setRef?: ((view: HostInstance | null) => void) | undefined;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const kUnderlay = NeutralColors.black + HexOpacity(0.08);

/**
 * Fades the content itself and not a box around it, which would change how the content is laid out. At rest the content
 * passes through here too: if it were mounted anew under the finger, a browser would lose the press.
 */
const faded = (content: ReactNode, opacity: number | undefined) =>
  Children.map(content, child =>
    isValidElement<{ style?: StyleProp<ViewStyle> }>(child)
      ? cloneElement(child, { style: [child.props.style, opacity !== undefined && { opacity }] })
      : child,
  );

/** Shows a colour under its content while pressed. After a press it refuses others for a second, or for `debounceDuration`. */
export function BetterTouchableHighlight({
  underlayColor = kUnderlay,
  activeOpacity = 1,
  onShowUnderlay,
  onHideUnderlay,
  setRef,
  style,
  children,
  ...props
}: BetterTouchableHighlightProps) {
  const [isHighlighted, setHighlighted] = useState(false);
  const { pressable, pressed } = usePress(props, {
    event: BetterTouchableHighlightEvent.ButtonPressStateChange,
    onLookChange: isPressed => {
      setHighlighted(isPressed);
      if (isPressed) onShowUnderlay?.();
      else onHideUnderlay?.();
    },
  });
  useMountEffect(() => {
    setRef?.(pressable.ref.current);
    return () => setRef?.(null);
  });

  return (
    <PressContext value={pressed}>
      <Pressable {...pressable} style={[style, isHighlighted && { backgroundColor: underlayColor }]}>
        <HitSlop slop={pressable.hitSlop} />
        {activeOpacity < 1 ? faded(children, isHighlighted ? activeOpacity : undefined) : children}
      </Pressable>
    </PressContext>
  );
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [BetterTouchableHighlightEvent.ButtonPressStateChange]: [press: { readonly pressed: boolean }];
  }
}
