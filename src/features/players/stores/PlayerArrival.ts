/*
 * Starts four requests at once after the login and ends when all of them have succeeded or are no
 * longer wanted. They are repeated independently, so a failure of one does not ask for the others
 * again. The answer about the player also settles how long they have been away, measured from the
 * moment `load` began.
 */
import { action, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { forThisPlayer } from '@/core/life-cycle/samePlayer';
import { insist } from '@/core/life-cycle/insist';
import { TimeUtils } from '@/core/time/TimeUtils';
import { kDefaultUserDataFields } from '../models/UserData';
import type { PlayerData } from './PlayerData';
import type { PlayerLookup } from './PlayerLookup';
import type { UserStore } from './UserStore';

/** Loads what the app waits for when a player has signed in: each part is asked for until it is here. */
export class PlayerArrival {
  constructor(
    private readonly store: UserStore,
    private readonly lookup: PlayerLookup,
    private readonly data: PlayerData,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly networkAccountService = inject(ServiceTypes.NetworkAccount),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly playerStatsStore = inject(DomainStoreTypes.Stats),
  ) {}

  async load(id: number): Promise<void> {
    const { currentUserPlid = 0 } = this.loginStore;
    // The login may know the account id already, so it is there before the player's record
    // arrives.
    if (currentUserPlid > 0) runInAction(() => (this.store.currentUser.vantrel_account_id = currentUserPlid));
    // Stops the repeating once the player has logged out or another has taken their place.
    const isWanted = () => this.loginStore.isLoggedInToHubix && this.store.currentUserId === id;
    const onFailure = (error: unknown) => this.loggingService.warn('UserStore loadInitialData', error);
    // Taken once, before the requests, so that repeats do not make the time away longer.
    const arrival = Date.now();
    const parts = [
      // The list is taken from its event.
      () => this.networkAccountService.fetchBlockedUsers(),
      () => this.loadCurrentUser(id, arrival),
      () => this.data.loadUserData(0, kDefaultUserDataFields),
      () => this.playerStatsStore.fetchUserStats([id]),
    ];
    await Promise.all(parts.map(load => insist(load, { isWanted, onFailure })));
  }

  private async loadCurrentUser(id: number, arrival: number): Promise<void> {
    const users = await forThisPlayer(this.lookup.loadPlayers([id], undefined, 0));
    // Undefined means that the player has changed. That is no failure, so nothing is repeated.
    if (!users) return;
    // Merging answers with the `currentUser` object itself for the own id, so comparing objects is
    // enough. The error makes `insist` ask again.
    if (!users.includes(this.store.currentUser)) throw new Error('The answer lacks the player');
    this.noteTimeAway(arrival + TimeUtils.clientServerOffset);
  }

  /** A late answer tells only that the player is here: then their last arrival on this device counts. */
  @action private noteTimeAway(arrival: number): void {
    const { currentUser, lastArrival } = this.store;
    const { lastActiveTime } = currentUser;
    // With an arrival at 5000, a last activity at 2000 gives 3000 away. One at 6000 is not earlier
    // than the arrival, so `lastArrival` is used instead.
    const lastSeen = lastActiveTime !== undefined && lastActiveTime < arrival ? lastActiveTime : lastArrival;
    // Null means that no earlier visit is known. The lower bound covers a `lastArrival` that lies
    // ahead, as after the clock was set back.
    this.store.timeAway = lastSeen === null ? null : Math.max(0, arrival - lastSeen);
    this.store.lastArrival = arrival;
  }
}
