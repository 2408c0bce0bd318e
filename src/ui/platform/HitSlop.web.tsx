import { View, type Insets } from 'react-native';

const edges = ['top', 'right', 'bottom', 'left'] as const;

/** Widens a touchable's touch area beyond its edges, as its `hitSlop` does on devices: put it inside as the first child. */
export const HitSlop = ({ slop }: { slop?: Insets | number | null }) => {
  if (!slop) return null;
  const beyond = edges.map(edge => [edge, -(typeof slop === 'number' ? slop : (slop[edge] ?? 0))]);
  return <View style={[{ position: 'absolute' }, Object.fromEntries(beyond)]} />;
};
