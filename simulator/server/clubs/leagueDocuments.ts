import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import leagues from '../documents/club_leagues.json';
import rewards from '../documents/club_league_rewards.json';
import { currentWorld } from '../worlds';

interface TierReward {
  readonly quantity: number;
  /** The picture of a box. */
  readonly thumbnail?: string;
}

/** From the lowest to the highest. */
export const tiers: readonly string[] = leagues.tiers;

/** How many clubs of a tier go up and down. */
export const zonesOf = (tier: string): { readonly up: number; readonly down: number } =>
  leagues.zones[tier as keyof typeof leagues.zones] ?? { up: 0, down: 0 };

type Ranks = readonly Readonly<Partial<Record<string, TierReward>>>[];
const table: Readonly<Partial<Record<string, Ranks>>> = rewards;

/** What each member gets for a rank, from 0: products with what there is of each. */
export const rewardsFor = (tier: string, rank: number): readonly (readonly [id: string, reward: TierReward])[] =>
  Object.entries(table[tier]?.[rank] ?? {}).flatMap(([id, reward]) => (reward ? [[id, reward] as const] : []));

const addressOf = (name: string): string => `http://${currentWorld().host}/api/documents/${name}`;

/** The only list of prices that is good for a purchase. */
export const clubStoreAddress = (): string => addressOf('club_store');

/** Where the app finds all of them. */
export function leagueVariables(name: string): object {
  if (name !== WarmLaunchOptimizations.GuildsLeaderboard) return {};
  return {
    config_url: addressOf('club_leagues'),
    reward_config_url: addressOf('club_league_rewards'),
    store_config_url: clubStoreAddress(),
    trophies_config_url: addressOf('club_trophies'),
  };
}
