import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { kMinuteInSeconds } from '@/core/time/TimeConstants';
import { AuthTaxonomy } from '../login/AuthTaxonomy';
import type { RequestFailure } from '../request/RequestFailure';
import type { VantrelIdentityLogin } from './VantrelIdentityLogin';
import type { VessikAnswer } from './VantrelIdentityService';
import type { VantrelIdentityStore } from './VantrelIdentityStore';
import { isVessikError, VessikError, vessikErrorDataOf } from './VessikError';
import type { VessikPayload, VessikUserData } from './VessikUserData';

const kTag = 'VantrelIdentityStore';
export const kNoCredentials = 'install_credentials not found';

export const ivraCustomAttributes = { app_id: AppInfoService.appId() };

/** Renews the token with which the identity service knows the player. Each answer also tells of their account. */
export class TokenRenewals {
  private last: Promise<unknown> = Promise.resolve();
  private plain: Promise<VessikPayload | undefined> | undefined;

  constructor(
    private readonly store: VantrelIdentityStore,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly identityService = inject(ServiceTypes.VantrelIdentity),
    private readonly requestFreshnessService = inject(ServiceTypes.RequestFreshness),
  ) {}

  /**
   * Fails only when the player has to do something: a security challenge, or signing in anew. Calls that come meanwhile
   * get the same token.
   */
  readonly refreshToken = (token?: string, challenge?: VantrelIdentityLogin): Promise<VessikPayload | undefined> => {
    if (token || challenge) return this.renew(token, challenge);
    this.plain ??= this.renew().finally(() => (this.plain = undefined));
    return this.plain;
  };

  /** Fetches the account anew, unless that was done within the last minute and is not urgent. Never fails. */
  readonly fetchInfo = async ({ isUrgent = false } = {}): Promise<void> => {
    const { vessikUserData } = this.store;
    const { install_credentials } = vessikUserData;
    if (!install_credentials) return this.loggingService.error(`${kTag} fetchInfo`, kNoCredentials);
    // Each answer brings a new token, so that no request is ever identical to the last one.
    const mark = `${kTag} fetchInfo`;
    try {
      await this.takeTurn(vessikUserData, async () => {
        if (!isUrgent && this.requestFreshnessService.isFreshEnough(mark, kMinuteInSeconds)) return undefined;
        const token = vessikUserData.encodedVessikToken;
        const answer = await this.identityService.refreshToken({ install_credentials, token });
        if (answer) this.requestFreshnessService.store(mark);
        return answer;
      });
    } catch (error) {
      this.loggingService.error(`${kTag} fetchInfo`, vessikErrorDataOf(error)?.category);
    }
  };

  /** One renewal at a time: the next one sends the token that this one brings. After a sign-out none is sent. */
  takeTurn(record: VessikUserData, renew: () => Promise<VessikAnswer | undefined>): Promise<VessikPayload | undefined> {
    const turn = this.last.then(async () => {
      if (record !== this.store.vessikUserData) return undefined;
      const answer = await renew();
      record.update(answer?.data);
      return answer?.data;
    });
    this.last = turn.catch(() => {});
    return turn;
  }

  private async renew(token?: string, challenge?: VantrelIdentityLogin): Promise<VessikPayload | undefined> {
    const { vessikUserData } = this.store;
    const { install_credentials } = vessikUserData;
    if (!install_credentials) {
      this.loggingService.error(`${kTag} refreshToken`, kNoCredentials);
      return undefined;
    }
    this.loggingService.leaveBreadcrumb(`${kTag}.refreshToken`);
    try {
      return await this.takeTurn(vessikUserData, () =>
        this.identityService.refreshToken({
          custom_attributes: ivraCustomAttributes,
          install_credentials,
          token: token ?? vessikUserData.encodedVessikToken,
          ...(challenge && { security_challenge_login: challenge }),
        }),
      );
    } catch (error) {
      const { message, detail } = vessikErrorDataOf(error) ?? {};
      if (challenge) AuthTaxonomy.trackSecurityChallengeFail(message ?? (error as RequestFailure).category);
      const isForPlayer = isVessikError(error, VessikError.CodeInvalid, VessikError.InvalidAccountCredentials);
      if (detail?.security_challenge_options || isForPlayer) throw error;
      return undefined;
    }
  }
}
