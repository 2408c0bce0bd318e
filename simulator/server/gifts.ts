import * as ids from '@/core/catalogue/productIds';
import {
  initialGrants,
  kInitialGrantFtueForesightPackage,
  kInitialGrantFtueSoloSeriesEnergyPackage,
} from '@/features/economy/models/initialGrants';
import { kMigrationPackage } from '@/features/editions/migration/kMigrationPackage';
import { kPhonePackage } from '@/features/consents/phone/kPhonePackage';
import { kConnectPackage } from '@/features/friends/connect/kConnectPackage';
import { kPackageName } from '@/features/rewards/welcome-back/kPackageName';
import { kDayInMillis } from '@/core/time/TimeConstants';
import type { Contents } from './catalogue';
import type { Player } from './players';
import { memory, now } from './service';

export const kPushReward = 'lrm_incentivized_push_notifications_reward_1';

interface Gift {
  readonly contents: Contents;
  /** Days until the same player gets it again; without them never. */
  readonly pause?: number;
  /** For all players: somebody else was quicker, or the campaign is over. */
  readonly isUsedUp?: boolean;
  readonly hasEnded?: boolean;
}

/** By the name with which the app asks for them. Each player gets each of them once. */
export const gifts: Readonly<Record<string, Gift>> = {
  [kPackageName]: {
    contents: {
      [ids.kStoreCoinProductId]: 100,
      [ids.kStoreHeatMapProductId]: 2,
      [ids.kStoreWordFinderProductId]: 1,
      tileset_leaf: 5,
    },
    pause: 30,
  },
  [kMigrationPackage]: { contents: { [ids.kStoreCoinProductId]: 10 } },
  [kConnectPackage]: { contents: { [ids.kStoreCoinProductId]: 50 }, pause: 30 },
  [kPhonePackage]: { contents: { [ids.kMysteryBoxCoinProductId]: 100 } },
  [kPushReward]: { contents: { [ids.kMysteryBoxCoinProductId]: 50 }, pause: 30 },
  /** For the first club ever. */
  lrm3_join_guild: { contents: { [ids.kStoreCoinProductId]: 50 } },
  /** With the first visit of the clubs' store. */
  lrm3_guilds_store_ftue_club_coins_reward: { contents: { [ids.kGuildsCoin]: 100 } },
  lrm3_solochallenge_token_grant: { contents: { [ids.kSoloChallengeTokenProductId]: 3 } },
  gift_ottos_birthday: { contents: { [ids.kStoreCoinProductId]: 50, [ids.kStoreSwapPlusProductId]: 2 } },
  gift_first_hundred: { contents: { [ids.kStoreCoinProductId]: 500 }, isUsedUp: true },
  gift_last_winter: { contents: { [ids.kStoreHindsightProductId]: 3 }, hasEnded: true },
};

/** Everybody can ask by any name: what else is in the catalogue is sold, or paid for something. */
const welcomes: readonly string[] = [
  kInitialGrantFtueForesightPackage,
  kInitialGrantFtueSoloSeriesEnergyPackage,
  ...initialGrants.map(({ packageId }) => packageId),
];
export const isGivenAway = (id: string): boolean => Object.hasOwn(gifts, id) || welcomes.includes(id);

/** When each player has had what, by player and name. */
const given = memory(() => new Map<string, number>());
const keyOf = (player: Player, id: string) => `${player.id} ${id}`;

/** The status with which the server refuses a gift, if it does. */
export function giftRefusal(player: Player, id: string): 404 | 412 | 422 | undefined {
  const gift = gifts[id];
  if (!gift) return undefined;
  if (gift.hasEnded) return 404;
  if (gift.isUsedUp) return 422;
  const last = given.now.get(keyOf(player, id));
  if (last === undefined) return undefined;
  if (gift.pause === undefined) return 422;
  return now() < last + gift.pause * kDayInMillis ? 412 : undefined;
}

export const noteGift = (player: Player, id: string): unknown => given.now.set(keyOf(player, id), now());
