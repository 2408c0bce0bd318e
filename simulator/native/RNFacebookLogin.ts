import type { RNFacebookLogin } from '@/net/login/FacebookService';
import type { FacebookUserRecord } from '@/net/login/FacebookUser';
import { accountChooser } from '../device/accountChooser';
import { deviceStorage } from '../device/deviceStorage';
import { socialAccounts, socialFriends, socialTokenOf } from '../device/socialAccounts';
import buildConfig from './RNBuildConfig';

const kKey = 'social-network';

const userOf = (userID: string | null) => (userID ? { userID, accessToken: socialTokenOf(userID) } : null);

const pictureNamed = (name: string) => ({
  data: { url: `${buildConfig.serverAddress}pictures/player_${name.toLowerCase()}.webp` },
});

/** Those who may sign in here, and the others. Who was banned from the game is nobody's friend in it. */
const everybody = (): readonly FacebookUserRecord[] => [
  ...socialAccounts
    .filter(({ note }) => note !== 'banned')
    .map(({ id, name }) => ({ id, first_name: name, name, picture: pictureNamed(name) })),
  ...socialFriends.map(friend => ({ ...friend, installed: true, picture: pictureNamed(friend.picture) })),
];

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
  fetchCurrentUser: async () => everybody().find(({ id }) => id === deviceStorage.get(kKey)) ?? null,
  async fetchFriends(userId) {
    if (userId !== deviceStorage.get(kKey)) throw new Error('This is not who is signed in');
    return { data: everybody().filter(({ id }) => id !== userId) };
  },
};

export default facebookLogin;
