import { action, compareStructural, computed, observable, observableRef } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { custom, type Schema, serialisable } from '@/core/model';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { ConversationMessageModel } from '@/features/chat';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import { InboxMessageModel } from '../models/InboxMessageModel';
import { type InboxMessageRecord, readRecord } from '../models/InboxMessageRecord';

type Messages = ReadonlyMap<string, InboxMessageModel>;

interface ReadText {
  readonly text: string;
  /** Null where the text is no message. */
  readonly model: InboxMessageModel | null;
}

const keptMessages = (): Schema =>
  custom(
    (messages: Messages) => [...messages.values()].map(({ record }) => record),
    json => new Map((json as readonly InboxMessageRecord[]).map(record => [record.id, new InboxMessageModel(record)])),
  );

/** As many as the server sends at once. */
const kMostMessages = 500;
const kAll = -1;
/** Ids of messages that developers write begin with it. */
export const kSamplePrefix = 'Debug';

/** Holds the messages of the inbox: those that the makers have sent, and those that features have written on this device. */
export class InboxStore extends InjectableBase {
  /** What features have written, by id. */
  @serialisable(keptMessages()) @observableRef private accessor written: Messages = new Map();
  /** The server has told since the launch what there is. */
  @observable accessor messagesUpdated = false;
  /** The messages that came last. */
  @observableRef accessor newlyReceivedMessageIds: readonly string[] = [];

