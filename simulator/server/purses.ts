import * as ids from '@/core/catalogue/productIds';
import { ClaimType } from '@/features/economy/models/ClaimType';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { CoinProductType } from '@/features/economy/models/CoinProductType';
import { kMysteryBoxPackageMarker } from '@/features/rewards/boxes/boxProducts';
import { kSeasonPassBundleAdsFreeProduct } from '@/features/season-pass/sale/passBundles';
import { badges, giveBadge } from './badges';
import { kDailyPackRest, packages, productIds, typeOf, type Contents } from './catalogue';
import { kPushReward } from './gifts';
import { collectionCoinIds } from './collections/collectionCoins';
import type { Player } from './players';
import { publish } from './realtime';
import { rolled } from './boxes';
import { memory, now, type Scenario } from './service';
import { mayasFrames, wornFrames } from './frames';
import { hasPast, kMaya, people } from './people';
import { vipProductIds } from './season/plannedSeasons';
import { mayasStickers } from './stickers';
import { changeTickets, isTicket } from './tickets';
import { tellTiles, tileBoxOf } from './tileSets';

type Item = { uses: number; expires?: string; readonly created_at: string };
type Claimable = { readonly id: number; readonly data: ClaimableData };
type ClaimableData = {
  readonly claim_type: string;
  readonly package_identifier?: string | undefined;
  /** In ISO form. Nobody is paid later. */
  readonly expires_at?: string;
  /** The goal that has given it. */
  readonly granted_from_challenge_id?: number;
  readonly granted_from_goal_index?: number;
  /** What only this kind of reward says. */
  readonly [field: string]: unknown;
};
/** An entry of a claim’s answer. */
export type Claimed = { readonly data: ClaimableData; readonly package: object; readonly level_up?: readonly object[] };

/** No two players have a reward with the same id. */
const rewardIds = memory(() => ({ last: 5000 }));

const { Badge, Coin, Durable, Energy, IVRA, ProfileFrame, StackingExpiry, Sticker, Tileset } = CoinProductType;

const kCoins = 1250;
const kMayasClubCoins = 240;
/** What newcomers have been given since. */
const givenCoins: ReadonlyMap<number, number> = new Map([[111, 150]]);

/** Old players can still buy these. */
const notOwned: readonly string[] = [
  ids.kStoreHiderProductId,
  ids.kStoreNoAdsProductId,
  ids.kStoreTempNoAdsProductId,
  ids.kStoreTempNoBannerAdsProductId,
  kDailyPackRest,
  `powerup_bundle${ids.kCooldownSuffix}`,
  'time_machine',
  ...vipProductIds,
  ...collectionCoinIds,
  kSeasonPassBundleAdsFreeProduct,
];

/** These are paid for what players have done first: films seen, friends brought, games played, goals, levels and achievements reached. */
const earned: readonly ClaimType[] = [
  ClaimType.WatchToEarn,
  ClaimType.ReferralsReward,
  ClaimType.TieredReferrals,
  ClaimType.MatchOfTheDayReward,
  ClaimType.DailyGoal,
  ClaimType.PersonalDooberEventChallenge,
  ClaimType.PersonalGoals,
  ClaimType.SeasonPass,
  ClaimType.AchievementBackfill,
  ClaimType.AchievementComplete,
  ClaimType.AchievementLevelBackfill,
  ClaimType.AchievementLevelUp,
  ClaimType.AchievementLevelUpReward,
];

/** Called for each player whose purse is new: what waits there from the start. */
export const purseFillers: ((player: Pick<Player, 'id'>) => void)[] = [];

/** Called once for each reward that a player claims. */
export const claimListeners: ((playerId: number, data: ClaimableData) => void)[] = [];

/** Asked with each reward that a player claims: what the answer says of it, where that is more than its contents. */
export const claimReports: ((playerId: number, claimed: Claimed) => readonly Claimed[] | undefined)[] = [];

/** What one player has. */
export class Purse {
  coins = 0;
  readonly items = new Map<string, Item>();
  claimables: readonly Claimable[] = [];
  readonly bought = new Set<string>();
  /** What was given under which throttle. */
  readonly grants = new Set<string>();

  constructor(private readonly playerId: number) {}

  add(productId: string, quantity: number): void {
    const type = typeOf(productId);
    if (type === Tileset) {
      tileBoxOf({ id: this.playerId }).add(productId, quantity);
      return;
    }
    if (isTicket(productId)) {
      changeTickets(this.playerId, productId, quantity);
      return;
    }
    if (type === Coin) {
      this.coins += quantity;
      return;
    }
    const badge = type === Badge && Object.values(badges).find(({ image_name }) => image_name === productId);
    if (badge) giveBadge({ id: this.playerId }, badge);
    const item = this.items.get(productId) ?? { uses: 0, created_at: new Date(now()).toISOString() };
    this.items.set(productId, item);
    if (type === StackingExpiry) {
      const end = Math.max(now(), Date.parse(item.expires ?? '') || 0) + quantity * 1000;
      item.expires = new Date(end).toISOString();
    }
    item.uses = type === StackingExpiry || type === Durable ? 1 : item.uses + quantity;
  }

