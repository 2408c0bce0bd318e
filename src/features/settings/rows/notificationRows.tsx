import { Images } from '@/assets/images';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { isAndroid } from '@/core/build/isAndroid';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { SkuFeature } from '@/ui/edition/SkuFeature';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { runInAction } from 'mobx';
import { SettingsListItem } from '../models/SettingsListItem';
import type { SettingsRows } from '../settingsRows';
import { SettingsTaxonomy } from '../SettingsTaxonomy';
import { allowNotifications } from './allowNotifications';
import { showNotice } from './showNotice';
import { settingsStore } from './stores';
import { switchCell } from './switchCell';

const dailyChallengeStore = () => DependencyContainer.find(DomainStoreTypes.DailyChallenge);
const areAllowed = () => settingsStore().areNotificationAlertsEnabled;

const wantChatNotifs = async (isWanted: boolean): Promise<void> => {
  const isSaved = await settingsStore().setManuallyOptedIntoChatNotifs(isWanted);
  if (!isSaved) showNotice(loc('settings_not_saved'));
};

const SettingsChatNotifsCell = switchCell({
  sign: Images.sign_setting_chat,
  title: () => loc('settings_chat_notifications'),
  isOn: () => areAllowed() && settingsStore().optedIntoChatNotifs === true,
  change: isWanted => (isWanted ? allowNotifications(() => wantChatNotifs(true)) : wantChatNotifs(false)),
});

const SettingsWordOfTheDayNotifsCell = switchCell({
  sign: Images.sign_setting_day,
  title: () => loc('lrm3_settings_wotd_notifications'),
  isOn: () => areAllowed() && settingsStore().optedIntoWordOfTheDayNotifs,
  change: isWanted => {
    SettingsTaxonomy.trackWordOfTheDayNotifsToggled(isWanted);
    const change = () => settingsStore().setOptedIntoWordOfTheDayNotifs(isWanted);
    return isWanted ? allowNotifications(change) : change();
  },
});

const SettingsSoloChallengeNotifsCell = switchCell({
  sign: Images.sign_setting_solo,
  title: () => loc('rn_setting_solo_challenge_notifications'),
  isOn: () => areAllowed() && settingsStore().optedIntoSoloChallengeNotifs,
  change: isWanted => {
    SettingsTaxonomy.trackSoloChallengeNotifsToggled(isWanted);
    const change = () => {
      const store = settingsStore();
      if (store.optedIntoSoloChallengeNotifs !== isWanted) store.setOptedIntoSoloChallengeNotifs(isWanted);
      DependencyContainer.get(ServiceTypes.EventEmitter).emit(HybridAppEvents.SoloChallengeNotifOptInUpdated);
    };
    return isWanted ? allowNotifications(change) : change();
  },
});

const SettingsInlineNotifsCell = switchCell({
  sign: Images.sign_setting_notices,
  title: () => loc('lrm3_settings_inline_notifications'),
  isOn: () => settingsStore().optedIntoInlineNotifs,
  change: isWanted => {
    SettingsTaxonomy.trackInlineNotifsToggled(isWanted);
    settingsStore().setOptedIntoInlineNotifs(isWanted);
  },
});

const SettingsDailyChallengeCell = switchCell({
  sign: Images.sign_setting_daily,
  title: () => loc('settings_daily_challenge_local_notifs_enabled'),
  isOn: () => dailyChallengeStore()?.localNotifsSettingEnabled ?? false,
  change: isWanted => {
    SettingsTaxonomy.trackDailyChallengeNotifsToggled(isWanted);
    const store = dailyChallengeStore();
    if (store) runInAction(() => (store.localNotifsSettingEnabled = isWanted));
  },
});

export const notificationRows: SettingsRows = {
  [SettingsListItem.ChatNotifs]: {
    // Players who have left all chats have nothing to be notified of.
    isShown: () =>
      DependencyContainer.get(DomainStoreTypes.PlayerSafety).chatEnabled && settingsStore().globalChatEnabled,
    Cell: SettingsChatNotifsCell,
  },
  [SettingsListItem.WordOfTheDayNotifs]: {
    isShown: () => SkuUtils.isFeatureEnabled(SkuFeature.WordOfTheDay),
    Cell: SettingsWordOfTheDayNotifsCell,
  },
  [SettingsListItem.SoloChallengeNotifs]: {
    isShown: () => DependencyContainer.find(DomainStoreTypes.SoloChallengeCommon)?.isAnySoloChallengeEnabled ?? false,
    Cell: SettingsSoloChallengeNotifsCell,
  },
  [SettingsListItem.InlineNotifs]: { isShown: () => !isAndroid(), Cell: SettingsInlineNotifsCell },
  [SettingsListItem.DailyChallengeNotifs]: {
    isShown: () => dailyChallengeStore()?.localNotifEnabled ?? false,
    Cell: SettingsDailyChallengeCell,
  },
};
