/*
 * Draws a column of capsule buttons under an optional heading. The cell has no press of its own:
 * each action brings its caption and handler, and may adjust its button. Styles for all buttons
 * come from the cell, and an action's own style is laid over them.
 */
import type { ComponentType } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { isStringNonEmpty } from '@/core/utils/texts';
import { CapsuleButton, type CapsuleButtonProps } from '@/ui/controls/CapsuleButton';
import { debugMenuStyles } from './debugMenuStyles';

export interface DebugMenuAction {
  /**
   * May repeat within a cell, as the index is part of the key: two called "Reset" become "0 Reset"
   * and "1 Reset".
   */
  readonly title: string;
  readonly onPress: () => unknown;
  /**
   * Spread first, so that a title or `onPress` in here loses to the action's own, while its style
   * comes last and wins.
   */
  readonly actionProps?: Partial<CapsuleButtonProps> | undefined;
}

export interface DebugMenuActionsCellProps {
  actions: readonly DebugMenuAction[];
  title?: string | undefined;
  Wrapper?: ComponentType<ViewProps> | undefined;
  wrapperStyle?: StyleProp<ViewStyle>;
  buttonsWrapperStyle?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
}

/** Buttons, one below the other. */
export const DebugMenuActionsCell = ({
  actions,
  title,
  Wrapper = View,
  wrapperStyle,
  buttonsWrapperStyle,
  buttonStyle,
}: DebugMenuActionsCellProps) => (
  <Wrapper style={wrapperStyle}>
    {isStringNonEmpty(title) && <DebugMenuCellHeader title={title} />}
    <View style={[styles.buttons, buttonsWrapperStyle]}>
      {actions.map(({ title: action, onPress, actionProps }, index) => (
        <CapsuleButton
          {...actionProps}
          key={`${index} ${action}`}
          title={action}
          onPress={onPress}
          style={[styles.button, buttonStyle, actionProps?.style]}
        />
      ))}
    </View>
  </Wrapper>
);

/** The heading of a cell that is put together from parts. */
export const DebugMenuCellHeader = ({ title }: { title: string }) => (
  <Text style={[debugMenuStyles.cellHeadingText, styles.header]}>{title}</Text>
);

const styles = StyleSheet.create({
  buttons: { justifyContent: 'center' },
  button: { position: 'relative', marginBottom: 10 },
  header: { marginBottom: 10 },
});
