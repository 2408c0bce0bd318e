import { useWindowDimensions } from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';

/** A tablet has the page in a column on its own ground. */
const kColumnWidth = 390;

export function usePageWidth(): number {
  const { width } = useWindowDimensions();
  return DeviceInfoService.usesTabletUI() ? kColumnWidth : width;
}
