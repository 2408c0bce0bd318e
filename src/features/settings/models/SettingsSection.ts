/** A card of the settings. */
export const SettingsSection = {
  Profile: 'Profile',
  Notifications: 'Notifications',
  Legal: 'Legal',
  Challenge: 'Challenge',
  Game: 'Game',
  Privacy: 'Privacy',
  Languages: 'Languages',
  Account: 'Account',
  Debug: 'Debug',
} as const;
export type SettingsSection = (typeof SettingsSection)[keyof typeof SettingsSection];
