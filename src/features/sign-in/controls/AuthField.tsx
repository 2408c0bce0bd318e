import { type Ref, useState } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { ImageButton } from '@/ui/controls/ImageButton';
import { AccentColors, FontNames, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';

export type FieldHandle = React.ComponentRef<typeof TextInput>;

interface AuthFieldProps extends TextInputProps {
  icon: ImageSourcePropType;
  /** What was typed is wrong: a sign at the end of the field empties it. */
  hasError: boolean;
  onClear: () => unknown;
  ref?: Ref<FieldHandle>;
}

/** A line to type into. Its placeholder also names it to screen readers. */
export function AuthField({ icon, hasError, onClear, onFocus, onBlur, style, ...props }: AuthFieldProps) {
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={[styles.field, isFocused && styles.focused, hasError && styles.wrong]}>
      <Image source={icon} style={styles.icon} />
      <TextInput
        accessibilityLabel={props.placeholder}
        allowFontScaling={false}
        autoCapitalize="none"
        autoCorrect={false}
        returnKeyType="next"
        submitBehavior="submit"
        placeholderTextColor={NeutralColors.slateFeather}
        selectionColor={PrimaryColors.denim}
        {...props}
        onFocus={event => {
          setFocused(true);
          onFocus?.(event);
        }}
        onBlur={event => {
          setFocused(false);
          onBlur?.(event);
        }}
        style={[styles.input, style]}
      />
      {hasError && (
        <ImageButton
          accessibilityLabel={loc('search_clear')}
          normal={Images.icon_error_auth_off}
          pressed={Images.icon_error_auth_off}
          hitSlop={12}
          onPress={onClear}
          imageStyle={styles.sign}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 52,
    paddingHorizontal: 14,
    borderWidth: 2,
    borderColor: NeutralColors.lightGray,
    borderRadius: 14,
    backgroundColor: NeutralColors.downFeather,
  },
  focused: { borderColor: PrimaryColors.denim, backgroundColor: NeutralColors.white },
  wrong: { borderColor: AccentColors.scarlet },
  icon: { width: 22, height: 22, tintColor: NeutralColors.slateFeather },
  input: {
    flex: 1,
    height: '100%',
    minWidth: 0,
    padding: 0,
    fontFamily: FontNames.museo500,
    fontSize: 19,
    color: NeutralColors.quillInk,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  sign: { width: 24, height: 24 },
});
