/*
 * Shows a signed-out player one of three pages: a lone back icon when isLorimo2Sunsetting is set,
 * otherwise the newer or the older set of sign-in buttons. One LoginAttempts object ties the
 * screen together: useLoginView starts its automatic attempt, the buttons call its onLoginPressed,
 * and its isLoading brings up both the spinner and the way out.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { LateWayOut } from '@/ui/loading/WayOut';
import { useHardwareBack } from '@/ui/platform/BackButtonInterceptor';
import { DividerColors } from '@/ui/theme/tokens';
import { AuthBackground } from '../../controls/AuthBackground';
import { linkStyles } from '../../controls/linkStyles';
import { SignInButton } from '../../controls/SignInButton';
import { SigningIn } from '../../controls/SigningIn';
import '../../texts/signInTexts';
import { LoginAttempts } from './LoginAttempts';
import { LoginLayout } from './LoginLayout';
import { SignInButtonSlide } from './SignInButtonSlide';
import { useLoginView } from './useLoginView';

/** Most launches find no player to sign in. They end before this time and show no spinner. */
const kSpinnerDelay = 500;

/** Where a signed-out player arrives. There is no way back from here. */
export default observer(function LoginScreen() {
  // Outranks isNew: while it is set, no sign-in button is drawn. useLoginView reads the same flag
  // and starts no automatic attempt if it is set on mounting.
  const { isLorimo2Sunsetting } = DependencyContainer.get(DomainStoreTypes.Lrm2Sunset);
  // The initialiser runs once, so every render sees the same object. A new one per render would
  // lose track of the attempt under way.
  const [attempts] = useState(() => new LoginAttempts());
  // Both values follow the login store until the splash is dismissed, then stay as they were at
  // that moment.
  const { isNew, hasApple } = useLoginView(attempts);
  // Returning true is React Native's way of saying that a back press has been dealt with.
  useHardwareBack(() => true);
  return (
    <>
      <ScreenWithLoadingSpinner name="LoginScreen" showOfflineOverlay={false}>
        <AuthBackground>
          {isLorimo2Sunsetting ? (
            <Image source={Images.icon_back_off} style={styles.back} />
          ) : isNew ? (
            <LoginLayout title={loc('login_screen_header')} isNew>
              <NewButtons hasApple={hasApple} onLoginPressed={attempts.onLoginPressed} />
            </LoginLayout>
          ) : (
            <LoginLayout title={loc('onboarding_login_dialog_header')}>
              <SignInButtonSlide onLoginPress={attempts.onLoginPressed} />
            </LoginLayout>
          )}
        </AuthBackground>
        <SigningIn fadeInOverlay showOverlay={attempts.isLoading} delay={kSpinnerDelay} />
      </ScreenWithLoadingSpinner>
      {attempts.isLoading && (
        <View style={styles.wayOut}>
          <LateWayOut onLeave={attempts.leave} />
        </View>
      )}
    </>
  );
});

/**
 * Picking the handler's type from LoginAttempts keeps the two in step. It is handed over as a bare
 * function, so it must work without its object as `this`.
 */
interface NewButtonsProps extends Pick<LoginAttempts, 'onLoginPressed'> {
  readonly hasApple: boolean;
}

/**
 * One handler serves all the buttons and learns from its argument which method was pressed.
 */
const NewButtons = ({ hasApple, onLoginPressed }: NewButtonsProps) => (
  <>
    <SignInButton isMain method="Facebook" onPress={onLoginPressed} />
    <View style={styles.divider}>
      <View style={styles.line} />
      <Text style={linkStyles.text}>{loc('login_divider_text')}</Text>
      <View style={styles.line} />
    </View>
    <SignInButton method="Email" onPress={onLoginPressed} />
    {hasApple && <SignInButton method="Apple" onPress={onLoginPressed} />}
  </>
);

/**
 * `wayOut` sets no bottom, so it is as tall as its content and leaves the screen below it
 * uncovered.
 */
const styles = StyleSheet.create({
  /** Above the loading page. */
  wayOut: { position: 'absolute', top: 0, right: 0, left: 0, zIndex: 100 },
  back: { width: 15, height: 24, margin: 17 },
  divider: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  line: { flex: 1, height: 1, backgroundColor: DividerColors.whiteAlpha35 },
});
