/** One store's way through start-up, in milliseconds since the script began. */
export type StartUpEntry = { readonly name: string; created: number; started?: number; ready?: number };

const now = () => performance.now();

/** Remembers when each store was created, began its `init` and was ready: shown to developers, counted by the bench. */
class StartUpRecord {
  private readonly entries = new Map<string, StartUpEntry>();

  created(name: string): void {
    this.entries.set(name, { name, created: now() });
  }

  started(name: string): void {
    this.mark(name, 'started');
  }

  ready(name: string): void {
    this.mark(name, 'ready');
  }

  /** The stores in the order in which they became ready; those still starting come last. */
  get list(): readonly StartUpEntry[] {
    return [...this.entries.values()].sort((a, b) => (a.ready ?? Infinity) - (b.ready ?? Infinity));
  }

  private mark(name: string, moment: 'started' | 'ready'): void {
    const entry = this.entries.get(name);
    if (entry) entry[moment] = now();
  }
}

export const startUpRecord = new StartUpRecord();
