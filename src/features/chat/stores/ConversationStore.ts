import { action, observable } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { map, serialisable } from '@/core/model';
import { ConversationModel } from '../models/ConversationModel';
import { ConversationUtils } from '../models/ConversationUtils';
import { copiedConversations, keptConversations } from './keptConversations';
import { LiveConversations } from './LiveConversations';
import { MessagePages } from './MessagePages';
import { MutedPlayers } from './MutedPlayers';
import { MessageOutbox } from './MessageOutbox';

/** What a device tells the player's other devices. */
interface RemotePart {
  readonly hasShownCommunityGuidelinesDialog?: boolean;
  readonly conversations?: readonly { readonly convId: string; readonly isOptedIn: boolean }[];
}

const kTag = 'ConversationStore';

/** Every conversation that the player takes part in, and what they have chosen in each. Its parts speak with the server. */
export class ConversationStore extends InjectableBase {
  @serialisable(keptConversations(), { serverCopy: copiedConversations }) conversations = observable.map<
    string,
    ConversationModel
  >({}, { deep: false });
  /** The player has read how to behave. */
  @serialisable() @observable accessor hasShownCommunityGuidelinesDialog = false;
  /** Players who were muted or heard again, by account id, as long as the server may not know it. */
  @serialisable(map()) readonly untold = observable.map<string, boolean>();

