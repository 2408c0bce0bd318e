import { observable, observableRef, runInAction, when } from 'mobx';
import { DependencyContainer } from '../container/DependencyContainer';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { kSecondInMillis } from '../time/TimeConstants';
import { comesTrue } from '../utils/comesTrue';
import { insist } from './insist';
import { samePlayer } from './samePlayer';

/** Nobody waits for longer before a screen or a press goes on without the answer. */
const kPatience = 10 * kSecondInMillis;

interface Source<Answer> {
  /** Fails where the server does not answer. "There is none" is an answer. */
  readonly ask: () => Promise<Answer>;
  /** Whether it makes sense to ask: its player is signed in, say. */
  readonly isWanted?: () => boolean;
  /** Not needed where `ask` logs its failures. */
  readonly onFailure?: (error: unknown) => void;
}

/**
 * What only a server knows, and a launch has to ask for once. Until it is told, each reader says what stands in for it:
 * "not known yet" is never taken for "there is none".
 */
export class Told<Answer> {
  @observableRef private accessor answer: { readonly value: Answer } | undefined;
  /** An attempt has failed, or takes long. */
  @observable private accessor isLate = false;
  /** How often the app has learned that the server knows something newer, and of how much of this the answer knows. */
  private changes = 0;
  private knownChanges = -1;
  /** The request on its way, which all callers share. */
  private request: Promise<void> | undefined;
  private isSearching = false;

  constructor(private readonly source: Source<Answer>) {}

  get isKnown(): boolean {
    return this.answer !== undefined;
  }

  or<Meanwhile>(meanwhile: Meanwhile): Answer | Meanwhile {
    return this.answer ? this.answer.value : meanwhile;
  }

  /** The answer is late, or there is no network to ask. What has waited on the screen shows something else by now. */
  get isOverdue(): boolean {
    const isOnline = DependencyContainer.find(DomainStoreTypes.Connectivity)?.isOnline ?? true;
    return !this.isKnown && (this.isLate || !isOnline);
  }

  /** Worth waiting for on the screen. */
  get isAwaited(): boolean {
    return !this.isKnown && !this.isOverdue;
  }

  /** The server has not told yet, or may know something newer than it has told. */
  get isDue(): boolean {
    return this.knownChanges < this.changes;
  }

  /** Asks until there is an answer, once for all callers. Settles then, or when the player leaves. Never fails. */
  async find(): Promise<void> {
    const isSamePlayer = samePlayer();
    void this.search();
    await when(() => this.isKnown || !isSamePlayer());
  }

  /**
   * The server may know something newer, as after a return to the app: asks until it has told. The last answer stands
   * meanwhile. Settles after the first attempt, however it ends.
   */
  async refresh(): Promise<void> {
    this.changes += 1;
    void this.search();
    await this.ask().catch(() => {});
  }

  /** For a press or a link: asks at once, also between two attempts. Answers soon whether it is known. */
  async findNow(): Promise<boolean> {
    if (this.isKnown) return true;
    const isSamePlayer = samePlayer();
    this.markLate(false);
    void this.search();
    // A message may be faster than the request.
    const isAnswered = this.ask().catch(() => {});
    await Promise.race([comesTrue(() => this.isKnown, kPatience), isAnswered]);
    if (isSamePlayer()) this.markLate(!this.isKnown);
    return this.isKnown;
  }

  /** The server has told by itself, or another answer has held it. */
  take(value: Answer): void {
    this.takeAsOf(this.changes, value);
  }

  private takeAsOf(changes: number, value: Answer): void {
    this.knownChanges = changes;
    runInAction(() => {
      this.answer = { value };
      this.isLate = false;
    });
  }

  /** Another player comes. */
  forget(): void {
    runInAction(() => {
      this.answer = undefined;
      this.isLate = false;
    });
    this.changes = 0;
    this.knownChanges = -1;
    this.request = undefined;
    this.isSearching = false;
  }

  private markLate(isLate: boolean): void {
    runInAction(() => (this.isLate = isLate));
  }

  private async search(): Promise<void> {
    if (!this.isDue || this.isSearching) return;
    const isSamePlayer = samePlayer();
    const { isWanted = () => true, onFailure } = this.source;
    this.isSearching = true;
    await insist(() => this.ask(), { isWanted: () => this.isDue && isWanted(), onFailure });
    if (isSamePlayer()) this.isSearching = false;
  }

  private ask(): Promise<void> {
    if (!this.isDue) return Promise.resolve();
    this.request ??= this.send();
    return this.request;
  }

  private async send(): Promise<void> {
    const isSamePlayer = samePlayer();
    const noteDelay = () => isSamePlayer() && !this.isKnown && this.markLate(true);
    const timer = setTimeout(noteDelay, kPatience);
    try {
      while (isSamePlayer() && this.isDue) {
        const { changes } = this;
        const value = await this.source.ask();
        // A message may have told more lately than the answer knows.
        if (isSamePlayer() && this.isDue) this.takeAsOf(changes, value);
      }
    } catch (error) {
      noteDelay();
      throw error;
    } finally {
      clearTimeout(timer);
      if (isSamePlayer()) this.request = undefined;
    }
  }
}
