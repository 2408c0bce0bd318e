import { observable, observableRef, runInAction } from 'mobx';
import { Platform } from 'react-native';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { onReturn } from '@/core/events/onReturn';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { object, serialisable } from '@/core/model';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { UserGroup, type UserModel } from '@/features/players';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { SkuFeature } from '@/ui/edition/SkuFeature';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { type IMemoriesFetchResponse, MemoriesModel } from './MemoriesModel';
import { MemoriesTypes } from './MemoriesTypes';

const kinds: ReadonlySet<string> = new Set(Object.values(MemoriesTypes));

/** Reminds the player of a friend with whom they have not played for long. There is one memory at a time. */
export class MemoriesStore extends InjectableBase {
  @serialisable(object(MemoriesModel), { serverCopy: true }) @observableRef accessor currentMemories =
    new MemoriesModel();
  /** The player has answered this one. It stays away unless the server fails to hear of it. */
  @observable private accessor answeredId = '';

  private readonly gameIdToLink = new Map<number, string>();
  /** The first request is sent without any lapsed friends too: the server may have a memory waiting. */
  private ignoreEligibleLapsedUsers = true;
  private fetching: Promise<void> | undefined;

  constructor(
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly memoriesService = inject(ServiceTypes.Memories),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly settingsStore = inject(DomainStoreTypes.Settings),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly dynamicLinkStore = inject(DomainStoreTypes.DynamicLink),
    private readonly gameStore = inject(DomainStoreTypes.Game),
  ) {
    super(DomainStoreTypes.Memories);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(PyxoEvent.GetHubixMemory, this.handleMemoriesFetchSuccess);
    onReturn(() => void this.fetchUserMemoriesStats());
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow('optOut', () => this.settingsStore.optedIntoMemories, this.handleOptIn);
    this.follow('reunion', () => this.isReunited, this.handleReunion);
    const playerId = () => this.userStore.loggedInUser?.id;
    this.follow('player', playerId, id => id && void this.fetchUserMemoriesStats());
  }

  override forgetPlayer(): void {
    this.answeredId = '';
    this.gameIdToLink.clear();
    this.ignoreEligibleLapsedUsers = true;
    this.fetching = undefined;
  }

