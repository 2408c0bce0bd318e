/*
 * Signs a player in with address and password and turns failures into one of three error keys for
 * the form. A submit checks the address locally, then runs the proof through an EmailAttempt and
 * goes home if that comes to its end. Errors thrown on the way end in explain, which sets the key,
 * tracks the failure and logs the unexpected ones. Leaving the screen abandons the attempt, so a
 * late answer does not navigate.
 */
import { observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { validateEmail } from '@/core/utils/texts';
import { VantrelIdentityLoginType } from '@/net/identity/VantrelIdentityLogin';
import { isVessikError, VessikError, vessikErrorDataOf } from '@/net/identity/VessikError';
import { AuthTaxonomy } from '@/net/login/AuthTaxonomy';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { navigateToHome } from '../navigateToHome';
import type { EmailPasswordParams } from '../routeParams';
import { EmailAttempt } from './EmailAttempt';

/** What may be wrong, as the keys of the texts that say so. */
const EmailPasswordError = {
  InvalidEmail: 'sign_in_password_email',
  IncorrectPassword: 'sign_in_password_incorrect',
  Generic: 'sign_in_password_generic',
} as const;
/**
 * Derived from the values of the object above, so a new key there widens this type by itself.
 */
type EmailPasswordError = (typeof EmailPasswordError)[keyof typeof EmailPasswordError];

const kTag = 'EmailPassword';
const { InvalidEmail, IncorrectPassword, Generic } = EmailPasswordError;

/**
 * Describes just the path to the response headers. Each step is optional because a caught error
 * can have any shape.
 */
type WithHeaders = { readonly response?: { readonly headers?: Readonly<Record<string, unknown>> } } | null;

/** A player's way in with an address and a password. */
export class PasswordSignIn {
  @observable accessor emailInput: string;
  @observable accessor passwordInput = '';
  @observable accessor error: EmailPasswordError | null = null;
  @observable accessor isLoading = false;
  private readonly attempt = new EmailAttempt();

  constructor(
    private readonly params: EmailPasswordParams,
    private readonly identityStore = inject(DomainStoreTypes.VantrelIdentity),
    private readonly identityUIStore = inject(ScreenStoreTypes.VantrelIdentity),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    this.emailInput = params.emailInput;
  }

  readonly onChangeEmail = (text: string): void => this.set({ emailInput: text.trim(), error: null });
  /**
   * Unlike the address, the password is not trimmed: spaces at its ends may belong to it.
   */
  readonly onChangePassword = (text: string): void => this.set({ passwordInput: text, error: null });
  readonly clearEmailInput = (): void => this.onChangeEmail('');
  readonly clearPasswordInput = (): void => this.onChangePassword('');

  get canSubmit(): boolean {
    // Only the generic error disables the button. After a wrong password or a malformed address it
    // stays usable, and editing either field clears the error in each case.
    return this.emailInput !== '' && this.passwordInput !== '' && this.error !== Generic;
  }

  get shouldShowEmailErrorIcon(): boolean {
    return this.error === InvalidEmail;
  }

  get shouldShowPasswordErrorIcon(): boolean {
    // A generic failure does not tell which field is at fault; the mark then goes to the password.
    return this.error === IncorrectPassword || this.error === Generic;
  }

  readonly onSubmit = async (): Promise<void> => {
    if (this.isLoading) return;
    AuthTaxonomy.trackPasswordSubmit();
    AuthTaxonomy.trackKickboxPasswordStartPlaying();
    this.set({ error: null });
    if (!validateEmail(this.emailInput)) {
      this.set({ error: InvalidEmail });
      return AuthTaxonomy.trackPasswordFail('invalid_email');
    }
    // Set after the local check, so a malformed address is reported without the spinner.
    this.set({ isLoading: true });
    this.loggingService.leaveBreadcrumb(`${kTag} onSubmit`);
    try {
      await this.signIn();
    } catch (error) {
      this.explain(error);
    } finally {
      this.set({ isLoading: false });
    }
  };

  readonly onForgotPasswordPressed = (): void => {
    AuthTaxonomy.trackPasswordForgotClicked();
    this.params.onForgotPassword?.();
  };

  readonly onContactUsPressed = (): void => {
    AuthTaxonomy.trackKickboxPasswordScreenContactUsClick();
    this.identityUIStore.openHelpshiftChat();
    AuthTaxonomy.trackKickboxPasswordScreenContactUsView();
  };

  readonly onErrorMessageVerifyPressed = (): void => this.navigationService.navigateBack();

  readonly handleNavigationEvent = (route: NavigationRouteName, previous?: NavigationRouteName): void => {
    const { PreAuthEmailAuthCode, PreAuthEmailPassword } = NavigationRouteName;
    // Reacts just to leaving this screen. Arriving here, or moves between other screens, must not
    // end the attempt.
    if (previous !== PreAuthEmailPassword) return;
    this.attempt.abandon();
    if (route === PreAuthEmailAuthCode) AuthTaxonomy.trackPasswordCancel();
  };

  private async signIn(): Promise<void> {
    // Copies both values now. The attempt may first wait for a sign-out, and edits made meanwhile
    // do not reach this request.
    const { emailInput: id, passwordInput: secret } = this;
    const prove = async () => {
      await this.identityStore.recoverAccount({ id, secret, type: VantrelIdentityLoginType.EmailPassword });
      AuthTaxonomy.trackPasswordSuccess();
    };
    // A failure is thrown through to onSubmit unless the player has gone back; in that case run
    // answers false and nothing happens here.
    if (await this.attempt.run(prove)) navigateToHome();
  }

  private explain(error: unknown): void {
    // A wrong password is an expected outcome: it is tracked but not logged as an error.
    if (isVessikError(error, VessikError.PasswordInvalid)) {
      this.set({ error: IncorrectPassword });
      return AuthTaxonomy.trackPasswordFail('incorrect_password');
    }
    this.set({ error: Generic });
    AuthTaxonomy.trackPasswordFail('unknown');
    const pbrRequestId = (error as WithHeaders)?.response?.headers?.['request-id'];
    if (pbrRequestId) {
      this.loggingService.leaveBreadcrumb(`${kTag} recoverAccount failed`, { pbrRequestId: String(pbrRequestId) });
    }
    // Without a category the text would end in a space: 'EmailPassword ' is trimmed to
    // 'EmailPassword'.
    this.loggingService.error(`${kTag} ${vessikErrorDataOf(error)?.category ?? ''}`.trim(), error);
  }

  /**
   * Applies the changes in one action, so observers see them together. The Pick limits callers to
   * the four observable fields.
   */
  private set(changes: Partial<Pick<PasswordSignIn, 'emailInput' | 'passwordInput' | 'error' | 'isLoading'>>): void {
    runInAction(() => Object.assign(this, changes));
  }
}
