import { computed, observableRef, reaction, runInAction, when } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { inject } from '@/core/container/inject';
import { InjectableBase } from '@/core/container/InjectableBase';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { object, serialisable } from '@/core/model';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { CurrentUserModel } from '../models/CurrentUserModel';
import type { UserRecord } from '../services/UserService';

/** Knows one player: the one who is signed in. */
export class UserStore extends InjectableBase {
  @serialisable(object(CurrentUserModel)) @observableRef accessor currentUser = new CurrentUserModel();

  /** Resolves once the signed-in player's record is here; after a sign-out there is a new one. */
  whenLoggedInUser!: Promise<void>;

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly userService = inject(ServiceTypes.User),
    private readonly loginStore = inject(DomainStoreTypes.Login),
  ) {
    super(DomainStoreTypes.User);
    this.awaitDependenciesAndInit([localStorageService, loginStore]);
  }

  override initDefaultValues(): void {
    this.awaitPlayer();
  }

  override async init(): Promise<void> {
    await this.loginStore.loginStateLoaded;
    await this.localStorageService.hydrate(this.name, this);
    this.markInitialized();
    const isSignedIn = () => this.loginStore.isLoggedInToHubix;
    reaction(isSignedIn, this.handleSignIn, { name: 'UserStore.isLoggedInToHubix', fireImmediately: true });
    const accountId = () => this.loggedInUser?.vantrel_account_id || null;
    reaction(accountId, this.announcePlayer, { name: 'UserStore.isLoggedIn', fireImmediately: true });
  }

  @computed get loggedInUser(): CurrentUserModel | null {
    const { isLoggedInToHubix, currentUserId } = this.loginStore;
    return isLoggedInToHubix && this.currentUser.id === currentUserId ? this.currentUser : null;
  }

  getUserByPlid(accountId: number): CurrentUserModel | undefined {
    const { loggedInUser } = this;
    return loggedInUser?.vantrel_account_id === accountId ? loggedInUser : undefined;
  }

  /** Changes the player's settings on the server. Answers the new record, or nothing after a failure. */
  async updateCurrentUserFields(fields: object): Promise<CurrentUserModel | undefined> {
    try {
      await this.userService.updateUser(fields, this.currentUser.id);
      await this.loadPlayer();
      return this.currentUser;
    } catch (error) {
      this.loggingService.error('UserStore updateFields', error);
      return undefined;
    }
  }

  /** Nothing of the social network is kept with a player yet. */
  clearCurrentFacebookUser(): void {}

  private awaitPlayer(): void {
    this.whenLoggedInUser = when(() => this.loggedInUser !== null, { name: 'UserStore.whenLoggedInUser' });
  }

  private readonly handleSignIn = (isSignedIn: boolean): void => {
    if (!isSignedIn) return this.awaitPlayer();
    this.localStorageService.logInitialBlobSizes();
    void this.loadInitialData();
  };

  /** Links, notifications and popups wait for the player's record: one failure must not hold them for a whole session. */
  private async loadInitialData(retryDelay = 5 * kSecondInMillis): Promise<void> {
    try {
      await this.loadPlayer();
    } catch (error) {
      this.loggingService.warn('UserStore loadInitialData', error);
      const isMissing = () => this.loginStore.isLoggedInToHubix && !this.loggedInUser;
      setTimeout(() => isMissing() && void this.loadInitialData(2 * retryDelay), retryDelay);
    }
  }

  private async loadPlayer(): Promise<void> {
    const { currentUserId } = this.loginStore;
    if (!currentUserId) return;
    const [record] = await this.userService.fetchUsersMatchingHubixIds([currentUserId]);
    if (record) runInAction(() => (this.currentUser = playerOf(record)));
  }

  private readonly announcePlayer = (accountId: number | null): void => {
    this.loggingService.setPlayerId(accountId);
    void DependencyContainer.find(DomainStoreTypes.Analytics)?.setPlayerId(accountId);
  };
}

const playerOf = (record: UserRecord): CurrentUserModel => {
  const game = AppInfoService.gameType();
  const returned = record.reactivated_times?.[game];
  return CurrentUserModel.fromJson({
    ...record,
    defaultLocale: record.user_locales?.[game],
    enabledLocales: record.user_enabled_locales?.[game],
    reactivatedTime: returned && Date.parse(returned),
  });
};

declare module '@/core/container/Token' {
  interface Bound {
    UserStore: UserStore;
  }
}
