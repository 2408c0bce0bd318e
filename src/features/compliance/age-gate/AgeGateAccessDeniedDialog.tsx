import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import type { ConfigKey } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { LocUtils } from '@/core/text/LocUtils';
import { loc } from '@/core/text/loc';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { openExternalLink } from '@/shell/links/openExternalLink';
import { SettingsCell } from '@/ui/controls/SettingsCell';
import { SettingsSectionDivider } from '@/ui/controls/SettingsSectionDivider';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { MainColors, radii } from '@/ui/theme/tokens';
import { askToDeleteAccount } from '../dialogs/DeleteMyAccountConfirmationDialog';
import { openHelpDesk } from '../dialogs/openHelpDesk';
import '../texts/complianceTexts';
import { AgeGateTaxonomy } from './AgeGateTaxonomy';

const opening = (key: ConfigKey<string>) => (): void =>
  void openExternalLink(DependencyContainer.get(DomainStoreTypes.Config).getLocalizedValue(key));

/** What players may do who may not play. */
const ways = [
  {
    sign: Images.sign_setting_help,
    title: 'age_gate_denied_help',
    count: AgeGateTaxonomy.trackAgeGateSupportClicked,
    go: openHelpDesk,
  },
  {
    sign: Images.sign_setting_terms,
    title: 'settings_tos',
    count: AgeGateTaxonomy.trackAgeGateTosClicked,
    go: opening('TermsOfServiceURL'),
  },
  {
    sign: Images.sign_setting_privacy,
    title: 'settings_privacy_policy',
    count: AgeGateTaxonomy.trackAgeGatePrivacyClicked,
    go: opening('PrivacyPolicyURL'),
  },
  {
    sign: Images.sign_setting_delete,
    title: 'settings_delete_my_account',
    count: AgeGateTaxonomy.trackAgeGateDeleteClicked,
    go: askToDeleteAccount,
    isWarning: true,
  },
];

/** Keeps out players who are too young. Its result is whether they want to answer anew. */
export const AgeGateAccessDeniedDialog = observer(function AgeGateAccessDeniedDialog() {
  const store = DependencyContainer.get(ScreenStoreTypes.AgeGate);
  const controller = useDialogController();
  useMountEffect(() => AgeGateTaxonomy.trackAgeGateBlockedShown(store.dialogType));
  const rest = store.cooldownSecondsRemaining;
  const answerAnew = () => {
    AgeGateTaxonomy.trackAgeGateUpdateAgeClicked();
    controller?.setResult(true);
  };
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName="AgeGateAccessDeniedDialog"
      forceFlow
      topOverflowContent={<Image source={Images.image_age_gate_closed} />}
      title={loc('age_gate_denied_title')}
      message={loc('age_gate_denied_message')}
      middleContent={
        <View style={styles.ways}>
          {ways.map(({ sign, title, count, go, isWarning }, place) => (
            <View key={title}>
              {place > 0 && <SettingsSectionDivider />}
              <SettingsCell
                sign={sign}
                title={loc(title)}
                isWarning={isWarning}
                onPress={() => {
                  count();
                  go();
                }}
              />
            </View>
          ))}
        </View>
      }
      buttonText={
        rest > 0
          ? LocUtils.getStringFromTimeInterval(rest * kSecondInMillis, loc('age_gate_denied_wait'))
          : loc('age_gate_denied_answer_anew')
      }
      buttonProps={{ disabled: rest > 0, style: rest > 0 && styles.flat }}
      onPress={answerAnew}
      secondaryButtonText={loc('age_gate_denied_sign_out')}
      secondaryButtonProps={{ keepOpenOnPress: true }}
      onPressSecondary={() => DependencyContainer.get(ScreenStoreTypes.Login).signOut()}
    />
  );
});

const styles = StyleSheet.create({
  ways: {
    overflow: 'hidden',
    marginHorizontal: 14,
    borderWidth: 1,
    borderColor: MainColors.cellDivider,
    borderRadius: radii.card,
  },
  flat: { opacity: 0.45 },
});
