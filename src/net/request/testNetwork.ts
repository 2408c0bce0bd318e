import { createServer, type IncomingHttpHeaders } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';

type Reply = {
  /** 0 cuts the connection. */
  readonly status?: number;
  readonly body?: string;
  readonly headers?: Readonly<Record<string, string>>;
  /** The answer waits for this. */
  readonly after?: Promise<unknown>;
};

type Received = { readonly route: string; readonly headers: IncomingHttpHeaders; readonly body: string };

/** A real HTTP server for one test file. It gives the next of `replies`, or an empty object when there is none. */
export async function startTestNetwork() {
  const replies: Reply[] = [];
  const received: Received[] = [];
  const server = createServer(async (request, response) => {
    const { status = 200, body = '{}', headers, after } = replies.shift() ?? {};
    received.push({ route: `${request.method} ${request.url}`, headers: request.headers, body: await text(request) });
    await after;
    if (status === 0) response.destroy();
    else response.writeHead(status, headers).end(body);
  });
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  return {
    url: `http://127.0.0.1:${(server.address() as AddressInfo).port}/`,
    replies,
    received,
    reset() {
      replies.length = 0;
      received.length = 0;
    },
    close() {
      server.closeAllConnections();
      server.close();
    },
  };
}
