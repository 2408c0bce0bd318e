import { observable, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, follow, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import type { ConversationModel } from '../models/ConversationModel';

/** A chat with one player or with many. All of it is observable. */
interface WatchedChat {
  readonly conversationId: string;
  readonly conversation: ConversationModel | undefined;
  readonly shouldHideMessages: boolean;
  /** The server need not be asked for more where this is false. */
  readonly canHearMore: boolean;
}

/** Brings and reads the messages of a chat as long as the player looks at it. */
export class ChatWatch {
  /** What was written before the player came is here, too. */
  @observable accessor hasCaughtUp = false;
  private readonly conversationStore = DependencyContainer.get(DomainStoreTypes.Conversation);
  private readonly configStore = DependencyContainer.get(DomainStoreTypes.Config);
  private stops: readonly (() => void)[] = [];
  private pollTimer: ReturnType<typeof setInterval> | undefined;
  private isLoadingEarlier = false;

  constructor(private readonly chat: WatchedChat) {}

  get isOn(): boolean {
    return this.stops.length > 0;
  }

  begin(): void {
    if (this.isOn) return;
    const whirraService = DependencyContainer.get(ServiceTypes.Whirra);
    const type = WhirraCommandiPubType.conversation;
    const connectivityStore = DependencyContainer.get(DomainStoreTypes.Connectivity);
    const isPollingNeeded = () =>
      !whirraService.hasSession && connectivityStore.isOnline && isAppActive() && this.chat.canHearMore;
    this.stops = [
      follow('ChatControl.hasSession', isPollingNeeded, isNeeded =>
        isNeeded ? this.startPollingMessages() : this.stopPollingMessages(),
      ),
      // What arrives while the player looks on is read at once.
      follow('ChatControl.hasNewMessage', () => this.hasNewMessage && isAppActive(), this.markConversationReadIfNeeded),
      // What is written while the player is away has yet to come.
      follow('ChatControl.isActive', isAppActive, isActive => isActive || (this.hasCaughtUp = false)),
      () => whirraService.unregisteriPubListenerObject(this, type),
    ];
    const { stops } = this;
    const isWanted = () => this.stops === stops;
    const { findLatestMessages, findMissedMessages } = this.conversationStore;
    const catchUp = async (find: typeof findMissedMessages) => {
      await find(this.chat.conversationId);
      if (isWanted()) runInAction(() => (this.hasCaughtUp = true));
    };
    const afterGap = async () => isWanted() && catchUp(findMissedMessages);
    whirraService.registeriPubListener({ object: this, type, afterGap });
    if (connectivityStore.isOnline) void insist(() => catchUp(findLatestMessages), { isWanted });
  }

  end(): void {
    for (const stop of this.stops) stop();
    this.stops = [];
    runInAction(() => (this.hasCaughtUp = false));
    this.stopPollingMessages();
  }

  /** The player has come to the oldest rows. */
  readonly onLoadEarlier = async (): Promise<void> => {
    const { conversation, shouldHideMessages } = this.chat;
    if (!conversation || this.isLoadingEarlier || shouldHideMessages) return;
    this.isLoadingEarlier = true;
    try {
      await this.conversationStore.fetchOldMessages(conversation.convId);
    } catch {
      // It is logged, and asked for again when the player scrolls on.
    }
    this.isLoadingEarlier = false;
  };

  private startPollingMessages(): void {
    const period = this.configStore.getNumber('ConversationNewMessagesPollInterval');
    this.pollTimer ??= setInterval(this.poll, period);
  }

  private stopPollingMessages(): void {
    clearInterval(this.pollTimer);
    this.pollTimer = undefined;
  }

  private readonly poll = (): void => {
    const { conversation } = this.chat;
    if (conversation)
      void this.conversationStore.fetchLatestMessages(conversation.convId, conversation.highestMessageID);
  };

  private get hasNewMessage(): boolean {
    const { conversation, shouldHideMessages } = this.chat;
    return !shouldHideMessages && Boolean(conversation?.unreadMsgCount) && conversation!.highestMessageID > 0;
  }

  private readonly markConversationReadIfNeeded = (isNeeded: boolean): void => {
    if (isNeeded) void this.conversationStore.markConversationRead(this.chat.conversation!.convId);
  };
}

export const isAppActive = (): boolean =>
  DependencyContainer.get(DomainStoreTypes.AppLifeCycle).appState === ApplicationState.Active;
