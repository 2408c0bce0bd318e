import { View, type Insets, type PressableProps } from 'react-native';
import { spacing } from '../theme/tokens';
import { pageRules } from './pageRules';

const edges = ['top', 'right', 'bottom', 'left'] as const;

/** Widens a touchable's touch area beyond its edges, as its `hitSlop` does on devices: put it inside as the first child. */
export const HitSlop = ({ slop }: { slop?: Insets | number | null }) => {
  if (!slop) return null;
  const beyond = edges.map(edge => [edge, -(typeof slop === 'number' ? slop : (slop[edge] ?? 0))]);
  return <View style={[{ position: 'absolute' }, Object.fromEntries(beyond)]} />;
};

type Target = Pick<PressableProps, 'hitSlop' | 'onLayout'>;

const addRules = pageRules(`
[data-touchable]::before { content: ''; position: absolute; inset: min(0px, 50% - ${spacing.touchTarget / 2}px); }`);

const touchable = { dataSet: { touchable: '' } };

/** The device's variant measures each touchable and draws the small ones again. A browser widens them by a rule. */
export function useTouchTarget({ hitSlop, onLayout }: Target): Target {
  if (hitSlop !== undefined) return { hitSlop, onLayout };
  addRules();
  return { onLayout, ...touchable };
}
