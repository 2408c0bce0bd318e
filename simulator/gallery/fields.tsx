/*
 * Shows the country picker in several forms, and a form field with and without an error.
 * `usePicker` keeps the choice and returns it as a full set of picker props. One set feeds the
 * first cell alone; the other is shared by the remaining three pickers, so a choice in one of them
 * shows in the others too.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { EditProfilePickerAndroid } from '@/ui/controls/EditProfilePickerAndroid';
import { EditProfilePickerIOS } from '@/ui/controls/EditProfilePickerIOS';
import type { EditProfilePickerProps } from '@/ui/controls/EditProfilePickerProps';
import { EditProfileTextPickerCell } from '@/ui/controls/EditProfileTextPickerCell';
import { fieldText, FormField } from '@/ui/controls/FormField';
import { States } from './frame/States';

const pickerOptions = { de: 'Germany', pt: 'Portugal', gb: 'United Kingdom' };

/**
 * The state setter is passed on directly as the selection callback: what a picker reports becomes
 * its next `defaultValue`.
 */
function usePicker(first: string): EditProfilePickerProps {
  const [defaultValue, pickerOptionSelected] = useState(first);
  return { defaultValue, label: 'Country', pickerOptions, pickerOptionSelected, placeholder: 'Anywhere' };
}

function Pickers() {
  const picker = usePicker('');
  // Starts on a key of `pickerOptions`, so these three open with a country already chosen.
  const chosen = usePicker('gb');
  return (
    <View style={styles.wide}>
      <EditProfileTextPickerCell {...picker} />
      <EditProfileTextPickerCell {...chosen} includeEmptyOption={false} caretHidden />
      <EditProfilePickerAndroid {...chosen} label="As on Android" />
      <EditProfilePickerIOS {...chosen} label="As on iOS" includeBottomBorder={false} />
    </View>
  );
}

export default function Fields() {
  return (
    <>
      <States title="Picker">
        <Pickers />
      </States>
      <States title="Field">
        <View style={styles.wide}>
          <FormField label="Username">
            <Text style={fieldText}>maya_plays</Text>
          </FormField>
          <FormField isWrong label="Username" reason="Somebody has this name already">
            <Text style={fieldText}>maya_words</Text>
          </FormField>
        </View>
      </States>
    </>
  );
}

const styles = StyleSheet.create({ wide: { width: '100%' } });
