import { compareStructural } from 'mobx';
import { lazyObservable, Model, raw, serialisable } from '@/core/model';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import type { MessageType } from './MessageType';

/** What comes with a message's text. Clubs add entries of their own. */
export interface MessageMeta {
  readonly type?: MessageType | undefined;
  readonly QVGameID?: string | null;
  readonly guildId?: string | number | null;
  readonly dailyPuzzleMeta?: unknown;
  /** The player has seen the sticker that they got. */
  readonly seenSticker?: boolean;
  readonly [entry: string]: unknown;
}

/** A message as the server sends it. */
export interface MessageRecord {
  readonly plid?: number | string;
  /** As stored: the server replaces words that hurt. */
  readonly text?: string;
  /** As it was written. */
  readonly originalText?: string;
  /** In seconds. */
  readonly creationTime?: number;
  readonly meta?: MessageMeta | null;
}

/** What the player has written, before it is sent. */
export interface MessageToSend {
  readonly conversationId: string;
  readonly message: string;
  readonly type?: MessageType | undefined;
  /** The player's own account id. */
  readonly plid: number;
  readonly gameId?: number;
  readonly profanityFilterLocales?: string;
  readonly guildId?: number;
  readonly additionalMeta?: Readonly<Record<string, unknown>>;
}

let made = 0;

/** One message: confirmed by the server, or still to be sent. */
export class ConversationMessageModel extends Model {
  /** Grows within a conversation, from 1. Nothing while the server does not have the message. */
  @serialisable() @lazyObservable accessor messageID: number | undefined;
  @lazyObservable accessor conversationID = '';
  /** For a sticker, the address of its picture. */
  @serialisable() @lazyObservable accessor text = '';
  /** Who wrote it, by account id. */
  @serialisable() @lazyObservable accessor plid = 0;
  /** In seconds, by the server's clock. */
  @serialisable() @lazyObservable accessor creationTime = 0;
  @serialisable(raw()) @lazyObservable accessor meta: MessageMeta | undefined;
  /** Languages whose words the server checks, joined by commas. */
  @serialisable() @lazyObservable accessor profanityFilterLocales: string | undefined;
  /** It has been on its way to the server, which may have it although no answer came. */
  @serialisable() @lazyObservable accessor wasSent = false;

  /** The server will never take it. */
  @serialisable() @lazyObservable accessor isRefused = false;

  /** The message is the same one on screen before and after the server has it. */
  readonly localId = ++made;
  /** The server had lost the conversation, which was joined again for this message. */
  hasForceJoinedConversation = false;

  constructor(sent?: MessageToSend) {
    super();
    if (!sent) return;
    const { type, gameId, guildId, additionalMeta } = sent;
    this.conversationID = sent.conversationId;
    this.text = sent.message;
    this.plid = sent.plid;
    this.creationTime = TimeUtils.serverTime / kSecondInMillis;
    this.profanityFilterLocales = sent.profanityFilterLocales;
    this.meta = {
      ...additionalMeta,
      type,
      ...(gameId === undefined ? {} : { QVGameID: String(gameId) }),
      ...(guildId === undefined ? {} : { guildId: String(guildId) }),
    };
  }

  update(record: MessageRecord, conversationID: string, messageID: number): void {
    const { meta } = record;
    this.messageID = messageID;
    this.conversationID = conversationID;
    this.text = typeof record.text === 'string' ? record.text : '';
    this.plid = Number(record.plid) || 0;
    this.creationTime = Number(record.creationTime) || this.creationTime;
    if (isObject(meta) && !compareStructural(meta, this.meta)) this.meta = meta;
  }
}
