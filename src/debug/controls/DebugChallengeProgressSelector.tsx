import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DialogPrimaryButton } from '@/ui/dialog/standard/dialogButtons';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { AccentColors, Fonts, NeutralColors } from '@/ui/theme/tokens';
import { DebugNumberField } from './DebugNumberField';

/** Two shares of the way to a goal, from 0 to 1. */
export interface ChallengeProgress {
  readonly previousPercentProgress: number;
  readonly currentPercentProgress: number;
}

interface DebugChallengeProgressSelectorProps {
  confirmHandler?: ((progress: ChallengeProgress) => unknown) | undefined;
}

const isPercentage = (text: string) => Number.isInteger(Number(text)) && Number(text) >= 0 && Number(text) <= 100;

/** A dialog that plays progress in a challenge. It stays open, so that several steps can follow one another. */
export const DebugChallengeProgressSelector = ({ confirmHandler }: DebugChallengeProgressSelectorProps) => {
  const [previous, setPrevious] = useState('0');
  const [current, setCurrent] = useState('100');
  const isValid = isPercentage(previous) && isPercentage(current);
  const confirm = () =>
    confirmHandler?.({
      previousPercentProgress: Number(previous) / 100,
      currentPercentProgress: Number(current) / 100,
    });
  const field = (when: string, text: string, onChangeText: (text: string) => void) => (
    <>
      <Text style={styles.label}>{`Enter ${when} progress percent (0-100): `}</Text>
      <DebugNumberField label={`${when} progress`} value={text} onChangeText={onChangeText} isAccepted={isValid} />
    </>
  );
  return (
    <StandardDialog
      middleContent={
        <View style={styles.middle}>
          {field('previous', previous, setPrevious)}
          {field('current', current, setCurrent)}
          <View style={styles.buttons}>
            <View style={styles.half}>
              <DialogPrimaryButton text="Cancel" style={[styles.button, styles.cancel]} />
            </View>
            <View style={styles.half}>
              <DialogPrimaryButton
                text="Show"
                disabled={!isValid}
                keepOpenOnPress
                onPress={confirm}
                style={[styles.button, styles.show]}
              />
            </View>
          </View>
        </View>
      }
    />
  );
};

const styles = StyleSheet.create({
  middle: { alignItems: 'center', gap: 10, marginTop: 30 },
  label: { ...Fonts.label3, color: NeutralColors.quillInk },
  buttons: { flexDirection: 'row', width: '100%', marginTop: 10, paddingHorizontal: 15 },
  half: { flex: 1 },
  button: { marginHorizontal: 5 },
  cancel: { backgroundColor: NeutralColors.darkGray },
  show: { backgroundColor: AccentColors.scarlet },
});
