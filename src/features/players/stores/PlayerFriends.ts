import { action, computed, computedStruct, observable, observableRef, runInAction, when } from 'mobx';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import type { AppLifeCycleStore } from '@/core/life-cycle/AppLifeCycleStore';
import { insist } from '@/core/life-cycle/insist';
import { date, list, serialisable } from '@/core/model';
import { DateUtils } from '@/core/time/DateUtils';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { FacebookService } from '@/net/login/FacebookService';
import type { FacebookUserRecord } from '@/net/login/FacebookUser';
import type { WhirraService } from '@/net/realtime/WhirraService';
import { getCurrentUserPath, getFriendsPath } from '../models/facebookPaths';
import type { CurrentUserModel } from '../models/CurrentUserModel';
import { UserGroup } from '../models/UserGroup';
import type { UserModel } from '../models/UserModel';
import { UserTaxonomy } from '../UserTaxonomy';
import { accountIdsOf, PlayerLookup } from './PlayerLookup';

type SocialUser = { readonly id: string };
type FacebookFriends = { readonly data?: readonly FacebookUserRecord[] };

/** The signed-in player's friends: those of the social network, and whom they have played with lately. */
export abstract class PlayerFriends extends PlayerLookup {
  /** Whether the friends at the social network were asked for since the player connected. */
  @observable accessor fbFriendsLoaded = false;
  /** When the player last saw the badge of new friends. */
  @serialisable(date()) @observableRef accessor friendBadgesSeenDate = TimeUtils.serverDate;
  /** Friends of the social network who have been shown as new. */
  @serialisable(list()) @observableRef accessor friendsPreviouslyBadged: readonly number[] = [];
  /** By the device's calendar. */
  @serialisable(date()) @observableRef accessor lastASNTrackedDate: Date | undefined;
  @observable accessor recentOpponentsUpdatedAtLeastOnce = false;

  /** Resolves once the recent opponents were brought up to date; after a sign-out there is a new one. */
  whenRecentOpponentsUpdated!: Promise<void>;

  protected abstract readonly facebookService: FacebookService;
  protected abstract readonly whirraService: WhirraService;
  protected abstract readonly appLifeCycleStore: AppLifeCycleStore;
  abstract readonly loggedInUser: CurrentUserModel | null;

  @computed get friends(): readonly UserModel[] {
    return [...this.users.values()].filter(user => user.isHumanFriend);
  }

  @computedStruct get friendIds(): readonly number[] {
    return this.friends.map(({ id }) => id);
  }

  @computedStruct get friendPlids(): readonly number[] {
    return accountIdsOf(this.friends);
  }

  /** Friends who play, and have come or come back since the player last looked. */
  @computed get newAndReactFriends(): readonly UserModel[] {
    const isBack = ({ isReact, reactivatedTime = 0 }: UserModel) =>
      isReact && reactivatedTime > this.friendBadgesSeenDate.getTime();
    const isNew = ({ isFacebookFriend, id }: UserModel) =>
      isFacebookFriend && !this.friendsPreviouslyBadged.includes(id);
    return this.friends.filter(friend => this.presenceStore.isActive(friend.id) && (isBack(friend) || isNew(friend)));
  }

  @computed get newAndReactFriendsCount(): number {
    return this.newAndReactFriends.length;
  }

  /** Called when the player leaves the screen that shows them. */
  @action markFriendBadgesSeen(): void {
    const seen = this.newAndReactFriends.map(({ id }) => id);
    if (seen.length === 0) return;
    this.friendsPreviouslyBadged = [...new Set([...this.friendsPreviouslyBadged, ...seen])];
    this.friendBadgesSeenDate = TimeUtils.serverDate;
  }

  /** Asks who of the friends and of the player's club is online. The answer reaches the presence store. */
  async fetchUsersPresence(): Promise<void> {
    const members = [...this.users.values()].filter(({ userGroups }) => userGroups.has(UserGroup.Guilds));
    const ids = [...new Set([...this.friendIds, ...members.map(({ id }) => id)])];
    if (ids.length === 0) return;
    await this.attempt('fetchUsersPresence', () => this.userService.fetchUsersPresence(ids));
  }

  /** Finds the friends at the social network who play. */
  async fetchFacebookFriends(user?: SocialUser): Promise<void> {
    try {
      await this.loginStore.whenLoggedInToFacebook;
      const interval = this.configStore.getNumber('UserMatchingFBIdsFreshnessIntervalInSec');
      await this.loadFacebookFriends(interval, user);
    } catch (error) {
      this.logSocialFailure('fetchFacebookFriends', error);
    }
  }

