import type { PyxoEvent } from '@/core/events/PyxoEvent';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import type { MessageMeta, MessageRecord } from '../models/ConversationMessageModel';
import type { JoinResponse, SubscribedConversation } from '../models/ConversationModel';

interface GetConversationsRequest {
  readonly id: string;
  /** How many messages at most: the newest of those that are asked for. */
  readonly count: number;
  /** Only messages with higher ids; -1 for all. */
  readonly after: number;
  /** Only messages up to this id; -1 for all. */
  readonly upTo: number;
  readonly parts: readonly ('messages' | 'unread')[];
}

/** By conversation. */
export type ConversationsResponse = Readonly<
  Record<
    string,
    | {
        /** By message id. */
        readonly messages?: Readonly<Record<string, MessageRecord>>;
        /** By account id. */
        readonly unread?: Readonly<Record<string, number>>;
      }
    | null
    | undefined
  >
>;

interface JoinRequest {
  readonly accessType: 'private';
  readonly clientId: number;
  readonly id: string;
  /** Account ids. */
  readonly subscribers: readonly string[];
  /** In seconds. */
  readonly ttl: number;
  readonly retentionPolicy?: string | undefined;
}

interface SendRequest {
  readonly clientId: number;
  readonly id: string;
  readonly meta: MessageMeta;
  readonly text: string;
  readonly profanityFilterLocales?: string | undefined;
}

export interface SendResponse {
  readonly conversationID?: string;
  readonly messages?: Readonly<Record<string, MessageRecord>>;
}

export interface MarkReadRequest {
  readonly clientId: number;
  readonly id: string;
  /** All up to this one have been read. */
  readonly messageID: number;
}

/** By the player's own account id: the account ids of those whom they have muted. */
export type MutedUsersResponse = Readonly<Record<string, Readonly<Record<string, boolean>> | undefined>>;

export interface SubscribedResponse {
  readonly info?: readonly SubscribedConversation[];
}

/** Conversations on the game server. Answers are published under their `PyxoEvent`; failures reach the caller. */
export class ConversationService {
  constructor(private readonly pyxoService = inject(ServiceTypes.Pyxo)) {}

  getConversations(request: GetConversationsRequest): Promise<ConversationsResponse | undefined> {
    return this.post('get', request, RetryPolicy.Once);
  }

  async joinConversation(request: JoinRequest): Promise<JoinResponse | undefined> {
    return this.post('join', request, RetryPolicy.Once);
  }

  /** Never sent twice by itself: the first may have arrived. */
  sendConversationMessage(request: SendRequest): Promise<SendResponse | undefined> {
    return this.post('send', request, RetryPolicy.None);
  }

  async markConversationAsRead(request: MarkReadRequest): Promise<void> {
    await this.post('mark_read', request, RetryPolicy.Once);
  }

  /** Mutes these players. An empty list only asks whom the player has muted. */
  ignoreUsers(offensivePLIDs: readonly string[]): Promise<MutedUsersResponse | undefined> {
    return this.post('ignore', { offensivePLIDs }, RetryPolicy.Exponential);
  }

  async acknowledgeUsers(offensivePLIDs: readonly string[]): Promise<void> {
    await this.post('acknowledge', { offensivePLIDs }, RetryPolicy.Exponential);
  }

  /** `meta` takes the place of all that the message had. */
  async editMessage(id: string, messageID: string, meta: MessageMeta): Promise<void> {
    await this.post('edit_message', { id, messageID, meta }, RetryPolicy.Once);
  }

  async getSubscribedConversations(): Promise<void> {
    await this.post('subscribed', {}, RetryPolicy.Once);
  }

  private async post<Data>(method: string, data: object, retryPolicy: RetryPolicy): Promise<Data | undefined> {
    // The server lets conversations end. After this 404 the sender joins the conversation again.
    const acceptedErrorCodes = method === 'send' ? [HttpStatusCodes.NotFound404] : [];
    const request = { service: 'conversations', method, data, retryPolicy, acceptedErrorCodes };
    const response = await this.pyxoService.post<Data>(request);
    return response ? response.data : undefined;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    ConversationService: ConversationService;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [PyxoEvent.PostConversationGetSubscribedConversations]: [answer: SubscribedResponse];
    [PyxoEvent.PostConversationMarkRead]: [answer: Pick<MarkReadRequest, 'id' | 'messageID'>];
    [PyxoEvent.PostConversationGet]: [answer: ConversationsResponse];
    [PyxoEvent.PostConversationAcknowledgeUsers]: [answer: MutedUsersResponse];
    [PyxoEvent.PostConversationIgnoreUsers]: [answer: MutedUsersResponse];
    [PyxoEvent.PostConversationJoin]: [answer: JoinResponse];
  }
}
