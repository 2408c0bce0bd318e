import { DependencyContainer, ServiceTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

export const openDooberEvent = (): void =>
  void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.DooberEvent });
