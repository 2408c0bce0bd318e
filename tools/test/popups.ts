import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes, type Token } from '@/core/container';
import type { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { Navigator } from '@/shell/navigation/NavigationService';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import type { PopupStore } from '@/ui/popups/PopupStore';
import { changeObservable } from '@simulator/native/RNAppBridge';
import { launch, phone } from './player';
import type { TestApp } from './TestPhone';

/** For stores that the app does not have yet. */
export const bindAtStart = <T>(token: Token<T>, store: T): void => {
  phone.beforeStart = async () => {
    const { DependencyContainer } = await import('@/core/container/DependencyContainer');
    DependencyContainer.override(token, store);
  };
};

/** Lets everything happen that needs no more than promises. */
export async function settled(): Promise<void> {
  for (let turn = 0; turn < 5; turn++) await new Promise(resolve => setTimeout(resolve, 1));
}

/** Puts a navigator that knows the home screens in the place of the drawn ones. */
export function standInForScreens(app: TestApp): void {
  const state = { key: 'home', index: 0, routeNames: ['GameList', 'Home'], routes: [] };
  const navigator = { getRootState: () => state, dispatch: () => {}, canGoBack: () => false };
  app.get(ServiceTypes.Navigation).setNavigator(navigator as unknown as Navigator);
}

/** The app without its screens: the test moves between them, and closes the dialogs. */
export async function launchWithPopups(...how: Parameters<typeof launch>) {
  const stores = await launch(...how);
  const { app } = stores;
  const popupStore = app.get(ScreenStoreTypes.Popup) as PopupStore;
  const dialogUIStore = app.get(ScreenStoreTypes.Dialog);
  const navigationService = app.get(ServiceTypes.Navigation);
  /** From top to bottom, what the dialogs were named. */
  const shown = () => dialogUIStore.dialogsOnScreen.map(({ requestParams }) => requestParams.name).join(' ');
  return {
    ...stores,
    popupStore,
    dialogUIStore,
    shown,
    show: (name: string) => dialogUIStore.show(() => null, { name }),
    queue: (...names: string[]) => {
      for (const name of names) {
        popupStore.queueDynamicPopup({
          group: PopupGroup.Owed,
          uniqueKey: name,
          show: () => dialogUIStore.show(() => null, { name }),
        });
      }
    },
    /** Closes what is on screen and answers what comes then. */
    close: async () => {
      await dialogUIStore.dismissAll();
      await settled();
      return shown();
    },
    goTo: async (route: NavigationRouteName) => {
      navigationService.setCurrentNavigationRoute(route);
      await settled();
    },
    /** The first screen is there, and with it the end of the launch. */
    arrive: async (route: NavigationRouteName = 'GameList') => {
      navigationService.setCurrentNavigationRoute(route);
      await app.get(DomainStoreTypes.AppLifeCycle).endColdLaunch();
      await app.get(DomainStoreTypes.HybridApp).whenListenersRegistered;
      await settled();
    },
    setNativePopup: async (isShowing: boolean) => {
      changeObservable('IsNativeShowingPopup', isShowing);
      await settled();
    },
  };
}
