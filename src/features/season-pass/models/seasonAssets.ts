import { isSecureAddress } from '@/core/build/isSecureAddress';
import { LocUtils } from '@/core/text/LocUtils';
import { getDeviceScaleFactor } from '@/ui/pictures/pictureSizes';

/** Where a season's pictures lie. */
export interface SeasonAssets {
  readonly base_url?: string;
  /** By what the app calls a picture, its name on the server. */
  readonly asset_keys?: Readonly<Record<string, string>>;
  /** The pictures that exist once a language. */
  readonly localized_keys?: readonly string[];
  readonly claim_reward_banner_animation?: string;
}

/** No path, no query: the name cannot lead away from the season's folder. */
const plainName = /^[\w-]+$/;

export function seasonAssetSource(assets: SeasonAssets | undefined, key: string): { uri: string } | undefined {
  const { base_url, asset_keys, localized_keys } = assets ?? {};
  if (!asset_keys || !localized_keys || !isSecureAddress(base_url)) return undefined;
  const name = asset_keys[key] || key;
  if (!plainName.test(name)) return undefined;
  const isTranslated = !LocUtils.isEnglishLocale() && localized_keys.includes(key);
  const file = isTranslated ? `${name}_${LocUtils.getCurrentLocaleCode()}` : name;
  return { uri: `${base_url}${file}@${getDeviceScaleFactor()}x.webp` };
}

/** The app's own ribbon stands for these. */
const ownBanners = ['default', 'green', 'pink'];
const plainFile = /^[\w-]+(\.[\w-]+)?$/;

/** What unfolds behind a celebration's title. */
export function claimBannerOf({ base_url, claim_reward_banner_animation: name }: SeasonAssets = {}) {
  if (!name || ownBanners.includes(name.toLowerCase())) return undefined;
  return plainFile.test(name) && isSecureAddress(base_url) ? { uri: base_url + name } : undefined;
}
