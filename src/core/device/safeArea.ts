import { createAtom } from 'mobx';
import { Dimensions } from 'react-native';
import { nativeModule } from '../native/nativeModule';
import type { RNDeviceInfo, SafeArea } from './RNDeviceInfo';

const turned = createAtom('safeArea');
Dimensions.addEventListener('change', () => turned.reportChanged());

/** How far the system's bars, a notch and the home indicator reach into the app's window. Observable: they move when it turns. */
export function safeArea(): SafeArea {
  turned.reportObserved();
  return nativeModule<RNDeviceInfo>('RNDeviceInfo')?.getSafeArea?.() ?? { top: 0, bottom: 0 };
}
