/*
 * Draws the form for address and password and forwards its input to a PasswordSignIn object, whose
 * observable fields decide the error marks, the spinner and whether the button is enabled. The
 * address comes prefilled from the route parameters, so the password field takes the focus first.
 * Submitting from the password field and from the button goes through the same submit function,
 * while the address field's submit key just moves on to the password.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { Images } from '@/assets/images';
import { NavigationEvent } from '@/core/events/NavigationEvent';
import { loc } from '@/core/text/loc';
import { AuthTaxonomy } from '@/net/login/AuthTaxonomy';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { AuthField, type FieldHandle } from '../../controls/AuthField';
import { AuthScreen } from '../../controls/AuthScreen';
import { CardError, CardQuestion } from '../../controls/cardTexts';
import { FooterLink } from '../../controls/FooterLink';
import { SubmitButton } from '../../controls/SubmitButton';
import '../../texts/signInTexts';
import type { EmailPasswordParams } from '../routeParams';
import { PasswordSignIn } from './PasswordSignIn';

/** Takes the player's address and password. */
export default observer(function EmailPassword() {
  const { params } = useRoute();
  // The route parameters are read once, when the object is created; a later render does not
  // overwrite what the player has typed since. The cast is needed because useRoute knows nothing
  // of this route's parameters.
  const [signIn] = useState(() => new PasswordSignIn(params as EmailPasswordParams));
  // The two handles serve to move the focus: forward from address to password, and back to the
  // address when it turns out to be malformed.
  const email = useRef<FieldHandle>(null);
  const password = useRef<FieldHandle>(null);
  useMountEffect(() => {
    AuthTaxonomy.trackPasswordViewed();
    AuthTaxonomy.trackKickboxPasswordScreenViewed();
  });
  useEventListener(NavigationEvent.Navigate, signIn.handleNavigationEvent);
  const submit = async () => {
    // onSubmit handles its own errors and sets them before its promise resolves. The check after
    // the await therefore sees the outcome of this run; testing earlier would read the mark of the
    // previous one.
    await signIn.onSubmit();
    // The screen may have been left during the wait. The handle is then null and the optional call
    // does nothing.
    if (signIn.shouldShowEmailErrorIcon) email.current?.focus();
  };
  return (
    <AuthScreen
      name="EmailPassword"
      isLoading={signIn.isLoading}
      art={Images.image_sign_in_password}
      footer={
        <>
          <FooterLink onPress={signIn.onForgotPasswordPressed}>
            {loc('lrm2_auth_login_email_verification_view_controller_forgot_password')}
          </FooterLink>
          <FooterLink onPress={signIn.onContactUsPressed}>
            {loc('lrm2_auth_login_email_verification_view_controller_contact_us')}
          </FooterLink>
        </>
      }
    >
      <CardQuestion>{loc('sign_in_password_note')}</CardQuestion>
      <AuthField
        ref={email}
        icon={Images.icon_refresh_login_screen_email}
        hasError={signIn.shouldShowEmailErrorIcon}
        onClear={signIn.clearEmailInput}
        placeholder={loc('lrm2_auth_login_email_view_controller_email_placeholder')}
        autoComplete="username"
        inputMode="email"
        value={signIn.emailInput}
        onChangeText={signIn.onChangeEmail}
        onSubmitEditing={() => password.current?.focus()}
      />
      <AuthField
        ref={password}
        icon={Images.icon_sign_in_password}
        hasError={signIn.shouldShowPasswordErrorIcon}
        onClear={signIn.clearPasswordInput}
        placeholder={loc('lrm2_auth_login_email_view_controller_password_placeholder')}
        autoFocus
        autoComplete="current-password"
        secureTextEntry
        value={signIn.passwordInput}
        onChangeText={signIn.onChangePassword}
        onSubmitEditing={submit}
      />
      {signIn.error && <CardError onPress={signIn.onErrorMessageVerifyPressed}>{loc(signIn.error)}</CardError>}
      <SubmitButton
        title={loc('lrm2_auth_login_email_view_controller_start_playing')}
        disabled={!signIn.canSubmit}
        onPress={submit}
      />
    </AuthScreen>
  );
});
