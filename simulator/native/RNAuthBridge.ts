/*
 * Answers for identity on the native side: it begins, refreshes and reports the saved session, and
 * tells the script whether the identity service is on.
 */
import type { RNAuthBridgeForDebugging } from '@/debug/tools/RNAuthBridgeForDebugging';
import type { RNAuthBridge } from '@/net/identity/RNAuthBridge';
import { savedSession } from '../device/savedSession';
import { simulatedDevice } from '../device/simulatedDevice';
import { raise } from './RNAppBridge';
import { sendEvent } from './sendEvent';

/** What a phone learns of its experiments before anybody signs in. */
const experiments = (enabled: boolean) => ({ enabled, siwaEnabled: true, newCreativeEnabled: true });
/**
 * Goes through raise, so an early call waits in the queue until the script listens.
 */
const tellExperiments = (enabled: boolean): void => raise('UpdateVessikPreAuthExperiment', experiments(enabled));

// The first call gives the state at load; the subscription covers later changes.
tellExperiments(simulatedDevice.settings.hasIdentityService);
simulatedDevice.subscribe('hasIdentityService', tellExperiments);

const authBridge: RNAuthBridge & RNAuthBridgeForDebugging = {
  get savedSession() {
    return savedSession.now;
  },
  async isVessikEnabled() {
    const { hasIdentityService } = simulatedDevice.settings;
    // The app may hear this before it hears of anything else.
    sendEvent('UpdateVessikPreAuthExperiment', experiments(hasIdentityService));
    return hasIdentityService;
  },
  isAuthDebugEnabled: async () => true,
  didUserLogout: async () => savedSession.isEndedByPlayer,
  async handleUserLoginFromRN(userId, playerId, _email, authToken, tokenExpiresAt, facebookUserId) {
    // The expiry is in seconds, Date.now() in milliseconds: 1,700,000,000 becomes
    // 1,700,000,000,000. The negated comparison also refuses NaN, which a plain <= would let
    // through.
    if (!authToken || !(tokenExpiresAt * 1000 > Date.now())) return false;
    savedSession.begin({ userId, authToken, facebookUserId, playerId: Number(playerId ?? 0) });
    return true;
  },
  handleRefreshTokenResponse({ game_token }) {
    const session = savedSession.now;
    // Without a user there is no session to refresh. Otherwise only the token changes.
    if (session.userId) savedSession.begin({ ...session, authToken: game_token.token });
  },
};

export default authBridge;
