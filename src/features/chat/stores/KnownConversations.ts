import { action, observable } from 'mobx';
import { InjectableBase } from '@/core/container';
import type { LoggingService } from '@/core/logging/LoggingService';
import { serialisable } from '@/core/model';
import type { LocalStorageService } from '@/core/storage/LocalStorageService';
import { ConversationModel } from '../models/ConversationModel';
import { ConversationUtils } from '../models/ConversationUtils';
import { keptConversations } from './keptConversations';

/** What a device tells the player's others. */
interface RemotePart {
  readonly hasShownCommunityGuidelinesDialog?: boolean;
  readonly conversations?: readonly { readonly convId: string; readonly isOptedIn: boolean }[];
}

/** What conversations need to know of the signed-in player. */
interface Players {
  readonly currentUser: { readonly vantrel_account_id: number };
  readonly loggedInUser: { readonly enabledLocales: readonly string[] } | null;
  readonly whenLoggedInUser: Promise<unknown>;
}

const kTag = 'ConversationStore';

/** All conversations of which the device knows, and what the player has chosen in each. */
export abstract class KnownConversations extends InjectableBase {
  @serialisable(keptConversations()) conversations = observable.map<string, ConversationModel>({}, { deep: false });
  /** The player has read how to behave. */
  @serialisable() @observable accessor hasShownCommunityGuidelinesDialog = false;

  protected abstract readonly loggingService: LoggingService;
  protected abstract readonly localStorageService: LocalStorageService;
  protected abstract readonly userStore: Players;

  /** The account ids of those whom the player does not want to hear, as the server told them last. */
  protected mutedPlayers: ReadonlySet<string> = new Set();

  override forgetPlayer(): void {
    this.mutedPlayers = new Set();
  }

  protected get playerId(): number {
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
    conversation.isMuted = this.mutedPlayers.has(String(this.getPartnerPlidForConversation(conversationId)));
    this.conversations.set(conversationId, conversation);
    return conversation;
  }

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

  /** True once conversations can be read and written, false when the player has gone meanwhile. */
  protected async whenReady(): Promise<boolean> {
    const isSamePlayer = this.localStorageService.samePlayer();
    await Promise.all([this.whenInitialized, this.userStore.whenLoggedInUser]);
    return isSamePlayer();
  }

  /** An answer of the server's is taken over at once where that is possible. */
  protected async apply(tag: string, work: () => unknown): Promise<void> {
    try {
      const isReady = this.initialized && this.userStore.loggedInUser !== null;
      if (isReady || (await this.whenReady())) work();
    } catch (error) {
      this.loggingService.error(`${kTag} ${tag}`, error);
    }
  }

  /** Logs a failure in place of the caller. */
  protected async attempt<Result>(tag: string, work: () => Promise<Result>): Promise<Result | undefined> {
    try {
      return await work();
    } catch (error) {
      this.loggingService.error(`${kTag} ${tag}`, error);
      return undefined;
    }
  }
}
