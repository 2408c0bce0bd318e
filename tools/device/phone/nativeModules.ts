import { appModules } from './appModules';
import { systemModules } from './systemModules';
import { fail, host } from './engine';

type Module = Record<string, unknown>;

/** Every module has these. */
const events: Module = { addListener() {}, removeListeners() {} };

/** Parts of React Native that the app's native part does not have, or that only a development build has. */
const absent = new Set([
  'DebuggerInternal',
  'DevLoadingView',
  'DevSettings',
  'FrameRateLogger',
  'HeadlessJsTaskSupport',
  'JSDevSupport',
  'LogBox',
  'NativeIntersectionObserverCxx',
  'NativeMutationObserverCxx',
  'NativePerformanceObserverCxx',
  'ReactDevToolsSettingsManager',
  'RedBox',
  'UIManager',
]);

/** Fields that stand on the prototype do not cross, nor does what a `Date` or a `Map` holds. */
function isHollow(value: object): boolean {
  if (!['[object Object]', '[object Array]'].includes(Object.prototype.toString.call(value))) return true;
  const prototype = Object.getPrototypeOf(value) as object | null;
  if (!prototype || prototype === Object.prototype || prototype === Array.prototype) return false;
  const hasField = Object.values(Object.getOwnPropertyDescriptors(prototype)).some(field => 'get' in field);
  return hasField || isHollow(prototype);
}

/** What stands in the way of a value from the script to the native part: it arrives there empty, or not at all. */
function obstacleIn(value: unknown): string | undefined {
  if (['function', 'symbol', 'bigint'].includes(typeof value)) return `a ${typeof value}`;
  if (typeof value !== 'object' || value === null) return undefined;
  if (isHollow(value)) return `an instance of ${value.constructor.name}`;
  return Object.values(value).map(obstacleIn).find(Boolean);
}

const checked =
  (name: string, method: (...values: unknown[]) => unknown) =>
  (...values: unknown[]): unknown => {
    // The last ones may be callbacks.
    const obstacle = values
      .filter(value => typeof value !== 'function')
      .map(obstacleIn)
      .find(Boolean);
    if (obstacle) fail(`${name} is called wrongly`, `it is given ${obstacle}`);
    return method(...values);
  };

/** What is not played answers nothing. The app's own modules have the methods that they have on phones, and no others. */
function moduleNamed(name: string): object {
  const played: Module = appModules[name] ?? systemModules[name] ?? {};
  const methods = host.hostPlan.appMethods[name];
  const methodNamed = (key: string): unknown => {
    if (key in played) return played[key];
    if (key in events) return events[key];
    if (key === 'then' || key === 'toJSON' || (methods && !methods.includes(key))) return undefined;
    return name.endsWith('Cxx') ? () => undefined : () => Promise.resolve(null);
  };
  return new Proxy(played, {
    get(_target, key) {
      if (typeof key !== 'string') return undefined;
      const value = methodNamed(key);
      const isOwn = methods !== undefined && typeof value === 'function';
      return isOwn ? checked(`${name}.${key}`, value as (...values: unknown[]) => unknown) : value;
    },
  });
}

export function installNativeModules(): void {
  const made = new Map<string, object | null>();
  const find = (name: string) => {
    if (!made.has(name)) made.set(name, absent.has(name) ? null : moduleNamed(name));
    return made.get(name);
  };
  host.__turboModuleProxy = find;
  host.nativeModuleProxy = new Proxy({}, { get: (_target, name) => find(String(name)), has: () => true });
}
