import { AsyncLocalStorage } from 'node:async_hooks';
import type { ConsoleEntry } from './consoleEntry';

/** What the server knows when a scenario begins. Each service seeds its own memory from the name. */
export const scenarios = {
  everyday: 'Everyday: players with years of games',
  newcomer: 'Newcomer: nobody has played yet',
} as const;
export type Scenario = keyof typeof scenarios;

export type Fault = {
  /** As the service names it, or `*` for every route. */
  readonly route: string;
  /** The status to answer instead: 0 cuts the connection, 200 is a page of the network on the way. Absent: the service answers. */
  readonly status?: number;
  /** The service does its work, and only its answer is lost. */
  readonly isDone?: boolean;
  /** Milliseconds to wait first. */
  readonly delay?: number;
  /** How many requests it meets; absent: all. */
  times?: number;
};

/** One run of the server, with all its memory. Tests that run side by side have one each. */
export class World {
  scenario: Scenario = 'everyday';
  /** Milliseconds by which the server's clock is ahead of this machine's. */
  clockOffset = 0;
  /** The host name under which the last request reached the server. */
  host = '';
  faults: Fault[] = [];
  entries: ConsoleEntry[] = [];
  readonly memories = new Map<object, unknown>();
  readonly watchers = new Set<(entry: ConsoleEntry) => void>();
  /** How often it has begun. */
  starts = 0;
  private nextEntry = 1;

  reset(scenario: Scenario): void {
    this.starts += 1;
    this.scenario = scenario;
    this.clockOffset = 0;
    this.faults = [];
    this.memories.clear();
    this.entries = [];
    this.note({ kind: 'server', title: `A new start: ${scenarios[scenario]}` });
  }

  note(entry: Omit<ConsoleEntry, 'id' | 'time'>): void {
    const complete = { ...entry, id: this.nextEntry++, time: Date.now() + this.clockOffset };
    this.entries.push(complete);
    if (this.entries.length > 1000) this.entries.shift();
    for (const watcher of this.watchers) watcher(complete);
  }
}

const worlds = new Map<string, World>();
const entered = new AsyncLocalStorage<World>();

export function worldNamed(name: string): World {
  const world = worlds.get(name) ?? new World();
  worlds.set(name, world);
  return world;
}

/** The world of the request being answered, also in timers and promises that it began. */
export const currentWorld = (): World => entered.getStore() ?? worldNamed('');

export const inWorld = <T>(world: World, work: () => T): T => entered.run(world, work);
