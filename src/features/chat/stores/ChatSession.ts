import { computed, reaction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import type { GameModel } from '@/features/games';
import type { UserModel } from '@/features/players';
import { ConversationTaxonomy, type ChatSituation } from '../ConversationTaxonomy';
import { type ChatListMessage, chatRowsOf } from '../models/chatRows';
import type { ConversationModel } from '../models/ConversationModel';
import { ConversationState } from '../models/ConversationState';
import { ConversationUtils } from '../models/ConversationUtils';
import type { MessageType } from '../models/MessageType';

const { Disabled, Muted, NotOptedIn, Restricted, Unavailable } = ConversationState;

/** The chat on screen: what it shows, and what it does as long as the player looks at it. */
export class ChatSession {
  private readonly conversationStore = DependencyContainer.get(DomainStoreTypes.Conversation);
  private readonly configStore = DependencyContainer.get(DomainStoreTypes.Config);
  /** When the partner last heard that the player types, by the device's clock. */
  private lastSentIsTypingEventDate = 0;
  private stops: readonly (() => void)[] = [];
  private pollTimer: ReturnType<typeof setInterval> | undefined;
  private isLoadingEarlier = false;

  constructor(
    readonly user: UserModel,
    readonly game: GameModel,
  ) {}

  get partnerId(): number {
    return this.user.vantrel_account_id;
  }

  private get conversationId(): string {
    return this.conversationStore.getConversationId(this.partnerId);
  }

  @computed get conversation(): ConversationModel | undefined {
    return this.conversationStore.getConversationForPartner(this.partnerId);
  }

  @computed get chatState(): ConversationState {
    return ConversationUtils.getChatState(this.game, this.conversation, this.user);
  }

  @computed get shouldHideMessages(): boolean {
    if (this.chatState === NotOptedIn) return !isGateEnabled();
    return [Unavailable, Disabled, Restricted, Muted].includes(this.chatState);
  }

  /** Newest first. */
  @computed get chatListMessages(): readonly ChatListMessage[] {
    const messages = this.shouldHideMessages ? [] : (this.conversation?.conversationMessages ?? []);
    const { moveMessagesEnabled } = DependencyContainer.get(ScreenStoreTypes.Chat);
    const moves = moveMessagesEnabled ? this.game.moves : [];
    return chatRowsOf(messages, moves, this.configStore.getValue('UnsupportedMessageTypes'));
  }

  get isOpponentTyping(): boolean {
    return this.conversation?.typingIndicator.get(this.partnerId) === true;
  }

  /** The player sees the chat. */
  begin(): void {
    if (this.stops.length > 0) return;
    ConversationTaxonomy.trackChatEntryWithGameStatus(this.situation);
    const how = (name: string) => ({ name: `ChatControl.${name}`, fireImmediately: true });
    const whirraService = DependencyContainer.get(ServiceTypes.Whirra);
    const connectivityStore = DependencyContainer.get(DomainStoreTypes.Connectivity);
    const isPollingNeeded = () =>
      !whirraService.hasSession && connectivityStore.isOnline && isAppActive() && !this.user.isBlockedUser;
    this.stops = [
      reaction(
        isPollingNeeded,
        isNeeded => (isNeeded ? this.startPollingMessages() : this.stopPollingMessages()),
        how('hasSession'),
      ),
      // What arrives while the player looks on is read at once.
      reaction(() => this.hasNewMessage && isAppActive(), this.markConversationReadIfNeeded, how('hasNewMessage')),
      // Nobody tells what was written while there was no network.
      reaction(
        () => connectivityStore.isOnline,
        isOnline => isOnline && void this.conversationStore.fetchLatestMessages(this.conversationId),
        how('isOnline'),
      ),
    ];
  }

  /** The player sees something else. */
  end(): void {
    for (const stop of this.stops) stop();
    this.stops = [];
    this.stopPollingMessages();
  }

  startPollingMessages(): void {
    const period = this.configStore.getNumber('ConversationNewMessagesPollInterval');
    this.pollTimer ??= setInterval(this.poll, period);
  }

  stopPollingMessages(): void {
    clearInterval(this.pollTimer);
    this.pollTimer = undefined;
  }

  onInputTextChanged(text: string): void {
    if (!this.conversation) return;
    this.conversation.draft = text;
    if (text === '') {
      this.lastSentIsTypingEventDate = 0;
      return this.conversationStore.handleUserIsTypingChanged(this.partnerId, false);
    }
    const period = this.configStore.getNumber('ConversationTypingTimeout') / 2;
    if (Date.now() - this.lastSentIsTypingEventDate < period) return undefined;
    this.lastSentIsTypingEventDate = Date.now();
    return this.conversationStore.handleUserIsTypingChanged(this.partnerId, true);
  }

  /** A text, or the address of a sticker's picture. */
  onSendMessage(text: string, type?: MessageType): void {
    const { conversation, game } = this;
    if (!conversation) return;
    ConversationTaxonomy.trackSendButtonPressedWithGameStatus(this.situation);
    const message = text.trim();
    if (!message) return;
    void this.conversationStore.sendNewMessage(game.id, this.user, message, type);
    this.conversationStore.optIntoConversation(conversation.convId);
    this.lastSentIsTypingEventDate = 0;
  }

  /** The player has come to the oldest rows. */
  async onLoadEarlier(): Promise<void> {
    const { conversation } = this;
    if (!conversation || this.isLoadingEarlier || this.shouldHideMessages) return;
    this.isLoadingEarlier = true;
    try {
      await this.conversationStore.fetchOldMessages(conversation.convId);
    } catch {
      // It is logged, and asked for again when the player scrolls on.
    }
    this.isLoadingEarlier = false;
  }

  private readonly poll = (): void => {
    const { conversation } = this;
    if (conversation)
      void this.conversationStore.fetchLatestMessages(conversation.convId, conversation.highestMessageID);
  };

  private get hasNewMessage(): boolean {
    const { conversation } = this;
    return !this.shouldHideMessages && Boolean(conversation?.unreadMsgCount) && conversation!.highestMessageID > 0;
  }

  private readonly markConversationReadIfNeeded = (isNeeded: boolean): void => {
    if (isNeeded) void this.conversationStore.markConversationRead(this.conversation!.convId);
  };

  private get situation(): ChatSituation {
    return {
      isGameOver: this.game.isGameOver,
      unreadCount: String(this.conversation?.unreadMsgCount ?? 0),
      isOpponentOnline: DependencyContainer.get(DomainStoreTypes.Presence).isOnline(this.user.id),
      opponentId: this.partnerId,
      gameId: this.game.id,
    };
  }
}

/** Whether messages of somebody new show before the player accepts them. */
export const isGateEnabled = (): boolean =>
  DependencyContainer.find(DomainStoreTypes.PlayerSafety)?.chatAcceptGateEnabled ?? false;

const isAppActive = (): boolean =>
  DependencyContainer.get(DomainStoreTypes.AppLifeCycle).appState === ApplicationState.Active;
