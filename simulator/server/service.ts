/** All that a file in `services/` needs. */
import type { ConsoleLine } from './consoleEntry';
import type { Switch } from './switches';
import { currentWorld, type Scenario } from './worlds';

export { action, choice, choiceOf, json, named, toggle, toggleOf, type Named } from './switches';
export type { Scenario } from './worlds';

export type Request = {
  readonly method: string;
  /** The segments named in the route, decoded. */
  readonly params: Readonly<Record<string, string>>;
  readonly query: Readonly<Record<string, string>>;
  readonly headers: Readonly<Record<string, string | undefined>>;
  /** The parsed JSON, or the text where it is none. Unchecked. */
  // oxlint-disable-next-line typescript/no-explicit-any -- a server meets anything here
  readonly body: any;
};

export class Answer {
  constructor(
    readonly status: number,
    readonly body: unknown,
    readonly headers: Readonly<Record<string, string>> = {},
  ) {}
}

export type Handler = (request: Request) => unknown;

/** One open web socket. */
export type Connection = {
  readonly query: Readonly<Record<string, string>>;
  readonly headers: Readonly<Record<string, string | undefined>>;
  send(text: string): void;
  close(code?: number, reason?: string): void;
  /** Ends it as a lost network does, without a word. */
  cut(): void;
  onMessage(listener: (text: string) => void): void;
  onClose(listener: () => void): void;
};

export type Service = {
  /** Its heading on the panel. */
  readonly title: string;
  /** By verb and path below `/api/`, such as `GET hubix/users/:id`. */
  readonly routes?: Readonly<Record<string, Handler>>;
  /** By path below `/api/`. */
  readonly sockets?: Readonly<Record<string, (connection: Connection) => void>>;
  readonly switches?: Readonly<Record<string, Switch>>;
  /** Runs when the panel has moved the clock: what would have happened in that time happens at once. */
  readonly clockMoved?: () => void;
};

export const service = (definition: Service): Service => definition;

/** An answer with a status or headers of its own; a plain value is sent with status 200. */
export const answer = (
  body: unknown,
  { status = 200, headers = {} }: { status?: number; headers?: Record<string, string> } = {},
): Answer => new Answer(status, body, headers);

export const refuse = (status: number, body: unknown = {}): Answer => new Answer(status, body);

/** State of a service: made when first read and again after a reset, apart for each test run. */
export function memory<T>(seed: (scenario: Scenario) => T): { now: T } {
  const key = {};
  return {
    get now() {
      const { memories, scenario } = currentWorld();
      if (!memories.has(key)) memories.set(key, seed(scenario));
      return memories.get(key) as T;
    },
    set now(value) {
      currentWorld().memories.set(key, value);
    },
  };
}

/** The server's time in milliseconds. */
export const now = (): number => Date.now() + currentWorld().clockOffset;

/** Moves the server's clock, for a switch of a service. */
export function moveClockTo(time: number): void {
  currentWorld().clockOffset = time - Date.now();
}

/** Writes a line into the console: what arrived, in words. */
export const note = (kind: string, title: string, details?: unknown): void =>
  currentWorld().note({ kind, title, details });

/** Writes what arrived in one batch into the console, with a line for each record. */
export const noteBatch = (kind: string, from: string | undefined, records: readonly ConsoleLine[]): void => {
  const count = records.length === 1 ? '1 record' : `${records.length} records`;
  currentWorld().note({ kind, title: `${from ?? 'Nobody'}: ${count}`, records });
};
