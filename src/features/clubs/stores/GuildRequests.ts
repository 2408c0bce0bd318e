import { computed, observable, observableRef, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { ConversationUtils } from '@/features/chat';
import { UserGroup } from '@/features/players';
import { expectSuccess, type GuildMessage, GuildRefusal, type PendingEntry } from '../models/guildAnswers';
import { GuildAction } from '../models/guildNames';
import type { GuildsStore } from './GuildsStore';
import { ownGuildOf } from './ownGuildOf';

/** The players who ask to join the player's club. Any member of the club can answer, and the request is then gone for all. */
export class GuildRequests {
  /** Also those of players who are blocked: others in the club answer them. */
  @observableRef private accessor requests: readonly PendingEntry[] = [];
  /** The server has told them since the app began. */
  @observable accessor areKnown = false;
  /** How many requests this device has removed. A list that was fetched before the last removal still holds that request. */
  private removals = 0;
  private searches = 0;

  constructor(
    private readonly store: GuildsStore,
    private readonly guildsService = inject(ServiceTypes.Guilds),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  forgetPlayer(): void {
    this.requests = [];
    this.areKnown = false;
    this.searches = 0;
  }

  /** Nobody hears of players whom they have blocked. */
  @computed get currentGuildRequestPlayerIds(): readonly PendingEntry[] {
    const isBlocked = ({ playerId }: PendingEntry) =>
      this.userStore.getUserByPlid(Number(playerId))?.isBlockedUser === true;
    return this.requests.filter(request => !isBlocked(request));
  }

  /** The players' names come first: a request without one cannot be answered. */
  readonly fetchCurrentGuildRequests = async (): Promise<void> => {
    const currentGuild = ownGuildOf(this.store);
    const { removals } = this;
    const answer = expectSuccess(await this.guildsService.getAllRequestsForGuildId(currentGuild.guildId));
    if (!answer) return;
    const requests = answer.data?.requests;
    if (!requests) throw new Error('The answer holds no requests');
    const ids = requests.map(({ playerId }) => Number(playerId));
    if (ids.length > 0) await this.userStore.findUsersByPlids(ids, UserGroup.Miscellaneous, false, true);
    if (currentGuild !== this.store.currentGuild) return;
    if (removals !== this.removals) return this.fetchCurrentGuildRequests();
    runInAction(() => {
      this.requests = requests;
      this.areKnown = true;
    });
  };

  /** Never fails: what is known stays. */
  readonly refresh = async (): Promise<void> => {
    await this.fetchCurrentGuildRequests().catch(this.logFailure);
  };

  private readonly logFailure = (error: unknown): void =>
    this.loggingService.info('GuildsStore fetchCurrentGuildRequests', error);

  /** A refusal is a `GuildRefusal`. */
  readonly acceptOrDeclinePlayerToCurrentGuild = async (playerId: string, accept: boolean): Promise<void> => {
    const currentGuild = ownGuildOf(this.store);
    const isSamePlayer = samePlayer();
    try {
      const { guildId } = currentGuild;
      expectSuccess(await this.guildsService.acceptOrDeclineRequestToJoinGuild(playerId, guildId, accept));
      if (isSamePlayer()) this.remove(playerId);
    } catch (error) {
      const isRefused = error instanceof GuildRefusal && (error.httpStatus ?? 0) < 500;
      // The server may have carried it out, and only its answer got lost.
      if (isRefused || !isSamePlayer() || !(await this.isAnswered(playerId))) throw error;
    }
  };

  private async isAnswered(playerId: string): Promise<boolean> {
    await this.refresh();
    return !this.requests.some(entry => String(entry.playerId) === playerId);
  }

  private remove(playerId: string): void {
    this.removals += 1;
    const others = this.requests.filter(entry => String(entry.playerId) !== playerId);
    runInAction(() => (this.requests = others));
  }

  /**
   * The player has a club, and is here: badges count what waits there, whether anybody looks at the club or not. What was said
   * in the last club goes with it.
   */
  readonly learnWhatWaits = (id: number | false | null, before?: number | false | null): void => {
    const conversations = DependencyContainer.find(DomainStoreTypes.Conversation);
    if (before && id !== false && id !== before) {
      conversations?.forgetConversation(ConversationUtils.getGuildConversationId(before));
      this.forgetPlayer();
    }
    if (!id) return;
    const findMessages = async () => conversations?.findLatestMessages(ConversationUtils.getGuildConversationId(id));
    void insist(findMessages, { isWanted: () => id === this.store.currentGuildId });
    void this.find();
  };

  /** Asks until the server has told those of the club in which the player is now. The next search takes this one over. */
  private find(): Promise<void> {
    const id = this.store.currentGuildId;
    const search = (this.searches += 1);
    const isWanted = () => id === this.store.currentGuildId && search === this.searches;
    return insist(this.fetchCurrentGuildRequests, { isWanted, onFailure: this.logFailure });
  }

  /** Fails where the server does not tell. */
  readonly catchUp = async (): Promise<void> => {
    const { canAsk, currentGuildId: id } = this.store;
    if (!canAsk || !id) return;
    const conversationId = ConversationUtils.getGuildConversationId(id);
    void DependencyContainer.find(DomainStoreTypes.Conversation)?.fetchMissedMessages(conversationId);
    await this.fetchCurrentGuildRequests();
  };

  /** A request is new, or was withdrawn. */
  readonly handleMessage = ({ action, guildId, memberData }: GuildMessage): void => {
    if (!memberData?.playerId || String(guildId) !== this.store.currentGuild?.guildId) return;
    if (action === GuildAction.Request) void this.find();
    if (action === GuildAction.Join || action === GuildAction.Refusal) this.remove(String(memberData.playerId));
  };
}
