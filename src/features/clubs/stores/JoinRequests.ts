import { observable, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import {
  expectSuccess,
  GuildRefusal,
  isSuccess,
  isUnsure,
  type GuildAnswer,
  type PendingEntry,
} from '../models/guildAnswers';
import type { GuildModel } from '../models/GuildModel';
import { GuildResponseError, GuildsResultCode, InviteStatus } from '../models/guildNames';
import { JoinRequestType, type JoinRequestRecord } from '../models/joinRequests';
import { GuildsTaxonomy, type JoinSource } from '../taxonomy/GuildsTaxonomy';
import { askForChange, kDone } from './askForChange';
import type { GuildsStore } from './GuildsStore';
import type { Membership } from './Membership';

type Requests = GuildAnswer<{ readonly requests?: readonly PendingEntry[] }>;

const { CancelledRequest, Join, Request } = JoinRequestType;

/** How long a club can answer a request. */
const kRequestLife = 7 * kDayInMillis;
/** The server's record of a request is a little older than the one here. */
const kLeeway = 10 * kMinuteInMillis;

/** Joins clubs, and follows what becomes of requests to those that choose their members. */
export class JoinRequests {
  /** The club that the player joins at this moment. */
  @observable accessor joiningGuildId: string | undefined;

  constructor(
    private readonly store: GuildsStore,
    private readonly membership: Membership,
    private readonly guildsService = inject(ServiceTypes.Guilds),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly loginStore = inject(DomainStoreTypes.Login),
  ) {}

  forgetPlayer(): void {
    this.joiningGuildId = undefined;
  }

  // Joining

  /** Joins an open club, or asks a closed one: one at a time. A refusal is a `GuildRefusal`. */
  readonly requestToJoinGuild = async (guild: GuildModel, source?: JoinSource): Promise<void> => {
    const { guildId } = guild;
    if (this.store.hasCurrentGuild) throw new Error('Already in a guild');
    if (this.store.isInCooldown(guild)) throw new Error(`Cannot join a guild in cooldown ${guildId}`);
    if (this.joiningGuildId !== undefined) throw new Error(`Already joining a guild ${this.joiningGuildId}`);
    const isSamePlayer = samePlayer();
    runInAction(() => (this.joiningGuildId = guildId));
    try {
      const answer = await this.ask(guild);
      if (answer && isSamePlayer()) await this.takeAnswer(guild, answer, source);
    } finally {
      if (isSamePlayer()) runInAction(() => (this.joiningGuildId = undefined));
    }
  };

  private ask(guild: GuildModel): Promise<GuildAnswer | undefined> {
    const ask = () => this.guildsService.requestToJoinGuild(this.store.accountId, guild.guildId);
    return askForChange(ask, async () => {
      const code = await this.findOut(guild);
      return code ? { ...kDone, code } : undefined;
    });
  }

  private async findOut({ guildId, inviteStatus }: GuildModel): Promise<string | undefined> {
    if ((await this.membership.findGuildId()) === guildId) return GuildsResultCode.RequestJoinOpenGuildCreated;
    if (inviteStatus !== InviteStatus.Closed) return undefined;
    const answer = await this.guildsService.getAllRequestsForPlayerId(this.store.accountId);
    const isPending = answer?.data?.requests?.some(request => String(request.guildId) === guildId);
    return isPending ? GuildsResultCode.RequestJoinClosedGuildCreated : undefined;
  }

  private async takeAnswer(guild: GuildModel, answer: GuildAnswer, source?: JoinSource): Promise<void> {
    const { guildId } = guild;
    if (!isSuccess(answer)) {
      if (answer.code === GuildResponseError.PLAYER_ALREADY_REQUESTED) return this.fetchCurrentUserRequests();
      await this.learnReason(guildId, answer);
      throw new GuildRefusal(answer);
    }
    const { RequestJoinClosedGuildCreated, RequestJoinInviteAcceptSucceeded, RequestJoinOpenGuildCreated } =
      GuildsResultCode;
    if (answer.code === RequestJoinClosedGuildCreated) {
      return this.addUserRequestRecord(guildId, Request, TimeUtils.serverTime);
    }
    if (answer.code !== RequestJoinOpenGuildCreated && answer.code !== RequestJoinInviteAcceptSucceeded) return;
    this.addUserRequestRecord(guildId, Join, TimeUtils.serverTime);
    GuildsTaxonomy.trackOpenGuildJoin(guildId, guild.guildFriendMembers(this.userStore.friends).length, source);
    await this.store.handleGuildJoin(guildId);
  }

  /** The club has changed since the app last heard of it. Never fails. */
  private async learnReason(guildId: string, { code }: GuildAnswer): Promise<void> {
    if (code === GuildResponseError.PLAYER_IN_COOLDOWN) this.store.noteEjection(guildId);
    if (code === GuildResponseError.GUILD_IS_FULL) await this.store.fetchGuildFull(guildId).catch(() => {});
  }

  // Requests that wait

  /** The clubs from which the player waits for an answer. Observable. */
  get currentPlayerRequestGuildIds(): readonly string[] {
    const waits = ({ creationTime, type }: JoinRequestRecord) =>
      type === Request && creationTime + kRequestLife > TimeUtils.serverNow(kMinuteInMillis);
    return this.store.userRequests.filter(waits).map(({ guildId }) => guildId);
  }
  get hasJoinRequests(): boolean {
    return this.store.userRequests.some(({ type }) => type === Request);
  }
  /** False once the club has invited the player: they need no answer to their request any more. */
  readonly isRequestingToJoinGuild = ({ guildId }: GuildModel): boolean =>
    this.currentPlayerRequestGuildIds.includes(guildId) && !this.store.hasBeenInvitedByGuild(guildId);

  readonly addUserRequestRecord = (guildId: string, type: JoinRequestType, creationTime: number): void => {
    const record = { guildId, type, creationTime };
    runInAction(() => (this.store.userRequests = [...this.store.userRequests, record]));
  };

  /** Never fails: the next look tries again. */
  readonly cancelJoinRequest = async (guildId: string): Promise<void> => {
    try {
      const answer = await this.guildsService.cancelRequestToJoinGuild(this.store.accountId, guildId);
      if (!answer || isUnsure(answer)) return;
      this.cancelJoinRequestRecord(guildId);
      // The player's other devices would take a request that is gone for a refused one.
      void DependencyContainer.find(DomainStoreTypes.RemoteStorage)?.saveBlob();
    } catch (error) {
      this.loggingService.info('GuildsStore cancelJoinRequest', error);
    }
  };
  readonly cancelAllJoinRequests = async (): Promise<void> => {
    const waiting = this.store.userRequests.filter(({ type }) => type === Request);
    await Promise.all(waiting.map(({ guildId }) => this.cancelJoinRequest(guildId)));
  };

  /** A cancelled request still counts among the day's requests. */
  readonly cancelJoinRequestRecord = (guildId: string): void => {
    const isIt = (record: JoinRequestRecord) => record.guildId === guildId && record.type === Request;
    const found = this.store.userRequests.find(isIt);
    if (!found) return;
    const others = this.store.userRequests.filter(record => record !== found);
    runInAction(() => (this.store.userRequests = [...others, { ...found, type: CancelledRequest }]));
  };

  /** Learns what has become of the requests. A failure is logged: all stays as it is. */
  readonly fetchCurrentUserRequests = async (): Promise<void> => {
    this.clearExpiredUserRequests();
    this.store.clearExpiredRejections();
    if (!this.loginStore.currentUserPlid) throw new Error('Unexpected - No plid while fetchCurrentUserRequests');
    const isSamePlayer = samePlayer();
    try {
      // A request that is no longer there may have been granted.
      if (this.hasJoinRequests) await this.membership.learn();
      if (isSamePlayer()) await this.loadRequests();
    } catch (error) {
      this.loggingService.info('GuildsStore fetchCurrentUserRequests', error);
    }
  };

  /** For somebody whose club is known just now. Fails where the server does not tell. */
  readonly learnAnswers = async (): Promise<void> => {
    if (this.hasJoinRequests) await this.loadRequests();
  };

  private async loadRequests(): Promise<void> {
    if (this.store.hasCurrentGuild) return;
    const isSamePlayer = samePlayer();
    const askedAt = TimeUtils.serverTime;
    const answer = expectSuccess(await this.guildsService.getAllRequestsForPlayerId(this.store.accountId));
    if (!answer) return;
    // Another of the player's devices may have withdrawn them.
    if (this.findGone(answer, askedAt).length > 0) {
      await DependencyContainer.find(DomainStoreTypes.RemoteStorage)?.syncBlob();
      if (!isSamePlayer()) return;
    }
    runInAction(() => {
      for (const { guildId } of this.findGone(answer, askedAt)) this.store.noteRejection(guildId);
      this.updateUserRequestsFromResponse(answer);
    });
  }

  /** The server lists a request until somebody has refused it. */
  private findGone({ data }: Requests, askedAt: number): readonly JoinRequestRecord[] {
    const listed = new Set(data?.requests?.map(({ guildId }) => String(guildId)));
    const isGone = ({ creationTime, guildId, type }: JoinRequestRecord) =>
      type === Request && creationTime <= askedAt && !listed.has(guildId);
    return this.store.userRequests.filter(isGone);
  }

  private updateUserRequestsFromResponse({ data }: Requests): void {
    for (const { createdTimestamp = 0, guildId } of data?.requests ?? []) {
      const id = String(guildId);
      const isKnown = this.store.userRequests.some(record => record.guildId === id && record.type === Request);
      if (!isKnown && !this.store.hasBeenRejected(id)) {
        this.addUserRequestRecord(id, Request, createdTimestamp * kSecondInMillis);
      }
    }
  }

  /** What has run out was not refused. */
  readonly clearExpiredUserRequests = (): void => {
    const isOver = ({ creationTime }: JoinRequestRecord) =>
      creationTime + kRequestLife - kLeeway <= TimeUtils.serverTime;
    const { userRequests } = this.store;
    const over = userRequests.filter(isOver);
    if (over.length === 0) return;
    runInAction(() => (this.store.userRequests = userRequests.filter(record => !over.includes(record))));
    for (const { guildId, type } of over) if (type === Request) void this.cancelJoinRequest(guildId);
  };
}
