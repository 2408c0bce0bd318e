/*
 * Connects Facebook through the login module and carries the outcome into the saved session and
 * the device's settings. A login that yields no user changes neither and answers false.
 */
import type { RNSocialBridge } from '@/net/login/RNSocialBridge';
import { simulatedDevice } from '../device/simulatedDevice';
import { savedSession } from '../device/savedSession';
import facebookLogin from './RNFacebookLogin';

const socialBridge: RNSocialBridge = {
  async invokeFacebookConnect() {
    const user = await facebookLogin.logIn();
    // The spread carries the session's other fields over, since begin is given a whole session and
    // not just the change.
    if (user) savedSession.begin({ ...savedSession.now, facebookUserId: user.userID });
    return user !== null;
  },
  disconnectFromFacebook: () => void facebookLogin.logOut(),
  isDataAccessExpired: async () => simulatedDevice.settings.isSocialAccessExpired,
  async reauthorizeDataAccess() {
    const user = await facebookLogin.logIn();
    if (user) simulatedDevice.change({ isSocialAccessExpired: false });
    return user !== null;
  },
};

export default socialBridge;
