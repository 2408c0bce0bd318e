import type { ReactElement } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { debugMenuStyles } from '../menu/debugMenuStyles';

/** Told from the row's other buttons by its text. */
interface RowButton {
  readonly text: string;
  readonly onPress: () => unknown;
}

/** Parts of the dialogs in which developers drive a feature. */
export class DebugDialogUtils {
  /** A label and what can be done about it. Rows are stacked by the caller, who gives each its key. */
  static buildRowTextButtons(label: string, buttons: readonly RowButton[], key: string | number): ReactElement {
    return (
      <View key={key} style={styles.row}>
        <Text style={[debugMenuStyles.cellBodyText, styles.label]}>{label}</Text>
        {buttons.map(({ text, onPress }) => (
          <View key={text} style={styles.place}>
            <CapsuleButton title={text} onPress={onPress} style={styles.button} />
          </View>
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%', minHeight: 30 },
  /** Beside the buttons, which keep their room. */
  label: { flex: 1, width: 'auto', minWidth: 100 },
  place: { minWidth: 50, marginRight: 3 },
  button: { position: 'relative' },
});
