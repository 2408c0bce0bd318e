import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import type { GameType } from '@/core/bridge/GameType';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { durationText } from '@/core/text/durationText';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kHourInSeconds, kSecondInMillis } from '@/core/time/TimeConstants';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { MeterDialog } from './MeterDialog';
import './texts/wordStrengthTexts';
import { WordStrengthActivationType as Activation } from './WordStrengthActivationType';
import { WordStrengthTaxonomy } from './WordStrengthTaxonomy';

interface WordStrengthMeterActivationDialogProps {
  activationType: Activation;
  activationDurationSeconds: number;
  /** In coins. */
  activationCost: number;
  watchToEarnBackupPackage?: string | undefined;
  gameType?: GameType | undefined;
  isPracticeMode: boolean;
  matchId?: number | undefined;
  /** Pays and turns the meter on; answers whether it did. */
  onActivate: () => Promise<boolean>;
}

const buttons = {
  [Activation.Trial]: 'word_strength_meter_activation_try',
  [Activation.Free]: 'word_strength_meter_activation_free',
  [Activation.W2E]: 'word_strength_meter_activation_watch',
  [Activation.Coins]: 'word_strength_meter_activation_buy',
  [Activation.None]: 'dialog_ok',
} as const;

/** Offers to turn the meter on for a while. It stays open until that has worked out, or the player leaves. */
export default observer(function WordStrengthMeterActivationDialog(props: WordStrengthMeterActivationDialogProps) {
  const { activationType, activationCost, activationDurationSeconds, gameType, isPracticeMode, matchId } = props;
  const controller = useDialogController();
  const [isBusy, setBusy] = useState(false);
  useMountEffect(() => {
    if (activationType === Activation.W2E) {
      DependencyContainer.find(ScreenStoreTypes.WatchToEarn)?.reportSurfaced('WordStrengthMeter');
    }
    const hours = activationDurationSeconds / kHourInSeconds;
    const details = [activationType, gameType, isPracticeMode, activationCost, matchId, hours] as const;
    WordStrengthTaxonomy.trackWordStrengthActivationDialogOpened(...details);
  });
  const activate = async () => {
    if (isBusy) return;
    setBusy(true);
    const isOn = await props.onActivate().finally(() => setBusy(false));
    if (isOn) void controller?.dismiss(true);
  };
  const text = loc(buttons[activationType]);
  const isTrial = activationType === Activation.Trial;
  const duration = durationText(activationDurationSeconds * kSecondInMillis, { long: true });
  return (
    <MeterDialog
      footer={sprintf(loc('word_strength_meter_activation_footer'), duration)}
      {...(isTrial && { bannerText: loc('word_strength_meter_activation_banner_trial'), forceFlow: true })}
      {...(activationType === Activation.Coins && { inventoryBarType: InventoryBarType.CoinsOnly })}
      buttonText={activationType === Activation.Coins ? <PriceLabel text={text} price={activationCost} /> : text}
      buttonProps={{ keepOpenOnPress: true, disabled: isBusy }}
      onPress={activate}
    />
  );
});
