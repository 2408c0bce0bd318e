import { action, runInAction } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import type { ConfigStore } from '@/core/config/ConfigStore';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import type { PyxoService } from '@/net/request/PyxoService';
import type { ConversationModel, JoinResponse } from '../models/ConversationModel';
import type {
  ConversationService,
  ConversationsResponse,
  MarkReadRequest,
  SubscribedResponse,
} from '../services/ConversationService';
import { KnownConversations } from './KnownConversations';

const kTag = 'ConversationStore';
const kAll = -1;
const kUnsubscribedPageSize = 500;

export const clientId = (): number => Number(AppInfoService.clientId());

/** Keeps conversations as the server has them: joined, fetched page by page, read, and muted. */
export abstract class FetchedConversations extends KnownConversations {
  protected abstract readonly configStore: ConfigStore;
  protected abstract readonly conversationService: ConversationService;
  protected abstract readonly pyxoService: Pick<PyxoService, 'askedAt'>;

  /** By conversation: one join and one fetch of the newest page at a time. */
  private readonly joins = new Map<string, Promise<boolean>>();
  private readonly fetches = new Map<string, Promise<void>>();

  abstract sendUnsentMessages(): Promise<void>;
  protected abstract sendWhatWaits(conversation: ConversationModel): Promise<void>;

  override forgetPlayer(): void {
    super.forgetPlayer();
    this.joins.clear();
    this.fetches.clear();
  }

  // Joining

  /** Makes the server know of the conversation. Answers whether it does; never fails. */
  joinConversation(conversationId: string, retentionPolicy?: string): Promise<boolean> {
    const running = this.joins.get(conversationId);
    if (running) return running;
    const join = this.join(conversationId, retentionPolicy).finally(() => {
      if (this.joins.get(conversationId) === join) this.joins.delete(conversationId);
    });
    this.joins.set(conversationId, join);
    return join;
  }

  async joinConversationIfNeeded(conversationId: string, retentionPolicy?: string): Promise<boolean> {
    const held = this.conversations.get(conversationId);
    if (held && !this.isConversationStale(held)) return true;
    return this.joinConversation(conversationId, retentionPolicy);
  }

  private async join(id: string, retentionPolicy?: string): Promise<boolean> {
    const joined = await this.attempt(`joinConversation with convId ${id}`, async () => {
      if (!(await this.whenReady())) return undefined;
      const partner = this.getPartnerPlidForConversation(id);
      return this.conversationService.joinConversation({
        accessType: 'private',
        clientId: clientId(),
        id,
        retentionPolicy,
        subscribers: [this.playerId, partner].flatMap(player => (player ? [String(player)] : [])),
        ttl: this.configStore.getNumber('ConversationTimeToLiveInSeconds'),
      });
    });
    return joined !== undefined && this.conversations.has(id);
  }

  /** The server lets conversations end after their time, and has never heard of some. */
  private isConversationStale({ creationTimeInSeconds }: ConversationModel): boolean {
    const timeToLive = this.configStore.getNumber('ConversationTimeToLiveInSeconds');
    const now = TimeUtils.serverTime / kSecondInMillis;
    return creationTimeInSeconds === undefined || creationTimeInSeconds + timeToLive < now;
  }

  protected readonly handleJoinConversationResponse = (response: JoinResponse): Promise<void> =>
    this.apply(`handleJoinConversationResponse with convId ${response.conversationID}`, () => {
      this.getOrCreateConversation(response.conversationID).updateFromJoinResponse(response);
      void this.fetchLatestMessages(response.conversationID, kAll, false);
    });

  // Messages

  /** Brings the newest page, or only what follows a message. Never fails. */
  fetchLatestMessages(
    conversationId: string,
    after: number = kAll,
    shouldJoin = true,
    retentionPolicy?: string,
  ): Promise<void> {
    const key = `${conversationId} ${after}`;
    const running = this.fetches.get(key);
    if (running) return running;
    const fetch = this.fetchLatest(conversationId, after, shouldJoin, retentionPolicy).finally(() => {
      if (this.fetches.get(key) === fetch) this.fetches.delete(key);
    });
    this.fetches.set(key, fetch);
    return fetch;
  }

  private async fetchLatest(id: string, after: number, shouldJoin: boolean, retentionPolicy?: string): Promise<void> {
    await this.attempt(`fetchLatestMessages error for convId ${id}`, async () => {
      if (!(await this.whenReady())) return;
      if (shouldJoin && !(await this.joinConversationIfNeeded(id, retentionPolicy))) return;
      void this.sendUnsentMessages();
      if (this.conversations.get(id)?.isMuted) {
        const message = 'ConversationStore fetchLatestMessages conversation is muted, not fetching new messages';
        return this.loggingService.info(kTag, message);
      }
      await this.fetchPage(id, 'ConversationLatestMessagesHydrationPageSize', after);
    });
  }

