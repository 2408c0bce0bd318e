import { computed, observableRef, runInAction } from 'mobx';
import { inject, ServiceTypes } from '@/core/container';
import { GuildsLeaderboardUtils } from '@/features/clubs';
import { loadDocument } from '../../loadDocument';
import { type GuildLeaderboardConfig, readLeagueConfig } from '../models/leagueConfig';
import { GuildsLeaderboardRewardConfigModel } from '../models/GuildsLeaderboardRewardConfigModel';

type Method = 'fetchGuildLeaderboardConfig' | 'fetchGuildLeaderboardRewardConfig';

/** Clubs that go up, and that go down, in a tier of which nothing else is said. */
const kMovingClubs = 5;

const { getLeagueFromTier } = GuildsLeaderboardUtils;

/** What the makers say of the leagues, and of what each rank brings. */
export class LeagueDocuments {
  @observableRef accessor leagues: GuildLeaderboardConfig | undefined;
  @observableRef accessor rewards = new GuildsLeaderboardRewardConfigModel();

  constructor(private readonly guildsService = inject(ServiceTypes.Guilds)) {}

  forgetPlayer(): void {
    runInAction(() => {
      this.leagues = undefined;
      this.rewards = new GuildsLeaderboardRewardConfigModel();
    });
  }

  private get tiers(): readonly string[] {
    return this.leagues?.tiers ?? [];
  }

  /** The highest first. */
  @computed get leagueKeys(): readonly string[] {
    return [...new Set(this.tiers.map(getLeagueFromTier))].toReversed();
  }

  /** How many clubs go up from a tier. */
  readonly promotionZone = (tier: string): number =>
    this.tiers.includes(tier) && tier !== this.tiers.at(-1) ? (this.leagues?.zones[tier]?.up ?? kMovingClubs) : 0;
  readonly demotionZone = (tier: string): number =>
    this.tiers.includes(tier) && tier !== this.tiers[0] ? (this.leagues?.zones[tier]?.down ?? kMovingClubs) : 0;

  /** A club that has come up into this tier has played in its league before. */
  readonly sameLeagueTierPromotion = (tier: string): boolean =>
    getLeagueFromTier(this.tiers[this.tiers.indexOf(tier) - 1]) === getLeagueFromTier(tier);

  readonly loadLeagues = (address: () => string): Promise<void> =>
    this.load('fetchGuildLeaderboardConfig', address, document => (this.leagues = readLeagueConfig(document)));

  readonly loadRewards = (address: () => string): Promise<void> =>
    this.load('fetchGuildLeaderboardRewardConfig', address, document => this.rewards.update(document));

  private load(
    method: Method,
    address: () => string,
    take: (document: Readonly<Record<string, unknown>>) => unknown,
  ): Promise<void> {
    return loadDocument({ tag: `GuildsLeaderboardStore ${method}`, address, fetch: this.guildsService[method], take });
  }
}
