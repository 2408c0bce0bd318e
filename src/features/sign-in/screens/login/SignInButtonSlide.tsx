import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { AuthenticationMethod } from '@/net/login/AuthenticationMethod';
import { SignInButton } from '../../controls/SignInButton';
import '../../texts/signInTexts';

/** The ways in that the older design of the login screen offers. */
export const SignInButtonSlide = observer(function SignInButtonSlide({
  onLoginPress,
}: {
  onLoginPress: (method: AuthenticationMethod) => unknown;
}) {
  return (
    <>
      <SignInButton
        isMain
        title={loc('login_facebook_signin')}
        icon={Images.icon_auth_facebook}
        onPress={() => onLoginPress(AuthenticationMethod.Facebook)}
      />
      <SignInButton
        title={loc('login_email_signin')}
        icon={Images.icon_refresh_login_screen_email}
        onPress={() => onLoginPress(AuthenticationMethod.Email)}
      />
    </>
  );
});
