import { PixelRatio } from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';

/**
 * The size in pixels to ask a server for, given one in points. There are few sizes, so that servers and caches can reuse
 * their pictures.
 */
export function getBucketedImageSize(layoutSize: number): number {
  const pixels = PixelRatio.getPixelSizeForLayoutSize(layoutSize);
  if (pixels < 96) return 64;
  if (pixels <= 198) return 128;
  return pixels < 512 || DeviceInfoService.isLowEndDevice() ? 256 : 512;
}

/** Art lies on the servers at two and at three pixels a point. */
export const getDeviceScaleFactor = (): 2 | 3 => (PixelRatio.get() >= 3 ? 3 : 2);
