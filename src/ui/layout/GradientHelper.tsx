import type { StyleProp, ViewStyle } from 'react-native';
import type { GradientOptions } from '../theme/linearGradient';
import { Gradient } from './Gradient';

interface GradientHelperProps extends Pick<GradientOptions, 'start' | 'end'> {
  startColor: string;
  endColor: string;
  style?: StyleProp<ViewStyle>;
}

/** A gradient of two colours. */
export const GradientHelper = ({ startColor, endColor, ...props }: GradientHelperProps) => (
  <Gradient colors={[startColor, endColor]} {...props} />
);
