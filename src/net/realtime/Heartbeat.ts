import { kSecondInMillis } from '@/core/time/TimeConstants';

/** How long a line may stay silent after a ping. */
const kPatience = 5 * kSecondInMillis;

/**
 * Keeps a session alive with pings, and notices when its line has died without a word, which the system would not tell
 * for minutes. A server that never answers pings says nothing about its line by that.
 */
export class Heartbeat {
  private interval: ReturnType<typeof setInterval> | undefined;
  private silence: ReturnType<typeof setTimeout> | undefined;
  private isAnswered = false;

  constructor(
    private readonly ping: () => void,
    private readonly onDeadLine: () => void,
  ) {}

  /** The first ping goes at once: from its answer on a dead line is noticed. */
  start(intervalInSeconds: number): void {
    if (this.interval) return;
    this.interval = setInterval(this.beat, intervalInSeconds * kSecondInMillis);
    this.beat();
  }

  stop(): void {
    clearInterval(this.interval);
    clearTimeout(this.silence);
    this.interval = undefined;
    this.silence = undefined;
    this.isAnswered = false;
  }

  /** Any message shows that the line is alive. */
  hear(isPong: boolean): void {
    clearTimeout(this.silence);
    this.silence = undefined;
    this.isAnswered ||= isPong;
  }

  private readonly beat = (): void => {
    this.ping();
    this.silence ??= setTimeout(this.handleSilence, kPatience);
  };

  private readonly handleSilence = (): void => {
    this.silence = undefined;
    if (this.isAnswered) this.onDeadLine();
  };
}
