import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { loadedWithTexts } from '@/core/text/translations';
import { debugSections } from '@/debug/debugSections';
import { lossQuestion } from '@/net/login/unsentWork';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { ArrivalCurtain, routes, type ScreenRegistration } from '@/shell/navigation/routes';
import { configDefaults } from './configDefaults';
import { FacebookUIStore } from './stores/FacebookUIStore';
import { LoginUIStore } from './stores/LoginUIStore';
import { VantrelIdentityUIStore } from './stores/VantrelIdentityUIStore';
import './texts/signInTexts';

export * from './slots';

const { EmailAuthCode, LoggedIn, NotLoggedIn } = NavigationRouteName;
const { PreAuthLogin, PreAuthEmailLogin, PreAuthEmailAuthCode, PreAuthEmailPassword, PreAuthCaptcha } =
  NavigationRouteName;

/** Before sign-in, and for signed-in players who confirm a new address. */
const authCodeScreen: ScreenRegistration = {
  load: () => import('./screens/auth-code/EmailAuthCodeScreen'),
  options: () => ({ title: loc('lrm2_auth_login_email_verification_view_controller_header') }),
};

/** All that leads a player into the game, and the account's ties to the social network. */
export function registerSignIn(): void {
  configRegistry.register(configDefaults);
  DependencyContainer.bind(ScreenStoreTypes.Login, LoginUIStore)
    .bind(ScreenStoreTypes.Facebook, FacebookUIStore)
    .bind(ScreenStoreTypes.VantrelIdentity, VantrelIdentityUIStore);
  lossQuestion.register(async () => {
    const { askNextPlayer } = await loadedWithTexts(import('./dialogs/sendOrAsk'));
    return askNextPlayer();
  });
  debugSections.register(() => import('./debug'));
  ArrivalCurtain.register(() => import('./controls/ArrivalCurtain'));
  routes.register(NotLoggedIn, {
    [PreAuthLogin]: {
      load: () => import('./screens/login/LoginScreen'),
      options: { headerShown: false, gestureEnabled: false },
    },
    [PreAuthEmailLogin]: {
      load: () => import('./screens/email/EmailLoginScreen'),
      options: () => ({ title: loc('lrm2_auth_login_email_view_controller_title') }),
    },
    [PreAuthEmailAuthCode]: authCodeScreen,
    [PreAuthEmailPassword]: {
      load: () => import('./screens/email/EmailPassword'),
      options: () => ({ title: loc('lrm2_auth_login_email_view_controller_title') }),
    },
    [PreAuthCaptcha]: {
      load: () => import('./screens/captcha/CaptchaScreen'),
      options: () => ({ title: loc('auth_message_create_account_captcha_title') }),
    },
  });
  routes.register(LoggedIn, { [EmailAuthCode]: authCodeScreen });
}
