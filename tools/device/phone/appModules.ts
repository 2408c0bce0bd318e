import { emit } from './callables';
import { fail, host } from './engine';

const kMaya = { userID: '5101', accessToken: `social.5101.${5101 * 7919}` };
const firstEvents = [
  { key: 'UpdateVessikPreAuthExperiment', payload: { enabled: true, siwaEnabled: true, newCreativeEnabled: true } },
];

/** Kept as long as the app runs. */
const shared = new Map<string, unknown>();
const keychain = new Map<string, string>();
let session = {};
let isKnown = false;

const build = {
  edition: 'lrm3',
  phoneClientId: '4',
  tabletClientId: '14',
  nativeVersion: '5.12.3',
  nativeBuildNumber: 51_203,
  buildType: 'release',
  serverAddress: 'https://api.lorimo.example/',
};

const device = {
  model: 'Pebble 8',
  manufacturer: 'Simulator',
  systemVersion: '16',
  uniqueId: 'u-1',
  vendorId: 'v-1',
  isTablet: false,
  maxMemoryMB: 512,
  totalMemoryMB: 8192,
  webViewVersion: '120',
  getSafeArea: () => ({ top: 24, bottom: 24 }),
  getAdvertisingIdentifier: () => '',
  getCarrier: () => '',
  getPreferredLocale: () => 'en-US',
};

/** The app's own native modules, as far as a sign-in and a tour through the screens need their answers. */
export const appModules: Readonly<Record<string, Record<string, unknown>>> = {
  RNBuildConfig: { ...build, platform: host.hostPlan.platform },
  RNDeviceInfo: device,
  RNAppBridge: {
    onListenersRegistered: async () => emit('BatchedEvents', firstEvents.splice(0)),
    setObservable: (name: string, value: unknown) => void shared.set(name, value),
    getObservable: async (name: string) => shared.get(name) ?? null,
    logout: async () => void (session = {}),
    getAppBadgeCount: async () => 0,
    areNotificationsEnabled: async () => false,
    getProcessMemoryUsage: async () => 100,
  },
  RNAuthBridge: {
    get savedSession() {
      return { anonymousId: '7097', deviceToken: 'push-a', deviceTokenType: 'simulated', ...session };
    },
    isVessikEnabled: async () => true,
    isAuthDebugEnabled: async () => false,
    didUserLogout: async () => false,
    async handleUserLoginFromRN(userId: string, playerId: string, _mail: string, authToken: string) {
      session = { userId, authToken, facebookUserId: kMaya.userID, playerId: Number(playerId || 0) };
      return true;
    },
    handleRefreshTokenResponse: (answer: { game_token: { token: string } }) =>
      Object.assign(session, { authToken: answer.game_token.token }),
  },
  RNConnectivity: { isOnline: async () => true, connectionType: async () => 'wifi' },
  RNCrashReporter: {
    report: ({ name, message }: { name: string; message: string }) => fail(`a report of ${name}`, message),
  },
  RNFacebookLogin: {
    async logIn() {
      isKnown = true;
      return kMaya;
    },
    logOut: async () => void (isKnown = false),
    getCurrentUser: async () => (isKnown ? kMaya : null),
    request: async (path: string) =>
      path.includes('friends') ? { data: [] } : { id: kMaya.userID, first_name: 'Maya', name: 'Maya' },
    isMessengerAvailable: async () => false,
  },
  RNPGLBridge: { getOptimization: async () => ({ isEnabled: true }) },
  RNPaymentsBridge: {
    fetchPrices: async (goods: readonly string[]) => Object.fromEntries(goods.map(id => [id, '$1.99'])),
    fetchOpenPayments: async () => [],
  },
  RNSecureStorage: {
    get: async (key: string) => keychain.get(key) ?? null,
    set: async (key: string, value: string) => void keychain.set(key, value),
    remove: async (key: string) => void keychain.delete(key),
    clear: async () => keychain.clear(),
  },
};
