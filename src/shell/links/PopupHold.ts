import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';

/** How long a link may hold popups for a player who is there. One whose target never ends would hold them for good. */
const kLongest = 30 * kSecondInMillis;
/** Time for what a link has opened to come up. */
const kAftermath = 5 * kSecondInMillis;
const kReason = 'Deep link';

/** Keeps popups away while links are followed, and for a moment after the last of them. */
export class PopupHold {
  private readonly links = new Set<symbol>();
  private timer: ReturnType<typeof setTimeout> | undefined;

  /** Answers what ends the hold of this one link. */
  begin(): () => void {
    const link = Symbol(kReason);
    this.links.add(link);
    clearTimeout(this.timer);
    this.suppressPopups(true);
    const end = () => this.end(link);
    void DependencyContainer.get(DomainStoreTypes.User).whenLoggedInUser.then(() => setTimeout(end, kLongest));
    return end;
  }

  private end(link: symbol): void {
    if (!this.links.delete(link) || this.links.size > 0) return;
    this.timer = setTimeout(() => this.suppressPopups(false), kAftermath);
  }

  private suppressPopups(suppress: boolean): void {
    DependencyContainer.get(ScreenStoreTypes.Popup).suppressPopups(suppress, kReason);
  }
}
