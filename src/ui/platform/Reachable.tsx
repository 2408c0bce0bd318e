import { View, type ViewProps } from 'react-native';

/**
 * Holds what something else can lie over, which takes its touches: while it is covered, those who hear the screen must not
 * press there either. `aria-modal` tells only iPhones.
 */
export const Reachable = ({ isCovered, ...props }: ViewProps & { isCovered: boolean }) => (
  <View collapsable={false} aria-hidden={isCovered} {...props} />
);
