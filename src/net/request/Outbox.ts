import { when } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';

const kFirstPause = 5 * kSecondInMillis;
const kLongestPause = 5 * kMinuteInMillis;

interface Mail {
  readonly isEmpty: () => boolean;
  /** Sends the oldest entry, and lets go of it once the server has taken or refused it. Fails without an answer. */
  readonly sendFirst: () => Promise<unknown>;
  /** Not needed where `sendFirst` logs its failures. */
  readonly onFailure?: (error: unknown) => void;
}

/** Brings to the server what its owner keeps for it: one entry after another, and one run at a time. */
export class Outbox {
  private run: Promise<void> | undefined;
  private timer: ReturnType<typeof setTimeout> | undefined;
  private endWait: (() => void) | undefined;
  private pause = kFirstPause;

  constructor(
    private readonly mail: Mail,
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
  ) {}

  /** Settles when nothing is left, or nothing more can be done now: the rest follows by itself. Never fails. */
  readonly flush = (): Promise<void> => {
    this.stopWaiting();
    return (this.run ??= this.sendAll());
  };

  private async sendAll(): Promise<void> {
    const isSamePlayer = samePlayer();
    try {
      await this.userStore.whenLoggedInUser;
      while (isSamePlayer() && this.connectivityStore.isOnline && !this.mail.isEmpty()) {
        await this.mail.sendFirst();
        this.pause = kFirstPause;
      }
      if (isSamePlayer() && !this.mail.isEmpty()) this.goOnWithNetwork();
    } catch (error) {
      if (isSamePlayer()) this.tryLater(error);
    } finally {
      if (isSamePlayer()) this.run = undefined;
    }
  }

  private tryLater(error: unknown): void {
    this.mail.onFailure?.(error);
    this.timer = setTimeout(this.flush, this.pause);
    this.pause = Math.min(2 * this.pause, kLongestPause);
  }

  private goOnWithNetwork(): void {
    this.endWait = when(
      () => this.connectivityStore.isOnline,
      () => void this.flush(),
    );
  }

  private stopWaiting(): void {
    clearTimeout(this.timer);
    this.endWait?.();
  }

  forget(): void {
    this.stopWaiting();
    this.run = undefined;
    this.pause = kFirstPause;
  }
}
