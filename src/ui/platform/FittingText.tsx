import { Text, type TextProps } from 'react-native';
import { boxedText } from './boxedText';

/** Text that shrinks until it fits into its lines, as far as it can be read. They are of about the same length. */
export const FittingText = (props: TextProps) => (
  <Text
    adjustsFontSizeToFit
    textBreakStrategy="balanced"
    lineBreakStrategyIOS="push-out"
    {...props}
    {...boxedText(props)}
  />
);
