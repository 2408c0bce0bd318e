/*
 * Looks up the status of an address and takes the player on from there: an unknown address leads
 * to the captcha and a new account, another one to the screen for the mailed code, and an
 * undeliverable one to the password screen or an error line. The status found by the lookup steers
 * the later steps. Those screens receive this object's methods as route parameters and call back
 * into it. The code and the captcha answer are both proved through one EmailAttempt, which is
 * abandoned when the player turns back.
 */
import { observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { LocUtils } from '@/core/text/LocUtils';
import { validateEmail } from '@/core/utils/texts';
import { VantrelIdentityLoginType, type VantrelIdentityLogin } from '@/net/identity/VantrelIdentityLogin';
import { VessikAccountStatus } from '@/net/identity/VessikAccountStatus';
import { isVessikError, VessikError, vessikErrorDataOf } from '@/net/identity/VessikError';
import { AuthenticationMethod } from '@/net/login/AuthenticationMethod';
import { AuthTaxonomy } from '@/net/login/AuthTaxonomy';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { showDialogPromptingEmailVerification } from '../../dialogs/EmailVerificationDialog';
import { showErrorDialog } from '@/ui/dialog/error/showErrorDialog';
import { leadingDebounce } from '../../leadingDebounce';
import { navigateToHome } from '../navigateToHome';
import type { AuthCodeParams, CaptchaParams, EmailPasswordParams } from '../routeParams';
import { EmailAttempt } from './EmailAttempt';

const kTag = 'EmailLoginScreen';
const { Email } = AuthenticationMethod;
const { GameAccountExists, NotFound, UserAccountExists } = VessikAccountStatus;
const { PreAuthCaptcha, PreAuthEmailAuthCode, PreAuthEmailLogin, PreAuthEmailPassword } = NavigationRouteName;

type EmailError = 'sign_in_email_malformed' | 'vessik_invalid_email';

/**
 * A player's way in by e-mail, from the address to the first game. The screen with the address stays mounted below the
 * next ones, which call back here.
 */
export class EmailSignIn {
  @observable accessor emailInput = '';
  /** The key of the line above the field; the player has to change the address before going on. */
  @observable accessor error: EmailError | null = null;
  @observable accessor isLoading = false;
  /**
   * Holds NotFound until the first lookup answers. It is not observable because nothing drawn
   * depends on it; it picks the next screen, the kind of proof and the events to track.
   */
  private accountStatus: VessikAccountStatus = NotFound;
  /**
   * Shared by the code path and the captcha path, so handleNavigationEvent can end whichever is
   * running without knowing which it is.
   */
  private readonly attempt = new EmailAttempt();

  constructor(
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly identityStore = inject(DomainStoreTypes.VantrelIdentity),
    private readonly identityUIStore = inject(ScreenStoreTypes.VantrelIdentity),
    private readonly identityService = inject(ServiceTypes.VantrelIdentity),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  readonly onChangeText = (text: string): void => {
    // The keyboard may still be there, and what is under way goes on with this address.
    if (this.isLoading) return;
    // One action changes both fields, so observers do not see the new address beside the old
    // error. Clearing the error is also what enables the button again.
    runInAction(() => {
      this.error = null;
      this.emailInput = text.trim();
    });
  };

  readonly clearEmailInput = (): void => this.onChangeText('');

  /**
   * An error blocks the button until the text changes. After 'sign_in_email_malformed', for
   * example, the next edit sets error to null and a non-empty address can be submitted again.
   */
  get disableNextButton(): boolean {
    return this.emailInput === '' || this.error !== null;
  }

  /**
   * The debounce covers 500 ms. When the lookup takes longer, the isLoading check in onSubmit
   * turns further presses away.
   */
  readonly debouncedSubmit = leadingDebounce(() => this.onSubmit(), 500);

  readonly emailUndeliverableContactUs = (): void => {
    const { hasPassword } = this.identityStore;
    AuthTaxonomy.trackKickboxCantReachScreenContactUsClick(this.accountStatus, hasPassword);
    this.identityUIStore.openHelpshiftChat();
    AuthTaxonomy.trackKickboxCantReachScreenContactUsView(this.accountStatus, hasPassword);
  };

  /**
   * Listens for the whole sign-in, since this screen stays mounted. Abandoning is harmless on
   * ordinary moves: it does nothing without a running attempt or once the player is logged in.
   */
  readonly handleNavigationEvent = (route: NavigationRouteName, previous?: NavigationRouteName): void => {
    // A solved challenge leads back here by itself.
    if (previous !== PreAuthCaptcha) this.attempt.abandon();
    // From here on it concerns just the return from the code screen to the address, which is
    // tracked as skipping the code.
    if (route !== PreAuthEmailLogin || previous !== PreAuthEmailAuthCode) return;
    AuthTaxonomy.trackPlayerSkipsAuthenticationWhileLoggingIn();
    if (this.accountStatus === GameAccountExists) AuthTaxonomy.trackAccountRecoveryCancel(Email);
  };

  /** Finds out what is known of the address, and goes on to the screen that proves it. */
  private async onSubmit(): Promise<void> {
    // The keyboard's submit key reaches this method even while the button is disabled, so the
    // condition is checked again here.
    if (this.disableNextButton || this.isLoading) return;
    if (!validateEmail(this.emailInput)) return this.showError('sign_in_email_malformed');
    this.showLoadingSpinner(true);
    try {
      // Going back or a failed captcha starts a sign-out without waiting for it. The lookup waits
      // here so that it does not overlap with that.
      await this.loginStore.whenSignedOut();
      this.accountStatus = await this.identityStore.canRecoverAccount(this.unverifiedLogin);
      // Without this check a late answer would push a screen on top of wherever the player has
      // gone. The spinner is still cleared in the finally block.
      if (!this.isInFront) return;
      AuthTaxonomy.trackKickboxSigninClick(this.accountStatus);
      if (this.accountStatus === NotFound) this.showCaptcha();
      else this.navigateToAuthCodeScreen();
    } catch (error) {
      if (!this.isInFront) return;
      // The server can refuse an address that passed the local check; the player then sees the
      // same line as for a local refusal.
      if (isVessikError(error, VessikError.InvalidEmailAddress)) this.showError('sign_in_email_malformed');
      else void this.showFailure('onSubmit', error);
    } finally {
      this.showLoadingSpinner(false);
    }
  }

  /** Answers that come after the player has gone back lead nowhere. */
  private get isInFront(): boolean {
    // Asks for the current route because being mounted proves nothing here: this object outlives
    // the moment its screen is covered.
    return this.navigationService.currentRoute === PreAuthEmailLogin;
  }

  private get unverifiedLogin(): VantrelIdentityLogin {
    return { id: this.emailInput, type: VantrelIdentityLoginType.EmailUnverified };
  }

  private showLoadingSpinner(isLoading: boolean): void {
    runInAction(() => (this.isLoading = isLoading));
  }

  private showError(error: EmailError): void {
    runInAction(() => (this.error = error));
  }

  private showFailure(debugMessage: string, errorObject: unknown): Promise<unknown> {
    return showErrorDialog({
      title: loc('lrm2_auth_login_start_view_controller_error_title'),
      message: loc('lrm2_auth_login_start_view_controller_captcha_error_message'),
      debugMessage,
      errorObject,
      loggingTag: kTag,
    });
  }

  private navigateToAuthCodeScreen(): void {
    // The three callbacks are arrow functions held in fields, so they keep their `this` when the
    // code screen calls them on their own. As methods they would lose it.
    const { emailInput, onConfirmAuthCode, onAuthCodeError: onError, requestAuthCode } = this;
    const params: AuthCodeParams = { emailInput, onConfirmAuthCode, onError, requestAuthCode };
    void this.navigationService.navigate({ routeName: PreAuthEmailAuthCode, params });
    AuthTaxonomy.trackPlayerSeesAuthCodeScreenWhileLoggingIn();
    if (this.accountStatus === GameAccountExists) AuthTaxonomy.trackAccountRecoveryView(Email);
  }

  /**
   * Has the code sent, again if resend is true. A failed request rejects towards the caller, and
   * the closing event is tracked just for a request that went through; onAuthCodeError tracks its
   * counterpart with false.
   */
  private readonly requestAuthCode = async (resend: boolean): Promise<void> => {
    if (!this.emailInput) {
      this.loggingService.error(`${kTag} requestAuthCode`, 'emailInput does not exist');
      return this.navigationService.navigateBack();
    }
    if (resend) AuthTaxonomy.trackAuthCodeResentWhileLoggingIn();
    if (this.accountStatus === GameAccountExists) AuthTaxonomy.trackAccountRecoveryResend(Email);
    const locale = LocUtils.getCurrentLocaleCountryCode();
    await this.identityService.requestAuthCode({ locale, login: this.unverifiedLogin, resend });
    AuthTaxonomy.trackKickboxSigninCheckRecovery(true);
  };

  /**
   * Proves the address with the code and goes home when the attempt has run to its end. If the
   * player goes back meanwhile, run answers false, and neither navigation nor an error follows.
   */
  private readonly onConfirmAuthCode = async (code: string): Promise<void> => {
    AuthTaxonomy.trackPlayerSubmitsAuthCodeWhileLoggingIn();
    const prove = async () => {
      await this.proveAddress({ id: this.emailInput, secret: code, type: VantrelIdentityLoginType.EmailAuthcode });
      AuthTaxonomy.trackAuthCodeVerificationSuccessWhileLoggingIn();
    };
    try {
      if (await this.attempt.run(prove)) navigateToHome();
    } catch (error) {
      const category = vessikErrorDataOf(error)?.category;
      AuthTaxonomy.trackAuthCodeVerificationFailsWhileLoggingIn(category);
      if (this.accountStatus === GameAccountExists) AuthTaxonomy.trackAccountRecoveryFail(Email, category);
      else AuthTaxonomy.trackEmailLoginCreateFail(category);
      // Tracking does not settle the failure. It is thrown on so that the caller of this callback
      // learns that the code was not accepted.
      throw error;
    }
  };

  /**
   * Chooses the request by the status of the lookup: with GameAccountExists the login recovers
   * that account, with UserAccountExists it creates one. The success events come after the await,
   * so a refused login skips them.
   */
  private async proveAddress(login: VantrelIdentityLogin): Promise<void> {
    if (this.accountStatus === GameAccountExists) {
      AuthTaxonomy.trackAccountRecoverySubmit(Email);
      await this.identityStore.recoverAccount(login);
      AuthTaxonomy.trackAccountRecoverySuccess(Email, String(this.loginStore.currentUserPlid ?? ''));
    } else if (this.accountStatus === UserAccountExists) {
      await this.identityStore.createAccount({ login });
      AuthTaxonomy.trackEmailLoginCreateSuccess();
    }
  }

  /** No code reaches the address. A password may still do. */
  private readonly onAuthCodeError = (category: string): void => {
    // Other categories are left alone here and change neither the error nor the route.
    if (category !== VessikError.UserAccountUndeliverableEmailAddress.category) return;
    AuthTaxonomy.trackKickboxSigninCheckRecovery(false);
    const { hasPassword } = this.identityStore;
    // The check of the previous route prevents a circle. A player who came from the password
    // screen by way of the forgotten password would otherwise be sent straight back to it; they
    // get the error line above the address instead.
    if (hasPassword && this.navigationService.previousRoute !== PreAuthEmailPassword) return this.showPasswordScreen();
    AuthTaxonomy.trackKickboxCantReachScreenView(this.accountStatus, hasPassword);
    // The error is set before navigating, so the address screen already shows it when it comes to
    // the front.
    this.showError('vessik_invalid_email');
    void this.navigationService.navigate({ routeName: PreAuthEmailLogin });
  };

  private showPasswordScreen(): void {
    const onForgotPassword = () => {
      AuthTaxonomy.trackKickboxForgotPasswordClicked(false);
      this.navigateToAuthCodeScreen();
    };
    const params: EmailPasswordParams = { emailInput: this.emailInput, onForgotPassword };
    // Replaces the code screen, which is of no use without a deliverable code. Going back from the
    // password thus leads to the address.
    this.navigationService.replace({ routeName: PreAuthEmailPassword, params });
    AuthTaxonomy.trackPlayerSeesPasswordScreenWhileLoggingIn();
  }

  private showCaptcha(userIdentifier = this.emailInput): void {
    const params: CaptchaParams = { onError: this.onCaptchaError, onSuccess: this.onCaptchaSuccess, userIdentifier };
    void this.navigationService.navigate({ routeName: PreAuthCaptcha, params });
  }

  /**
   * Called after the captcha screen has already been left, so the spinner shows on the address
   * screen while the account is created.
   */
  private readonly onCaptchaSuccess = async (answer: string): Promise<void> => {
    const prove = async () => {
      const security_challenge_login = { secret: answer, type: VantrelIdentityLoginType.CAPTCHA };
      // The address goes along unverified; the captcha answer is a second login beside it. That is
      // why a dialog asks for verification afterwards.
      await this.identityStore.createAccount({ login: this.unverifiedLogin, security_challenge_login });
      AuthTaxonomy.trackEmailLoginCreateSuccess();
      AuthTaxonomy.trackEmailLinkSendSuccess();
    };
    this.showLoadingSpinner(true);
    try {
      const isOver = await this.attempt.run(prove);
      // Both conditions are needed: run answers false when the player has gone back, and an
      // attempt can also end without a login.
      if (isOver && this.loginStore.isLoggedInToHubix) showDialogPromptingEmailVerification(this.emailInput);
    } catch (error) {
      // Not awaited, so the spinner goes away while the error dialog is still open.
      void this.onCaptchaError(error);
    } finally {
      this.showLoadingSpinner(false);
    }
  };

  private readonly onCaptchaError = async (failure: unknown): Promise<void> => {
    // ChallengeSolution reports this word when the player backs out. That is a choice and not a
    // failure, so no dialog or sign-out follows.
    if (failure === 'cancelCaptcha') return;
    await this.showFailure('onCaptchaError', failure);
    void this.loginStore.attemptLogout();
    AuthTaxonomy.trackEmailLoginCreateFail(failure);
  };
}
