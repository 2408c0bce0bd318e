import type { IncomingMessage, ServerResponse } from 'node:http';
import { text } from 'node:stream/consumers';
import { controls } from './control';
import { handle } from './handle';
import { Answer, now, refuse } from './service';
import { inLanguage } from './spoken';
import { currentWorld, inWorld, worldNamed, type World } from './worlds';

/** Pages that share a `world` cookie share a server; a test run sets one of its own. */
export const worldOf = ({ headers }: IncomingMessage): World =>
  worldNamed(/(?:^|;\s*)world=([^;]*)/.exec(headers.cookie ?? '')?.[1] ?? '');

/** The page that asks names its device in its own address. */
const deviceOf = ({ headers }: IncomingMessage) =>
  /[?&]device=(\w+)/.exec(headers.referer ?? '')?.[1] ?? (headers.referer ? 'a' : undefined);

/** Each with one value. */
export const headersOf = ({ headers }: IncomingMessage): Record<string, string | undefined> =>
  Object.fromEntries(Object.entries(headers).map(([name, value]) => [name, value?.toString()]));

async function bodyOf(request: IncomingMessage): Promise<unknown> {
  const sent = await text(request);
  try {
    return JSON.parse(sent);
  } catch {
    return sent || undefined;
  }
}

/** Answers what lies below `/api/` and `/simulator/`; `false` leaves the request to the rest of the server. */
export function answerHttp(request: IncomingMessage, response: ServerResponse): boolean {
  const url = new URL(request.url ?? '/', 'http://simulator');
  const room = /^\/(api|simulator)\//.exec(url.pathname)?.[1];
  if (!room) return false;
  const path = url.pathname.slice(room.length + 2);
  const work = () => reply(room, path, url, request, response);
  inWorld(worldOf(request), () => inLanguage(request.headers['accept-language'], work)).catch((error: unknown) =>
    send(response, refuse(400, { message: String(error) })),
  );
  return true;
}

async function reply(room: string, path: string, url: URL, request: IncomingMessage, response: ServerResponse) {
  if (room === 'simulator' && path === 'console/stream') return streamConsole(request, response);
  const asked = {
    path,
    method: request.method ?? 'GET',
    query: Object.fromEntries(url.searchParams),
    headers: headersOf(request),
    body: await bodyOf(request),
    device: deviceOf(request),
  };
  send(response, room === 'api' ? await handle(asked) : await control(asked));
}

async function control(asked: { method: string; path: string; body: unknown }): Promise<Answer> {
  const call = controls[`${asked.method} ${asked.path}`];
  if (!call) return refuse(404, { message: `The simulator has no control ${asked.method} ${asked.path}` });
  const result = await call(asked);
  return result instanceof Answer ? result : new Answer(200, result);
}

function send(response: ServerResponse, answer: Answer | undefined): void {
  if (!answer) {
    // Browsers send a request again whose connection has ended without a word.
    response.writeHead(200, { 'Content-Length': 1 }).flushHeaders();
    response.destroy();
    return;
  }
  const { status, body, headers } = answer;
  const raw = typeof body === 'string' || body instanceof Uint8Array;
  response.writeHead(status, {
    Date: new Date(now()).toUTCString(),
    'Cache-Control': 'no-store',
    'Content-Type': raw ? 'text/plain; charset=utf-8' : 'application/json',
    ...headers,
  });
  response.end(body === undefined || status === 304 ? undefined : raw ? body : JSON.stringify(body));
}

/** Server-sent events: what stands in the console now, then every new line. */
function streamConsole(request: IncomingMessage, response: ServerResponse): void {
  const { entries, watchers } = currentWorld();
  const write = (entry: unknown) => response.write(`data: ${JSON.stringify(entry)}\n\n`);
  response.writeHead(200, { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-store' });
  response.write(': open\n\n');
  entries.forEach(write);
  watchers.add(write);
  request.on('close', () => watchers.delete(write));
}
