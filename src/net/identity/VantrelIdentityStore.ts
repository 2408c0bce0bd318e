import { action, observable, observableRef, runInAction } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { object, serialisable } from '@/core/model';
import { nativeModule } from '@/core/native/nativeModule';
import { HubixSNID } from '@/core/servers/socialNetworkIds';
import { LocUtils } from '@/core/text/LocUtils';
import type { FacebookUser } from '../login/FacebookUser';
import { HttpStatusCodes } from '../request/HttpStatusCodes';
import type { SessionRecord } from '../session/SessionService';
import { authErrorText } from './authErrorText';
import type { RNAuthBridge } from './RNAuthBridge';
import type { RNVessikSsoBridge } from './RNVessikSsoBridge';
import { ivraCustomAttributes, kNoCredentials, TokenRenewals } from './TokenRenewals';
import { VantrelIdentityLoginType, type VantrelIdentityLogin } from './VantrelIdentityLogin';
import type { CreateAccountRequest, VessikAnswer } from './VantrelIdentityService';
import { VessikAccountStatus } from './VessikAccountStatus';
import { isVessikError, VessikError } from './VessikError';
import { VessikUserData, type InstallCredentials } from './VessikUserData';

const kTag = 'VantrelIdentityStore';

/** Logins that bring their proof: one answer tells what is known of them. */
const kProvenLogins: readonly VantrelIdentityLoginType[] = [
  VantrelIdentityLoginType.EmailAuthcode,
  VantrelIdentityLoginType.FB,
  VantrelIdentityLoginType.SSO,
  VantrelIdentityLoginType.SIWA,
  VantrelIdentityLoginType.PASSWORD,
];

const unverified = (address: string): VantrelIdentityLogin => ({
  id: address,
  type: VantrelIdentityLoginType.EmailUnverified,
});

/**
 * The player's account across the maker's games: looked up, recovered, created, given further logins and renewed. An
 * answer goes into the record for which it was asked. After a sign-out that record is no longer used.
 */
export class VantrelIdentityStore extends InjectableBase {
  /** With them the identity service chooses its experiments. */
  static readonly ivraCustomAttributes = ivraCustomAttributes;
  static readonly buildAuthErrorMessage = authErrorText;

  @serialisable(object(VessikUserData), { secret: true })
  @observableRef
  accessor vessikUserData = new VessikUserData();

  /** Whether the address that was looked up last may sign in with a password. */
  @observable accessor hasPassword = false;

