/*
 * Puts a preview reward into words: a detailed sentence for tooltips and a short name of its kind.
 * The reward's type picks the text, the count goes to loc with the key, and sprintf then fills in
 * the values.
 */
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { durationText } from '@/core/text/durationText';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { BadgeModel } from '@/features/badges';
import { SeasonPassDynamicRewardType as Kind, type SeasonPassPreviewReward } from '../levelGoods';
import '../texts/saleTexts';

/**
 * Endings of the detail keys, so Coin leads to "season_pass_vip_purchase_details_coin". The Record
 * type makes the compiler ask for an entry when a kind is added.
 */
const keys: Readonly<Record<Kind, string>> = {
  [Kind.AdsFree]: 'ads_free',
  [Kind.Badge]: 'badge',
  [Kind.Coin]: 'coin',
  [Kind.EnergyRefill]: 'free_refill',
  [Kind.MysteryBox]: 'mystery_box',
  [Kind.PowerUp]: 'power_up',
  [Kind.ProfileFrame]: 'profile_frames',
  [Kind.SoloChallengeToken]: 'sochal_tokens',
  [Kind.Sticker]: 'stickers',
  [Kind.TileStyle]: 'tile_styles',
};

/** "3 frames for your picture". Some of it is marked. */
export function getTooltipText({ count, rewardData: [reward], type }: SeasonPassPreviewReward): string {
  const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const text = (key: string, ...values: (string | number)[]) =>
    sprintf(loc(`season_pass_vip_purchase_details_${key}`, { count }), ...values);
  if (type === Kind.EnergyRefill) {
    // The cooldown is kept in seconds and turned into milliseconds here: 1800 becomes 1,800,000.
    return text(keys[type], durationText(store.passPreviews.refillCooldown * kSecondInMillis, { long: true }));
  }
  if (type === Kind.Badge) {
    const [badge] = reward?.packageModel?.badges ?? [];
    // The "||" lets an empty badge name, too, fall through to the product's name.
    const name = (badge && BadgeModel.getBadgeName(badge)) || reward?.packageModel?.firstProduct?.localizedProductName;
    return name ? text(keys[type], count, name) : text('badge_unknown');
  }
  // A reward that is missing or has no name leaves its place in the sentence empty.
  return text(keys[type], numberText(count), (reward && store.getRewardName(reward)) ?? '');
}

/** Below its picture. */
export const kindOfGoods = ({ count, type }: SeasonPassPreviewReward): string =>
  loc(`season_pass_goods_kind_${type}`, { count });
