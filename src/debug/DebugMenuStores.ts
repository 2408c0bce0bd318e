import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import type { Resolved, Token } from '@/core/container/Token';
import { kDebugScheduledPopupMenuScreenStore } from './popups/DebugScheduledPopupMenuScreenStore';

type Tokens = Readonly<Record<string, Token<unknown>>>;
export type StoresOf<Names extends Tokens> = { readonly [Name in keyof Names]: Resolved<Names[Name]> };

/** What the sections of the shared rooms read. */
const sharedTokens = {
  analyticsStore: DomainStoreTypes.Analytics,
  configStore: DomainStoreTypes.Config,
  debugScheduledPopupMenuScreenStore: kDebugScheduledPopupMenuScreenStore,
  debugStore: DomainStoreTypes.Debug,
  deepLinkStore: ScreenStoreTypes.DeepLink,
  dialogUIStore: ScreenStoreTypes.Dialog,
  incentivizedNotificationStore: ScreenStoreTypes.IncentivizedNotification,
  inlineNotificationStore: ScreenStoreTypes.InlineNotification,
  localNotificationStore: DomainStoreTypes.LocalNotification,
  localStorageService: ServiceTypes.LocalStorage,
  loggingService: ServiceTypes.Logging,
  loginStore: DomainStoreTypes.Login,
  navigationService: ServiceTypes.Navigation,
  networkCallsService: ServiceTypes.NetworkCalls,
  networkCallsUIStore: ScreenStoreTypes.NetworkCalls,
  optimizationStore: DomainStoreTypes.Optimization,
  pbrService: ServiceTypes.Pbr,
  performanceMetricsStore: DomainStoreTypes.Performance,
  popupStore: ScreenStoreTypes.Popup,
  pyxoService: ServiceTypes.Pyxo,
  remoteStorageStore: DomainStoreTypes.RemoteStorage,
  rulesService: ServiceTypes.Rules,
  soundService: ServiceTypes.Sound,
  userStore: DomainStoreTypes.User,
  whirraService: ServiceTypes.Whirra,
};

/**
 * Every store and service that sections read. A feature adds its own, and their tokens with `debugStores.register`:
 * `declare module '@/debug/DebugMenuStores' { interface DebugMenuStores extends StoresOf<typeof tokens> {} }`
 */
export interface DebugMenuStores extends StoresOf<typeof sharedTokens> {}

const stores = {} as DebugMenuStores;

/** Each is looked up when a section reads it. Several features may add the same one. */
export const debugStores = {
  register(tokens: Tokens): void {
    for (const [name, token] of Object.entries(tokens)) {
      Object.defineProperty(stores, name, {
        configurable: true,
        enumerable: true,
        get: () => DependencyContainer.get(token),
      });
    }
  },
};

debugStores.register(sharedTokens);

export const debugMenuStores: DebugMenuStores = stores;
