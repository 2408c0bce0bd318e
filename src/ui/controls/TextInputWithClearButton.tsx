import { useRef, useState } from 'react';
import { StyleSheet, TextInput, View, type StyleProp, type TextInputProps, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { ImageButton } from './ImageButton';

interface TextInputWithClearButtonProps extends TextInputProps {
  inputContainerStyle?: StyleProp<ViewStyle>;
}

/** A text input that can be emptied while it is edited. The button shows only where `editable` is given. */
export function TextInputWithClearButton({
  inputContainerStyle,
  defaultValue = '',
  style,
  onFocus,
  onChange,
  onChangeText,
  onBlur,
  ...props
}: TextInputWithClearButtonProps) {
  const [text, setText] = useState(defaultValue);
  const [canClear, setCanClear] = useState(false);
  const input = useRef<React.ComponentRef<typeof TextInput>>(null);
  /** A browser takes the focus from the input as soon as the button is touched; the button must stay until it is released. */
  const isClearing = useRef(false);

  const clear = () => {
    input.current?.clear();
    input.current?.blur();
    setText('');
    onChangeText?.('');
    input.current?.focus();
    // The new focus has still seen the old text.
    setCanClear(false);
  };
  return (
    <View style={[styles.row, !props.multiline && styles.centred, inputContainerStyle]}>
      <TextInput
        value={text}
        {...props}
        ref={input}
        style={[styles.input, style]}
        onFocus={event => {
          setCanClear((props.value ?? text) !== '');
          onFocus?.(event);
        }}
        onChange={event => {
          setCanClear(event.nativeEvent.text !== '');
          onChange?.(event);
        }}
        onChangeText={newText => {
          setText(newText);
          onChangeText?.(newText);
        }}
        onBlur={event => {
          if (!isClearing.current) setCanClear(false);
          onBlur?.(event);
        }}
      />
      {props.editable && canClear && (
        <ImageButton
          normal={Images.icon_search_close_on}
          pressed={Images.icon_search_close_on}
          imageStyle={styles.clear}
          hitSlop={10}
          onPress={clear}
          onPressIn={() => {
            isClearing.current = true;
          }}
          onPressOut={() => {
            isClearing.current = false;
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  centred: { alignItems: 'center' },
  input: { flex: 1, padding: 0, outlineStyle: 'solid', outlineWidth: 0 },
  clear: { width: 17, height: 17 },
});
