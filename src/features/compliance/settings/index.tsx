import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { SettingsListItem, SettingsTaxonomy, type SettingsRows } from '@/features/settings';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { SettingsCell } from '@/ui/controls/SettingsCell';
import { CCPAStatus } from '../CCPAStatus';
import { askToDeleteAccount } from '../dialogs/DeleteMyAccountConfirmationDialog';
import '../texts/complianceTexts';

const navigate = (routeName: NavigationRouteName) =>
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName });

const leadingTo = (routeName: NavigationRouteName, sign: Picture, title: string, count?: () => void) =>
  observer(function ComplianceSettingsCell() {
    const open = () => {
      count?.();
      navigate(routeName);
    };
    return <SettingsCell sign={sign} title={loc(title)} onPress={open} />;
  });

const complianceStore = () => DependencyContainer.get(DomainStoreTypes.Compliance);

const SettingsCCPACell = observer(function SettingsCCPACell() {
  const isOptedOut = complianceStore().getCCPAOptInStatus === CCPAStatus.OptedOut;
  const open = () => {
    SettingsTaxonomy.trackClickedCCPA(complianceStore().getCCPAOptInStatus === CCPAStatus.OptedIn);
    navigate(NavigationRouteName.CCPA);
  };
  const title = loc(isOptedOut ? 'settings_CCPA_opted_out_text' : 'settings_CCPA_opted_in_text');
  return <SettingsCell sign={Images.sign_setting_sale} title={title} onPress={open} />;
});

const SettingsDeleteMyAccountCell = observer(function SettingsDeleteMyAccountCell() {
  const ask = () => {
    SettingsTaxonomy.trackClickedDeleteAccountSettingsOption();
    askToDeleteAccount();
  };
  return (
    <SettingsCell isWarning sign={Images.sign_setting_delete} title={loc('settings_delete_my_account')} onPress={ask} />
  );
});

const { PersonalDataRequest, PrivacyPolicy, TOS } = NavigationRouteName;

/** The ways to the legal pages, and to those about the player's data. */
export const rows: SettingsRows = {
  [SettingsListItem.TOS]: { Cell: leadingTo(TOS, Images.sign_setting_terms, 'settings_tos') },
  [SettingsListItem.PrivacyPolicy]: {
    Cell: leadingTo(PrivacyPolicy, Images.sign_setting_privacy, 'settings_privacy_policy'),
  },
  [SettingsListItem.PersonalDataRequest]: {
    Cell: leadingTo(
      PersonalDataRequest,
      Images.sign_setting_data,
      'settings_data_request_text',
      SettingsTaxonomy.trackClickedPersonalDataRequest,
    ),
  },
  [SettingsListItem.CCPA]: { isShown: () => complianceStore().shouldShowCCPACell, Cell: SettingsCCPACell },
  [SettingsListItem.DeleteMyAccount]: { Cell: SettingsDeleteMyAccountCell },
};
