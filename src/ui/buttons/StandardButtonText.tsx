import type { TextProps } from 'react-native';
import { FittingText } from '../platform/FittingText';

/** One line that shrinks to fit, down to half its size. */
export const StandardButtonText = (props: TextProps) => <FittingText numberOfLines={1} {...props} />;
