import { action, compareStructural, computed, observable, observableRef, runInAction } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { AppEvents } from '@/core/events/AppEvents';
import type { ExplainedValue } from '@/core/explained/ExplainedValue';
import { insist } from '@/core/life-cycle/insist';
import { raw, serialisable, set } from '@/core/model';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { LeaderboardModel } from '@/features/leaderboards';
import type { PersonalGoalDefinition } from '@/features/personal-goals';
import type { UserModel } from '@/features/players';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { GuildModel } from '../models/GuildModel';
import type { GuildSearchFields } from '../models/guildSearch';
import { GuildsMainTab } from '../models/GuildsMainTab';
import { GuildsTaxonomy } from '../taxonomy/GuildsTaxonomy';
import { AnswerFlows } from './AnswerFlows';
import { ClubCounts } from './ClubCounts';
import { findClubGoal } from './ClubGoal';
import { type ClubMark, kFirstUseInChat } from './ClubMarks';
import { ClubNotices } from './ClubNotices';
import { FirstUse, type KnownRole } from './FirstUse';
import { GuildSearch } from './GuildSearch';
import { JoinBadge } from './JoinBadge';
import { JoinFlows } from './JoinFlows';
import { JoinReward } from './JoinReward';
import { LeaveFlow } from './LeaveFlow';
import { Recommendations } from './Recommendations';
import { buildSharedMarks, type SharedMarks, takeSharedMarks } from './sharedMarks';
import { findRemoval, tellOfRemoval } from './tellOfRemoval';

export { kAutoDismissTooltipTime } from '../models/kAutoDismissTooltipTime';

/** Until when the player has seen something. A server may name a time that is none, and a wrong clock one still to come. */
const laterOf = (...times: readonly number[]): number =>
  Math.min(Math.max(...times.filter(Number.isFinite)), TimeUtils.serverTime);

/** What the screens of clubs know and do. Each of the store's parts does the work of one section. */
export class GuildsUIStore extends InjectableBase {
  /** What the player has been shown. */
  @serialisable(set()) readonly marks = observable.set<ClubMark>();
  @serialisable() @observable accessor lastSeenJoinRequestTimestamp = 0;
  @serialisable() @observable accessor lastSeenMessageTimestamp = 0;
  @serialisable() @observable accessor permHideNewJoinBadgeTimeAt: number | null = null;
  @serialisable() @observable accessor resurfaceNewJoinBadgeTimeAt = TimeUtils.serverTime;

  /** For the first club there are coins, which have not been paid yet. */
  @serialisable() @observable accessor isJoinRewardPromised = false;
  /** They were paid, and the player is still to hear of it. */
  @serialisable() @observable accessor untoldJoinCoins = 0;
  @serialisable(raw()) @observableRef accessor knownRole: KnownRole | null = null;
  /** The tab of the club's screen. It may be chosen before the club is there. */
  @observable accessor selectedTab: GuildsMainTab = GuildsMainTab.Chat;
  /** The tooltip at the chat's tab is up, or on its way. */
  @observable accessor isChatTooltipShown = false;

  private readonly recommendations = new Recommendations();
  readonly fetchMoreRecommendations = this.recommendations.fetchMoreRecommendations;
  readonly updateRecommendationList = this.recommendations.updateRecommendationList;

  private readonly search = new GuildSearch();
  readonly setCustomSearchFields = this.search.setCustomSearchFields;
  readonly searchGuilds = this.search.searchGuilds;
  readonly searchMoreGuilds = this.search.searchMoreGuilds;
  readonly clearSearchResults = this.search.clearSearchResults;

  readonly leaveCurrentGuild = new LeaveFlow().leaveCurrentGuild;
  readonly joining = new JoinFlows(this);
  readonly onJoinPress = this.joining.onJoinPress;
  readonly joinAtOnce = this.joining.joinAtOnce;
  readonly tryJoinFirstOpenRecommendation = this.joining.tryJoinFirstOpenRecommendation;
  readonly handleGuildsRouteDeepLinkRedirection = this.joining.handleGuildsRouteDeepLinkRedirection;
  readonly showDiscover = this.joining.showDiscover;
  readonly joinGuildTooltipErrorText = this.joining.joinGuildTooltipErrorText;

