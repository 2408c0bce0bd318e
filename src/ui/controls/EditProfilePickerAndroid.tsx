/*
 * Stacks an invisible system picker over the drawn `PickerField`, so the field gives the look and
 * the picker the behaviour. Both get the same props, and a choice shows once the owner passes it
 * back as `defaultValue`.
 */
import { Picker } from '@react-native-picker/picker';
import { StyleSheet, View } from 'react-native';
import { NeutralColors } from '../theme/tokens';
import { optionsOf, type EditProfilePickerProps } from './EditProfilePickerProps';
import { PickerField } from './PickerField';

/** The choice, under the system's own picker: that one cannot be seen, and takes the touches. */
export function EditProfilePickerAndroid(props: EditProfilePickerProps) {
  // No selection becomes the empty string below, which is the key of the empty option.
  const { defaultValue, editable = true, label, mode = 'dialog', pickerOptionSelected, placeholder } = props;
  return (
    <View style={props.viewStyle}>
      <PickerField {...props} />
      <Picker
        accessibilityLabel={label ?? placeholder}
        enabled={editable}
        mode={mode}
        prompt={label}
        selectedValue={defaultValue ?? ''}
        onValueChange={key => pickerOptionSelected(String(key))}
        style={styles.picker}
      >
        {optionsOf(props).map(([key, text]) => (
          <Picker.Item key={key} value={key} label={text} color={NeutralColors.quillInk} />
        ))}
      </Picker>
    </View>
  );
}

/**
 * The automatic height lets the top and bottom edges stretch the picker over the whole field.
 */
const styles = StyleSheet.create({ picker: { ...StyleSheet.absoluteFill, height: 'auto', opacity: 0 } });
