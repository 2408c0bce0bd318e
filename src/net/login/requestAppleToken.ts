import { nativeModule } from '@/core/native/nativeModule';
import { SignInWithAppleSNID } from '@/core/servers/socialNetworkIds';
import type { PbrService } from '../session/PbrService';
import { AuthTaxonomy } from './AuthTaxonomy';
import {
  AppleSignInErrorCode,
  type AppleSignInFailure,
  type AppleSignInResponse,
  type RNAppleSignIn,
} from './RNAppleSignIn';

type Needs = {
  readonly pbrService: PbrService;
  /** Is told the address, if the platform tells it. */
  readonly onEmail: (email: string) => Promise<unknown>;
};

/** Has the player sign in with the platform. Answers the token for the identity service, or nothing if the player gave up. */
export async function requestAppleToken({ pbrService, onEmail }: Needs): Promise<string | undefined> {
  const appleSignIn = nativeModule<RNAppleSignIn>('RNAppleSignIn');
  const response = await showSheet(appleSignIn);
  if (response === 'gave up') return undefined;
  if (!response) throw new Error('LoginStore.attemptAppleLogin Missing SIWA auth response');
  if (response.email) await onEmail(response.email);
  const state = await appleSignIn?.getCredentialState?.(response.user);
  if (state !== 'authorized') {
    throw new Error(`LoginStore.attemptAppleLogin invalid SIWA lib credential state: ${state}`);
  }
  const authCode = response.authorizationCode;
  const issued = authCode ? await pbrService.issueToken({ authCode, networkId: SignInWithAppleSNID }) : undefined;
  if (!issued?.accessToken) throw new Error('LoginStore attemptAppleLogin Failed to get PBR token for SIWA');
  return issued.accessToken;
}

async function showSheet(
  appleSignIn: Partial<RNAppleSignIn> | undefined,
): Promise<AppleSignInResponse | null | undefined | 'gave up'> {
  try {
    return await appleSignIn?.requestLogin?.(['email', 'fullName']);
  } catch (error) {
    const { code, message } = error as AppleSignInFailure;
    if (code === AppleSignInErrorCode.Cancelled) AuthTaxonomy.trackSignInWithAppleCancel();
    else if (code === AppleSignInErrorCode.Unknown) AuthTaxonomy.trackSignInWithAppleUnknown();
    else {
      const text = JSON.stringify({ code, message });
      throw new Error(`LoginStore.attemptAppleLogin SIWA lib auth failure: ${text}`, { cause: error });
    }
    return 'gave up';
  }
}
