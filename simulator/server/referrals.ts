import { ClaimType } from '@/features/economy/models/ClaimType';
import { experimentDefaults, kRecipientPackage, kSenderPackage } from '@/features/friends/referrals/experimentDefaults';
import { hasPast, kMaya } from './people';
import type { Player } from './players';
import { purseOf, tellPurse } from './purses';
import { memory } from './service';

/** The friends whom a player has brought. The app knows their number as `referral_tier`. */
interface Brought {
  count: number;
  readonly friendIds: number[];
}

const kGreta = 102;

/** One more friend and Maya has her next prize. Greta has them all. */
const countsAtFirst: Readonly<Record<number, number>> = { [kMaya]: 4, [kGreta]: 23 };

const brought = memory(scenario => ({ scenario, by: new Map<number, Brought>() }));
/** Players who have come through a link, by id: each counts once. */
const arrived = memory(() => new Set<number>());

export function broughtBy({ id }: Pick<Player, 'id'>): Brought {
  const { scenario, by } = brought.now;
  const isNew = scenario === 'newcomer' || !hasPast(id);
  const known = by.get(id) ?? { count: isNew ? 0 : (countsAtFirst[id] ?? 1), friendIds: [] };
  by.set(id, known);
  return known;
}

export const referralRecord = (player: Player) => ({
  referral_tier: broughtBy(player).count,
  redeemed_referrals: broughtBy(player).friendIds,
});

/** The packages by the number of friends that they take. */
const prizes = experimentDefaults.TieredReferrals.tier_goal_reward;

/** Both sides get a box, and the sender a prize where the number is a tier's. False for a friend who has counted before. */
export function countFriend(sender: Player, friend: Player): boolean {
  if (arrived.now.has(friend.id)) return false;
  arrived.now.add(friend.id);
  const known = broughtBy(sender);
  known.count += 1;
  known.friendIds.push(friend.id);
  purseOf(friend).promise(ClaimType.ReferralsReward, kRecipientPackage);
  purseOf(sender).promise(ClaimType.ReferralsReward, kSenderPackage);
  payTier(sender);
  tellPurse(friend);
  return true;
}

function payTier(player: Player): void {
  const prize = prizes[broughtBy(player).count];
  if (prize) purseOf(player).promise(ClaimType.TieredReferrals, prize);
  tellPurse(player);
}

/** As if all friends had come at once whom the next prize takes. */
export function payNextTier(player: Player): void {
  const known = broughtBy(player);
  known.count =
    Object.keys(prizes)
      .map(Number)
      .find(count => count > known.count) ?? known.count;
  payTier(player);
}
