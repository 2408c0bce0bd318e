import { isSecureAddress } from '@/core/build/isSecureAddress';
import type { ServerAssets } from '@/ui/pictures/serverAssets';

/** Where a season's pictures lie. */
export interface SeasonAssets extends ServerAssets {
  readonly claim_reward_banner_animation?: string;
}

/** The app's own ribbon stands for these. */
const ownBanners = ['default', 'green', 'pink'];
const plainFile = /^[\w-]+(\.[\w-]+)?$/;

/** What unfolds behind a celebration's title. */
export function claimBannerOf({ base_url, claim_reward_banner_animation: name }: SeasonAssets = {}) {
  if (!name || ownBanners.includes(name.toLowerCase())) return undefined;
  return plainFile.test(name) && isSecureAddress(base_url) ? { uri: base_url + name } : undefined;
}
