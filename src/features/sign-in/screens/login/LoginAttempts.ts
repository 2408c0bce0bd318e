import { observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNAuthBridge } from '@/net/identity/RNAuthBridge';
import { VantrelIdentityStore } from '@/net/identity/VantrelIdentityStore';
import { AuthenticationMethod } from '@/net/login/AuthenticationMethod';
import { AuthTaxonomy } from '@/net/login/AuthTaxonomy';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { showErrorDialog } from '@/ui/dialog/error/showErrorDialog';

const kTag = 'LoginScreen';

/** What the first screen does to sign a player in: by itself once, then at a press. */
export class LoginAttempts {
  @observable accessor isLoading = false;
  /** The login store knows one attempt at a time and would ignore a press meanwhile. */
  private ssoAttempt: Promise<void> | undefined;

  constructor(
    private readonly loginUIStore = inject(ScreenStoreTypes.Login),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  /**
   * Signs in the player whom the maker's other games know on this device, unless they have just signed out. Without the
   * identity service it does nothing.
   */
  async attemptSsoLoginWhenVessikEnabled(): Promise<void> {
    await this.loginStore.whenVessikEnabled;
    // This screen comes up as soon as a sign-out begins. Only at its end does the native part know that the player
    // wanted it.
    await this.loginStore.whenSignedOut();
    // The player has pressed a button meanwhile, and waits for that attempt.
    if (this.isLoading) return;
    this.showLoginSpinner(true);
    this.ssoAttempt = this.attemptSsoLogin();
    await this.ssoAttempt;
    this.showLoginSpinner(false);
  }

  readonly onLoginPressed = async (method: AuthenticationMethod): Promise<void> => {
    AuthTaxonomy.trackLoginMethodSubmit(method);
    if (this.loginStore.isVessikEnabled && method === AuthenticationMethod.Email) {
      const params = { hideAdBanner: true, hideHeader: false };
      return this.navigationService.navigate({ routeName: NavigationRouteName.PreAuthEmailLogin, params });
    }
    // At its end that attempt takes the spinner away.
    await this.ssoAttempt;
    this.showLoginSpinner(true);
    try {
      if (!this.loginStore.isLoggedInToHubix) await this.loginUIStore.attemptAuthenticationMethod(method);
      this.onPostLoginAttempt();
    } catch (error) {
      await showErrorDialog({
        title: loc('onboarding_login_error_title'),
        message: loc('onboarding_login_generic_error_message'),
        debugMessage: `onLoginPressed ${VantrelIdentityStore.buildAuthErrorMessage(error)}`,
        errorObject: error,
        loggingTag: kTag,
      });
      void this.loginStore.attemptLogout();
    } finally {
      this.showLoginSpinner(false);
    }
  };

  /** The player no longer waits for the server. Whatever it still answers signs nobody in. */
  readonly leave = (): void => {
    void this.loginStore.attemptLogout();
    this.showLoginSpinner(false);
  };

  private showLoginSpinner(isLoading: boolean): void {
    runInAction(() => (this.isLoading = isLoading));
  }

  /** Never fails: the player has not asked for this attempt, and sees no error. */
  private async attemptSsoLogin(): Promise<void> {
    try {
      if (await nativeModule<RNAuthBridge>('RNAuthBridge')?.didUserLogout?.()) return;
      await this.loginStore.loginStateLoaded;
      if (this.loginStore.isLoggedInToHubix) return;
      AuthTaxonomy.trackLoginMethodSubmit(AuthenticationMethod.Sso);
      await this.loginUIStore.attemptAuthenticationMethod(AuthenticationMethod.Sso);
      this.onPostLoginAttempt();
    } catch (error) {
      this.loggingService.error(`${kTag} attemptSsoLogin`, error);
    }
  }

  /** After a change of mind the player stays here. */
  private onPostLoginAttempt(): void {
    if (!this.loginStore.isLoggedInToHubix) return;
    void this.navigationService.navigate({ routeName: NavigationRouteName.GameList });
  }
}
