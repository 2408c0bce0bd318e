/*
 * Turns a season reward into its name and its description, both taken from the start of its
 * package. `nameOf` picks the name by product type, and `getRewardName` turns a missing one into a
 * logged warning and null. A description is never missing in that way: it falls back to a general
 * text.
 */
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { SeasonReward } from '@/features/challenges';
import { CoinProductType } from '@/features/economy';
import { getBoxTitle } from '@/features/rewards';
import '../claims/texts/claimTexts';
import { countedName } from '../models/countedName';
import { getMysteryBoxAnimationIfMysteryBox } from '../models/getMysteryBoxAnimationIfMysteryBox';

const { Badge, IVRA, ProfileFrame, Sticker, Tileset } = CoinProductType;

const descriptions: Readonly<Partial<Record<CoinProductType, string>>> = {
  [Badge]: 'season_pass_preview_badge',
  [ProfileFrame]: 'season_pass_preview_profile_frame',
  [Sticker]: 'season_pass_preview_sticker',
  [Tileset]: 'season_pass_preview_tileset',
};

/**
 * An undefined or empty name is handed back unformatted, so `getRewardName` ends in null instead
 * of showing a text with a gap.
 */
const named = (key: string, name: string | undefined): string | undefined => name && sprintf(loc(key), name);

export const nameOfTileset = (id: string): string | undefined => {
  // Looked up at each call; without the store the answer is undefined, not an error.
  const customTilesStore = DependencyContainer.find(DomainStoreTypes.CustomTiles);
  return customTilesStore?.nameOfTileset(id);
};

/** What the season's rewards are called. */
export class RewardTexts {
  constructor(private readonly loggingService = inject(ServiceTypes.Logging)) {}

  readonly getRewardName = (reward: SeasonReward): string | null => {
    const name = nameOf(reward);
    if (name) return name;
    this.loggingService.warn('SeasonPassUIStore', `Unable to get name for reward ${reward.packageIdentifier}`, reward);
    return null;
  };

  readonly getRewardDescription = ({ packageModel }: SeasonReward): string => {
    const type = packageModel?.firstProduct?.product_type;
    // Types without an entry above, such as IVRA, and rewards without a package get the
    // special-reward text.
    return loc((type && descriptions[type]) ?? 'season_pass_preview_special_reward');
  };
}

function nameOf({ isVip, packageModel }: SeasonReward): string | undefined {
  // Further products of the package add nothing to the name.
  const [first] = packageModel?.package_products ?? [];
  if (!first) return undefined;
  const { product } = first;
  switch (product.product_type) {
    case IVRA: {
      // A box with an animation goes by its own title on either side; `isVip` matters just for the
      // rest.
      const box = getMysteryBoxAnimationIfMysteryBox(packageModel);
      if (box) return getBoxTitle(box);
      return loc(isVip ? 'season_pass_reward_premium_mystery_box' : 'season_pass_reward_mystery_box');
    }
    case Badge:
      return loc(isVip ? 'season_pass_reward_premium_badge' : 'season_pass_reward_badge');
    case ProfileFrame:
      return named('season_pass_reward_profile_frame', product.localizedProductName);
    case Sticker:
      return named('season_pass_reward_sticker', product.localizedProductName);
    case Tileset:
      // Frames and stickers carry their name in the product; a tileset's is looked up by its
      // identifier.
      return named('season_pass_reward_tile_style', nameOfTileset(product.product_identifier));
    default:
      return countedName(first);
  }
}
