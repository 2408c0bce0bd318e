/*
 * Draws a tappable picture with a one-line caption under it and hands each tap to the caller's
 * handler. The caption is also the accessibility label, so a screen reader speaks the words on
 * display.
 */
import { Image, StyleSheet, type ImageSourcePropType, type StyleProp, type TextStyle } from 'react-native';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';

interface ShareOptionProps {
  readonly imageSource: ImageSourcePropType;
  readonly buttonLabel: string;
  readonly buttonLabelStyle?: StyleProp<TextStyle>;
  /**
   * May return a promise, but the result is dropped with `void`: a handler that can fail has to
   * catch its own errors.
   */
  readonly onPress: () => unknown;
}

/** One way to share something. */
export const ShareOption = ({ imageSource, buttonLabel, buttonLabelStyle, onPress }: ShareOptionProps) => (
  <BetterTouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={buttonLabel}
    onPress={() => void onPress()}
    style={styles.option}
  >
    <Image source={imageSource} />
    <FittingText
      numberOfLines={1}
      maxFontSizeMultiplier={1}
      minimumFontScale={0.7}
      style={[styles.label, buttonLabelStyle]}
    >
      {buttonLabel}
    </FittingText>
  </BetterTouchableOpacity>
);

/**
 * An option is 72 wide and narrows if its row runs short of room.
 */
const styles = StyleSheet.create({
  option: { alignItems: 'center', flexShrink: 1, width: 72 },
  label: {
    width: '100%',
    marginTop: 8,
    paddingHorizontal: 2,
    textAlign: 'center',
    fontFamily: FontNames.museo300,
    fontSize: 15,
    color: NeutralColors.quillInk,
  },
});
