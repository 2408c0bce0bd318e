import { action, observable, observableRef } from 'mobx';
import { kSecondInMillis } from '../time/TimeConstants';

type MemorySample = {
  /** In megabytes. */
  readonly memoryUsage: number;
};

const kMaxSamples = 60;

/** How much memory the app uses, second by second while somebody watches. */
export class MemoryLedger {
  @observable accessor memoryPollingEnabled = false;
  /** Oldest first. */
  @observableRef accessor memoryUsageLedger: readonly MemorySample[] = [];
  private timer: ReturnType<typeof setInterval> | undefined;

  constructor(
    readonly ledgerType: 'Process' | 'JavaHeap',
    private readonly measure: () => Promise<number>,
    /** What the system allows, in megabytes, where there is a limit. */
    readonly maxMemory?: number,
  ) {}

  @action setMemoryPollingEnabled(isEnabled: boolean): void {
    clearInterval(this.timer);
    this.memoryPollingEnabled = isEnabled;
    if (isEnabled) this.timer = setInterval(() => void this.measure().then(this.addSample, ignore), kSecondInMillis);
  }

  private readonly addSample = action((memoryUsage: number) => {
    this.memoryUsageLedger = [...this.memoryUsageLedger, { memoryUsage }].slice(-kMaxSamples);
  });
}

/** The graph has a gap where the native part did not answer. */
const ignore = (): void => {};
