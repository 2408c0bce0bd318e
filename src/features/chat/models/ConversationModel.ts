import { action, computed, observable, observableRef, untracked } from 'mobx';
import { Model, serialisable } from '@/core/model';
import { TimeUtils } from '@/core/time/TimeUtils';
import { ConversationMessageModel, type MessageRecord } from './ConversationMessageModel';
import { inOrder } from './inOrder';

/** One entry in the list of all the player's conversations. */
export interface SubscribedConversation {
  readonly convId: string;
  readonly unreadMsgCount: number;
  /** In seconds. */
  readonly creationTime: number;
}

export interface JoinResponse {
  readonly conversationID: string;
  readonly creationTime: number;
}

type Message = ConversationMessageModel;

const newestFirst = (a: Message, b: Message): number =>
  b.creationTime - a.creationTime || (b.messageID ?? Infinity) - (a.messageID ?? Infinity) || b.localId - a.localId;

/** In seconds. The player's clock follows the server's by whole seconds only. */
const kClockDifference = 3;

/** One thread of messages: with an opponent, in a club, or in the inbox. */
export class ConversationModel extends Model {
  @serialisable() @observable accessor convId = '';
  /** The player's messages that the server has not confirmed, or has refused, in the order in which they were written. */
  @observableRef accessor unsentMessages: readonly Message[] = [];
  /** Who is typing, by account id. */
  readonly typingIndicator = observable.map<number, boolean>();
  @serialisable() @observable accessor unreadMsgCount = 0;
  /** The newest message that the player has read, as long as the server may not know of it. */
  @serialisable() @observable accessor untoldReading: number | undefined;
  /** The player has agreed to chat here. */
  @serialisable() @observable accessor isOptedIn = false;
  @serialisable() @observable accessor isMuted = false;
  /** One message at a time is on its way. */
  @observable accessor isSending = false;
  /** Messages up to this id are hidden; -1 for none. */
  @serialisable() @observable accessor highestDeletedMessageID = -1;
  @serialisable() @observable accessor hasSeenSafetyTooltip = false;
  /** In seconds, as the server tells it after a join. */
  @serialisable() @observable accessor creationTimeInSeconds: number | undefined;
  /** In seconds. */
  @serialisable() @observable accessor mostRecentActionTime: number | undefined;
  /** What the player is writing, as long as the app runs. */
  draft = '';

  /** In milliseconds. What the server counted before is out of date. */
  private countsSince = 0;
  private readonly byId = new Map<number, Message>();
  /** What the server has confirmed, newest first: a new list at each change. */
  @observableRef private accessor confirmed: readonly Message[] = [];

  /** By id. Observable. */
  get messages(): ReadonlyMap<number, Message> {
    return this.confirmed.length > 0 ? this.byId : new Map();
  }

  /** Newest first. */
  get messagesArrayFromMap(): readonly Message[] {
    return this.confirmed;
  }

  /** What a chat shows, newest first. */
  @computed get conversationMessages(): readonly Message[] {
    const { confirmed, highestDeletedMessageID, unsentMessages } = this;
    return untracked(() => {
      const isShown = ({ messageID = 0 }: Message) => messageID > highestDeletedMessageID;
      const shown = highestDeletedMessageID > -1 ? confirmed.filter(isShown) : confirmed;
      if (unsentMessages.length === 0) return shown;
      const unsent = unsentMessages.toSorted(newestFirst);
      const waiting = unsent.filter(({ isRefused }) => !isRefused);
      // What came later stands below it.
      const refused = unsent.filter(({ isRefused }) => isRefused);
      return [...waiting, ...inOrder(shown, refused, newestFirst)];
    });
  }

  /** Of those that can still be sent. */
  get oldestUnsentMessage(): Message | null {
    const { unsentMessages } = this;
    return untracked(() =>
      unsentMessages.reduce<Message | null>(
        (oldest, message) =>
          message.isRefused || (oldest && oldest.creationTime <= message.creationTime) ? oldest : message,
        null,
      ),
    );
  }

  /** The server does not have everything yet: a message, or up to where the player has read. */
  get isAnythingUntold(): boolean {
    return this.oldestUnsentMessage !== null || this.untoldReading !== undefined;
  }

  get isNewConversation(): boolean {
    return this.confirmed.length === 0;
  }

  /** By account id. */
  hasMessageFrom(playerId: number): boolean {
    const { conversationMessages } = this;
    return untracked(() => conversationMessages.some(({ plid }) => plid === playerId));
  }

  /** -1 without messages. */
  @computed get lowestMessageID(): number {
    let lowest = Infinity;
    for (const id of this.messages.keys()) lowest = Math.min(lowest, id);
    return Number.isFinite(lowest) ? lowest : -1;
  }

  /** -1 without messages. */
  @computed get highestMessageID(): number {
    let highest = -1;
    for (const id of this.messages.keys()) highest = Math.max(highest, id);
    return highest;
  }

  /** `askedAt`: when the server was asked, in milliseconds. */
  @action update({ convId, unreadMsgCount, creationTime }: SubscribedConversation, askedAt: number): void {
    this.convId = convId;
    this.takeUnreadCount(Number(unreadMsgCount) || 0, askedAt);
    this.creationTimeInSeconds = creationTime;
    this.updateMostRecentActionTime(creationTime);
  }

