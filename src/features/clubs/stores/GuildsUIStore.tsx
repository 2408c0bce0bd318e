import { action, computed, observable } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { serialisable } from '@/core/model';
import type { LeaderboardModel } from '@/features/leaderboards';
import type { PersonalGoalDefinition } from '@/features/personal-goals';
import type { UserModel } from '@/features/players';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { GuildModel } from '../models/GuildModel';
import type { GuildSearchFields } from '../models/guildSearch';
import { findClubGoal } from './ClubGoal';
import { GuildSearch } from './GuildSearch';
import { JoinFlows } from './JoinFlows';
import { LeaveFlow } from './LeaveFlow';
import { Recommendations } from './Recommendations';
import { tellOfRemoval } from './tellOfRemoval';

/** How long a tooltip stays that explains why something cannot be done, in milliseconds. */
export const kAutoDismissTooltipTime = 3000;

/** What a device tells the player's others. */
interface SharedMarks {
  readonly hasSeenGuildsFirstJoinRequest?: boolean;
  readonly hasSeenPGLUnlockAnimation?: boolean;
}

/** What the screens of clubs know and do. Each part has a chapter of it. */
export class GuildsUIStore extends InjectableBase {
  /** Players have read what becomes of a request. */
  @serialisable() @observable accessor hasSeenGuildsFirstJoinRequest = false;
  /** The goals have shown that a club opens one more. Once in each club. */
  @serialisable() @observable accessor hasSeenPGLUnlockAnimation = false;

  private readonly recommendations = new Recommendations();
  readonly fetchMoreRecommendations = this.recommendations.fetchMoreRecommendations;
  readonly updateRecommendationList = this.recommendations.updateRecommendationList;

  private readonly search = new GuildSearch();
  readonly setCustomSearchFields = this.search.setCustomSearchFields;
  readonly searchGuilds = this.search.searchGuilds;
  readonly searchMoreGuilds = this.search.searchMoreGuilds;
  readonly clearSearchResults = this.search.clearSearchResults;

  readonly leaveCurrentGuild = new LeaveFlow().leaveCurrentGuild;
  private readonly joining = new JoinFlows(this);
  readonly onJoinPress = this.joining.onJoinPress;
  readonly joinAtOnce = this.joining.joinAtOnce;
  readonly tryJoinFirstOpenRecommendation = this.joining.tryJoinFirstOpenRecommendation;
  readonly handleGuildsRouteDeepLinkRedirection = this.joining.handleGuildsRouteDeepLinkRedirection;
  readonly joinGuildTooltipErrorText = this.joining.joinGuildTooltipErrorText;

  constructor(
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(ScreenStoreTypes.Guilds);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(HybridAppEvents.RequestJoinGuild, this.requestJoinGuildFromGameboard);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    const hasNone = () => this.guildsStore.currentUserGuildFetched && !this.guildsStore.hasCurrentGuild;
    this.follow('shouldResetClubSpecificFlags', hasNone, isWithout => isWithout && this.resetPGLUnlockAnimation());
    // Home offers one of them.
    this.follow('initialRecommendations', hasNone, isWithout => {
      if (isWithout && this.guildsStore.canAsk) this.fetchMoreRecommendations().catch(() => {});
    });
    this.follow('removedFromGuildName', () => this.guildsStore.removedFromGuildName, tellOfRemoval);
  }

  override forgetPlayer(): void {
    this.recommendations.forgetPlayer();
    this.search.forgetPlayer();
  }

  /** The board asks for a club: its page says the rest. */
  private readonly requestJoinGuildFromGameboard = ({ guild_id }: { readonly guild_id?: unknown }): void => {
    const guildId = Number(guild_id);
    if (!this.guildsStore.isEnabled || !Number.isSafeInteger(guildId) || guildId <= 0) return;
    const destination = { routeName: NavigationRouteName.GuildPreview, params: { guildId } };
    void DependencyContainer.get(ServiceTypes.Navigation).navigate(destination);
  };

