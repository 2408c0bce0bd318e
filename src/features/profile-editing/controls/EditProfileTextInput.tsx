import type { ComponentRef, Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { fieldText } from '@/ui/controls/FormField';
import { NeutralColors, PrimaryColors } from '@/ui/theme/tokens';

/** A line to type into, as wide as its row. */
export const EditProfileTextInput = ({
  style,
  ...props
}: TextInputProps & { ref?: Ref<ComponentRef<typeof TextInput>> }) => (
  <TextInput
    allowFontScaling={false}
    autoCorrect={false}
    placeholderTextColor={NeutralColors.slateFeather}
    selectionColor={PrimaryColors.denim}
    underlineColorAndroid="transparent"
    {...props}
    style={[styles.input, style]}
  />
);

const styles = StyleSheet.create({
  input: { ...fieldText, height: fieldText.lineHeight, padding: 0, outlineStyle: 'solid', outlineWidth: 0 },
});
