import { StyleSheet, TextInput } from 'react-native';
import { AccentColors, Fonts, MainColors, NeutralColors, radii } from '@/ui/theme/tokens';

interface DebugNumberFieldProps {
  label: string;
  value: string;
  onChangeText: (text: string) => void;
  isAccepted: boolean;
}

/** A field for a number in the developers' dialogs. Its edge turns red while the number is not accepted. */
export const DebugNumberField = ({ label, value, onChangeText, isAccepted }: DebugNumberFieldProps) => (
  <TextInput
    accessibilityLabel={label}
    value={value}
    onChangeText={onChangeText}
    keyboardType="numeric"
    selectTextOnFocus
    style={[styles.field, !isAccepted && styles.refused]}
  />
);

const styles = StyleSheet.create({
  field: {
    ...Fonts.body,
    width: 180,
    height: 44,
    borderWidth: 1,
    borderColor: MainColors.cellDivider,
    borderRadius: radii.chip,
    textAlign: 'center',
    color: NeutralColors.quillInk,
    backgroundColor: NeutralColors.white,
  },
  refused: { borderColor: AccentColors.scarlet },
});
