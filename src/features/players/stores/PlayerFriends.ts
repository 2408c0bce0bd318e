import { action, computed, computedStruct, runInAction, when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, follow, inject, ServiceTypes } from '@/core/container';
import { staysFor } from '@/core/life-cycle/samePlayer';
import { Told } from '@/core/life-cycle/Told';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { DateUtils } from '@/core/time/DateUtils';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { UserGroup } from '../models/UserGroup';
import type { UserModel } from '../models/UserModel';
import { UserTaxonomy } from '../UserTaxonomy';
import { accountIdsOf } from './accountIdsOf';
import type { PlayerLookup } from './PlayerLookup';
import { PlayerPart } from './PlayerPart';
import type { UserStore } from './UserStore';

/** Players count as online for ten minutes: the next answer comes before the last one is too old. */
const kPresencePeriod = 5 * kMinuteInMillis;

/** Knows which friends are new, back or online, and whom the player has met lately. */
export class PlayerFriends extends PlayerPart {
  private readonly userService = inject(ServiceTypes.User);
  private readonly loginStore = inject(DomainStoreTypes.Login);
  private readonly presenceStore = inject(DomainStoreTypes.Presence);
  private readonly configStore = inject(DomainStoreTypes.Config);
  /** Whether the records of the recent opponents are here. */
  private readonly recentOpponents = new Told({
    ask: () => this.loadRecentOpponents(),
    onFailure: error => this.loggingService.error('UserStore updateRecentOpponents', error),
  });

  constructor(
    store: UserStore,
    private readonly lookup: PlayerLookup,
  ) {
    super(store);
  }

  forgetPlayer(): void {
    this.recentOpponents.forget();
  }

  @computedStruct get friendIds(): readonly number[] {
    return this.store.friends.map(({ id }) => id);
  }

  @computedStruct get friendPlids(): readonly number[] {
    return accountIdsOf(this.store.friends);
  }

  /** Friends who play, and have come or come back since the player last looked. */
  @computed get newAndReactFriends(): readonly UserModel[] {
    const { friendBadgesSeenDate, friends, friendsPreviouslyBadged } = this.store;
    const isBack = ({ isReact, reactivatedTime = 0 }: UserModel) =>
      isReact && reactivatedTime > friendBadgesSeenDate.getTime();
    const isNew = ({ isFacebookFriend, id }: UserModel) => isFacebookFriend && !friendsPreviouslyBadged.includes(id);
    return friends.filter(friend => this.presenceStore.isActive(friend.id) && (isBack(friend) || isNew(friend)));
  }

  @computed get newAndReactFriendsCount(): number {
    return this.newAndReactFriends.length;
  }

  /** Called when the player leaves the screen that shows them. */
  readonly markFriendBadgesSeen = action((): void => {
    const seen = this.newAndReactFriends.map(({ id }) => id);
    if (seen.length === 0) return;
    this.store.friendsPreviouslyBadged = [...new Set([...this.store.friendsPreviouslyBadged, ...seen])];
    this.store.friendBadgesSeenDate = TimeUtils.serverDate;
  });

  /** The friends, and the members of the player's club. */
  @computedStruct private get companions(): readonly number[] {
    const members = [...this.store.users.values()].filter(({ userGroups }) => userGroups.has(UserGroup.Guilds));
    return [...new Set([...this.friendIds, ...members.map(({ id }) => id)])];
  }

  /** Asks who of them is online. The answer reaches the presence store. */
  readonly fetchUsersPresence = async (): Promise<void> => {
    const { companions } = this;
    if (companions.length === 0) return;
    await this.attempt('fetchUsersPresence', () => this.userService.fetchUsersPresence(companions));
  };

  /** For `useFocusEffect` of a screen that shows who is online. */
  readonly watchPresence = (): (() => void) => {
    let timer: ReturnType<typeof setInterval> | undefined;
    const stop = follow('PlayerFriends.watchPresence', this.askedCompanions, ids => {
      clearInterval(timer);
      if (!ids) return;
      void this.fetchUsersPresence();
      timer = setInterval(this.fetchUsersPresence, kPresencePeriod);
    });
    return () => {
      stop();
      clearInterval(timer);
    };
  };

  /** Nothing while the server cannot be asked, or the player is away. */
  private readonly askedCompanions = (): readonly number[] | undefined => {
    const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
    const isHere = DependencyContainer.get(DomainStoreTypes.AppLifeCycle).appState === ApplicationState.Active;
    return isHere && isOnline && this.store.loggedInUser ? this.companions : undefined;
  };

  /** A player who leaves needs no update: the time when they were last seen stays as it is. */
  readonly handlePresence = action((accountId: number, isOnline: boolean): void => {
    const user = isOnline ? this.store.getUserByPlid(accountId) : undefined;
    if (user) this.presenceStore.updateLastOnlineTime(user.id, TimeUtils.serverTime);
  });

  /** Counts the player's friends, at most once on each day of the device's calendar. */
  readonly tryTrackASN = async (): Promise<void> => {
    const { store } = this;
    const { isLoggedInToFacebook } = this.loginStore;
    const today = new Date();
    if (DateUtils.sameCalendarDay(store.lastASNTrackedDate, today)) return;
    runInAction(() => (store.lastASNTrackedDate = today));
    const friendsLoaded = isLoggedInToFacebook && when(() => store.fbFriendsLoaded);
    const isKnown = Promise.all([store.whenRecentOpponentsUpdated, friendsLoaded]);
    if (!(await staysFor(isKnown))) return;
    UserTaxonomy.trackASN(store.friends, isLoggedInToFacebook, Boolean(store.loggedInUser?.facebookUserModel));
  };

  /** The player's own record has just told who their recent opponents are. Settles after the first attempt. */
  async updateRecentOpponents(): Promise<void> {
    const { store } = this;
    const { RecentOpponents } = UserGroup;
    const ids = this.recentOpponentIds;
    runInAction(() => {
      const known = store.getUsers(ids).flatMap(user => (user.vantrel_account_id && user.profile ? user.id : []));
      store.getOrAddUsers(known, RecentOpponents);
      store.pruneGroup(RecentOpponents, ids);
    });
    if (await staysFor(this.recentOpponents.refresh())) this.markRecentOpponentsUpdated();
  }

  private get recentOpponentIds(): readonly number[] {
    return Object.keys(this.store.currentUser.recent_opponents)
      .map(Number)
      .filter(id => id > 0);
  }

  private async loadRecentOpponents(): Promise<void> {
    const freshness = this.configStore.getNumber('UserMatchingHubixIdsFreshnessIntervalInSec');
    await this.lookup.loadPlayers(this.recentOpponentIds, UserGroup.RecentOpponents, freshness);
  }

  @action markRecentOpponentsUpdated(): void {
    this.store.recentOpponentsUpdatedAtLeastOnce = true;
  }
}
