import { Image, type ImageProps } from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';

/** A picture that low-end devices go without. */
export const LargeImage = (props: ImageProps) => (DeviceInfoService.isLowEndDevice() ? null : <Image {...props} />);
