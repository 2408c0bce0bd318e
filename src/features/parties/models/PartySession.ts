type Disposer = () => void;

/** All that runs for one match: reactions, listeners, timers. It ends once, and takes them along. */
export class PartySession {
  isOver = false;
  private partyReactionDisposers: readonly Disposer[] = [];

  /** What comes after the end is undone at once. */
  hold(...disposers: readonly Disposer[]): void {
    if (this.isOver) for (const dispose of disposers) dispose();
    else this.partyReactionDisposers = [...this.partyReactionDisposers, ...disposers];
  }

  end(): void {
    this.isOver = true;
    const disposers = this.partyReactionDisposers;
    this.partyReactionDisposers = [];
    for (const dispose of disposers) dispose();
  }
}
