/*
 * Asks a developer for a whole percentage and hands it to the caller's handler. The field's text
 * is the only state; number and validity are worked out from it at each render, and "Done" is
 * disabled while the text does not fit.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DebugNumberField } from '@/debug/controls/DebugNumberField';
import { DialogPrimaryButton } from '@/ui/dialog/standard/dialogButtons';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { Fonts, NeutralColors } from '@/ui/theme/tokens';

interface DebugProgressPercentSelectorProps {
  /** Without a change of the field it is given nothing. */
  confirmHandler?: ((progress?: number) => unknown) | undefined;
}

/** A dialog that asks for a percentage. */
export function DebugProgressPercentSelector({ confirmHandler }: DebugProgressPercentSelectorProps) {
  // Undefined until the first change. The field shows 0 then, but the handler is given undefined,
  // so a caller can tell "left alone" from a 0 that was typed.
  const [text, setText] = useState<string>();
  const progress = text === undefined ? undefined : Number(text);
  // "0" and "100" pass; "101", "12.5" and "-1" do not, nor does "abc", which becomes NaN. An
  // emptied field passes as 0, since `Number('')` is 0.
  const isValid = progress === undefined || (Number.isInteger(progress) && progress >= 0 && progress <= 100);
  return (
    <StandardDialog
      middleContent={
        <View style={styles.middle}>
          <Text style={styles.label}>Enter progress percent (0-100): </Text>
          <DebugNumberField label="Progress" value={text ?? '0'} onChangeText={setText} isAccepted={isValid} />
          <View style={styles.buttons}>
            <View style={styles.half}>
              <DialogPrimaryButton text="Cancel" style={[styles.button, styles.cancel]} />
            </View>
            <View style={styles.half}>
              <DialogPrimaryButton
                text="Done"
                disabled={!isValid}
                keepOpenOnPress={!confirmHandler}
                onPress={() => confirmHandler?.(progress)}
                style={styles.button}
              />
            </View>
          </View>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  middle: { alignItems: 'center', gap: 10, paddingTop: 30 },
  label: { ...Fonts.label3, color: NeutralColors.quillInk },
  buttons: { flexDirection: 'row', gap: 10, width: '100%', marginTop: 10, paddingHorizontal: 15 },
  half: { flex: 1 },
  button: { marginHorizontal: 0 },
  cancel: { backgroundColor: NeutralColors.darkGray },
});