  /** Not longer, whatever the player has had before. */
  freeFromAdsUntil(time: number): void {
    const { expires = '' } = this.items.get(ids.kStoreTempNoAdsProductId) ?? {};
    const seconds = Math.floor((time - Math.max(now(), Date.parse(expires) || 0)) / 1000);
    if (seconds > 0) this.add(ids.kStoreTempNoAdsProductId, seconds);
  }

  /** Things to show or to wear, by how many days ago each came. */
  addLooks(ages: Readonly<Record<string, number>>): void {
    for (const [productId, days] of Object.entries(ages))
      this.items.set(productId, { uses: 1, created_at: new Date(now() - days * kDayInMillis).toISOString() });
  }

  addAll(contents: Contents): void {
    for (const [productId, quantity] of Object.entries(contents)) this.add(productId, quantity);
  }

  /** What the answer said of claims that are worth saying again, by the id of the reward. */
  private readonly told = new Map<number, readonly Claimed[]>();

  /** A reward that waits to be claimed. */
  promise(claim_type: string, package_identifier?: string, more: Partial<ClaimableData> = {}): Claimable {
    const id = (rewardIds.now.last += 1);
    const promised = { id, data: { claim_type, package_identifier, ...more } };
    this.claimables = [...this.claimables, promised];
    return promised;
  }

  withdraw(claim_type: string, isMeant: (data: ClaimableData) => boolean = () => true): void {
    this.claimables = this.claimables.filter(({ data }) => data.claim_type !== claim_type || !isMeant(data));
  }

  /** Those that can still be claimed. */
  private get waiting(): readonly Claimable[] {
    return this.claimables.filter(({ data }) => !data.expires_at || Date.parse(data.expires_at) > now());
  }

  /**
   * Pays a waiting reward once: what was in it, or nothing for one that was paid before. For a box or an
   * achievement a repeated claim gets the same answer again.
   */
  claim(id: number): readonly Claimed[] {
    const claimable = this.waiting.find(each => each.id === id);
    if (!claimable) return this.told.get(id) ?? [];
    const { data } = claimable;
    const inside =
      packages.now.get(data.package_identifier ?? '')?.contents ?? (data.coin_products as Contents | undefined) ?? {};
    const contents = rolled(inside, tileBoxOf({ id: this.playerId }));
    this.claimables = this.claimables.filter(each => each !== claimable);
    this.addAll(contents);
    const claimed = { data, package: { ...contents, claimed_package: data.package_identifier } };
    for (const listener of claimListeners) listener(this.playerId, data);
    let report: readonly Claimed[] | undefined;
    for (const tell of claimReports) report ??= tell(this.playerId, claimed);
    const isOfEvent = data.claim_type.includes('::');
    // Some boxes hold the same for everybody.
    const isBox = contents !== inside || data.package_identifier?.includes(kMysteryBoxPackageMarker);
    if (report || isBox || isOfEvent) this.told.set(id, report ?? [claimed]);
    return report ?? [claimed];
  }

  /** All of it: the app forgets what is left out. */
  get record() {
    return {
      coins: this.coins,
      claimable_items: this.waiting,
      inventory_items: Object.fromEntries(this.items),
    };
  }
}

/** Those who have played for years own something of everything, newcomers nothing. */
function purseFor(playerId: number, scenario: Scenario): Purse {
  const purse = new Purse(playerId);
  if (scenario === 'everyday') purse.coins = givenCoins.get(playerId) ?? 0;
  if (scenario === 'newcomer' || !hasPast(playerId)) return purse;
  for (const [index, productId] of productIds.entries()) {
    const isCounted = ![Badge, Energy, IVRA, ProfileFrame, Sticker, Tileset].some(type => type === typeOf(productId));
    if (isCounted && !notOwned.includes(productId)) purse.add(productId, 2 + (index % 9));
  }
  purse.coins = kCoins;
  if (playerId === kMaya) {
    purse.addLooks({ ...mayasFrames, ...mayasStickers });
    purse.items.get(ids.kGuildsCoin)!.uses = kMayasClubCoins;
  }
  const worn = wornFrames[people.find(({ id }) => id === playerId)?.name ?? ''];
  if (worn) purse.addLooks({ [worn]: 100 });
  if (playerId === kMaya) {
    const waiting = Object.values(ClaimType).filter(type => !earned.includes(type));
    for (const type of waiting) purse.promise(type, kPushReward);
  }
  return purse;
}

const purses = memory(scenario => ({ scenario, filled: new Map<number, Purse>() }));

export function purseOf({ id }: Pick<Player, 'id'>): Purse {
  const { scenario, filled } = purses.now;
  const known = filled.get(id);
  if (known) return known;
  const purse = purseFor(id, scenario);
  filled.set(id, purse);
  for (const fill of purseFillers) fill({ id });
  return purse;
}

/** Tells all devices of a player what they have now. */
export function tellPurse(player: Player): void {
  publish(player.plid, 'hubix|inventory-updated', purseOf(player).record);
  tellTiles(player);
}
