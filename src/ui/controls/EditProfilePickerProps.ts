import type { StyleProp, ViewStyle } from 'react-native';

export interface EditProfilePickerProps {
  /** Labels by key, listed in the object's own order: whole numbers first. */
  readonly pickerOptions: Readonly<Record<string, string>>;
  /** The selected key. */
  readonly defaultValue?: string | undefined;
  readonly pickerOptionSelected: (key: string) => void;
  /** What it is about, above the choice. */
  readonly label?: string | undefined;
  /** Shows while nothing is selected. */
  readonly placeholder?: string | undefined;
  /** Android alone: a dialog, unless a list is to drop down. */
  readonly mode?: 'dialog' | 'dropdown' | undefined;
  /** An option without a label comes first: it selects nothing. */
  readonly includeEmptyOption?: boolean | undefined;
  readonly caretHidden?: boolean | undefined;
  readonly editable?: boolean | undefined;
  readonly viewStyle?: StyleProp<ViewStyle>;
  readonly includeBottomBorder?: boolean | undefined;
  readonly textAlign?: 'left' | 'center' | 'right' | undefined;
}

export const optionsOf = ({
  pickerOptions,
  includeEmptyOption = true,
}: EditProfilePickerProps): readonly (readonly [key: string, label: string])[] => [
  ...(includeEmptyOption ? [['', ''] as const] : []),
  ...Object.entries(pickerOptions),
];
