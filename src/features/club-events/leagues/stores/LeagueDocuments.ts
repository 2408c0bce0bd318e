import { computed, observableRef, runInAction } from 'mobx';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { inject, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { isObject } from '@/core/utils/isObject';
import { GuildsLeaderboardUtils } from '@/features/clubs';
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

  constructor(
    private readonly guildsService = inject(ServiceTypes.Guilds),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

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

  /** Whoever has come up into this tier has played in its league before. */
  readonly sameLeagueTierPromotion = (tier: string): boolean =>
    getLeagueFromTier(this.tiers[this.tiers.indexOf(tier) - 1]) === getLeagueFromTier(tier);

  readonly loadLeagues = (address: () => string): Promise<void> =>
    this.load('fetchGuildLeaderboardConfig', address, document => (this.leagues = readLeagueConfig(document)));

  readonly loadRewards = (address: () => string): Promise<void> =>
    this.load('fetchGuildLeaderboardRewardConfig', address, document => this.rewards.update(document));

  /** Asks until the document is there, or lies somewhere else. Never fails. */
  private load(
    method: Method,
    address: () => string,
    take: (document: Readonly<Record<string, unknown>>) => unknown,
  ): Promise<void> {
    const isSamePlayer = this.localStorageService.samePlayer();
    const wanted = address();
    const isWanted = () => isSamePlayer() && isSecureAddress(wanted) && address() === wanted;
    const read = async () => {
      const document = await this.guildsService[method](wanted);
      if (!isObject(document))
        throw new Error(`${wanted} ${typeof document === 'string' ? document : 'malformed JSON'}`);
      if (isWanted()) runInAction(() => take(document));
    };
    return insist(read, {
      isWanted,
      onFailure: error => this.loggingService.error(`GuildsLeaderboardStore ${method}`, error),
    });
  }
}
