import type { RNAppleAppTrackingTransparencyBridge } from '@/features/install-attribution/services/marketingServices';
import { noteOnDevice } from '../device/DeviceChannel';

const trackingTransparency: RNAppleAppTrackingTransparencyBridge = {
  registerAppForAdNetworkAttribution: () => noteOnDevice('The ad networks know of the installation'),
  updateConversionValue: value => noteOnDevice(`The ad networks hear that the installation is worth ${value}`),
};

export default trackingTransparency;
