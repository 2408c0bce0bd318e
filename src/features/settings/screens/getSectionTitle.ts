import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { SettingsSection } from '../models/SettingsSection';
import '../texts/settingsTexts';

/** What stands above a section's rows; nothing above the player. */
export function getSectionTitle(section: SettingsSection): string {
  switch (section) {
    case SettingsSection.Profile:
      return '';
    case SettingsSection.Notifications:
      return loc('settings_notifications_title');
    case SettingsSection.Legal: {
      const hasHelp = DependencyContainer.find(DomainStoreTypes.Guilds)?.isEnabled;
      return hasHelp ? loc('settings_support_title') : loc('settings_legal_title');
    }
    case SettingsSection.Challenge:
      return loc('weekly_challenge_header_title');
    case SettingsSection.Game:
      return loc('settings_gameplay_sounds_title');
    case SettingsSection.Privacy:
      return loc('settings_privacy_title');
    case SettingsSection.Account:
      return loc('game_settings_account_section');
    case SettingsSection.Debug:
      return loc('debug_title');
    default:
      return loc('settings_languages_section_title');
  }
}
