import { action, observable } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';

/** How long a completion waits for the answer to the move that it came with. */
const kUntilAnswer = 10 * kSecondInMillis;

/** The time after a move in which the board shows what the move has completed. */
export class SurfacingWindow {
  @observable accessor isOpen = false;
  private closing: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly configStore = inject(DomainStoreTypes.Config)) {}

  /** In seconds. */
  get length(): number {
    return this.configStore.getNumber('AchievementSurfacingWindow');
  }

  @action open(): void {
    clearTimeout(this.closing);
    this.isOpen = true;
    this.closing = setTimeout(() => this.close(), this.length * kSecondInMillis);
  }

  @action close(): void {
    clearTimeout(this.closing);
    this.isOpen = false;
  }

  /** The message that something is completed often overtakes the answer to the move. */
  opensSoon(): Promise<boolean> {
    return comesTrue(() => this.isOpen, kUntilAnswer);
  }
}
