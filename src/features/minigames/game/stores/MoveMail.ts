import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';

/** How long moves wait for others. */
const kGathering = kSecondInMillis;
const kFirstPause = 2 * kSecondInMillis;
const kLongestPause = 5 * kMinuteInMillis;

interface Mail {
  readonly isEmpty: () => boolean;
  /** Sends all that is there. Fails where the same must be sent again. */
  readonly send: () => Promise<unknown>;
  readonly onStateChanged: (state: { readonly isSending: boolean; readonly isWaiting: boolean }) => void;
}

/** Brings the moves of one board to the server: one submission at a time, and with growing pauses on a bad line. */
export class MoveMail {
  private timer: ReturnType<typeof setTimeout> | undefined;
  private run: Promise<void> | undefined;
  private pause = 0;

  constructor(private readonly mail: Mail) {}

  /** Together with the moves of the next moment. */
  sendSoon(): void {
    if (!this.run && !this.timer) this.schedule(kGathering);
  }

  /** Settles when nothing is left, or when the line is down. Never fails. */
  async sendNow(): Promise<void> {
    this.unschedule();
    while (!this.mail.isEmpty()) {
      await (this.run ??= this.sendAll());
      if (this.pause > 0) return;
    }
  }

  end(): void {
    this.unschedule();
    this.tell();
  }

  private schedule(delay: number): void {
    this.unschedule();
    this.timer = setTimeout(() => {
      this.timer = undefined;
      this.run ??= this.sendAll();
    }, delay);
    this.tell();
  }
  private unschedule(): void {
    clearTimeout(this.timer);
    this.timer = undefined;
  }

  private async sendAll(): Promise<void> {
    this.tell(true);
    try {
      await this.mail.send();
      this.pause = 0;
    } catch {
      this.pause = Math.min(Math.max(kFirstPause, 2 * this.pause), kLongestPause);
    }
    this.run = undefined;
    if (this.mail.isEmpty()) this.end();
    else this.schedule(this.pause || kGathering);
  }

  private tell(isSending = false): void {
    this.mail.onStateChanged({ isSending, isWaiting: this.timer !== undefined });
  }
}
