import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { answerHttp } from './http';
import { answerUpgrade, cutSockets } from './sockets';
import { worldNamed } from './worlds';

async function listen(): Promise<Server> {
  const server = createServer((request, response) => {
    if (!answerHttp(request, response)) response.writeHead(404).end();
  });
  // Closed after a pause, a connection would reset the request that a busy test sends on it in the same moment.
  server.keepAliveTimeout = 0;
  server.on('upgrade', (request, socket, head) => {
    if (!answerUpgrade(request, socket, head)) socket.destroy();
  });
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  return server;
}

function close(server: Server): Promise<unknown> {
  cutSockets();
  server.closeAllConnections();
  return new Promise(resolve => server.close(resolve));
}

/** The simulated server on a free port, for tests that want a real network. */
export async function startTestServer() {
  let server = await listen();
  return {
    /** Ends with `/api/`. */
    get url(): string {
      return `http://127.0.0.1:${(server.address() as AddressInfo).port}/api/`;
    },
    /** Its memory, console and faults. */
    world: worldNamed(''),
    /** Goes on at another port, where nobody finds it who knew the last one. */
    async moveAway(): Promise<void> {
      const [next] = await Promise.all([listen(), close(server)]);
      server = next;
    },
    close: () => close(server),
  };
}
