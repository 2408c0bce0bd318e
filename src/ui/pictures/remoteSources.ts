import type { ImageSourcePropType, ImageURISource } from 'react-native';
import { isAndroid } from '@/core/build/isAndroid';
import { getDeviceScaleFactor } from './pictureSizes';

/** A clear pixel, for places where an address is missing. */
export const FastImageSourceFallback = 'data:image/gif;base64,R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7';

/**
 * Has the device keep a remote picture: as long as the server says, and on Android for as long as its address stays the
 * same.
 */
export function getFastImageSourceWithWebCacheControl<Source extends ImageSourcePropType>(source: Source): Source {
  if (!(source as ImageURISource | undefined)?.uri) return source;
  return { ...(source as object), cache: isAndroid() ? 'force-cache' : 'default' } as Source;
}

/** Art that is named at three pixels a point, at the scale of this device. */
export function optimizeRemoteImageUriScale(uri: string | null | undefined): string {
  if (!uri) return FastImageSourceFallback;
  const factor = getDeviceScaleFactor();
  const place = uri.lastIndexOf('@3x');
  return factor === 3 || place < 0 ? uri : `${uri.slice(0, place)}@${factor}x${uri.slice(place + 3)}`;
}

/** Whether an address may be given to a remote picture: none at all, or one with a scheme. */
export const isUriFastImageSafe = (uri: string | null | undefined): boolean => !uri || uri.includes(':');
