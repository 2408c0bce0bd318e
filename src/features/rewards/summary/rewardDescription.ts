import * as ids from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { currentDooberEvent } from '../models/DooberEventChallenge';
import { findRewardDescription } from '../slots';

/** The texts for goods that belong to no feature of their own. */
const descriptions: Readonly<Record<string, string>> = {
  [ids.kStoreWordFinderProductId]: 'mystery_box_tooltip_description_word_finder',
  [ids.kStoreHeatMapProductId]: 'mystery_box_tooltip_description_heat_map',
  [ids.kStoreHindsightProductId]: 'mystery_box_tooltip_description_hindsight',
  [ids.kStoreSwapPlusProductId]: 'mystery_box_tooltip_description_swap_plus',
  [ids.kStoreCoinProductId]: 'mystery_box_tooltip_description_coin',
  [ids.kMysteryBoxCoinProductId]: 'mystery_box_tooltip_description_coin',
  [ids.kGuildsCoin]: 'mystery_box_tooltip_description_club_coin',
  [ids.kQuickPlayEventsEnergyProductId]: 'mystery_box_tooltip_description_qpe_ticket',
  [ids.kSoloSeriesEnergyProductId]: 'mystery_box_tooltip_description_solo_challenge_ticket',
  [ids.kPGLDooberProductId]: 'personal_points_doober_description_fallback',
  [ids.kStoreForesightPowerupProductId]: 'lrm3_foresight_powerup_desciption',
};

/** The tile boost says what it adds at the moment. */
function describeTileBoost(): string {
  const { pointsPerTile, numTiles } = DependencyContainer.find(DomainStoreTypes.TileBoost) ?? {};
  if (pointsPerTile === undefined || numTiles === undefined) return '';
  return sprintf(loc('mystery_box_tooltip_description_tile_boost_powerup'), pointsPerTile, numTiles);
}

/** Events shout their titles; between events there is none. */
function describeEventPoints(): string {
  const title = currentDooberEvent()?.title.replace('!', '') ?? '';
  return sprintf(loc('mystery_box_tooltip_description_event_doober'), title).trim();
}

/** What a reward is good for, in the player's language; nothing where there is nothing to say. */
export function rewardDescription(productId: string): string {
  const feature = findRewardDescription(productId);
  if (feature) return feature.describe(productId);
  if (productId === ids.kMysteryBoxDooberProductId) return describeEventPoints();
  if (productId === ids.kStoreTileBoostPowerupProductId) return describeTileBoost();
  return Object.hasOwn(descriptions, productId) ? loc(descriptions[productId]!) : '';
}
