import { action, observable, runInAction } from 'mobx';
import { map, serialisable } from '@/core/model';
import { isObject } from '@/core/utils/isObject';
import type { ConversationModel } from '../models/ConversationModel';
import type { MutedUsersResponse } from '../services/ConversationService';
import { FetchedConversations } from './FetchedConversations';

const kTag = 'ConversationStore';

/** Knows whom the player does not want to hear: the same on all their devices. */
export abstract class MutedConversations extends FetchedConversations {
  /** What the player has chosen and the server may not know yet, by account id. */
  @serialisable(map()) private readonly untold = observable.map<string, boolean>();

  async muteConversation(partnerId: number): Promise<void> {
    await this.attempt('mute conversation', async () => {
      const conversation = this.conversationWith(partnerId);
      if (conversation.isMuted) return;
      conversation.updateIsMuted(true);
      this.optIntoConversation(conversation.convId);
      const location = 'ConversationStore muteConversation';
      this.loggingService.leaveBreadcrumb('ignoreUsers origin', { location });
      await this.tell(String(partnerId), true);
    });
  }

  async unMuteConversation(partnerId: number): Promise<void> {
    await this.attempt('unMuteConversation', async () => {
      const conversation = this.conversationWith(partnerId);
      if (!conversation.isMuted) return;
      conversation.updateIsMuted(false);
      void this.fetchLatestMessages(conversation.convId);
      await this.tell(String(partnerId), false);
    });
  }

  private async tell(partnerId: string, isMuted: boolean): Promise<void> {
    const isSamePlayer = this.localStorageService.samePlayer();
    runInAction(() => this.untold.set(partnerId, isMuted));
    await (isMuted
      ? this.conversationService.ignoreUsers([partnerId])
      : this.conversationService.acknowledgeUsers([partnerId]));
    if (isSamePlayer() && this.untold.get(partnerId) === isMuted) runInAction(() => this.untold.delete(partnerId));
  }

  /** Learns whom the player has muted on any device, and tells what the server has missed. Never fails. */
  async fetchMutedUsers(): Promise<void> {
    try {
      if (!(await this.whenReady())) return;
      // What fails again is told with the next look.
      await Promise.allSettled([...this.untold].map(choice => this.tell(...choice)));
      if (!(await this.conversationService.ignoreUsers([]))) throw new Error('response is invalid');
    } catch (error) {
      this.loggingService.warn(`${kTag} fetchMutedUsers`, error);
    }
  }

  /** Without an entry of the player's own the answer says nothing. */
  protected readonly handleMuteConversationResponse = (response: MutedUsersResponse): Promise<void> =>
    this.apply(
      'handleMuteConversationResponse',
      action(() => {
        const muted = response[this.playerId];
        if (!isObject(muted)) return;
        this.mutedPlayers = new Set(Object.keys(muted));
        for (const conversation of this.conversations.values()) {
          const partner = this.getPartnerPlidForConversation(conversation.convId);
          conversation.updateIsMuted(this.untold.get(String(partner)) ?? this.mutedPlayers.has(String(partner)));
        }
      }),
    );

  private conversationWith(partnerId: number): ConversationModel {
    const conversation = this.getConversationForPartner(partnerId);
    if (!conversation) throw new Error(`conversation not found ${this.getConversationId(partnerId)}`);
    return conversation;
  }
}
