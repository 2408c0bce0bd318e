import { action } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject, recordsOf } from '@/core/utils/isObject';
import { JoinedFlows } from '@/core/utils/JoinedFlows';
import type { ConversationModel, JoinResponse } from '../models/ConversationModel';
import type { ConversationsResponse, SubscribedResponse } from '../services/ConversationService';
import { clientId } from './clientId';
import { ConversationPart } from './ConversationPart';

const kTag = 'ConversationStore';
const kAll = -1;
const kUnsubscribedPageSize = 500;

type LatestQuery = [conversationId: string, after?: number, shouldJoin?: boolean, retentionPolicy?: string];

/** Joins conversations on the server, and brings what is written there page by page. */
export class MessagePages extends ConversationPart {
  private readonly configStore = inject(DomainStoreTypes.Config);
  private readonly conversationService = inject(ServiceTypes.Conversation);
  private readonly pyxoService = inject(ServiceTypes.Pyxo);

  /** By conversation: one join and one fetch of the newest page at a time. */
  private readonly joins = new JoinedFlows<boolean>(0);
  private readonly fetches = new JoinedFlows<void>(0);

  override forgetPlayer(): void {
    this.joins.forget();
    this.fetches.forget();
  }

  // Joining

  readonly joinConversation = (conversationId: string, retentionPolicy?: string): Promise<boolean> =>
    this.joins.run(conversationId, () => this.join(conversationId, retentionPolicy));

  readonly joinConversationIfNeeded = async (conversationId: string, retentionPolicy?: string): Promise<boolean> => {
    const held = this.store.conversations.get(conversationId);
    if (held && !this.isConversationStale(held)) return true;
    return this.joinConversation(conversationId, retentionPolicy);
  };

  private async join(id: string, retentionPolicy?: string): Promise<boolean> {
    const joined = await this.attempt(`joinConversation with convId ${id}`, async () => {
      if (!(await this.whenReady())) return undefined;
      const partner = this.store.getPartnerPlidForConversation(id);
      return this.conversationService.joinConversation({
        accessType: 'private',
        clientId: clientId(),
        id,
        retentionPolicy,
        subscribers: [this.store.playerId, partner].flatMap(player => (player ? [String(player)] : [])),
        ttl: this.configStore.getNumber('ConversationTimeToLiveInSeconds'),
      });
    });
    // Whatever the answer says, it is about this one.
    if (joined && joined.conversationID !== id)
      await this.handleJoinConversationResponse({ ...joined, conversationID: id });
    return joined !== undefined && this.store.conversations.has(id);
  }

  /** The server lets conversations end after their time, and has never heard of some. */
  private isConversationStale({ creationTimeInSeconds }: ConversationModel): boolean {
    const timeToLive = this.configStore.getNumber('ConversationTimeToLiveInSeconds');
    const now = TimeUtils.serverTime / kSecondInMillis;
    return creationTimeInSeconds === undefined || creationTimeInSeconds + timeToLive < now;
  }

  readonly handleJoinConversationResponse = async (response: JoinResponse): Promise<void> => {
    const { conversationID: id } = response;
    if (typeof id !== 'string' || !id) return;
    await this.apply(`handleJoinConversationResponse with convId ${id}`, () => {
      this.store.getOrCreateConversation(id).updateFromJoinResponse(response);
      void this.fetchLatestMessages(id, kAll, false);
    });
  };

  // Messages

  readonly fetchLatestMessages = async (...query: LatestQuery): Promise<void> => {
    await this.attempt(`fetchLatestMessages error for convId ${query[0]}`, () => this.findLatestMessages(...query));
  };

  readonly fetchMissedMessages = async (conversationId: string): Promise<void> => {
    await this.attempt(`fetchMissedMessages error for convId ${conversationId}`, () =>
      this.findMissedMessages(conversationId),
    );
  };

  readonly findLatestMessages = (...[id, after = kAll, ...more]: LatestQuery): Promise<void> =>
    this.fetches.run(`${id} ${after}`, () => this.findLatest(id, after, ...more));

  /** A page that is on its way already may be too old. */
  readonly findMissedMessages = (conversationId: string): Promise<void> => {
    this.fetches.forget(`${conversationId} ${kAll}`);
    return this.findLatestMessages(conversationId);
  };

