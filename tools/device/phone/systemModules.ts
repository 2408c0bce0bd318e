import { animations } from './animations';
import { cancel, later, now } from './clock';
import { fail, host } from './engine';
import { networking } from './network';
import { kLayout, kScreen } from './views';

type StackFrame = {
  readonly methodName: string;
  readonly file: string;
  readonly lineNumber: number;
  readonly column: number;
};
type Exception = { readonly message: string; readonly isFatal: boolean; readonly stack?: readonly StackFrame[] };
type Pair = { readonly key: string; readonly value: string };

const constants = (values: object) => ({ getConstants: () => values });
const nothing = () => undefined;
const none = () => [];
const kVersion = { major: 0, minor: 89, patch: 1 };

const android = {
  isTesting: false,
  Version: 36,
  Release: '16',
  Serial: '',
  Fingerprint: '',
  Model: 'Pebble 8',
  Brand: '',
  Manufacturer: '',
  uiMode: 'normal',
  ServerHost: '',
  reactNativeVersion: kVersion,
};
const ios = {
  isTesting: false,
  osVersion: '26.1',
  systemName: 'iOS',
  interfaceIdiom: 'phone',
  forceTouchAvailable: false,
  reactNativeVersion: kVersion,
};

function reportException({ message, isFatal, stack = [] }: Exception): void {
  const lines = stack
    .slice(0, 8)
    .map(frame => `  ${frame.methodName} ${frame.file}:${frame.lineNumber}:${frame.column}`);
  fail(isFatal ? 'a fatal exception' : 'an exception', [message, ...lines].join('\n'));
}

const { width, height } = kLayout;
/** The two platforms differ in how they tell a picture's size. */
const getSize = async () => (host.hostPlan.platform === 'ios' ? [width, height] : { width, height });

const performance = {
  now,
  timeOrigin: () => 0,
  reportMark: now,
  getMarkTime: () => 0,
  getEntries: none,
  getEntriesByName: none,
  getEntriesByType: none,
  getEventCounts: none,
  getSimpleMemoryInfo: () => ({}),
  getReactNativeStartupTiming: () => ({}),
  createObserver: () => ({}),
  getDroppedEntriesCount: () => 0,
  takeRecords: none,
  getSupportedPerformanceEntryTypes: none,
};

const dom = {
  linkRootNode: () => ({}),
  compareDocumentPosition: () => 0,
  getChildNodes: none,
  getElementById: () => null,
  getParentNode: () => null,
  isConnected: () => true,
  getBorderWidth: () => [0, 0, 0, 0],
  getBoundingClientRect: () => [0, 0, width, height],
  getInnerSize: () => [width, height],
  getScrollPosition: () => [0, 0],
  getScrollSize: () => [width, height],
  getTagName: () => 'RN:View',
  getTextContent: () => '',
  getOffset: () => [null, 0, 0],
  hasPointerCapture: () => false,
  measure: (_node: unknown, done: (...place: number[]) => void) => done(0, 0, width, height, 0, 0),
  measureInWindow: (_node: unknown, done: (...place: number[]) => void) => done(0, 0, width, height),
  measureLayout: (_node: unknown, _to: unknown, _fail: unknown, done: (...place: number[]) => void) =>
    done(0, 0, width, height),
};

const stored = new Map<string, string>();
const storage = {
  getValues: async (_name: string, keys: string[]) => keys.map(key => ({ key, value: stored.get(key) ?? null })),
  setValues: async (_name: string, pairs: Pair[]) => pairs.forEach(({ key, value }) => stored.set(key, value)),
  removeValues: async (_name: string, keys: string[]) => keys.forEach(key => stored.delete(key)),
  getKeys: async () => [...stored.keys()],
  clearStorage: async () => stored.clear(),
};

const kDigits = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';
function randomBase64(byteCount: number): string {
  const digits = Array.from({ length: Math.ceil(byteCount / 3) * 4 }, () => kDigits[Math.floor(Math.random() * 64)]);
  const missing = (3 - (byteCount % 3)) % 3;
  return digits.join('').slice(0, digits.length - missing) + '='.repeat(missing);
}

const requestIdleCallback = (run: (deadline: object) => void) =>
  later(() => run({ didTimeout: false, timeRemaining: () => 40 }), 1);
const queueMicrotask = (run: () => void) =>
  void Promise.resolve()
    .then(run)
    .catch((error: unknown) => fail('a microtask', error));

/** React Native's own native modules and those of the libraries. */
export const systemModules: Readonly<Record<string, Record<string, unknown>>> = {
  PlatformConstants: constants(host.hostPlan.platform === 'android' ? android : ios),
  DeviceInfo: constants({
    Dimensions: { window: kScreen, screen: kScreen, windowPhysicalPixels: kScreen, screenPhysicalPixels: kScreen },
    isEdgeToEdge: true,
  }),
  SourceCode: constants({ scriptURL: 'assets://index.android.bundle' }),
  I18nManager: constants({ isRTL: false, doLeftAndRightSwapInRTL: true, localeIdentifier: 'en_US' }),
  StatusBarManager: constants({ HEIGHT: 24, DEFAULT_BACKGROUND_COLOR: 0 }),
  AppState: {
    ...constants({ initialAppState: 'active' }),
    getCurrentAppState: (done: (state: object) => void) => done({ app_state: 'active' }),
  },
  Appearance: { getColorScheme: () => 'light', setColorScheme: nothing },
  BlobModule: constants({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'x.blobs' }),
  ExceptionsManager: { reportException },
  ImageLoader: { getSize },
  NativeAnimatedModule: animations,
  NativeDOMCxx: dom,
  NativeIdleCallbacksCxx: { requestIdleCallback, cancelIdleCallback: cancel },
  NativeMicrotasksCxx: { queueMicrotask },
  NativePerformanceCxx: performance,
  Networking: networking,
  RNAsyncStorage: storage,
  RNGetRandomValues: { getRandomBase64: randomBase64 },
};
