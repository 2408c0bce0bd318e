/*
 * Chooses a season's banner: one that bannerNamed knows, or else a file under the season's
 * base_url.
 */
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { bannerNamed } from '@/ui/overlay/lottie/bannerNamed';
import type { ServerAssets } from '@/ui/pictures/serverAssets';

/** Where a season's pictures lie. */
export interface SeasonAssets extends ServerAssets {
  readonly claim_reward_banner_animation?: string;
}

/**
 * At most one dot and no slash: "waves.json" fits, "../waves.json" does not.
 */
const plainFile = /^[\w-]+(\.[\w-]+)?$/;

/** What unfolds behind a celebration's title. */
export function claimBannerOf({ base_url, claim_reward_banner_animation: name }: SeasonAssets = {}) {
  const own = bannerNamed(name);
  if (own || !name) return own;
  return plainFile.test(name) && isSecureAddress(base_url) ? { uri: base_url + name } : undefined;
}
