import { useState, type Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps, type TextStyle } from 'react-native';
import { isAndroid } from '@/core/build/isAndroid';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { NeutralColors } from '@/ui/theme/tokens';

/** From this version on Android loses letters where the script writes the text back. */
const kFirstUncontrolledVersion = 13;

export const isUncontrolled = (): boolean =>
  isAndroid() && DeviceInfoService.majorSystemVersion() >= kFirstUncontrolledVersion;

interface AutoExpandingTextInputProps extends Pick<
  TextInputProps,
  'placeholder' | 'value' | 'maxLength' | 'underlineColorAndroid' | 'style' | 'onFocus' | 'onBlur'
> {
  onTextChanged: (text: string) => void;
  /** Told after every layout. */
  onInputSizeChanged?: (size: { readonly height: number }) => void;
  maxHeight: number;
  ref?: Ref<React.ComponentRef<typeof TextInput>>;
}

/** A text field that grows with its text. Where it is uncontrolled, `value` is only what it begins with. */
export function AutoExpandingTextInput({
  value,
  onTextChanged,
  onInputSizeChanged,
  maxHeight,
  style,
  ...props
}: AutoExpandingTextInputProps) {
  const [text] = useState(isUncontrolled() ? { defaultValue: value } : undefined);
  return (
    <TextInput
      {...props}
      {...(text ?? { value })}
      accessible
      accessibilityLabel={props.placeholder}
      multiline
      allowFontScaling={false}
      enablesReturnKeyAutomatically
      placeholderTextColor={NeutralColors.slateFeather}
      onChangeText={onTextChanged}
      onLayout={({ nativeEvent }) => onInputSizeChanged?.({ height: nativeEvent.layout.height })}
      style={[styles.input, { maxHeight }, style]}
    />
  );
}

/** Browsers do not let a field grow by themselves. */
const growing = { fieldSizing: 'content' } as unknown as TextStyle;

const styles = StyleSheet.create({ input: { minHeight: 38, ...growing } });
