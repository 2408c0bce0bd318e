import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { PressArea } from '../../controls/PressArea';
import { usePressThenDismiss } from './usePressThenDismiss';

interface DialogTapToCloseProps {
  onPress?: () => unknown;
  interactionsEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Closes its dialog on a tap anywhere on the dialog's area. */
export const DialogTapToClose = ({ onPress, interactionsEnabled = true, style, children }: DialogTapToCloseProps) => {
  const press = usePressThenDismiss(onPress);
  return (
    <PressArea disabled={!interactionsEnabled} onPress={() => press()} style={[styles.area, style]}>
      {children}
    </PressArea>
  );
};

const styles = StyleSheet.create({ area: { width: '100%', height: '100%' } });