  /** Brings the page before the oldest message that is here. */
  async fetchOldMessages(conversationId: string): Promise<void> {
    try {
      if (!(await this.whenReady()) || !(await this.joinConversationIfNeeded(conversationId))) return;
      const { isMuted, lowestMessageID, highestDeletedMessageID } = this.getOrCreateConversation(conversationId);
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
  }

  /** All of a conversation to which the player does not belong. */
  async fetchUnsubscribedConversation(conversationId: string): Promise<ConversationsResponse | undefined> {
    if (!(await this.whenReady())) return undefined;
    return this.conversationService.getConversations({
      id: conversationId,
      count: kUnsubscribedPageSize,
      after: kAll,
      upTo: kAll,
      parts: ['messages', 'unread'],
    });
  }

  protected fetchPage(
    id: string,
    size: 'ConversationLatestMessagesHydrationPageSize' | 'ConversationOldMessagesHydrationPageSize',
    after = kAll,
    upTo = kAll,
  ): Promise<unknown> {
    const count = this.configStore.getNumber(size);
    return this.conversationService.getConversations({ id, count, after, upTo, parts: ['messages', 'unread'] });
  }

  protected readonly handleFetchMessageResponse = (response: ConversationsResponse): Promise<void> => {
    const { askedAt } = this.pyxoService;
    return this.apply(
      'handleFetchMessageResponse error',
      action(() => {
        for (const [id, part] of Object.entries(response)) {
          if (!part) continue;
          const conversation = this.getOrCreateConversation(id);
          if (isObject(part.messages)) this.mergePage(conversation, part.messages);
          const unread = Number(part.unread?.[this.playerId]) || 0;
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
    conversation.updateMessages(messages!, this.playerId, false);
    if (isGapPossible) conversation.forgetMessagesBelow(lowest);
  }

  // All conversations

  /** Learns where something is new. Never fails. */
  async fetchSubscribedConversations(): Promise<void> {
    await this.attempt('fetchSubscribedConversations', async () => {
      if (await this.whenReady()) await this.conversationService.getSubscribedConversations();
    });
  }

  protected readonly handleGetSubscribedConversationsResponse = ({ info }: SubscribedResponse): Promise<void> => {
    const { askedAt } = this.pyxoService;
    return this.apply(
      'handleGetSubscribedConversationsResponse',
      action(() => {
        if (!Array.isArray(info)) throw new Error('response is invalid');
        for (const entry of info as NonNullable<SubscribedResponse['info']>) {
          this.getOrCreateConversation(entry.convId).update(entry, askedAt);
        }
      }),
    );
  };

  // Read marks

  /** Tells the server, and by it the player's other devices, that all messages here have been read. Never fails. */
  async markConversationRead(conversationId: string): Promise<void> {
    await this.attempt(`markConversationRead with convId ${conversationId}`, async () => {
      const conversation = this.conversations.get(conversationId);
      if (!conversation) throw new Error(`conversation not found ${conversationId}`);
      const { highestMessageID: messageID } = conversation;
      if (messageID === -1) {
        const message = `ConversationStore No messages in the conversation ${conversationId} to mark as read`;
        return this.loggingService.info(kTag, message);
      }
      runInAction(() => (conversation.untoldReading = messageID));
      conversation.markRead();
      await this.sendWhatWaits(conversation);
    });
  }

  /** What has come since the request is still new. */
  protected readonly handleMarkReadResponse = ({
    id,
    messageID,
  }: Pick<MarkReadRequest, 'id' | 'messageID'>): Promise<void> =>
    this.apply('handleMarkReadResponse', () => {
      const conversation = this.conversations.get(id);
      conversation?.confirmReading(messageID);
      if (conversation && conversation.highestMessageID <= messageID) conversation.markRead();
    });

  /** Message ids repeat from conversation to conversation. Never fails. */
  async markStickerMessageSeen(conversationId: string, messageId: string): Promise<void> {
    const message = this.conversations.get(conversationId)?.messages.get(Number(messageId));
    if (!message) return;
    const meta = { ...message.meta, seenSticker: true };
    action(() => (message.meta = meta))();
    try {
      await this.conversationService.editMessage(conversationId, messageId, meta);
    } catch (error) {
      this.loggingService.warn(`${kTag} markStickerMessageSeen`, error);
    }
  }
}
