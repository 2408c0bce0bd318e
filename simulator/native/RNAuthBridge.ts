import type { RNAuthBridgeForDebugging } from '@/debug/tools/RNAuthBridgeForDebugging';
import type { RNAuthBridge } from '@/net/identity/RNAuthBridge';
import { savedSession } from '../device/savedSession';
import { simulatedDevice } from '../device/simulatedDevice';
import { raise } from './RNAppBridge';

/** What a phone learns of its experiments before anybody signs in. */
const tellExperiments = (enabled: boolean): void =>
  raise('UpdateVessikPreAuthExperiment', { enabled, siwaEnabled: true, newCreativeEnabled: true });

tellExperiments(simulatedDevice.settings.hasIdentityService);
simulatedDevice.subscribe('hasIdentityService', tellExperiments);

const authBridge: RNAuthBridge & RNAuthBridgeForDebugging = {
  get savedSession() {
    return savedSession.now;
  },
  isVessikEnabled: async () => simulatedDevice.settings.hasIdentityService,
  isAuthDebugEnabled: async () => true,
  didUserLogout: async () => savedSession.isEndedByPlayer,
  async handleUserLoginFromRN(userId, playerId, _email, authToken, tokenExpiresAt, facebookUserId) {
    if (!authToken || !(tokenExpiresAt * 1000 > Date.now())) return false;
    savedSession.begin({ userId, authToken, facebookUserId, playerId: Number(playerId ?? 0) });
    return true;
  },
  handleRefreshTokenResponse({ game_token }) {
    const session = savedSession.now;
    if (session.userId) savedSession.begin({ ...session, authToken: game_token.token });
  },
};

export default authBridge;
