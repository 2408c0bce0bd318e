import { action, computed, observable, type ObservableMap } from 'mobx';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import type { HttpVerb } from './PyxoRequest';

const kMinutesKept = 5;

const thisMinute = () => Math.floor(Date.now() / kMinuteInMillis);

const countOne = <Key>(counts: ObservableMap<Key, number>, key: Key) => counts.set(key, (counts.get(key) ?? 0) + 1);

/** How often the app has called one service since it started. */
export class NetworkCallsServiceDetails {
  /** Calls in a minute that the service should stay under. */
  readonly kCallPerMinThreshold = 30;
  readonly methodCallCounts = observable.map<HttpVerb, number>();
  /** By event key. */
  readonly endPointCounts = observable.map<string, number>();

  private readonly firstMinute = thisMinute();
  private readonly callsByMinute = observable.map<number, number>();

  constructor(readonly serviceName: string) {}

  @action registerNetworkCall(verb: HttpVerb, eventKey: string): void {
    countOne(this.methodCallCounts, verb);
    countOne(this.endPointCounts, eventKey);
    countOne(this.callsByMinute, thisMinute());
    for (const minute of this.callsByMinute.keys()) {
      if (minute <= thisMinute() - kMinutesKept) this.callsByMinute.delete(minute);
    }
  }

  @computed get totalCallCount(): number {
    return [...this.methodCallCounts.values()].reduce((total, count) => total + count, 0);
  }

  get countPerMin(): number {
    return this.totalCallCount / (thisMinute() - this.firstMinute + 1);
  }

  /** Calls in each of the last minutes; the running one comes last. */
  get countPerMinLedger(): number[] {
    const length = Math.min(thisMinute() - this.firstMinute + 1, kMinutesKept);
    return Array.from({ length }, (_, index) => this.callsByMinute.get(thisMinute() - length + 1 + index) ?? 0);
  }
}
