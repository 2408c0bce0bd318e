import { runInAction } from 'mobx';
import { Images } from '@/assets/images';
import { isAndroid } from '@/core/build/isAndroid';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { kDefaultTilesetId } from '@/features/board';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { SettingsListItem } from '../models/SettingsListItem';
import type { SettingsRows } from '../settingsRows';
import { SettingsTaxonomy } from '../SettingsTaxonomy';
import { settingsStore } from './stores';
import { switchCell } from './switchCell';

const challengesStore = () => DependencyContainer.get(DomainStoreTypes.Challenges);
const customTilesStore = () => DependencyContainer.get(DomainStoreTypes.CustomTiles);
const hapticsStore = () => DependencyContainer.get(DomainStoreTypes.Haptics);

const SettingsWeeklyChallengeCell = switchCell({
  sign: Images.sign_setting_weekly,
  title: () => loc('lrm3_settings_weekly_challenge'),
  isOn: () => !challengesStore().weeklyChallengeOptedOut,
  change: isWanted => {
    const { Weekly } = ChallengeType;
    void (isWanted ? challengesStore().optIn(Weekly) : challengesStore().optOut(Weekly));
  },
});

const SettingsSoloChallengeAutoStartCell = switchCell({
  sign: Images.sign_setting_auto_start,
  title: () => loc('rn_settings_solo_challenge_wordmasters'),
  isOn: () => settingsStore().optedIntoSoloChallengeAutoStart,
  change: isWanted => {
    SettingsTaxonomy.trackSoloChallengeAutostartToggled(isWanted);
    settingsStore().setOptedIntoSoloChallengeAutoStart(isWanted);
  },
});

const SettingsDisplayTileStylesCell = switchCell({
  sign: Images.sign_setting_tiles,
  title: () => loc('settings_tiles_enabled'),
  isOn: () => customTilesStore().isDisplayEnabled,
  change: isWanted => {
    SettingsTaxonomy.trackTileStylesDisplayToggled(isWanted);
    const store = customTilesStore();
    void store.setDisplayToggle(isWanted);
    // Others would still see the player's own.
    if (!isWanted && store.equippedTilesetId !== kDefaultTilesetId) {
      void store.equipTileset({ tileset_id: kDefaultTilesetId });
    }
  },
});

const SettingsGameSoundCell = switchCell({
  sign: Images.sign_setting_sound,
  title: () => loc('settings_sounds'),
  isOn: () => settingsStore().isGameSoundEnabled,
  change: isWanted => {
    SettingsTaxonomy.trackGameSoundToggled(isWanted);
    settingsStore().setGameSoundEnabled(isWanted);
  },
});

const SettingsNotifsSoundCell = switchCell({
  sign: Images.sign_setting_notification_sound,
  title: () => loc('settings_notif_sounds'),
  isOn: () => settingsStore().isNotificationSoundEnabled,
  change: isWanted => {
    settingsStore().setNotificationSoundEnabled(isWanted);
    if (isWanted) void settingsStore().requestPushNotifPermissionOncePerDevice();
  },
});

const SettingsVibrationCell = switchCell({
  sign: Images.sign_setting_vibration,
  title: () => loc('settings_vibration'),
  isOn: () => settingsStore().isVibrationEnabled,
  change: isWanted => {
    settingsStore().setVibrationEnabled(isWanted);
    if (isWanted) void settingsStore().requestPushNotifPermissionOncePerDevice();
  },
});

const SettingsHapticsCell = switchCell({
  sign: Images.sign_setting_haptics,
  title: () => loc('settings_haptic_feedback'),
  isOn: () => hapticsStore().settingsEnabled,
  change: isWanted => {
    SettingsTaxonomy.trackHapticsToggled(isWanted);
    runInAction(() => (hapticsStore().settingsEnabled = isWanted));
  },
});

export const gameRows: SettingsRows = {
  [SettingsListItem.WeeklyChallengeNotifs]: {
    isShown: () => !DependencyContainer.find(DomainStoreTypes.PersonalGoals)?.isEnabled,
    Cell: SettingsWeeklyChallengeCell,
  },
  [SettingsListItem.SoloChallengeAutostart]: {
    isShown: () => DependencyContainer.find(DomainStoreTypes.SoloChallengeCommon)?.isAnySoloChallengeEnabled ?? false,
    Cell: SettingsSoloChallengeAutoStartCell,
  },
  [SettingsListItem.DisplayTileStyles]: { Cell: SettingsDisplayTileStylesCell },
  [SettingsListItem.Sound]: { Cell: SettingsGameSoundCell },
  [SettingsListItem.NotifSounds]: { isShown: isAndroid, Cell: SettingsNotifsSoundCell },
  [SettingsListItem.Vibration]: { isShown: isAndroid, Cell: SettingsVibrationCell },
  [SettingsListItem.HapticFeedback]: { isShown: () => hapticsStore().isIvraEnabled, Cell: SettingsHapticsCell },
};
