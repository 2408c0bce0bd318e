import type { TextProps } from 'react-native';
import { FittingText } from '../platform/FittingText';

/**
 * One line that shrinks to fit, down to half its size. It is as high as its button, and would outgrow it with the size
 * of texts in the system's settings.
 */
export const StandardButtonText = (props: TextProps) => (
  <FittingText numberOfLines={1} allowFontScaling={false} {...props} />
);
