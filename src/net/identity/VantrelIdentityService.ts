import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import type { PyxoRequest } from '../request/PyxoRequest';
import { requestPath } from '../request/requestPath';
import type { VantrelIdentityLogin, VantrelIdentityLoginType } from './VantrelIdentityLogin';
import { isVessikError, VessikError, vessikErrorDataOf } from './VessikError';
import type { InstallCredentials, VessikPayload } from './VessikUserData';

/** Every answer of the identity service wraps what it tells. */
export type VessikAnswer<Payload = VessikPayload> = { readonly data?: Payload };

type WithLogin = { readonly login: VantrelIdentityLogin };
type WithCredentials = { readonly install_credentials: InstallCredentials };
type CustomAttributes = { readonly custom_attributes?: object };

export type CreateAccountRequest = WithLogin & { readonly security_challenge_login?: VantrelIdentityLogin };
type RefreshTokenRequest = WithCredentials &
  CustomAttributes & { readonly token?: string; readonly security_challenge_login?: VantrelIdentityLogin };
type AuthCodeRequest = WithLogin & {
  readonly locale: string;
  /** The player asks again. */
  readonly resend: boolean;
  readonly context?: 'VERIFY';
};

type Verb = 'get' | 'post' | 'put';
type Call = {
  readonly name: string;
  readonly verb: Verb;
  readonly path: string;
  readonly version?: 'v2' | 'v3';
  /** Refusals that the caller deals with. They are not logged. */
  readonly expected?: readonly VessikError[];
} & Pick<PyxoRequest, 'data' | 'freshnessInterval' | 'usePublicAuthentication' | 'additionalHeaders'>;

/**
 * The client of the identity service, which owns the players' accounts across the maker's games. Every operation
 * answers the response body, or nothing when nothing was sent; failures reach the caller as they are.
 */
export class VantrelIdentityService {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {}

  create(data: CreateAccountRequest & { readonly locale: string }) {
    const expected = [VessikError.SecurityChallenge, VessikError.InvalidEmailAddress];
    return this.call({ name: 'create', verb: 'post', path: 'account/create', data, expected });
  }

  attach(data: WithCredentials & WithLogin & CustomAttributes & { readonly locale: string }) {
    const expected = [VessikError.InvalidEmailAddress];
    return this.callAsInstallation({ name: 'attach', verb: 'put', path: 'account/attach', data, expected });
  }

  recover(data: WithLogin & { readonly locale: string }) {
    const expected = [VessikError.CodeInvalid, VessikError.PasswordInvalid, VessikError.InvalidRecoverOperation];
    return this.call({ name: 'recover', verb: 'post', path: 'account/recover', data, expected });
  }

  info(data: WithLogin & { readonly network_app_id: string }) {
    const expected = [VessikError.UserAccountNotFound];
    return this.call({ name: 'info', verb: 'put', path: 'account/info', data, expected });
  }

  userExists(data: WithLogin) {
    type Payload = {
      readonly user_account_exists?: boolean;
      readonly recovery_options?: readonly VantrelIdentityLoginType[];
    };
    const expected = [VessikError.InvalidEmailAddress];
    return this.call<Payload>({ name: 'userExists', verb: 'put', path: 'user_account/exists', data, expected });
  }

  updateEmail(data: WithCredentials & WithLogin) {
    const expected = [VessikError.UserExistsAlready, VessikError.InvalidEmailAddress];
    const path = 'user_account/email/update';
    return this.callAsInstallation({ name: 'updateEmail', verb: 'put', path, data, expected });
  }

  confirmEmailUpdate(data: WithCredentials & WithLogin) {
    const expected = [VessikError.CodeInvalid];
    const path = 'user_account/email/confirm_update';
    return this.callAsInstallation({ name: 'confirmEmailUpdate', verb: 'post', path, data, expected });
  }

  /** Has a code of six digits sent to an address. */
  requestAuthCode(data: AuthCodeRequest) {
    const expected = [VessikError.ExceededRateLimit, VessikError.UserAccountUndeliverableEmailAddress];
    const how = { version: 'v3', usePublicAuthentication: true, expected } as const;
    return this.call({ name: 'requestAuthCode', verb: 'post', path: 'auth_code/request', data, ...how });
  }

  refreshToken(data: RefreshTokenRequest) {
    const how = { usePublicAuthentication: true };
    return this.call({ name: 'refreshToken', verb: 'post', path: 'token/refresh/v2', data, ...how });
  }

  getGameAccounts(data: { readonly logins: readonly VantrelIdentityLogin[] }) {
    type Payload = readonly { readonly player_id?: string }[];
    return this.call<Payload>({ name: 'getGameAccounts', verb: 'post', path: 'accounts', data });
  }

  getFacebookPLIDByGameAccount(gameAccountId: string | number) {
    const path = requestPath`account/${gameAccountId}/facebook_plid`;
    return this.call<unknown>({ name: 'getFacebookPLIDByGameAccount', verb: 'get', path, freshnessInterval: 0 });
  }

  getServiceDefaults(version: Call['version'] = 'v2') {
    return {
      params: {},
      retryPolicy: RetryPolicy.Exponential,
      service: `vessik/${version}/app/${AppInfoService.masterAppId()}`,
    } satisfies Partial<PyxoRequest>;
  }

  /** For calls in the name of this installation. Only the production server has issued its credentials. */
  private async callAsInstallation(call: Call & { readonly data: WithCredentials }) {
    if (!AppInfoService.isHubixProduction()) return undefined;
    const additionalHeaders = { 'vessik-acc-creds-id': call.data.install_credentials.id };
    return this.call({ ...call, additionalHeaders });
  }

  private async call<Payload = VessikPayload>(call: Call): Promise<VessikAnswer<Payload> | undefined> {
    const { name, verb, path, version, expected = [], ...request } = call;
    this.loggingService.info('VantrelIdentityService', `${name} request`);
    try {
      const response = await this.pyxoService[verb]<VessikAnswer<Payload>>({
        ...request,
        ...this.getServiceDefaults(version),
        method: path,
        acceptedErrorCodes: expected.map(({ statusCode }) => statusCode),
      });
      this.loggingService.info('VantrelIdentityService', `${name} response`);
      return response ? response.data : undefined;
    } catch (error) {
      this.logFailure(call, error);
      throw error;
    }
  }

  /** A refusal by its status and category alone: what else the answer holds may name the player. */
  errorToMessage(error: unknown): string {
    const { status } = (error as { response?: { status?: number } } | undefined)?.response ?? {};
    return [status, vessikErrorDataOf(error)?.category].filter(Boolean).join(' ');
  }

  private logFailure({ name, expected = [] }: Call, error: unknown): void {
    const text = this.errorToMessage(error);
    const isOffline = name === 'refreshToken' && !text;
    if (isOffline || isVessikError(error, ...expected)) return;
    this.loggingService.error(`VantrelIdentityService ${name}`, text);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    VantrelIdentityService: VantrelIdentityService;
  }
}
