import { action, compareStructural, computed, observable, observableRef, reaction, runInAction } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { list, map, object, raw, serialisable, set } from '@/core/model';
import { UserGroup, type UserModel } from '@/features/players';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import { GuildModel } from '../models/GuildModel';
import { GuildRole } from '../models/guildNames';
import type { JoinRequestRecord } from '../models/joinRequests';
import { Founding } from './Founding';
import { fetchWhatClubsBring } from './fetchWhatClubsBring';
import { GameRequests } from './GameRequests';
import { GuildInvites } from './GuildInvites';
import { GuildRequests } from './GuildRequests';
import { GuildRoles } from './GuildRoles';
import { JoinCooldowns } from './JoinCooldowns';
import { JoinRequests } from './JoinRequests';
import { KnownGuilds } from './KnownGuilds';
import { Membership } from './Membership';
import { PlayerInvites } from './PlayerInvites';
import { PlayersGuilds } from './PlayersGuilds';
import { buildSharedState, type SharedGuildState, takeSharedState } from './sharedGuildState';

/** Knows the player's club and all others that have shown up. Its parts speak with the servers. */
export class GuildsStore extends InjectableBase {
  /** By id. */
  readonly allGuildsMap = observable.map<number, GuildModel>([], { deep: false });
  /**
   * The player's own: null without one, undefined while nobody knows. It outlives the app, so that members without a network
   * keep theirs. `membership.told` knows whether the server has said so in this launch.
   */
  @serialisable(object(GuildModel), { serverCopy: true }) @observableRef accessor currentGuild:
    | GuildModel
    | null
    | undefined;
  /** The club that the player no longer belongs to, until they have been told. */
  @serialisable() @observable accessor removedFromGuildName: string | null = null;
  /** The name of the club that the player founds. It stays until they have paid: the answer may get lost, or the app may end. */
  @serialisable() @observable accessor unpaidGuildName: string | null = null;

  // The same on all of the player's devices. Times are in milliseconds of the server's time.
  @serialisable() @observable accessor hasEverJoinedGuild = false;
  @serialisable(list(raw()), { serverCopy: true }) @observableRef accessor userRequests: readonly JoinRequestRecord[] =
    [];
  /** By club, when it can be asked again. */
  @serialisable(map()) readonly rejectedGuildIds = observable.map<string, number>();
  @serialisable(map()) readonly ejectedGuildsIds = observable.map<string, number>();
  /** Account ids. */
  @serialisable(set()) readonly currentPlayerInvitedPlids = observable.set<number>();
  /** By message, when the player has taken up the game that it asks for. */
  @serialisable(map()) readonly acceptedGameRequestMap = observable.map<string, number>();
  @serialisable() @observable accessor lastRequestGameTime: number | null = null;
  @serialisable() @observable accessor lastSessionRecordedTimestamp: number | null = null;

  private readonly known = new KnownGuilds(this);
  readonly fetchGuildFull = this.known.fetchGuildFull;
  readonly createOrUpdateGuildFromFullDataResponse = this.known.createOrUpdateGuildFromFullDataResponse;
  readonly fetchBatchGuilds = this.known.fetchBatchGuilds;
  readonly fetchGuildRecommendations = this.known.fetchGuildRecommendations;
  readonly searchGuilds = this.known.searchGuilds;

  readonly membership = new Membership(this);
  readonly setupCurrentUserGuild = this.membership.setupCurrentUserGuild;
  readonly refreshCurrentGuild = this.membership.refreshCurrentGuild;
  readonly handleGuildJoin = this.membership.handleGuildJoin;
  readonly leaveCurrentGuild = this.membership.leaveCurrentGuild;
  readonly removePlayerFromCurrentGuild = this.membership.removePlayerFromCurrentGuild;

  private readonly founding = new Founding(this, this.membership);
  readonly createGuild = this.founding.createGuild;
  readonly editGuild = this.founding.editGuild;

  private readonly guildRoles = new GuildRoles(this);
  readonly playerHasGuildRole = this.guildRoles.playerHasGuildRole;
  readonly getPlayerRole = this.guildRoles.getPlayerRole;
  readonly addRoleToPlayer = this.guildRoles.addRoleToPlayer;
  readonly removeRoleFromPlayer = this.guildRoles.removeRoleFromPlayer;
  readonly promotePlayerToLeader = this.guildRoles.promotePlayerToLeader;

  private readonly playersGuilds = new PlayersGuilds(this);
  readonly getPlayerGuild = this.playersGuilds.getPlayerGuild;
  readonly fetchPlayersAndFullGuild = this.playersGuilds.fetchPlayersAndFullGuild;
  readonly learnGuildsOf = this.playersGuilds.learnGuildsOf;

