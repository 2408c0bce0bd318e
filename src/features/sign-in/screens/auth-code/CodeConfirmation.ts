import { observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isVessikError, VessikError, vessikErrorDataOf } from '@/net/identity/VessikError';
import { AuthTaxonomy } from '@/net/login/AuthTaxonomy';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { showErrorDialog } from '@/ui/dialog/error/showErrorDialog';
import { showResendEmailConfirmationDialog } from '../../dialogs/ResendEmailConfirmationDialog';
import { leadingDebounce } from '../../leadingDebounce';
import type { AuthCodeParams, EmailPasswordParams } from '../routeParams';

const kTag = 'EmailAuthCodeScreen';
const kWrongCodeDuration = 1800;

/** Has a code sent and confirmed. The screen's caller passes the functions that do it. */
export class CodeConfirmation {
  /** The first code is requested at once. */
  @observable accessor isLoading = true;
  /** Whether the screen's content can be seen while it loads. */
  @observable accessor shouldShowContent = false;
  /** An older code counts, too: there is something to type. */
  @observable accessor isCodeSent = false;
  /** The address has had too many codes. That holds for as long as the screen is there. */
  @observable accessor isAttemptExhausted = false;
  @observable accessor isInvalidCode = false;

  /** A player who signs in may do so with a password instead. One who confirms a new address is signed in already. */
  readonly isSigningIn: boolean;
  private attempts = 0;
  private isOver = false;

  constructor(
    private readonly params: AuthCodeParams,
    /** The player can type the code now. */
    private readonly onCodeSent: () => void,
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly identityStore = inject(DomainStoreTypes.VantrelIdentity),
    private readonly identityUIStore = inject(ScreenStoreTypes.VantrelIdentity),
    private readonly navigationService = inject(ServiceTypes.Navigation),
  ) {
    this.isSigningIn = !loginStore.isLoggedInToHubix;
  }

  /** The player has left the screen. What comes of a request from now on is of no interest. */
  readonly stop = (): void => {
    this.isOver = true;
  };

  /** Whether a code was sent. */
  async requestAuthCode(resend: boolean): Promise<boolean> {
    const request = this.functionOf('requestAuthCode');
    this.showLoadingSpinner(true, resend);
    try {
      await request(resend);
      runInAction(() => (this.isCodeSent = true));
      this.showLoadingSpinner(false);
      this.onCodeSent();
      return true;
    } catch (error) {
      if (!this.isOver) await this.explainRequestFailure(error);
      this.showLoadingSpinner(false);
      return false;
    }
  }

  readonly debouncedResendEmail = leadingDebounce(async (): Promise<void> => {
    if (!(await this.requestAuthCode(true)) || this.isOver) return;
    await showResendEmailConfirmationDialog();
    this.onCodeSent();
  }, 500);

  /** Settles when the player can read how it went: the code then goes together with what is said of it. */
  readonly confirmAuthCode = async (code: string): Promise<void> => {
    const confirm = this.functionOf('onConfirmAuthCode');
    this.attempts += 1;
    runInAction(() => (this.isInvalidCode = false));
    this.showLoadingSpinner(true);
    try {
      await confirm(code);
      this.showLoadingSpinner(false);
    } catch (error) {
      this.showLoadingSpinner(false);
      if (this.isOver) return;
      if (isVessikError(error, VessikError.CodeInvalid)) void this.showInvalidCode();
      else await this.showValidationFailure(error);
    }
  };

  readonly navigateToPasswordScreen = (): void => {
    const onForgotPassword = () => {
      AuthTaxonomy.trackKickboxForgotPasswordClicked(true);
      this.identityUIStore.openHelpshiftChat();
    };
    const params: EmailPasswordParams = { emailInput: this.params.emailInput, onForgotPassword };
    void this.navigationService.navigate({ routeName: NavigationRouteName.PreAuthEmailPassword, params });
    AuthTaxonomy.trackNavigateToPasswordFromAuthCodeScreen();
  };

  readonly onContactUsClicked = (): void => {
    const { hasPassword } = this.identityStore;
    AuthTaxonomy.trackKickboxAuthCodeScreenContactUsClick(hasPassword);
    this.identityUIStore.openHelpshiftChat();
    AuthTaxonomy.trackKickboxAuthCodeScreenContactUsView(hasPassword);
  };

  private functionOf<Name extends 'requestAuthCode' | 'onConfirmAuthCode'>(name: Name): AuthCodeParams[Name] {
    const given = this.params[name];
    if (typeof given !== 'function') throw new TypeError(`${name} must be a function`);
    return given;
  }

  private showLoadingSpinner(isLoading: boolean, shouldShowContent = true): void {
    runInAction(() => Object.assign(this, { isLoading, shouldShowContent }));
  }

  private async explainRequestFailure(error: unknown): Promise<void> {
    const { ExceededRateLimit, InvalidEmailAddress, UserAccountUndeliverableEmailAddress } = VessikError;
    if (isVessikError(error, ExceededRateLimit)) {
      runInAction(() => Object.assign(this, { isAttemptExhausted: true, isCodeSent: true }));
    } else if (isVessikError(error, InvalidEmailAddress, UserAccountUndeliverableEmailAddress)) {
      this.reportAddress(vessikErrorDataOf(error)!.category!);
      await TimeUtils.sleep(500);
    } else {
      void showErrorDialog({
        title: loc('lrm2_auth_login_email_verification_view_controller_error_title'),
        message: loc('lrm2_auth_login_email_verification_view_controller_request_error_message'),
        errorObject: error,
        loggingTag: kTag,
      });
    }
  }

  private reportAddress(category: string): void {
    const { onError } = this.params;
    if (onError && typeof onError !== 'function') throw new TypeError('onError must be a function');
    onError?.(category);
  }

  private async showInvalidCode(): Promise<void> {
    const attempt = this.attempts;
    runInAction(() => (this.isInvalidCode = true));
    await TimeUtils.sleep(kWrongCodeDuration);
    if (attempt === this.attempts) runInAction(() => (this.isInvalidCode = false));
  }

  /** Ends what was left half-way before a sign-in. A signed-in player who confirms a new address stays signed in. */
  private async showValidationFailure(error: unknown): Promise<void> {
    await showErrorDialog({
      title: loc('lrm2_auth_login_email_verification_view_controller_error_title'),
      message: loc('lrm2_auth_login_email_verification_view_controller_validation_error_message'),
      errorObject: error,
      loggingTag: kTag,
    });
    if (!this.loginStore.isLoggedInToHubix) void this.loginStore.attemptLogout();
  }
}
