import { DependencyContainer } from '@/core/container/DependencyContainer';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { kSecondInMillis } from '@/core/time/TimeConstants';

/** Time for what a link has opened to come up. */
const kAftermath = 5 * kSecondInMillis;
const kReason = 'Deep link';

/** Keeps popups away while links are followed, and for a moment after the last of them. */
export class PopupHold {
  private linksInProgress = 0;
  private timer: ReturnType<typeof setTimeout> | undefined;

  begin(): void {
    this.linksInProgress++;
    clearTimeout(this.timer);
    this.suppressPopups(true);
  }

  end(): void {
    this.linksInProgress--;
    if (this.linksInProgress === 0) this.timer = setTimeout(() => this.suppressPopups(false), kAftermath);
  }

  private suppressPopups(suppress: boolean): void {
    DependencyContainer.get(ScreenStoreTypes.Popup).suppressPopups(suppress, kReason);
  }
}
