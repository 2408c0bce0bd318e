import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { isObject } from '@/core/utils/isObject';
import { WhirraCommandiChatType, WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import type { WhirraChatEvent } from '@/net/realtime/WhirraListeners';
import type { MessageRecord } from '../models/ConversationMessageModel';
import type { ConversationModel } from '../models/ConversationModel';
import { SentMessages } from './SentMessages';

/** What the server tells at once. */
interface LiveRecord extends MessageRecord {
  readonly type?: string;
  readonly conversationID?: string;
  readonly messageID?: number;
}

const kTag = 'ConversationStore';

/** Every conversation that the player takes part in. Only this store asks the server about them. */
export class ConversationStore extends SentMessages {
  private pollTimer: ReturnType<typeof setInterval> | undefined;
  /** Timers by conversation: the message that the other player has stopped typing may get lost. */
  private readonly typingTimers = new Map<string, ReturnType<typeof setTimeout>>();

  constructor(
    protected readonly loggingService = inject(ServiceTypes.Logging),
    protected readonly localStorageService = inject(ServiceTypes.LocalStorage),
    protected readonly conversationService = inject(ServiceTypes.Conversation),
    protected readonly pyxoService = inject(ServiceTypes.Pyxo),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    protected readonly configStore = inject(DomainStoreTypes.Config),
    protected readonly userStore = inject(DomainStoreTypes.User),
    private readonly whirraService = inject(ServiceTypes.Whirra),
    protected readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
  ) {
    super(DomainStoreTypes.Conversation);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    const listeners: Readonly<Record<string, (answer: never) => unknown>> = {
      [PyxoEvent.PostConversationGetSubscribedConversations]: this.handleGetSubscribedConversationsResponse,
      [PyxoEvent.PostConversationMarkRead]: this.handleMarkReadResponse,
      [PyxoEvent.PostConversationGet]: this.handleFetchMessageResponse,
      [PyxoEvent.PostConversationAcknowledgeUsers]: this.handleMuteConversationResponse,
      [PyxoEvent.PostConversationIgnoreUsers]: this.handleMuteConversationResponse,
      [PyxoEvent.PostConversationJoin]: this.handleJoinConversationResponse,
    };
    for (const [event, listener] of Object.entries(listeners)) this.eventEmitterService.addListener(event, listener);
    this.whirraService.registeriPubListener({
      object: this,
      type: WhirraCommandiPubType.conversation,
      onResponse: this.handleLiveRecord,
    });
    this.whirraService.registeriChatListener({
      object: this,
      type: WhirraCommandiChatType.user_is_typing,
      onResponse: this.handleTyping,
    });
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.logStartupBreadcrumb();
    const { appLifeCycleStore, connectivityStore, userStore, whirraService } = this;
    const isHere = () => userStore.loggedInUser !== null && appLifeCycleStore.appState === ApplicationState.Active;
    this.follow(
      'canConnect',
      () => connectivityStore.isOnline,
      isOnline => isOnline && void this.sendUnsentMessages(),
    );
    this.follow('shouldPollSubscribedConversations', () => !whirraService.hasSession && isHere(), this.pollWhile);
    this.follow('shouldFetchOnceOnReturn', isHere, isNow => isNow && this.learnNews());
  }

  override forgetPlayer(): void {
    super.forgetPlayer();
    for (const timer of this.typingTimers.values()) clearTimeout(timer);
    this.typingTimers.clear();
  }

  /** Tells the other player, if both are there now: later it would be wrong. */
  handleUserIsTypingChanged(partnerId: number, isTyping: boolean): void {
    if (!this.whirraService.hasSession) return;
    const type = WhirraCommandiChatType.user_is_typing;
    const msg = { conversation_id: this.getConversationId(partnerId), is_typing: isTyping, type };
    void this.attempt('sendOchat', () => this.whirraService.oChatMessage({ uid: partnerId, msg }));
  }

  private learnNews(): void {
    void this.fetchMutedUsers();
    void this.fetchSubscribedConversations();
  }

  private readonly pollWhile = (isWanted: boolean): void => {
    clearInterval(this.pollTimer);
    const period = this.configStore.getNumber('ConversationUnreadMessagePollInterval');
    this.pollTimer = isWanted ? setInterval(() => void this.fetchSubscribedConversations(), period) : undefined;
  };

  private readonly handleLiveRecord = (record: LiveRecord): void => {
    const { type, conversationID, messageID } = record;
    // The log never holds the text of a message.
    this.loggingService.info(kTag, 'whirra ipub conversation response', { type, conversationID, messageID });
    if (!conversationID) return;
    // The player has read them on another device.
    if (type === 'mark_read')
      return void this.handleMarkReadResponse({ id: conversationID, messageID: Number(messageID) });
    if (type !== 'message') return;
    void this.apply('addNewmessagetoConversation', () => this.addNewMessageToConversationFromWhirra(record));
  };

  private addNewMessageToConversationFromWhirra(record: LiveRecord): void {
    const conversation = this.getOrCreateConversation(record.conversationID!);
    const id = Number(record.messageID);
    conversation.clearTypingIndicator();
    if (id > conversation.highestMessageID + 1) void this.fetchMissedMessages(conversation, id);
    else conversation.updateMessages({ [id]: record }, this.playerId, true);
  }

  /** A page that was on its way already may be older than the message that tells of the gap. */
  private async fetchMissedMessages(conversation: ConversationModel, newestId: number): Promise<void> {
    await this.fetchLatestMessages(conversation.convId);
    if (conversation.highestMessageID < newestId) await this.fetchLatestMessages(conversation.convId);
  }

  private readonly handleTyping = ({ msg }: WhirraChatEvent): void => {
    const { conversation_id: id, is_typing, type }: Record<string, unknown> = isObject(msg) ? msg : {};
    this.loggingService.info(kTag, 'whirra ichat istyping response', { type, id, is_typing });
    void this.apply('updateTypingIndicator', () => {
      if (typeof id !== 'string') throw new Error('The event names no conversation');
      const partner = this.getPartnerPlidForConversation(id);
      if (!partner) return;
      const conversation = this.getOrCreateConversation(id);
      conversation.updateTypingIndicatorFromWhirraResponse({ is_typing }, partner);
      clearTimeout(this.typingTimers.get(id));
      const patience = this.configStore.getNumber('ConversationTypingTimeout');
      this.typingTimers.set(
        id,
        setTimeout(() => conversation.clearTypingIndicator(), patience),
      );
    });
  };

  private logStartupBreadcrumb(): void {
    const all = [...this.conversations.values()];
    const inbox = all.filter(({ convId }) => convId.includes('inbox')).length;
    const guilds = all.filter(({ convId }) => !convId.includes('inbox') && convId.includes('guild')).length;
    this.loggingService.leaveBreadcrumb('ConversationStore hydration', {
      guildsConversationCount: guilds,
      inboxConversationCount: inbox,
      msgCount: all.reduce((sum, { messages }) => sum + messages.size, 0),
      totalConversationCount: all.length,
      unsentMsgCount: all.reduce((sum, { unsentMessages }) => sum + unsentMessages.length, 0),
      userConversationCount: all.length - inbox - guilds,
    });
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    ConversationStore: ConversationStore;
  }
}
