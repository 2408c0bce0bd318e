import { createServer } from 'vite';
import type { startTestServer } from '../../simulator/server/testServer.ts';
import type { DeepLinkScreen } from '../../src/shell/links/vocabulary/DeepLinkScreen.ts';
import type { DeviceAnswer, DeviceRequest } from './phone/engine.ts';

const kServer = 'https://api.lorimo.example/';

/** The simulated game server and what the app says of itself, in this process. */
export async function openSimulator(root: string) {
  const vite = await createServer({
    root,
    // In the usual place `npm start` would find it, without the libraries, and load its page anew for each of them.
    cacheDir: 'node_modules/.vite-device',
    appType: 'custom',
    logLevel: 'error',
    optimizeDeps: { noDiscovery: true },
    server: { middlewareMode: true, hmr: false, watch: null },
  });
  const load = <Module>(path: string) => vite.ssrLoadModule(path) as Promise<Module>;
  const server = await (
    await load<{ startTestServer: typeof startTestServer }>('/simulator/server/testServer.ts')
  ).startTestServer();
  const { nativeModules } = await load<{ nativeModules: Record<string, object> }>('/simulator/native/index.ts');
  const vocabulary = await load<{ DeepLinkScreen: typeof DeepLinkScreen }>(
    '/src/shell/links/vocabulary/DeepLinkScreen.ts',
  );

  async function answer({ method, url, headers, data }: DeviceRequest): Promise<DeviceAnswer> {
    const body = data?.string ?? (data?.base64 ? Buffer.from(data.base64, 'base64') : undefined);
    const response = await fetch(url.replace(kServer, server.url), {
      method,
      headers,
      ...(method === 'GET' ? {} : { body }),
    });
    // Devices ask nobody without a secure address, not even for a picture.
    const sockets = server.url.replace('http', 'ws');
    const text = (await response.text())
      .replaceAll(server.url, kServer)
      .replaceAll(sockets, kServer.replace('http', 'ws'));
    return { status: response.status, headers: Object.fromEntries(response.headers), text };
  }

  return {
    answer,
    appMethods: Object.fromEntries(Object.entries(nativeModules).map(([name, each]) => [name, Object.keys(each)])),
    screens: Object.values(vocabulary.DeepLinkScreen),
    close: () => Promise.all([server.close(), vite.close()]),
  };
}
