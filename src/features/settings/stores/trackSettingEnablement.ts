import { isAndroid } from '@/core/build/isAndroid';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { SessionSettingsTaxonomy } from '../SessionSettingsTaxonomy';
import type { SettingsStore } from './SettingsStore';

/** Reports how the player has set the app. */
export function trackSettingEnablement(store: SettingsStore): void {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  const playerSafetyStore = DependencyContainer.get(DomainStoreTypes.PlayerSafety);
  const taxonomy = SessionSettingsTaxonomy;
  if (!isAndroid()) taxonomy.trackInGameActivityNotificationEnabled(store.optedIntoInlineNotifs);
  taxonomy.trackChatNotificationEnabled(store.optedIntoChatNotifs);
  taxonomy.trackWOTDNotificationEnabled(store.optedIntoWordOfTheDayNotifs);
  taxonomy.trackSoloChallengeNotificationEnabled(store.optedIntoSoloChallengeNotifs);
  taxonomy.trackShowTileStyleEnabled(DependencyContainer.find(DomainStoreTypes.CustomTiles)?.isDisplayEnabled);
  taxonomy.trackGameSoundEnabled(store.isGameSoundEnabled);
  taxonomy.trackTileVibrationEnabled(DependencyContainer.find(DomainStoreTypes.Haptics)?.settingsEnabled);
  taxonomy.trackShowMOTDEnabled(store.optedIntoMatchOfTheDay);
  taxonomy.trackPlaySomeoneNewEnabled(!loggedInUser?.playingNowOptOut);
  taxonomy.trackVisibleOnLeaderboardEnabled(loggedInUser?.leaderboard_show_user);
  taxonomy.trackPersonalizationEnabled(loggedInUser?.profile?.consent_for_ads);
  taxonomy.trackFacebookConnected(DependencyContainer.get(DomainStoreTypes.Login).isLoggedInToFacebook);
  if (playerSafetyStore.globalChatSwitchEnabled) taxonomy.trackGlobalChatEnabled(store.globalChatEnabled);
}
