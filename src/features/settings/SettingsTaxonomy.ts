import { countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const { settings } = Taxonomy;

const pressed = (phylum: string) => (): void => countFlow({ kingdom: settings, phylum, class: Taxonomy.clicked });

const toggled =
  (phylum: string) =>
  (isOn: boolean): void =>
    countFlow({ kingdom: settings, phylum, class: isOn ? Taxonomy.on : Taxonomy.off });

/** What players do in the settings. */
export class SettingsTaxonomy {
  static trackBlockListCellPress = pressed('block_list');
  static trackClickedCCPA = toggled('ccpa');
  static trackClickedPersonalDataRequest = pressed('personal_data_request');
  /** `place` is where the languages were opened. */
  static trackLanguageSelectorView = (place: string): void =>
    countFlow({ kingdom: place, phylum: 'language_selector', class: Taxonomy.view });

  static trackDiscoverToggled = toggled('discover');
  static trackTileStylesDisplayToggled = toggled('tile_styles');
  static trackGameSoundToggled = toggled('game_sound');
  static trackHapticsToggled = toggled('haptics');
  static trackInlineNotifsToggled = toggled('inline_notifs');
  static trackWordOfTheDayNotifsToggled = toggled('word_of_the_day_notifs');
  static trackSoloChallengeNotifsToggled = toggled('solo_challenge_notifs');
  static trackDailyChallengeNotifsToggled = toggled('daily_challenge_notifs');
  static trackSoloChallengeAutostartToggled = toggled('solo_challenge_autostart');
  static trackMatchOfTheDayToggled = toggled('match_of_the_day');
  static trackMemoriesToggled = toggled('memories');

  /** `errorCode` is there when the attempt has failed. */
  static trackClickedConnectToFacebook = (errorCode?: string | number): void =>
    countFlow({
      kingdom: settings,
      phylum: 'facebook_connect',
      class: Taxonomy.clicked,
      ...(errorCode !== undefined && { value: errorCode }),
    });
  static trackClickedDisconnectFromFacebook = pressed('facebook_disconnect');
  static trackClickedDeleteAccountSettingsOption = pressed('delete_account');
}
