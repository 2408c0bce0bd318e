import { simulatedDevice } from './simulatedDevice';

/** No browser opens this port: whatever goes there fails at once, as without a network. */
const nowhere = 'localhost:1';

/** For files that were installed with the app: they are there without a network. */
export const fetchInstalled = globalThis.fetch?.bind(globalThis);

const isOffline = () => !simulatedDevice.settings.online;

/** Cuts this page off from every server while the device is offline. */
export function runDeviceNetwork(): void {
  cutRequests();
  cutSockets();
  Object.defineProperty(navigator, 'onLine', { get: () => simulatedDevice.settings.online });
  simulatedDevice.subscribe('online', online => dispatchEvent(new Event(online ? 'online' : 'offline')));
}

/**
 * A browser opens six connections to one server. On a slow line requests would keep all of them busy, and parts of the
 * app that phones have installed would wait for the server's answers.
 */
let freeConnections = 4;
const waiting: (() => void)[] = [];

async function takeConnection(): Promise<() => void> {
  if (freeConnections > 0) freeConnections -= 1;
  else await new Promise<void>(resolve => void waiting.push(resolve));
  return () => {
    const next = waiting.shift();
    if (next) next();
    else freeConnections += 1;
  };
}

function cutRequests(): void {
  globalThis.XMLHttpRequest = class extends XMLHttpRequest {
    private isAborted = false;

    override send(body?: Document | XMLHttpRequestBodyInit | null) {
      void takeConnection().then(giveBack => {
        if (this.isAborted) return giveBack();
        if (isOffline()) this.open('GET', `http://${nowhere}`);
        // Phones tell servers their own language, and this page has only that of its browser.
        this.setRequestHeader('Accept-Language', simulatedDevice.settings.language);
        this.addEventListener('loadend', giveBack, { once: true });
        super.send(body);
      });
    }

    override abort() {
      this.isAborted = true;
      super.abort();
    }
  };
  const { fetch } = globalThis;
  globalThis.fetch = async (target, init) => {
    if (isOffline()) throw new TypeError('The device is offline');
    return followCampaignLink(target) ?? fetch(target, init);
  };
}

/** Links of campaigns lead on to the app's own. */
function followCampaignLink(target: unknown): Response | undefined {
  const campaign = 'https://lorimo.campaigns.example/';
  const link = String(target);
  if (!link.startsWith(campaign)) return undefined;
  return Object.defineProperty(new Response(), 'url', { value: link.replace(campaign, 'https://lorimo.example/') });
}

function cutSockets(): void {
  const open = new Set<WebSocket>();
  globalThis.WebSocket = class extends WebSocket {
    constructor(url: string | URL, protocols?: string | string[]) {
      super(isOffline() ? `ws://${nowhere}` : url, protocols);
      open.add(this);
      this.addEventListener('close', () => open.delete(this));
    }
  };
  simulatedDevice.subscribe('online', online => {
    if (!online) for (const socket of open) socket.close();
  });
}
