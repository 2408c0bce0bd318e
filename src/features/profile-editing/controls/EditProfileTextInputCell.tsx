/*
 * Joins a labelled field, its check and a text input into one row. The row keeps no text of its
 * own: it reads the value while drawing, checks that value, and lets the outcome decide what
 * stands beside and below the input. Changes leave through the input's own handlers, and come back
 * through the read function.
 */
import { observer } from 'mobx-react-lite';
import { useRef, type ComponentRef, type ReactNode } from 'react';
import { type StyleProp, type TextInput, type TextInputProps, type ViewStyle } from 'react-native';
import { FormField } from '@/ui/controls/FormField';
import { PressArea } from '@/ui/controls/PressArea';
import type { Validator } from '../form/validateStringLength';
import { EditProfileError } from './EditProfileError';
import { EditProfileTextInput } from './EditProfileTextInput';

interface EditProfileTextInputCellProps extends Omit<TextInputProps, 'value'> {
  readonly label: string;
  /** Called while drawing: a key press draws its own row alone. */
  readonly read: () => string;
  readonly validator?: Validator | undefined;
  readonly viewStyle?: StyleProp<ViewStyle>;
  readonly includeBottomBorder?: boolean | undefined;
  /** Below the text, where nothing is wrong with it. */
  readonly notice?: ReactNode;
  readonly end?: ReactNode;
}

/** A row to type into, which says at once what is wrong. */
export const EditProfileTextInputCell = observer(function EditProfileTextInputCell({
  label,
  read,
  validator,
  viewStyle,
  includeBottomBorder,
  notice,
  end,
  ...inputProps
}: EditProfileTextInputCellProps) {
  // Lets a press anywhere in the row put the cursor into the input.
  const input = useRef<ComponentRef<typeof TextInput>>(null);
  const text = read();
  // A row without a validator counts as valid. For a wrong text the error mark replaces the end
  // content, and the notice is left out.
  const { isValid, errorMessage } = validator?.(text) ?? { isValid: true };
  return (
    <PressArea onPress={() => input.current?.focus()} style={viewStyle}>
      <FormField
        label={label}
        isWrong={!isValid}
        reason={errorMessage}
        includeBottomBorder={includeBottomBorder}
        end={isValid ? end : <EditProfileError />}
      >
        <EditProfileTextInput ref={input} accessibilityLabel={label} {...inputProps} value={text} />
        {isValid && notice}
      </FormField>
    </PressArea>
  );
});
