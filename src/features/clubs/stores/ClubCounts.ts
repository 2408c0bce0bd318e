/*
 * Counts what is new in the player's club since they last looked, for the badges that show it. New
 * messages are gathered once in `newMessages` and then split into game requests and the rest,
 * while join requests are counted apart, by a timestamp of their own. `chatTabBadgeCount` adds up
 * game and join requests, and `tabBadgeCount` puts the same two beside what others have registered
 * in `guildBadges`. Nothing is stored here: all of it is derived from the stores, and `isKnown`
 * tells whether a zero can be believed yet.
 */
import { computed } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject } from '@/core/container';
import { ExplainedNumberValueFactory } from '@/core/explained/ExplainedNumberValueFactory';
import type { ExplainedValue } from '@/core/explained/ExplainedValue';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { type ConversationMessageModel, MessageType } from '@/features/chat';
import { subjectOf } from '../models/clubMessages';
import { guildBadges } from '../slots';
import { isShownInClub } from './isShownInClub';
import type { GuildsUIStore } from './GuildsUIStore';

/**
 * Messages without `meta` are no game requests, so they count as chat.
 */
const isGameRequest = ({ meta }: ConversationMessageModel) => meta?.type === MessageType.guildStartGameRequest;

/** What waits for the player in their club. Observable. */
export class ClubCounts {
  constructor(
    private readonly store: GuildsUIStore,
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
  ) {}

  /** What others have written since the player last looked, from the newest message on. */
  @computed private get newMessages(): readonly ConversationMessageModel[] {
    const { accountId, currentGuild } = this.guildsStore;
    const conversations = DependencyContainer.find(DomainStoreTypes.Conversation);
    const conversation = currentGuild && conversations?.getConversationForGuild(currentGuild.guildIdNumber);
    const ownId = Number(accountId);
    const found: ConversationMessageModel[] = [];
    for (const message of conversation?.conversationMessages ?? []) {
      // Stopping here relies on the order, newest first. Seconds become milliseconds before they
      // are compared: with 5000 as last seen, a message of second 7 is new, and one of second 5
      // ends the search.
      if (message.creationTime * kSecondInMillis <= this.store.lastSeenMessageTimestamp) break;
      const isOwn = message.plid === ownId || subjectOf(message) === ownId;
      if (!isOwn && isShownInClub(message)) found.push(message);
    }
    return found;
  }
  get numUnreadChatMessages(): number {
    return this.newMessages.filter(message => !isGameRequest(message)).length;
  }
  get numUnreadGameRequest(): number {
    return this.newMessages.filter(isGameRequest).length;
  }
  /** Every member can let players in. */
  get unreadRequestBadgeValue(): number {
    const { lastSeenJoinRequestTimestamp: seen } = this.store;
    // A request without a timestamp counts as made at 0, so it is not new.
    const isNew = ({ createdTimestamp = 0 }) => createdTimestamp * kSecondInMillis > seen;
    return this.guildsStore.hasCurrentGuild
      ? this.guildsStore.guildRequests.currentGuildRequestPlayerIds.filter(isNew).length
      : 0;
  }
  /** Whether the server has told of all that `chatTabBadgeCount` counts. */
  get isKnown(): boolean {
    const { currentGuild, currentUserGuildFetched, guildRequests, isEnabled } = this.guildsStore;
    // With clubs switched off, or no club after the fetch, nothing more is to come and the zeros
    // are final.
    if (!isEnabled || (currentUserGuildFetched && !currentGuild)) return true;
    const conversations = DependencyContainer.find(DomainStoreTypes.Conversation);
    const hasChat = currentGuild && conversations?.getConversationForGuild(currentGuild.guildIdNumber) !== undefined;
    return Boolean(currentUserGuildFetched && hasChat && guildRequests.areKnown);
  }
  get chatTabBadgeCount(): number {
    return this.numUnreadGameRequest + this.unreadRequestBadgeValue;
  }

  @computed get tabBadgeCount(): ExplainedValue<number> {
    const factory = new ExplainedNumberValueFactory();
    factory.addValue({ explanation: 'unread game requests', value: this.numUnreadGameRequest });
    factory.addValue({ explanation: 'unread join', value: this.unreadRequestBadgeValue });
    for (const { count, explanation } of guildBadges.all()) factory.addValue({ explanation, value: count() });
    return factory.create();
  }
}
