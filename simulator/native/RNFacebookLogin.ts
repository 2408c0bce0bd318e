/*
 * Plays the social network's login, its data requests and its share dialogs with the simulator's
 * own accounts. Signing in stores nothing but the id of the chosen account; the current user and
 * the answers to requests are worked out from that id. Shared content is checked first and then
 * shown in the share sheet.
 */
import type { RNFacebookLogin } from '@/net/login/FacebookService';
import type { FacebookUserRecord } from '@/net/login/FacebookUser';
import { accountChooser } from '../device/accountChooser';
import { deviceStorage } from '../device/deviceStorage';
import { shareSheet } from '../device/shareSheet';
import { simulatedDevice } from '../device/simulatedDevice';
import { socialAccounts, socialFriends, socialTokenOf } from '../device/socialAccounts';
import buildConfig from './RNBuildConfig';

const kKey = 'social-network';

const userOf = (userID: string | null) => (userID ? { userID, accessToken: socialTokenOf(userID) } : null);

const pictureNamed = (name: string) => ({
  data: { url: `${buildConfig.serverAddress}pictures/player_${name.toLowerCase()}.webp` },
});

/** Those who may sign in here, and the others. Banned players are nobody's friends in it. */
const everybody = (): readonly FacebookUserRecord[] => [
  ...socialAccounts
    .filter(({ note }) => note !== 'banned')
    .map(({ id, name }) => ({ id, first_name: name, name, picture: pictureNamed(name) })),
  ...socialFriends.map(friend => ({ ...friend, installed: true, picture: pictureNamed(friend.picture) })),
];

/** The network asks for all of it. */
function previewOf(content: Parameters<RNFacebookLogin['showShareDialog']>[0]): string {
  // This runs before the share sheet is called, so unfit content opens nothing, and the dialog
  // methods throw at once instead of returning a rejected promise.
  const { contentType, contentTitle, contentDescription, contentUrl, imageUrl } = content;
  if (contentType !== 'link' || !contentUrl || !imageUrl) throw new Error('The network can share this with nobody');
  return `${contentTitle} ${contentDescription} ${contentUrl}`;
}

const facebookLogin: RNFacebookLogin = {
  async logIn() {
    const choice = await accountChooser.ask('Sign in to Facebook', socialAccounts);
    // The answer is one of two words or an account, so both words must be ruled out before `id` is
    // read. Neither touches the storage: an earlier sign-in stays.
    if (choice === 'fail') throw new Error('The social network does not answer');
    if (choice === 'cancel') return null;
    deviceStorage.set(kKey, choice.id);
    return userOf(choice.id);
  },
  async logOut() {
    deviceStorage.remove(kKey);
  },
  getCurrentUser: async () => userOf(deviceStorage.get(kKey)),
  async request(path) {
    const signedIn = deviceStorage.get(kKey);
    // `me/friends?limit=5` gives the id `me` and the edge `friends`; `me/?fields=name` gives the
    // empty edge, which asks for the person. A path of another form leaves both undefined and
    // fails at the next line.
    const [, id, edge] = /^([^/?]+)\/(\w*)\?/.exec(path) ?? [];
    if (id !== 'me' && id !== signedIn) throw new Error('This is not who is signed in');
    if (edge === '') return everybody().find(each => each.id === signedIn) ?? null;
    if (edge === 'friends') return { data: everybody().filter(each => each.id !== signedIn) };
    throw new Error(`The social network knows nothing at ${path}`);
  },
  isMessengerAvailable: async () => simulatedDevice.settings.hasMessenger,
  showMessengerDialog: content => shareSheet.open(previewOf(content), 'Messenger'),
  showShareDialog: content => shareSheet.open(previewOf(content), 'Facebook'),
};

export default facebookLogin;
