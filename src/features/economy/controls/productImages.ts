import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import * as ids from '@/core/catalogue/productIds';

type ImageName = keyof typeof Images;

const productImages: Readonly<Record<string, ImageName>> = {
  [ids.kStoreCoinProductId]: 'icon_reward_coin',
  [ids.kMysteryBoxCoinProductId]: 'icon_reward_coin',
  [ids.kWordCoins]: 'icon_reward_coin',
  [ids.kStoreHeatMapProductId]: 'icon_powerup_hm_toolbox',
  [ids.kStoreHindsightProductId]: 'icon_powerup_hs_toolbox',
  [ids.kStoreSwapPlusProductId]: 'icon_powerup_sw_toolbox',
  [ids.kStoreWordFinderProductId]: 'icon_powerup_wf_toolbox',
  [ids.kStoreTileBoostPowerupProductId]: 'icon_powerup_solo_tb_toolbox',
  [ids.kStoreForesightPowerupProductId]: 'icon_foresight_clubsdailypuzzle_large',
  [ids.kGuildsCoin]: 'icon_clubcoin_medium',
  [ids.kGuildsTrophy]: 'trophy_clubs_medium',
  [ids.kSoloSeriesEnergyProductId]: 'sc_ticket_small',
  [ids.kQuickPlayEventsEnergyProductId]: 'qpe_icon_ticket_small',
  [ids.kPGLDooberProductId]: 'icon_pgl_collectible',
  [ids.kStoreNoAdsProductId]: 'image_ads_free',
  [ids.kStoreTempNoAdsProductId]: 'image_ads_free',
  [ids.kStoreTempNoBannerAdsProductId]: 'image_ads_free',
};

/** The app's own picture of a product; products without one carry an address. */
export function getProductImage(productId: string | null | undefined): Picture | undefined {
  const name = productId && Object.hasOwn(productImages, productId) ? productImages[productId] : undefined;
  return name && Images[name];
}

/** Most packages carry the very name of their picture. */
const otherNames: Readonly<Record<string, ImageName>> = {
  chest_coins: 'pack_coins_xlarge',
  briefcase_coins: 'pack_coins_xxlarge',
  truckload_coins: 'pack_coins_xxxlarge',
  mystery_box_club_bronze_01: 'mystery_box_silver_05',
  mystery_box_club_silver_01: 'mystery_box_silver_08',
  mystery_box_club_gold_01: 'mystery_box_gold_06',
  mystery_box_club_platinum_01: 'mystery_box_platinum_07',
  image_ads_free: 'image_ads_free',
  image_ads_free_30: 'image_ads_free_30',
  no_ads_for_coins: 'image_ads_free',
  pack_clubs_coins: 'icon_clubcoin_medium',
  pack_coins_large_dlb: 'pack_coins_large',
  pack_tickets_small: 'sc_ticket_small',
  pack_tb_small: 'pack_solo_tileboost_small',
  pack_tb_medium: 'pack_solo_tileboost_medium',
  pack_tb_large: 'pack_solo_tileboost_large',
};

const kPackageImage = /^(mystery_box|pack|store_bundles)_/;

/** The picture of a package by the name that it carries; a box, or `unknown`, for what is not known. */
export function getPackageImage(
  thumbnail: string | null | undefined,
  unknown: Picture = Images.mystery_box_bronze_07,
): Picture {
  const name = thumbnail ?? '';
  if (Object.hasOwn(otherNames, name)) return Images[otherNames[name]!];
  return kPackageImage.test(name) && Object.hasOwn(Images, name) ? Images[name as ImageName] : unknown;
}
