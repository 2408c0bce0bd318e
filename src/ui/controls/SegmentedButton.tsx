/*
 * Lets the player choose one of a few titles, while the parent keeps the choice. A press on a
 * segment travels up as its index, and the row looks the same until the parent passes a new
 * `selectedIndex`. Every segment has a white piece of its own whose opacity follows its selection,
 * so the piece fades out in one place and in at another and never slides between them. The four
 * styles for buttons and titles pass unchanged through the rest props to every segment.
 */
import type { ReactNode } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useAnimatedToggle } from '../animation/useAnimatedToggle';
import { kLargestInRow } from '../platform/commonFontSize';
import { FittingText } from '../platform/FittingText';
import { boxShadows, FontNames, NeutralColors, semantic } from '../theme/tokens';
import { BetterTouchableOpacity } from './BetterTouchableOpacity';

export interface SegmentedButtonProps {
  titles: readonly string[];
  /** Held by the parent. */
  selectedIndex: number;
  /** Not called for the segment that is selected already. */
  onSelectedIndexChange: (index: number) => void;
  /** Those that cannot be chosen now. */
  disabledIndexes?: readonly number[] | undefined;
  /** What stands beside the title of a segment. */
  itemRender?: ((index: number) => ReactNode) | undefined;
  containerStyle?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  /**
   * On the chosen segment its colour and font family give way to those of `selectedTitle`;
   * `selectedTextStyle` comes last and can change them there.
   */
  buttonTitleStyle?: StyleProp<TextStyle>;
  selectedStyle?: StyleProp<ViewStyle>;
  selectedTextStyle?: StyleProp<TextStyle>;
}

/** One choice of a few, side by side in a tray; the chosen one stands out of it. */
export const SegmentedButton = ({
  titles,
  selectedIndex,
  onSelectedIndexChange,
  disabledIndexes = [],
  itemRender,
  containerStyle,
  ...styleProps
}: SegmentedButtonProps) => (
  <View accessibilityRole="tablist" style={[styles.tray, containerStyle]}>
    {titles.map((title, index) => (
      <Segment
        key={index}
        {...styleProps}
        title={title}
        isSelected={index === selectedIndex}
        isDisabled={disabledIndexes.includes(index)}
        onPress={() => onSelectedIndexChange(index)}
      >
        {itemRender?.(index)}
      </Segment>
    ))}
  </View>
);

interface SegmentProps extends Pick<
  SegmentedButtonProps,
  'buttonStyle' | 'buttonTitleStyle' | 'selectedStyle' | 'selectedTextStyle'
> {
  title: string;
  isSelected: boolean;
  isDisabled: boolean;
  onPress: () => void;
  children: ReactNode;
}

/**
 * The chosen segment stays enabled and merely swallows its press, so it is neither dimmed nor
 * announced as disabled. The piece comes first among the children and so lies beneath the title.
 * `styles.disabled` stands last, so its opacity wins over one from the caller.
 */
function Segment({
  title,
  isSelected,
  isDisabled,
  onPress,
  buttonStyle,
  buttonTitleStyle,
  selectedStyle,
  selectedTextStyle,
  children,
}: SegmentProps) {
  // When the choice goes from 0 to 2, segment 0 turns false and segment 2 true, while segment 1
  // keeps its value.
  const opacity = useAnimatedToggle(isSelected);
  return (
    <BetterTouchableOpacity
      accessibilityRole="tab"
      accessibilityState={{ selected: isSelected, disabled: isDisabled }}
      disabled={isDisabled}
      debounceDuration={0}
      onPress={() => !isSelected && onPress()}
      style={[styles.segment, buttonStyle, isSelected && selectedStyle, isDisabled && styles.disabled]}
    >
      <Animated.View style={[styles.piece, { opacity }]} />
      <FittingText
        numberOfLines={1}
        maxFontSizeMultiplier={kLargestInRow}
        style={[styles.title, buttonTitleStyle, isSelected && styles.selectedTitle, isSelected && selectedTextStyle]}
      >
        {title}
      </FittingText>
      {children}
    </BetterTouchableOpacity>
  );
}

const kHeight = 40;
/**
 * Also taken off the radius of the piece: 40 / 2 - 3 = 17, half of the 34 that remain between the
 * edges, so the piece has fully round ends that follow the tray.
 */
const kTrayEdge = 3;

/**
 * Segments share the width evenly, but none goes below 92 unless `buttonStyle` says so: three of
 * them need 3 * 92 + 2 * 3 = 282.
 */
const styles = StyleSheet.create({
  tray: {
    flexDirection: 'row',
    height: kHeight,
    padding: kTrayEdge,
    borderRadius: kHeight / 2,
    backgroundColor: semantic.tray,
    boxShadow: boxShadows.segments,
  },
  segment: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minWidth: 92,
    paddingHorizontal: 14,
  },
  disabled: { opacity: 0.4 },
  piece: {
    ...StyleSheet.absoluteFill,
    borderRadius: kHeight / 2 - kTrayEdge,
    backgroundColor: NeutralColors.white,
    boxShadow: `0 2px 0 ${semantic.trayPieceBack}`,
  },
  title: {
    flexShrink: 1,
    fontFamily: FontNames.museo500,
    fontSize: 16,
    color: semantic.quietText,
    textAlign: 'center',
  },
  selectedTitle: { fontFamily: FontNames.museo700, color: semantic.text },
});
