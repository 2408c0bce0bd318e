import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { SkuFeature } from '@/ui/edition/SkuFeature';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { SettingsListItem } from '../models/SettingsListItem';
import type { SettingsRows } from '../settingsRows';
import { SettingsTaxonomy } from '../SettingsTaxonomy';
import { showNotice } from './showNotice';
import { settingsStore, userStore } from './stores';
import { switchCell } from './switchCell';

/** Keeps a field of the player. What the server has not heard of is taken back. */
async function save(write: () => Promise<boolean>, takeBack: () => void): Promise<void> {
  const isSamePlayer = samePlayer();
  if ((await write()) || !isSamePlayer()) return;
  takeBack();
  showNotice(loc('settings_not_saved'));
}

const SettingsLeaderboardsCell = switchCell({
  sign: Images.sign_setting_leaderboard,
  title: () => loc('settings_leaderboards'),
  isOn: () => userStore().loggedInUser?.leaderboard_show_user ?? true,
  change: isWanted =>
    save(
      async () => (await userStore().updateCurrentUserField('leaderboard_show_user', isWanted)) !== undefined,
      () => userStore().updateCurrentUserFieldLocally('leaderboard_show_user', !isWanted),
    ),
});

const SettingsMemoriesCell = switchCell({
  sign: Images.sign_setting_memories,
  title: () => loc('memories_setting_text'),
  isOn: () => settingsStore().optedIntoMemories,
  change: isWanted => {
    SettingsTaxonomy.trackMemoriesToggled(isWanted);
    settingsStore().setOptedIntoMemories(isWanted);
  },
});

const applyDiscover = (isWanted: boolean): Promise<void> => {
  SettingsTaxonomy.trackDiscoverToggled(isWanted);
  const { playing_now_opt_out: before } = userStore().currentUser;
  return save(
    () => userStore().setAndPersistUserDataBool('playing_now_opt_out', !isWanted),
    () => userStore().updateCurrentUserFieldLocally('playing_now_opt_out', before),
  );
};

const SettingsDiscoverCell = switchCell({
  sign: Images.sign_setting_discover,
  title: () => loc('settings_playing_now_loc'),
  isOn: () => !userStore().loggedInUser?.playingNowOptOut,
  change: isWanted => {
    if (isWanted) return applyDiscover(true);
    DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
      <StandardDialog
        title={loc('settings_playing_now_opt_out_title_loc')}
        message={loc('settings_playing_now_opt_out_message_loc')}
        buttonText={loc('settings_playing_now_opt_out_confirm')}
        onPress={() => applyDiscover(false)}
      />
    ));
    return undefined;
  },
});

const SettingsMatchOfTheDayCell = switchCell({
  sign: Images.sign_setting_rival,
  title: () => loc('motd_settings_text'),
  isOn: () => settingsStore().optedIntoMatchOfTheDay,
  change: isWanted => {
    SettingsTaxonomy.trackMatchOfTheDayToggled(isWanted);
    settingsStore().setOptedIntoMatchOfTheDay(isWanted);
  },
});

export const privacyRows: SettingsRows = {
  [SettingsListItem.Leaderboards]: {
    isShown: () => SkuUtils.isFeatureEnabled(SkuFeature.Leaderboard),
    Cell: SettingsLeaderboardsCell,
  },
  [SettingsListItem.Memories]: {
    isShown: () => DependencyContainer.find(DomainStoreTypes.Memories)?.isEnabled ?? false,
    Cell: SettingsMemoriesCell,
  },
  [SettingsListItem.Discover]: { Cell: SettingsDiscoverCell },
  [SettingsListItem.MatchOfTheDay]: { Cell: SettingsMatchOfTheDayCell },
};
