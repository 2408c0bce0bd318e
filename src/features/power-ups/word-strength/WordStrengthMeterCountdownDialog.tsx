import { when } from 'mobx';
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { durationText } from '@/core/text/durationText';
import { loc } from '@/core/text/loc';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { MeterDialog } from './MeterDialog';
import './texts/wordStrengthTexts';
import WordStrengthMeterInfoDialog from './WordStrengthMeterInfoDialog';

/** How long the meter stays on. Where it is always on, it just says what it is for. */
export default observer(function WordStrengthMeterCountdownDialog() {
  const store = DependencyContainer.get(DomainStoreTypes.WordStrengthMeter);
  const controller = useDialogController();
  useMountEffect(() =>
    when(
      () => !store.isActive,
      () => void controller?.dismiss(),
    ),
  );
  if (!store.requiresOptIn) return <WordStrengthMeterInfoDialog />;
  TimeUtils.serverNow(kSecondInMillis);
  return (
    <MeterDialog footer={loc('word_strength_meter_countdown_footer')} buttonText={loc('dialog_ok')}>
      <Text accessibilityRole="timer" style={styles.time}>
        {durationText(store.timeRemainingSeconds * kSecondInMillis)}
      </Text>
    </MeterDialog>
  );
});

const styles = StyleSheet.create({
  time: {
    marginTop: 16,
    marginBottom: -12,
    fontFamily: FontNames.museo700,
    fontSize: 32,
    color: NeutralColors.quillInk,
  },
});
