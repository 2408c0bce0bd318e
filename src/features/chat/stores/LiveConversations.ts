import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { isObject } from '@/core/utils/isObject';
import { WhirraCommandiChatType, WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import type { WhirraChatEvent } from '@/net/realtime/WhirraListeners';
import type { MessageRecord } from '../models/ConversationMessageModel';
import { ConversationPart } from './ConversationPart';
import type { ConversationStore } from './ConversationStore';
import type { MutedPlayers } from './MutedPlayers';
import type { MessageOutbox } from './MessageOutbox';

/** What the server tells at once. */
interface LiveRecord extends MessageRecord {
  readonly type?: string;
  readonly conversationID?: string;
  readonly messageID?: number;
}

const kTag = 'ConversationStore';

/** Hears new messages and who is typing, as long as the realtime channel is open. */
export class LiveConversations extends ConversationPart {
  private readonly configStore = inject(DomainStoreTypes.Config);
  private readonly whirraService = inject(ServiceTypes.Whirra);
  /** Timers by conversation: the message that the other player has stopped typing may get lost. */
  private readonly typingTimers = new Map<string, ReturnType<typeof setTimeout>>();

  constructor(
    store: ConversationStore,
    private readonly outbox: MessageOutbox,
    private readonly mutedPlayers: MutedPlayers,
  ) {
    super(store);
  }

  override forgetPlayer(): void {
    for (const timer of this.typingTimers.values()) clearTimeout(timer);
    this.typingTimers.clear();
  }

  listen(): void {
    this.whirraService.registeriPubListener({
      object: this,
      type: WhirraCommandiPubType.conversation,
      onResponse: this.handleLiveRecord,
      afterGap: this.store.learnNews,
    });
    this.whirraService.registeriChatListener({
      object: this,
      type: WhirraCommandiChatType.user_is_typing,
      onResponse: this.handleTyping,
    });
  }

  readonly handleUserIsTypingChanged = (partnerId: number, isTyping: boolean): void => {
    const type = WhirraCommandiChatType.user_is_typing;
    const msg = { conversation_id: this.store.getConversationId(partnerId), is_typing: isTyping, type };
    this.whirraService.oChatMessageNow({ uid: partnerId, msg });
  };

  private readonly handleLiveRecord = (record: LiveRecord): void => {
    const { type, conversationID, messageID } = record;
    // The log never holds the text of a message.
    this.loggingService.info(kTag, 'whirra ipub conversation response', { type, conversationID, messageID });
    if (!conversationID) return;
    // The player has read them on another device.
    if (type === 'mark_read') {
      void this.outbox.handleMarkReadResponse({ id: conversationID, messageID: Number(messageID) });
    }
    if (type !== 'message') return;
    void this.apply('addNewmessagetoConversation', () => this.addNewMessageToConversationFromWhirra(record));
  };

  private addNewMessageToConversationFromWhirra(record: LiveRecord): void {
    const conversation = this.store.getOrCreateConversation(record.conversationID!);
    const id = Number(record.messageID);
    conversation.clearTypingIndicator();
    if (Number(record.plid) !== this.store.playerId) this.mutedPlayers.refresh();
    if (id > conversation.highestMessageID + 1) void this.store.fetchMissedMessages(conversation.convId);
    else conversation.updateMessages({ [id]: record }, this.store.playerId, true);
  }

  private readonly handleTyping = ({ msg }: WhirraChatEvent): void => {
    const { conversation_id: id, is_typing, type }: Record<string, unknown> = isObject(msg) ? msg : {};
    this.loggingService.info(kTag, 'whirra ichat istyping response', { type, id, is_typing });
    void this.apply('updateTypingIndicator', () => {
      if (typeof id !== 'string') throw new Error('The event names no conversation');
      const partner = this.store.getPartnerPlidForConversation(id);
      if (!partner) return;
      const conversation = this.store.getOrCreateConversation(id);
      conversation.updateTypingIndicatorFromWhirraResponse({ is_typing }, partner);
      clearTimeout(this.typingTimers.get(id));
      const patience = this.configStore.getNumber('ConversationTypingTimeout');
      this.typingTimers.set(
        id,
        setTimeout(() => conversation.clearTypingIndicator(), patience),
      );
    });
  };
}
