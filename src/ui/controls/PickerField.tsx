/*
 * Shows the text that belongs to a picker's current key inside a labelled form field, with a caret
 * beside it unless that is hidden. It holds no state and handles no press itself.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { FittingText } from '../platform/FittingText';
import { NeutralColors, SettingsColors } from '../theme/tokens';
import type { EditProfilePickerProps } from './EditProfilePickerProps';
import { fieldText, FormField } from './FormField';

/**
 * Neither a choice nor a placeholder may leave the row without text: this space still takes up a
 * line's height.
 */
const kAsHighAsText = '\u00A0';

/** What is chosen, and the sign that there is more to choose from. */
export function PickerField({
  label,
  includeBottomBorder,
  pickerOptions,
  defaultValue = '',
  placeholder = '',
  caretHidden = false,
  textAlign = 'left',
}: EditProfilePickerProps) {
  // The own-property check keeps inherited names out: the key 'toString' gives undefined here, not
  // a function. An option with empty text also falls through to the placeholder and its colour.
  const chosen = Object.hasOwn(pickerOptions, defaultValue) ? pickerOptions[defaultValue] : undefined;
  return (
    <FormField label={label} includeBottomBorder={includeBottomBorder}>
      <View style={styles.row}>
        <FittingText
          numberOfLines={1}
          minimumFontScale={0.7}
          style={[fieldText, styles.text, { textAlign }, !chosen && styles.placeholder]}
        >
          {chosen || placeholder || kAsHighAsText}
        </FittingText>
        {!caretHidden && <Image source={Images.icon_caret_cell} style={styles.caret} />}
      </View>
    </FormField>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flex: 1 },
  placeholder: { color: NeutralColors.slateFeather },
  caret: { tintColor: SettingsColors.caret, transform: [{ rotate: '90deg' }] },
});
