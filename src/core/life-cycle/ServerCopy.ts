import { observable, runInAction } from 'mobx';
import { kSecondInMillis } from '../time/TimeConstants';
import { TimeUtils } from '../time/TimeUtils';
import { insist } from './insist';

/** How long a message can have been on its way. */
const kMessageDelay = 3 * kSecondInMillis;

interface Source {
  /** Asks for all of it, and hands the answer to `take`. */
  readonly fetch: () => Promise<unknown>;
  /** Whether a change is on its way to the server. A record may include it by then or not. Call `refresh` afterwards. */
  readonly isChanging?: () => boolean;
  /** Whether its player is signed in. */
  readonly isWanted: () => boolean;
  readonly onFailure: (error: unknown) => void;
}

/**
 * For a copy of what only the server knows, such as coins or tickets. Answers come late and overtake each other, messages
 * get lost, and the app changes the copy itself. This decides which record replaces it, and asks until one is here that
 * knows of the last change.
 */
export class ServerCopy {
  /** The server may know better. */
  @observable accessor isBehind = false;
  /** Records that were asked for earlier lack the latest change. */
  private changedAt = 0;
  /** The latest attempt. Older ones stop when they find another one here. */
  private asking: { readonly begunAt: number } | undefined;

  constructor(private readonly source: Source) {}

  /** The app has changed the copy by itself. */
  noteChange(): void {
    this.changedAt = Date.now();
  }

  /** Whether a record that was asked for then knows of the last change. */
  isCurrent(askedAt: number): boolean {
    return !TimeUtils.isOutdated(askedAt, this.changedAt) && !this.source.isChanging?.();
  }

  /**
   * Replaces the copy by a record, unless that is too old: then the server is asked anew, and the answer is false. A message
   * has not been asked for.
   */
  take(replace: () => unknown, askedAt?: number): boolean {
    if (!this.isCurrent(askedAt ?? Date.now() - kMessageDelay)) {
      // An answer that is on its way may have been written before the message.
      if (askedAt === undefined) this.noteChange();
      this.ask();
      return false;
    }
    runInAction(() => {
      replace();
      this.isBehind = false;
    });
    this.asking = undefined;
    this.changedAt = askedAt ?? Date.now();
    return true;
  }

  /** Something has changed on the server. */
  refresh(): void {
    this.noteChange();
    this.ask();
  }

  /** Another player comes. */
  forget(): void {
    runInAction(() => (this.isBehind = false));
    this.asking = undefined;
    this.changedAt = 0;
  }

  private ask(): void {
    runInAction(() => (this.isBehind = true));
    const isOnItsWay = this.asking !== undefined && this.asking.begunAt >= this.changedAt;
    if (isOnItsWay || this.source.isChanging?.() || !this.source.isWanted()) return;
    const asking = { begunAt: Date.now() };
    this.asking = asking;
    const fetch = async () => {
      await this.source.fetch();
      if (asking === this.asking) this.asking = undefined;
    };
    void insist(fetch, { isWanted: () => asking === this.asking, onFailure: this.source.onFailure });
  }
}
