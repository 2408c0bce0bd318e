import type { BridgeObservableName } from './BridgeObservableNames';
import type { HybridAppEvent } from './HybridAppEvents';

/** Text, number, boolean or nothing: what a value shared with the native part may be. */
export type SharedValue = string | number | boolean | null | undefined;

/** The app module of the native part. It raises each `HybridAppEvent` under its own name, with the payload. */
export interface RNAppBridge {
  /** The script listens: events raised so far may come. */
  onListenersRegistered(): Promise<void>;
  /** A kept value is there for the native part from the next launch's first moment on. */
  setObservable(name: BridgeObservableName, value: SharedValue, isKept: boolean): void;
  getObservable(name: BridgeObservableName): Promise<SharedValue>;
  /** Signs the native part out; `isByPlayer` keeps anything from signing in by itself. */
  logout(isByPlayer: boolean): Promise<void>;
  /** The script has forgotten the player too. */
  finishLogout(): void;
  /** A screen is ready: the picture that has covered the app since the launch may go. */
  dismissSplashScreen(): void;
}

export type NativeEventRecord = { readonly key: HybridAppEvent; readonly payload?: unknown };

/** Carries a list of records. */
export const kBatchedEvents = 'BatchedEvents';

/** The native part has changed a shared value itself. */
export const kObservableChanged = 'ObservableChanged';
export type ObservableChange = { readonly name: BridgeObservableName; readonly value: SharedValue };
