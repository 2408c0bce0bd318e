import { computed, observable, observableRef, runInAction } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { GuildModel } from '../models/GuildModel';
import { InviteStatus } from '../models/guildNames';

export const kMaximumRecommendationCount = 50;
/** Shown at first, and added with each press. */
const kStep = 10;
/** After this time others are recommended. */
const kFreshness = 10 * kMinuteInMillis;

type Guilds = readonly GuildModel[];

/** Clubs that would suit the player. They are fetched at once, and shown bit by bit. */
export class Recommendations {
  @observableRef accessor fetchedRecommendations: Guilds = [];
  @observable accessor shownCount = 0;
  @observable accessor isFetchingRecommendations = false;
  /** On the device's clock. */
  private fetchedAt = 0;
  private running: Promise<Guilds> | undefined;

  constructor(private readonly guildsStore = inject(DomainStoreTypes.Guilds)) {}

  forgetPlayer(): void {
    this.fetchedRecommendations = [];
    this.shownCount = 0;
    this.isFetchingRecommendations = false;
    this.fetchedAt = 0;
    this.running = undefined;
  }

  /** Fails where none have come. */
  readonly fetchMoreRecommendations = async (): Promise<Guilds> => {
    if (this.fetchedRecommendations.length > 0 && TimeUtils.isRecent(this.fetchedAt, kFreshness)) {
      return this.fetchedRecommendations;
    }
    this.running ??= this.fetch(samePlayer());
    return this.running;
  };

  private async fetch(isSamePlayer: () => boolean): Promise<Guilds> {
    runInAction(() => (this.isFetchingRecommendations = true));
    try {
      const guilds = await this.guildsStore.fetchGuildRecommendations(0, kMaximumRecommendationCount);
      if (!isSamePlayer()) return [];
      this.fetchedAt = Date.now();
      runInAction(() => (this.fetchedRecommendations = this.worthShowing(guilds)));
      return this.fetchedRecommendations;
    } finally {
      if (isSamePlayer()) {
        this.running = undefined;
        runInAction(() => (this.isFetchingRecommendations = false));
      }
    }
  }

  readonly updateRecommendationList = (): void => {
    runInAction(() => (this.shownCount = Math.min(this.shownCount + kStep, kMaximumRecommendationCount)));
  };

  @computed get recommendationsForDiscover(): Guilds {
    return this.fetchedRecommendations.slice(0, this.shownCount);
  }
  /** A club can fill up while it shows. */
  @computed get filteredRecommendationsForDiscover(): Guilds {
    return this.worthShowing(this.recommendationsForDiscover);
  }
  get shownAllRecommendations(): boolean {
    return this.shownCount >= Math.min(this.fetchedRecommendations.length, kMaximumRecommendationCount);
  }

  /** The first open club: the player joins it with one press. */
  @computed get firstOpenRecommendation(): GuildModel | undefined {
    const { hasNoGuild, isInCooldown, isRequestingToJoinGuild } = this.guildsStore;
    if (!hasNoGuild) return undefined;
    // One that was open may ask for requests by now: then the player waits for its answer.
    return this.worthShowing(this.fetchedRecommendations).find(
      guild => guild.inviteStatus === InviteStatus.Open && !isInCooldown(guild) && !isRequestingToJoinGuild(guild),
    );
  }

  private worthShowing(guilds: Guilds): Guilds {
    const { currentGuild, isGuildFull } = this.guildsStore;
    return [...new Set(guilds)].filter(guild => guild !== currentGuild && !isGuildFull(guild));
  }
}
