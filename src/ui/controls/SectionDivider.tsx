/*
 * Draws a bottom border on a plain view, with the caller's style applied last so that it can
 * override the line.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { DividerColors } from '../theme/tokens';

/** A view with a hairline under it. */
export const SectionDivider = ({ style, ...props }: ViewProps) => <View {...props} style={[styles.divider, style]} />;

const styles = StyleSheet.create({
  divider: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: DividerColors.grey },
});
