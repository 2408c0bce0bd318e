import type { TextProps } from 'react-native';
import { FittingText } from '../../platform/FittingText';

/** A few words in lines of about the same length. They keep their size. */
export const BubbleText = (props: TextProps) => (
  <FittingText adjustsFontSizeToFit={false} textBreakStrategy="balanced" lineBreakStrategyIOS="push-out" {...props} />
);