  private readonly renewals = new TokenRenewals(this);

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly identityService = inject(ServiceTypes.VantrelIdentity),
    private readonly sessionService = inject(ServiceTypes.Session),
    private readonly userService = inject(ServiceTypes.User),
  ) {
    super(DomainStoreTypes.VantrelIdentity);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  @action override forgetPlayer(): void {
    this.hasPassword = false;
  }

  /** Whether a login leads to an account. For an address it also finds out about its password. */
  async canRecoverAccount(login: VantrelIdentityLogin): Promise<VessikAccountStatus> {
    runInAction(() => (this.hasPassword = false));
    return kProvenLogins.includes(login.type) ? this.lookUpProven(login) : this.lookUpNamed(login);
  }

  /** Begins a new record for the next player, so that nothing of two players meets in one. */
  @action beginRecord(): VessikUserData {
    return (this.vessikUserData = new VessikUserData());
  }

  async recoverAccount(login: VantrelIdentityLogin): Promise<void> {
    const vessikUserData = this.beginRecord();
    const answer = await this.identityService.recover({ locale: LocUtils.getCurrentLocaleCountryCode(), login });
    vessikUserData.update(answer?.data);
  }

  async createAccount(request: CreateAccountRequest): Promise<VessikAnswer | undefined> {
    const vessikUserData = this.beginRecord();
    const answer = await this.identityService.create({ locale: LocUtils.getCurrentLocaleCountryCode(), ...request });
    vessikUserData.update(answer?.data);
    return answer;
  }

  /**
   * Signs the player in to the game server, with the token that the request layer holds, and to the native part.
   * Answers nothing if the player signs out meanwhile.
   */
  async createHubixSessionAndLoginToNative(facebookUser?: FacebookUser): Promise<SessionRecord | undefined> {
    const operation = 'createHubixSessionAndLoginToNative';
    if (!this.vessikUserData.user_account) return this.throwError(operation, 'vessikUserData is not populated');
    const session = await this.sessionService.create();
    const authBridge = nativeModule<RNAuthBridge>('RNAuthBridge');
    if (!session || !authBridge) return session;
    if (!(await this.loginToNative(authBridge, session, facebookUser))) {
      return this.throwError(operation, 'failed to login to native');
    }
    const identity = JSON.stringify(this.vessikUserData);
    await nativeModule<RNVessikSsoBridge>('RNVessikSsoBridge')?.setSsoToken?.(identity);
    return session;
  }

  /** Names a new address, to which a code is sent. */
  async updateEmail(address: string): Promise<void> {
    const install_credentials = this.credentialsFor('updateEmail');
    await this.identityService.updateEmail({ install_credentials, login: unverified(address) });
  }

  async confirmEmailUpdate(address: string, code: string): Promise<void> {
    const { vessikUserData } = this;
    const install_credentials = this.credentialsFor('confirmEmailUpdate');
    const login = { id: address, secret: code, type: VantrelIdentityLoginType.EmailAuthcode };
    const answer = await this.identityService.confirmEmailUpdate({ install_credentials, login });
    vessikUserData.update(answer?.data);
  }

  async attachFacebook({ userID, accessToken }: FacebookUser): Promise<void> {
    const install_credentials = this.credentialsFor('attachFacebook');
    await this.attach({
      install_credentials,
      login: { id: userID, secret: accessToken, type: VantrelIdentityLoginType.FB },
    });
  }

  async attachUnverifiedEmail(address: string): Promise<void> {
    const install_credentials = this.credentialsFor('attachUnverifiedEmail');
    const custom_attributes = VantrelIdentityStore.ivraCustomAttributes;
    await this.attach({ custom_attributes, install_credentials, login: unverified(address) });
  }

  async doesUserEmailAccountExist(address: string): Promise<boolean> {
    const answer = await this.identityService.userExists({ login: unverified(address) });
    return answer?.data?.user_account_exists ?? false;
  }

  /** Forgets the identity, here and for the maker's other games. */
  async handleLogout(): Promise<void> {
    const accountId = this.vessikUserData.user_account?.id;
    this.beginRecord();
    if (accountId) await nativeModule<RNVessikSsoBridge>('RNVessikSsoBridge')?.deleteSsoToken?.(accountId);
  }

  readonly refreshToken = this.renewals.refreshToken;
  readonly fetchInfo = this.renewals.fetchInfo;

  /** Fills the record of a player of whom only a token is known. Never fails. */
  async initializeVessikUserData(token: string): Promise<void> {
    const { vessikUserData } = this;
    try {
      const install_credentials =
        vessikUserData.install_credentials ?? (await this.fetchHubixTokens())?.game_token?.install_credentials;
      if (!install_credentials || vessikUserData.game_account) return;
      await this.renewals.takeTurn(vessikUserData, async () => {
        const answer = await this.identityService.refreshToken({ install_credentials, token });
        return { data: { install_credentials, ...answer?.data } };
      });
    } catch (error) {
      this.loggingService.warn(`${kTag} initializeVessikUserData`, error);
    }
  }

  /** Never fails. */
  async fetchInstallCredentialsFromHubix(): Promise<void> {
    const { vessikUserData } = this;
    try {
      const install_credentials = (await this.fetchHubixTokens())?.network_token?.install_credentials;
      if (install_credentials) vessikUserData.update({ install_credentials });
    } catch (error) {
      this.loggingService.error(`${kTag}.fetchInstallCredentialsFromHubix`, error);
    }
  }

  private async lookUpProven(login: VantrelIdentityLogin): Promise<VessikAccountStatus> {
    try {
      const answer = await this.identityService.info({ login, network_app_id: AppInfoService.appId() });
      return answer?.data?.game_account ? VessikAccountStatus.GameAccountExists : VessikAccountStatus.UserAccountExists;
    } catch (error) {
      const { status } = (error as { response?: { status?: number } }).response ?? {};
      const isNotFound =
        status === HttpStatusCodes.BadRequest400 && isVessikError(error, VessikError.UserAccountNotFound);
      if (isNotFound) return VessikAccountStatus.NotFound;
      throw error;
    }
  }

  private async lookUpNamed(login: VantrelIdentityLogin): Promise<VessikAccountStatus> {
    const known = (await this.identityService.userExists({ login }))?.data;
    if (!known?.user_account_exists) return VessikAccountStatus.NotFound;
    if (known.recovery_options?.includes(VantrelIdentityLoginType.EmailPassword)) {
      runInAction(() => (this.hasPassword = true));
    }
    const accounts = (await this.identityService.getGameAccounts({ logins: [login] }))?.data;
    return accounts?.[0]?.player_id ? VessikAccountStatus.GameAccountExists : VessikAccountStatus.UserAccountExists;
  }

  private async loginToNative(authBridge: Partial<RNAuthBridge>, session: SessionRecord, facebookUser?: FacebookUser) {
    const { user_account, game_account, vessik_token, encodedVessikToken } = this.vessikUserData;
    return authBridge.handleUserLoginFromRN?.(
      session.id,
      game_account?.player_id,
      user_account?.email?.id,
      encodedVessikToken,
      Number(vessik_token?.expires_at),
      facebookUser?.userID ?? session.fb_uid_string,
      session.facebook_name,
      facebookUser?.accessToken,
    );
  }

  private async attach(request: Omit<Parameters<typeof this.identityService.attach>[0], 'locale'>): Promise<void> {
    const { vessikUserData } = this;
    const answer = await this.identityService.attach({ locale: LocUtils.getCurrentLocaleCountryCode(), ...request });
    vessikUserData.update(answer?.data);
  }

  private fetchHubixTokens() {
    return this.userService.token(AppInfoService.masterAppId(), [HubixSNID]);
  }

  private credentialsFor(operation: string): InstallCredentials {
    return this.vessikUserData.install_credentials ?? this.throwError(operation, kNoCredentials);
  }

  private throwError(operation: string, message: string): never {
    this.loggingService.error(`${kTag} ${operation}`, message);
    throw new Error(message);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    VantrelIdentityStore: VantrelIdentityStore;
  }
}
