import { runInAction } from 'mobx';
import type { ConnectivityStore } from '@/core/life-cycle/ConnectivityStore';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import type { UserModel } from '@/features/players';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { RequestFailure } from '@/net/request/RequestFailure';
import { ConversationMessageModel, type MessageToSend } from '../models/ConversationMessageModel';
import type { ConversationModel } from '../models/ConversationModel';
import { ConversationUtils } from '../models/ConversationUtils';
import { MessageType } from '../models/MessageType';
import type { SendResponse } from '../services/ConversationService';
import { clientId } from './FetchedConversations';
import { MutedConversations } from './MutedConversations';

const kTag = 'ConversationStore';
const kFirstPause = 2 * kSecondInMillis;
const kLongestPause = 5 * kMinuteInMillis;

interface Retry {
  readonly pause: number;
  readonly timer: ReturnType<typeof setTimeout>;
}

const isGone = (error: unknown): boolean =>
  error instanceof RequestFailure && error.status === HttpStatusCodes.NotFound404;

/**
 * Brings the player's messages to the server: those of one conversation in their order, each once. What fails is tried
 * again with growing pauses, and at once when the device comes online.
 */
export abstract class SentMessages extends MutedConversations {
  protected abstract readonly connectivityStore: ConnectivityStore;

  /** By conversation. */
  private readonly retries = new Map<string, Retry>();

  override forgetPlayer(): void {
    super.forgetPlayer();
    for (const { timer } of this.retries.values()) clearTimeout(timer);
    this.retries.clear();
  }

  /** The message stands in the chat at once. Without a game `gameId` is -1. Never fails. */
  async sendNewMessage(
    gameId: number,
    partner: Pick<UserModel, 'vantrel_account_id' | 'enabledLocales'>,
    text: string,
    type?: MessageType,
    conversationId?: string,
  ): Promise<void> {
    await this.attempt('sendNewMessage', async () => {
      if (!(await this.whenReady())) return;
      const locales = new Set([...(this.userStore.loggedInUser?.enabledLocales ?? []), ...partner.enabledLocales]);
      await this.queue({
        conversationId: conversationId ?? this.getConversationId(partner.vantrel_account_id),
        gameId,
        message: text,
        type,
        plid: this.playerId,
        profanityFilterLocales: [...locales].join(),
      });
    });
  }

  async sendNewMessageToGuild(
    guildId: number,
    text: string,
    type?: MessageType,
    additionalMeta?: Readonly<Record<string, unknown>>,
  ): Promise<void> {
    await this.attempt('sendNewGuildMessage', async () => {
      if (!(await this.whenReady())) return;
      const conversationId = ConversationUtils.getGuildConversationId(guildId);
      await this.queue({ conversationId, guildId, message: text, type, plid: this.playerId, additionalMeta });
    });
  }

  /** Tries what waits in any conversation. Never fails. */
  async sendUnsentMessages(): Promise<void> {
    await this.attempt('sendUnsentMessages', async () => {
      if (!(await this.whenReady())) return;
      await Promise.all([...this.conversations.values()].map(conversation => this.sendQueue(conversation)));
    });
  }

  private queue(message: MessageToSend): Promise<void> {
    const conversation = this.getOrCreateConversation(message.conversationId);
    conversation.addLocalMessage(new ConversationMessageModel(message));
    return this.sendQueue(conversation);
  }

  private async sendQueue(conversation: ConversationModel): Promise<void> {
    if (conversation.isSending || !conversation.oldestUnsentMessage || !this.connectivityStore.isOnline) return;
    const { convId } = conversation;
    const isSamePlayer = this.localStorageService.samePlayer();
    conversation.updateIsSending(true);
    try {
      for (let next; isSamePlayer() && (next = conversation.oldestUnsentMessage);) {
        await this.sendMessage(conversation, next, isSamePlayer);
      }
      this.endRetry(convId);
    } catch (error) {
      this.loggingService.error(`${kTag} send message for convId ${convId}`, error);
      if (isSamePlayer()) this.retryLater(conversation);
    } finally {
      conversation.updateIsSending(false);
    }
  }

  private endRetry(conversationId: string): void {
    clearTimeout(this.retries.get(conversationId)?.timer);
    this.retries.delete(conversationId);
  }

  private retryLater(conversation: ConversationModel): void {
    const last = this.retries.get(conversation.convId);
    clearTimeout(last?.timer);
    const pause = last ? Math.min(2 * last.pause, kLongestPause) : kFirstPause;
    const timer = setTimeout(() => void this.sendQueue(conversation), pause);
    this.retries.set(conversation.convId, { pause, timer });
  }

  /** Returns when the message has left the queue, or is to be sent again at once. */
  private async sendMessage(
    conversation: ConversationModel,
    message: ConversationMessageModel,
    isSamePlayer: () => boolean,
  ): Promise<void> {
    const { convId } = conversation;
    if (!(await this.joinConversationIfNeeded(convId))) throw new Error('The conversation could not be joined');
    // The server may have it: the answer alone was lost.
    if (message.wasSent) await this.fetchPage(convId, 'ConversationLatestMessagesHydrationPageSize');
    if (!isSamePlayer() || !conversation.unsentMessages.includes(message)) return;
    runInAction(() => (message.wasSent = true));
    try {
      const response = await this.conversationService.sendConversationMessage(requestFor(message));
      this.handleSendMessageResponse(conversation, message, response);
    } catch (error) {
      if (!isGone(error) || !(await this.rejoin(message))) throw error;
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
    message.hasForceJoinedConversation = await this.joinConversation(conversationID);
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
    conversation.updateMessages(messages, this.playerId, false);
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
