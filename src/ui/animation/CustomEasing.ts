import { Easing, type EasingFunction } from 'react-native';
import { bezierCurves } from '../theme/tokens';

const curve = (points: readonly [number, number, number, number]): EasingFunction => Easing.bezier(...points);

/** The app's own easing curves. `easeOutBack` overshoots its end before it settles. */
export const CustomEasing = {
  easeOutBack: curve(bezierCurves.easeOutBack),
  inOutCubic: curve(bezierCurves.inOutCubic),
  inOutQuad: curve(bezierCurves.inOutQuad),
  outCubic: curve(bezierCurves.outCubic),
} as const;
