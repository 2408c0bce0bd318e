import { observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { expectSuccess, type PendingEntry } from '../models/guildAnswers';

/** The clubs that have invited the player. */
export class PlayerInvites {
  /** By club. */
  readonly currentInvites = observable.map<string, PendingEntry>([], { deep: false });

  constructor(
    private readonly guildsService = inject(ServiceTypes.Guilds),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
  ) {}

  forgetPlayer(): void {
    this.currentInvites.clear();
  }

  readonly hasBeenInvitedByGuild = (guildId: string): boolean => this.currentInvites.has(guildId);

  readonly fetchAllInvitesForCurrentPlayer = async () => {
    const { currentUserPlid } = this.loginStore;
    if (!currentUserPlid) throw new Error('Unexpected - No plid while fetchAllInvitesForCurrentPlayer');
    const isSamePlayer = this.localStorageService.samePlayer();
    const answer = expectSuccess(await this.guildsService.getAllInvitesForPlayerId(String(currentUserPlid)));
    const invites = answer?.data?.invites ?? [];
    if (answer && isSamePlayer()) {
      runInAction(() => this.currentInvites.replace(invites.map(invite => [String(invite.guildId), invite])));
    }
    return answer;
  };
}
