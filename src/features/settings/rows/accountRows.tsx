import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { loc } from '@/core/text/loc';
import type { RNProfileBridge } from '@/features/players';
import { ProfileTaxonomy } from '@/features/profile';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { SettingsCell } from '@/ui/controls/SettingsCell';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import type { RNDebugMenu } from '../RNDebugMenu';
import { SettingsListItem } from '../models/SettingsListItem';
import type { SettingsRows } from '../settingsRows';
import { SettingsTaxonomy } from '../SettingsTaxonomy';
import { SettingsFacebookCell } from './SettingsFacebookCell';
import { SettingsProfileCell } from './SettingsProfileCell';

const SettingsHelpCell = observer(function SettingsHelpCell() {
  const open = () => {
    ProfileTaxonomy.trackHelpButtonClicked();
    nativeModule<RNProfileBridge>('RNProfileBridge')?.openHelpshift?.(false);
  };
  return <SettingsCell sign={Images.sign_setting_help} title={loc('settings_help_title')} onPress={open} />;
});

const SettingsLanguagesCell = observer(function SettingsLanguagesCell() {
  const open = () => {
    SettingsTaxonomy.trackLanguageSelectorView(Taxonomy.settings);
    const { EnabledLanguage: routeName } = NavigationRouteName;
    void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName });
  };
  const title = loc('lrm3_settings_languages_button_text');
  return <SettingsCell sign={Images.sign_setting_languages} title={title} onPress={open} />;
});

const askToSignOut = (): void => {
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title={loc('settings_sign_out_title')}
      message={loc('settings_sign_out_message')}
      buttonText={loc('settings_sign_out')}
      onPress={() => DependencyContainer.get(ScreenStoreTypes.Login).signOut()}
      secondaryButtonText={loc('settings_sign_out_stay')}
    />
  ));
};

const SettingsLogoutCell = observer(function SettingsLogoutCell() {
  const title = loc('settings_sign_out');
  return <SettingsCell sign={Images.sign_setting_out} title={title} hasCaret={false} onPress={askToSignOut} />;
});

const SettingsDebugMenuCell = observer(function SettingsDebugMenuCell() {
  const open = () => nativeModule<RNDebugMenu>('RNAppBridge')?.showDebugMenu?.();
  return <SettingsCell sign={Images.sign_setting_debug} title={loc('debug_native')} onPress={open} />;
});

export const accountRows: SettingsRows = {
  [SettingsListItem.EditProfile]: { Cell: SettingsProfileCell },
  [SettingsListItem.Help]: {
    isShown: () => DependencyContainer.find(DomainStoreTypes.Guilds)?.isEnabled ?? false,
    Cell: SettingsHelpCell,
  },
  [SettingsListItem.Languages]: { Cell: SettingsLanguagesCell },
  [SettingsListItem.FacebookCell]: { Cell: SettingsFacebookCell },
  [SettingsListItem.Logout]: { Cell: SettingsLogoutCell },
  [SettingsListItem.NativeDebug]: {
    isShown: () => DependencyContainer.get(DomainStoreTypes.Debug).supportsDebugMenu,
    Cell: SettingsDebugMenuCell,
  },
};
