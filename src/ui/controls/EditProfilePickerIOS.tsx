/*
 * Shows the choice as a pressable field and changes it in a dialog. The wheel's position lives in
 * the dialog alone until the button hands it to `pickerOptionSelected`; the field then changes
 * once its owner passes a new `defaultValue`.
 */
import { PickerIOS } from '@react-native-picker/picker';
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '../dialog/standard/StandardDialog';
import '../texts/uiTexts';
import { BetterTouchableOpacity } from './BetterTouchableOpacity';
import { optionsOf, type EditProfilePickerProps } from './EditProfilePickerProps';
import { PickerField } from './PickerField';

/** The choice, which opens a dialog with the system's wheel. */
export function EditProfilePickerIOS(props: EditProfilePickerProps) {
  const { defaultValue = '', editable = true, label, pickerOptions, placeholder } = props;
  const open = () => {
    Keyboard.dismiss();
    // The dialog keeps the props of the moment it was opened; later changes to the field do not
    // reach it.
    DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <WheelDialog {...props} />);
  };
  // The spoken label joins the field's name and the chosen option, as in "Country, Norway".
  // Without a choice the filter drops the second part and its comma.
  return (
    <BetterTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={[label ?? placeholder, pickerOptions[defaultValue]].filter(Boolean).join(', ')}
      disabled={!editable}
      onPress={open}
      style={props.viewStyle}
    >
      <PickerField {...props} />
    </BetterTouchableOpacity>
  );
}

/** Only what the player confirms is chosen. */
function WheelDialog(props: EditProfilePickerProps) {
  const { defaultValue, label, pickerOptionSelected, placeholder } = props;
  const options = optionsOf(props);
  const isListed = options.some(([key]) => key === defaultValue);
  // A key that is not listed falls back to the first option. With options "a" and "b", no empty
  // option and no default, the wheel starts at "a", and confirming without turning it chooses "a".
  // With no options at all the result is the empty string.
  const [selected, setSelected] = useState(isListed ? defaultValue! : (options[0]?.[0] ?? ''));
  return (
    <StandardDialog
      debugBreadcrumbName="WheelDialog"
      title={label ?? placeholder}
      middleContent={
        <PickerIOS
          selectedValue={selected}
          onValueChange={key => setSelected(String(key))}
          themeVariant="light"
          style={styles.wheel}
        >
          {options.map(([key, text]) => (
            <PickerIOS.Item key={key} value={key} label={text} />
          ))}
        </PickerIOS>
      }
      buttonText={loc('dialog_ok')}
      onPress={() => pickerOptionSelected(selected)}
    />
  );
}

const styles = StyleSheet.create({ wheel: { alignSelf: 'stretch', height: 216 } });
