import type { JoinPartyResult } from '../stores/PartyUIStore';
import type { PartyType } from './partyWords';

type Disposer = () => void;

/**
 * One match, from the wish to join it on, and all that runs for it: reactions, listeners, timers. It ends once, and takes
 * them along.
 */
export class PartySession {
  isOver = false;
  /** Settles when it is known what has become of the wish. */
  joining: Promise<JoinPartyResult> | undefined;
  /** The kind of the match that was joined last: this one, or an earlier one. */
  partyType: PartyType | undefined;
  /** That match was running already, with points. */
  isRejoin = false;
  /** The player has agreed to leave it for a game that is still to open. */
  isGivenUp = false;
  /** The player can go on with it later. */
  isPaused = false;
  private partyReactionDisposers: readonly Disposer[] = [];

  /** Ends this one for another wish. */
  next(): PartySession {
    this.end();
    const session = new PartySession();
    session.partyType = this.partyType;
    session.isRejoin = this.isRejoin;
    return session;
  }

  /** What comes after the end is undone at once. */
  hold(...disposers: readonly Disposer[]): void {
    if (this.isOver) for (const dispose of disposers) dispose();
    else this.partyReactionDisposers = [...this.partyReactionDisposers, ...disposers];
  }

  end(): void {
    this.isOver = true;
    this.joining = undefined;
    const disposers = this.partyReactionDisposers;
    this.partyReactionDisposers = [];
    for (const dispose of disposers) dispose();
  }
}
