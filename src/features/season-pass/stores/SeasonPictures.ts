import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, inject } from '@/core/container';
import { LocaleCode } from '@/core/text/LocaleCode';
import { LocUtils } from '@/core/text/LocUtils';
import type { SeasonReward } from '@/features/challenges';
import { CoinProductType } from '@/features/economy';

/** Boxes, for levels whose reward has no picture. */
const boxes = { vip: 'mystery_box_gold_06', free: 'mystery_box_bronze_04' };

const logos: Readonly<Partial<Record<LocaleCode, (typeof Images)['logo_seasonpass_generic']>>> = {
  [LocaleCode.DE]: Images.logo_seasonpass_generic_de,
  [LocaleCode.ES]: Images.logo_seasonpass_generic_es,
  [LocaleCode.FR]: Images.logo_seasonpass_generic_fr,
  [LocaleCode.IT]: Images.logo_seasonpass_generic_it,
  [LocaleCode.PT]: Images.logo_seasonpass_generic_pt,
};

/** The pictures of a season's rewards: an address, or the name of one of the app's own. */
export class SeasonPictures {
  constructor(private readonly seasonPassStore = inject(DomainStoreTypes.SeasonPass)) {}

  /** For seasons without a logo of their own. */
  get genericLogoSource() {
    return logos[LocUtils.getCurrentLocaleCode()] ?? Images.logo_seasonpass_generic;
  }

  readonly getRewardAssetUrl = ({ packageModel }: SeasonReward): string | undefined => {
    const product = packageModel?.firstProduct;
    switch (product?.product_type) {
      case CoinProductType.Sticker:
      case CoinProductType.ProfileFrame:
        return product.imageSource;
      case CoinProductType.Tileset:
        return DependencyContainer.find(DomainStoreTypes.CustomTiles)?.getTilesetImageURL(product.product_identifier);
      default:
        return packageModel?.thumbnail_image;
    }
  };

  /** All levels beyond the last one share its picture. */
  readonly getBonusRewardAssetUrl = (level: number): string => {
    const { hasVIPForCurrentSeason, rewards } = this.seasonPassStore;
    const levelReward = rewards[Math.min(level, rewards.length - 1)];
    const reward = hasVIPForCurrentSeason ? levelReward?.rewardVip : levelReward?.rewardFree;
    return (reward && this.getRewardAssetUrl(reward)) || boxes[hasVIPForCurrentSeason ? 'vip' : 'free'];
  };
}
