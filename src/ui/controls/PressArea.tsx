import { Pressable, type PressableProps } from 'react-native';

/** Takes presses beside or around buttons. Readers and the keyboard pass over it: they find the buttons alone. */
export const PressArea = (props: PressableProps) => <Pressable accessible={false} tabIndex={-1} {...props} />;
