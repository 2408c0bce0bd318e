import { isSecureAddress } from '@/core/build/isSecureAddress';
import { LocUtils } from '@/core/text/LocUtils';
import { getDeviceScaleFactor } from './pictureSizes';

/** Where the pictures of something lie that the server brings along with its looks. */
export interface ServerAssets {
  readonly base_url?: string;
  /** By what the app calls a picture, its name on the server. */
  readonly asset_keys?: Readonly<Record<string, string>>;
  /** The pictures that exist once a language. */
  readonly localized_keys?: readonly string[];
}

/** No path, no query: the name cannot lead away from the folder. */
const plainName = /^[\w-]+$/;

export function serverAssetSource(assets: ServerAssets | undefined, key: string): { uri: string } | undefined {
  const { base_url, asset_keys, localized_keys } = assets ?? {};
  if (!asset_keys || !localized_keys || !isSecureAddress(base_url)) return undefined;
  const name = asset_keys[key] || key;
  if (!plainName.test(name)) return undefined;
  const isTranslated = !LocUtils.isEnglishLocale() && localized_keys.includes(key);
  const file = isTranslated ? `${name}_${LocUtils.getCurrentLocaleCode()}` : name;
  return { uri: `${base_url}${file}@${getDeviceScaleFactor()}x.webp` };
}