  /** Takes over how the social network knows the player. */
  async fetchCurrentFacebookUser(): Promise<void> {
    try {
      await this.loginStore.whenLoggedInToFacebook;
      const record = await this.forThisPlayer(this.facebookService.request<FacebookUserRecord>(getCurrentUserPath()));
      if (!record || !this.loginStore.isLoggedInToFacebook) return;
      runInAction(() => this.mergeFacebookUser(this.currentUser, record));
    } catch (error) {
      this.logSocialFailure('fetchCurrentFacebookUser', error);
    }
  }

  /** Called after the player has disconnected. */
  @action clearCurrentFacebookUser(): void {
    this.currentUser.facebookUserModel = undefined;
  }

  /** Counts the player's friends, at most once on each day of the device's calendar. */
  async tryTrackASN(): Promise<void> {
    const { isLoggedInToFacebook } = this.loginStore;
    const today = new Date();
    if (DateUtils.sameCalendarDay(this.lastASNTrackedDate, today)) return;
    runInAction(() => (this.lastASNTrackedDate = today));
    const friendsLoaded = isLoggedInToFacebook && when(() => this.fbFriendsLoaded);
    const isKnown = Promise.all([this.whenRecentOpponentsUpdated, friendsLoaded]);
    if (!(await this.forThisPlayer(isKnown))) return;
    UserTaxonomy.trackASN(this.friends, isLoggedInToFacebook, Boolean(this.loggedInUser?.facebookUserModel));
  }

  /** Part of `init`, once the player's friends of last time are back. */
  protected followFriends(): void {
    const isConnected = () => this.loginStore.isLoggedInToFacebook;
    this.follow('isLoggedInToFacebook', isConnected, this.handleFacebook);
    this.whirraService.registerPresenceListener({ object: this, onPresenceChanged: this.handlePresence });
    this.follow(
      'friendPlids',
      () => this.friendPlids,
      ids => void this.whirraService.addFriends(ids),
    );
    const isHere = () => this.appLifeCycleStore.appState === ApplicationState.Active && this.loggedInUser !== null;
    this.follow('tryTrackASN', isHere, isNow => isNow && void this.tryTrackASN());
  }

  private readonly handleFacebook = async (isConnected: boolean): Promise<void> => {
    if (!isConnected) return this.forgetFacebookFriends();
    const isSamePlayer = this.localStorageService.samePlayer();
    const isWanted = () => this.loginStore.isLoggedInToFacebook && isSamePlayer();
    const onFailure = (error: unknown) => this.logSocialFailure('fetchFacebookFriends', error);
    await Promise.all([
      this.fetchCurrentFacebookUser(),
      insist(() => this.loadFacebookFriends(0), { isWanted, onFailure }),
    ]);
    if (isWanted()) runInAction(() => (this.fbFriendsLoaded = true));
  };

  @action private forgetFacebookFriends(): void {
    this.fbFriendsLoaded = false;
    for (const user of this.users.values()) user.facebookUserModel = undefined;
    this.pruneGroup(UserGroup.FacebookFriends, []);
  }

  private async loadFacebookFriends(
    freshnessInterval: number,
    user: SocialUser = { id: this.loginStore.currentUserFbId ?? '' },
  ): Promise<void> {
    const request = this.facebookService.request<FacebookFriends>(getFriendsPath(user.id));
    const friends = new Map((await this.forThisPlayer(request))?.data?.map(friend => [friend.id, friend]));
    if (friends.size === 0) return;
    const records = await this.userService.fetchUsersMatchingFbIds([...friends.keys()], freshnessInterval);
    if (!this.isList('matchingFbIds', records) || !this.loginStore.isLoggedInToFacebook) return;
    const players = this.mergeUserResponses(records, UserGroup.FacebookFriends);
    if (players.length === 0) return;
    runInAction(() => {
      for (const player of players) {
        const friend = friends.get(player.fbId ?? '');
        if (friend) this.mergeFacebookUser(player, friend);
      }
    });
    await this.fetchUserProfiles(accountIdsOf(players));
    const ids = players.map(({ id }) => id);
    this.pruneGroup(UserGroup.FacebookFriends, ids);
  }

  /** A player who leaves needs no update: the time when they were last seen stays as it is. */
  private readonly handlePresence = action((accountId: number, isOnline: boolean): void => {
    const user = isOnline ? this.getUserByPlid(accountId) : undefined;
    if (user) this.presenceStore.updateLastOnlineTime(user.id, TimeUtils.serverTime);
  });

  /** The client of the social network has reported some failures itself. */
  private logSocialFailure(name: string, error: unknown): void {
    if (!(error as { recorded?: boolean } | null)?.recorded) this.loggingService.error(`UserStore ${name}`, error);
  }
}
