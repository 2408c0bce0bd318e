/*
 * Decides what must happen to the address in the form and keeps what was found out about it. A
 * press on the button attaches the address if the account has none, sends a link if the account
 * already has it, and otherwise leads to the code screen run by EmailCodes. Results are written to
 * emailState, which the row and the form read. As the player can type during a request, each
 * request works on a copy of the address, and findings about that copy are dropped if the text has
 * changed.
 */
import { computed, observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { LocUtils } from '@/core/text/LocUtils';
import type { VantrelIdentityLogin } from '@/net/identity/VantrelIdentityLogin';
import { VantrelIdentityLoginType } from '@/net/identity/VantrelIdentityLogin';
import { isVessikError, VessikError, vessikErrorDataOf } from '@/net/identity/VessikError';
import { AuthTaxonomy } from '@/net/login/AuthTaxonomy';
import type { EditProfileForm } from '../form/EditProfileForm';
import { EditProfileEmailState } from './EditProfileEmailState';
import { showAttachFailure, showEmailInvalidDialog, showLinkSent } from './emailDialogs';
import { EmailCodes } from './EmailCodes';
import { isSameAddress } from './isSameAddress';

const { AttemptsExhausted, EmailAttachedDuringSession, EmailTaken, EmailVerified, VessikInvalidEmail } =
  EditProfileEmailState;

/** The address of the player's account: attached, verified with a link, or changed with a code. */
export class EmailChange {
  /** Nothing lets the row work it out from the text. */
  @observable accessor emailState: EditProfileEmailState | null = null;
  /** The address about which the services are being asked. */
  @observable private accessor verifying: string | null = null;
  /**
   * Made once with this object, so its count of requests lasts as long as the form's visit.
   */
  readonly codes: EmailCodes;

  constructor(
    readonly form: EditProfileForm,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly identityService = inject(ServiceTypes.VantrelIdentity),
    private readonly identityStore = inject(DomainStoreTypes.VantrelIdentity),
    private readonly identityUIStore = inject(ScreenStoreTypes.VantrelIdentity),
  ) {
    this.codes = new EmailCodes(this);
  }

  /**
   * Read from the model at every use, so it can differ before and after an await.
   */
  get address(): string {
    return this.form.editProfileModel.email;
  }

  /** The address of the identity account; an account may have none. */
  get accountEmail(): { readonly id: string; readonly verified: boolean } | undefined {
    // An entry with an empty id counts as no address, so callers need to test for undefined alone.
    const email = this.identityStore.vessikUserData.user_account?.email;
    return email?.id ? email : undefined;
  }

  /** A second press on "Verify" would send a second message. */
  get isVerifying(): boolean {
    // Compares with the present text: after typing another address, the player can press again
    // while the first request is still running.
    return this.verifying === this.address;
  }

  get isExhausted(): boolean {
    return this.emailState === AttemptsExhausted;
  }

  /** The new address cannot be saved, and the row says why. */
  get isRefused(): boolean {
    const isRefused = this.emailState === EmailTaken || this.emailState === VessikInvalidEmail;
    // Going back to the saved address ends the refusal, as the field is then no longer changed,
    // even if the finding is still set.
    return isRefused && this.form.changedFields.email !== undefined;
  }

  /** A new address needs a code before the account takes it. */
  @computed get shouldShowEmailVerificationDialog(): boolean {
    const { email } = this.form.changedFields;
    if (!this.identityUIStore.updateEmailEnabled || email === undefined) return false;
    // A confirmed code or a sent link has already dealt with the address.
    const isSettled = this.emailState === EmailVerified || this.emailState === EmailAttachedDuringSession;
    return !isSameAddress(this.accountEmail?.id, email) && !isSettled && !this.isRefused && !this.isExhausted;
  }

  beginAnew(): void {
    this.show(null);
  }

  /** What was found out of an address. The player may have typed another one meanwhile: of that nothing is known. */
  show(state: EditProfileEmailState | null, about = this.address): void {
    // Callers often come here after an await, where a change of observable state needs an action
    // of its own. Without a second argument the finding applies to whatever is typed now.
    if (about === this.address) runInAction(() => (this.emailState = state));
  }

  /** The account has this address now. */
  settle(address: string, state: EditProfileEmailState | null): void {
    // Noted even if the text has changed since, because the account did take this address. Only
    // the finding depends on the text.
    this.form.editProfileModel.noteSaved({ email: address });
    this.show(state, address);
  }

  readonly onVerifyEmailButtonPressed = async (): Promise<void> => {
    // The copy stays the same over the awaits below, while the getter follows the typing.
    const { address } = this;
    if (this.isVerifying) return;
    runInAction(() => (this.verifying = address));
    try {
      // An account without an address must get one before a link can be sent. After a success
      // accountEmail has the new address, so the next test holds and the link goes out.
      if (!this.accountEmail && !(await this.attachUnverifiedEmailToAccount())) return;
      // The account's own address gets a link. A different one is first looked up among other
      // accounts. The code screen opens only if that text is still in the form and the visit goes
      // on, since EmailCodes reads the address afresh.
      if (isSameAddress(this.accountEmail?.id, address)) await this.sendVerificationLink(address);
      else if (await this.isTaken(address)) this.show(EmailTaken, address);
      else if (address === this.address && !this.form.isOver) this.codes.navigateToAuthCodeScreen();
    } catch (error) {
      this.explain(error, address);
    } finally {
      if (this.verifying === address) runInAction(() => (this.verifying = null));
    }
  };

  async isTaken(address: string): Promise<boolean> {
    return this.identityStore.doesUserEmailAccountExist(address);
  }

  /** Whether the account has the address now. Otherwise the player has been told why. */
  async attachUnverifiedEmailToAccount(): Promise<boolean> {
    // Taken before the first await, so it equals the copy of the caller that has just read the
    // address.
    const { address } = this;
    try {
      await this.identityStore.attachUnverifiedEmail(address);
      // Test servers are never asked: only the account itself tells.
      if (!isSameAddress(this.accountEmail?.id, address)) throw new Error('The account has no address');
      AuthTaxonomy.trackKickboxProfileCheckAttach(true);
      // Null lets the row work out its state: the address is in the account but not verified, so
      // the button remains.
      this.settle(address, null);
      return true;
    } catch (error) {
      // After the visit no finding or dialog is of use, but the caller still learns that it
      // failed.
      if (this.form.isOver) return false;
      if (isVessikError(error, VessikError.AttachedToDifferentAccount)) this.show(EmailTaken, address);
      else if (isVessikError(error, VessikError.ExceededRateLimit)) this.show(AttemptsExhausted);
      else if (isVessikError(error, VessikError.InvalidEmailAddress)) {
        AuthTaxonomy.trackKickboxProfileCheckAttach(false);
        this.show(VessikInvalidEmail, address);
        showEmailInvalidDialog(address);
      } else void showAttachFailure(error);
      return false;
    }
  }

  /** The player has come back, perhaps from the link. */
  readonly checkVerification = async (): Promise<void> => {
    // Stops for a verified address and also where there is none, as undefined is not false either.
    if (this.accountEmail?.verified !== false) return;
    await this.identityStore.fetchInfo({ isUrgent: true });
    // Other findings, such as a taken address, stay, since a followed link says nothing about
    // them.
    if (this.accountEmail?.verified && this.emailState === EmailAttachedDuringSession) this.show(null);
  };

  private async sendVerificationLink(address: string): Promise<void> {
    const login: VantrelIdentityLogin = { id: address, type: VantrelIdentityLoginType.EmailUnverified };
    const locale = LocUtils.getCurrentLocaleCountryCode();
    await this.identityService.requestAuthCode({ context: 'VERIFY', locale, login, resend: false });
    AuthTaxonomy.trackKickboxProfileCheckUpdate(true, true);
    // The row changes even if no dialog follows, unless another address has been typed.
    this.show(EmailAttachedDuringSession, address);
    if (!this.form.isOver) showLinkSent(address);
  }

  private explain(error: unknown, address: string): void {
    const { AttachedToDifferentAccount, ExceededRateLimit, UserAccountEmailAlreadyVerified } = VessikError;
    const { vessikUserData } = this.identityStore;
    if (isVessikError(error, AttachedToDifferentAccount)) this.show(EmailTaken, address);
    else if (isVessikError(error, ExceededRateLimit)) this.show(AttemptsExhausted);
    else if (isVessikError(error, VessikError.UserAccountUndeliverableEmailAddress)) {
      AuthTaxonomy.trackKickboxProfileCheckUpdate(false, true);
      this.show(VessikInvalidEmail, address);
      if (!this.form.isOver) showEmailInvalidDialog(address);
    } else if (isVessikError(error, UserAccountEmailAlreadyVerified) && this.accountEmail) {
      // The service knows more than the local copy. Marking that copy as verified removes the
      // request to verify without another fetch.
      const { user_account } = vessikUserData;
      runInAction(() => (user_account!.email = { ...this.accountEmail!, verified: true }));
    } else {
      const { status } = (error as { response?: { status?: number } }).response ?? {};
      // Missing parts drop out: status 503 without a category gives "503", and a failure with
      // neither gives an empty text.
      const reason = [status, vessikErrorDataOf(error)?.category].filter(Boolean).join(' ');
      this.loggingService.error('EditProfileScreen onVerifyEmailButtonPressed error', reason);
      if (!this.form.isOver) void showAttachFailure(error);
    }
  }
}
