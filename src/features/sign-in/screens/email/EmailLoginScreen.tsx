/*
 * Draws the step that asks for the address: a question or an error line above the field, and a
 * button that goes on. Its state lives in an EmailSignIn object, and as an observer the component
 * redraws when a value it has read there changes. The keyboard's submit key and the button share
 * debouncedSubmit, so both pass through the same 500 ms debounce.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Images } from '@/assets/images';
import { NavigationEvent } from '@/core/events/NavigationEvent';
import { loc } from '@/core/text/loc';
import { AuthTaxonomy } from '@/net/login/AuthTaxonomy';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { AgreementText } from '../../controls/AgreementText';
import { AuthField } from '../../controls/AuthField';
import { AuthScreen } from '../../controls/AuthScreen';
import { CardQuestion, CardError } from '../../controls/cardTexts';
import { SubmitButton } from '../../controls/SubmitButton';
import '../../texts/signInTexts';
import { EmailSignIn } from './EmailSignIn';

/** Takes the player's address. */
export default observer(function EmailLoginScreen() {
  // The initializer runs on the first render and the object is kept for later ones. Created anew
  // at a redraw, it would lose the typed address and the attempt under way.
  const [signIn] = useState(() => new EmailSignIn());
  useMountEffect(AuthTaxonomy.trackEmailLoginView);
  // Navigation events keep arriving while later screens lie on top, which is how going back from
  // them is noticed.
  useEventListener(NavigationEvent.Navigate, signIn.handleNavigationEvent);
  const { error } = signIn;
  return (
    <AuthScreen
      name="EmailLoginScreen"
      isLoading={signIn.isLoading}
      delay={500}
      art={Images.image_sign_in_email}
      footer={<AgreementText />}
    >
      {error ? (
        <CardError onPress={signIn.emailUndeliverableContactUs}>{loc(error)}</CardError>
      ) : (
        <CardQuestion>{loc('sign_in_email_question')}</CardQuestion>
      )}
      <AuthField
        icon={Images.icon_refresh_login_screen_email}
        hasError={error !== null}
        onClear={signIn.clearEmailInput}
        placeholder={loc('lrm2_auth_login_email_view_controller_email_placeholder')}
        autoFocus
        autoComplete="email"
        inputMode="email"
        value={signIn.emailInput}
        onChangeText={signIn.onChangeText}
        onSubmitEditing={signIn.debouncedSubmit}
      />
      <SubmitButton
        title={loc('auth_button_next')}
        disabled={signIn.disableNextButton}
        onPress={signIn.debouncedSubmit}
      />
    </AuthScreen>
  );
});
