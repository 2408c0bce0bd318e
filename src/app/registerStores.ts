import { HybridAppStore } from '@/core/bridge/HybridAppStore';
import { HybridNetworkResponseBridgeStore } from '@/core/bridge/HybridNetworkResponseBridgeStore';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { AppLifeCycleStore } from '@/core/life-cycle/AppLifeCycleStore';
import { ConnectivityStore } from '@/core/life-cycle/ConnectivityStore';
import { kStartPageStore, StartPageStore } from '@/debug/start/StartPageStore';
import { DialogUIStore } from '@/ui/dialog/stack/DialogUIStore';

/** Binds the stores of the shared rooms; a feature's own are bound by the feature. */
export const registerStores = (): void => {
  DependencyContainer.bind(DomainStoreTypes.AppLifeCycle, AppLifeCycleStore)
    .bind(DomainStoreTypes.Connectivity, ConnectivityStore)
    .bind(DomainStoreTypes.HybridApp, HybridAppStore)
    .bind(DomainStoreTypes.HybridNetworkResponseBridge, HybridNetworkResponseBridgeStore);

  DependencyContainer.bind(ScreenStoreTypes.Dialog, DialogUIStore).bind(kStartPageStore, StartPageStore);
};