  private readonly cooldowns = new JoinCooldowns(this);
  readonly hasBeenRejected = this.cooldowns.hasBeenRejected;
  readonly hasBeenEjected = this.cooldowns.hasBeenEjected;
  readonly isInCooldown = this.cooldowns.isInCooldown;
  readonly cooldownType = this.cooldowns.cooldownType;
  readonly cooldownTimeRemaining = this.cooldowns.cooldownTimeRemaining;
  readonly clearExpiredRejections = this.cooldowns.clearExpiredRejections;

  private readonly requests = new JoinRequests(this, this.membership);
  readonly requestToJoinGuild = this.requests.requestToJoinGuild;
  readonly fetchCurrentUserRequests = this.requests.fetchCurrentUserRequests;
  readonly isRequestingToJoinGuild = this.requests.isRequestingToJoinGuild;
  readonly cancelJoinRequest = this.requests.cancelJoinRequest;
  readonly cancelAllJoinRequests = this.requests.cancelAllJoinRequests;

  /** Players who ask to join the club, and members who ask for a game. */
  readonly guildRequests = new GuildRequests(this);
  readonly fetchCurrentGuildRequests = this.guildRequests.fetchCurrentGuildRequests;
  readonly gameRequests = new GameRequests(this);

  /** The club's invitations, and those that the player has got. */
  readonly guildInvites = new GuildInvites(this);
  readonly invites = new PlayerInvites(this);
  readonly hasBeenInvitedByGuild = this.invites.hasBeenInvitedByGuild;

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
    private readonly whirraService = inject(ServiceTypes.Whirra),
  ) {
    super(DomainStoreTypes.Guilds);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    const { currentGuild, whirraService } = this;
    if (currentGuild) runInAction(() => this.allGuildsMap.set(currentGuild.guildIdNumber, currentGuild));
    this.clearWhatIsOver();
    this.markInitialized();
    const { guilds, guildsMetaUpdate } = WhirraCommandiPubType;
    const { membership, guildRequests, guildInvites, invites } = this;
    whirraService.registeriPubListener({
      object: membership,
      type: guilds,
      onResponse: membership.handleMessage,
      afterGap: this.catchUp,
    });
    for (const part of [guildRequests, guildInvites, invites]) {
      whirraService.registeriPubListener({
        object: part,
        type: guilds,
        onResponse: part.handleMessage,
        afterGap: part.catchUp,
      });
    }
    whirraService.registeriPubListener({
      object: this,
      type: guildsMetaUpdate,
      onResponse: this.membership.handleMetaMessage,
      afterGap: this.catchUp,
    });
    this.follow(
      'setupCurrentUserGuild',
      () => this.canAsk && !this.currentUserGuildFetched && this.accountId,
      this.learnWhereThePlayerIs,
    );
    this.follow('unpaidGuild', this.founding.isDue, isDue => isDue && void this.founding.pay());
    const knownGuildId = () => this.currentUserGuildFetched && this.currentGuildId;
    this.follow('currentGuildId', knownGuildId, this.guildRequests.learnWhatWaits);
    this.follow(
      'opponentGuilds',
      () => this.playersGuilds.opponentIds,
      ids => ids.length > 0 && void this.learnGuildsOf(ids),
      { equals: compareStructural },
    );
    reaction(
      () => [this.hasCurrentGuild, this.currentUserGuildFetched],
      () => fetchWhatClubsBring(this),
      {
        name: 'GuildsStore.fetchWhatClubsBring',
        equals: compareStructural,
      },
    );
  }

  override forgetPlayer(): void {
    this.allGuildsMap.clear();
    const { founding, guildInvites, guildRequests, invites, membership, playersGuilds, requests } = this;
    const parts = [founding, membership, playersGuilds, requests, guildRequests, guildInvites, invites];
    for (const part of parts) part.forgetPlayer();
  }

  /** Learns which club the player is in, all of it, and what has become of requests. Fails where nobody tells. */
  readonly catchUp = async (): Promise<void> => {
    if (!this.canAsk) return;
    await this.membership.learn();
    await this.requests.learnAnswers();
  };

  private readonly learnWhereThePlayerIs = (isTime: unknown): void => {
    if (!isTime) return;
    void this.membership.told.find();
    void this.invites.pruneAndCreateInboxMessages();
  };

  private clearWhatIsOver(): void {
    this.requests.clearExpiredUserRequests();
    this.clearExpiredRejections();
    this.cooldowns.clearCooldownExpiredEjectedGuilds();
  }

  // The player and their club

  /** The third edition alone has a tab for them. */
  get isEnabled(): boolean {
    return AppInfoService.isLorimo3() && this.configStore.getBoolean('GuildsEnabled');
  }

  /** The player is here, and the server can be asked in their name. */
  @computed get canAsk(): boolean {
    const isHere = this.appLifeCycleStore.appState === ApplicationState.Active && this.connectivityStore.isOnline;
    return isHere && this.isEnabled && Boolean(this.userStore.loggedInUser?.vantrel_account_id);
  }

  /** As the club servers know the player. */
  get accountId(): string {
    return String(this.userStore.currentUser.vantrel_account_id);
  }

  /** Together with no current club: the player has none. */
  get currentUserGuildFetched(): boolean {
    return this.membership.told.isKnown;
  }
  get hasCurrentGuild(): boolean {
    return Boolean(this.currentGuild);
  }
  /** False while nobody knows: the app offers no club to somebody who may have one. */
  get hasNoGuild(): boolean {
    return !this.currentGuild && (this.currentGuild === null || !this.isEnabled);
  }
  get currentGuildId(): number | null {
    return this.currentGuild?.guildIdNumber ?? null;
  }
  get isCurrentGuildLeader(): boolean {
    return this.playerHasGuildRole(this.accountId, this.currentGuild, GuildRole.Leader);
  }
  get isCurrentGuildOfficer(): boolean {
    return this.playerHasGuildRole(this.accountId, this.currentGuild, GuildRole.Officer);
  }
  /** In seconds. */
  get currentPlayerJoinDate(): number | undefined {
    return this.currentGuild?.findMember(this.accountId)?.joinDate;
  }
  get createGuildCoinDeductionPackage() {
    return this.founding.createGuildCoinDeductionPackage;
  }

  @action setCurrentGuildId(id: number | null): void {
    this.currentGuild = id === null ? null : this.getOrCreateGuild(id);
    if (id === null) this.currentPlayerInvitedPlids.clear();
    else {
      this.hasEverJoinedGuild = true;
      // Whoever has found another club knows that the last one goes on without them.
      this.removedFromGuildName = null;
    }
  }
  @action setRemovedFromGuild(guild: GuildModel | null): void {
    this.removedFromGuildName = guild?.name ?? null;
  }

  // Clubs

  get maxMemberCount(): number {
    return this.configStore.getNumber('GuildsMaxMemberCount');
  }
  readonly maxMembersPerGuild = (_guild: GuildModel): number => this.maxMemberCount;
  readonly isGuildFull = ({ memberCount }: GuildModel): boolean => memberCount >= this.maxMemberCount;

  readonly getGuild = (id: number): GuildModel | undefined => this.allGuildsMap.get(id);
  @action getOrCreateGuild(id: number): GuildModel {
    const known = this.allGuildsMap.get(id);
    if (known) return known;
    const guild = new GuildModel();
    guild.guildId = String(id);
    this.allGuildsMap.set(id, guild);
    return guild;
  }

  /** By account id. */
  readonly isPlayerInGuild = (accountId: number): boolean =>
    this.currentGuild?.findMember(String(accountId)) !== undefined;

  /** The members of whom the app knows more than their id, in the club's order. */
  readonly getGuildMembers = (guild: GuildModel | null | undefined): readonly UserModel[] =>
    guild?.memberUserPlids.flatMap(id => (id > 0 && this.userStore.getUserByPlid(id)) || []) ?? [];

  /** Brings the members' names and pictures. Fails where the server does not tell. */
  async fetchPlayersInGuild(guild: GuildModel): Promise<void> {
    const isOwn = guild === this.currentGuild;
    const group = isOwn ? UserGroup.Guilds : UserGroup.Miscellaneous;
    await this.userStore.findUsersByPlids(guild.memberUserPlids, group, isOwn, true);
  }

  // Joining

  /** The club that the player joins at this moment. */
  get joiningGuildId(): string | undefined {
    return this.requests.joiningGuildId;
  }
  get currentPlayerRequestGuildIds(): readonly string[] {
    return this.requests.currentPlayerRequestGuildIds;
  }
  get hasJoinRequests(): boolean {
    return this.requests.hasJoinRequests;
  }
  noteRejection(guildId: string): void {
    this.requests.cancelJoinRequestRecord(guildId);
    this.cooldowns.noteRejection(guildId);
  }
  noteEjection(guildId: string): void {
    this.cooldowns.noteEjection(guildId);
  }

  buildLocalData(): SharedGuildState {
    return buildSharedState(this);
  }
  @action mergeStorageBlobWithLocal(part: SharedGuildState): void {
    takeSharedState(this, part);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GuildsStore: GuildsStore;
  }
}
