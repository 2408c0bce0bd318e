import { action, computed, observable, observableRef, reaction, runInAction, when } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { isAndroid } from '@/core/build/isAndroid';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { insist } from '@/core/life-cycle/insist';
import { serialisable } from '@/core/model';
import { nativeModule } from '@/core/native/nativeModule';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { RNAuthBridge, SavedSession } from '../identity/RNAuthBridge';
import type { SessionRecord } from '../session/SessionService';
import type { FacebookUser } from './FacebookUser';
import { LoginState, type LoginStateTransition } from './LoginState';
import { SignInAndOut } from './SignInAndOut';

/** How long the start waits for the native part and for the social network. */
const kPatience = 3 * kSecondInMillis;

/** The first version of the platform that has Sign in with Apple. */
const kFirstWithApple = 13;

/** Who is signed in, and the credentials with which the rest of the app speaks to the servers. */
export class LoginStore extends InjectableBase {
  @observable accessor loginState: LoginState = LoginState.LoggedOut;
  /** The last change, to which other stores react; nothing before the first. */
  @observableRef accessor loginStateTransition: LoginStateTransition | undefined;

  /** Sent as `Authorization` to the game server. */
  @serialisable(undefined, { secret: true }) @observable accessor authToken: string | null = null;
  @observable accessor facebookToken: string | null = null;
  /** The player's id on the game server. */
  @serialisable() @observable accessor currentUserId: number | null = null;
  /** Null for a player who is not at the social network; nothing while that is unknown. */
  @serialisable() @observable accessor currentUserFbId: string | null | undefined;
  /** The player's account id. It outlives a sign-out, until another player signs in. */
  @serialisable(undefined, { deviceOwned: true }) @observable accessor currentUserPlid: number | undefined;

  /** The servers have ended the player's session. What the device holds of them stays until somebody signs in. */
  @serialisable(undefined, { deviceOwned: true }) @observable accessor isSessionRefused = false;

  /** The player's id before any sign-in. */
  @observable accessor currentUserAnonymousId: string | undefined;
  /** For push notifications. */
  @observable accessor deviceToken: string | undefined;
  @observable accessor deviceTokenType: string | undefined;

  /** Whether players sign in through the identity service. */
  @observable accessor isVessikEnabled = false;
  @serialisable(undefined, { deviceOwned: true }) @observable accessor isSiwaEnabled = false;
  /** Whether the login screen has its new design. Kept, since the native part may tell only when that screen is there. */
  @serialisable(undefined, { deviceOwned: true }) @observable accessor newCreativeEnabled = false;
  /** Whether the login screen offers Sign in with Apple. */
  @observable accessor shouldShowSiwaAuth = false;
  @observable accessor isAuthDebugEnabled = false;
  /** The native part has told how the login screen is to look. */
  @observable accessor isLookKnown = false;

  /** Resolves once the state follows from what the device has kept. Wait for it before reading the state. */
  loginStateLoaded!: Promise<void>;
  readonly whenLoggedInToHubix = this.once('LoggedInToHubix', () => this.isLoggedInToHubix);
  readonly whenLoggedInToFacebook = this.once('LoggedInToFacebook', () => this.isLoggedInToFacebook);
  readonly whenVessikEnabled = this.once('VessikEnabled', () => this.isVessikEnabled);
  readonly whenSiwaEnabled = this.once('SiwaEnabled', () => this.isSiwaEnabled);
  readonly whenLookKnown = this.once('LookKnown', () => this.isLookKnown);

  /**
   * What must be done while the player is still here. A sign-out calls each of them first, and waits some seconds for
   * those that answer a promise. None may throw.
   */
  readonly beforeSignOut = new Set<() => Promise<unknown> | undefined>();

  private readonly signInAndOut = new SignInAndOut(this);
  private savedSession: SavedSession | undefined;
  private isStateLoaded = false;
  constructor(
    performanceMetricsService = inject(ServiceTypes.PerformanceMetrics),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly facebookService = inject(ServiceTypes.Facebook),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
    private readonly gameService = inject(ServiceTypes.Game),
    private readonly requestFreshnessService = inject(ServiceTypes.RequestFreshness),
    private readonly analyticsStore = inject(DomainStoreTypes.Analytics),
    private readonly identityStore = inject(DomainStoreTypes.VantrelIdentity),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(DomainStoreTypes.Login);
    pyxoService.setPerformanceMetricsService(performanceMetricsService);
    this.awaitDependenciesAndInit([localStorageService, analyticsStore, identityStore]);
  }

  override initDefaultValues(): void {
    const { UpdateVessikPreAuthExperiment } = HybridAppEvents;
    this.eventEmitterService.addListener(UpdateVessikPreAuthExperiment, this.updateVessikPreAuthExperiment);
    this.loginStateLoaded = this.restoreState();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    reaction(() => this.identityStore.vessikUserData.game_account?.player_id, this.forgetOtherAccount);
    this.follow('credentials', () => this.lacksCredentials, this.fetchCredentials);
    const answers = [this.askNativePart('isVessikEnabled'), this.askNativePart('isAuthDebugEnabled')];
    await promiseWithTimeout(Promise.all(answers), kPatience);
  }

