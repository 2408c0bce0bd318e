import { inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

/** Leads to what is known of the calls to one server. */
export class NetworkCallsUIStore extends InjectableBase {
  constructor(private readonly navigationService = inject(ServiceTypes.Navigation)) {
    super(ScreenStoreTypes.NetworkCalls);
    this.awaitDependenciesAndInit();
  }

  showServiceNetworkCallDetails(serviceName: string): void {
    void this.navigationService.navigate({ routeName: NavigationRouteName.NetworkCalls, params: { serviceName } });
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    NetworkCallsUIStore: NetworkCallsUIStore;
  }
}
