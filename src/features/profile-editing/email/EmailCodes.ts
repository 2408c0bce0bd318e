import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { isVessikError, VessikError, vessikErrorDataOf } from '@/net/identity/VessikError';
import { AuthTaxonomy } from '@/net/login/AuthTaxonomy';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { EditProfileEmailState } from './EditProfileEmailState';
import { showEmailInvalidDialog } from './emailDialogs';
import type { EmailChange } from './EmailChange';
import { isSameAddress } from './isSameAddress';
import { showEmailVerified } from './showEmailVerified';

/** The first code of a visit and five more. */
const kCodesAVisit = 6;

/** As the identity service would refuse it. */
const denied = (): unknown => ({
  response: { status: VessikError.ExceededRateLimit.statusCode, data: { error_data: VessikError.ExceededRateLimit } },
});

/** Proves a new address: a code goes there, and the player types it on a screen of its own. */
export class EmailCodes {
  /** Requests of this visit. */
  private numberOfResendEmailAttempts = 0;
  /** The player was about to leave the form, and does so once the code is right. */
  private isVerifyingFromDialog = false;

  constructor(
    private readonly emailChange: EmailChange,
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly identityStore = inject(DomainStoreTypes.VantrelIdentity),
  ) {}

  navigateToAuthCodeScreen(isLeaving = false): void {
    this.isVerifyingFromDialog = isLeaving;
    AuthTaxonomy.trackEmailEditUpdateSubmit();
    const params = {
      emailInput: this.emailChange.address,
      requestAuthCode: this.requestUpdateEmail,
      onConfirmAuthCode: this.onConfirmAuthCode,
      onError: this.onUpdateEmailError,
    };
    void this.navigationService.navigate({ routeName: NavigationRouteName.EmailAuthCode, params });
    AuthTaxonomy.trackPlayerSeesAuthCodeScreenWhileLoggedIn();
  }

  /** The form shows again: whatever the player does next does not end the visit by itself. */
  readonly handleReturn = (): void => {
    this.isVerifyingFromDialog = false;
  };

  readonly requestUpdateEmail = async (resend: boolean): Promise<void> => {
    if (resend) AuthTaxonomy.trackAuthCodeResentWhileLoggedIn();
    this.numberOfResendEmailAttempts += 1;
    try {
      if (this.numberOfResendEmailAttempts > kCodesAVisit) throw denied();
      await this.identityStore.updateEmail(this.emailChange.address);
    } catch (error) {
      if (!resend) AuthTaxonomy.trackEmailEditUpdateFail(vessikErrorDataOf(error)?.category);
      const { AttemptsExhausted, EmailTaken } = EditProfileEmailState;
      if (isVessikError(error, VessikError.UserExistsAlready)) this.emailChange.show(EmailTaken);
      if (isVessikError(error, VessikError.ExceededRateLimit)) this.emailChange.show(AttemptsExhausted);
      throw error;
    }
    AuthTaxonomy.trackKickboxProfileCheckUpdate(true, false);
    AuthTaxonomy.trackKickboxVerificationScreenView(true);
    if (!resend) AuthTaxonomy.trackEmailEditUpdateSuccess();
  };

  readonly onUpdateEmailError = (category: string): void => {
    const { address } = this.emailChange;
    if (category === VessikError.UserAccountUndeliverableEmailAddress.category) {
      this.emailChange.show(EditProfileEmailState.VessikInvalidEmail);
      showEmailInvalidDialog(address);
    }
    if (category !== VessikError.InvalidEmailAddress.category) return;
    AuthTaxonomy.trackKickboxProfileCheckUpdate(false, false);
    AuthTaxonomy.trackKickboxVerificationScreenView(false);
    this.emailChange.show(EditProfileEmailState.VessikInvalidEmail);
    void this.navigationService.navigate({ routeName: NavigationRouteName.EditProfile });
  };

  /** A failure reaches the screen with the code, which explains it. */
  readonly onConfirmAuthCode = async (code: string): Promise<void> => {
    const { address, form } = this.emailChange;
    AuthTaxonomy.trackPlayerSubmitsAuthCodeWhileLoggedIn();
    try {
      await this.identityStore.confirmEmailUpdate(address, code);
      const { accountEmail } = this.emailChange;
      // Test servers are never asked: only the account itself tells.
      if (!isSameAddress(accountEmail?.id, address)) throw new Error('The account has another address');
    } catch (error) {
      AuthTaxonomy.trackAuthCodeVerificationFailsWhileLoggedIn(vessikErrorDataOf(error)?.category);
      AuthTaxonomy.trackKickboxVerificationScreenResult(false);
      throw error;
    }
    AuthTaxonomy.trackAuthCodeVerificationSuccessWhileLoggedIn();
    AuthTaxonomy.trackKickboxVerificationScreenResult(true);
    const isLeaving = this.isVerifyingFromDialog;
    this.emailChange.settle(address, EditProfileEmailState.EmailVerified);
    // The player may have gone back before the answer came.
    if (form.isOver || this.navigationService.currentRoute !== NavigationRouteName.EmailAuthCode) return;
    this.navigationService.navigateBack();
    if (!isLeaving) return;
    form.leaving.goBack();
    showEmailVerified();
  };
}
