import type { StyleProp, ViewStyle } from 'react-native';
import { isAndroid } from '@/core/build/isAndroid';
import { EditProfilePickerAndroid } from './EditProfilePickerAndroid';
import { EditProfilePickerIOS } from './EditProfilePickerIOS';
import type { EditProfilePickerProps } from './EditProfilePickerProps';
import { FormField } from './FormField';

export interface EditProfileTextPickerCellProps extends EditProfilePickerProps {
  readonly viewStyle?: StyleProp<ViewStyle>;
  readonly includeBottomBorder?: boolean | undefined;
}

/** A field whose content is picked from a list, as the platform does it. */
export function EditProfileTextPickerCell({
  viewStyle,
  includeBottomBorder,
  ...picker
}: EditProfileTextPickerCellProps) {
  const Picker = isAndroid() ? EditProfilePickerAndroid : EditProfilePickerIOS;
  return (
    <FormField label={picker.label} includeBottomBorder={includeBottomBorder} style={viewStyle}>
      <Picker {...picker} />
    </FormField>
  );
}
