import { AppInfoService } from '@/core/build/AppInfoService';
import { buildSetting } from '@/core/build/buildSettings';
import { getBucketedImageSize } from './pictureSizes';

/** The device's own `URL` reads no queries, and pictures are too many to wait for another's. */
const address = /^(https?):\/\/([^/?#]*)([^?#]*)(?:\?([^#]*))?/i;

/**
 * The address of a player's picture, for a square of so many points. Without one of their own it is the game server's,
 * or an empty text where that is not wanted.
 */
export function getProfilePicUrl(
  userId: number | string,
  size: number,
  pictureUrl?: string | null,
  useServerPicture = true,
): string {
  const pixels = String(getBucketedImageSize(size));
  if (pictureUrl) return withQuery(pictureUrl, { width: pixels, height: pixels });
  if (!useServerPicture) return '';
  const endpoint = `${AppInfoService.serverAddress()}${AppInfoService.hubixServer()}/users/profile_picture`;
  return `${endpoint}?id=${encodeURIComponent(userId)}&width=${pixels}&height=${pixels}`;
}

/** Sets values of the query. The app's key to the social network's pictures goes to that network alone, and encrypted. */
function withQuery(url: string, values: Record<string, string>): string {
  const [, scheme = '', host = '', path = '', query = ''] = address.exec(url) ?? [];
  if (!host) return encodeOnce(url);
  const isSocial = host.toLowerCase() === buildSetting('socialPictureHost');
  const token = buildSetting('socialPictureToken');
  const own = isSocial && token ? { ...values, access_token: token } : values;
  const kept = query.split('&').filter(pair => pair && !(pair.split('=')[0]! in own));
  const set = Object.entries(own).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  return `${isSocial ? 'https' : scheme}://${host}${encodeOnce(path)}?${[...kept.map(encodeOnce), ...set].join('&')}`;
}

/** Encodes what may not stand in an address, and leaves what is encoded already. */
const encodeOnce = (text: string): string =>
  encodeURI(text.replaceAll(/[\uD800-\uDFFF]/gu, '')).replaceAll(/%25([\da-f]{2})/gi, '%$1');
