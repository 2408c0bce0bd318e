import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loc } from '@/core/text/loc';
import { kMinFontSize } from '@/ui/dialog/dialogConstants';
import { ButtonBase, type ButtonBaseProps } from '@/ui/dialog/standard/ButtonBase';
import { DialogPrimaryButton } from '@/ui/dialog/standard/dialogButtons';
import { QaAutomationLabels } from '@/ui/dialog/standard/QaAutomationLabels';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import '../texts/createGameTexts';

/** Begins a classic game that somebody else has proposed. */
export const ClassicStartOfGameAcceptButton = observer(({ style, textProps, ...props }: ButtonBaseProps) => {
  const own = DeviceInfoService.usesTabletUI() ? tablet : phone;
  return (
    <DialogPrimaryButton
      text={loc('discover_accept')}
      {...props}
      style={[own.accept, style]}
      textProps={{ ...textProps, style: [own.acceptText, textProps?.style] }}
    />
  );
});

export const ClassicStartOfGameDeclineButton = observer(({ style, textProps, ...props }: ButtonBaseProps) => {
  const own = DeviceInfoService.usesTabletUI() ? tablet : phone;
  return (
    <ButtonBase
      testID={QaAutomationLabels.AccessibilityLabelDialogSecondaryCTAButton}
      text={loc('discover_decline')}
      {...props}
      style={[own.decline, style]}
      textProps={{ ...textProps, style: [own.declineText, textProps?.style] }}
    />
  );
});

const grey = { color: NeutralColors.slate };

const phone = StyleSheet.create({
  accept: { height: 48, marginHorizontal: 38, borderRadius: 24 },
  acceptText: { fontFamily: FontNames.museo300, fontSize: 20 },
  decline: { height: 48, marginHorizontal: 38, justifyContent: 'center' },
  declineText: { ...grey, fontFamily: FontNames.museo300, fontSize: kMinFontSize },
});

/** They stand in a column as wide as the board. */
const tablet = StyleSheet.create({
  accept: { height: 48, marginHorizontal: 200, borderRadius: 24 },
  acceptText: { fontFamily: FontNames.museo500, fontSize: 22 },
  decline: { height: 60, marginHorizontal: 200, justifyContent: 'center' },
  declineText: { ...grey, fontFamily: FontNames.museo300, fontSize: 18 },
});