  @computed get isLoggedInToHubix(): boolean {
    return this.loginState === LoginState.LoggedIn || this.isLoggedInToFacebook;
  }

  @computed get isLoggedInToFacebook(): boolean {
    return this.loginState === LoginState.LoggedInAndFBConnected;
  }

  @computed get isAttemptingLogin(): boolean {
    return this.loginState === LoginState.AttemptingLogIn;
  }

  /** Takes over the session that the native part has kept: once, at launch, before other stores learn of the state. */
  async bootstrap(session: SavedSession): Promise<void> {
    this.savedSession = session;
    if (!this.isStateLoaded) return this.loginStateLoaded;
    return this.takeSession(session, await this.currentFacebookUser());
  }

  /**
   * Signs the player in. It also resolves when the player has changed their mind, another attempt is under way or
   * somebody is signed in: `isLoggedInToHubix` tells. By e-mail, `prove` has the identity store find out who it is.
   * Screens call `LoginUIStore`, which explains refusals.
   */
  readonly attemptAuthenticationMethod = this.signInAndOut.attemptAuthenticationMethod;
  /** Signs the player out, whatever fails on the way. The native part is told, unless it has asked. */
  readonly attemptLogout = this.signInAndOut.attemptLogout;
  /** Leads to the sign-in a player whose session the servers have ended. Nothing of theirs is lost that waits to be sent. */
  readonly endRefusedSession = this.signInAndOut.endRefusedSession;
  /** Settles once no sign-out is under way. Callers start one and go on, and it would take the next sign-in along. */
  readonly whenSignedOut = this.signInAndOut.whenSignedOut;

  /** Connects the signed-in player to the social network. Without a user it disconnects them. */
  @action setFacebookUser(user?: FacebookUser): void {
    this.currentUserFbId = user?.userID;
    this.updateLoginState(user);
  }

  /** Ends what this device has with the social network. Never fails. */
  async leaveFacebook(): Promise<void> {
    try {
      await this.facebookService.attemptLogout();
    } catch (error) {
      this.loggingService.warn('LoginStore leaveFacebook', error);
    }
  }

  @action setFacebookToken(user?: FacebookUser): void {
    if (!user && this.facebookToken) this.requestFreshnessService.reset();
    this.facebookToken = user?.accessToken ?? null;
    this.loggingService.debug('LoginStore', 'The Facebook login has changed');
    this.pyxoService.setFacebookToken(this.facebookToken);
  }

  @action setPyxoToken(authToken: string | null): void {
    this.authToken = authToken;
    this.loggingService.debug('LoginStore', 'The auth token has changed');
    this.pyxoService.setAuthToken(authToken);
  }

  /** Lets the login screen offer Sign in with Apple, where there is one. */
  async checkAndReRenderIfSiwaAuthIsEnabled(): Promise<void> {
    if (isAndroid() || DeviceInfoService.majorSystemVersion() < kFirstWithApple) return;
    await Promise.all([this.whenVessikEnabled, this.whenSiwaEnabled]);
    runInAction(() => (this.shouldShowSiwaAuth = true));
  }

  /** A late answer counts, too: without the identity service players cannot sign in. */
  private async askNativePart(field: 'isVessikEnabled' | 'isAuthDebugEnabled'): Promise<void> {
    try {
      const isEnabled = await nativeModule<RNAuthBridge>('RNAuthBridge')?.[field]?.();
      runInAction(() => (this[field] = isEnabled ?? false));
    } catch (error) {
      this.loggingService.error(`LoginStore ${field}`, error);
    }
  }

  private once(name: string, condition: () => boolean): Promise<void> {
    return when(condition, { name: `LoginStore.when${name}` });
  }

  /** Never fails: the social network has no say in whether the app starts. */
  private async restoreState(): Promise<void> {
    const [facebookUser] = await Promise.all([this.currentFacebookUser(), this.whenInitialized]);
    if (this.savedSession) {
      await this.takeSession(this.savedSession, facebookUser);
    } else {
      this.setPyxoToken(this.authToken);
      this.updateLoginState(facebookUser);
    }
    this.isStateLoaded = true;
  }

  private async takeSession(session: SavedSession, facebookUser?: FacebookUser): Promise<void> {
    const { userId, authToken } = session;
    const isComplete = Boolean(userId && authToken);
    if (session.isLogoutForced || (!isComplete && this.hasCredentials)) {
      void this.attemptLogout(false);
      return;
    }
    if (userId) await this.localStorageService.switchPlayer(userId);
    runInAction(() => {
      this.setPlayer(userId ?? null, session.facebookUserId, session.playerId);
      if (session.playerId) void this.analyticsStore.setPlayerId(session.playerId);
      this.currentUserAnonymousId = session.anonymousId;
      this.deviceToken = session.deviceToken;
      this.deviceTokenType = session.deviceTokenType;
      this.pyxoService.setRuvid(session.ruvid ?? null);
      this.setPyxoToken(authToken ?? null);
      this.updateLoginState(facebookUser);
    });
    this.setPushNotifParams(session);
  }

