import {
  action,
  compareShallow,
  compareStructural,
  computed,
  observable,
  observableRef,
  reaction,
  runInAction,
} from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { list, serialisable } from '@/core/model';
import { isObject } from '@/core/utils/isObject';
import { SourceType, UserGroup, type UserModel } from '@/features/players';
import type { MatchMakingCellTypes } from '../models/MatchMakingCellTypes';
import { cellTypeOf, lookOf } from '../models/matchMakingLooks';
import { orderCandidates, type DiscoverCandidate } from '../models/orderCandidates';
import { describeCandidate } from '../models/describeCandidate';
import { discoverQuery } from '../models/discoverQuery';
import { SocialTaxonomy } from '../SocialTaxonomy';

const kMostCandidates = 30;
/** A row with this many players has no room for more: a practice partner then replaces one of them. */
const kFullRow = 40;

const sourceTypes: ReadonlySet<unknown> = new Set(Object.values(SourceType));

/** The players whom the server suggests as opponents, and in which order they show. */
export class DiscoverStore extends InjectableBase {
  /** In the server's order. */
  @serialisable(list()) @observableRef accessor discoverCandidateIds: readonly number[] = [];
  /** Why the player of the last game that was begun from a card had been suggested. */
  @serialisable() @observable accessor lastDiscoverMatch: SourceType | '' = '';
  /** Home has shown what the row is for: once in a player's life. */
  @serialisable() @observable accessor hasIntroducedRow = false;
  @observable accessor hasFetchedDiscoveredCandidates = false;
  @observable accessor fetchedDiscoverUserStats = false;
  /** A request is on its way. */
  @observable accessor isFetching = false;
  hasRecordedOptOutSetting = false;
  /** Settles with the last request, whatever comes of it. */
  private lastRequest: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly userService = inject(ServiceTypes.User),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly playerStatsStore = inject(DomainStoreTypes.Stats),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly connectOfferStore = inject(DomainStoreTypes.IncentivizedFbConnect),
  ) {
    super(DomainStoreTypes.Discover);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(PyxoEvent.PostHubixUsersDiscoverCandidates, this.handleCandidates);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.markInitialized();
    const wishes = () => ({ playerId: this.playerId, isOptedIn: this.isOptedIn, wantsMatch: this.wantsMatchOfTheDay });
    this.follow('fetchDiscoverCandidates', wishes, () => void this.fetchUntilAnswered(), { equals: compareStructural });
    reaction(
      () => this.userStore.loggedInUser?.locale,
      (_, previous) => previous && this.isOptedIn && void this.fetchDiscoverCandidates(),
      { name: 'DiscoverStore.fetchDiscoverCandidates.locale' },
    );
  }

  override forgetPlayer(): void {
    this.hasFetchedDiscoveredCandidates = false;
    this.fetchedDiscoverUserStats = false;
    this.isFetching = false;
    this.hasRecordedOptOutSetting = false;
    this.lastRequest = Promise.resolve();
  }

  @action setLastDiscoverMatch(source: SourceType | undefined): void {
    this.lastDiscoverMatch = source ?? '';
  }

  @action markRowIntroduced(): void {
    this.hasIntroducedRow = true;
  }

  buildLocalData(): { readonly hasIntroducedRow: boolean } {
    return { hasIntroducedRow: this.hasIntroducedRow };
  }

  @action mergeStorageBlobWithLocal(part: { readonly hasIntroducedRow?: boolean }): void {
    this.hasIntroducedRow = part.hasIntroducedRow ?? false;
  }

  // What shows

  /** In the order of the row. An equal list stays the same object. */
  @computed({ equals: compareShallow }) get discoverCandidates(): readonly DiscoverCandidate[] {
    if (!this.initialized || this.discoverCandidateIds.length === 0) return [];
    const matchOfTheDay = DependencyContainer.find(DomainStoreTypes.MatchOfTheDay)?.user;
    const candidates = this.userStore
      .getUsers(this.discoverCandidateIds)
      .filter(user => user.hasImageUrl && !user.isBlockedUser && user !== matchOfTheDay);
    return this.handleNewOrderLogic(this.withPracticePartner(candidates));
  }

  /** Those of the row who are players. */
  @computed({ equals: compareShallow }) get discoverUsers(): readonly UserModel[] {
    return this.discoverCandidates.flatMap(candidate => (typeof candidate === 'string' ? [] : candidate));
  }

  /** Players who want no suggestions see no row, nor do those for whom there are none. */
  @computed get isCarouselShown(): boolean {
    return this.isOptedIn && (this.discoverUsers.length > 0 || this.isFetching);
  }

  @computed get firstThreeCells(): readonly SourceType[] {
    const kinds: unknown = this.experiment?.getVariable('first_3_cells');
    if (!Array.isArray(kinds)) return [];
    return kinds.filter((kind): kind is SourceType => {
      if (this.isValidDiscoverType(kind)) return true;
      this.loggingService.error('DiscoverStore IVRA configuration error', `${kind} is not a valid type`);
      return false;
    });
  }

  handleNewOrderLogic(candidates: readonly UserModel[]): readonly DiscoverCandidate[] {
    const { isEnabled, isLastCellInDiscoverCarousel } = this.connectOfferStore;
    // A beginner's row begins with somebody to play with. The plain cell in its place would cost them the coins.
    const isOfferHeldBack = isEnabled && this.gameStore.isBeginner;
    return orderCandidates(candidates, {
      leading: this.firstThreeCells,
      hasFacebookConnect:
        !isOfferHeldBack &&
        !this.loginStore.isLoggedInToFacebook &&
        this.experiment?.getVariable('fb_connect_enabled') === true,
      hasPickMyMatch: this.experiment?.getVariable('pick_my_match_enabled') === true,
      connectOffer: isEnabled ? (isLastCellInDiscoverCarousel ? 'last' : 'first') : undefined,
    });
  }

  isValidDiscoverType = (value: unknown): value is SourceType => sourceTypes.has(value);

  /** Why a player is suggested. Observable; it changes when they come online. */
  getSubtitle = (user: UserModel): string =>
    describeCandidate(user, this.experiment?.getVariable('show_avg_move_score') === true);

  getTypeOfMatchMakingCell = (source: SourceType | undefined): MatchMakingCellTypes => cellTypeOf(source);

  getBackgroundImageTint = (cellType: MatchMakingCellTypes): string => lookOf(cellType).tint;

  /** Absent before the store is ready: what was kept from the last run might say something else. */
  private get experiment() {
    return this.initialized
      ? this.optimizationStore.getOptimization(ColdLaunchOptimizations.PlayerFacingUI)
      : undefined;
  }

  private withPracticePartner(candidates: readonly UserModel[]): readonly UserModel[] {
    const partners = DependencyContainer.find(DomainStoreTypes.PracticePartners);
    const bot = partners?.shouldShowOnDiscover ? partners.nextBotUser : undefined;
    if (!partners || !bot) return candidates;
    const replaced = candidates.length >= kFullRow ? 1 : 0;
    return candidates.toSpliced(Math.min(partners.discoverSurfacingIndex, candidates.length - replaced), replaced, bot);
  }

  // What the server suggests

  /** Asks once. A failure leaves the suggestions as they are. */
  async fetchDiscoverCandidates(): Promise<void> {
    try {
      await this.request();
    } catch (error) {
      this.loggingService.error('DiscoverStore fetchDiscoverCandidates', error);
    }
  }

  private get playerId(): number | undefined {
    return this.userStore.loggedInUser?.id;
  }

  /** Players who do not want to be suggested get no suggestions either. */
  private get isOptedIn(): boolean {
    const user = this.userStore.loggedInUser;
    return user !== null && !user.playingNowOptOut;
  }

  private get wantsMatchOfTheDay(): boolean {
    return DependencyContainer.find(DomainStoreTypes.MatchOfTheDay)?.shouldRequestNewMOTD === true;
  }

  private async fetchUntilAnswered(): Promise<void> {
    if (this.playerId === undefined) return;
    const isSamePlayer = samePlayer();
    this.recordOptOutSetting();
    const isWanted = () =>
      isSamePlayer() && ((this.isOptedIn && !this.hasFetchedDiscoveredCandidates) || this.wantsMatchOfTheDay);
    const askIfWanted = async () => {
      // The request on its way may bring all that is wanted.
      await this.lastRequest;
      if (isWanted()) await this.request();
    };
    await insist(askIfWanted, {
      isWanted,
      onFailure: error => this.loggingService.error('DiscoverStore fetchDiscoverCandidates', error),
    });
  }

  private request(): Promise<void> {
    const request = this.ask();
    this.lastRequest = request.catch(() => {});
    return request;
  }

  private async ask(): Promise<void> {
    const isSamePlayer = samePlayer();
    await this.userStore.whenLoggedInUser;
    await this.userStore.whenRecentOpponentsUpdated;
    if (!isSamePlayer()) return;
    this.setFetching(true);
    try {
      // An answer that made no sense must not keep the next request from being sent.
      const freshness = this.hasFetchedDiscoveredCandidates ? undefined : 0;
      const query = discoverQuery(this.lastDiscoverMatch);
      const answer = await this.userService.fetchDiscoverCandidates(query, freshness);
      if (!isSamePlayer() || answer === null) return;
      if (!isObject(answer) || !Array.isArray(answer.candidates)) throw new Error('The answer holds no candidates');
      runInAction(() => (this.hasFetchedDiscoveredCandidates = true));
    } finally {
      if (isSamePlayer()) this.setFetching(false);
    }
  }

  @action private setFetching(isFetching: boolean): void {
    this.isFetching = isFetching;
  }

  recordOptOutSetting(): void {
    if (this.hasRecordedOptOutSetting || this.playerId === undefined) return;
    this.hasRecordedOptOutSetting = true;
    SocialTaxonomy.trackPlaySomeoneNewSetting(this.isOptedIn);
  }

  private readonly handleCandidates = async (answer: { readonly candidates?: unknown }): Promise<void> => {
    const isSamePlayer = samePlayer();
    await this.whenInitialized;
    if (!isSamePlayer() || !Array.isArray(answer?.candidates)) return;
    const byId = new Map<number, object>();
    for (const candidate of answer.candidates as unknown[]) {
      const id = isObject(candidate) ? Number(candidate.id) : 0;
      if (id > 0 && !byId.has(id)) byId.set(id, candidate as object);
    }
    const suggested = [...byId].slice(0, kMostCandidates);
    const ids = suggested.map(([id]) => id);
    runInAction(() => {
      this.discoverCandidateIds = ids;
      this.userStore.pruneGroup(UserGroup.DiscoverCandidates, ids);
      this.userStore.mergeUserResponses(
        suggested.map(([, candidate]) => candidate),
        UserGroup.DiscoverCandidates,
      );
    });
    await this.fetchStats(isSamePlayer);
  };

  private async fetchStats(isSamePlayer: () => boolean): Promise<void> {
    const ids = this.discoverUsers.map(({ id }) => id);
    if (ids.length === 0 || this.playerId === undefined) return;
    try {
      await this.playerStatsStore.fetchUserStats([...ids, this.playerId]);
      if (isSamePlayer()) runInAction(() => (this.fetchedDiscoverUserStats = true));
    } catch (error) {
      this.loggingService.warn('DiscoverStore fetchUserStats', error);
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    DiscoverStore: DiscoverStore;
  }
}
