import type { SeasonLevelReward, SeasonReward } from '@/features/challenges';
import { CoinProductType } from '@/features/economy';

/** What a pass is shown to bring. The season's experiment uses the same words. */
export const SeasonPassDynamicRewardType = {
  AdsFree: 'AdsFree',
  SoloChallengeToken: 'SoloChallengeToken',
  Coin: 'Coin',
  MysteryBox: 'MysteryBox',
  Badge: 'Badge',
  ProfileFrame: 'ProfileFrame',
  Sticker: 'Sticker',
  TileStyle: 'TileStyle',
  EnergyRefill: 'EnergyRefill',
  PowerUp: 'PowerUp',
} as const;
export type SeasonPassDynamicRewardType =
  (typeof SeasonPassDynamicRewardType)[keyof typeof SeasonPassDynamicRewardType];
const { Badge, Coin, MysteryBox, PowerUp, ProfileFrame, Sticker, TileStyle } = SeasonPassDynamicRewardType;

/** All rewards of a kind as one. */
export interface SeasonPassPreviewReward {
  readonly type: SeasonPassDynamicRewardType;
  /** How many rewards; for coins and other counted goods how many they hold. */
  readonly count: number;
  /** The last levels first. Perks stand for no level. */
  readonly rewardData: readonly SeasonReward[];
}

const kinds: Readonly<Partial<Record<CoinProductType, SeasonPassDynamicRewardType>>> = {
  [CoinProductType.Badge]: Badge,
  [CoinProductType.Coin]: Coin,
  [CoinProductType.Consumable]: PowerUp,
  [CoinProductType.IVRA]: MysteryBox,
  [CoinProductType.ProfileFrame]: ProfileFrame,
  [CoinProductType.Sticker]: Sticker,
  [CoinProductType.Tileset]: TileStyle,
};
const counted: readonly SeasonPassDynamicRewardType[] = [Coin, PowerUp];

const kindOf = (type: CoinProductType | undefined) => type && kinds[type];

interface Tracks {
  readonly vip?: boolean;
  readonly free?: boolean;
}

/** What all regular levels give of a kind. What may come out of a box is not promised. */
export function goodsOfLevels(
  levels: readonly SeasonLevelReward[],
  type: SeasonPassDynamicRewardType,
  { free = false, vip = false }: Tracks,
): SeasonPassPreviewReward | null {
  const rewardData: SeasonReward[] = [];
  let count = 0;
  for (const { isBonus, rewardFree, rewardVip } of levels) {
    for (const reward of isBonus ? [] : [vip && rewardVip, free && rewardFree]) {
      const ofKind = reward
        ? (reward.packageModel?.package_products ?? []).filter(({ product }) => kindOf(product.product_type) === type)
        : [];
      if (!reward || ofKind.length === 0) continue;
      rewardData.unshift(reward);
      count += counted.includes(type) ? ofKind.reduce((sum, { quantity }) => sum + quantity, 0) : 1;
    }
  }
  return count > 0 ? { type, count, rewardData } : null;
}
