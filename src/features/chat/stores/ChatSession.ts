import { computed } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { GameModel } from '@/features/games';
import type { UserModel } from '@/features/players';
import { ConversationTaxonomy, type ChatSituation } from '../ConversationTaxonomy';
import { type ChatListMessage, chatRowsOf } from '../models/chatRows';
import type { ConversationModel } from '../models/ConversationModel';
import { ConversationState } from '../models/ConversationState';
import { ConversationUtils } from '../models/ConversationUtils';
import type { MessageType } from '../models/MessageType';
import { ChatWatch } from './ChatWatch';

const { Disabled, Muted, NotOptedIn, Restricted, Unavailable } = ConversationState;

/** The chat with the opponent of a game, on screen. */
export class ChatSession {
  private readonly conversationStore = DependencyContainer.get(DomainStoreTypes.Conversation);
  private readonly configStore = DependencyContainer.get(DomainStoreTypes.Config);
  /** When the partner last heard that the player types, by the device's clock. */
  private lastSentIsTypingEventDate = 0;
  private readonly watch = new ChatWatch(this);
  readonly onLoadEarlier = this.watch.onLoadEarlier;

  constructor(
    readonly user: UserModel,
    readonly game: GameModel,
  ) {}

  get partnerId(): number {
    return this.user.vantrel_account_id;
  }

  get conversationId(): string {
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

  get canHearMore(): boolean {
    return !this.user.isBlockedUser;
  }

  /** The player sees the chat. */
  begin(): void {
    if (this.watch.isOn) return;
    ConversationTaxonomy.trackChatEntryWithGameStatus(this.situation);
    this.watch.begin();
  }

  /** The player sees something else. */
  end(): void {
    this.watch.end();
  }

  onInputTextChanged(text: string): void {
    if (!this.conversation) return;
    this.conversation.draft = text;
    if (text === '') {
      this.lastSentIsTypingEventDate = 0;
      return this.conversationStore.handleUserIsTypingChanged(this.partnerId, false);
    }
    const period = this.configStore.getNumber('ConversationTypingTimeout') / 2;
    if (TimeUtils.isRecent(this.lastSentIsTypingEventDate, period)) return undefined;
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
