import { StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';
import { useDialogController } from '../stack/DialogContext';
import { FontNames, NeutralColors } from '../../theme/tokens';
import { BetterTouchableOpacity, type BetterTouchableOpacityProps } from '../../controls/BetterTouchableOpacity';

interface DialogTextButtonProps {
  text: string;
  /** Without it the button closes its dialog. */
  onPress?: (() => unknown) | undefined;
  textStyle?: StyleProp<TextStyle>;
  /** May replace the press handler and the style. */
  wrapperProps?: BetterTouchableOpacityProps;
}

/** White text that can be pressed, for dialogs on colour. */
export function DialogTextButton({ text, onPress, textStyle, wrapperProps }: DialogTextButtonProps) {
  const dialogController = useDialogController();
  return (
    <BetterTouchableOpacity
      style={styles.button}
      onPress={() => (onPress ? onPress() : dialogController?.dismiss())}
      {...wrapperProps}
    >
      <Text style={[styles.label, textStyle]}>{text}</Text>
    </BetterTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  button: { height: 20, borderColor: 'transparent' },
  label: { fontFamily: FontNames.museo300, fontSize: 19, color: NeutralColors.white, textAlign: 'center' },
});
