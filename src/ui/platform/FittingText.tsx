import { Text, type TextProps } from 'react-native';
import { boxedText } from './boxedText';

/** Text that shrinks until it fits into its lines, as far as it can be read. */
export const FittingText = (props: TextProps) => <Text adjustsFontSizeToFit {...props} {...boxedText(props)} />;
