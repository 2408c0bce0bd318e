import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { SettingsListItem, SettingsTaxonomy, type SettingsRows } from '@/features/settings';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { SettingsCell } from '@/ui/controls/SettingsCell';
import { PlayerSafetyTaxonomy } from '../PlayerSafetyTaxonomy';
import '../texts/safetyTexts';

const leadingTo = (routeName: NavigationRouteName, sign: Picture, title: string, count?: () => void) =>
  observer(function SafetySettingsCell() {
    const open = () => {
      count?.();
      void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName });
    };
    return <SettingsCell sign={sign} title={loc(title)} onPress={open} />;
  });

const { BlockList, GlobalChatSettings, PersonalSettings } = NavigationRouteName;

/** The ways to the pages of player safety. */
export const rows: SettingsRows = {
  [SettingsListItem.BlockList]: {
    Cell: leadingTo(
      BlockList,
      Images.sign_safety_block,
      'settings_block_list',
      SettingsTaxonomy.trackBlockListCellPress,
    ),
  },
  [SettingsListItem.GlobalChatSettings]: {
    isShown: () => DependencyContainer.get(DomainStoreTypes.PlayerSafety).globalChatSwitchEnabled,
    Cell: leadingTo(
      GlobalChatSettings,
      Images.sign_safety_world,
      'settings_global_chat',
      PlayerSafetyTaxonomy.trackGoToGlobalChatFromSettings,
    ),
  },
  [SettingsListItem.PersonalizationSettings]: {
    Cell: leadingTo(PersonalSettings, Images.sign_safety_ads, 'settings_personalization_settings'),
  },
};
