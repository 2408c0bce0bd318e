import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { EditProfileTextPickerCell } from '@/ui/controls/EditProfileTextPickerCell';
import { NeutralColors, radii, semantic } from '@/ui/theme/tokens';

interface FormPickerProps {
  /** What is chosen here. */
  readonly placeholder: string;
  /** The selected key. */
  readonly defaultValue: string | undefined;
  /** By key, what players read. */
  readonly options: Readonly<Record<string, string>>;
  readonly handler: ((key: string) => unknown) | undefined;
  readonly style?: StyleProp<ViewStyle>;
  readonly editable?: boolean;
}

/** A field of the clubs' forms with a list behind it. */
export const GuildsFormPicker = ({
  placeholder,
  defaultValue,
  options,
  handler,
  style,
  editable = true,
}: FormPickerProps) => (
  <View style={[styles.box, style]}>
    <EditProfileTextPickerCell
      label={placeholder}
      defaultValue={defaultValue}
      pickerOptions={options}
      pickerOptionSelected={key => handler?.(key)}
      includeEmptyOption={defaultValue === undefined}
      includeBottomBorder={false}
      editable={editable && handler !== undefined}
    />
  </View>
);

const styles = StyleSheet.create({
  box: {
    borderRadius: radii.dialog,
    overflow: 'hidden',
    backgroundColor: NeutralColors.white,
    boxShadow: `inset 0 0 0 1.5px ${semantic.fieldEdge}`,
  },
});
