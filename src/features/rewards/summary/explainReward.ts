/*
 * Finds one sentence for a reward by trying the most particular wording first: a complete tileset
 * by its name, then a profile frame by its product name, then the text of rewardDescription, and
 * at last a general word for a box or a reward.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { isWholeTileset } from '../models/isWholeTileset';
import { rewardDescription } from './rewardDescription';

/** What a reward in a summary says of itself: there is always something. */
export function explainReward(id: string, count: number): string {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  // Loose tiles that do not make up the set go on to the descriptions below.
  if (economyStore.isProductCustomTile(id) && isWholeTileset(id, count)) {
    const name = DependencyContainer.get(DomainStoreTypes.CustomTiles).nameOfTileset(id);
    return sprintf(loc('lrm3_custom_tiles_description'), name);
  }
  // The empty name stands for "not a frame" and lets the code go on.
  const frameName = economyStore.isProductCustomProfileFrame(id)
    ? economyStore.getOrAddCoinProduct(id).localizedProductName
    : '';
  if (frameName) return sprintf(loc('reward_profile_frame'), frameName);
  const isBox = DependencyContainer.get(DomainStoreTypes.MysteryBox).isMysteryBoxPackageId(id);
  return rewardDescription(id) || loc(isBox ? 'lrm3_mystery_box_default' : 'reward');
}
