import { runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { expectSuccess, type FullGuildRecord, GuildRefusal, isUnsure } from '../models/guildAnswers';
import type { GuildModel } from '../models/GuildModel';
import type { FoundGuilds, GuildSearchFields } from '../models/guildSearch';
import type { GuildsStore } from './GuildsStore';

type Guilds = readonly GuildModel[];

/** Fetches clubs. Each club is one object for all callers. */
export class KnownGuilds {
  constructor(
    private readonly store: GuildsStore,
    private readonly guildsService = inject(ServiceTypes.Guilds),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  /** Fails with 423 for a locked club. Nothing where the player has signed out meanwhile. */
  readonly fetchGuildFull = async (id: number | string): Promise<GuildModel | undefined> => {
    const revision = this.store.getGuild(Number(id))?.revision;
    const answer = expectSuccess(await this.guildsService.getGuildFull(id));
    if (!answer?.data) return undefined;
    if (Number(answer.data.guild?.guildId) !== Number(id)) throw new Error('The answer is another club');
    // Its members have changed while the answer was on its way.
    const isOld = revision !== undefined && this.store.getGuild(Number(id))?.revision !== revision;
    return isOld ? this.fetchGuildFull(id) : this.createOrUpdateGuildFromFullDataResponse(answer.data);
  };

  readonly createOrUpdateGuildFromFullDataResponse = (entry: FullGuildRecord): GuildModel =>
    runInAction(() => {
      const guild = this.store.getOrCreateGuild(Number(entry.guild?.guildId));
      guild.updateFromGuildFullData(entry);
      return guild;
    });

  /** In the server's order. */
  readonly fetchBatchGuilds = async (ids: readonly number[]): Promise<Guilds> => {
    if (ids.length === 0) return [];
    const answer = await this.guildsService.fetchGuildInfoBatch([...new Set(ids)].map(String));
    try {
      return this.take(expectSuccess(answer)?.data?.guildList);
    } catch (error) {
      throw new Error(`failed to fetchBatchGuilds with code: ${answer?.code}`, { cause: error });
    }
  };

  /** Where the server recommends nothing, open clubs of the player's country. */
  readonly fetchGuildRecommendations = async (offset: number, limit: number): Promise<Guilds> => {
    const { profile, vantrel_account_id: accountId } = this.userStore.currentUser;
    const model = this.configStore.getString('GuildsRecommendationModel');
    const answer = await this.guildsService.findGuildRecommendations(String(accountId), offset, limit, model);
    if (answer && isUnsure(answer)) throw new GuildRefusal(answer);
    const recommended = answer?.data;
    if (Array.isArray(recommended) && recommended.length > 0) {
      return this.fetchBatchGuilds(recommended.map(({ guildId }) => Number(guildId)));
    }
    const country = profile?.location.countryCode;
    const others = await this.guildsService.findRandomDiscoverGuilds(country, offset, limit);
    if (!others?.data) throw new Error('No response from fetchGuildInfo');
    return this.take(others.data.resultSet);
  };

  /** A first page without any club is asked for again, with names that are nearly the same. Later pages are as the first. */
  readonly searchGuilds = async (
    text: string | undefined,
    filter: GuildSearchFields = {},
    offset = 0,
    isRelaxed?: boolean,
  ): Promise<FoundGuilds> => {
    const ask = async (relaxed: boolean) =>
      expectSuccess(await this.guildsService.searchGuilds(text, filter, offset, relaxed))?.data?.resultSet;
    const found = await ask(isRelaxed ?? false);
    const isLoose = isRelaxed === undefined && found?.length === 0 && Boolean(text?.trim());
    return { guilds: this.take(isLoose ? await ask(true) : found), isRelaxed: isRelaxed ?? isLoose };
  };

  private take(entries: readonly FullGuildRecord[] | undefined): Guilds {
    const whole = entries?.filter(({ guild }) => Number(guild?.guildId) > 0) ?? [];
    return runInAction(() => whole.map(this.createOrUpdateGuildFromFullDataResponse));
  }
}
