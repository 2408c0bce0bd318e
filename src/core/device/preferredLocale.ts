import { DeviceEventEmitter } from 'react-native';
import { nativeModule } from '../native/nativeModule';
import type { RNDeviceInfo } from './RNDeviceInfo';

/** The language that the player prefers for this app, as a tag: `pt-BR`. */
export const preferredLocale = (): string =>
  nativeModule<RNDeviceInfo>('RNDeviceInfo')?.getPreferredLocale?.() ??
  Intl.DateTimeFormat().resolvedOptions().locale ??
  'en-US';

/** Calls the listener with the new tag when the player changes that language. Answers how to stop. */
export function onPreferredLocaleChange(listener: (locale: string) => void): () => void {
  const subscription = DeviceEventEmitter.addListener('PreferredLocaleChanged', listener);
  return () => subscription.remove();
}