  @action updateFromJoinResponse({ conversationID, creationTime }: JoinResponse): void {
    this.convId = conversationID;
    this.creationTimeInSeconds = creationTime;
    this.updateMostRecentActionTime(creationTime);
  }

  /** Takes over what the server sends, by message id. Only ids that are new count as unread. */
  @action updateMessages(
    records: Readonly<Record<string, MessageRecord>>,
    playerId: number,
    countsUnread: boolean,
  ): void {
    const added: Message[] = [];
    let unread = 0;
    let latest = 0;
    // Numbers come in their order.
    for (const [key, record] of Object.entries(records)) {
      const id = Number(key);
      if (!Number.isSafeInteger(id) || !record) continue;
      const known = this.byId.get(id);
      if (known && Number(record.creationTime) > known.creationTime + kClockDifference) {
        this.beginAnew();
        return this.updateMessages(records, playerId, countsUnread);
      }
      const isOwn = Number(record.plid) === playerId;
      const confirmedNow = !known && isOwn ? this.findUnsentMessage(record) : undefined;
      const message = known ?? confirmedNow ?? new ConversationMessageModel();
      message.update(record, this.convId, id);
      if (confirmedNow) this.removeLocalMessage(message);
      else latest = Math.max(latest, message.creationTime);
      if (known) continue;
      this.byId.set(id, message);
      added.push(message);
      if (!isOwn) unread += 1;
    }
    this.updateMostRecentActionTime(latest);
    if (countsUnread) this.unreadMsgCount += unread;
    if (added.length > 0) this.confirmed = inOrder(this.confirmed, added.toSorted(newestFirst), newestFirst);
  }

  /** The server lets a conversation end. In the one that follows, ids count from 1 again. */
  private beginAnew(): void {
    this.byId.clear();
    this.confirmed = [];
    this.highestDeletedMessageID = -1;
  }

  /**
   * The message of the player's that a record of the server's confirms. An old message with the same words is none, nor is
   * one from another device while ours has not left this one.
   */
  private findUnsentMessage({ text, originalText, creationTime = Infinity }: MessageRecord): Message | undefined {
    return this.unsentMessages.find(
      message =>
        message.wasSent &&
        (message.text === originalText || message.text === text) &&
        creationTime >= message.creationTime - kClockDifference,
    );
  }

  /** Puts back what the device has kept. */
  @action restoreMessages(confirmed: readonly Message[], unsent: readonly Message[]): void {
    for (const message of [...confirmed, ...unsent]) message.conversationID = this.convId;
    for (const message of confirmed) this.byId.set(message.messageID!, message);
    this.confirmed = confirmed.toSorted(newestFirst);
    this.unsentMessages = unsent;
  }

  /** Messages are missing between these and the newest: older ones are fetched again from there. */
  @action forgetMessagesBelow(id: number): void {
    for (const known of this.byId.keys()) if (known < id) this.byId.delete(known);
    this.confirmed = this.confirmed.filter(({ messageID }) => this.byId.has(messageID!));
  }

  @action addLocalMessage(message: Message): void {
    this.unsentMessages = [...this.unsentMessages, message];
  }

  @action removeLocalMessage(message: Message): void {
    this.unsentMessages = this.unsentMessages.filter(each => each !== message);
  }

  /** It stays in the chat, and holds back no other. */
  @action refuseLocalMessage(message: Message): void {
    message.isRefused = true;
    this.unsentMessages = [...this.unsentMessages];
  }

  @action updateOptIn(isOptedIn: boolean): void {
    this.isOptedIn = isOptedIn;
  }

  @action updateIsMuted(isMuted: boolean): void {
    this.isMuted = isMuted;
  }

  @action updateIsSending(isSending: boolean): void {
    this.isSending = isSending;
  }

  @action setPlayerSafetyTooltipFlag(hasSeen: boolean): void {
    this.hasSeenSafetyTooltip = hasSeen;
  }

  @action updateTypingIndicatorFromWhirraResponse(message: { readonly is_typing?: unknown }, partnerId: number): void {
    this.typingIndicator.set(partnerId, message.is_typing === true);
  }

  @action clearTypingIndicator(): void {
    this.typingIndicator.clear();
  }

  /** Hides all that is here now. */
  @action updateNewestDeletedID(): void {
    this.highestDeletedMessageID = this.highestMessageID;
    this.unsentMessages = this.unsentMessages.filter(({ isRefused }) => !isRefused);
  }

  @action markRead(): void {
    this.unreadMsgCount = 0;
    this.countsSince = Date.now();
  }

  /** The server knows up to where the player has read. */
  @action confirmReading(messageID: number): void {
    if (this.untoldReading === undefined || this.untoldReading > messageID) return;
    this.untoldReading = undefined;
    this.countsSince = Date.now();
  }

  /** Takes over what the server counts, unless the player has read since. */
  @action takeUnreadCount(count: number, askedAt: number): void {
    if (this.untoldReading === undefined && !TimeUtils.isOutdated(askedAt, this.countsSince))
      this.unreadMsgCount = count;
  }

  @action updateMostRecentActionTime(time: number | undefined): void {
    if (time && time > (this.mostRecentActionTime ?? -Infinity)) this.mostRecentActionTime = time;
  }
}
