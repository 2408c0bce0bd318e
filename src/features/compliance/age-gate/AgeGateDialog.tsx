import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { Image } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import '../texts/complianceTexts';
import { AgeRangeUI } from './AgeRangeUI';

/** Asks the player's age. Its result is whether they have answered. */
export const AgeGateDialog = observer(function AgeGateDialog() {
  const store = DependencyContainer.get(ScreenStoreTypes.AgeGate);
  const controller = useDialogController();
  const record = useRef(() => {});
  useMountEffect(() => store.setDialogTypeLastShown(store.dialogType));
  const submit = () => {
    // Another device may have brought an answer while the question was open: that one counts.
    if (store.cooldownSecondsRemaining === 0) record.current();
    controller?.setResult(true);
  };
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName="AgeGateDialog"
      forceFlow
      topOverflowContent={<Image source={Images.image_age_gate} />}
      title={loc('age_gate_title')}
      message={loc('age_gate_message')}
      middleContent={<AgeRangeUI calculateResultsCallback={calculate => (record.current = calculate)} />}
      buttonText={loc('age_gate_submit')}
      buttonProps={{ disabled: !store.isInputValid, style: !store.isInputValid && { opacity: 0.45 } }}
      onPress={submit}
    />
  );
});
