import { useSyncExternalStore } from 'react';
import type { ServerState } from '../server/control';
import type { ConsoleEntry } from '../server/consoleEntry';

/** Something that changes and can be watched by a component. */
class Watched<T> {
  private readonly listeners = new Set<() => void>();

  constructor(private value: T) {}

  get = (): T => this.value;

  set(value: T): void {
    this.value = value;
    for (const listener of this.listeners) listener();
  }

  subscribe = (listener: () => void): (() => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };
}

const state = new Watched<ServerState | undefined>(undefined);
const entries = new Watched<readonly ConsoleEntry[]>([]);

export const useServerState = () => useSyncExternalStore(state.subscribe, state.get);
export const useConsole = () => useSyncExternalStore(entries.subscribe, entries.get);

/** Calls a control of the simulated server and shows what the server looks like afterwards. */
export async function control(method: string, path: string, body?: object): Promise<ServerState> {
  const response = await fetch(`/simulator/${path}`, {
    method,
    ...(body && { headers: { 'Content-Type': 'application/json' }, body: JSON.stringify(body) }),
  });
  const answer: unknown = await response.json();
  if (!response.ok) throw new Error((answer as { message: string }).message);
  state.set(answer as ServerState);
  return answer as ServerState;
}

export async function reset(scenario: string): Promise<void> {
  await control('POST', 'reset', { scenario });
  entries.set(entries.get().slice(-1));
}

export const clearConsole = (): void => entries.set([]);

let nextLocalId = -1;

/** A line that does not come from the server: what a device did. */
export const addLine = (line: Pick<ConsoleEntry, 'title' | 'details' | 'device'>): void =>
  add({ ...line, kind: 'device', id: nextLocalId--, time: Date.now() });

const add = (...added: readonly ConsoleEntry[]) => entries.set([...entries.get(), ...added].slice(-1000));

/** Milliseconds for which lines of the server are held back, to be drawn together. */
const kHold = 100;

let held: ConsoleEntry[] = [];

/** A start brings hundreds of lines, and each draws the whole list. */
function addSoon(entry: ConsoleEntry): void {
  if (held.push(entry) > 1) return;
  setTimeout(() => {
    const entries = held;
    held = [];
    add(...entries);
  }, kHold);
}

/** Reads the server's console from now on. After a lost connection it sends everything again. */
export function watchServer(): void {
  const source = new EventSource('/simulator/console/stream');
  source.addEventListener('open', () => {
    clearConsole();
    void control('GET', 'state');
  });
  source.addEventListener('message', ({ data }) => addSoon(JSON.parse(data as string) as ConsoleEntry));
}
