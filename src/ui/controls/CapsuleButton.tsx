/*
 * Builds a capsule on top of `BetterTouchableHighlight`, which handles the press and the
 * background colour. The capsule keeps its own copy of the pressed state, because the title and
 * the wrapped content have to change together with that background. A parent can also hold a
 * handle, through which a tooltip presses the capsule and learns its corner radius.
 */
import { useImperativeHandle, useRef, useState, type ReactElement, type Ref } from 'react';
import { StyleSheet, type HostInstance, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { FittingText } from '../platform/FittingText';
import { StyleCache } from '../theme/StyleCache';
import { Fonts, NeutralColors, PrimaryColors } from '../theme/tokens';
import { BetterTouchableHighlight, type BetterTouchableHighlightProps } from './BetterTouchableHighlight';
import type { TouchableHandle } from './TouchableHandle';

export interface CapsuleButtonHandle {
  /** Presses the capsule on the player's behalf, from the tooltip that points at it. */
  executeTooltip(): void;
  readonly borderRadius: number;
}

/**
 * What goes straight to the touchable. The underlay callbacks are left out, since the capsule
 * needs them for its own pressed state.
 */
type Passed = Pick<
  BetterTouchableHighlightProps,
  | 'onPress'
  | 'onPressIn'
  | 'onPressOut'
  | 'underlayColor'
  | 'activeOpacity'
  | 'debounceDuration'
  | 'disabled'
  | 'hitSlop'
  | 'accessibilityLabel'
  | 'accessibilityRole'
  | 'aria-checked'
  | 'testID'
>;

export interface CapsuleButtonProps extends Passed {
  /** One line, which shrinks to fit. */
  title: string;
  minimumFontScale?: number | undefined;
  /**
   * Reaches both the drawn capsule and the handle. A radius set through `style` changes only the
   * look, and the handle still reports this one.
   */
  borderRadius?: number | undefined;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** Laid over the others while pressed. */
  onHighlightStyle?: StyleProp<ViewStyle>;
  /**
   * White unless given, so that the title stands out from the filled capsule.
   */
  onHighlightTitleStyle?: StyleProp<TextStyle>;
  /** Puts icons, counts or badges around the title, or in its place. */
  innerContentWrapper?: ((title: ReactElement, pressed: boolean) => ReactElement) | undefined;
  setButtonRef?: ((view: HostInstance | null) => void) | undefined;
  ref?: Ref<CapsuleButtonHandle> | undefined;
}

/** A small outlined capsule that fills with colour while pressed. Its caller places it. */
export function CapsuleButton({
  title,
  minimumFontScale,
  borderRadius = 14,
  underlayColor = PrimaryColors.denim,
  style,
  titleStyle,
  onHighlightStyle,
  onHighlightTitleStyle = whiteTitle,
  innerContentWrapper = element => element,
  setButtonRef,
  ref,
  ...touchableProps
}: CapsuleButtonProps) {
  const [isPressed, setPressed] = useState(false);
  // Leads to the touchable's own `onPress`, so a tooltip's press goes through the touchable and
  // not straight to the caller's handler.
  const touchable = useRef<TouchableHandle>(null);
  // Null takes the place of the touch event, as no finger made one. Without a mounted touchable
  // nothing happens. There is no dependency list, so the handle is made anew at each render and
  // its radius stays current.
  useImperativeHandle(ref, () => ({ executeTooltip: () => touchable.current?.onPress(null), borderRadius }));

  const styles = styleCache.getOrCreateStyle(borderRadius);
  const titleElement = (
    <FittingText
      numberOfLines={1}
      minimumFontScale={minimumFontScale}
      style={[styles.title, titleStyle, isPressed && onHighlightTitleStyle]}
    >
      {title}
    </FittingText>
  );
  // Later styles win: the caller's over the capsule's, then the pressed ones. The touchable adds
  // `underlayColor` after all of these, so a background colour in `onHighlightStyle` does not
  // show.
  return (
    <BetterTouchableHighlight
      {...touchableProps}
      ref={touchable}
      setRef={setButtonRef}
      underlayColor={underlayColor}
      onShowUnderlay={() => setPressed(true)}
      onHideUnderlay={() => setPressed(false)}
      style={[styles.capsule, style, isPressed && onHighlightStyle]}
    >
      {innerContentWrapper(titleElement, isPressed)}
    </BetterTouchableHighlight>
  );
}

const whiteTitle = { color: NeutralColors.white };

const styleCache = new StyleCache((borderRadius: number) =>
  StyleSheet.create({
    capsule: {
      position: 'absolute',
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      height: 28,
      paddingHorizontal: 10,
      paddingVertical: 2,
      borderWidth: 1,
      borderColor: PrimaryColors.denim,
      borderRadius,
    },
    title: { ...Fonts.smallCta, color: PrimaryColors.denim },
  }),
);
