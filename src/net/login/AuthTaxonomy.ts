import { count, countFlow } from '@/core/analytics/count';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { VessikAccountStatus } from '../identity/VessikAccountStatus';
import type { AuthenticationMethod } from './AuthenticationMethod';

const words = {
  accountCreation: 'account_creation',
  accountRecovery: 'account_recovery',
  accountRecoveryNoPw: 'account_recovery_no_pw',
  accountRecoveryPw: 'account_recovery_pw',
  cantReachScreen: 'cant_reach_screen',
  check: 'check',
  codeVerificationScreen: 'code_verification_screen',
  contactUs: 'contact_us',
  customerSupport: 'customer_support',
  forgotPw: 'forgot_pw',
  invalid: 'invalid',
  profileScreen: 'profile_screen',
  pwVerificationScreen: 'pw_verification_screen',
  save: 'save',
  signinScreen: 'signin_screen',
  updateEmail: 'update_email',
  valid: 'valid',
  verifyButton: 'verify_button',
} as const;

type Words = {
  readonly kingdom: string;
  readonly phylum?: string;
  readonly class?: string;
  readonly family?: string;
  readonly genus?: string;
};

const kickbox = (record: Words): void => count({ counter: Taxonomy.vessikKickbox, ...record });

/** A step of sign-in: where, what happened there, and a detail such as the method or the server's refusal. */
const step = (phylum: string, what: string, family?: string, genus?: string): void =>
  countFlow({
    kingdom: 'authentication',
    phylum,
    class: what,
    ...(family && { family }),
    ...(genus && { genus }),
  });

const withPassword = (hasPassword: boolean) => (hasPassword ? words.accountRecoveryPw : words.accountRecoveryNoPw);
const recoveryFamily = (status: VessikAccountStatus, hasPassword: boolean) =>
  status === VessikAccountStatus.NotFound ? words.accountCreation : withPassword(hasPassword);
const yesOrNo = (flag: boolean) => (flag ? 'yes' : 'no');

type Status = VessikAccountStatus;
type Method = AuthenticationMethod;
/** The identity service's name of a refusal; none for other failures. */
type Category = string | undefined;

/** Counts what players do on their way in, and with their account later. */
export class AuthTaxonomy {
  static trackKickboxSigninClick(status: Status): void {
    const isNew = status === VessikAccountStatus.NotFound;
    kickbox({
      kingdom: Taxonomy.click,
      phylum: words.signinScreen,
      class: isNew ? words.accountCreation : words.accountRecovery,
    });
  }

  static trackKickboxCantReachScreenView(status: Status, hasPassword: boolean): void {
    kickbox({
      kingdom: Taxonomy.view,
      phylum: words.cantReachScreen,
      family: recoveryFamily(status, hasPassword),
    });
  }

  static trackKickboxCantReachScreenContactUsClick(status: Status, hasPassword: boolean): void {
    kickbox({
      kingdom: Taxonomy.click,
      phylum: words.cantReachScreen,
      class: words.contactUs,
      family: recoveryFamily(status, hasPassword),
    });
  }

  static trackKickboxCantReachScreenContactUsView(status: Status, hasPassword: boolean): void {
    kickbox({
      kingdom: Taxonomy.view,
      phylum: words.customerSupport,
      class: words.cantReachScreen,
      family: recoveryFamily(status, hasPassword),
    });
  }

  static trackKickboxAuthCodeScreenContactUsClick(hasPassword: boolean): void {
    kickbox({
      kingdom: Taxonomy.click,
      phylum: words.codeVerificationScreen,
      class: words.contactUs,
      family: withPassword(hasPassword),
    });
  }

  static trackKickboxAuthCodeScreenContactUsView(hasPassword: boolean): void {
    kickbox({
      kingdom: Taxonomy.view,
      phylum: words.customerSupport,
      class: words.codeVerificationScreen,
      family: withPassword(hasPassword),
    });
  }

  static trackKickboxPasswordScreenContactUsView(): void {
    kickbox({
      kingdom: Taxonomy.view,
      phylum: words.customerSupport,
      class: words.pwVerificationScreen,
      family: words.accountRecoveryPw,
    });
  }

  static trackKickboxForgotPasswordClicked(isFromCodeScreen: boolean): void {
    kickbox({
      kingdom: Taxonomy.click,
      phylum: words.signinScreen,
      class: words.forgotPw,
      family: isFromCodeScreen ? words.customerSupport : words.cantReachScreen,
    });
  }

  static trackKickboxProfileCheckUpdate(isValid: boolean, isFromVerifyButton: boolean): void {
    kickbox({
      kingdom: words.check,
      phylum: words.profileScreen,
      class: words.updateEmail,
      family: isValid ? words.valid : words.invalid,
      genus: isFromVerifyButton ? words.verifyButton : words.save,
    });
  }

  static trackLoginView = () => step('login', Taxonomy.view);
  static trackLoginMethodSubmit = (method: Method) => step('login', 'submit', method);
  static trackSecurityChallengeFail = (message: string | undefined) =>
    step('security_challenge', Taxonomy.fail, message);

  static trackFacebookAuthConnectCancel = () => step('facebook', Taxonomy.cancel);
  static trackFacebookAuthConnectSuccess = () => step('facebook', Taxonomy.success);
  static trackFacebookAuthConnectFail = (category: Category) => step('facebook', Taxonomy.fail, category);
  static trackFbDisconnect = () => step('facebook', 'disconnect');

  static trackSignInWithAppleCancel = () => step('apple', Taxonomy.cancel);
  static trackSignInWithAppleUnknown = () => step('apple', Taxonomy.unknown);
  static trackSignInWithAppleSuccess = () => step('apple', Taxonomy.success);
  static trackSignInWithAppleFail = (category: Category) => step('apple', Taxonomy.fail, category);

