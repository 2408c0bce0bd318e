/*
 * Loads the friends of the signed-in player from the social network, has the game server match
 * them to players, and merges both answers into the shared store. A new connection starts the
 * loading of the player's own record and of the friends side by side, and a lost one wipes what
 * the friends' records brought. Requests to the network pass through `ask`, which holds them back
 * until the age gate is clear. The login is looked at again after the waits, since the player may
 * have left in the meantime.
 */
import { action, runInAction, when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { forThisPlayer, samePlayer } from '@/core/life-cycle/samePlayer';
import { insist } from '@/core/life-cycle/insist';
import type { FacebookUserRecord } from '@/net/login/FacebookUser';
import { getCurrentUserPath, getFriendsPath } from '../models/facebookPaths';
import { UserGroup } from '../models/UserGroup';
import { accountIdsOf } from './accountIdsOf';
import { PlayerPart } from './PlayerPart';

type SocialUser = { readonly id: string };
/**
 * An answer without `data` counts as one without friends.
 */
type SocialFriends = { readonly data?: readonly FacebookUserRecord[] };

/** Finds the player's friends of the social network, and how it knows the player. */
export class FacebookFriends extends PlayerPart {
  private readonly facebookService = inject(ServiceTypes.Facebook);
  private readonly userService = inject(ServiceTypes.User);
  private readonly configStore = inject(DomainStoreTypes.Config);
  private readonly loginStore = inject(DomainStoreTypes.Login);

  /** The player has connected to the network, or is no longer. */
  readonly handleConnection = async (isConnected: boolean): Promise<void> => {
    if (!isConnected) return this.forgetFriends();
    // Taken before the first wait, so that it remembers the player for whom the loading began.
    const isSamePlayer = samePlayer();
    const isWanted = () => this.loginStore.isLoggedInToFacebook && isSamePlayer();
    const onFailure = (error: unknown) => this.logSocialFailure('fetchFacebookFriends', error);
    // The own record handles its failures itself, so only the friends are insisted on. The
    // interval 0 asks for a fresh match.
    await Promise.all([this.fetchCurrentFacebookUser(), insist(() => this.loadFriends(0), { isWanted, onFailure })]);
    // Also set when the player has no friends there, since `loadFriends` then ends without an
    // error.
    if (isWanted()) runInAction(() => (this.store.fbFriendsLoaded = true));
  };

  /** Finds the friends who play. */
  readonly fetchFacebookFriends = async (user?: SocialUser): Promise<void> => {
    try {
      await this.loginStore.whenLoggedInToFacebook;
      await this.loadFriends(this.configStore.getNumber('UserMatchingFBIdsFreshnessIntervalInSec'), user);
    } catch (error) {
      this.logSocialFailure('fetchFacebookFriends', error);
    }
  };

  /** Takes over how the social network knows the player. */
  readonly fetchCurrentFacebookUser = async (): Promise<void> => {
    try {
      await this.loginStore.whenLoggedInToFacebook;
      const record = await this.ask<FacebookUserRecord>(getCurrentUserPath());
      // The player may have disconnected while the request was under way, and the record must not
      // come back then.
      if (!record || !this.loginStore.isLoggedInToFacebook) return;
      runInAction(() => this.store.currentUser.updateFacebookUser(record));
    } catch (error) {
      this.logSocialFailure('fetchCurrentFacebookUser', error);
    }
  };

  /** Called after the player has disconnected. */
  readonly clearCurrentFacebookUser = action((): void => {
    this.store.currentUser.facebookUserModel = undefined;
  });

  /**
   * Leaves the signed-in player's own record alone, which `clearCurrentFacebookUser` removes.
   * Pruning with an empty list takes the group from all players, and those without another group
   * are forgotten.
   */
  @action private forgetFriends(): void {
    this.store.fbFriendsLoaded = false;
    for (const user of this.store.users.values()) user.facebookUserModel = undefined;
    this.store.pruneGroup(UserGroup.FacebookFriends, []);
  }

  /**
   * Throws on failure, so that `insist` can try again and `fetchFacebookFriends` can log it.
   */
  private async loadFriends(
    freshnessInterval: number,
    user: SocialUser = { id: this.loginStore.currentUserFbId ?? '' },
  ): Promise<void> {
    const answer = await this.ask<SocialFriends>(getFriendsPath(user.id));
    const friends = new Map(answer?.data?.map(friend => [friend.id, friend]));
    // Without an answer the map is empty, too. Returning here leaves the known friends as they
    // are, where pruning would drop them all.
    if (friends.size === 0) return;
    const records = await this.userService.fetchUsersMatchingFbIds([...friends.keys()], freshnessInterval);
    if (!this.isList('matchingFbIds', records) || !this.loginStore.isLoggedInToFacebook) return;
    const players = this.store.mergeUserResponses(records, UserGroup.FacebookFriends);
    if (players.length === 0) return;
    // The game server's records bring the network id only; names and pictures come from the
    // network's own records, found again by that id.
    runInAction(() => {
      for (const player of players) {
        const friend = friends.get(player.fbId ?? '');
        if (friend) player.updateFacebookUser(friend);
      }
    });
    await this.store.fetchUserProfiles(accountIdsOf(players));
    const ids = players.map(({ id }) => id);
    // Whoever is in the group from an earlier answer but not in this one leaves it.
    this.store.pruneGroup(UserGroup.FacebookFriends, ids);
  }

  /** The network is another company: it hears of nobody who is too young, or has yet to tell their age. */
  private async ask<Answer>(path: string): Promise<Answer | undefined> {
    const isSamePlayer = samePlayer();
    const isWanted = () => isSamePlayer() && this.loginStore.isLoggedInToFacebook;
    // Ends also when the player leaves or disconnects, or the wait could last forever. As long as
    // no age gate is found, it goes on waiting.
    await when(() => !isWanted() || DependencyContainer.find(ScreenStoreTypes.AgeGate)?.isClear === true);
    // The wait ends for either reason, so the wish is checked once more before anything is sent.
    return isWanted() ? forThisPlayer(this.facebookService.request<Answer>(path)) : undefined;
  }

  /** The client of the social network has reported some failures itself. */
  private logSocialFailure(name: string, error: unknown): void {
    if (!(error as { recorded?: boolean } | null)?.recorded) this.loggingService.error(`UserStore ${name}`, error);
  }
}