  private readonly answers = new AnswerFlows(this);
  readonly answeredPlayers = this.answers.answeredPlayers;
  readonly acceptJoinRequest = this.answers.acceptJoinRequest;
  readonly rejectJoinRequest = this.answers.rejectJoinRequest;
  /** From the button: the first time it explains itself. */
  readonly onRejectPress = this.answers.onRejectPress;
  readonly acceptGameRequest = this.answers.acceptGameRequest;

  private readonly firstUse = new FirstUse(this);
  readonly isDue = this.firstUse.isDue;
  readonly isNews = this.firstUse.isNews;
  readonly noteRole = this.firstUse.noteRole;
  private readonly joinReward = new JoinReward(this);
  readonly grantJoinReward = this.joinReward.grant;
  /** What waits in the club. */
  readonly counts = new ClubCounts(this);
  private readonly joinBadge = new JoinBadge(this);
  private readonly notices = new ClubNotices(this);
  readonly tryShowOfficerPromotionInline = this.notices.tryShowOfficerPromotionInline;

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
    this.eventEmitterService.addListener(AppEvents.GuildInviteReceived, this.notices.showInvitation);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    const { firstUse, guildsStore, joinBadge, joinReward, notices } = this;
    // Nothing until the server has said so.
    const hasGuild = () => guildsStore.hasCurrentGuild || (guildsStore.currentUserGuildFetched ? false : undefined);
    this.follow('shouldResetClubSpecificFlags', hasGuild, this.beWithoutGuild);
    // On another device the player may have gone from one club to the next.
    this.follow(
      'currentGuildId',
      () => guildsStore.currentGuildId,
      (id, before) => id && before && runInAction(() => (this.selectedTab = GuildsMainTab.Chat)),
    );
    this.follow('role', () => firstUse.role, firstUse.compareRole, { equals: compareStructural });
    this.follow('removedFromGuildName', findRemoval, tellOfRemoval);
    // Who has just joined has never seen their friends elsewhere.
    this.follow(
      'isNewcomer',
      () => DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.isOnFirstDay,
      isNew => isNew && this.see('hasSeenFriendsRelocationTooltip'),
    );
    this.follow('hasNeverJoined', joinReward.hasNeverJoined, isNew => isNew && this.promiseJoinReward());
    this.follow('currentPlayerJoinDate', () => guildsStore.currentPlayerJoinDate, this.beginMembership);
    this.follow('currentRoute', joinBadge.isLookedAt, isSeen => isSeen && joinBadge.rest());
    this.follow('showGuildDailyGoalInlineNotification', notices.isGoalDue, isDue => isDue && notices.showGoal());
    const listener = {
      object: this,
      type: WhirraCommandiPubType.guilds,
      onResponse: this.tryShowOfficerPromotionInline,
      afterGap: 'nothing' as const,
    };
    DependencyContainer.get(ServiceTypes.Whirra).registeriPubListener(listener);
  }

  private readonly beWithoutGuild = action((hasGuild: boolean | undefined, before: boolean | undefined): void => {
    if (hasGuild !== false) return;
    this.selectedTab = GuildsMainTab.Chat;
    this.firstUse.endMembership();
    this.joinBadge.begin(before === true);
    // Home offers one of them.
    void insist(this.fetchMoreRecommendations, { isWanted: () => this.guildsStore.hasNoGuild });
  });

  override forgetPlayer(): void {
    for (const part of [this.recommendations, this.search, this.answers, this.joining]) part.forgetPlayer();
    runInAction(() => (this.selectedTab = GuildsMainTab.Chat));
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
    return this.guildsStore.hasNoGuild;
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

  /** In coins, for the first club. */
  get joinCoinReward(): number {
    return this.joinReward.coins;
  }
  get shouldGrantJoinReward(): boolean {
    return this.joinReward.isDue;
  }
  @action private promiseJoinReward(): void {
    this.isJoinRewardPromised = true;
  }
  /** The player knows of the coins that have come for the first club. */
  @action markJoinCoinsTold(): void {
    this.untoldJoinCoins = 0;
  }

  get hasSeenGuildsFirstJoinRequest(): boolean {
    return this.marks.has('hasSeenGuildsFirstJoinRequest');
  }
  seenGuildsFirstJoinRequest(): void {
    this.see('hasSeenGuildsFirstJoinRequest');
  }

  // Being in one

  /** The members of whom the app knows more than their id, the highest levels first. */
  readonly getGuildMembersSortedByAchievement = (guild: GuildModel | null | undefined): readonly UserModel[] =>
    this.guildsStore.getGuildMembers(guild).toSorted((one, other) => (other.level ?? 0) - (one.level ?? 0));

  /** By what they have won for the club this week. Those whom the board does not name come last. */
  readonly getGuildMembersSortedByTrophyCount = (
    guild: GuildModel | null | undefined,
    board: LeaderboardModel | undefined,
  ): readonly UserModel[] => {
    const members = this.getGuildMembersSortedByAchievement(guild);
    const scoreOf = ({ vantrel_account_id: id }: UserModel) => board?.findUser(id)?.score ?? -1;
    return board ? members.toSorted((one, other) => scoreOf(other) - scoreOf(one)) : members;
  };

  /** What can be done about a member of the player's own club. */
  readonly showGuildUserContextMenu = async (member: UserModel): Promise<void> => {
    const { showMemberMenu } = await loadedWithTexts(import('../own/menu/GuildsMemberActionDialog'));
    if (this.guildsStore.hasCurrentGuild && !member.isCurrentUser) showMemberMenu(member);
  };

  @computed get guildsSeasonPassCurrentDailyGoalDefinition(): PersonalGoalDefinition | undefined {
    return findClubGoal();
  }
  get shouldShowPGLUnlockAnimation(): boolean {
    const hasClub = this.initialized && this.guildsStore.hasCurrentGuild;
    const isSeen = this.marks.has('hasSeenPGLUnlockAnimation');
    return hasClub && !isSeen && this.guildsSeasonPassCurrentDailyGoalDefinition !== undefined;
  }
  seenPGLUnlockAnimation(): void {
    this.see('hasSeenPGLUnlockAnimation');
  }

  @action see(mark: ClubMark): void {
    this.marks.add(mark);
  }
  @action reset(mark: ClubMark): void {
    this.marks.delete(mark);
  }

  /** Nothing stands before the results of the league's week. */
  get shouldShowEOWOnChatScreen(): boolean {
    const isRewardDue = this.shouldGrantJoinReward || this.untoldJoinCoins > 0;
    return !isRewardDue && !kFirstUseInChat.some(this.isDue);
  }

  @action selectTab(tab: GuildsMainTab): void {
    this.selectedTab = tab;
    GuildsTaxonomy.trackSelectTab(tab, this.guildsStore.currentGuild?.guildId);
  }
  @action markChatTooltipShown(isShown: boolean): void {
    this.isChatTooltipShown = isShown;
  }

  /** What was said before the player came is not new to them. `joinDate` is in seconds. */
  private readonly beginMembership = action((joinDate = 0): void => {
    this.lastSeenMessageTimestamp = Math.max(this.lastSeenMessageTimestamp, joinDate * kSecondInMillis);
  });
  @action updateLastSeenMessageTimestamp(time = TimeUtils.serverTime): void {
    this.lastSeenMessageTimestamp = laterOf(this.lastSeenMessageTimestamp, time);
  }
  /** Nobody has seen a request that the server has still to tell of. */
  @action updateLastSeenJoinRequestTimestamp(): void {
    const { currentGuildRequestPlayerIds: requests } = this.guildsStore.guildRequests;
    const times = requests.map(({ createdTimestamp = 0 }) => createdTimestamp * kSecondInMillis);
    this.lastSeenJoinRequestTimestamp = laterOf(this.lastSeenJoinRequestTimestamp, ...times);
  }

  /** On home's tab, where players without a club are reminded of them now and then. */
  get tabBadgeCount(): ExplainedValue<number> {
    return this.guildsStore.hasCurrentGuild ? this.counts.tabBadgeCount : this.joinBadge.count;
  }
  /** On the app's icon. */
  get guildAppBadgeCount(): number {
    return this.counts.chatTabBadgeCount;
  }
  /** Nothing until the server has told of the club. */
  get knownAppBadgeCount(): number | undefined {
    return this.counts.isKnown ? this.guildAppBadgeCount : undefined;
  }

  // On every device

  buildLocalData(): SharedMarks {
    return buildSharedMarks(this);
  }
  @action mergeStorageBlobWithLocal(part: SharedMarks): void {
    takeSharedMarks(this, part);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GuildsUIStore: GuildsUIStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.RequestJoinGuild]: [request: { readonly guild_id?: unknown }];
    [AppEvents.GuildInviteReceived]: [invite: { readonly guild: GuildModel; readonly inviter?: UserModel | undefined }];
  }
}
