import { kSecondInMillis } from '@/core/time/TimeConstants';

type Timer = ReturnType<typeof setTimeout>;

/** Asks the server how the game stands: now and then, and when news that were due have not come. */
export class StatusPolls {
  private moveFallbackTimer: Timer | null = null;
  private overdueTimer: Timer | undefined;

  constructor(
    private readonly ask: () => Promise<void>,
    /** In seconds. */
    private readonly interval: () => number,
  ) {}

  get isRunning(): boolean {
    return this.moveFallbackTimer !== null;
  }

  start(): void {
    this.cancel();
    this.moveFallbackTimer = setInterval(() => void this.ask(), this.interval() * kSecondInMillis);
  }

  cancel(): void {
    if (this.moveFallbackTimer !== null) clearInterval(this.moveFallbackTimer);
    this.moveFallbackTimer = null;
  }

  /** There should be news within `time` milliseconds. Each call takes the place of the last. */
  expectNewsWithin(time: number): void {
    clearTimeout(this.overdueTimer);
    this.overdueTimer = setTimeout(() => {
      // No answer may come either.
      this.start();
      void this.ask();
    }, time);
  }

  stop(): void {
    this.cancel();
    clearTimeout(this.overdueTimer);
  }
}
