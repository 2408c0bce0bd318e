/*
 * Plays the sign-in sheet: the chosen account becomes a credential, and the other two choices
 * become errors that callers tell apart by code.
 */
import { AppleSignInErrorCode, type RNAppleSignIn } from '@/net/login/RNAppleSignIn';
import { accountChooser } from '../device/accountChooser';
import { platformAccounts } from '../device/socialAccounts';

/**
 * Hangs the code on a real Error, so both stack and code are there.
 */
const failure = (message: string, code: string) => Object.assign(new Error(message), { code });

const appleSignIn: RNAppleSignIn = {
  async requestLogin(scopes) {
    const choice = await accountChooser.ask('Sign in with Apple', platformAccounts);
    if (choice === 'cancel') throw failure('The player has closed the sheet', AppleSignInErrorCode.Cancelled);
    if (choice === 'fail') throw failure('The platform does not answer', 'failed');
    const { id, email } = choice;
    // A code counts once, so each is another one.
    return { user: id, authorizationCode: `${id}-${Date.now()}`, ...(scopes.includes('email') && { email }) };
  },
  // Only the accounts on offer count as authorized.
  getCredentialState: async user => (platformAccounts.some(({ id }) => id === user) ? 'authorized' : 'notFound'),
};

export default appleSignIn;
