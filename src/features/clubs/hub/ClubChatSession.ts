import { compareShallow, computed, reaction, when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, follow, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import {
  type ConversationMessageModel,
  type ConversationModel,
  ConversationState,
  ConversationUtils,
} from '@/features/chat';
import { ChatWatch, createChatListMessage, isAppActive, newestFirst, shownMessages } from '@/features/chat/later';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { PendingEntry } from '../models/guildAnswers';
import type { GuildModel } from '../models/GuildModel';
import { isShownInClub } from '../stores/isShownInClub';
import type { FirstUseSequence } from './firstUse/FirstUseSequence';

/** One row of a club's chat: something written, or somebody who would like to join. */
export interface ClubRow {
  readonly _id: string;
  /** In milliseconds. */
  readonly createdAt: number;
  readonly message?: ConversationMessageModel;
  /** The account of the player who asks. */
  readonly requesterId?: number;
}

const requestRows = new WeakMap<PendingEntry, ClubRow>();

/** The same request is the same row. */
function rowOf(request: PendingEntry): ClubRow {
  const { createdTimestamp = 0, playerId } = request;
  const known = requestRows.get(request);
  if (known) return known;
  const row = {
    _id: `join_request_${playerId}`,
    createdAt: createdTimestamp * kSecondInMillis,
    requesterId: Number(playerId),
  };
  requestRows.set(request, row);
  return row;
}

/** How long the button for games says what it is for, in milliseconds: as the player comes, and when the club fills up. */
const [kUnrolled, kUnrolledForNews] = [2000, 3000];

/** The chat of the player's club, on screen. */
export class ClubChatSession {
  private readonly conversationStore = DependencyContainer.get(DomainStoreTypes.Conversation);
  private readonly guildsStore = DependencyContainer.get(DomainStoreTypes.Guilds);
  private readonly uiStore = DependencyContainer.get(ScreenStoreTypes.Guilds);
  private readonly watch = new ChatWatch(this);
  readonly onLoadEarlier = this.watch.onLoadEarlier;
  private sequence: FirstUseSequence | undefined;
  private readonly stops: (() => void)[] = [];
  readonly canHearMore = true;

  constructor(readonly guild: GuildModel) {}

  get conversationId(): string {
    return ConversationUtils.getGuildConversationId(this.guild.guildIdNumber);
  }
  @computed get conversation(): ConversationModel | undefined {
    return this.conversationStore.getConversationForGuild(this.guild.guildIdNumber);
  }
  get chatState(): ConversationState {
    return ConversationUtils.getGuildChatState(this.conversation);
  }
  get shouldHideMessages(): boolean {
    return this.chatState === ConversationState.Unavailable;
  }

  /** Weak devices have enough to do with the puzzle that lies over the chat. */
  get isCoveredByPuzzle(): boolean {
    const { currentRoute } = DependencyContainer.get(ServiceTypes.Navigation);
    return DeviceInfoService.isLowEndDevice() && currentRoute === NavigationRouteName.GuildsDailyPuzzle;
  }

  @computed({ equals: compareShallow }) private get messageRows(): readonly ClubRow[] {
    const messages = this.shouldHideMessages ? [] : (this.conversation?.conversationMessages ?? []);
    const unsupported = DependencyContainer.get(DomainStoreTypes.Config).getValue('UnsupportedMessageTypes');
    return shownMessages(messages.filter(isShownInClub), unsupported).map(createChatListMessage);
  }

  /** Newest first. A tick of the clock changes them only where a request for a game has ended. */
  @computed get rows(): readonly ClubRow[] {
    const requests = this.guildsStore.guildRequests.currentGuildRequestPlayerIds.map(rowOf);
    return requests.length > 0 ? [...this.messageRows, ...requests].toSorted(newestFirst) : this.messageRows;
  }

  /** The player sees the chat. */
  begin(): void {
    if (this.watch.isOn) return;
    this.watch.begin();
    this.conversationStore.optIntoConversation(this.conversationId);
    void this.guildsStore.guildRequests.refresh();
    // An app in the background reads nothing, and nobody reads what has yet to come.
    const read = () => ({
      newest: isAppActive() && this.conversation?.conversationMessages[0],
      isAll: this.watch.hasCaughtUp,
    });
    const note = ({ isAll, newest }: ReturnType<typeof read>) =>
      newest && this.uiStore.updateLastSeenMessageTimestamp(isAll ? undefined : newest.creationTime * kSecondInMillis);
    this.stops.push(follow('GuildsChatControl.newest', read, note, { equals: compareShallow }));
    // A player who leaves the app here has seen who asks to join.
    const leave = (isActive: boolean) => isActive || this.uiStore.updateLastSeenJoinRequestTimestamp();
    this.stops.push(reaction(isAppActive, leave, { name: 'GuildsChatControl.leave' }));
    if (this.guildsStore.gameRequests.canRequestGame) this.unrollGameButton(kUnrolled);
    const isFull = () => this.guildsStore.isGuildFull(this.guild);
    const unroll = () => this.unrollGameButton(kUnrolledForNews);
    this.stops.push(reaction(isFull, unroll, { name: 'GuildsChatControl.isGuildFull', delay: 500 }));
    // Who has just come is greeted first: the members tell whether they have.
    const isDue = () => this.guildsStore.currentPlayerJoinDate !== undefined && !this.uiStore.shouldShowEOWOnChatScreen;
    this.stops.push(when(isDue, () => void this.beginSequence(), { name: 'GuildsChatControl.whenFirstUseIsDue' }));
  }

  private unrollGameButton(milliseconds: number): void {
    const events = DependencyContainer.get(ServiceTypes.EventEmitter);
    events.emit(AppEvents.GuildFabGrow);
    const timer = setTimeout(() => events.emit(AppEvents.GuildFabShrink), milliseconds);
    this.stops.push(() => clearTimeout(timer));
  }

  /** Most visits need none of it. */
  private async beginSequence(): Promise<void> {
    const { FirstUseSequence } = await loadedWithTexts(import('./firstUse/FirstUseSequence'));
    if (!this.watch.isOn || this.sequence) return;
    this.sequence = new FirstUseSequence();
    this.sequence.begin();
  }

  /** The player sees something else. */
  end(): void {
    if (!this.watch.isOn) return;
    this.sequence?.end();
    this.sequence = undefined;
    this.watch.end();
    for (const stop of this.stops.splice(0)) stop();
    if (isAppActive()) this.uiStore.updateLastSeenJoinRequestTimestamp();
  }

  onInputTextChanged(text: string): void {
    if (this.conversation) this.conversation.draft = text;
  }

  onSendMessage(text: string): void {
    const message = text.trim();
    if (message) void this.conversationStore.sendNewMessageToGuild(this.guild.guildIdNumber, message);
  }
}
