import { observable, runInAction } from 'mobx';
import { isValidPlid } from '@/core/analytics/isValidPlid';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { expectSuccess } from '../models/guildAnswers';
import type { GuildModel } from '../models/GuildModel';
import type { GuildsStore } from './GuildsStore';

/** The clubs to which other players belong. */
export class PlayersGuilds {
  /** By account id, the club's id. */
  readonly playerGuildIdMapping = observable.map<number, number>();
  /** Players whose clubs have been asked for. */
  private readonly asked = new Set<number>();

  constructor(
    private readonly store: GuildsStore,
    private readonly guildsService = inject(ServiceTypes.Guilds),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  forgetPlayer(): void {
    this.playerGuildIdMapping.clear();
    this.asked.clear();
  }

  /** By account id. Nothing where it is unknown. */
  readonly getPlayerGuild = (accountId: number): GuildModel | undefined => {
    const { currentGuild } = this.store;
    if (currentGuild && this.store.isPlayerInGuild(accountId)) return currentGuild;
    const id = this.playerGuildIdMapping.get(accountId);
    return id === undefined || id === currentGuild?.guildIdNumber ? undefined : this.store.getGuild(id);
  };

  private unaskedOf(accountIds: readonly number[]): readonly number[] {
    return [...new Set(accountIds)].filter(id => isValidPlid(id) && !this.asked.has(id));
  }

  /** For players who stand in a list: asks again until their clubs are known. */
  readonly learnGuildsOf = (accountIds: readonly number[]): Promise<void> =>
    insist(
      async () => {
        await this.fetchPlayersAndFullGuild(accountIds);
        if (this.unaskedOf(accountIds).length > 0) throw new Error('The clubs of some players are still unknown');
      },
      { isWanted: () => this.store.isEnabled },
    );

  /** Asks once for each player. Answers the clubs of those who were asked for now. Never fails. */
  readonly fetchPlayersAndFullGuild = async (accountIds: readonly number[]): Promise<Map<number, GuildModel>> => {
    const wanted = this.unaskedOf(accountIds);
    if (!this.store.isEnabled || wanted.length === 0) return new Map();
    const isSamePlayer = samePlayer();
    for (const id of wanted) this.asked.add(id);
    try {
      return await this.load(wanted, isSamePlayer);
    } catch (error) {
      this.loggingService.info('GuildsStore fetchPlayersAndFullGuild', error);
      if (isSamePlayer()) for (const id of wanted) this.asked.delete(id);
      return new Map();
    }
  };

  private async load(accountIds: readonly number[], isSamePlayer: () => boolean): Promise<Map<number, GuildModel>> {
    const answer = expectSuccess(await this.guildsService.fetchPlayersGuildIds(accountIds));
    const entries = (answer?.data?.playerGuildIds ?? []).map(
      ({ playerId, guildIds }) => [Number(playerId), Number(guildIds?.[0]) || undefined] as const,
    );
    const guilds = await this.store.fetchBatchGuilds(entries.flatMap(([, guildId]) => guildId ?? []));
    if (!isSamePlayer()) return new Map();
    runInAction(() => {
      for (const [playerId, guildId] of entries) {
        if (guildId) this.playerGuildIdMapping.set(playerId, guildId);
        else this.playerGuildIdMapping.delete(playerId);
      }
    });
    const byId = new Map(guilds.map(guild => [guild.guildIdNumber, guild]));
    return new Map(
      entries.flatMap(([playerId, guildId]) => {
        const guild = guildId && byId.get(guildId);
        return guild ? [[playerId, guild] as const] : [];
      }),
    );
  }

  /** Players without a club see those of all whom they play with. */
  get opponentIds(): readonly number[] {
    const games = DependencyContainer.find(DomainStoreTypes.Game);
    if (this.store.hasCurrentGuild || !this.store.currentUserGuildFetched || !games?.hasFetchedGamesSinceColdLaunch)
      return [];
    return games.runningGames.flatMap(
      ({ opponent }) => (opponent && !opponent.isBot && opponent.vantrel_account_id) || [],
    );
  }
}
