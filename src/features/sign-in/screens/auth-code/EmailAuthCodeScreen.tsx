import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { Animated, Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { FadeInView } from '@/ui/animation/fadeViews';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { AuthScreen } from '../../controls/AuthScreen';
import { CardError, CardNote, CardQuestion } from '../../controls/cardTexts';
import { FooterLink } from '../../controls/FooterLink';
import { Rack } from '../../controls/Rack';
import '../../texts/signInTexts';
import type { AuthCodeParams } from '../routeParams';
import { useShake } from '../useShake';
import { CodeConfirmation } from './CodeConfirmation';
import { EmailAuthPincodeInput, type PincodeHandle } from './EmailAuthPincodeInput';
import { DropInView } from './DropInView';
import { PincodeEntry } from './PincodeEntry';

const kEntryDelay = 300;

/** Takes the code that was e-mailed to a player who signs in, or who confirms a new address. */
export default observer(function EmailAuthCodeScreen() {
  const params = useRoute().params as AuthCodeParams;
  const pincode = useRef<PincodeHandle>(null);
  const [confirmation] = useState(() => new CodeConfirmation(params, () => pincode.current?.focus()));
  const { isAttemptExhausted, isCodeSent, isInvalidCode } = confirmation;
  // The fields themselves go while there is no network.
  const [entry] = useState(() => new PincodeEntry());
  const shakeAnimation = useShake(isInvalidCode);
  useMountEffect(() => {
    void confirmation.requestAuthCode(false);
    return confirmation.stop;
  });
  return (
    <AuthScreen
      name="EmailAuthCodeScreen"
      isLoading={confirmation.isLoading}
      renderContentWhileLoading={confirmation.shouldShowContent}
      art={Images.image_sign_in_code}
      footer={<OtherWays confirmation={confirmation} />}
    >
      {isCodeSent ? (
        <CardQuestion numberOfLines={2}>
          {sprintf(loc('lrm2_auth_login_email_verification_view_controller_code_sent'), params.emailInput)}
        </CardQuestion>
      ) : (
        <CardError>{loc('lrm2_auth_login_email_verification_view_controller_request_error_message')}</CardError>
      )}
      {(isCodeSent || isInvalidCode) && (
        <Animated.View style={[styles.status, { transform: [{ translateX: shakeAnimation }] }]}>
          {isInvalidCode ? (
            <>
              <Image source={Images.icon_error_auth_off} style={styles.sign} />
              <CardError>{loc('lrm2_auth_login_email_verification_view_controller_incorrect_code')}</CardError>
            </>
          ) : (
            <CardNote>{loc('lrm2_auth_login_email_verification_view_controller_enter_code')}</CardNote>
          )}
        </Animated.View>
      )}
      <Rack>
        <Animated.View style={{ transform: [{ translateX: shakeAnimation }] }}>
          <EmailAuthPincodeInput ref={pincode} entry={entry} onConfirmAuthCode={confirmation.confirmAuthCode} />
        </Animated.View>
      </Rack>
      {isAttemptExhausted ? (
        <CardNote>{loc('lrm2_auth_login_email_verification_view_controller_attempts_exhausted_error')}</CardNote>
      ) : (
        <CardNote onPress={confirmation.debouncedResendEmail}>
          {loc('lrm2_auth_login_email_verification_view_controller_resend_code')}
        </CardNote>
      )}
    </AuthScreen>
  );
});

/** For players to whom no code comes. */
const OtherWays = observer(({ confirmation }: { readonly confirmation: CodeConfirmation }) => (
  <>
    {confirmation.isSigningIn && (
      <FadeInView animationConfig={{ delay: kEntryDelay, duration: 1000 }}>
        <FooterLink onPress={confirmation.navigateToPasswordScreen}>
          {loc('lrm2_auth_login_email_verification_view_controller_have_a_password')}
        </FooterLink>
      </FadeInView>
    )}
    <DropInView height={60} animationConfig={{ delay: kEntryDelay, duration: 500 }}>
      <FooterLink onPress={confirmation.onContactUsClicked}>
        {loc('lrm2_auth_login_email_verification_view_controller_contact_us')}
      </FooterLink>
    </DropInView>
  </>
));

const styles = StyleSheet.create({
  status: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, minHeight: 24 },
  sign: { width: 22, height: 22 },
});
