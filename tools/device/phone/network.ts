import { emit } from './callables';
import { later, waitFor } from './clock';
import { host, type DeviceRequest } from './engine';

type Data = DeviceRequest['data'];
type IosRequest = { method: string; url: string; headers: Record<string, string>; data?: Data };

let lastId = 0;

async function answer(id: number, request: DeviceRequest): Promise<void> {
  if (!host.hostAnswer) return emit('didCompleteNetworkResponse', [id, 'Unable to resolve host', false]);
  try {
    const { status, headers, text } = await waitFor(host.hostAnswer(request));
    emit('didReceiveNetworkResponse', [id, status, headers, request.url]);
    if (text) emit('didReceiveNetworkData', [id, text]);
    return emit('didCompleteNetworkResponse', [id, null, false]);
  } catch (error) {
    return emit('didCompleteNetworkResponse', [id, String(error), false]);
  }
}

const send = (id: number, request: DeviceRequest): unknown => later(() => void answer(id, request), 5);

/** The two platforms differ in how they are asked. */
export const networking = {
  sendRequest(...values: unknown[]) {
    if (host.hostPlan.platform === 'ios') {
      const [request, tellId] = values as [IosRequest, (id: number) => void];
      tellId(++lastId);
      return void send(lastId, request);
    }
    const [method, url, id, headers, data] = values as [string, string, number, [string, string][], Data];
    return void send(id, { method, url, headers: Object.fromEntries(headers), data });
  },
  abortRequest() {},
  clearCookies: (done: (hadSome: boolean) => void) => done(true),
};
