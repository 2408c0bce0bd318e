import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { loc } from '@/core/text/loc';
import { playerProfileOptions } from '@/features/profile';
import { settingsRows } from '@/features/settings';
import { refusalDialogs } from '@/features/sign-in';
import { ReportAbuseScreenOptions } from '@/shell/headers/profileScreenOptions';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { loadedAtHome } from '@/ui/popups/loadedAtHome';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { ScheduledPopupLocalConfig, scheduledPopups } from '@/ui/popups/ScheduledPopupLocalConfig';
import { configDefaults } from './configDefaults';
import { experimentDefaults } from './experimentDefaults';
import { registerChatTooltip } from './registerChatTooltip';
import { GlobalChatSettingsOptions, PlayerSafetyScreenOptions } from './screenOptions';
import { CSReportService } from './services/CSReportService';
import { PlayerSafetyStore } from './stores/PlayerSafetyStore';
import { PlayerSafetyUIStore } from './stores/PlayerSafetyUIStore';
import './texts/safetyTexts';

export { openSafetyHelp } from './openSafetyHelp';
export { PlayerSafetyTaxonomy } from './PlayerSafetyTaxonomy';

const { BlockList, GlobalChatSettings, LoggedIn, PersonalSettings, PlayerSafety, ReportAbuse } = NavigationRouteName;

const registerScreens = (): void =>
  routes.register(LoggedIn, {
    [PlayerSafety]: {
      load: () => import('./screens/PlayerSafetyScreen'),
      options: PlayerSafetyScreenOptions,
    },
    [GlobalChatSettings]: {
      load: () => import('./screens/SettingsGlobalChatSettings'),
      options: GlobalChatSettingsOptions,
    },
    [PersonalSettings]: {
      load: () => import('./screens/SettingsPersonalSettingsScreen'),
      options: () => ({ title: loc('settings_personalization_settings') }),
    },
    [BlockList]: {
      load: () => import('./screens/SettingsBlockListScreen'),
      options: () => ({ title: loc('settings_block_list') }),
    },
    [ReportAbuse]: { load: () => import('./screens/ReportAbuseScreen'), options: ReportAbuseScreenOptions },
  });

/** Explains once why games are missing. */
function registerBansPopup(): void {
  const store = () => DependencyContainer.get(DomainStoreTypes.PlayerSafety);
  const popup = ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
    key: ScheduledPopup.PlayerSafetyInformOnBannedOpponents,
    // As often as there are bans that the player has not heard of.
    config: { CanShowNextPopUp: true },
    shouldShow: async () => {
      await store().whenInitialized;
      return store().shouldShowInformOnBannedOpponentsDialog;
    },
    show: async () => {
      const dialogs = await loadedAtHome(import('./dialogs/InformOnBannedOpponents'));
      return dialogs ? dialogs.showBannedOpponents() : false;
    },
  });
  scheduledPopups.register(popup);
}

/** Keeps players safe from each other. */
export function registerPlayerSafety(): void {
  configRegistry.register(configDefaults);
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(ServiceTypes.CSReport, CSReportService)
    .bind(DomainStoreTypes.PlayerSafety, PlayerSafetyStore)
    .bind(ScreenStoreTypes.PlayerSafety, PlayerSafetyUIStore);
  registerScreens();
  registerBansPopup();
  registerChatTooltip();
  settingsRows.register(() => import('./settings'));
  refusalDialogs.register({
    PlayerSafetyBannedLoginDialog: () => import('./dialogs/PlayerSafetyBannedLoginDialog'),
  });
  playerProfileOptions.register({
    key: 'player_safety',
    title: () => loc('player_safety_header'),
    isOffered: ({ isBot }) => !isBot,
    onPress: ({ id: userId }) =>
      DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: PlayerSafety, params: { userId } }),
  });
}
