import { DeviceEventEmitter } from 'react-native';
import { nativeModule } from '../native/nativeModule';
import type { RNDeviceInfo } from './RNDeviceInfo';

/** The language that the player prefers for this app, as a tag: `pt-BR`. */
export const preferredLocale = (): string =>
  nativeModule<RNDeviceInfo>('RNDeviceInfo')?.getPreferredLocale?.() ??
  Intl.DateTimeFormat().resolvedOptions().locale ??
  'en-US';

/** Calls the listener with the new tag when the player changes that language, as long as the app runs. */
export const onPreferredLocaleChange = (listener: (locale: string) => void): void =>
  void DeviceEventEmitter.addListener('PreferredLocaleChanged', listener);
