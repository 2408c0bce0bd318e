import { observable, observableRef, runInAction } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import type { GuildModel } from '../models/GuildModel';
import type { GuildSearchFields } from '../models/guildSearch';
import { kGuildSearchLimit } from '../services/GuildsService';
import { GuildsTaxonomy } from '../taxonomy/GuildsTaxonomy';

type Guilds = readonly GuildModel[];

/** Looks for clubs by name and kind, page by page. Only the latest search counts. */
export class GuildSearch {
  /** Nothing before any search, an empty list where one has found none. */
  @observableRef accessor searchResults: Guilds | undefined;
  @observableRef accessor customSearchFields: GuildSearchFields = {};
  @observable accessor searchText: string | undefined;
  @observable accessor isSearching = false;
  private searchOffset = 0;
  private isRelaxed = false;
  private isComplete = true;
  private search: object | undefined;
  private nextPage: Promise<Guilds> | undefined;

  constructor(private readonly guildsStore = inject(DomainStoreTypes.Guilds)) {}

  forgetPlayer(): void {
    this.clearSearchResults();
    this.customSearchFields = {};
  }

  readonly setCustomSearchFields = (fields: GuildSearchFields): void => {
    runInAction(() => (this.customSearchFields = fields));
  };

  /** Fails where the server does not answer: what was found before stays. */
  readonly searchGuilds = async (text?: string): Promise<Guilds> => {
    GuildsTaxonomy.trackOnSearch(this.guildsStore.currentGuild?.guildId);
    const search = this.begin();
    runInAction(() => (this.isSearching = true));
    try {
      const { guilds, isRelaxed } = await this.guildsStore.searchGuilds(text, this.customSearchFields);
      if (search !== this.search) return [];
      this.isRelaxed = isRelaxed;
      this.isComplete = guilds.length < kGuildSearchLimit;
      runInAction(() => {
        this.searchText = text;
        this.searchResults = [...new Set(guilds)];
      });
      return guilds;
    } finally {
      if (search === this.search) runInAction(() => (this.isSearching = false));
    }
  };

  /** Adds the next page, if there is one. After a failure the same page is asked for again. */
  readonly searchMoreGuilds = (): Promise<Guilds> => {
    if (this.isComplete || !this.searchResults) return Promise.resolve([]);
    const { search } = this;
    this.nextPage ??= this.fetchNextPage(search).finally(() => {
      if (search === this.search) this.nextPage = undefined;
    });
    return this.nextPage;
  };

  private async fetchNextPage(search: object | undefined): Promise<Guilds> {
    const offset = this.searchOffset + kGuildSearchLimit;
    const { customSearchFields, isRelaxed, searchText } = this;
    const { guilds } = await this.guildsStore.searchGuilds(searchText, customSearchFields, offset, isRelaxed);
    if (search !== this.search) return [];
    this.searchOffset = offset;
    this.isComplete = guilds.length < kGuildSearchLimit;
    runInAction(() => (this.searchResults = [...new Set([...(this.searchResults ?? []), ...guilds])]));
    return guilds;
  }

  readonly clearSearchResults = (): void => {
    this.begin();
    this.search = undefined;
    runInAction(() => {
      this.searchResults = undefined;
      this.searchText = undefined;
      this.isSearching = false;
    });
  };

  private begin(): object {
    this.search = {};
    this.searchOffset = 0;
    this.isRelaxed = false;
    this.nextPage = undefined;
    this.isComplete = true;
    return this.search;
  }
}
