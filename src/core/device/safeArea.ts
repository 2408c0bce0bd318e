import { nativeModule } from '../native/nativeModule';
import type { RNDeviceInfo, SafeArea } from './RNDeviceInfo';

/** How far the system's bars, a notch and the home indicator reach into the app's window. */
export const safeArea = (): SafeArea =>
  nativeModule<RNDeviceInfo>('RNDeviceInfo')?.getSafeArea?.() ?? { top: 0, bottom: 0 };