  private readonly pages = new MessagePages(this);
  private readonly outbox = new MessageOutbox(this, this.pages);
  private readonly mutedPlayers = new MutedPlayers(this);
  private readonly live = new LiveConversations(this, this.outbox, this.mutedPlayers);
  private pollTimer: ReturnType<typeof setInterval> | undefined;

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly whirraService = inject(ServiceTypes.Whirra),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
  ) {
    super(DomainStoreTypes.Conversation);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    const { mutedPlayers, outbox, pages } = this;
    this.eventEmitterService.addListeners({
      [PyxoEvent.PostConversationGetSubscribedConversations]: pages.handleGetSubscribedConversationsResponse,
      [PyxoEvent.PostConversationMarkRead]: outbox.handleMarkReadResponse,
      [PyxoEvent.PostConversationGet]: pages.handleFetchMessageResponse,
      [PyxoEvent.PostConversationAcknowledgeUsers]: mutedPlayers.handleMuteConversationResponse,
      [PyxoEvent.PostConversationIgnoreUsers]: mutedPlayers.handleMuteConversationResponse,
      [PyxoEvent.PostConversationJoin]: pages.handleJoinConversationResponse,
    });
    this.live.listen();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.logStartupBreadcrumb();
    const { appLifeCycleStore, connectivityStore, userStore, whirraService } = this;
    const isInFront = () => appLifeCycleStore.appState === ApplicationState.Active;
    const isHere = () => userStore.loggedInUser !== null && isInFront() && connectivityStore.isOnline;
    this.follow(
      'canConnect',
      () => connectivityStore.isOnline,
      isOnline => isOnline && void this.sendUnsentMessages(),
    );
    this.follow('shouldPollSubscribedConversations', () => !whirraService.hasSession && isHere(), this.pollWhile);
    this.follow(
      'news',
      () => userStore.loggedInUser?.id,
      id => id && void this.learnNews().catch(() => {}),
    );
  }

  override forgetPlayer(): void {
    for (const part of [this.pages, this.outbox, this.mutedPlayers, this.live]) part.forgetPlayer();
  }

  /** Learns what has happened in all conversations. Fails where the server does not tell. */
  readonly learnNews = async (): Promise<void> => {
    void this.fetchMutedUsers();
    await this.pages.loadSubscribedConversations();
  };

  private readonly pollWhile = (isWanted: boolean): void => {
    clearInterval(this.pollTimer);
    const period = this.configStore.getNumber('ConversationUnreadMessagePollInterval');
    this.pollTimer = isWanted ? setInterval(() => void this.fetchSubscribedConversations(), period) : undefined;
  };

  // Looking up

  get playerId(): number {
    return this.userStore.currentUser.vantrel_account_id;
  }

  getConversationId(partnerId: number): string {
    return ConversationUtils.getConversationId(this.playerId, partnerId);
  }

  getConversationForPartner(partnerId: number): ConversationModel | undefined {
    return this.conversations.get(this.getConversationId(partnerId));
  }

  getConversationForGuild(guildId: number): ConversationModel | undefined {
    return this.conversations.get(ConversationUtils.getGuildConversationId(guildId));
  }

  /** The account id of the other one; null in the conversations of many. */
  getPartnerPlidForConversation(conversationId: string | null | undefined): number | null {
    if (!conversationId) return null;
    const partner = conversationId.split(':').find(part => Number(part) !== this.playerId);
    if (partner === undefined) {
      this.loggingService.info(kTag, 'Could not find partner for conversation', conversationId);
      return null;
    }
    return Number(partner) || null;
  }

  /** How many messages from this player are new; 0 for a muted one. */
  getUnreadChatCountForUser(partnerId: number): number {
    const conversation = this.getConversationForPartner(partnerId);
    return conversation && !conversation.isMuted ? conversation.unreadMsgCount : 0;
  }

  @action getOrCreateConversation(conversationId: string): ConversationModel {
    const known = this.conversations.get(conversationId);
    if (known) return known;
    const conversation = new ConversationModel();
    conversation.convId = conversationId;
    conversation.isMuted = this.mutedPlayers.has(this.getPartnerPlidForConversation(conversationId));
    this.conversations.set(conversationId, conversation);
    return conversation;
  }

  /** The player no longer takes part in it, and what they had still to say there is not sent any more. */
  @action forgetConversation(conversationId: string): void {
    const conversation = this.conversations.get(conversationId);
    if (conversation) Object.assign(conversation, { unsentMessages: [], untoldReading: undefined });
    this.conversations.delete(conversationId);
  }

  // Messages. Nothing here fails but `fetchOldMessages`, `fetchUnsubscribedConversation` and the `find…`.

  /** Makes the server know of the conversation. Answers whether it does. */
  readonly joinConversation = this.pages.joinConversation;
  /** Brings the newest page, or only what follows a message. */
  readonly fetchLatestMessages = this.pages.fetchLatestMessages;
  /** The newest page, as the server has it now. */
  readonly fetchMissedMessages = this.pages.fetchMissedMessages;
  readonly findLatestMessages = this.pages.findLatestMessages;
  readonly findMissedMessages = this.pages.findMissedMessages;
  /** Brings the page before the oldest message that is here. */
  readonly fetchOldMessages = this.pages.fetchOldMessages;
  /** All of a conversation to which the player does not belong. */
  readonly fetchUnsubscribedConversation = this.pages.fetchUnsubscribedConversation;
  /** Learns where something is new. */
  readonly fetchSubscribedConversations = this.pages.fetchSubscribedConversations;

  /** The message stands in the chat at once. Without a game `gameId` is -1. */
  readonly sendNewMessage = this.outbox.sendNewMessage;
  readonly sendNewMessageToGuild = this.outbox.sendNewMessageToGuild;
  /** Tries what waits in any conversation. Settles when that is over. */
  readonly sendUnsentMessages = this.outbox.sendUnsentMessages;
  /** Tells the server, and by it the player's other devices, that all messages here have been read. */
  readonly markConversationRead = this.outbox.markConversationRead;
  readonly markStickerMessageSeen = this.outbox.markStickerMessageSeen;
  /** Tells the other player, if both are there now: later it would be wrong. */
  readonly handleUserIsTypingChanged = this.live.handleUserIsTypingChanged;

  get hasUnsentMessages(): boolean {
    return [...this.conversations.values()].some(({ oldestUnsentMessage }) => oldestUnsentMessage !== null);
  }

  // What the player chooses

  readonly muteConversation = this.mutedPlayers.muteConversation;
  readonly unMuteConversation = this.mutedPlayers.unMuteConversation;
  /** Learns whom the player has muted on any device, and tells what the server has missed. */
  readonly fetchMutedUsers = this.mutedPlayers.fetchMutedUsers;

  optIntoConversation(conversationId: string): void {
    const conversation = this.conversations.get(conversationId);
    if (conversation && !conversation.isOptedIn) conversation.updateOptIn(true);
  }

  /** For developers. */
  @action optOutOfAllConversations(): void {
    for (const conversation of this.conversations.values()) conversation.updateOptIn(false);
  }

  @action setGuidelinesDialogFlag(hasShown: boolean): void {
    this.hasShownCommunityGuidelinesDialog = hasShown;
  }

  /** Hides all that was written until now. */
  deleteMessages(conversation: ConversationModel): void {
    conversation.updateNewestDeletedID();
  }

  buildLocalData(): RemotePart {
    const accepted = [...this.conversations.values()].filter(({ isOptedIn }) => isOptedIn);
    return {
      conversations: accepted.map(({ convId, isOptedIn }) => ({ convId, isOptedIn })),
      hasShownCommunityGuidelinesDialog: this.hasShownCommunityGuidelinesDialog,
    };
  }

  /** What was accepted or read on one device is so on all. */
  @action mergeStorageBlobWithLocal(part: RemotePart): void {
    try {
      if (part.hasShownCommunityGuidelinesDialog) this.hasShownCommunityGuidelinesDialog = true;
      for (const { convId, isOptedIn } of part.conversations ?? []) {
        const conversation = this.getOrCreateConversation(convId);
        if (!conversation.isOptedIn) conversation.updateOptIn(isOptedIn);
      }
    } catch (error) {
      this.loggingService.error(`${kTag} mergeLocalWithStorage`, error);
    }
  }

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
