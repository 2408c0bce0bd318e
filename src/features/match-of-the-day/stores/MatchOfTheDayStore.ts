import { action, computed, observable, observableRef } from 'mobx';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { list, serialisable } from '@/core/model';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { PackageModel } from '@/features/economy';
import { UserGroup, type UserModel } from '@/features/players';

const kMostRemembered = 30;

/** The opponent proposed for today, and what a game with them brings. Discover asks the server for them. */
export class MatchOfTheDayStore extends InjectableBase {
  /** The calendar day of the last answer, as the device writes it. */
  @serialisable() @observable accessor day = '';
  /** 0 where the server found nobody. */
  @serialisable() @observable accessor matchId = 0;
  /** The player has begun the game. */
  @serialisable() @observable accessor isPlayed = false;
  /** The latest first. */
  @serialisable(list()) @observableRef accessor previousMOTDIds: readonly number[] = [];
  /** A player who has come back is to meet a practice partner, as soon as one is free. */
  @observable private accessor wantsPracticePartner = false;

  readonly motdGameCreateType = GameCreateType[GameCreateType.Motd];

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly settingsStore = inject(DomainStoreTypes.Settings),
  ) {
    super(DomainStoreTypes.MatchOfTheDay);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(PyxoEvent.PostHubixUsersDiscoverCandidates, this.handleAnswer);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow(
      'practicePartner',
      () => this.freePartner,
      partner => partner && this.propose(partner),
    );
  }

  @action override forgetPlayer(): void {
    this.wantsPracticePartner = false;
  }

  // Who it is

  /** Yesterday's stays until today's has come: home does not move in between. */
  get user(): UserModel | undefined {
    const user = this.matchId ? this.userStore.getUser(this.matchId) : undefined;
    return user?.isMatchOfTheDay ? user : undefined;
  }

  /** New players are proposed nobody: how they play is not known yet. */
  private get isWanted(): boolean {
    const { loggedInUser } = this.userStore;
    return loggedInUser !== null && !loggedInUser.isNew && this.settingsStore.optedIntoMatchOfTheDay;
  }

  /** Whether the player is to be asked to play them. */
  @computed get isAvailable(): boolean {
    const { isPlayed, user } = this;
    if (!user || isPlayed || user.isBlockedUser || !this.isWanted) return false;
    // Begun on another device, or by the other player.
    return !this.gameStore.hasActiveGameWithUser(user.id);
  }

  get usingPracticePartnerAsMOTD(): boolean {
    return this.user?.isPracticePartnerBot ?? false;
  }

  @computed private get today(): string {
    return new Date(TimeUtils.serverNow(kMinuteInMillis)).toDateString();
  }

  @computed get shouldRequestNewMOTD(): boolean {
    if (!this.initialized || !this.isWanted) return false;
    const isKnown = this.day === this.today && (this.matchId === 0 || this.user !== undefined);
    return !isKnown;
  }

  /** The server has yet to name the opponent. It almost always finds somebody. */
  get isExpected(): boolean {
    return this.isWanted && (!this.initialized || this.shouldRequestNewMOTD);
  }

  private readonly handleAnswer = async (answer: { readonly match_of_the_day?: unknown } | undefined) => {
    const isSamePlayer = samePlayer();
    await this.whenInitialized;
    // Where nobody was asked for, the answer does not name anybody. Of two answers the first counts.
    if (!isSamePlayer() || answer?.match_of_the_day === undefined || !this.shouldRequestNewMOTD) return;
    const [match] = this.userStore.mergeUserResponses(
      [answer.match_of_the_day].filter(Boolean),
      UserGroup.MatchOfTheDay,
    );
    this.propose(match);
  };

  @action private propose(match: UserModel | undefined): void {
    this.day = this.today;
    this.matchId = match?.id ?? 0;
    this.isPlayed = false;
    this.wantsPracticePartner = false;
    if (match) {
      this.userStore.getOrAddUser(match.id, UserGroup.MatchOfTheDay);
      this.previousMOTDIds = [...new Set([match.id, ...this.previousMOTDIds])].slice(0, kMostRemembered);
    }
    this.userStore.pruneGroup(UserGroup.MatchOfTheDay, match ? [match.id] : []);
  }

  @action recordGameCreate(): void {
    this.isPlayed = true;
  }

  // Players who come back after a long time

  /** They were away long enough, and the experiment gives them a welcome here. */
  get isPlayerReturning(): boolean {
    const store = DependencyContainer.find(DomainStoreTypes.ReturnUserExperience);
    if (!store?.motdTooltipEnabled) return false;
    return store.currentUserLastActiveElapsedTimeInSeconds >= store.motdTooltipSecondsLapsed;
  }

  @action updateMOTDToPracticePartner(): void {
    this.wantsPracticePartner = true;
  }

  private get freePartner(): UserModel | undefined {
    if (!this.wantsPracticePartner || !this.isPlayerReturning || this.isPlayed) return undefined;
    return DependencyContainer.find(DomainStoreTypes.PracticePartners)?.nextBotUser;
  }

  // What it brings

  get userFacingNumMovesForReward(): number {
    return this.configStore.getNumber('MatchOfTheDayMovesForReward');
  }

  get rewardPackage(): PackageModel | undefined {
    return this.economyStore.getPackageModel(this.configStore.getString('MatchOfTheDayRewardPackage'));
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    MatchOfTheDayStore: MatchOfTheDayStore;
  }
}
