import axios, { AxiosError, type AxiosAdapter, type InternalAxiosRequestConfig } from 'axios';
import { vi } from 'vitest';
import { jsonOrText } from '@/core/utils/jsonOrText';
import { handle, services } from '@simulator/server/handle';
import { type Connection, now } from '@simulator/server/service';

/** How long anything takes to the server, and back. */
const kWay = 20;
const realAdapter = axios.defaults.adapter;
/** After which a dead line is noticed. */
const kLongSilence = 60_000;

/** What a message of the realtime server is about, and its JSON. */
const kMessage = /^(ipub type:\S+) msg:(.*)$/s;

const after = (time: number) => new Promise(resolve => setTimeout(resolve, time));

/**
 * The network between a phone and the simulated server, in memory: it runs with the test's own clock, which may jump.
 * Create it before the app is launched.
 */
export class MemoryNetwork {
  isOnline = true;
  private hasLeft = false;
  /** How long the server thinks about each request, in milliseconds. */
  delay = 0;
  /** For tests in which the device's clock is wrong. Answers tell the time only to the second. */
  tellsTime = false;
  /** What the app gets in place of an answer's body or a published message. For tests of a server that is not kind. */
  static between = (_source: string, content: unknown): unknown => content;
  /** All that are open at either end. */
  readonly sockets = new Set<MemorySocket>();

  constructor() {
    axios.defaults.adapter = this.request;
    const open = (socket: MemorySocket) => this.sockets.add(socket);
    const close = (socket: MemorySocket) => this.sockets.delete(socket);
    const isOnline = () => this.isOnline;
    vi.stubGlobal(
      'WebSocket',
      class extends MemorySocket {
        constructor(url: string) {
          super(url, { open, close, isOnline });
        }
      },
    );
  }

  private get timeHeader() {
    return this.tellsTime ? { date: new Date(now()).toUTCString() } : {};
  }

  setOnline(isOnline: boolean): void {
    this.isOnline = isOnline;
    if (!isOnline) for (const socket of this.sockets) socket.cut();
  }

  /** The app is gone: the system closes its sockets, and nothing reaches it any more. */
  leave(): void {
    this.hasLeft = true;
    for (const socket of this.sockets) socket.leave();
  }

  /** What is launched next without a network in memory uses the machine's own. */
  static takeDown(): void {
    axios.defaults.adapter = realAdapter;
    MemoryNetwork.between = (_source, content) => content;
  }

  private readonly request: AxiosAdapter = async config => {
    if (this.hasLeft) return new Promise(() => {});
    await after(kWay);
    const answer = this.isOnline ? await handle(asRequest(config)) : undefined;
    await after(kWay + this.delay);
    if (!answer || !this.isOnline) throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, config);
    const { status, body, headers } = answer;
    const told = status < 300 ? MemoryNetwork.between(sourceOf(config), body) : body;
    const response = {
      data: JSON.stringify(told),
      status,
      statusText: '',
      headers: { ...this.timeHeader, ...headers },
      config,
    };
    if (config.validateStatus?.(status) ?? true) return response;
    throw new AxiosError(`Status ${status}`, AxiosError.ERR_BAD_RESPONSE, config, undefined, response);
  };
}

/** The request without the ids in its path: "GET hubix/games/#". */
const sourceOf = (config: InternalAxiosRequestConfig): string => {
  const { method, path } = asRequest(config);
  return `${method} ${path.replace(/\/(\d+|[\da-f-]{20,})(?=\/|$)/g, '/#')}`;
};

function asRequest(config: InternalAxiosRequestConfig) {
  const url = new URL(axios.getUri(config));
  const headers = Object.entries(config.headers.toJSON()).map(([name, value]) => [name.toLowerCase(), String(value)]);
  return {
    path: url.pathname.replace('/api/', ''),
    method: (config.method ?? 'get').toUpperCase(),
    query: Object.fromEntries(url.searchParams),
    headers: { host: url.host, ...Object.fromEntries(headers) },
    body: config.data === undefined ? undefined : (JSON.parse(config.data as string) as unknown),
  };
}

function spoiledOnTheWay(line: string): string {
  const [, source, message] = kMessage.exec(line) ?? [];
  const content = jsonOrText(message);
  // A broken one arrives as it is.
  if (!source || content === null || content === message) return line;
  return `${source} msg:${JSON.stringify(MemoryNetwork.between(source, content))}`;
}

interface Line {
  readonly open: (socket: MemorySocket) => unknown;
  readonly close: (socket: MemorySocket) => unknown;
  readonly isOnline: () => boolean;
}

/** A web socket whose other end is the simulated server's. */
class MemorySocket {
  onopen?: () => void;
  onmessage?: (event: { readonly data: string; readonly timeStamp: number }) => void;
  onerror?: (event: object) => void;
  onclose?: (event: { readonly code: number; readonly reason: string }) => void;
  isDead = false;
  private isOpen = true;
  private readonly serverListeners: { message?: (text: string) => void; close?: () => void } = {};

  constructor(
    readonly url: string,
    private readonly line: Line,
  ) {
    line.open(this);
    this.deliver(() => this.connect());
  }

  send(text: string): void {
    this.deliver(() => this.serverListeners.message?.(text));
  }

  close(): void {
    this.deliver(() => this.end(1000));
  }

  cut(): void {
    this.deliver(() => this.end(1006));
  }

  /** Nothing gets through any more. Both ends learn of it much later. */
  die(): void {
    this.isDead = true;
    setTimeout(() => {
      this.isDead = false;
      this.end(1006);
    }, kLongSilence);
  }

  /** The server hears of it at once, the app that held this end never. */
  leave(): void {
    this.onopen = this.onmessage = this.onerror = this.onclose = undefined;
    this.end(1006);
  }

  private connect(): void {
    const path = new URL(this.url).pathname.replace('/api/', '');
    const accept = services.map(({ sockets }) => sockets?.[path]).find(Boolean);
    if (!accept || !this.line.isOnline()) return this.end(1006);
    const connection: Connection = {
      query: {},
      headers: {},
      send: text => this.deliver(() => this.onmessage?.({ data: spoiledOnTheWay(text), timeStamp: Date.now() })),
      close: (code = 1000) => this.deliver(() => this.end(code)),
      cut: () => this.cut(),
      onMessage: listener => (this.serverListeners.message = listener),
      onClose: listener => (this.serverListeners.close = listener),
    };
    accept(connection);
    return this.onopen?.();
  }

  private end(code: number): void {
    if (!this.isOpen) return;
    this.isOpen = false;
    this.line.close(this);
    this.serverListeners.close?.();
    this.onclose?.({ code, reason: '' });
  }

  private deliver(act: () => void): void {
    setTimeout(() => {
      if (this.isOpen && !this.isDead) act();
    }, kWay);
  }
}
