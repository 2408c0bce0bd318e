import type { ViewStyle } from 'react-native';
import type { CommsModule } from '../../models/CommsModule';

const distance = (value: unknown): number => (typeof value === 'number' ? value : 0);

/** How far a part is drawn from its place. */
export const shiftOf = ({ translateX, translateY }: CommsModule): ViewStyle => ({
  transform: [{ translateX: distance(translateX) }, { translateY: distance(translateY) }],
});
