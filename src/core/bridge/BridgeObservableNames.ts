/** The values that script and native part share, under the names both know. */
export const BridgeObservableNames = {
  AdsHasNoAds: 'AdsHasNoAds',
  AdsHasNoBannerAds: 'AdsHasNoBannerAds',
  AdsHasPermanentNoAds: 'AdsHasPermanentNoAds',
  BannerAdHeight: 'BannerAdHeight',
  IncentNotifEnabledStatus: 'IncentNotifEnabledStatus',
  InventoryCoinBalance: 'InventoryCoinBalance',
  IsIOSWidgetInstalled: 'IsIOSWidgetInstalled',
  IsNativeShowingPopup: 'IsNativeShowingPopup',
  IsRNShowingPopup: 'IsRNShowingPopup',
  PGLIsEnabled: 'PGLIsEnabled',
  SettingsChatNotifsOptIn: 'SettingsChatNotifsOptIn',
  SettingsInlineNotifsOptIn: 'SettingsInlineNotifsOptIn',
  SettingsMatchOfTheDayOptIn: 'SettingsMatchOfTheDayOptIn',
  SettingsMemoriesOptIn: 'SettingsMemoriesOptIn',
  SettingsNotificationSoundEnabled: 'SettingsNotificationSoundEnabled',
  SettingsSoloChallengeAutoStartOptIn: 'SettingsSoloChallengeAutoStartOptIn',
  SettingsSoloChallengeNotifsOptIn: 'SettingsSoloChallengeNotifsOptIn',
  SettingsSoundEnabled: 'SettingsSoundEnabled',
  SettingsVibrationEnabled: 'SettingsVibrationEnabled',
  SettingsWordOfTheDayNotifsOptIn: 'SettingsWordOfTheDayNotifsOptIn',
  WhirraConnected: 'WhirraConnected',
} as const;

export type BridgeObservableName = (typeof BridgeObservableNames)[keyof typeof BridgeObservableNames];
