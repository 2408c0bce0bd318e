import { kSecondInMillis } from '../time/TimeConstants';

/** A double tap counts as one tap. */
const kDoubleTap = kSecondInMillis;

/** Runs a flow once for all calls that come while it runs, or just after it: they get the same outcome. */
export class JoinedFlows<Outcome> {
  private readonly running = new Map<string, Promise<Outcome>>();

  /** How long an outcome also answers later calls, in milliseconds. With 0 only those that come while the flow runs. */
  constructor(private readonly validity = kDoubleTap) {}

  run(name: string, begin: () => Promise<Outcome>): Promise<Outcome> {
    const known = this.running.get(name);
    if (known) return known;
    const flow = begin();
    this.running.set(name, flow);
    const end = () => {
      if (this.running.get(name) === flow) this.running.delete(name);
    };
    // Without an outcome the player may try again at once.
    const isOver = (outcome: Outcome) => outcome === undefined || this.validity === 0;
    flow.then(outcome => (isOver(outcome) ? end() : void setTimeout(end, this.validity)), end);
    return flow;
  }

  /** The next call begins anew: for this name, or for all. */
  forget(name?: string): void {
    if (name === undefined) this.running.clear();
    else this.running.delete(name);
  }
}
