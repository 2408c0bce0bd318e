/*
 * Turns a box's asset name into its picture, thumbnail, title and animations, and turns granted
 * products into the rewards that dialogs show. Asset names are checked against the list of known
 * boxes, so a null, missing or unfamiliar one ends in a bronze box rather than an error. Preview
 * kinds work the same way, with coins as the fallback. The conversions look up their stores in the
 * container at the time of the call and gather everything in one fresh rewards object.
 */
import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { getPackageImage } from '@/features/economy';
import { boxAnimation, type BoxPhase } from '../animations/boxAnimation';
import { MysteryBoxRewardsData } from '../models/MysteryBoxRewardsData';
import { PreviewItemType } from '../models/PreviewItemType';
import { findSpecialReward } from '../slots';
import { isBoxAssetName } from './boxProducts';
import { isNormalMBReward } from './isNormalMBReward';
import { getBoxTitle, getTierBoxImage, tierOf } from './tierBoxes';

type Name = string | null | undefined;

interface GrantedProduct {
  readonly product_identifier: string;
  readonly quantity: number;
}

/** The club's boxes have names of their own, and the pictures of others. */
const clubBoxes: Readonly<Record<string, string>> = {
  mystery_box_club_bronze_01: 'mystery_box_silver_05',
  mystery_box_club_silver_01: 'mystery_box_silver_08',
  mystery_box_club_gold_01: 'mystery_box_gold_06',
  mystery_box_club_platinum_01: 'mystery_box_platinum_07',
};

/** The box that is drawn for a name; one for all that the app does not know. */
const drawnBox = (assetName: Name): string =>
  isBoxAssetName(assetName) ? (clubBoxes[assetName] ?? assetName) : 'mystery_box_bronze_07';

/**
 * The cast quiets the compiler: a name without an entry in Images would give undefined in spite of
 * the return type, so pass only names built from a drawn box.
 */
const picture = (name: string): Picture => Images[name as keyof typeof Images];

/**
 * Kinds that are not listed give undefined, which the lookup below replaces with the coin picture.
 * Two kinds may share a picture and still differ in their words.
 */
const previewPictures: Readonly<Partial<Record<string, Picture>>> = {
  [PreviewItemType.Powerup]: Images.icon_info_reward_power_up,
  [PreviewItemType.Foresight]: Images.icon_info_reward_power_up,
  [PreviewItemType.CustomTile]: Images.tiles_mb_preview_icon,
  [PreviewItemType.ProfileFrame]: Images.icon_info_reward_profile_frame,
  [PreviewItemType.SoloChallenge]: Images.sc_ticket_small,
};

/**
 * Text keys, not texts: they go through loc with a count before they are shown.
 */
const previewWords: Readonly<Partial<Record<string, string>>> = {
  [PreviewItemType.Powerup]: 'mystery_box_power_up',
  [PreviewItemType.Foresight]: 'mystery_box_foresight',
  [PreviewItemType.CustomTile]: 'mystery_box_tiles',
  [PreviewItemType.ProfileFrame]: 'mystery_box_profile_frame',
  [PreviewItemType.SoloChallenge]: 'mystery_box_solo_challenge_ticket',
};

/** How boxes and what they may hold look and read. A box's asset name is the picture's name of its package. */
export class MysteryBoxUtils {
  static readonly isSupportedMysteryBoxAssetName = (assetName: Name): boolean => isBoxAssetName(assetName);

  static getImageForMysteryBoxWithAssetName = (assetName: Name): Picture => getPackageImage(drawnBox(assetName));

  /**
   * A club box takes the thumbnail of the box it borrows: mystery_box_club_gold_01 becomes
   * mystery_box_gold_06, then mystery_box_gold_06_dlb.
   */
  static getThumbnailImageForMysteryBoxWithAssetName = (assetName: Name): Picture =>
    picture(`${drawnBox(assetName)}_dlb`);

  static getTitleForMysteryBoxWithAssetName = getBoxTitle;

  /**
   * Being drawable is not enough here: mystery_box_silver_08 has no tier, so it gets the animation
   * of bronze_01.
   */
  static getSoloChallengeTierAnimForMysteryBoxWithAssetName = (assetName: Name) =>
    boxAnimation(`mystery_box_${tierOf(assetName) ?? 'bronze_01'}`, 'tier');

  static getSoloChallengeTierMysteryBoxImageWithAssetName = getTierBoxImage;

  static getRewardsFlowAnimForMysteryBoxWithAssetName = (assetName: Name, phase: BoxPhase) =>
    boxAnimation(drawnBox(assetName), phase);

  static getImageForPreviewItemType = (kind: string): Picture => previewPictures[kind] ?? Images.icon_coin_extra_large;

  /**
   * With 3 and 3 the text gives an exact amount, with 0 and 5 an upper limit, with 2 and 5 a
   * range. Equality is tested first, so 0 and 0 reads as an exact amount.
   */
  static getTextForPreviewItemType(kind: string, least: number, most: number): string {
    // The larger number picks the plural form, also where the text is a range.
    const word = loc(previewWords[kind] ?? 'mystery_box_coin', { count: most });
    if (least === most) return sprintf(loc('mystery_box_item_description'), most, word);
    if (least <= 0) return sprintf(loc('mystery_box_upto_item_description'), most, word);
    return sprintf(loc('mystery_box_range_item_description'), least, most, word);
  }

  static isNormalMBReward = (productId: string): boolean =>
    isNormalMBReward(productId, DependencyContainer.get(DomainStoreTypes.Economy));

  /** What players do not see of a purchase is left out. */
  static convertToMysteryBoxRewardsDataFromProducts(products: readonly GrantedProduct[]): MysteryBoxRewardsData {
    const rewards = new MysteryBoxRewardsData();
    const mysteryBoxStore = DependencyContainer.get(DomainStoreTypes.MysteryBox);
    for (const { product_identifier, quantity } of products) {
      const isShown = MysteryBoxUtils.isNormalMBReward(product_identifier) || findSpecialReward(product_identifier);
      if (!isShown) continue;
      // One call for each product: an identifier that comes twice is passed on twice, while a
      // joint record would keep just its last quantity.
      mysteryBoxStore.populateRewardsDataWithoutUserSync(rewards, { [product_identifier]: quantity });
    }
    return rewards;
  }

  /**
   * A grant without a product list gives empty rewards, not an error.
   */
  static convertToMysteryBoxRewardsData = (granted: {
    readonly package_products?: readonly GrantedProduct[];
    readonly reward_package?: string;
  }): MysteryBoxRewardsData =>
    MysteryBoxUtils.convertToMysteryBoxRewardsDataFromProducts(granted.package_products ?? []);
}
