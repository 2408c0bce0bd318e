import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { loc } from '@/core/text/loc';
import { AuthenticationMethod } from '@/net/login/AuthenticationMethod';
import { useDependency } from '@/ui/hooks/useDependency';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { useHardwareBack } from '@/ui/platform/BackButtonInterceptor';
import { DividerColors } from '@/ui/theme/tokens';
import { AuthBackground } from '../../controls/AuthBackground';
import { linkStyles } from '../../controls/linkStyles';
import { SignInButton } from '../../controls/SignInButton';
import '../../texts/signInTexts';
import { LoginAttempts } from './LoginAttempts';
import { LoginLayout } from './LoginLayout';
import { SignInButtonSlide } from './SignInButtonSlide';
import { useLoginView } from './useLoginView';

/** Most launches find nobody to sign in by themselves, and show no spinner for it. */
const kSpinnerDelay = 500;

/** Where a signed-out player arrives. There is no way back from here. */
export default observer(function LoginScreen() {
  const { newCreativeEnabled } = useDependency(DomainStoreTypes.Login);
  const { isLorimo2Sunsetting } = useDependency(DomainStoreTypes.Lrm2Sunset);
  const [attempts] = useState(() => new LoginAttempts());
  useLoginView(attempts);
  useHardwareBack(() => true);
  return (
    <ScreenWithLoadingSpinner
      name="LoginScreen"
      isLoading={attempts.isLoading}
      renderContentWhileLoading
      blurBackground
      delay={kSpinnerDelay}
      showOfflineOverlay={false}
    >
      <AuthBackground>
        {isLorimo2Sunsetting ? (
          <Image source={Images.icon_back_off} style={styles.back} />
        ) : newCreativeEnabled ? (
          <LoginLayout title={loc('login_screen_header')} isNew>
            <NewButtons attempts={attempts} />
          </LoginLayout>
        ) : (
          <LoginLayout title={loc('onboarding_login_dialog_header')}>
            <SignInButtonSlide onLoginPress={attempts.onLoginPressed} />
          </LoginLayout>
        )}
      </AuthBackground>
    </ScreenWithLoadingSpinner>
  );
});

const NewButtons = observer(function NewButtons({ attempts }: { attempts: LoginAttempts }) {
  const { shouldShowSiwaAuth } = useDependency(DomainStoreTypes.Login);
  const signInWith = (method: AuthenticationMethod) => () => attempts.onLoginPressed(method);
  return (
    <>
      <SignInButton
        isMain
        title={loc('login_facebook_signin')}
        icon={Images.icon_auth_facebook}
        onPress={signInWith(AuthenticationMethod.Facebook)}
      />
      <View style={styles.divider}>
        <View style={styles.line} />
        <Text style={linkStyles.text}>{loc('login_divider_text')}</Text>
        <View style={styles.line} />
      </View>
      <SignInButton
        title={loc('login_email_signin')}
        icon={Images.icon_refresh_login_screen_email}
        onPress={signInWith(AuthenticationMethod.Email)}
      />
      {shouldShowSiwaAuth && (
        <SignInButton
          title={loc('login_apple_signin')}
          icon={Images.icon_refresh_login_screen_apple}
          onPress={signInWith(AuthenticationMethod.Apple)}
        />
      )}
    </>
  );
});

const styles = StyleSheet.create({
  back: { width: 15, height: 24, margin: 17 },
  divider: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  line: { flex: 1, height: 1, backgroundColor: DividerColors.whiteAlpha35 },
});
