import { Platform } from 'react-native';
import { nativeModule } from '../native/nativeModule';
import type { RNBuildConfig } from './RNBuildConfig';

/** Whether this is the Android build. The one place that tells the platforms apart; a browser plays the other one unless told. */
export const isAndroid = (): boolean =>
  (nativeModule<RNBuildConfig>('RNBuildConfig')?.platform ?? Platform.OS) === 'android';
