import { action, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import type { UserModel } from '@/features/players';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { askTwice } from '@/net/request/askTwice';
import { isLastingRefusal } from '@/net/request/isRefusal';
import { RequestFailure } from '@/net/request/RequestFailure';
import { ConversationMessageModel, type MessageToSend } from '../models/ConversationMessageModel';
import type { ConversationModel } from '../models/ConversationModel';
import { ConversationUtils } from '../models/ConversationUtils';
import { MessageType } from '../models/MessageType';
import type { MarkReadRequest, SendResponse } from '../services/ConversationService';
import { clientId } from './clientId';
import { ConversationPart } from './ConversationPart';
import type { ConversationStore } from './ConversationStore';
import type { MessagePages } from './MessagePages';

const kTag = 'ConversationStore';
const kFirstPause = 2 * kSecondInMillis;
const kLongestPause = 5 * kMinuteInMillis;

interface Retry {
  readonly pause: number;
  /** While the next try is still to come. */
  readonly timer?: ReturnType<typeof setTimeout>;
}

const isGone = (error: unknown): boolean =>
  error instanceof RequestFailure && error.status === HttpStatusCodes.NotFound404;

/** A conversation that has ended is joined again first. */
const isRefusedForGood = (message: ConversationMessageModel, error: unknown): boolean =>
  isLastingRefusal(error) && (!isGone(error) || message.hasForceJoinedConversation);

/**
 * Brings the player's messages to the server, those of one conversation in their order, each once, and up to where they
 * have read. What fails is tried again with growing pauses, and at once when the device comes online; what the server
 * refuses for good lets the others go.
 */
export class MessageOutbox extends ConversationPart {
  private readonly conversationService = inject(ServiceTypes.Conversation);
  private readonly connectivityStore = inject(DomainStoreTypes.Connectivity);

  /** By conversation. */
  private readonly retries = new Map<string, Retry>();
  private readonly sendings = new WeakMap<ConversationModel, Promise<void>>();

  constructor(
    store: ConversationStore,
    private readonly pages: MessagePages,
  ) {
    super(store);
  }

  override forgetPlayer(): void {
    for (const { timer } of this.retries.values()) clearTimeout(timer);
    this.retries.clear();
  }

  readonly sendNewMessage = async (
    gameId: number,
    partner: Pick<UserModel, 'vantrel_account_id' | 'enabledLocales'>,
    text: string,
    type?: MessageType,
    conversationId?: string,
  ): Promise<void> => {
    await this.attempt('sendNewMessage', async () => {
      if (!(await this.whenReady())) return;
      const locales = new Set([...(this.userStore.loggedInUser?.enabledLocales ?? []), ...partner.enabledLocales]);
      await this.queue({
        conversationId: conversationId ?? this.store.getConversationId(partner.vantrel_account_id),
        gameId,
        message: text,
        type,
        plid: this.store.playerId,
        profanityFilterLocales: [...locales].join(),
      });
    });
  };

  readonly sendNewMessageToGuild = async (
    guildId: number,
    text: string,
    type?: MessageType,
    additionalMeta?: Readonly<Record<string, unknown>>,
  ): Promise<void> => {
    await this.attempt('sendNewGuildMessage', async () => {
      if (!(await this.whenReady())) return;
      const conversationId = ConversationUtils.getGuildConversationId(guildId);
      await this.queue({ conversationId, guildId, message: text, type, plid: this.store.playerId, additionalMeta });
    });
  };

  readonly sendUnsentMessages = async (): Promise<void> => {
    await this.attempt('sendUnsentMessages', async () => {
      if (!(await this.whenReady())) return;
      await Promise.all([...this.store.conversations.values()].map(conversation => this.sendWhatWaits(conversation)));
    });
  };

  private queue(message: MessageToSend): Promise<void> {
    const conversation = this.store.getOrCreateConversation(message.conversationId);
    conversation.addLocalMessage(new ConversationMessageModel(message));
    // The app may end at any moment.
    void this.localStorageService.flush();
    return this.sendWhatWaits(conversation);
  }

  private async sendWhatWaits(conversation: ConversationModel): Promise<void> {
    if (!this.connectivityStore.isOnline) return;
    await Promise.all([this.tellReading(conversation), this.sendQueue(conversation)]);
  }

  readonly markConversationRead = async (conversationId: string): Promise<void> => {
    await this.attempt(`markConversationRead with convId ${conversationId}`, async () => {
      const conversation = this.store.conversations.get(conversationId);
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
  };

  /** What has come since the request is still new. */
  readonly handleMarkReadResponse = ({ id, messageID }: Pick<MarkReadRequest, 'id' | 'messageID'>): Promise<void> =>
    this.apply('handleMarkReadResponse', () => {
      const conversation = this.store.conversations.get(id);
      conversation?.confirmReading(messageID);
      if (conversation && conversation.highestMessageID <= messageID) conversation.markRead();
    });

  /** Message ids repeat from conversation to conversation. */
  readonly markStickerMessageSeen = async (conversationId: string, messageId: string): Promise<void> => {
    const message = this.store.conversations.get(conversationId)?.messages.get(Number(messageId));
    if (!message) return;
    const meta = { ...message.meta, seenSticker: true };
    action(() => (message.meta = meta))();
    try {
      await this.conversationService.editMessage(conversationId, messageId, meta);
    } catch (error) {
      this.loggingService.warn(`${kTag} markStickerMessageSeen`, error);
    }
  };

  private async tellReading(conversation: ConversationModel): Promise<void> {
    const { convId: id, untoldReading: messageID } = conversation;
    if (messageID === undefined) return;
    await this.tryAgainUntilDone(conversation, async () => {
      try {
        await this.conversationService.markConversationAsRead({ clientId: clientId(), id, messageID });
      } catch (error) {
        // The conversation has ended.
        if (!isLastingRefusal(error)) throw error;
      }
      conversation.confirmReading(messageID);
    });
  }

  /** One run at a time takes along what is written meanwhile. */
  private sendQueue(conversation: ConversationModel): Promise<void> | undefined {
    if (conversation.isSending) return this.sendings.get(conversation);
    if (!conversation.oldestUnsentMessage) return undefined;
    const sending = this.tryAgainUntilDone(conversation, isSamePlayer => this.sendInOrder(conversation, isSamePlayer));
    this.sendings.set(conversation, sending);
    return sending;
  }

  private async sendInOrder(conversation: ConversationModel, isSamePlayer: () => boolean): Promise<void> {
    conversation.updateIsSending(true);
    try {
      for (let next; isSamePlayer() && (next = conversation.oldestUnsentMessage);) {
        await this.sendMessage(conversation, next, isSamePlayer);
      }
    } finally {
      conversation.updateIsSending(false);
    }
  }

  /** Settles after the first try. */
  private async tryAgainUntilDone(
    conversation: ConversationModel,
    work: (isSamePlayer: () => boolean) => Promise<void>,
  ): Promise<void> {
    const isSamePlayer = samePlayer();
    try {
      await work(isSamePlayer);
      if (!conversation.isAnythingUntold) this.endRetry(conversation.convId);
    } catch (error) {
      this.loggingService.error(`${kTag} send message for convId ${conversation.convId}`, error);
      if (isSamePlayer()) this.retryLater(conversation);
    }
  }

  private endRetry(conversationId: string): void {
    clearTimeout(this.retries.get(conversationId)?.timer);
    this.retries.delete(conversationId);
  }

  private retryLater(conversation: ConversationModel): void {
    const { convId } = conversation;
    const last = this.retries.get(convId);
    if (last?.timer) return;
    const pause = last ? Math.min(2 * last.pause, kLongestPause) : kFirstPause;
    const timer = setTimeout(() => {
      this.retries.set(convId, { pause });
      void this.sendWhatWaits(conversation);
    }, pause);
    this.retries.set(convId, { pause, timer });
  }

  /** Returns when the message has left the queue, or is to be sent again at once. */
  private async sendMessage(
    conversation: ConversationModel,
    message: ConversationMessageModel,
    isSamePlayer: () => boolean,
  ): Promise<void> {
    const { convId } = conversation;
    if (!(await this.pages.joinConversationIfNeeded(convId))) throw new Error('The conversation could not be joined');
    // The server may have it: the answer alone was lost.
    if (message.wasSent) await this.pages.fetchPage(convId, 'ConversationLatestMessagesHydrationPageSize');
    if (!isSamePlayer() || !conversation.unsentMessages.includes(message)) return;
    runInAction(() => (message.wasSent = true));
    // If the app ends now, the next start must know that the server may have the message.
    await this.localStorageService.flush();
    try {
      const send = () => this.conversationService.sendConversationMessage(requestFor(message));
      const response = await askTwice(send, isGone);
      this.handleSendMessageResponse(conversation, message, response);
    } catch (error) {
      if (isGone(error) && (await this.rejoin(message))) return;
      if (!isRefusedForGood(message, error)) throw error;
      this.loggingService.error(`${kTag} send message for convId ${convId}`, error);
      conversation.refuseLocalMessage(message);
    }
  }

  /** Once a message, after the server has lost its conversation. */
  private async rejoin(message: ConversationMessageModel): Promise<boolean> {
    runInAction(() => (message.wasSent = false));
    if (message.hasForceJoinedConversation) return false;
    const { conversationID } = message;
    const location = 'ConversationStore sendMessage';
    const name = `ConversationStore could not find ${conversationID}, attempting to rejoin`;
    this.loggingService.leaveBreadcrumb(name, { location });
    message.hasForceJoinedConversation = await this.pages.joinConversation(conversationID);
    return message.hasForceJoinedConversation;
  }

  private handleSendMessageResponse(
    conversation: ConversationModel,
    message: ConversationMessageModel,
    response: SendResponse | undefined,
  ): void {
    const { conversationID, messages } = response ?? {};
    if (!conversationID || !messages || Object.keys(messages).length === 0) {
      throw new Error(response && !conversationID ? 'response has no conversation id' : 'response is invalid');
    }
    conversation.updateMessages(messages, this.store.playerId, false);
    conversation.clearTypingIndicator();
    // The server may have changed its words beyond recognition.
    conversation.removeLocalMessage(message);
  }
}

const requestFor = ({ conversationID, meta, profanityFilterLocales, text }: ConversationMessageModel) => ({
  clientId: clientId(),
  id: conversationID,
  meta: {
    ...meta,
    QVGameID: meta?.QVGameID ?? null,
    dailyPuzzleMeta: meta?.dailyPuzzleMeta ?? null,
    guildId: meta?.guildId ?? null,
    type: meta?.type ?? MessageType.plaintext,
  },
  profanityFilterLocales,
  text,
});