  static trackAccountCreateSuccess = (method: Method, playerId: string) =>
    step(words.accountCreation, Taxonomy.success, method, playerId);
  static trackAccountCreateFail = (method: Method, category: Category) =>
    step(words.accountCreation, Taxonomy.fail, method, category);
  static trackAccountRecoveryView = (method: Method) => step(words.accountRecovery, Taxonomy.view, method);
  static trackAccountRecoverySubmit = (method: Method) => step(words.accountRecovery, 'submit', method);
  static trackAccountRecoveryResend = (method: Method) => step(words.accountRecovery, 'resend', method);
  static trackAccountRecoveryCancel = (method: Method) => step(words.accountRecovery, Taxonomy.cancel, method);
  static trackAccountRecoverySuccess = (method: Method, playerId: string) =>
    step(words.accountRecovery, Taxonomy.success, method, playerId);
  static trackAccountRecoveryFail = (method: Method, category: Category) =>
    step(words.accountRecovery, Taxonomy.fail, method, category);

  static trackEmailLoginView = () => step('email', Taxonomy.view);
  static trackEmailLoginCancel = () => step('email', Taxonomy.cancel);
  static trackEmailLoginCreateSuccess = () => step('email', Taxonomy.success);
  static trackEmailLoginCreateFail = (reason: unknown) => step('email', Taxonomy.fail, reasonText(reason));
  static trackEmailLinkSendSuccess = () => step('email', 'link_sent');
  static trackKickboxSigninCheckRecovery = (isReachable: boolean) =>
    kickbox({
      kingdom: words.check,
      phylum: words.signinScreen,
      class: words.accountRecovery,
      family: isReachable ? words.valid : words.invalid,
    });

  static trackPlayerSeesAuthCodeScreenWhileLoggingIn = () => step('auth_code', Taxonomy.view);
  static trackPlayerSubmitsAuthCodeWhileLoggingIn = () => step('auth_code', 'submit');
  static trackPlayerSkipsAuthenticationWhileLoggingIn = () => step('auth_code', 'skip');
  static trackAuthCodeResentWhileLoggingIn = () => step('auth_code', 'resend');
  static trackAuthCodeVerificationSuccessWhileLoggingIn = () => step('auth_code', Taxonomy.success);
  static trackAuthCodeVerificationFailsWhileLoggingIn = (category: Category) =>
    step('auth_code', Taxonomy.fail, category);
  static trackNavigateToPasswordFromAuthCodeScreen = () => step('auth_code', 'to_password');

  static trackPlayerSeesPasswordScreenWhileLoggingIn = () => step('password', 'offered');
  static trackPasswordViewed = () => step('password', Taxonomy.view);
  static trackPasswordSubmit = () => step('password', 'submit');
  static trackPasswordSuccess = () => step('password', Taxonomy.success);
  static trackPasswordFail = (reason: 'invalid_email' | 'incorrect_password' | 'unknown') =>
    step('password', Taxonomy.fail, reason);
  static trackPasswordForgotClicked = () => step('password', words.forgotPw);
  static trackPasswordCancel = () => step('password', Taxonomy.cancel);
  static trackKickboxPasswordScreenViewed = () =>
    kickbox({ kingdom: Taxonomy.view, phylum: words.pwVerificationScreen });
  static trackKickboxPasswordStartPlaying = () =>
    kickbox({ kingdom: Taxonomy.click, phylum: words.pwVerificationScreen, class: 'start_playing' });
  static trackKickboxPasswordScreenContactUsClick = () =>
    kickbox({ kingdom: Taxonomy.click, phylum: words.pwVerificationScreen, class: words.contactUs });

  static trackEmailUpdate = () => step(words.updateEmail, 'update');
  static trackEmailEditUpdateView = () => step(words.updateEmail, Taxonomy.view);
  static trackEmailEditUpdateSubmit = () => step(words.updateEmail, 'submit');
  static trackEmailEditUpdateSuccess = () => step(words.updateEmail, Taxonomy.success);
  static trackEmailEditUpdateFail = (category: Category) => step(words.updateEmail, Taxonomy.fail, category);
  static trackEmailEditUpdateCancel = () => step(words.updateEmail, Taxonomy.cancel);

  static trackPlayerSeesAuthCodeScreenWhileLoggedIn = () => step('new_email_code', Taxonomy.view);
  static trackPlayerSubmitsAuthCodeWhileLoggedIn = () => step('new_email_code', 'submit');
  static trackPlayerSkipsAuthenticationWhileLoggedIn = () => step('new_email_code', 'skip');
  static trackAuthCodeResentWhileLoggedIn = () => step('new_email_code', 'resend');
  static trackAuthCodeVerificationSuccessWhileLoggedIn = () => step('new_email_code', Taxonomy.success);
  static trackAuthCodeVerificationFailsWhileLoggedIn = (category: Category) =>
    step('new_email_code', Taxonomy.fail, category);

  static trackKickboxVerificationScreenView = (flag: boolean) =>
    kickbox({ kingdom: Taxonomy.view, phylum: words.codeVerificationScreen, class: yesOrNo(flag) });
  static trackKickboxVerificationScreenResult = (flag: boolean) =>
    kickbox({ kingdom: 'result', phylum: words.codeVerificationScreen, class: yesOrNo(flag) });
  static trackKickboxProfileCheckAttach = (flag: boolean) =>
    kickbox({ kingdom: words.check, phylum: words.profileScreen, class: 'attach_email', family: yesOrNo(flag) });
}

/** Failures also hold what the player typed. */
const reasonText = (reason: unknown): string | undefined => (typeof reason === 'string' ? reason : undefined);
