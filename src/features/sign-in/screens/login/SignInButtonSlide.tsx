import type { AuthenticationMethod } from '@/net/login/AuthenticationMethod';
import { SignInButton } from '../../controls/SignInButton';

/** The ways in that the older design of the login screen offers. */
export const SignInButtonSlide = ({ onLoginPress }: { onLoginPress: (method: AuthenticationMethod) => unknown }) => (
  <>
    <SignInButton isMain method="Facebook" onPress={onLoginPress} />
    <SignInButton method="Email" onPress={onLoginPress} />
  </>
);
