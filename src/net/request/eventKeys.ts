import { AppInfoService } from '@/core/build/AppInfoService';
import type { HttpVerb, PyxoRequest } from './PyxoRequest';

/** The key of a request whose caller names none. Its query and body make no difference. */
export const determineEventKey = (verb: HttpVerb, request: Pick<PyxoRequest, 'service' | 'method'>): string =>
  `${verb} ${pathForServiceAndMethod(nameOfServer(request.service), request.method)}`;

export const pathForServiceAndMethod = (service: string | undefined, method: string): string =>
  service ? `${service}/${method}` : method;

/** Test servers have other names; what they answer is published under the same keys. */
const nameOfServer = (service: string | undefined): string | undefined => {
  if (service === AppInfoService.hubixServer()) return 'hubix';
  return service === AppInfoService.networkAccountServer() ? 'networkaccount' : service;
};
