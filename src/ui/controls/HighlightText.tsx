import { Children } from 'react';
import { StyleSheet, Text, type StyleProp, type TextProps, type TextStyle } from 'react-native';
import { FittingText } from '../platform/FittingText';
import { FontNames } from '../theme/tokens';
import { BetterTouchableOpacity } from './BetterTouchableOpacity';

export interface HighlightTextProps extends Omit<TextProps, 'onPress'> {
  baseTextStyle?: StyleProp<TextStyle>;
  highlightTextStyle?: StyleProp<TextStyle>;
  touchTextStyle?: StyleProp<TextStyle>;
  /** One for each part that can be tapped, in the order of the text. */
  onPressArray?: readonly (() => unknown)[] | undefined;
  /** For a text with one such part. */
  onPress?: (() => unknown) | undefined;
}

/** A part that can be tapped knows how many of its kind come before it. */
type Part = { readonly kind: 'plain' | 'b' | 'a'; readonly text: string; readonly handler: number };

const markedPart = /<(b|a)>(.*?)<\/\1>/gs;

function partsOf(text: string): Part[] {
  const parts: Part[] = [];
  let [end, handler] = [0, 0];
  for (const { 0: marked, 1: kind, 2: inside, index } of text.matchAll(markedPart)) {
    parts.push({ kind: 'plain', text: text.slice(end, index), handler });
    parts.push({ kind: kind as 'b' | 'a', text: inside!, handler });
    if (kind === 'a') handler += 1;
    end = index + marked.length;
  }
  parts.push({ kind: 'plain', text: text.slice(end), handler });
  return parts.filter(part => part.text !== '');
}

/** The same text where all of it looks the same, or is heard. */
export const withoutMarks = (text: string): string => text.replace(/<\/?[ab]>/g, '');

/** One text whose parts between "<b>" and "</b>" stand out and whose parts between "<a>" and "</a>" can be tapped. */
export function HighlightText({
  baseTextStyle,
  highlightTextStyle = styles.highlight,
  touchTextStyle = styles.touch,
  onPressArray,
  onPress,
  style,
  children,
  ...textProps
}: HighlightTextProps) {
  const text = Children.toArray(children).join('');
  const handlers = onPressArray ?? (onPress ? [onPress] : []);
  // Without a size of its own it is a part of the text around it.
  const { adjustsFontSizeToFit = false, textBreakStrategy } = textProps;
  const isOnItsOwn = adjustsFontSizeToFit || textBreakStrategy !== undefined;
  const Root = isOnItsOwn ? FittingText : Text;
  const line = (
    <Root {...textProps} adjustsFontSizeToFit={adjustsFontSizeToFit} style={[baseTextStyle, style]}>
      {partsOf(text).map(({ kind, text: part, handler }, index) =>
        kind === 'plain' ? (
          part
        ) : kind === 'b' ? (
          <Text key={index} style={highlightTextStyle}>
            {part}
          </Text>
        ) : (
          <Text key={index} accessibilityRole="link" onPress={() => handlers[handler]?.()} style={touchTextStyle}>
            {part}
          </Text>
        ),
      )}
    </Root>
  );
  if (!isOnItsOwn || !onPress) return line;
  // Letters are small: a press beside the only link counts, too.
  return (
    <BetterTouchableOpacity accessible={false} accessibilityRole="none" activeOpacity={1} onPress={onPress}>
      {line}
    </BetterTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  highlight: { fontFamily: FontNames.museo700 },
  touch: { fontFamily: FontNames.museo700, textDecorationLine: 'underline' },
});
