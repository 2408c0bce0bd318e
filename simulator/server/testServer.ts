import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { answerHttp } from './http';
import { answerUpgrade, cutSockets } from './sockets';
import { worldNamed } from './worlds';

/** The simulated server on a free port, for tests that want a real network. `url` ends with `/api/`. */
export async function startTestServer() {
  const server = createServer((request, response) => {
    if (!answerHttp(request, response)) response.writeHead(404).end();
  });
  // Closed after a pause, a connection would reset the request that a busy test sends on it in the same moment.
  server.keepAliveTimeout = 0;
  server.on('upgrade', (request, socket, head) => {
    if (!answerUpgrade(request, socket, head)) socket.destroy();
  });
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}/api/`,
    /** Its memory, console and faults. */
    world: worldNamed(''),
    /** Ends what is on its way, also what has not been read yet. */
    async cutConnections(): Promise<void> {
      cutSockets();
      await new Promise(resolve => setImmediate(resolve));
      server.closeAllConnections();
    },
    close: () => {
      cutSockets();
      server.closeAllConnections();
      return new Promise(resolve => server.close(resolve));
    },
  };
}
