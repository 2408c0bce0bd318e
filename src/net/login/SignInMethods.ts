import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNVessikSsoBridge } from '../identity/RNVessikSsoBridge';
import { VantrelIdentityLoginType } from '../identity/VantrelIdentityLogin';
import { AccountStep } from './AccountStep';
import { AuthenticationMethod } from './AuthenticationMethod';
import { AuthTaxonomy } from './AuthTaxonomy';
import type { FacebookUser } from './FacebookUser';
import { requestAppleToken } from './requestAppleToken';

/** Fills the identity store. */
export type Proof = () => Promise<unknown>;

type Session = {
  /** Begins the session of the player whom the identity store holds. */
  complete(facebookUser?: FacebookUser): Promise<boolean>;
  /** The account id as far as it is known, as text. */
  playerId(): string;
  end(): Promise<void>;
};

/** The ways to sign in. Each answers whether the player is signed in: not if they changed their mind. */
export class SignInMethods {
  constructor(
    private readonly session: Session,
    private readonly identityStore = inject(DomainStoreTypes.VantrelIdentity),
    private readonly facebookService = inject(ServiceTypes.Facebook),
    private readonly userService = inject(ServiceTypes.User),
    private readonly pbrService = inject(ServiceTypes.Pbr),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  attempt(method: AuthenticationMethod, prove?: Proof): Promise<boolean> {
    switch (method) {
      case AuthenticationMethod.Email:
        return this.attemptEmailLogin(prove);
      case AuthenticationMethod.Facebook:
        return this.attemptFacebookLogin();
      case AuthenticationMethod.Apple:
        return this.attemptAppleLogin();
      case AuthenticationMethod.Sso:
        return this.attemptSsoLogin();
    }
  }

  private async attemptEmailLogin(prove?: Proof): Promise<boolean> {
    await prove?.();
    return this.session.complete();
  }

  private async attemptFacebookLogin(): Promise<boolean> {
    const account = this.accountStep(AuthenticationMethod.Facebook);
    try {
      const user = await this.facebookService.attemptLogin();
      if (!user?.accessToken) {
        AuthTaxonomy.trackFacebookAuthConnectCancel();
        return false;
      }
      await this.userService.preAuthMigration({ fbid: user.userID });
      await account.run({ id: user.userID, secret: user.accessToken, type: VantrelIdentityLoginType.FB });
      AuthTaxonomy.trackFacebookAuthConnectSuccess();
      return await this.session.complete(user);
    } catch (error) {
      AuthTaxonomy.trackFacebookAuthConnectFail(account.countFailure(error));
      throw error;
    }
  }

  private async attemptAppleLogin(): Promise<boolean> {
    const account = this.accountStep(AuthenticationMethod.Apple);
    try {
      const onEmail = (email: string) => this.userService.preAuthMigration({ email });
      const secret = await requestAppleToken({ pbrService: this.pbrService, onEmail });
      if (!secret) return false;
      await account.run({ secret, type: VantrelIdentityLoginType.SIWA });
      AuthTaxonomy.trackSignInWithAppleSuccess();
      return await this.session.complete();
    } catch (error) {
      AuthTaxonomy.trackSignInWithAppleFail(account.countFailure(error));
      throw error;
    }
  }

  /** The player has not asked for this attempt, and sees no error. */
  private async attemptSsoLogin(): Promise<boolean> {
    const answer = await nativeModule<RNVessikSsoBridge>('RNVessikSsoBridge')?.getSsoToken?.();
    const secret = answer?.sso_token?.token;
    if (!secret) return false;
    const account = this.accountStep(AuthenticationMethod.Sso);
    try {
      await account.run({ secret, type: VantrelIdentityLoginType.SSO });
      return await this.session.complete();
    } catch (error) {
      account.countFailure(error);
      this.loggingService.error('LoginStore attemptSsoLogin', error);
      await this.session.end();
      return false;
    }
  }

  private accountStep(method: AuthenticationMethod): AccountStep {
    return new AccountStep(method, this.identityStore, () => this.session.playerId());
  }
}
