import { count } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';

const counter =
  (name: string) =>
  (isOn: boolean | undefined): void =>
    count({ counter: 'session_settings', kingdom: name, class: isOn ? Taxonomy.on : Taxonomy.off });

/** How players have set the app, once a day. */
export class SessionSettingsTaxonomy {
  static trackInGameActivityNotificationEnabled = counter('in_game_activity_notification');
  static trackChatNotificationEnabled = counter('chat_notification');
  static trackWOTDNotificationEnabled = counter('wotd_notification');
  static trackSoloChallengeNotificationEnabled = counter('solo_challenge_notification');
  static trackShowTileStyleEnabled = counter('show_tile_style');
  static trackGameSoundEnabled = counter('game_sound');
  static trackTileVibrationEnabled = counter('tile_vibration');
  static trackShowMOTDEnabled = counter('show_motd');
  static trackPlaySomeoneNewEnabled = counter('play_someone_new');
  static trackVisibleOnLeaderboardEnabled = counter('visible_on_leaderboard');
  static trackPersonalizationEnabled = counter('personalization');
  static trackFacebookConnected = counter('facebook');
  static trackGlobalChatEnabled = counter('global_chat');
}
