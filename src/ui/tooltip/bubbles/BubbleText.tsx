import type { TextProps } from 'react-native';
import { FittingText } from '../../platform/FittingText';

/** A few words. They keep their size. */
export const BubbleText = (props: TextProps) => <FittingText adjustsFontSizeToFit={false} {...props} />;
