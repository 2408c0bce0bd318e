import { action, observable } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { NetworkCallsServiceDetails } from './NetworkCallsServiceDetails';
import type { HttpVerb } from './PyxoRequest';

/** Counts every request in development builds, for the developers' menu. Store builds count nothing. */
export class NetworkCallsService {
  /** By service name, in the order of their first calls. */
  readonly networkCallsMap = observable.map<string, NetworkCallsServiceDetails>({}, { deep: false });

  @action registerServiceNetworkCall(service: string, verb: HttpVerb, eventKey: string): void {
    if (AppInfoService.buildType() === 'release') return;
    let details = this.networkCallsMap.get(service);
    if (!details) this.networkCallsMap.set(service, (details = new NetworkCallsServiceDetails(service)));
    details.registerNetworkCall(verb, eventKey);
  }

  getServiceNames(): string[] {
    return [...this.networkCallsMap.keys()];
  }

  getServiceDetails(service: string): NetworkCallsServiceDetails | null {
    return this.networkCallsMap.get(service) ?? null;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    NetworkCallsService: NetworkCallsService;
  }
}
