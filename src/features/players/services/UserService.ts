import { AppInfoService } from '@/core/build/AppInfoService';
import { inject } from '@/core/container/inject';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import { kHourInSeconds } from '@/core/time/TimeConstants';
import type { LocaleCode } from '@/core/text/LocaleCode';
import type { InstallCredentials } from '@/net/identity/VessikUserData';
import type { PyxoRequest } from '@/net/request/PyxoRequest';
import { requestPath } from '@/net/request/requestPath';

type IssuedTokens = {
  readonly game_token?: { readonly install_credentials?: InstallCredentials };
  readonly network_token?: { readonly install_credentials?: InstallCredentials };
};

/** By game type where it differs from game to game. */
export type UserRecord = {
  readonly id: number;
  readonly vantrel_account_id?: number;
  readonly name?: string;
  readonly created_at?: string;
  readonly user_locales?: Readonly<Record<string, LocaleCode>>;
  readonly user_enabled_locales?: Readonly<Record<string, readonly LocaleCode[]>>;
  readonly reactivated_times?: Readonly<Record<string, string>>;
};
const kUserFields = 'id,vantrel_account_id,name,created_at,user_locales,user_enabled_locales,reactivated_times';

/** What signing in asks of the game server's player accounts. */
export class UserService {
  /** Nothing asks for challenges yet. */
  challengeUsesCustomRetryPolicy = false;

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {}

  setChallengeUseCustomRetryPolicy(isCustom: boolean): void {
    this.challengeUsesCustomRetryPolicy = isCustom;
  }

  /** Announces who is about to sign in, so that the server can move an old account over. */
  preAuthMigration(data: { readonly fbid: string } | { readonly email: string }): Promise<unknown> {
    return this.ask('preAuthMigration', 'post', {
      method: 'users/pre_auth_migration',
      data,
      freshnessInterval: kHourInSeconds,
      usePublicAuthentication: true,
    });
  }

  async token(gameId: string, snids: readonly string[]): Promise<IssuedTokens | null> {
    const params = { coerce_game_id: gameId, snids: snids.join() };
    const tokens = await this.ask<IssuedTokens>('token', 'get', {
      method: 'users/token',
      params,
      freshnessInterval: 0,
    });
    this.loggingService.info('UserService', 'Fetched the tokens');
    return tokens;
  }

  async fetchUsersMatchingHubixIds(ids: readonly number[]): Promise<readonly UserRecord[]> {
    const params = { any_game_type: 0, fields: kUserFields, hubix_ids: ids.join() };
    const request = { method: 'users/matching_hubixids', params, retryPolicy: RetryPolicy.None };
    return (await this.ask<readonly UserRecord[]>('fetchUsersMatchingHubixIds', 'get', request)) ?? [];
  }

  async updateUser(user: object, id: number): Promise<void> {
    const request = { method: requestPath`users/${id}`, data: { user }, retryPolicy: RetryPolicy.None };
    await this.ask('updateUserSettings', 'put', request);
  }

  private async ask<Data>(name: string, verb: 'get' | 'post' | 'put', request: PyxoRequest): Promise<Data | null> {
    const service = AppInfoService.hubixServer();
    try {
      const response = await this.pyxoService[verb]<Data>({
        service,
        retryPolicy: RetryPolicy.Exponential,
        ...request,
      });
      return response ? response.data : null;
    } catch (error) {
      this.loggingService.error(`UserService ${name}`, error);
      throw error;
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    UserService: UserService;
  }
}
