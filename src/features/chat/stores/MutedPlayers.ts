import { action, runInAction } from 'mobx';
import { inject, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import type { ConversationModel } from '../models/ConversationModel';
import type { MutedUsersResponse } from '../services/ConversationService';
import { ConversationPart } from './ConversationPart';

const kTag = 'ConversationStore';

/** Another device may have muted somebody who writes. The server is asked no more often than this, in milliseconds. */
const kFreshness = 10 * kSecondInMillis;

/** Knows whom the player does not want to hear: the same on all their devices. */
export class MutedPlayers extends ConversationPart {
  private readonly conversationService = inject(ServiceTypes.Conversation);
  private readonly pyxoService = inject(ServiceTypes.Pyxo);
  /** By account id, as the server told them last. */
  private muted: ReadonlySet<string> = new Set();
  /** When the server was asked for that, in milliseconds. */
  private mutedAsOf = 0;

  override forgetPlayer(): void {
    this.muted = new Set();
    this.mutedAsOf = 0;
  }

  has(partnerId: number | null): boolean {
    return this.muted.has(String(partnerId));
  }

  readonly muteConversation = async (partnerId: number): Promise<void> => {
    await this.attempt('mute conversation', async () => {
      const conversation = this.conversationWith(partnerId);
      if (conversation.isMuted) return;
      conversation.updateIsMuted(true);
      this.store.optIntoConversation(conversation.convId);
      const location = 'ConversationStore muteConversation';
      this.loggingService.leaveBreadcrumb('ignoreUsers origin', { location });
      this.choose(String(partnerId), true);
    });
  };

  readonly unMuteConversation = async (partnerId: number): Promise<void> => {
    await this.attempt('unMuteConversation', async () => {
      const conversation = this.conversationWith(partnerId);
      if (!conversation.isMuted) return;
      conversation.updateIsMuted(false);
      void this.store.fetchLatestMessages(conversation.convId);
      this.choose(String(partnerId), false);
    });
  };

  /** Insists until the server knows it. After a new sign-in `fetchMutedUsers` tells it. */
  private choose(partnerId: string, isMuted: boolean): void {
    const { untold } = this.store;
    runInAction(() => untold.set(partnerId, isMuted));
    void insist(() => this.tell(partnerId, isMuted), {
      isWanted: () => this.userStore.loggedInUser !== null && untold.get(partnerId) === isMuted,
      onFailure: error => this.loggingService.warn(`${kTag} tell`, error),
    });
  }

  private async tell(partnerId: string, isMuted: boolean): Promise<void> {
    const isSamePlayer = samePlayer();
    const { untold } = this.store;
    await (isMuted
      ? this.conversationService.ignoreUsers([partnerId])
      : this.conversationService.acknowledgeUsers([partnerId]));
    if (isSamePlayer() && untold.get(partnerId) === isMuted) runInAction(() => untold.delete(partnerId));
  }

  readonly fetchMutedUsers = async (): Promise<void> => {
    try {
      if (!(await this.whenReady())) return;
      // What fails again is told with the next look.
      await Promise.allSettled([...this.store.untold].map(choice => this.tell(...choice)));
      if (!(await this.conversationService.ignoreUsers([]))) throw new Error('response is invalid');
    } catch (error) {
      this.loggingService.warn(`${kTag} fetchMutedUsers`, error);
    }
  };

  refresh(): void {
    if (!TimeUtils.isRecent(this.mutedAsOf, kFreshness)) void this.fetchMutedUsers();
  }

  /** Without an entry of the player's own the answer says nothing. */
  readonly handleMuteConversationResponse = (response: MutedUsersResponse): Promise<void> => {
    const { askedAt } = this.pyxoService;
    return this.apply(
      'handleMuteConversationResponse',
      action(() => {
        // The player has muted somebody since.
        if (TimeUtils.isOutdated(askedAt, this.mutedAsOf)) return;
        this.mutedAsOf = askedAt;
        const muted = response[this.store.playerId];
        if (!isObject(muted)) return;
        this.muted = new Set(Object.keys(muted));
        for (const conversation of this.store.conversations.values()) {
          const partner = this.store.getPartnerPlidForConversation(conversation.convId);
          conversation.updateIsMuted(this.store.untold.get(String(partner)) ?? this.has(partner));
        }
      }),
    );
  };

  private conversationWith(partnerId: number): ConversationModel {
    const conversation = this.store.getConversationForPartner(partnerId);
    if (!conversation) throw new Error(`conversation not found ${this.store.getConversationId(partnerId)}`);
    return conversation;
  }
}
