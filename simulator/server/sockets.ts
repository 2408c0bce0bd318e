import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { WebSocketServer, type WebSocket } from 'ws';
import { services } from './handle';
import { headersOf, worldOf } from './http';
import type { Connection } from './service';
import { inWorld, type World } from './worlds';

const upgrader = new WebSocketServer({ noServer: true });

/** Opens a web socket below `/api/`; `false` leaves it to other listeners, such as the dev server. */
export function answerUpgrade(request: IncomingMessage, socket: Duplex, head: Buffer): boolean {
  const url = new URL(request.url ?? '/', 'http://simulator');
  if (!url.pathname.startsWith('/api/')) return false;
  const path = url.pathname.slice('/api/'.length);
  const open = services.map(({ sockets }) => sockets?.[path]).find(Boolean);
  const world = worldOf(request);
  world.note({ kind: 'socket', title: `${path} ${open ? 'opens' : 'is unknown'}`, status: open ? 101 : 404 });
  if (open) {
    upgrader.handleUpgrade(request, socket, head, client =>
      inWorld(world, () => open(connection(client, request, url, world))),
    );
  } else {
    socket.end('HTTP/1.1 404 Not Found\r\n\r\n');
  }
  return true;
}

/** Cuts every line: a server that closes would wait for them. */
export const cutSockets = (): void => upgrader.clients.forEach(client => client.terminate());

function connection(client: WebSocket, request: IncomingMessage, url: URL, world: World): Connection {
  return {
    query: Object.fromEntries(url.searchParams),
    headers: headersOf(request),
    send: text => client.send(text),
    close: (code, reason) => client.close(code, reason),
    cut: () => client.terminate(),
    // What a client sends arrives outside of any world.
    onMessage: listener => client.on('message', data => inWorld(world, () => listener((data as Buffer).toString()))),
    onClose: listener => client.on('close', () => inWorld(world, listener)),
  };
}