  private get experiment() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.Memories);
  }

  get isEnabled(): boolean {
    return Boolean(this.experiment.getVariable('master'));
  }

  // The friends

  isUserLapsed(userId: number): boolean {
    const elapsed = this.userStore.getUserLastActiveElapsedTime(userId);
    const { experiment } = this;
    const nearest = experiment.getVariable('last_played_date_end_seconds') * kSecondInMillis;
    const furthest = experiment.getVariable('last_played_date_start_seconds') * kSecondInMillis;
    return elapsed !== null && elapsed > nearest && elapsed < furthest;
  }

  isUserEligibleToShow(user: UserModel): boolean {
    const player = this.userStore.loggedInUser;
    const { displayName, hasImageUrl, id, isBlockedUser, locale, name } = user;
    if (!player || isBlockedUser || !hasImageUrl || locale !== player.locale) return false;
    return Boolean(displayName) && displayName !== name && !this.gameStore.hasActiveGameWithUser(id);
  }

  get listOfEligibleLapsedUsers(): readonly UserModel[] {
    return this.userStore.friends.filter(friend => this.isUserLapsed(friend.id) && this.isUserEligibleToShow(friend));
  }

  // The memory

  get isMemoriesExpired(): boolean {
    return TimeUtils.serverTime >= this.currentMemories.expiry_timestamp * kSecondInMillis;
  }

  get isCurrentMemoriesValid(): boolean {
    const { id, memory_type } = this.currentMemories;
    return Boolean(id) && kinds.has(memory_type);
  }

  /** Observable. One that has expired shows until the next one comes. */
  shouldShowMemories(): boolean {
    if (!this.initialized || !SkuUtils.isFeatureEnabled(SkuFeature.Memories)) return false;
    const { id, user_id } = this.currentMemories;
    if (!this.isEnabled || !this.isCurrentMemoriesValid || id === this.answeredId) return false;
    const friend = this.userStore.getUser(user_id);
    return friend !== undefined && this.isUserEligibleToShow(friend);
  }

  /** Asks for a memory when one is needed. Never fails. */
  async fetchUserMemoriesStats(): Promise<void> {
    await this.whenInitialized;
    await this.userStore.whenLoggedInUser;
    if (!this.fetching && !this.shouldFetchNewMemories) return;
    const fetching = (this.fetching ??= this.fetch());
    await fetching;
    if (this.fetching === fetching) this.fetching = undefined;
  }

  private get shouldFetchNewMemories(): boolean {
    const isNeeded = !this.currentMemories.id || this.isMemoriesExpired;
    if (!this.isEnabled || !isNeeded || !this.settingsStore.optedIntoMemories) return false;
    return this.ignoreEligibleLapsedUsers || this.listOfEligibleLapsedUsers.length > 0;
  }

  private async fetch(): Promise<void> {
    const lapsed_user_ids = this.listOfEligibleLapsedUsers.map(({ id }) => id).join(',');
    this.ignoreEligibleLapsedUsers = false;
    try {
      const freshnessInterval = this.configStore.getNumber('MemoriesFreshnessIntervalInSec');
      await this.memoriesService.fetchUserMemoriesStats({ lapsed_user_ids }, freshnessInterval);
    } catch (error) {
      this.loggingService.error('MemoriesStore fetchUserMemoriesStats', error);
    }
  }

  private readonly handleMemoriesFetchSuccess = async (
    response: IMemoriesFetchResponse | null | undefined,
  ): Promise<void> => {
    const isSamePlayer = samePlayer();
    await this.whenInitialized;
    if (response === undefined || !isSamePlayer() || !this.settingsStore.optedIntoMemories) return;
    if (!response) this.resetCurrentMemories();
    else if (response.id !== this.answeredId) this.take(response);
  };

  private take(response: IMemoriesFetchResponse): void {
    const memory = new MemoriesModel();
    memory.update(response);
    const { user_id } = memory;
    this.forgetFriend([user_id]);
    runInAction(() => (this.currentMemories = memory));
    if (!user_id || this.userStore.getUser(user_id)) return;
    this.userStore.getOrAddUser(user_id, UserGroup.Memories);
    void this.userStore.fetchUsersAndProfilesByHubixIds([user_id], UserGroup.Memories);
  }

  private resetCurrentMemories(): void {
    this.forgetFriend([]);
    runInAction(() => (this.currentMemories = new MemoriesModel()));
  }

  /** The friend of the current memory need not be known any longer, unless they are one of `others`. */
  private forgetFriend(others: readonly number[]): void {
    const { id, user_id } = this.currentMemories;
    if (id && user_id && this.userStore.getUser(user_id)) this.userStore.pruneGroup(UserGroup.Memories, others);
  }

  /** Tells the server that a memory was answered. Its answer may come when there is another one already. */
  async consumeMemories({ id }: Pick<MemoriesModel, 'id'> = this.currentMemories): Promise<void> {
    const isSamePlayer = samePlayer();
    await this.whenInitialized;
    if (!id || id === this.answeredId || !isSamePlayer()) return;
    runInAction(() => (this.answeredId = id));
    try {
      await this.memoriesService.consumeCurrentMemories({ id });
      if (isSamePlayer() && this.currentMemories.id === id) this.resetCurrentMemories();
    } catch (error) {
      this.loggingService.error('MemoriesStore consumeMemories', error);
      if (isSamePlayer() && this.answeredId === id) runInAction(() => (this.answeredId = ''));
    }
  }

  private readonly handleOptIn = (isOptedIn: boolean): void => {
    if (!isOptedIn) runInAction(() => (this.currentMemories = new MemoriesModel()));
  };

  /** The two play again, whichever of them began it, on any device. */
  private get isReunited(): boolean {
    const { id, user_id } = this.currentMemories;
    return Boolean(id) && this.gameStore.hasActiveGameWithUser(user_id);
  }

  private readonly handleReunion = (isReunited: boolean): void => {
    if (isReunited) void this.consumeMemories();
  };

  // The friend's way into the game

  /** Made once a game. Nothing where none can be made now. */
  async generateShareableLink(gameId: number): Promise<string | undefined> {
    const known = this.gameIdToLink.get(gameId);
    if (known) return known;
    const isSamePlayer = samePlayer();
    try {
      const link = await this.dynamicLinkStore.generateShortUrl({
        analytics: { campaign: 'memories', source: Platform.OS },
        parameters: {
          qv_action: DeepLinkAction.Navigate,
          qv_class: 'memories',
          qv_game_id: gameId,
          qv_phylum: 'dynamicLink',
          qv_screen: DeepLinkScreen.GameInviteDialog,
        },
        social: {},
      });
      if (link && isSamePlayer()) this.gameIdToLink.set(gameId, link);
      return link || undefined;
    } catch (error) {
      this.loggingService.error('MemoriesStore generateShareableLink', error);
      return undefined;
    }
  }

  pruneShareableLink(gameId: number): void {
    this.gameIdToLink.delete(gameId);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    MemoriesStore: MemoriesStore;
  }
}
