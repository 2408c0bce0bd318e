import type { ViewStyle } from 'react-native';
import { ShadowStyles } from '../../theme/tokens';

/** A shadow that follows the outline of all that a view holds: a bubble and its tail are one piece. */
export const outlineShadow: ViewStyle = ShadowStyles.tooltip;
