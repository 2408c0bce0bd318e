import { DependencyContainer, ServiceTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { StoreTabType } from '../models/StoreTabType';

/** For players who lack coins. */
export const openCoinsTab = () =>
  DependencyContainer.get(ServiceTypes.Navigation).navigate({
    routeName: NavigationRouteName.Store,
    params: { tabKey: StoreTabType.Coins },
  });