  private async findLatest(id: string, after: number, shouldJoin = true, retentionPolicy?: string): Promise<void> {
    const isSamePlayer = samePlayer();
    if (!(await this.whenReady())) return undefined;
    const isJoined = !shouldJoin || (await this.joinConversationIfNeeded(id, retentionPolicy));
    if (!isSamePlayer()) return undefined;
    if (!isJoined) throw new Error('The conversation could not be joined');
    void this.store.sendUnsentMessages();
    if (this.store.conversations.get(id)?.isMuted) {
      const message = 'ConversationStore fetchLatestMessages conversation is muted, not fetching new messages';
      return this.loggingService.info(kTag, message);
    }
    await this.fetchPage(id, 'ConversationLatestMessagesHydrationPageSize', after);
    return undefined;
  }

  readonly fetchOldMessages = async (conversationId: string): Promise<void> => {
    try {
      if (!(await this.whenReady()) || !(await this.joinConversationIfNeeded(conversationId))) return;
      const { isMuted, lowestMessageID, highestDeletedMessageID } = this.store.getOrCreateConversation(conversationId);
      if (isMuted) return this.loggingService.info(kTag, 'fetchOldMessages: The conversation is muted');
      if (lowestMessageID === 1 || (lowestMessageID > 0 && lowestMessageID <= highestDeletedMessageID + 1)) {
        return this.loggingService.info(kTag, 'ConversationStore fetchOldMessages: No more messages to fetch');
      }
      const upTo = lowestMessageID > 0 ? lowestMessageID - 1 : kAll;
      await this.fetchPage(conversationId, 'ConversationOldMessagesHydrationPageSize', kAll, upTo);
    } catch (error) {
      this.loggingService.error(`${kTag} fetchOldMessages error for convId ${conversationId}`, error);
      throw error;
    }
  };

  readonly fetchUnsubscribedConversation = async (
    conversationId: string,
  ): Promise<ConversationsResponse | undefined> => {
    if (!(await this.whenReady())) return undefined;
    return this.conversationService.getConversations({
      id: conversationId,
      count: kUnsubscribedPageSize,
      after: kAll,
      upTo: kAll,
      parts: ['messages', 'unread'],
    });
  };

  fetchPage(
    id: string,
    size: 'ConversationLatestMessagesHydrationPageSize' | 'ConversationOldMessagesHydrationPageSize',
    after = kAll,
    upTo = kAll,
  ): Promise<unknown> {
    const count = this.configStore.getNumber(size);
    return this.conversationService.getConversations({ id, count, after, upTo, parts: ['messages', 'unread'] });
  }

  readonly handleFetchMessageResponse = (response: ConversationsResponse): Promise<void> => {
    const { askedAt } = this.pyxoService;
    return this.apply(
      'handleFetchMessageResponse error',
      action(() => {
        for (const [id, part] of Object.entries(response)) {
          if (!part) continue;
          const conversation = this.store.getOrCreateConversation(id);
          if (isObject(part.messages)) this.mergePage(conversation, part.messages);
          const unread = Number(part.unread?.[this.store.playerId]) || 0;
          if (unread > 0) conversation.takeUnreadCount(unread, askedAt);
        }
      }),
    );
  };

  /** A full page that ends above what is here may leave a gap, and older pages are asked for from the oldest message. */
  private mergePage(conversation: ConversationModel, messages: NonNullable<ConversationsResponse[string]>['messages']) {
    const ids = Object.keys(messages!).map(Number);
    const lowest = Math.min(...ids);
    const isFull = ids.length >= this.configStore.getNumber('ConversationLatestMessagesHydrationPageSize');
    const isGapPossible = isFull && lowest > conversation.highestMessageID + 1;
    conversation.updateMessages(messages!, this.store.playerId, false);
    if (isGapPossible) conversation.forgetMessagesBelow(lowest);
  }

  // All conversations

  readonly fetchSubscribedConversations = async (): Promise<void> => {
    await this.attempt('fetchSubscribedConversations', this.loadSubscribedConversations);
  };
  readonly loadSubscribedConversations = async (): Promise<void> => {
    if (await this.whenReady()) await this.conversationService.getSubscribedConversations();
  };

  readonly handleGetSubscribedConversationsResponse = ({ info }: SubscribedResponse): Promise<void> => {
    const { askedAt } = this.pyxoService;
    return this.apply(
      'handleGetSubscribedConversationsResponse',
      action(() => {
        if (!Array.isArray(info)) throw new Error('response is invalid');
        for (const entry of recordsOf<NonNullable<SubscribedResponse['info']>[number]>(info)) {
          if (typeof entry.convId === 'string') this.store.getOrCreateConversation(entry.convId).update(entry, askedAt);
        }
      }),
    );
  };
}
