import { compareShallow, computed } from 'mobx';
import { DomainStoreTypes, follow, inject, ServiceTypes } from '@/core/container';
import type { BasePracticePartnersStore } from './BasePracticePartnersStore';

const kChoices = 1000;

/** The bots of one kind, and those among them who can be played now. */
export class PartnerBots {
  constructor(
    private readonly store: BasePracticePartnersStore,
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  @computed({ equals: compareShallow }) get botPool(): readonly number[] {
    return this.store.settings.botIds;
  }

  /** The bots that both the experiment and the configuration name. */
  @computed({ equals: compareShallow }) get availableBotIds(): readonly number[] {
    return this.store.configBotList.filter(id => this.botPool.includes(id));
  }

  @computed({ equals: compareShallow }) get availableUnblockedBotIds(): readonly number[] {
    return this.availableBotIds.filter(id => !this.userStore.getUser(id)?.isBlockedUser);
  }

  @computed({ equals: compareShallow }) get botIdsWithoutActiveGames(): readonly number[] {
    const opponents = new Set(this.store.games.activeGames.map(({ opponent }) => opponent?.id));
    return this.availableUnblockedBotIds.filter(id => !opponents.has(id));
  }

  /** The bot that begins the next game; NaN when there is none. It stays the same until that game. */
  @computed get nextBotId(): number {
    const { availableUnblockedBotIds, botIdsWithoutActiveGames } = this;
    const { lastAutostartTimestamp = 0 } = this.store;
    const ids = botIdsWithoutActiveGames.length > 0 ? botIdsWithoutActiveGames : availableUnblockedBotIds;
    return ids[lastAutostartTimestamp % ids.length] ?? Number.NaN;
  }

  /** One of the preferred bots by chance, or of all who can be played; NaN when there is none. */
  getValidBotOpponentId(preferredIds: readonly number[]): number {
    const ids = preferredIds.length > 0 ? preferredIds : this.availableUnblockedBotIds;
    return ids[Math.floor(kChoices * Math.random()) % ids.length] ?? Number.NaN;
  }

  /** Fetches the bots' names and pictures before they are needed. */
  keepKnown(): void {
    // The first answer says that there is a player, and a network.
    const isTime = () => this.store.isEnabled && this.gameStore.hasFetchedGamesSinceColdLaunch;
    follow(`${this.store.logTag}.fetchPracticePartnerBots`, () => (isTime() ? this.botPool : []), this.fetchBots);
  }

  private readonly fetchBots = (ids: readonly number[]): void => {
    if (ids.length === 0) return;
    const { logTag, userGroup } = this.store;
    if (this.availableBotIds.length < ids.length) {
      const message = 'optimizion configuration error.  Make sure all bot Ids in optimization are setup in configs';
      this.loggingService.warn(logTag, message);
    }
    const strangers = this.userStore.getOrAddUsers(ids, userGroup).filter(({ profile }) => !profile);
    if (strangers.length === 0) return;
    void this.userStore.fetchUsersAndProfilesByHubixIds(
      strangers.map(({ id }) => id),
      userGroup,
    );
  };
}
