import { kSecondInMillis } from '../time/TimeConstants';

/** A double tap counts as one tap. */
const kDoubleTap = kSecondInMillis;

/** Runs a flow once for all calls that come while it runs, or just after it: they get the same outcome. */
export class JoinedFlows<Outcome> {
  private readonly running = new Map<string, Promise<Outcome | undefined>>();

  /** How long an outcome also answers later calls, in milliseconds. */
  constructor(private readonly validity = kDoubleTap) {}

  run(name: string, begin: () => Promise<Outcome | undefined>): Promise<Outcome | undefined> {
    const known = this.running.get(name);
    if (known) return known;
    const flow = begin();
    this.running.set(name, flow);
    const end = () => {
      if (this.running.get(name) === flow) this.running.delete(name);
    };
    // Without an outcome the player may try again at once.
    flow.then(outcome => (outcome === undefined ? end() : void setTimeout(end, this.validity)), end);
    return flow;
  }

  forget(): void {
    this.running.clear();
  }
}
