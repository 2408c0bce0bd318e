import { Text, type TextProps } from 'react-native';

/** Text that shrinks until it fits into its lines, down to half its size unless `minimumFontScale` says otherwise. */
export const FittingText = (props: TextProps) => <Text adjustsFontSizeToFit minimumFontScale={0.5} {...props} />;
