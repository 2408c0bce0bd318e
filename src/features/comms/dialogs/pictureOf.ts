import { Image } from 'react-native';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { FastImageSourceFallback, optimizeRemoteImageUriScale } from '@/ui/pictures/remoteSources';
import type { InAppDialogConfig } from './InAppDialogConfig';

/** The players' patience with a picture on a slow line. */
const kPatience = 5 * kSecondInMillis;

/** The card's picture, at this device's scale. */
export const pictureOf = ({ background_image: address }: InAppDialogConfig): string =>
  isSecureAddress(address) ? optimizeRemoteImageUriScale(address) : FastImageSourceFallback;

/** Answers whether the device has the picture now. */
export async function loadPicture(dialog: InAppDialogConfig): Promise<boolean> {
  const uri = pictureOf(dialog);
  if (uri === FastImageSourceFallback) return true;
  // A browser only says when it has failed.
  const loading = Image.prefetch(uri).then((isThere?: boolean) => isThere !== false);
  return promiseWithTimeout(loading, kPatience, false);
}