  // Finding a club

  get fetchedRecommendations(): readonly GuildModel[] {
    return this.recommendations.fetchedRecommendations;
  }
  get recommendationsForDiscover(): readonly GuildModel[] {
    return this.recommendations.recommendationsForDiscover;
  }
  get filteredRecommendationsForDiscover(): readonly GuildModel[] {
    return this.recommendations.filteredRecommendationsForDiscover;
  }
  get shownAllRecommendations(): boolean {
    return this.recommendations.shownAllRecommendations;
  }
  get isFetchingRecommendations(): boolean {
    return this.recommendations.isFetchingRecommendations;
  }
  get firstOpenRecommendation(): GuildModel | undefined {
    return this.recommendations.firstOpenRecommendation;
  }
  get shouldShowDiscoverJoin(): boolean {
    return !this.guildsStore.hasCurrentGuild;
  }

  get customSearchFields(): GuildSearchFields {
    return this.search.customSearchFields;
  }
  get searchText(): string | undefined {
    return this.search.searchText;
  }
  get isSearching(): boolean {
    return this.search.isSearching;
  }
  get filteredSearchResults(): readonly GuildModel[] | undefined {
    return this.search.searchResults;
  }

  /** In coins, for the first club: none is paid yet. */
  get joinCoinReward(): number {
    return 0;
  }
  get shouldGrantJoinReward(): boolean {
    return this.joinCoinReward > 0;
  }

  @action seenGuildsFirstJoinRequest(): void {
    this.hasSeenGuildsFirstJoinRequest = true;
  }

  // Being in one

  /** Those of whom the app knows more than their id: the highest levels first. */
  readonly getGuildMembersSortedByAchievement = (guild: GuildModel | null): readonly UserModel[] =>
    this.guildsStore.getGuildMembers(guild).toSorted((one, other) => (other.level ?? 0) - (one.level ?? 0));

  /** By what they have won for the club this week. Those whom the board does not name come last. */
  readonly getGuildMembersSortedByTrophyCount = (
    guild: GuildModel | null,
    board: LeaderboardModel | undefined,
  ): readonly UserModel[] => {
    const members = this.getGuildMembersSortedByAchievement(guild);
    const scoreOf = ({ vantrel_account_id: id }: UserModel) => board?.findUser(id)?.score ?? -1;
    return board ? members.toSorted((one, other) => scoreOf(other) - scoreOf(one)) : members;
  };

  @computed get guildsSeasonPassCurrentDailyGoalDefinition(): PersonalGoalDefinition | undefined {
    return findClubGoal();
  }
  get shouldShowPGLUnlockAnimation(): boolean {
    const hasClub = this.initialized && this.guildsStore.hasCurrentGuild;
    return hasClub && !this.hasSeenPGLUnlockAnimation && this.guildsSeasonPassCurrentDailyGoalDefinition !== undefined;
  }
  @action seenPGLUnlockAnimation(): void {
    this.hasSeenPGLUnlockAnimation = true;
  }
  @action resetPGLUnlockAnimation(): void {
    this.hasSeenPGLUnlockAnimation = false;
  }

  /** What waits in the club, on the app's icon: nothing counts there yet. */
  get guildAppBadgeCount(): number {
    return 0;
  }

  // On every device

  buildLocalData(): SharedMarks {
    const { hasSeenGuildsFirstJoinRequest, hasSeenPGLUnlockAnimation } = this;
    return { hasSeenGuildsFirstJoinRequest, hasSeenPGLUnlockAnimation };
  }
  @action mergeStorageBlobWithLocal(part: SharedMarks): void {
    this.hasSeenGuildsFirstJoinRequest = part.hasSeenGuildsFirstJoinRequest ?? false;
    this.hasSeenPGLUnlockAnimation = part.hasSeenPGLUnlockAnimation ?? false;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GuildsUIStore: GuildsUIStore;
  }
}
