import type { RNFacebookLogin } from '@/net/login/FacebookService';
import { accountChooser } from '../device/accountChooser';
import { deviceStorage } from '../device/deviceStorage';
import { socialAccounts, socialTokenOf } from '../device/socialAccounts';

const kKey = 'social-network';

const userOf = (userID: string | null) => (userID ? { userID, accessToken: socialTokenOf(userID) } : null);

const facebookLogin: RNFacebookLogin = {
  async logIn() {
    const choice = await accountChooser.ask('Sign in to Facebook', socialAccounts);
    if (choice === 'fail') throw new Error('The social network does not answer');
    if (choice === 'cancel') return null;
    deviceStorage.set(kKey, choice.id);
    return userOf(choice.id);
  },
  async logOut() {
    deviceStorage.remove(kKey);
  },
  getCurrentUser: async () => userOf(deviceStorage.get(kKey)),
  fetchCurrentUser: async () => null,
  fetchFriends: async () => ({ data: [] }),
};

export default facebookLogin;