  /**
   * On the server's clock, since when the player looks on. What had ended before is gone: next season's message may have
   * the same id, and is a new one.
   */
  @observable private accessor openedAt = 0;
  /** Each text is read once, also those that cannot be read. */
  private texts = new WeakMap<ConversationMessageModel, ReadText>();
  private known: ReadonlySet<string> = new Set();
  private pollTimer: ReturnType<typeof setInterval> | undefined;

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly conversationService = inject(ServiceTypes.Conversation),
    private readonly whirraService = inject(ServiceTypes.Whirra),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly conversationStore = inject(DomainStoreTypes.Conversation),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(DomainStoreTypes.Inbox);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    if (!DependencyContainer.find(DomainStoreTypes.Debug)?.supportsDebugMenu) this.removeSamples();
    this.known = new Set(this.messages.keys());
    this.follow('news', () => [...this.messages.keys()], this.noteNews, { equals: compareStructural });
    this.whirraService.registeriPubListener({
      object: this,
      type: WhirraCommandiPubType.conversation,
      afterGap: () => this.isHere && this.loadMessages(),
    });
    this.follow(
      'isHere',
      () => this.isHere && !this.messagesUpdated,
      isFirst => isFirst && void this.fetchMessages(),
    );
    this.follow('poll', () => this.isHere && !this.whirraService.hasSession, this.pollWhile);
  }

  override forgetPlayer(): void {
    this.messagesUpdated = false;
    this.newlyReceivedMessageIds = [];
    this.openedAt = 0;
    this.known = new Set();
  }

  // Configuration

  get enabled(): boolean {
    return this.configStore.getBoolean('InboxEnabled');
  }

  /** Who may write here, by account id. */
  get systemPlids(): readonly number[] {
    return this.configStore.getValue('InboxSystemPlids');
  }

  /** Pages of the carousel on home that the inbox shows, too. */
  get sectionsForInbox(): readonly string[] {
    return this.enabled ? this.configStore.getValue('InboxSections') : [];
  }

  get sectionsToRemoveFromFeatureCarousel(): readonly string[] {
    return this.enabled ? this.configStore.getValue('InboxSectionsOutsideCarousel') : [];
  }

  // Messages

  /** The conversation of all players. */
  readonly systemChannelId = 'inbox:system';

  get personalChannelId(): string {
    return `inbox:${this.userStore.loggedInUser?.vantrel_account_id ?? ''}`;
  }

  /** By id. Of two with the same id the later one counts. */
  @computed get messages(): Messages {
    const sent = [this.systemChannelId, this.personalChannelId].flatMap(id => this.messagesOf(id));
    const messages = [...sent, ...this.written.values()].filter(({ endTimestamp }) => endTimestamp >= this.openedAt);
    return new Map(messages.map(message => [message.id, message]));
  }

  @computed get messageList(): readonly InboxMessageModel[] {
    return [...this.messages.values()];
  }

  /** Takes the place of the message with the same id. It stays on this device. */
  readonly pushToInbox = action((record: InboxMessageRecord): void => {
    if (this.enabled) this.written = new Map(this.written).set(record.id, new InboxMessageModel(record));
  });

  /** A developers' build may have left them on the device. */
  @action private removeSamples(): void {
    this.written = new Map([...this.written].filter(([id]) => !id.startsWith(kSamplePrefix)));
  }

  /** From the oldest to the newest. What others may have written there does not count. */
  private messagesOf(conversationId: string): readonly InboxMessageModel[] {
    const { systemPlids } = this;
    const sent = this.conversationStore.conversations.get(conversationId)?.conversationMessages ?? [];
    return sent.flatMap(message => (systemPlids.includes(message.plid) ? (this.read(message) ?? []) : [])).toReversed();
  }

  private read(message: ConversationMessageModel): InboxMessageModel | null {
    const { messageID, text } = message;
    const known = this.texts.get(message);
    if (known?.text === text) return known.model;
    let model: InboxMessageModel | null = null;
    try {
      model = new InboxMessageModel(readRecord(text), messageID);
    } catch (error) {
      this.loggingService.warn(`${this.name} message ${messageID}`, error);
    }
    this.texts.set(message, { text, model });
    return model;
  }

  private readonly noteNews = action((ids: readonly string[]): void => {
    const news = ids.filter(id => !this.known.has(id));
    this.known = new Set(ids);
    if (news.length > 0) this.newlyReceivedMessageIds = news;
  });

  @computed private get isHere(): boolean {
    const isInFront = this.appLifeCycleStore.appState === ApplicationState.Active;
    return this.enabled && this.userStore.loggedInUser !== null && isInFront && this.connectivityStore.isOnline;
  }

  private readonly pollWhile = (isWanted: boolean): void => {
    clearInterval(this.pollTimer);
    const period = this.configStore.getNumber('ConversationUnreadMessagePollInterval');
    this.pollTimer = isWanted ? setInterval(() => void this.fetchMessages(), period) : undefined;
  };

  /** Goes on until the messages are there, or the player has left. Never fails. */
  readonly fetchMessages = async (): Promise<void> => {
    await insist(this.loadMessages, {
      isWanted: () => this.isHere,
      onFailure: error => this.loggingService.warn(`${this.name} fetchMessages`, error),
    });
  };

  private readonly loadMessages = async (): Promise<void> => {
    const isSamePlayer = samePlayer();
    await Promise.all([this.systemChannelId, this.personalChannelId].map(this.fetchConversation));
    if (isSamePlayer()) this.noteUpdate();
  };

  /** The chats' store takes the answer over. */
  private readonly fetchConversation = async (id: string): Promise<void> => {
    const request = { id, count: kMostMessages, after: kAll, upTo: kAll, parts: ['messages'] } as const;
    if (!(await this.conversationService.getConversations(request))) throw new Error(`No answer for ${id}`);
  };

  private readonly noteUpdate = action((): void => {
    if (this.messagesUpdated) return;
    this.messagesUpdated = true;
    this.openedAt = TimeUtils.serverTime;
    const isOver = ({ endTimestamp }: InboxMessageModel) => endTimestamp < this.openedAt;
    this.written = new Map([...this.written].filter(([, message]) => !isOver(message)));
  });

  // For developers

  /** All that is here now. */
  readonly debugDeleteMessages = action((): void => {
    this.debugPurgeCreatedMessages();
    for (const id of [this.systemChannelId, this.personalChannelId]) {
      const conversation = this.conversationStore.conversations.get(id);
      if (conversation) this.conversationStore.deleteMessages(conversation);
    }
  });

  /** What features have written. */
  readonly debugPurgeCreatedMessages = action((): void => void (this.written = new Map()));
}

declare module '@/core/container/Token' {
  interface Bound {
    InboxStore: InboxStore;
  }
}
