import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { Text, type TextProps, type TextStyle } from 'react-native';
import { boxedText } from './boxedText';
import { fitLater, watchBox } from './boxesOfTexts';
import { fitText } from './fitText';

/** Text that shrinks until it fits into its lines, as far as it can be read. They are of about the same length. */
export const FittingText = ({ adjustsFontSizeToFit = true, textBreakStrategy = 'balanced', ...props }: TextProps) => {
  const { minimumFontScale, ...sizes } = boxedText(props);
  const text = useRef<unknown>(null);
  const fit = useEffectEvent(() => {
    // Its box can still change when the text itself has gone.
    const element = text.current as HTMLElement | null;
    if (adjustsFontSizeToFit && element) fitText(element, props.numberOfLines, minimumFontScale);
  });
  const box = () => (text.current as HTMLElement).parentElement!;
  useLayoutEffect(() => watchBox(box(), () => fit()), []);
  useLayoutEffect(() => fitLater(box()));

  const isBalanced = textBreakStrategy === 'balanced' && props.numberOfLines !== 1;
  return <Text ref={text as never} {...sizes} {...props} style={[isBalanced && balanced, props.style]} />;
};

/** Lines of about the same length. Blanks at their ends collapse, or a link would be underlined beyond its last word. */
const balanced = { textWrap: 'balance', whiteSpaceCollapse: 'preserve-breaks' } as TextStyle;
