import { observable, runInAction } from 'mobx';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { motion } from '@/ui/theme/tokens';
import type { CollectionItemModel } from '../models/CollectionItemModel';
import type { CollectionModel } from '../models/CollectionModel';

/** How far the prize's reveal has come on the screen that is open. */
export const CapstoneAnimationState = { Animating: 'animating', Locked: 'locked', Unlocked: 'unlocked' } as const;
export type CapstoneAnimationState = (typeof CapstoneAnimationState)[keyof typeof CapstoneAnimationState];

/** In milliseconds: before the reveal's first move. */
export const kCapstoneAnimationDelay = 500;
/** How long the reveal moves after that. */
export const kCapstoneAnimationDuration = 1000;

/** The lock waits, springs open and goes. */
const kLockShown = kSecondInMillis;
/** The pause between the last thing and the prize. */
const kBeforePrize = 4 * kSecondInMillis;

/** What was paid for shows as locked until its lock has sprung open before the player's eyes. */
export const UnlockPhase = { Opening: 'opening', Paid: 'paid' } as const;
export type UnlockPhase = (typeof UnlockPhase)[keyof typeof UnlockPhase];

/** The moment when something is unlocked, on whatever screen the player is by then. */
export class UnlockMoments {
  @observable accessor capstoneAnimationState: CapstoneAnimationState = CapstoneAnimationState.Locked;
  /** The header takes no touches while the last lock opens. */
  @observable accessor shouldBlockCollectionScreenInteractions = false;
  /** By product. */
  private readonly phases = observable.map<string, UnlockPhase>();
  /** The collection on screen. */
  private visited = '';
  /** From the last lock until the player has seen the prize. */
  private awaited = '';

  forgetPlayer(): void {
    this.phases.clear();
    this.capstoneAnimationState = CapstoneAnimationState.Locked;
    this.shouldBlockCollectionScreenInteractions = false;
    this.visited = '';
    this.awaited = '';
  }

  phaseOf = ({ product_identifier }: CollectionItemModel): UnlockPhase | undefined =>
    this.phases.get(product_identifier);

  /** What a bar shows: the thing whose lock still opens does not count yet. */
  readonly shownProgress = ({ items }: CollectionModel): number =>
    items.filter(item => item.unlocked && !this.phaseOf(item)).length;

  /** Called before the server answers. */
  hold({ product_identifier }: CollectionItemModel): void {
    runInAction(() => this.phases.set(product_identifier, UnlockPhase.Paid));
  }

  release({ product_identifier }: CollectionItemModel): void {
    runInAction(() => this.phases.delete(product_identifier));
  }

  /** The lock springs open, and after the last one the prize is due. Settles when both are over. */
  async open(collection: CollectionModel, item: CollectionItemModel, showPrize: () => Promise<void>): Promise<void> {
    const isSamePlayer = samePlayer();
    const isLast = collection.isCapstoneUnlocked;
    runInAction(() => {
      this.phases.set(item.product_identifier, UnlockPhase.Opening);
      if (!isLast) return;
      this.awaited = collection.id;
      this.shouldBlockCollectionScreenInteractions = true;
    });
    await TimeUtils.sleep(isMotionReduced() ? motion.reducedMotion.duration : kLockShown);
    if (!isSamePlayer()) return;
    this.release(item);
    if (!isLast) return;
    await TimeUtils.sleep(kBeforePrize - kLockShown);
    if (!isSamePlayer()) return;
    runInAction(() => (this.shouldBlockCollectionScreenInteractions = false));
    await showPrize();
    if (isSamePlayer()) this.awaited = '';
  }

  /** The screen opens: players who come back later find the prize as it is. */
  visit(collection: CollectionModel): void {
    const { Locked, Unlocked } = CapstoneAnimationState;
    this.visited = collection.id;
    const isRevealed = collection.isCapstoneUnlocked && this.awaited !== collection.id;
    runInAction(() => (this.capstoneAnimationState = isRevealed ? Unlocked : Locked));
  }

  /** Another device may have brought the last thing. */
  isRevealDue({ id, isCapstoneUnlocked, items }: CollectionModel): boolean {
    const isOpening = this.awaited === id || items.some(this.phaseOf);
    return isCapstoneUnlocked && !isOpening && this.capstoneAnimationState === CapstoneAnimationState.Locked;
  }

  /** It ends by time: a wallet that could tell of the end may be gone by then. */
  async reveal({ id }: CollectionModel): Promise<void> {
    const { Animating, Locked, Unlocked } = CapstoneAnimationState;
    if (this.visited !== id || this.capstoneAnimationState !== Locked) return;
    runInAction(() => (this.capstoneAnimationState = Animating));
    await TimeUtils.sleep(kCapstoneAnimationDelay + kCapstoneAnimationDuration);
    this.endReveal(id, Animating, Unlocked);
  }

  private endReveal(id: string, from: CapstoneAnimationState, to: CapstoneAnimationState): void {
    if (this.visited === id && this.capstoneAnimationState === from)
      runInAction(() => (this.capstoneAnimationState = to));
  }
}
