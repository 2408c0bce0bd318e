import type { VantrelIdentityLogin } from '../identity/VantrelIdentityLogin';
import type { VantrelIdentityStore } from '../identity/VantrelIdentityStore';
import { VessikAccountStatus } from '../identity/VessikAccountStatus';
import { vessikErrorDataOf } from '../identity/VessikError';
import type { AuthenticationMethod } from './AuthenticationMethod';
import { AuthTaxonomy } from './AuthTaxonomy';

/** The part of a sign-in that finds the player's account or makes one, and counts how that went. */
export class AccountStep {
  private status: VessikAccountStatus | undefined;

  constructor(
    private readonly method: AuthenticationMethod,
    private readonly identityStore: VantrelIdentityStore,
    /** The account id as far as it is known, as text. */
    private readonly playerId: () => string,
  ) {}

  async run(login: VantrelIdentityLogin): Promise<void> {
    this.status = await this.identityStore.canRecoverAccount(login);
    if (this.status === VessikAccountStatus.GameAccountExists) {
      AuthTaxonomy.trackAccountRecoveryView(this.method);
      await this.identityStore.recoverAccount(login);
      AuthTaxonomy.trackAccountRecoverySuccess(this.method, this.playerId());
    } else {
      await this.identityStore.createAccount({ login });
      AuthTaxonomy.trackAccountCreateSuccess(this.method, this.playerId());
    }
  }

  /** The sign-in failed, here or later. Answers the refusal's category, if it was one of the identity service. */
  countFailure(error: unknown): string | undefined {
    const category = vessikErrorDataOf(error)?.category;
    const isKnown = this.status === VessikAccountStatus.GameAccountExists;
    if (isKnown) AuthTaxonomy.trackAccountRecoveryFail(this.method, category);
    else if (this.status) AuthTaxonomy.trackAccountCreateFail(this.method, category);
    return category;
  }
}