  /** Whoever has signed in in the native part has no record here. */
  private readonly fetchCredentials = (isWanted: boolean): void => {
    if (!isWanted) return;
    const { identityStore } = this;
    const attempt = async () => {
      if (identityStore.vessikUserData.game_account) await identityStore.fetchInstallCredentialsFromHubix();
      else await identityStore.initializeVessikUserData(this.authToken!);
      if (this.lacksCredentials) throw new Error('The credentials are unknown');
    };
    void insist(attempt, { isWanted: () => this.lacksCredentials });
  };

  /** Without what was issued to this installation the player can neither connect nor change their address. */
  private get lacksCredentials(): boolean {
    return this.isLoggedInToHubix && !this.identityStore.vessikUserData.install_credentials;
  }

  private setPushNotifParams({ anonymousId, deviceToken, deviceTokenType }: SavedSession): void {
    this.gameService.setPushNotifData(anonymousId, deviceToken, deviceTokenType);
  }

  /** Never fails. Nothing where the social network does not answer in time. */
  currentFacebookUser(): Promise<FacebookUser | undefined> {
    const answer = this.facebookService.currentToken().catch(error => {
      this.loggingService.warn('LoginStore currentFacebookUser', error);
      return undefined;
    });
    return promiseWithTimeout(answer, kPatience);
  }

  /** The server has begun a session for this player. */
  @action beginSession({ id, fb_uid_string, vantrel_account_id }: SessionRecord, facebookUser?: FacebookUser): void {
    this.setPlayer(id, fb_uid_string, vantrel_account_id);
    this.updateLoginState(facebookUser);
  }

  /** In the edition that is being retired the player stays known, so that the new one can take over. */
  @action endSession(isRetiring: boolean): void {
    this.currentUserId = null;
    if (!isRetiring) this.dropCredentials();
    this.changeState(LoginState.LoggedOut);
  }

  private dropCredentials(): void {
    this.setFacebookToken();
    this.pyxoService.setRuvid(null);
    this.setPyxoToken(null);
  }

  private get hasCredentials(): boolean {
    return Boolean(this.currentUserId && this.authToken);
  }

  /**
   * The social network may know another player on this device than the one who is signed in here. It signs that one
   * out.
   */
  @action updateLoginState(facebookUser?: FacebookUser): void {
    const { currentUserFbId, hasCredentials } = this;
    const isTheirs = currentUserFbId === undefined || currentUserFbId === facebookUser?.userID;
    const connectedUser = hasCredentials && isTheirs ? facebookUser : undefined;
    this.setFacebookToken(connectedUser);
    if (facebookUser && !connectedUser) void this.leaveFacebook();
    if (!hasCredentials) {
      // The identity store may hold a player whose sign-in was not completed.
      this.identityStore.beginRecord();
      return this.changeState(LoginState.LoggedOut);
    }
    this.isSessionRefused = false;
    this.changeState(connectedUser ? LoginState.LoggedInAndFBConnected : LoginState.LoggedIn);
  }

  @action changeState(newState: LoginState): void {
    this.loginStateTransition = { newState, oldState: this.loginState };
    this.loginState = newState;
  }

  /** An account id of 0 is none: what is known of the same player stays. */
  private setPlayer(userId: number | null, facebookId: string | null | undefined, accountId = 0): void {
    if (this.currentUserId && this.currentUserId !== userId) this.currentUserPlid = undefined;
    this.currentUserId = userId;
    this.currentUserFbId = facebookId;
    if (accountId > 0) this.currentUserPlid = accountId;
  }

  /** Another player is signing in: from now on nothing is counted or sent under the last one's account. */
  private readonly forgetOtherAccount = action((playerId: string | undefined) => {
    if (playerId && Number(playerId) !== this.currentUserPlid) this.currentUserPlid = undefined;
  });

  private readonly updateVessikPreAuthExperiment = action((payload?: Partial<PreAuthExperiment> | null) => {
    this.isVessikEnabled = payload?.enabled ?? false;
    this.isSiwaEnabled = payload?.siwaEnabled ?? false;
    this.newCreativeEnabled = payload?.newCreativeEnabled ?? false;
    this.isLookKnown = true;
  });
}

type PreAuthExperiment = { enabled: boolean; siwaEnabled: boolean; newCreativeEnabled: boolean };

declare module '@/core/container/Token' {
  interface Bound {
    LoginStore: LoginStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.UpdateVessikPreAuthExperiment]: [experiment: Partial<PreAuthExperiment> | null | undefined];
  }
}
